#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace player {
class RightPanelManager;
}
namespace ui {
class UISimpleButton;
class WindowsController;
struct IPanel;
}  // namespace ui

namespace npc {

class InventoryForTraderManager;
class TraderServicesManager;

class UITraderView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _right, _left)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    void Attach(ui::IPanel& left, ui::IPanel& right);

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Transform> _right, _left;
};

struct TraderPanelManager2Needs {
    using FromContainer = void;
    InventoryForTraderManager& _inventory;
    TraderServicesManager& _services;
    player::RightPanelManager& _rightPanel;
    ui::WindowsController& _windows;
};

// The trader's window: the player's finds, and what can be done with them. It opens with a tab.
class TraderPanelManager2 final
    : public engine::Extends<ui::WindowManager<UITraderView>, ui::IRootWindow, ui::IOpen<std::string>>,
      TraderPanelManager2Needs {
public:
    TraderPanelManager2(UITraderView* view, TraderPanelManager2Needs needs)
        : Extends(view), TraderPanelManager2Needs(needs) {}
    void Open(std::string tab) override;
    void Listen() override;
    void Unlisten() override;

private:
    void OnGone();
};

}  // namespace npc
