// The Java side itself, in the virtual machine that the app runs in. Calls come from the thread that made this.
#pragma once

#include <jni.h>

#include "bridge/java.h"

class JavaMachine : public Java {
public:
    explicit JavaMachine(JavaVM& machine);

    int call(const std::string& classPath, const std::string& method, const std::string& signature,
             const std::vector<Argument>& arguments) override;

private:
    JNIEnv* env = nullptr;
};
