#pragma once
// How much fuel and energy are left, at the helm.

#include "engine/container/Service.h"
#include "engine/core/Maths.h"
#include "game/ui/windows/Hud.h"

#include <optional>

namespace stations {
class BurnerManager;
}
namespace ui {
struct AlertsShow;
}

namespace world {

class FlightEnergyManager;
class NotEnoughFuel;
class OwnSlider;
struct FlightInterfaceEnable;

// Blinks over a bar that runs low.
class AttentionBar final : public engine::Component {
public:
    void Show(bool show);

private:
    void Awake() override { Show(_isShow); }
    void Update() override;
    void SetAlpha(float alpha);
    bool _isShow = false;
    float _currentAlpha = 0, _plusAlpha = 1;
};

class FlightBarsView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _flightTime, _flightEnergy, _fuelAttention, _energyAttention)
    struct Bar {
        OwnSlider& Amount;
        AttentionBar& Attention;
    };
    Bar Fuel() const { return {*_flightTime, *_fuelAttention}; }
    Bar Energy() const { return {*_flightEnergy, *_energyAttention}; }

private:
    engine::Ref<OwnSlider> _flightTime, _flightEnergy;
    engine::Ref<AttentionBar> _fuelAttention, _energyAttention;
};

struct FlightBarsManagerNeeds {
    using FromContainer = void;
    FlightEnergyManager& _energy;
    stations::BurnerManager& _burner;
    ui::AlertsShow& _alertsShow;
    NotEnoughFuel& _notEnoughFuel;
    FlightInterfaceEnable& _flightInterfaceEnable;
};

class FlightBarsManager final : public engine::Extends<ui::PanelManager<FlightBarsView>, ui::IHud, engine::ITickable>,
                                FlightBarsManagerNeeds {
public:
    FlightBarsManager(FlightBarsView* view, FlightBarsManagerNeeds needs);
    std::string Uid() const override { return "FlightBars"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}
    void Tick() override;

private:
    static bool CanShow();
    void ShowPanel(bool show);
    void Warn(FlightBarsView::Bar bar, float part, float low, bool& told, const char* alert);
    bool _isShown = false;
    float _filled = 0;  // the most fuel since he took off
    bool _isFuelTold = false, _isEnergyTold = false, _isHintTold = false;  // since it ran low
};

}  // namespace world
