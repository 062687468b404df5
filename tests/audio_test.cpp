// With a sound card that nobody hears.
#include <gtest/gtest.h>

#include <SDL.h>
#include <SDL_mixer.h>

#include "engine/audio.h"

TEST(Audio, SwitchingEffectsOffSilencesLoopsButNothingElse) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    Audio sounds;
    sounds.open();
    int fire = sounds.effect("ToolTapSFX.mp3", true);       // each takes the next channel
    sounds.music("BGSound.mp3");
    sounds.effect("GameWon.mp3");
    auto volumes = [] { return std::array{Mix_Volume(0, -1) > 0, Mix_Volume(1, -1) > 0, Mix_Volume(2, -1) > 0}; };
    ASSERT_TRUE(sounds.playing(fire));
    sounds.setVolume(fire, .5f);

    sounds.switchEffects(false);
    EXPECT_EQ(volumes(), (std::array{false, true, true}));
    EXPECT_EQ(sounds.effect("ToolTapSFX.mp3", true), 0);
    sounds.switchEffects(true);
    EXPECT_EQ(volumes(), (std::array{true, true, true}));
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);       // as loud as before
    EXPECT_EQ(sounds.loopsPlaying(), 1);                    // the one begun in silence stays silent
    sounds.stopAll();
    Mix_CloseAudio();
}

TEST(Audio, AStoppedLoopFadesOut) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    Audio sounds;
    sounds.open();
    using Samples = std::vector<Sint16>;
    Samples heard;
    auto record = [](void* into, Uint8* stream, int bytes) {
        auto& all = *static_cast<Samples*>(into);
        auto* samples = reinterpret_cast<Sint16*>(stream);
        all.insert(all.end(), samples, samples + bytes / 2);
    };
    Mix_SetPostMix(record, &heard);
    int siren = sounds.effect("L5_FireTruckSnd.mp3", true);
    SDL_Delay(200);
    sounds.stop(siren);
    SDL_Delay(200);
    Mix_SetPostMix(nullptr, nullptr);

    while (!heard.empty() && heard.back() == 0) heard.pop_back();
    ASSERT_GT(heard.size(), 5000u);
    auto loudest = [](auto from, auto to) { return *std::max_element(from, to); };
    EXPECT_LT(loudest(heard.end() - 400, heard.end()), loudest(heard.begin(), heard.end()) / 5);        // 5 ms
    sounds.stopAll();
    Mix_CloseAudio();
}
