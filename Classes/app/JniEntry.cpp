#include <jni.h>

#include <ctime>
#include <string>

#include "app/Launch.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/sdk/Java.h"
#include "engine/services/Files.h"

// The functions that the phone's Java side calls. Pause and resume aren't among them: the engine's own entry
// brings those.

namespace {

std::string toString(JNIEnv* env, jstring text) {
    const char* characters = text ? env->GetStringUTFChars(text, nullptr) : nullptr;
    if (!characters) return {};
    std::string copy = characters;
    env->ReleaseStringUTFChars(text, characters);
    return copy;
}

// Also counts while the phone sleeps, whatever its clock is set to.
double secondsSinceBoot() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
}

}  // namespace

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*) {
    engine::Java::setVM(vm);
    AnalyticsSdk::initJni(vm, "com/qv/Marovine/vx/MarovineClient");
    return JNI_VERSION_1_4;
}

// Comes before nativeInit: where the phone put the game's files, and where the game may write.
extern "C" JNIEXPORT void JNICALL Java_com_qv_Marovine_vx_Renderer_nativeSetPaths(JNIEnv* env, jclass,
                                                                                  jstring resources,
                                                                                  jstring writable) {
    // A new activity of a process that lives on: the game knows its paths, and has put its updates first.
    if (!engine::Files::instance().searchPaths().empty()) return;
    engine::Files::instance().setSearchPaths({toString(env, resources)});
    engine::Files::instance().setWritablePath(toString(env, writable));
}

extern "C" JNIEXPORT void JNICALL Java_com_qv_Marovine_vx_Renderer_nativeInit(JNIEnv*, jclass, jint width,
                                                                              jint height) {
    launch::rendererInit(width, height);
}

// False when the player has left the game: the activity then closes.
extern "C" JNIEXPORT jboolean JNICALL Java_com_qv_Marovine_vx_Renderer_nativeRender(JNIEnv*, jclass) {
    return launch::renderFrame(secondsSinceBoot()) ? JNI_TRUE : JNI_FALSE;
}
