#pragma once
#include "game/quests/journal/ZarrowQuestInLine.h"

namespace engine {
class Container;
}
namespace player {
class ExperienceManager;
}

namespace quests {

// Makes lines as they are needed, and keeps them for the next time.
class ZarrowQuestInLineCreator final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_prefab)
    std::vector<ZarrowQuestInLine*> Get(int quantity);  // all others are hidden

private:
    engine::Ref<ZarrowQuestInLine> _prefab;
    std::vector<engine::Ref<ZarrowQuestInLine>> _created;
    engine::Container* _di = nullptr;
};

// Stands in place of the quests when there are none, with the time until new ones come.
class TextPanel final : public engine::Component {
public:
    FIELDS(_text, _timer)
    void Set(const std::string& text, const std::string& time);  // an empty time isn't shown

private:
    engine::Ref<engine::Text> _text, _timer;
};

class ZarrowNormalQuestsList final : public engine::Component {
public:
    void Inject(player::ExperienceManager& experience) { _experience = &experience; }
    FIELDS(_creator, _normalQuestPart, _prohibitedQuests)
    void Set(const std::vector<FullInfoQuest>& quests, const QuestLineActions& actions);
    const std::vector<ZarrowQuestInLine*>& Quests() const { return _quests; }
    void ShowProhibitedText(bool isShow, const std::string& text = "", const std::string& timer = "");

private:
    engine::Ref<ZarrowQuestInLineCreator> _creator;
    engine::Ref<engine::SceneObject> _normalQuestPart;  // only where there are any
    engine::Ref<TextPanel> _prohibitedQuests;
    std::vector<ZarrowQuestInLine*> _quests;
    player::ExperienceManager* _experience = nullptr;
};

}  // namespace quests
