#pragma once
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/quests/journal/ZarrowNormalQuestsList.h"
#include "game/quests/journal/ZarrowStoryQuestDescription.h"
#include "game/quests/journal/ZarrowStoryQuestsList.h"
#include "game/quests/sequences/ZarrowPrizeSequenceView.h"
#include "game/ui/windows/Panels.h"

namespace quests {

class ZarrowQuestPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _storyQuestsPanel, _storyQuestDescription, _storyQuestList, _normalQuestsPanel,
                 _normalQuestsList, NormalSequencePrize, _dailyQuestsPanel, _dailyQuestsList, DailySequencePrize,
                 _achievementsPanel)
    void ShowPanel(TabNames tab);
    ZarrowNormalQuestsList& NormalQuests() const { return *_normalQuestsList; }
    ZarrowNormalQuestsList& DailyQuests() const { return *_dailyQuestsList; }
    ZarrowStoryQuestsList& StoryQuests() const { return *_storyQuestList; }
    ZarrowStoryQuestDescription& StoryDescription() const { return *_storyQuestDescription; }
    engine::Ref<ZarrowPrizeSequenceView> NormalSequencePrize, DailySequencePrize;

private:
    engine::Ref<engine::SceneObject> _storyQuestsPanel;
    engine::Ref<ZarrowStoryQuestDescription> _storyQuestDescription;
    engine::Ref<ZarrowStoryQuestsList> _storyQuestList;
    engine::Ref<engine::SceneObject> _normalQuestsPanel;
    engine::Ref<ZarrowNormalQuestsList> _normalQuestsList;
    engine::Ref<engine::SceneObject> _dailyQuestsPanel;
    engine::Ref<ZarrowNormalQuestsList> _dailyQuestsList;
    engine::Ref<engine::SceneObject> _achievementsPanel;
};

}  // namespace quests
