#pragma once

#include <string>

class LocalNotification {
public:
    static void show(const std::string& text, int first, int second);
    static void cancel(int id);
};
