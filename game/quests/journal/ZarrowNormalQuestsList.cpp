#include "game/quests/journal/ZarrowNormalQuestsList.h"

#include "engine/container/Container.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/ui/support/Copies.h"

namespace quests {

std::vector<ZarrowQuestInLine*> ZarrowQuestInLineCreator::Get(int quantity) {
    ui::ShowCopies(_created, static_cast<std::size_t>(quantity), *_prefab, Object(), *_di);
    std::vector<ZarrowQuestInLine*> lines;
    for (int i = 0; i < quantity; ++i) lines.push_back(_created[i].Get());
    return lines;
}

void TextPanel::Set(const std::string& text, const std::string& time) {
    _text->SetText(text);
    if (!_timer) return;
    _timer->Object().SetActive(!time.empty());
    _timer->SetText(time);
}

void ZarrowNormalQuestsList::Set(const std::vector<FullInfoQuest>& quests, const QuestLineActions& actions) {
    _normalQuestPart->SetActive(!quests.empty());
    _quests = _creator->Get(static_cast<int>(quests.size()));
    for (std::size_t i = 0; i < quests.size(); ++i) {
        _quests[i]->Set(quests[i]);
        _quests[i]->SetRewards(_experience->GetAmountExperience(player::ExpType::Quest));
        _quests[i]->Listen(actions);
    }
}
void ZarrowNormalQuestsList::ShowProhibitedText(bool isShow, const std::string& text, const std::string& timer) {
    _prohibitedQuests->Object().SetActive(isShow);
    if (isShow) _prohibitedQuests->Set(text, timer);
}

}  // namespace quests

COMPONENT(quests::ZarrowQuestInLineCreator)
COMPONENT(quests::TextPanel)
COMPONENT(quests::ZarrowNormalQuestsList)
