// What the player keeps: whole numbers and switches under text keys.
#pragma once

#include <map>
#include <set>
#include <string>

struct sqlite3;
struct sqlite3_stmt;

class Store {
public:
    // A damaged file is kept aside under another name, and a new one begun. A file that just can't be used, as on a
    // full disk, stays as it is: the game goes on without it, and every write tries again.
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
    int open();
    void waitForOthers();
    void close();
    void save();
    void complain(int problem);

    const std::string file;
    std::map<std::string, int> values;
    std::set<std::string> unsaved;      // keys whose value isn't in the file yet
    bool hasComplained = false;         // ... of the trouble that there is just now
    sqlite3* database = nullptr;
    sqlite3_stmt* write = nullptr;
};
