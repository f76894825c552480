package com.qv.Marovine.vx;

/** What the phone's drawing surface calls. */
public final class Renderer {
    public static native void nativeSetPaths(String resources, String writable);

    public static native void nativeInit(int width, int height);

    /** Draws the next frame; false when the player has left the game, and the activity may close. */
    public static native boolean nativeRender();
}
