#pragma once
// A side quest or a daily one, as a line of the journal.

#include "engine/scene/Component.h"
#include "game/quests/core/ModernQuest.h"

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace ui {
class UISimpleButton;
class UISwitchButton2;
class UISwitchButtonWithDisabledHint;
}  // namespace ui

namespace quests {

class QuestRewardView final : public engine::Component {
public:
    FIELDS(_icon, _quantity)
    void Set(const std::string& icon, int quantity);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _quantity;
};

// What a line's buttons do. Each is told the line's quest.
struct QuestLineActions {
    using Action = engine::Callback<const FullInfoQuest&>;
    Action OnShow, OnTake, OnDouble, OnTrack, OnStartQuest;
};

class ZarrowQuestInLine final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization, items::Items& items) {
        _localization = &localization;
        _items = &items;
    }
    FIELDS(_icon, _name, _step, _descr, _progressText, _progressLine, _rewardBack, _rewards, _xpAmount, _showButton,
           _takeButton, _doubleButton, _trackButton, _startQuestButton)

    void Set(const FullInfoQuest& quest);
    void SetRewards(int xp);
    const FullInfoQuest& Quest() const { return _quest; }
    void Listen(const QuestLineActions& actions);
    void RefreshButtons(bool isShow, bool isTake, bool isDouble, bool isTrack);  // the first that is asked for
    void SetQuestStartButtons(bool isQuestStart, bool isEnabled);  // in place of the progress, for one that is offered
    void SwitchTrack(bool isTrack);                                // false: the player is led through it

    struct Progress {
        int Current, Max;
    };
    static Progress GetCurrentAndMax(const FullInfoQuest& quest);  // of its only step; of several: how many are done

private:
    void DisableAllButton();
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name, _step, _descr, _progressText;
    engine::Ref<engine::Image> _progressLine;
    engine::Ref<engine::SceneObject> _rewardBack;
    std::vector<engine::Ref<QuestRewardView>> _rewards;
    engine::Ref<engine::Text> _xpAmount;
    engine::Ref<ui::UISwitchButton2> _showButton;
    engine::Ref<ui::UISimpleButton> _takeButton, _doubleButton;  // the latter may be absent
    engine::Ref<ui::UISwitchButton2> _trackButton;
    engine::Ref<ui::UISwitchButtonWithDisabledHint> _startQuestButton;
    FullInfoQuest _quest;
    framework::LocalizationManager* _localization = nullptr;
    items::Items* _items = nullptr;
};

}  // namespace quests
