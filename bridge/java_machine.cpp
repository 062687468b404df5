#include "bridge/java_machine.h"

#include <string_view>

#include <SDL.h>

// Through UTF-16: Java's own eight-bit text differs from everybody else's beyond the common characters.
static jstring javaText(JNIEnv& env, const std::string& text) {
    const char* utf16 = SDL_BYTEORDER == SDL_LIL_ENDIAN ? "UTF-16LE" : "UTF-16BE";
    char* wide = SDL_iconv_string(utf16, "UTF-8", text.c_str(), text.size() + 1);
    std::u16string_view letters(reinterpret_cast<const char16_t*>(wide));
    jstring made = env.NewString(reinterpret_cast<const jchar*>(letters.data()), static_cast<jsize>(letters.size()));
    SDL_free(wide);
    return made;
}

JavaMachine::JavaMachine(JavaVM& machine) {
    machine.GetEnv(reinterpret_cast<void**>(&env), JNI_VERSION_1_6);
}

int JavaMachine::call(const std::string& classPath, const std::string& method, const std::string& signature,
                      const std::vector<Argument>& arguments) {
    env->PushLocalFrame(static_cast<jint>(arguments.size()) + 1);       // lets go of the class and the texts below
    int answer = 0;
    jclass owner = env->FindClass(classPath.c_str());
    jmethodID found = owner ? env->GetStaticMethodID(owner, method.c_str(), signature.c_str()) : nullptr;
    if (found) {
        std::vector<jvalue> values;
        for (auto& argument : arguments) {
            auto text = std::get_if<std::string>(&argument);
            values.push_back(text ? jvalue{.l = javaText(*env, *text)} : jvalue{.i = std::get<int>(argument)});
        }
        switch (signature.back()) {
            case 'Z': answer = env->CallStaticBooleanMethodA(owner, found, values.data()); break;
            case 'I': answer = env->CallStaticIntMethodA(owner, found, values.data()); break;
            default: env->CallStaticVoidMethodA(owner, found, values.data());
        }
    }
    env->ExceptionClear();                  // a missing class or method, or a fault on the other side, stops no game
    env->PopLocalFrame(nullptr);
    return answer;
}
