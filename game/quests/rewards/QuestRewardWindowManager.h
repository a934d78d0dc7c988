#pragma once
#include "engine/time/Tween.h"
#include "game/quests/core/ModernQuest.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
class AbTestManager;
class ApplicationProxy;
}  // namespace app
namespace engine {
class Group;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UISimpleCell;
}  // namespace items
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace quests {

struct QuestRewardWindowValue {
    FullInfoQuest Quest;
    engine::Callback<> OnClose;
};

class QuestRewardWindowView final : public ui::AbstractWindowPrefab {
public:
    void Inject(framework::LocalizationManager& localization, items::Items& items) {
        _localization = &localization;
        _items = &items;
    }
    FIELDS_AFTER(ui::AbstractWindowPrefab, _doubleButton, _closeButton, _rewardCells, _questName, _headerGroup,
                 _rewardsGroup, _buttonsGroup, _videoIcon, _videoText)
    void Set(const FullInfoQuest& quest);
    void HideVideoIcon();
    void Listen(engine::Callback<> onDouble, engine::Callback<> onClose);  // once the buttons can be seen
    void Unlisten() override;

private:
    void ShowFade(engine::Callback<> onSeen);
    engine::Ref<ui::UISimpleButton> _doubleButton, _closeButton;
    std::vector<engine::Ref<items::UISimpleCell>> _rewardCells;
    engine::Ref<engine::Text> _questName;
    engine::Ref<engine::Group> _headerGroup, _rewardsGroup, _buttonsGroup;
    engine::Ref<engine::SceneObject> _videoIcon;
    engine::Ref<engine::Rectangle> _videoText;
    engine::Tween _appearing;
    engine::Handle _seen;
    framework::LocalizationManager* _localization = nullptr;
    items::Items* _items = nullptr;
};

struct QuestRewardWindowManagerNeeds {
    using FromContainer = void;
    ads::AdvertiseShow& _advertise;
    app::ApplicationProxy& _application;
    app::AbTestManager& _abTests;
    ui::WindowsController& _windows;
};

// A small feast for a quest. Whatever closes it, its OnClose follows, once.
class QuestRewardWindowManager final
    : public engine::Extends<ui::WindowManager<QuestRewardWindowView>, ui::IPopUp, ui::IOpen<QuestRewardWindowValue>,
                             engine::IInitializable>,
      QuestRewardWindowManagerNeeds {
public:
    QuestRewardWindowManager(QuestRewardWindowView* view, QuestRewardWindowManagerNeeds needs)
        : Extends(view), QuestRewardWindowManagerNeeds(needs) {}
    void Initialize() override;
    void Open(QuestRewardWindowValue value) override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void OnDouble();
    QuestRewardWindowValue _value;
    bool _isOpen = false;
};

}  // namespace quests
