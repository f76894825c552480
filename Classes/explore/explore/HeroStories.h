#pragma once

#include <string>
#include <vector>

// A part of a hero's story, as it is told at one meeting.
struct StoryChapter {
    std::string hero;
    std::string text;
    int number = 0;  // 0: there is nothing left to tell
    bool isLast = false;
};

// How much of a hero's story the player knows. The device remembers it, not the server.
struct HeroProgress {
    std::string key;  // of the table of stories
    std::string name;
    int chapters = 0;  // counted when the story begins
    int id = 0;
    bool isFinished = false;
    int heard = 0;
};

namespace heroStories {

inline constexpr const char* File = "dragon.json";  // in the phone's writable folder

// The heroes that the player has heard of, the latest one last.
std::vector<HeroProgress> known();
// Tells the next chapter of any story that isn't finished.
StoryChapter tellNext();

}  // namespace heroStories
