#include "explore/explore/HeroStories.h"

#include <algorithm>
#include <cstdlib>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "engine/services/Files.h"

namespace heroStories {

namespace {

std::string file() {
    return engine::Files::instance().writablePath() + File;
}

std::string dayKey(int chapter) {
    return "day" + std::to_string(chapter);
}

int countChapters(const QVJson& story) {
    constexpr int Most = 5;
    int count = 0;
    for (int chapter = 1; chapter <= Most; ++chapter) count += story.isKeyValidate(dayKey(chapter));
    return count;
}

// A damaged file counts as none: the stories begin anew.
std::vector<HeroProgress> load() {
    std::vector<HeroProgress> heroes;
    if (!engine::Files::instance().exists(file())) return heroes;
    const QVJson saved = QVJson::loadFile(file(), false);
    for (const std::string& key : saved.getAllMemberNames()) {
        const QVJson hero = saved.getSubDictionary(key);
        heroes.push_back({.key = key,
                          .name = hero.getItemStringValue("name"),
                          .chapters = hero.getItemIntValue("listencount"),
                          .id = hero.getItemIntValue("id"),
                          .isFinished = hero.getItemIntValue("status") != 0,
                          .heard = hero.getItemIntValue("progress")});
    }
    return heroes;
}

void save(const std::vector<HeroProgress>& heroes) {
    QVJson all;
    for (const HeroProgress& hero : heroes) {
        QVJson entry;
        entry.insertItem("name", hero.name);
        entry.insertItem("listencount", hero.chapters);
        entry.insertItem("id", hero.id);
        entry.insertItem("status", hero.isFinished ? 1 : 0);
        entry.insertItem("progress", hero.heard);
        all.insertItem(hero.key, entry);
    }
    engine::Files::write(file(), all.getDescription());
}

void addNewHeroes(std::vector<HeroProgress>& heroes, const QVJson& table) {
    for (const std::string& key : table.getAllMemberNames()) {
        if (std::ranges::find(heroes, key, &HeroProgress::key) != heroes.end()) continue;
        const QVJson story = table.getSubDictionary(key);
        heroes.push_back(
            {.key = key, .name = story.getItemStringValue("name"), .id = story.getItemIntValue("id")});
    }
}

}  // namespace

std::vector<HeroProgress> known() {
    std::vector<HeroProgress> heroes = load();
    std::erase_if(heroes, [](const HeroProgress& hero) { return hero.heard == 0; });
    return heroes;
}

StoryChapter tellNext() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_HERO_STORY_JSON);
    std::vector<HeroProgress> heroes = load();
    addNewHeroes(heroes, table);
    std::vector<std::size_t> unfinished;
    for (std::size_t i = 0; i < heroes.size(); ++i)
        if (!heroes[i].isFinished && heroes[i].heard < countChapters(table.getSubDictionary(heroes[i].key)))
            unfinished.push_back(i);
    if (unfinished.empty()) return {};

    const auto hero = heroes.begin() + static_cast<std::ptrdiff_t>(unfinished[lrand48() % unfinished.size()]);
    const QVJson story = table.getSubDictionary(hero->key);
    hero->name = story.getItemStringValue("name");
    hero->chapters = countChapters(story);
    hero->heard++;
    hero->isFinished = hero->heard >= hero->chapters;
    const StoryChapter chapter{hero->name, story.getItemStringValue(dayKey(hero->heard)), hero->heard,
                               hero->isFinished};
    std::rotate(hero, hero + 1, heroes.end());
    save(heroes);
    return chapter;
}

}  // namespace heroStories
