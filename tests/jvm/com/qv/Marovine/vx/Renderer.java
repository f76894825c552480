package com.qv.Marovine.vx;

/** What the phone's drawing surface calls. */
public final class Renderer {
    public static native void nativeSetPaths(String resources, String writable);

    public static native void nativeInit(int width, int height);

    public static native void nativeRender();
}
