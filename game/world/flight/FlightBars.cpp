#include "game/world/flight/FlightBars.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/flight/FlightEnergy.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/NotEnoughFuel.h"
#include "game/world/flight/OwnSlider.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace world {
namespace {

constexpr float AttentionStart = 0.1f, AttentionEnd = 0.3f, HintStart = 0.2f, HintEnd = 0.3f;

}  // namespace

void AttentionBar::Show(bool show) {
    _isShow = show;
    if (!show) SetAlpha(0);
}
void AttentionBar::Update() {
    if (!_isShow) return;
    _currentAlpha += _plusAlpha * 2 * GetWorld().GetClock().Delta();
    if (_plusAlpha > 0 && _currentAlpha > 1) _currentAlpha = 1, _plusAlpha = -1;
    if (_plusAlpha < 0 && _currentAlpha < 0.25f) _currentAlpha = 0.25f, _plusAlpha = 1;
    SetAlpha(_currentAlpha);
}
void AttentionBar::SetAlpha(float alpha) {
    auto& image = Object().GetOrAdd<engine::Image>();
    image.SetColor(image.Color().WithAlpha(alpha));
}

FlightBarsManager::FlightBarsManager(FlightBarsView* view, FlightBarsManagerNeeds needs)
    : Extends(view), FlightBarsManagerNeeds(needs) {
    _flightInterfaceEnable.Listen(this, [this](bool on) { ShowPanel(on && CanShow()); });
}
bool FlightBarsManager::CanShow() {
    using app::EMechanic;
    return !app::BlockMechanicsService::IsBlocked(EMechanic::ManualRaftFly | EMechanic::RaftTakeOff |
                                                  EMechanic::RaftLanding);
}

void FlightBarsManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (!_isShown) ShowPanel(false);
}
void FlightBarsManager::ShowPanel(bool show) {
    if (!_view) return;
    _isShown = show;
    _view->Object().SetActive(show);
    if (!show) return;
    _view->Fuel().Attention.Show(false);
    _view->Energy().Attention.Show(false);
    _isFuelTold = _isEnergyTold = false;
}

void FlightBarsManager::Tick() {
    if (!_view || !CanShow()) return ShowPanel(false);
    const int most = _burner.GetMaxFuel();
    const float energy = _energy.GetNormalize(),
                fuel = most > 0 ? std::min(1.f, static_cast<float>(_burner.GetCurrentFuel()) / static_cast<float>(most))
                                : 1;
    _view->Fuel().Amount.SetHorizontal(fuel);
    _view->Energy().Amount.SetHorizontal(energy);
    _filled = FlyManager::IsFly() ? std::max(_filled, fuel) : fuel;
    // Also who walks on deck is warned, but only where fuel burns. Who took off with little knows that.
    if (!FlyManager::IsFly() || MapLocationManager::IsLimbNow || app::SaveFlags::SandboxEnabled) return;
    Warn(_view->Fuel(), fuel, std::min(AttentionStart, _filled / 2), _isFuelTold, "Fuel.Finish");
    Warn(_view->Energy(), energy, AttentionStart, _isEnergyTold, "Energy.Finish");
    if (fuel < HintStart && !std::exchange(_isHintTold, true)) _notEnoughFuel.NotEnoughNow(true);
    if (fuel > HintEnd) _isHintTold = false;
}
void FlightBarsManager::Warn(FlightBarsView::Bar bar, float part, float low, bool& told, const char* alert) {
    if (part < low && !std::exchange(told, true)) {
        _alertsShow.Fire(alert);
        bar.Attention.Show(true);
    }
    if (part > AttentionEnd && std::exchange(told, false)) bar.Attention.Show(false);
}

}  // namespace world

COMPONENT(world::AttentionBar)
COMPONENT(world::FlightBarsView)
SERVICE(world::FlightBarsManager)
