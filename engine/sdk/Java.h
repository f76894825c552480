#pragma once

#include <jni.h>

#include <string>

namespace engine {

// The way to the application's Java side. Without a Java VM (host program, tests) calls are only recorded.
class Java {
  public:
    static void setVM(JavaVM* vm);
    // Calls a static method that takes one text and returns nothing; false when class or method don't exist.
    static bool callStatic(const std::string& className, const std::string& method,
                           const std::string& argument);
};

}  // namespace engine
