// Music and sound effects. Every sound that plays has an id from 1 up; 0 is no sound, and harmless everywhere.
#pragma once

#include <map>
#include <string>

struct Mix_Chunk;

class Audio {
public:
    // Without a sound card everything works as it does with one, in silence.
    void open();
    // The card or its sound server has gone: music and loops go on with the next one, or in silence if there is none.
    void reopen();

    int music(const std::string& file);         // plays on and on
    int effect(const std::string& file, bool loops = false);
    void setVolume(int id, float volume);       // from 0 to 1, which every sound begins with
    void stop(int id);                  // fades out, so that it doesn't end with a click
    void stopAll();
    void pauseAll();
    void resumeAll();

    // Off: new effects don't begin, and loops can't be heard. On again, those that still run are heard again.
    void switchEffects(bool on);

    bool playing(int id) const { return sounds.count(id) > 0; }
    int loopsPlaying(bool musicToo = false) const;
    void update(float seconds = 1 / 60.f);      // once a frame, which took so long

private:
    struct Sound {
        std::string file;
        bool music = false, loops = false;
        int channel = -1;               // none without a sound card
        float volume = 1;
    };
    int play(Sound sound);
    void start(const Sound& sound);
    void balance(float seconds);
    Mix_Chunk* load(const std::string& file);

    std::map<int, Sound> sounds;
    std::map<std::string, Mix_Chunk*> loaded;
    int lastId = 0;
    float musicVolume = 1;              // it steps back for others
    bool effectsOn = true, hasCard = false;
};

Audio& audio();
