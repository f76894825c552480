package com.qv.Marovine.vx;

import java.nio.file.Files;
import java.nio.file.Path;

/** Loads the library as the phone does, starts the game and draws some frames. */
public final class LibraryTest {
    public static void main(String[] arguments) throws Exception {
        System.load(arguments[0]);
        Path writable = Files.createTempDirectory("citylife-jvm");
        Path settings = writable.resolve("settings.json");
        try {
            Renderer.nativeSetPaths(arguments[1], writable.toString());
            Renderer.nativeInit(1280, 720);
            for (int frame = 0; frame < 600; frame++) Renderer.nativeRender();
            Renderer.nativeInit(1280, 720); // the surface was lost and made anew
            if (!Renderer.nativeRender()) throw new AssertionError("the game has ended by itself");
            if (!Files.readString(settings).contains("musicVolume")) {
                throw new AssertionError("the first start wrote no settings");
            }
            System.out.println("the game ran inside a Java VM");
        } finally {
            try (var files = Files.walk(writable)) {
                files.sorted(java.util.Comparator.reverseOrder()).forEach(file -> file.toFile().delete());
            }
        }
    }
}
