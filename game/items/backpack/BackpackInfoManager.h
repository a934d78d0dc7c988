#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace app {
struct InventoryNext;
}
namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace items {

class ExtendableBackpackSettings;
class PlayerBackpacksManager;

class UIBackpackInfoPanel final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _dublons, _ok, _backpackLevel, _slots, _cost)
    void Listen(engine::Callback<> onClose, engine::Callback<> onDublons);
    void Unlisten() override;
    void SetText(const std::string& level, const std::string& slots, int cost);
    void InventoryFull(bool full);  // there are no more pockets to buy

private:
    engine::Ref<ui::UISimpleButton> _close, _dublons, _ok;
    engine::Ref<engine::Text> _backpackLevel, _slots, _cost;
};

struct BackpackInfoManagerNeeds {
    using FromContainer = void;
    ExtendableBackpackSettings& _settings;
    PlayerBackpacksManager& _playerBackpacks;
    ui::WindowsController& _windows;
    money::DublonSignals _dublons;
    app::InventoryNext& _inventoryNext;
};

// How many pockets the player has, and what the next ones cost.
class BackpackInfoManager final : public engine::Extends<ui::WindowManager<UIBackpackInfoPanel>, ui::IPopUp>,
                                  BackpackInfoManagerNeeds {
public:
    BackpackInfoManager(UIBackpackInfoPanel* view, BackpackInfoManagerNeeds needs)
        : Extends(view), BackpackInfoManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;

private:
    void OnDublons();
};

}  // namespace items
