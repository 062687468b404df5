// What the game makes of files that are damaged.
#include "engine/pictures.h"

#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>

#include <gtest/gtest.h>

#include "engine/label.h"

TEST(DamagedFiles, AFontLeavesItsTextOut) {
    std::ifstream sound(assetPath("fonts/arial.ttf"), std::ios::binary);
    std::string font(std::istreambuf_iterator<char>(sound), {});
    size_t part = font.size() / 50;
    font.replace(2 * part, part, part, '\xff');
    std::ofstream(assetPath("damaged.ttf"), std::ios::binary) << font;
    TextStyle style{.font = "damaged.ttf", .outlineWidth = 1, .shadow = {2, -2}};
    EXPECT_FALSE(renderText("Zorvimo", style));
    std::filesystem::remove(assetPath("damaged.ttf"));
}

TEST(DamagedFiles, ALineOfTheSizesSpoilsNoOther) {
    std::istringstream lines("Frog 10 20\nBridge wide 20\nMill 30\n\nTrain 30 40\n");
    EXPECT_EQ(readSizes(lines), (std::map<std::string, Vec2>{{"Frog", {10, 20}}, {"Train", {30, 40}}}));
}
