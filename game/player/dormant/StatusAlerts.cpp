/*
 * Fills two warning windows and leads from their buttons to a remedy. The views pass clicks on as
 * callbacks, and the managers run their own Close before they open anything else, so the pause is
 * lifted and a pending replacement reset first. From low health the way goes to the backpack, and
 * from hunger or thirst to a station found in the world.
 */
#include "game/player/dormant/StatusAlerts.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/player/health/PlayerStatus.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"

namespace player {

void UIHpAlertView::Listen(const engine::Callback<>& onClose, engine::Callback<> onCanopy) {
    // Both buttons do the same, as does the window's own closing below.
    _close->Listen(onClose), _ok->Listen(onClose);
    _canopy->Listen(std::move(onCanopy));
    ListenClose(onClose);
}
void UIHpAlertView::Unlisten() { _close->Unlisten(), _ok->Unlisten(), _canopy->Unlisten(); }
void UIHpAlertView::SetHp(int count) { _hpText->SetText(engine::ToText(count)); }
// The two take turns: with a canopy to go to, its button stands in for the plain OK.
void UIHpAlertView::ShowButton(bool canopy) { _canopy->Object().SetActive(canopy), _ok->Object().SetActive(!canopy); }

void HpAlertManager::Listen() { _view->Listen({this, &HpAlertManager::Close}, {this, &HpAlertManager::OnCanopy}); }
void HpAlertManager::Close() {
    _pauseSettings.Fire(false);
    _replaceSignals.ResetReplace.Fire();
    CloseSelf();
}
void HpAlertManager::OnCanopy() {
    // Closing comes first, so its pause and replace signals can't reach the backpack window after
    // it has opened.
    Close();
    // The storage is chosen before the signal that opens the backpack, so it's already set when
    // that window starts.
    _stationManager.SetStatusStorage("Canopy");
    _windows.Window<items::BackpackManager, std::string>().Fire("StatusStorage");
}

void UIThirstHungerAlertView::Listen(engine::Callback<> onClose, engine::Callback<> onNet, engine::Callback<> onRain) {
    // The close callback is copied here because the next line moves it away; swapping the two
    // would give the button an empty one.
    _close->Listen(onClose), _net->Listen(std::move(onNet)), _rain->Listen(std::move(onRain));
    ListenClose(std::move(onClose));
}
void UIThirstHungerAlertView::Unlisten() { _close->Unlisten(), _net->Unlisten(), _rain->Unlisten(); }
void UIThirstHungerAlertView::SetHunger(int count, engine::Color color) {
    _hunger->SetText(engine::ToText(count)), _hunger->SetColor(color);
}
void UIThirstHungerAlertView::SetThirst(int count, engine::Color color) {
    _thirst->SetText(engine::ToText(count)), _thirst->SetColor(color);
}

void ThirstHungerAlertManager::Show() {
    _pauseSettings.Fire(true);
    // Values and colours are read once for each showing, so the window doesn't follow later
    // changes.
    const IStatus &hunger = _playerStatus.Hunger(), &thirst = _playerStatus.Thirst();
    _view->SetHunger(hunger.Value(), hunger.CurrentColor());
    _view->SetThirst(thirst.Value(), thirst.CurrentColor());
    WindowManager::Show();
}
void ThirstHungerAlertManager::Listen() {
    _view->Listen({this, &ThirstHungerAlertManager::Close}, {this, [this] { OpenFirst("FishNet"); }},
                  {this, [this] { OpenFirst("RainCatcher"); }});
}
void ThirstHungerAlertManager::Close() {
    // Undoes the pause that Show has fired.
    _pauseSettings.Fire(false);
    _replaceSignals.ResetReplace.Fire();
    CloseSelf();
}
void ThirstHungerAlertManager::OpenFirst(const char* station) {
    Close();
    // The first match wins, in whatever order the world lists them. With no such station built,
    // the window has closed and nothing else opens.
    for (auto* each : _view->GetWorld().FindAll<stations::UIStationComponent>())
        if (each->Building() == station) return _openStation.Fire(*each);
}

}  // namespace player

COMPONENT(player::UIHpAlertView)
COMPONENT(player::UIThirstHungerAlertView)
SERVICE(player::HpAlertManager)
SERVICE(player::ThirstHungerAlertManager)
