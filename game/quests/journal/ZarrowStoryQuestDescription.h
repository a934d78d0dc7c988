#pragma once
#include "engine/scene/Component.h"
#include "game/quests/core/ModernQuest.h"

namespace engine {
class Container;
class ScrollView;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UISimpleCell;
}  // namespace items
namespace player {
class ExperienceManager;
}
namespace ui {
class UISwitchButton2;
}

namespace quests {

class QuestStepView final : public engine::Component {
public:
    FIELDS(_text, _completedSign, _round)
    void Set(const std::string& text, int current, int max);

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::SceneObject> _completedSign, _round;
};

struct ZarrowStoryQuestDescriptionNeeds {
    using FromContainer = void;
    framework::LocalizationManager& Localization;
    player::ExperienceManager& Experience;
    items::Items& Items;
    engine::Container& Container;
};

// Beside the story's list: an act, or a quest with its steps, what it pays, and a button that leads there.
class ZarrowStoryQuestDescription final : public engine::Component {
public:
    void Inject(ZarrowStoryQuestDescriptionNeeds needs);
    FIELDS(_actDescriptionPanel, _actDescription, _questDescriptionPanel, _questName, _questDescription,
           _questStepsPlace, _steps, _questStepPrefab, _takeRewardButton, _trackButton, _rewardsBlock, _expRewardCell,
           _rewardCells)

    using Action = engine::Callback<const FullInfoQuest&>;
    void ShowNothing();
    void SetActDescription(const std::string& act);
    void SetQuest(const FullInfoQuest& quest, const Action& onTakeReward, const Action& onTrack);

private:
    void SetSteps(const FullInfoQuest& quest);
    void SetRewards(const FullInfoQuest& quest);
    engine::Ref<engine::SceneObject> _actDescriptionPanel;
    engine::Ref<engine::Text> _actDescription;
    engine::Ref<engine::SceneObject> _questDescriptionPanel;
    engine::Ref<engine::Text> _questName, _questDescription;
    engine::Ref<engine::SceneObject> _questStepsPlace;
    engine::Ref<engine::ScrollView> _steps;
    engine::Ref<QuestStepView> _questStepPrefab;
    engine::Ref<ui::UISwitchButton2> _takeRewardButton, _trackButton;
    engine::Ref<engine::SceneObject> _rewardsBlock;
    engine::Ref<items::UISimpleCell> _expRewardCell;
    std::vector<engine::Ref<items::UISimpleCell>> _rewardCells;
    std::vector<engine::Ref<QuestStepView>> _lines;
    std::shared_ptr<const ZarrowStoryQuestDescriptionNeeds> _needs;
};

}  // namespace quests
