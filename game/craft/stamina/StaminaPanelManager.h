#pragma once
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/ICrafting.h"

namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
}

namespace craft {

class CraftStaminaUpWindowManager;
class CraftStaminaUpWindowView;

class StaminaPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _staminaText, _mainButton, StaminaUpView)
    engine::Ref<CraftStaminaUpWindowView> StaminaUpView;
    void Listen(engine::Callback<> click);
    void Unlisten() override;
    void Set(int current, int max);

private:
    engine::Ref<engine::Text> _staminaText;
    engine::Ref<ui::UISimpleButton> _mainButton;
};

// How much strength is left, in the windows of stations that take it; a tap leads to more.
class StaminaPanelManager final : public engine::Extends<ui::PanelManager<StaminaPanelView>, ICrafting> {
public:
    StaminaPanelManager(StaminaPanelView* view, ICraftStaminaManager& stamina, CraftStaminaUpWindowManager& upWindow)
        : Extends(view), _stamina(stamina), _upWindow(upWindow) {}
    std::string Uid() const override { return "StaminaView"; }
    void Attach(engine::Transform& parent) override { PanelManager::Attach(parent); }
    void Detach() override;
    void Listen() override;
    void Unlisten() override;

private:
    void OnChange(StaminaGetValue now) { _view->Set(now.Current, now.Max); }
    void OnClick();
    ICraftStaminaManager& _stamina;
    CraftStaminaUpWindowManager& _upWindow;
};

}  // namespace craft
