// What the player keeps: whole numbers and switches under text keys.
#pragma once

#include <string>

struct sqlite3;
struct sqlite3_stmt;

class Store {
public:
    // A file that can't be read is kept aside under another name, and a new one begun.
    explicit Store(const std::string& file);
    ~Store();
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    // What was never written reads as false or 0. A switch reads as 0 or 1, a number other than 0 as true.
    bool getBool(const std::string& key) const { return getInt(key) != 0; }
    int getInt(const std::string& key) const;
    void setBool(const std::string& key, bool value) { setInt(key, value); }
    // A written value outlives the program from now on, however that ends ...
    void setInt(const std::string& key, int value);
    // ... and after this also a power cut.
    void flush();

private:
    bool open(const std::string& file);
    void close();

    sqlite3* database = nullptr;
    sqlite3_stmt *read = nullptr, *write = nullptr;
};
