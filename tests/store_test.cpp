#include <gtest/gtest.h>

#include <algorithm>
#include <csignal>
#include <filesystem>
#include <fstream>

#include <sqlite3.h>
#include <sys/resource.h>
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

    bool isKeptAside() const {
        std::filesystem::directory_iterator files(folder);
        return std::any_of(begin(files), end(files), [](auto& entry) {
            return entry.path().string().find("damaged") != std::string::npos;
        });
    }
};

// A disk that is full, or has room again.
void fillDisk(bool full) {
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{full ? 0 : RLIM_INFINITY, RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &limit);
}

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

TEST_F(StoreTest, AFullDiskCostsNothing) {
    Store(file).setInt("COINCOUNT", 750);
    pid_t child = fork();
    if (child == 0) {                           // only its disk is full
        fillDisk(true);
        Store store(file);
        store.setInt("STARCOUNT1", 3);
        bool playsOn = store.getInt("COINCOUNT") == 750 && store.getInt("STARCOUNT1") == 3;
        fillDisk(false);
        store.setInt("STARCOUNT2", 2);          // saves what came before it, too
        _exit(playsOn);
    }
    int status;
    waitpid(child, &status, 0);
    EXPECT_TRUE(WIFEXITED(status) && WEXITSTATUS(status));
    EXPECT_FALSE(isKeptAside());
    Store store(file);
    EXPECT_EQ(store.getInt("COINCOUNT"), 750);
    EXPECT_EQ(store.getInt("STARCOUNT1"), 3);
    EXPECT_EQ(store.getInt("STARCOUNT2"), 2);
}

TEST_F(StoreTest, AnotherProgramThatHoldsTheFileCostsNothing) {
    Store(file).setInt("COINCOUNT", 750);
    sqlite3* other;
    sqlite3_open(file.c_str(), &other);
    sqlite3_exec(other, "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE; UPDATE player SET value = 750", nullptr,
                 nullptr, nullptr);
    Store store(file);
    store.setInt("COINCOUNT", 500);             // a new game, as it seems
    EXPECT_EQ(store.getInt("COINCOUNT"), 500);
    sqlite3_exec(other, "COMMIT", nullptr, nullptr, nullptr);
    sqlite3_close(other);
    store.setInt("STARCOUNT1", 3);
    EXPECT_EQ(store.getInt("COINCOUNT"), 750);
    EXPECT_EQ(Store(file).getInt("COINCOUNT"), 750);
    EXPECT_EQ(Store(file).getInt("STARCOUNT1"), 3);
    EXPECT_FALSE(isKeptAside());
}

TEST_F(StoreTest, StartsAtTheSameMomentShareTheFile) {
    constexpr int starts = 8;
    for (int start = 0; start < starts; ++start)
        if (fork() == 0) {
            Store(file).setInt("STARCOUNT" + std::to_string(start), 1);
            _exit(0);
        }
    while (wait(nullptr) > 0) {}
    EXPECT_FALSE(isKeptAside());
    Store store(file);
    for (int start = 0; start < starts; ++start) EXPECT_TRUE(store.getBool("STARCOUNT" + std::to_string(start)));
}

}  // namespace
