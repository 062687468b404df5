#include <gtest/gtest.h>

#include <csignal>
#include <filesystem>
#include <fstream>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/store.h"

namespace {

class StoreTest : public testing::Test {
protected:
    StoreTest() { std::filesystem::create_directories(folder); }
    ~StoreTest() override { std::filesystem::remove_all(folder); }
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("store-test-" + std::to_string(getpid()));
    const std::string file = folder / "player";
};

TEST_F(StoreTest, KeepsNumbersAndSwitches) {
    {
        Store store(file);
        EXPECT_EQ(store.getInt("COINCOUNT"), 0);
        store.setInt("COINCOUNT", 500);
        store.setInt("COINCOUNT", -1);
        store.setBool("ISRATEACTIVE", true);
    }
    Store store(file);
    EXPECT_EQ(store.getInt("COINCOUNT"), -1);
    EXPECT_EQ(store.getInt("ISRATEACTIVE"), 1);
    EXPECT_TRUE(store.getBool("COINCOUNT"));
    EXPECT_FALSE(store.getBool("FIRSTTIME"));
}

TEST_F(StoreTest, AWrittenValueOutlivesAKilledProgram) {
    pid_t child = fork();
    if (child == 0) {
        Store store(file);
        store.setInt("COINCOUNT", 750);
        kill(getpid(), SIGKILL);
    }
    int status;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status));
    EXPECT_EQ(Store(file).getInt("COINCOUNT"), 750);
}

TEST_F(StoreTest, ADamagedFileIsKeptAside) {
    const std::string damage(5000, 'x');
    for (int time = 1; time <= 2; ++time) {
        std::ofstream(file) << damage;
        Store store(file);
        EXPECT_EQ(store.getInt("COINCOUNT"), 0);
        store.setInt("COINCOUNT", 5);
        std::ifstream aside(file + ".damaged-" + std::to_string(time));
        EXPECT_EQ(std::string(std::istreambuf_iterator<char>(aside), {}), damage);
    }
}

}  // namespace
