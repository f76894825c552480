#include <jni.h>

#include "core/platform/Launch.h"
#include "engine/scene/Director.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/sdk/Java.h"

// The functions that the phone's Java side calls.

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*) {
    engine::Java::setVM(vm);
    AnalyticsSdk::initJni(vm, "com/qv/Marovine/vx/MarovineClient");
    return JNI_VERSION_1_4;
}

extern "C" JNIEXPORT void JNICALL Java_com_qv_Marovine_vx_Renderer_nativeInit(JNIEnv*, jclass, jint width,
                                                                              jint height) {
    launch::rendererInit(width, height);
}

extern "C" JNIEXPORT void JNICALL Java_com_qv_Marovine_vx_Renderer_nativeRender(JNIEnv*, jclass) {
    engine::Director::instance().tick(1.0f / 60);
}
