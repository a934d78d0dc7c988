#pragma once
// The button that crouches and stands up.

#include "engine/container/Service.h"
#include "game/ui/windows/Hud.h"

namespace building::replace {
struct Craft;
struct Init;
struct Reset;
}  // namespace building::replace
namespace engine {
class Group;
}
namespace player {
struct IFallInsuranceSystem;
}
namespace ui {
class UISwitchButton2;
}

namespace actions {

class StealthManager;
struct InWaterNow;
struct StealthEnable;

class StealthButtonView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _button, _cGroup)
    void SetEnable(bool on);  // else it is dimmed
    void SetButtonState(bool on);
    void Listen(const engine::Callback<>& click);

private:
    engine::Ref<ui::UISwitchButton2> _button;
    engine::Ref<engine::Group> _cGroup;
};

class StealthButtonManager final : public engine::Extends<ui::AbstractPanelManager, ui::IHud> {
public:
    StealthButtonManager(StealthButtonView* view, StealthManager& stealthManager,
                         player::IFallInsuranceSystem& fallInsurance, StealthEnable& stealthEnable,
                         InWaterNow& inWaterNow, building::replace::Init& initReplace,
                         building::replace::Craft& craftBuilding, building::replace::Reset& resetReplace);
    std::string Uid() const override { return "StealthButton"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}

private:
    void OnClick();
    void OnWater(bool inWater);
    engine::Ref<StealthButtonView> _view;
    StealthManager& _stealthManager;
    player::IFallInsuranceSystem& _fallInsurance;
};

}  // namespace actions
