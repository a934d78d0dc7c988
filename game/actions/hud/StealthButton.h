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
namespace ui {
class UISwitchButton2;
}

namespace actions {

class StealthManager;
struct IFallInsuranceSystem;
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

struct StealthButtonManagerNeeds {
    using FromContainer = void;
    StealthManager& _stealthManager;
    IFallInsuranceSystem& _fallInsurance;
    StealthEnable& _stealthEnable;
    InWaterNow& _inWaterNow;
    building::replace::Init& _initReplace;
    building::replace::Craft& _craftBuilding;
    building::replace::Reset& _resetReplace;
};

class StealthButtonManager final : public engine::Extends<ui::PanelManager<StealthButtonView>, ui::IHud>,
                                   StealthButtonManagerNeeds {
public:
    StealthButtonManager(StealthButtonView* view, StealthButtonManagerNeeds needs);
    std::string Uid() const override { return "StealthButton"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}

private:
    void OnClick();
    void OnWater(bool inWater);
};

}  // namespace actions
