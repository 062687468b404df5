#include "engine/store.h"

#include <cstdio>
#include <filesystem>
#include <stdexcept>

#include <sqlite3.h>

Store::Store(const std::string& file) {
    if (open(file)) return;
    close();
    std::string aside;
    for (int n = 1; std::filesystem::exists(aside = file + ".damaged-" + std::to_string(n)); ++n) {}
    std::fprintf(stderr, "The saved game can't be read. It is kept as %s, and a new one begins.\n", aside.c_str());
    for (const char* part : {"", "-wal", "-shm"})
        if (std::filesystem::exists(file + part)) std::filesystem::rename(file + part, aside + part);
    if (!open(file)) throw std::runtime_error("no place to save the game: " + file + ": " + sqlite3_errmsg(database));
}

Store::~Store() { close(); }

bool Store::open(const std::string& file) {
    auto run = [&](const char* sql) { return sqlite3_exec(database, sql, nullptr, nullptr, nullptr) == SQLITE_OK; };
    bool sound = false;
    auto check = [](void* answer, int, char** row, char**) {
        *static_cast<bool*>(answer) = std::string(row[0]) == "ok";
        return 0;
    };
    // The log holds every write at once; only a flush waits for the disk.
    return sqlite3_open(file.c_str(), &database) == SQLITE_OK &&
           sqlite3_exec(database, "PRAGMA quick_check", check, &sound, nullptr) == SQLITE_OK && sound &&
           run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;"
               "CREATE TABLE IF NOT EXISTS player (key TEXT PRIMARY KEY, value INTEGER NOT NULL) WITHOUT ROWID") &&
           sqlite3_prepare_v2(database, "SELECT value FROM player WHERE key = ?", -1, &read, nullptr) == SQLITE_OK &&
           sqlite3_prepare_v2(database, "REPLACE INTO player VALUES (?, ?)", -1, &write, nullptr) == SQLITE_OK;
}

void Store::close() {
    sqlite3_finalize(read);
    sqlite3_finalize(write);
    sqlite3_close(database);
    read = write = nullptr;
    database = nullptr;
}

int Store::getInt(const std::string& key) const {
    sqlite3_bind_text(read, 1, key.c_str(), -1, SQLITE_TRANSIENT);
    int value = sqlite3_step(read) == SQLITE_ROW ? sqlite3_column_int(read, 0) : 0;
    sqlite3_reset(read);
    return value;
}

void Store::setInt(const std::string& key, int value) {
    sqlite3_bind_text(write, 1, key.c_str(), -1, SQLITE_TRANSIENT);
    sqlite3_bind_int(write, 2, value);
    if (sqlite3_step(write) != SQLITE_DONE)
        std::fprintf(stderr, "%s not saved: %s\n", key.c_str(), sqlite3_errmsg(database));
    sqlite3_reset(write);
}

void Store::flush() {
    if (sqlite3_wal_checkpoint_v2(database, nullptr, SQLITE_CHECKPOINT_FULL, nullptr, nullptr) != SQLITE_OK)
        std::fprintf(stderr, "The game may not be saved: %s\n", sqlite3_errmsg(database));
}
