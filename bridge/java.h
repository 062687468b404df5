// The way to the app's Java side: its static methods by class path, name and signature.
#pragma once

#include <memory>
#include <string>
#include <variant>
#include <vector>

class Java {
public:
    using Argument = std::variant<int, std::string>;

    virtual ~Java() = default;
    // Answers a number as it is and true as 1; 0 for a method without result, and for one that isn't there.
    virtual int call(const std::string& classPath, const std::string& method, const std::string& signature,
                     const std::vector<Argument>& arguments = {}) = 0;
};

// What answers is the desktop's stand-in, unless something else was put in its place.
Java& java();
void useJava(std::unique_ptr<Java>);
