// What the player keeps: whole numbers and switches under text keys.
#pragma once

#include <map>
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
    // A written value outlives the program from now on, however that ends. Should the file be found only after that,
    // the latest state of a switch stands, and the larger of two numbers.
    void setBool(const std::string& key, bool value) { set(key, value, Kind::Switch); }
    void setInt(const std::string& key, int value) { set(key, value, Kind::Number); }
    // Only for what was never written; it gives way to whatever the file holds.
    void setDefault(const std::string& key, int value);
    // After this, written values outlive a power cut, too.
    void flush();

private:
    enum class Kind { Default, Switch, Number };
    void set(const std::string& key, int value, Kind);
    void take(const std::string& key, int saved);
    int open();
    void waitForOthers();
    void close();
    void save();
    void complain(int problem);

    const std::string file;
    std::map<std::string, int> values;
    std::map<std::string, Kind> unsaved;            // keys whose value isn't in the file yet
    bool hasComplained = false;         // ... of the trouble that there is just now
    sqlite3* database = nullptr;
    sqlite3_stmt* write = nullptr;
};
