#pragma once
#include "game/craft/window/CraftOpenValue.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace framework {
struct IDataService;
}
namespace ui {
class UISimpleButton;
struct AlertsShow;
}  // namespace ui

namespace items {

class PlayerBackpacksManager;

class UINotEnoughSpacePopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _createButton)
    void Listen(engine::Callback<> onCreate, engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _closeButton, _createButton;
};

struct NotEnoughSpacePopupManagerNeeds {
    using FromContainer = void;
    PlayerBackpacksManager& _playerBackpacks;
    framework::IDataService& _dataService;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alertsShow;
    app::StatisticsAdd& _statisticsAdd;
};

// Points a player who has no backpack yet to the first one, once; later it only counts and goes. It opens with two
// actions: the second runs when he goes on without more room.
class NotEnoughSpacePopupManager final : public engine::Extends<ui::WindowManager<UINotEnoughSpacePopup>, ui::IPopUp,
                                                                ui::IOpen<std::vector<engine::Callback<>>>>,
                                         NotEnoughSpacePopupManagerNeeds {
public:
    NotEnoughSpacePopupManager(UINotEnoughSpacePopup* view, NotEnoughSpacePopupManagerNeeds needs);
    void Open(std::vector<engine::Callback<>> actions) override;
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;
    void Listen() override;

private:
    bool CheckBackpackQuest() const;  // he may still make his first one
    void OnExtend();
    void OnClose();
    ui::OpenSignal<craft::CraftOpenValue> _crafting;
    engine::Callback<> _onNotExtend;
};

}  // namespace items
