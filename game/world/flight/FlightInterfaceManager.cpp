#include "game/world/flight/FlightInterfaceManager.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/player/hud/HudPanelManager.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlightEngine.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyRotationManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/TurnSwitcher.h"

namespace menus {
class SurvivalPauseManager;
}
namespace quests {
class ModernQuestsZarrowJournalManager;
}

namespace world {
namespace {

constexpr float FadeTime = 0.6f;
constexpr const char* Panels[] = {"MainStatuses", "Alerts",         "FlightBars",   "EffectPanelManager",
                                  "Splash",       "ConditionQuest", "RoundPointer", "UsefulHints",
                                  "Minimap",      "TimerExitToMap"};

}  // namespace

void FlightInterfaceView::Listen(Actions actions) {
    ListenClose(actions.Exit);
    for (auto& [button, action] : {std::pair(&_exitButton, &actions.Exit),
                                   {&_landingButton, &actions.Land},
                                   {&_questButton, &actions.Quest},
                                   {&_optionsButton, &actions.Options}}) {
        (*button)->Object().SetActive(bool(*action));
        (*button)->Listen(std::move(*action));
    }
    _goButton->Listen(std::move(actions.Go));
    _flyRotation->Listen(std::move(actions.Left), std::move(actions.Right));
}
void FlightInterfaceView::Unlisten() {
    ListenClose({});
    for (auto* button : {&_exitButton, &_landingButton, &_questButton, &_optionsButton}) (*button)->Unlisten();
    _goButton->Unlisten();
    _flyRotation->Unlisten();
}
void FlightInterfaceView::Update() { _goButton->Set(_raft->IsFlightEnable() && !_raft->IsSlowing()); }

FlightInterfaceManager::FlightInterfaceManager(FlightInterfaceView* view, FlightInterfaceManagerNeeds needs)
    : Extends(view), FlightInterfaceManagerNeeds(std::move(needs)) {
    _options = _windows.Window<menus::SurvivalPauseManager>();
    if (ui::WindowsController::Exists<quests::ModernQuestsZarrowJournalManager>())
        _journal = _windows.Window<quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue>();
}

void FlightInterfaceManager::Show() {
    Extends::Show();
    if (!_flight.IsInterfaceEnable()) return;  // he left the helm while another window lay over it
    AttachPanels(_view->GetTransform());
    _goAfterOpen ? _shading.ShowFromDark({this, &FlightInterfaceManager::Begin}, FadeTime) : Begin();
}
void FlightInterfaceManager::Begin() {
    if (_windows.CurrentWindow() != this) return;
    _pause.Fire(false);
    if (std::exchange(_goAfterOpen, false)) _engine.Go(true);
}
void FlightInterfaceManager::Hide(engine::Callback<> onComplete) {
    AttachPanels(_hud.GetTransform());
    Extends::Hide(std::move(onComplete));
}

void FlightInterfaceManager::Listen() {
    const auto land = [this] { _turnSwitcher.Fire(TypeSwitchers::Burner); };
    FlightInterfaceView::Actions actions{
        .Go = {this, &FlightInterfaceManager::SwitchThrust},
        .Exit = {this, [this] { Leave({}); }},
        .Land = {this,
                 [this, land] {
                     Leave({this, land});
                 }},
        .Options = {this, [this] { _options.Fire(); }},
        .Left = {&_flyRotation, &FlyRotationManager::OnLeft},
        .Right = {&_flyRotation, &FlyRotationManager::OnRight},
    };
    if (_journal.HasHandler()) actions.Quest = {this, [this] { _journal.Fire({}); }};
    _view->Listen(std::move(actions));
}
void FlightInterfaceManager::SwitchThrust() {
    _statisticsAdd.Fire("flight.button.click", 1);
    _engine.Go(!_raft.IsFlightEnable() || _raft.IsSlowing());
}
void FlightInterfaceManager::Leave(engine::Callback<> afterwards) {
    const auto leave = [this, afterwards = std::move(afterwards)] {
        _flightInterfaceEnable.Fire(false);
        afterwards();
        _shading.ShowFromDark({}, FadeTime);
    };
    _shading.ShowFromLight({this, leave}, FadeTime);
}

void FlightInterfaceManager::AttachPanels(engine::Transform& parent) {
    for (const char* uid : Panels)
        for (ui::IPanel* panel : _panels)
            if (panel->Uid() == uid) {
                panel->Attach(parent);
                break;
            }
}

}  // namespace world

COMPONENT(world::FlightInterfaceView)
SERVICE(world::FlightInterfaceManager)
