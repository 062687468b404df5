#include <gtest/gtest.h>

#include <algorithm>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <optional>

#include <sqlite3.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include "app/command_line.h"
#include "app/start.h"
#include "tests/test_game.h"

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

// Another program at the same file: a backup, or a later version of the game.
class OtherProgram {
public:
    explicit OtherProgram(const std::string& file) { sqlite3_open(file.c_str(), &database); }
    ~OtherProgram() { sqlite3_close(database); }
    // Answers the last value that it reads.
    std::string run(const char* sql) {
        std::string found;
        auto take = [](void* to, int, char** row, char**) {
            *static_cast<std::string*>(to) = row[0] ? row[0] : "nothing";
            return 0;
        };
        EXPECT_EQ(sqlite3_exec(database, sql, take, &found, nullptr), SQLITE_OK) << sql;
        return found;
    }
    void hold() { run("PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE; UPDATE player SET value = value"); }

private:
    sqlite3* database;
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
    std::optional<OtherProgram> other(file);
    other->hold();
    Store store(file);
    store.setInt("COINCOUNT", 500);             // a new game, as it seems
    EXPECT_EQ(store.getInt("COINCOUNT"), 500);
    other.reset();
    store.setInt("STARCOUNT1", 3);
    EXPECT_EQ(store.getInt("COINCOUNT"), 750);
    EXPECT_EQ(Store(file).getInt("COINCOUNT"), 750);
    EXPECT_EQ(Store(file).getInt("STARCOUNT1"), 3);
    EXPECT_FALSE(isKeptAside());
}

TEST_F(StoreTest, AGameThatBeganWithoutItsFileSavesOnlyWhatThePlayerChanged) {
    TestGame game;
    openStore(file);
    prepareGame(1024, 768);
    saveSwitch("MUSIC", false);
    saveSwitch("EFFECTFLAG", false);
    save(COINCOUNT, "COINCOUNT", 100);
    store().setInt("STARCOUNT1", 3);
    store().setInt("STARCOUNT2", 1);
    openStore(":memory:");
    std::optional<OtherProgram> other(file);
    other->hold();

    openStore(file);
    prepareGame(1024, 768);
    EXPECT_EQ(COINCOUNT, 500);                  // a new game, as it seems
    saveSwitch("EFFECTFLAG", false), saveSwitch("EFFECTFLAG", true);
    store().setInt("STARCOUNT1", 1);
    store().setInt("STARCOUNT2", 2);
    other.reset();
    saveSwitch("EFFECTFLAG", true);
    EXPECT_EQ(COINCOUNT, 100);                  // found again

    openStore(file);
    prepareGame(1024, 768);
    EXPECT_EQ(MUSIC, 0);
    EXPECT_EQ(EFFECTFLAG, 1);
    EXPECT_EQ(COINCOUNT, 100);
    EXPECT_EQ(store().getInt("STARCOUNT1"), 3);
    EXPECT_EQ(store().getInt("STARCOUNT2"), 2);
}

TEST_F(StoreTest, AGameThatFindsItsFileLaterHeedsItsSwitchesAtOnce) {
    const std::function<void()> savings[] = {
        [] { save(COINCOUNT, "COINCOUNT", 600); },
        [] { stage().show(createScene("map")); },
    };
    for (auto& saveSomething : savings) {
        TestGame game;
        openStore(file);
        prepareGame(1024, 768);
        saveSwitch("MUSIC", false);
        saveSwitch("EFFECTFLAG", false);
        openStore(":memory:");
        std::optional<OtherProgram> other(file);
        other->hold();

        openStore(file);
        startGame(1024, 768);
        EXPECT_EQ(audio().loopsPlaying(true), 1);
        other.reset();
        saveSomething();
        EXPECT_EQ(audio().loopsPlaying(true), 0);
        EXPECT_EQ(audio().effect("ToolTapSFX.mp3"), 0);
        stage().show(createScene("title"));
        game.play(1);
        game.tapAndWait("MS_Setting.png");
        EXPECT_TRUE(game.sees("Stng_Pop.png"));
        EXPECT_FALSE(game.sees("Stng_Tick.png"));
    }
}

TEST_F(StoreTest, AKeyThatIsNewSinceTheLastLaunchBeginsWithItsFirstValue) {
    TestGame game;
    Store(file).setInt("COINCOUNT", 100);
    openStore(file);
    prepareGame(1024, 768);
    EXPECT_EQ(COINCOUNT, 100);
    EXPECT_EQ(HINTCOUNT, -1);
}

TEST_F(StoreTest, OtherProgramsMayLeaveKeysAndValuesEmptyAndAddColumns) {
    OtherProgram(file).run("CREATE TABLE player (key TEXT PRIMARY KEY, value INTEGER, changed TEXT);"
                           "INSERT INTO player VALUES ('COINCOUNT', 100, 'today'), ('MUSIC', NULL, 'today'),"
                           "(NULL, 7, 'today')");
    {
        Store store(file);
        EXPECT_EQ(store.getInt("COINCOUNT"), 100);
        EXPECT_EQ(store.getInt("MUSIC"), 0);
        store.setInt("COINCOUNT", 350);
        store.setInt("STARCOUNT1", 3);
    }
    EXPECT_EQ(Store(file).getInt("COINCOUNT"), 350);
    EXPECT_EQ(Store(file).getInt("STARCOUNT1"), 3);
    EXPECT_EQ(OtherProgram(file).run("SELECT changed FROM player WHERE key = 'COINCOUNT'"), "today");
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
