#include "engine/store.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include <sqlite3.h>

static void keepAside(const std::string& file) {
    std::string aside;
    for (int n = 1; std::filesystem::exists(aside = file + ".damaged-" + std::to_string(n)); ++n) {}
    std::fprintf(stderr, "The saved game is damaged. It is kept as %s, and a new one begins.\n", aside.c_str());
    std::error_code ignored;            // what can't be moved stays, and is never written to
    for (const char* part : {"", "-wal", "-shm"}) std::filesystem::rename(file + part, aside + part, ignored);
}

Store::Store(const std::string& file) : file(file) {
    int problem = open();
    if (problem == SQLITE_CORRUPT || problem == SQLITE_NOTADB) {
        keepAside(file);
        problem = open();
    }
    complain(problem);
}

Store::~Store() {
    save();
    close();
}

// Another start of the game may be writing. Once that took too long, nothing waits for it any more.
void Store::waitForOthers() {
    constexpr int milliseconds = 1000;
    sqlite3_busy_timeout(database, hasComplained ? 0 : milliseconds);
}

// Answers what is wrong.
int Store::open() {
    int problem = SQLITE_OK;
    auto run = [&](const char* sql, int (*row)(void*, int, char**, char**) = nullptr) {
        if (problem == SQLITE_OK) problem = sqlite3_exec(database, sql, row, this, nullptr);
    };
    auto check = [](void*, int, char** row, char**) { return static_cast<int>(std::string(row[0]) != "ok"); };
    auto takeRow = [](void* store, int, char** row, char**) {
        static_cast<Store*>(store)->take(row[0], std::atoi(row[1]));
        return 0;
    };
    // A full disk has no room for what programs need to share a file, but one can read it alone.
    for (const char* sharing : {"PRAGMA locking_mode = NORMAL", "PRAGMA locking_mode = EXCLUSIVE"}) {
        close();
        problem = sqlite3_open(file.c_str(), &database);
        waitForOthers();
        run(sharing);
        run("PRAGMA quick_check", check);
        if (problem == SQLITE_ABORT) problem = SQLITE_CORRUPT;
        // The log holds every write at once; only a flush waits for the disk. Two starts can't both switch it on.
        if (problem == SQLITE_OK) sqlite3_exec(database, "PRAGMA journal_mode = WAL", nullptr, nullptr, nullptr);
        run("PRAGMA synchronous = NORMAL;"
            "CREATE TABLE IF NOT EXISTS player (key TEXT PRIMARY KEY, value INTEGER NOT NULL) WITHOUT ROWID");
        // Other programs may leave a key or a value empty, and later versions of the game keep more beside them.
        run("SELECT key, value FROM player WHERE key <> '' AND value <> ''", takeRow);
        constexpr const char* change =
            "INSERT INTO player (key, value) VALUES (?, ?) ON CONFLICT (key) DO UPDATE SET value = excluded.value";
        if (problem == SQLITE_OK) problem = sqlite3_prepare_v2(database, change, -1, &write, nullptr);
        if (problem == SQLITE_OK || problem == SQLITE_BUSY) break;
    }
    if (problem != SQLITE_OK) close();
    return problem;
}

void Store::take(const std::string& key, int saved) {
    auto waiting = unsaved.find(key);
    if (waiting == unsaved.end() || waiting->second == Kind::Default) values[key] = saved;
    else if (waiting->second == Kind::Number) values[key] = std::max(values[key], saved);
}

void Store::close() {
    sqlite3_finalize(write);
    sqlite3_close(database);
    write = nullptr;
    database = nullptr;
}

void Store::complain(int problem) {
    if (problem != SQLITE_OK && !hasComplained)
        std::fprintf(stderr, "The game can't be saved just now: %s\n", sqlite3_errstr(problem));
    hasComplained = problem != SQLITE_OK;
    if (database) waitForOthers();
}

void Store::save() {
    int problem = database || unsaved.empty() ? SQLITE_OK : open();
    while (problem == SQLITE_OK && !unsaved.empty()) {
        const std::string& key = unsaved.begin()->first;
        sqlite3_bind_text(write, 1, key.c_str(), -1, SQLITE_TRANSIENT);
        sqlite3_bind_int(write, 2, values[key]);
        sqlite3_step(write);
        problem = sqlite3_reset(write);
        if (problem == SQLITE_OK) unsaved.erase(unsaved.begin());
    }
    complain(problem);
}

int Store::getInt(const std::string& key) const {
    auto found = values.find(key);
    return found == values.end() ? 0 : found->second;
}

void Store::set(const std::string& key, int value, Kind kind) {
    values[key] = value;
    unsaved[key] = kind;
    save();
}

void Store::setDefault(const std::string& key, int value) {
    if (!values.contains(key)) set(key, value, Kind::Default);
}

void Store::flush() {
    save();
    if (!database) return;
    int problem = sqlite3_wal_checkpoint_v2(database, nullptr, SQLITE_CHECKPOINT_FULL, nullptr, nullptr);
    if (problem != SQLITE_BUSY) complain(problem);      // another program reads; it is in the log
}
