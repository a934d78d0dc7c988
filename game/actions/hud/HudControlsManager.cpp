#include "game/actions/hud/HudControlsManager.h"

#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/ads/adverts/InterstitialShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/creatures/managers/CheckAggressiveEnemyNear.h"
#include "game/creatures/sharks/SharkAttacked.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/items/backpack/InventoryInfoManagerNEW.h"
#include "game/items/backpack/PutInPlayerManager.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/controls/UIStick.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/recall/RecallSettings.h"
#include "game/world/zones/GlobalMapButtonConditionVisible.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

namespace craft {
class CraftMainWindowManager;
}
namespace items {
class BackpackManager;
}
namespace menus {
class ExitFromGameManager;
class PhotoModeManager;
class SurvivalPauseManager;
}  // namespace menus
namespace player {
class DashboardWindowManager;
}
namespace quests {
class ModernQuestsZarrowJournalManager;
}

namespace actions {
namespace {

using app::BlockMechanicsService, app::EMechanic;

constexpr const char *EmptyHand = "UIicon_clothes_01", *EmptyPocket = "UIicon_clothes_02",
                     *NoInteraction = "UIicon_action_01";

}  // namespace

HudControlsManagerTransitions::HudControlsManagerTransitions(ui::WindowsController& windows) {
    using ui::WindowsController;
    Pause = app::SaveFlags::SandboxEnabled ? windows.Window<menus::SurvivalPauseManager>()
                                           : windows.Window<player::DashboardWindowManager>();
    if (WindowsController::Exists<menus::PhotoModeManager>()) Photo = windows.Window<menus::PhotoModeManager>();
    if (app::SaveFlags::SandboxEnabled)
        ExitFromGame = Pause;  // there he leaves to the menu, and so to his own raft
    else if (WindowsController::Exists<menus::ExitFromGameManager>())
        ExitFromGame = windows.Window<menus::ExitFromGameManager>();
    if (WindowsController::Exists<craft::CraftMainWindowManager>())
        Crafting = windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>();
    if (WindowsController::Exists<items::BackpackManager>() && !app::SaveFlags::SandboxEnabled)
        Backpack = windows.Window<items::BackpackManager, std::string>();
    if (WindowsController::Exists<quests::ModernQuestsZarrowJournalManager>() && !app::SaveFlags::SandboxEnabled)
        QuestJournal = windows.Window<quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue>();
}

HudControlsManager::HudControlsManager(UIHudControlsPanel* view, HudControlsManagerNeeds needs)
    : Extends(view),
      HudControlsManagerNeeds(needs),
      _screenState(framework::MakeObservable<ScreenState>("ScreenState")),
      _useActivity(framework::MakeObservable<bool>("UseActivity")),
      _replaceCondition(_observers.GetObserver<building::ReplaceCondition>("ReplaceCondition")) {
    _observers.RegisterObservable(_screenState);
    _observers.RegisterObservable(_useActivity);
    if (!_view) return;

    _activityController.OnActivityIconChanged().Listen(this, &HudControlsManager::RefreshActions);
    _inventory.OnDragToBelt().Listen(this, &HudControlsManager::RefreshActions);
    _putInPlayer.OnDistributionSuccess().Listen(this, &HudControlsManager::RefreshActions);
    _unloadLevel.Listen(this, &HudControlsManager::Unlisten);
    _pause.Listen(this, [this](bool on) { _isPauseInGame = on; });
    _playerOutRaft.Listen(_view.Get(), &UIHudControlsPanel::SetPlayerOutRaft);
    _initReplace.Listen(this, [this] { SetReplaceMode(true); });
    _craftBuilding.Listen(this, [this] { SetReplaceMode(true); });
    _resetReplace.Listen(this, [this] { SetReplaceMode(false); });
    _toggleSprint.Listen(&_view->MoveTouchpad(), &ui::UIStick::SetSprint);
    _mapCondition.Listen({this, [this](bool isShow, bool) {
                              _view->ShowMapButton(_mapCondition.IsVisible());
                              _statisticsInc.Fire(isShow ? "show.global.map.button" : "hide.global.map.button");
                          }});
    _view->ShowMapButton(_mapCondition.IsVisible());
    _activityController.Init(_view->GetAmountActionButtons(), *_belt);
    _belt->Listen({this, &HudControlsManager::RefreshActions});
    _activityController.InteractionActivity().Watch(this, &HudControlsManager::OnInteractionActivity);
    _craftStamina.ListenChangeStamina(
        {this, [this](craft::StaminaGetValue now) { _view->ChangeStamina(now.Current, now.Max); }});
    _view->ShowActionButtons(true);
    RefreshActions();
}

void HudControlsManager::Listen() {
    _openWindow.Fire("Hud", true);
    _statisticsInc.Fire("window.open.hud");
    if (!_view || std::exchange(_listen, true)) return;
    _listening += _screenStateChange.Listen(_view.Get(), &UIHudControlsPanel::OnScreenStateChange);
    _listening += _lockInput.Listen(this, &HudControlsManager::OnLockInput);
    _listening += _sharkAttacked.Listen(this, [this](bool on) { _isSharkAttacked = on; });
    _listening += _pressButton.Listen(this, &HudControlsManager::OnPressButton);
    SetScreenState(ScreenState::None);
    ListenView();
    _view->SetInteractionActionBlink(_activityController.InteractionActivity().Get());  // hidden buttons forget it
    _view->SetBlink(0, _activityController.IsBlinkingIcon());
}
void HudControlsManager::Unlisten() {
    if (!std::exchange(_listen, false)) return;
    _held = Held::Nothing;  // nobody tells when he lets go
    _listening.Clear();
    Extends::Unlisten();
}

void HudControlsManager::SetInteractable(const std::string& uid) {
    if (_view) _view->SetInteractable(uid);
}

void HudControlsManager::ListenView() {
    if (!_listen || _clock.Game() < _lockedUntil) return;
    auto when = [this](const auto& window, void (HudControlsManager::*action)()) {
        return window.HasHandler() ? engine::Callback<>(this, action) : engine::Callback<>();
    };
    _view->Listen(_joys.Joys(), {.OnPause = when(_transitions.Pause, &HudControlsManager::OnPause),
                                 .OnPhoto = when(_transitions.Photo, &HudControlsManager::OnPhoto),
                                 .OnBackpack = when(_transitions.Backpack, &HudControlsManager::OnBackpack),
                                 .OnCrafting = when(_transitions.Crafting, &HudControlsManager::OnCrafting),
                                 .OnReplace = {this, &HudControlsManager::OnReplace},
                                 .OnJump = {this, &HudControlsManager::OnJump},
                                 .OnQuest = when(_transitions.QuestJournal, &HudControlsManager::OnQuest),
                                 .OnInteract = {this, &HudControlsManager::OnInteract},
                                 .OnMap = {this, &HudControlsManager::OnMap},
                                 .OnExitGame = {this, &HudControlsManager::OnExitGame},
                                 .OnPress = {this, &HudControlsManager::OnPress},
                                 .OnTap = {this, &HudControlsManager::OnTap},
                                 .OnHoldInteraction = {this, &HudControlsManager::OnHoldInteraction},
                                 .EachFrame = {this, &HudControlsManager::WorkOn}});
    const craft::StaminaGetValue stamina = _craftStamina.Get();
    _view->SetStamina(static_cast<float>(_recallSettings.RecallCost()), static_cast<float>(stamina.Max),
                      static_cast<float>(stamina.Current));
}

// Locks the controls while the game turns the view. Of several locks the latest end counts.
void HudControlsManager::OnLockInput(float seconds) {
    _held = Held::Nothing;
    _view->Unlisten();
    _lockedUntil = std::max(_lockedUntil, _clock.Game() + seconds);
    _later.In(this, seconds, &HudControlsManager::ListenView);
}

void HudControlsManager::SetScreenState(ScreenState state) {
    _screenState->SetValue(state);
    _screenStateChange.Fire(state);
}
void HudControlsManager::SetReplaceMode(bool on) {
    if (std::exchange(_isReplace, on) == on) return;
    _view->ShowActionButtons(!on);
    _view->ShowAroundButtons(!on);
    _view->ShowInteractionButton(!on && _activityController.InteractionActivity().Get());
    _view->SetInteractionActionBlink(_activityController.InteractionActivity().Get());
}

// --- Presses ---

bool HudControlsManager::IsRefused() const {
    return BlockMechanicsService::IsBlocked(EMechanic::HudButtons) || FallManager::IsFall ||
           _fallInsurance.IsReturning();
}
bool HudControlsManager::IsOccupied() const { return _isSharkAttacked || _useActivity->Value() || _isPauseInGame; }

void HudControlsManager::OnPause() {
    if (IsRefused() || _useActivity->Value()) return;
    SetScreenState(ScreenState::Pause);
    _transitions.Pause.Fire();
}
void HudControlsManager::OnPhoto() {
    if (!IsRefused() && !_isReplace && !_useActivity->Value()) _transitions.Photo.Fire();
}
void HudControlsManager::OnBackpack() {
    if (IsRefused() || IsOccupied()) return;
    if (_isReplace) _resetReplace.Fire();
    SetScreenState(ScreenState::Backpack);
    _transitions.Backpack.Fire("InventoryInfoNEW");
    _playSound.Fire("inventory_open");
}
void HudControlsManager::OnCrafting() {
    if (IsRefused() || IsOccupied()) return;
    if (_aggressiveEnemy.IsAggressiveEnemyNear()) return _alertsShow.Fire("EnemyNear");
    if (world::FlyManager::IsLandingOrTakeOff) return _alertsShow.Fire("Craft.Moving");
    _interstitialShow.Show("craft", {this, [this] {
                                         if (_isReplace) _resetReplace.Fire();
                                         CraftOpen("");
                                     }});
}
void HudControlsManager::CraftOpen(const std::string& item) {
    SetScreenState(ScreenState::Crafting);
    _transitions.Crafting.Fire({.TabSwitch = "", .Recipe = item});
}
void HudControlsManager::OnReplace() {
    if (!IsRefused() && !_isSharkAttacked && !_useActivity->Value() &&
        _replaceCondition->Value() == building::ReplaceCondition::None)
        _initReplace.Fire();
}
void HudControlsManager::OnJump() {
    if (IsRefused()) return;
    if (StealthManager::IsStealth) _stealthManager.Set(false);
    _movementController.Jump();
}
void HudControlsManager::OnQuest() {
    if (!IsRefused()) _transitions.QuestJournal.Fire({});
}
void HudControlsManager::OnInteract() {
    if (std::exchange(_hasWorked, false)) return;
    if (!BlockMechanicsService::IsBlocked(EMechanic::HudButtons) && !_fallInsurance.IsReturning())
        _activityController.Interact();
}
void HudControlsManager::OnHoldInteraction(bool pressed, engine::PointerEvent* event) {
    _finger = event;
    _held = pressed ? Held::Interaction : Held::Nothing;
    if (pressed) _heldSince = _clock.Game(), _hasWorked = false;
}
void HudControlsManager::OnMap() {
    if (BlockMechanicsService::IsBlocked(EMechanic::GlobalMap | EMechanic::HudButtons)) return;
    _analytics.MapButtonClick("main_screen");
    _openGlobalMap.Fire();
}
void HudControlsManager::OnExitGame() {
    if (!BlockMechanicsService::IsBlocked(EMechanic::HudButtons) && _screenState->Value() == ScreenState::None)
        _transitions.ExitFromGame.Fire();
}

// A finger on an action button turns the view, too.
void HudControlsManager::OnPress(int index, bool pressed, engine::PointerEvent* event) {
    _view->LookTouchpad().OnActivityPresed(event);
    if (index == 0) {  // the other button ends no work
        _finger = event;
        _held = pressed ? Held::Hand : Held::Nothing;
        _heldSince = _clock.Game();
    }
    if (pressed) _isPocketEmpty = index > 0 && !_belt->At(index).Thing;
    if (!pressed || IsHandBound()) return;
    if (!_activityController.PressButton(index)) return;
    for (items::Cell& cell : _belt->Cells()) cell.Selected = &cell == &_belt->At(index);
    _view->ActivateActionButton(index);
}
bool HudControlsManager::IsHandBound() const {
    return BlockMechanicsService::IsBlocked(EMechanic::HudButtons) || _fallInsurance.IsReturning() || _isPauseInGame;
}
void HudControlsManager::WorkOn() {
    constexpr double tap = 0.35;  // seconds
    if (!_finger) _held = Held::Nothing;
    if (_held == Held::Nothing || _clock.Game() < _heldSince + tap || IsHandBound() || _isReplace) return;
    if (_held == Held::Hand && _activityController.StrikesOn())
        _activityController.PressButton(0);
    else if (_held == Held::Interaction && _activityController.GathersOn())
        _hasWorked = true, _activityController.Interact();
}
// A tap on the empty quick slot opens the backpack, where he can fill it.
void HudControlsManager::OnTap(int) {
    if (std::exchange(_isPocketEmpty, false) && _transitions.Backpack.HasHandler()) OnBackpack();
}
void HudControlsManager::OnPressButton(TypeButtons button) {
    _view->PressActionButton(button == TypeButtons::Second ? 1 : 0);
}

// --- What the buttons show ---

void HudControlsManager::RefreshActions() {
    const auto icons = _activityController.GetActiveIcons();
    const auto uses = _activityController.GetUses(), stamina = _activityController.IsStamina(),
               ammo = _activityController.IsAmmo();
    for (int i = 0; i < _view->GetAmountActionButtons(); ++i)
        _view->SetAction(i, icons[i].empty() ? UIHudControlsPanel::Action{.Icon = i == 1 ? EmptyPocket : EmptyHand}
                                             : UIHudControlsPanel::Action{
                                                   icons[i], uses[i], _activityController.GetDurability(i),
                                                   _activityController.GetRemainAmount(i), stamina[i], ammo[i]});
    _view->SetBlink(0, _activityController.IsBlinkingIcon());
}

void HudControlsManager::OnInteractionActivity(IInteractionActivity* activity) {
    _interactionUse.Cancel();
    _view->ShowInteractionButton(activity && !_isReplace, activity ? activity->GetUid() : "");
    if (activity) _view->SetInteractionAimed(activity->NeedsAim());
    _view->SetInteractionActionBlink(activity);  // a hidden one doesn't hear it
    if (!activity) return _view->SetInteractionAction(NoInteraction, true);
    _view->SetInteractionAction(activity->Icon(), activity->IsUse());
    _interactionUse = activity->OnUseChanged().OnChange(this, [this](bool use) {
        RefreshActions();
        _view->SetInteractionActionUse(use);
    });
}

}  // namespace actions

SERVICE(actions::HudControlsManagerTransitions)
SERVICE(actions::HudControlsManager)
