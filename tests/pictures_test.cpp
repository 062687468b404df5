// What the game makes of files that are damaged.
#include "engine/pictures.h"

#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>

#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/label.h"

static std::string contentOf(const std::string& asset) {
    std::ifstream file(assetPath(asset), std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

static void write(const std::string& asset, const std::string& content) {
    std::ofstream(assetPath(asset), std::ios::binary) << content;
}

TEST(DamagedFiles, APictureIsGivenUpSoon) {
    const std::string whole = contentOf("LC_Icon_1.png");
    alarm(20);                                  // ends the tests where the picture would be read for ever
    for (size_t part = 8, length; part < whole.size(); part += 12 + length) {
        length = 0;
        for (size_t i = 0; i < 4; ++i) length = length * 256 + static_cast<unsigned char>(whole[part + i]);
        std::string longer = whole;
        longer[part + 1] ^= 1;
        for (const std::string& damaged : {longer, whole.substr(0, part), whole.substr(0, part + 10)}) {
            write("damaged.png", damaged);
            EXPECT_FALSE(loadPicture(assetPath("damaged.png"))) << whole.substr(part + 4, 4);
        }
    }
    alarm(0);
    std::filesystem::remove(assetPath("damaged.png"));
}

TEST(DamagedFiles, ABackgroundIsWholeOrGivenUp) {
    const std::string whole = contentOf("Level_BG.jpg");
    SDL_Surface* loaded = loadPicture(assetPath("Level_BG.jpg"));
    EXPECT_TRUE(loaded);
    SDL_FreeSurface(loaded);
    for (size_t length = 0; length < whole.size(); length += whole.size() / 20 + 1) {
        write("damaged.jpg", whole.substr(0, length));
        EXPECT_FALSE(loadPicture(assetPath("damaged.jpg"))) << length;
    }
    std::filesystem::remove(assetPath("damaged.jpg"));
}

TEST(DamagedFiles, AFontLeavesItsTextOut) {
    std::string font = contentOf("fonts/arial.ttf");
    size_t part = font.size() / 50;
    font.replace(2 * part, part, part, '\xff');
    write("damaged.ttf", font);
    TextStyle style{.font = "damaged.ttf", .outlineWidth = 1, .shadow = {2, -2}};
    EXPECT_FALSE(renderText("Zorvimo", style));
    std::filesystem::remove(assetPath("damaged.ttf"));
}

TEST(DamagedFiles, ALineOfTheSizesSpoilsNoOther) {
    std::istringstream lines("Frog 10 20\nBridge wide 20\nMill 30\n\nTrain 30 40\n");
    EXPECT_EQ(readSizes(lines), (std::map<std::string, Vec2>{{"Frog", {10, 20}}, {"Train", {30, 40}}}));
}
