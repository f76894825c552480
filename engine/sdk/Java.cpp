/*
 * Calls static Java methods with one text from native code. callStatic records the call, gets an
 * Environment for the current thread and lets call() find the class and method and pass the
 * argument as UTF-16. setVM must have run before anything can reach Java; until then callStatic
 * reports success after recording.
 */
#include "engine/sdk/Java.h"

#include "engine/services/Recorder.h"

namespace engine {
namespace {

JavaVM* machine = nullptr;

// The calling thread's way into the VM; a thread that wasn't attached is detached again at the end.
class Environment {
  public:
    Environment() {
        // attached_ stays false for a thread that the VM already knows, so the destructor doesn't
        // detach what somebody else attached.
        if (machine->GetEnv(reinterpret_cast<void**>(&env_), JNI_VERSION_1_4) == JNI_OK) return;
        attached_ = machine->AttachCurrentThread(reinterpret_cast<void**>(&env_), nullptr) == JNI_OK;
        if (!attached_) env_ = nullptr;
    }
    ~Environment() {
        if (attached_) machine->DetachCurrentThread();
    }
    Environment(const Environment&) = delete;
    Environment& operator=(const Environment&) = delete;

    JNIEnv* get() const { return env_; }

  private:
    JNIEnv* env_ = nullptr;
    bool attached_ = false;
};

// The VM's own reader of UTF-8 takes neither damaged text nor characters beyond 16 bits.
std::u16string toUtf16(const std::string& text) {
    std::u16string result;
    for (std::size_t at = 0; at < text.size();) {
        const auto first = static_cast<unsigned char>(text[at++]);
        const int following = first < 0x80    ? 0
                              : first >= 0xf0 ? 3
                              : first >= 0xe0 ? 2
                              : first >= 0xc0 ? 1
                                              : -1;
        // The mask keeps the lead byte's share of the character: 0xc3 0xa9 starts with 3, and 3 <<
        // 6 | 0x29 is 0xe9.
        char32_t code = following <= 0 ? first : first & (0x3f >> following);
        int missing = following;
        for (; missing > 0 && at < text.size() && (text[at] & 0xc0) == 0x80; --missing) {
            code = code << 6 | (text[at++] & 0x3f);
        }
        // A stray continuation byte leaves missing at -1 and a cut-off character leaves it above
        // 0; both become U+FFFD, and reading goes on at the byte that didn't fit.
        if (missing != 0 || code > 0x10ffff) code = 0xfffd;
        if (code >= 0x10000) {
            // 0xd7c0 is 0xd800 less 0x10000 >> 10, so U+1F600 gives 0xd83d here and 0xde00 as the
            // second half.
            result += static_cast<char16_t>(0xd7c0 + (code >> 10));
            code = 0xdc00 + (code & 0x3ff);
        }
        result += static_cast<char16_t>(code);
    }
    return result;
}

// Most JNI functions must not be called while an exception is pending, so it is cleared after each
// step that can throw.
bool clearException(JNIEnv* env) {
    if (!env->ExceptionCheck()) return false;
    env->ExceptionDescribe();
    env->ExceptionClear();
    return true;
}

// FindClass needs slashes between the parts of the class name. An exception from the Java method
// itself is described and cleared, and the method still counts as called.
bool call(JNIEnv* env, const std::string& className, const std::string& method, const std::string& argument) {
    const jclass type = env->FindClass(className.c_str());
    if (clearException(env) || !type) return false;
    const jmethodID id = env->GetStaticMethodID(type, method.c_str(), "(Ljava/lang/String;)V");
    if (clearException(env) || !id) return false;
    const std::u16string text = toUtf16(argument);
    const jstring string =
        env->NewString(reinterpret_cast<const jchar*>(text.data()), static_cast<jsize>(text.size()));
    if (clearException(env) || !string) return false;
    env->CallStaticVoidMethod(type, id, string);
    clearException(env);
    return true;
}

}  // namespace

void Java::setVM(JavaVM* vm) {
    machine = vm;
}

bool Java::callStatic(const std::string& className, const std::string& method, const std::string& argument) {
    record("java", className + "." + method + " " + argument);
    if (!machine) return true;
    const Environment environment;
    JNIEnv* env = environment.get();
    constexpr jint References = 4;
    if (!env || env->PushLocalFrame(References) != JNI_OK) return false;
    const bool called = call(env, className, method, argument);
    // Frees the class and string references now; on a thread that stays attached they could
    // otherwise pile up. The Environment detaches only after this.
    env->PopLocalFrame(nullptr);
    return called;
}

}  // namespace engine
