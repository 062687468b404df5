// Stands in for the app on a desktop: answers like a phone, and says on the console what a phone would do.
#pragma once

#include <optional>

#include "bridge/java.h"

class Desktop : public Java {
public:
    explicit Desktop(bool online) : online(online) {}

    int call(const std::string& classPath, const std::string& method, const std::string& signature,
             const std::vector<Argument>& arguments) override;

private:
    const bool online;
    std::optional<double> videoEnds;    // on the stage's clock; its reward waits until it is asked for
};
