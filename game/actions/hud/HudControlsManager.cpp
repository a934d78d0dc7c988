#include "game/actions/hud/HudControlsManager.h"

#include "engine/input/Keys.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/actions/hud/Wishes.h"
#include "game/ads/adverts/InterstitialShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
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
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/recall/RecallSettings.h"
#include "game/world/zones/GlobalMapButtonConditionVisible.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

#include <optional>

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
using Control = Wishes::Control;

constexpr double Early = 0.6;    // seconds that a press waits until he stands
constexpr double JustNow = 1.5;  // seconds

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
    _pause.Listen(this, [this](bool on) {
        _isPauseInGame = on;
        if (!on) _windowsWentAt = _clock.Real();
    });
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
    _onHand = _onInteraction = nullptr;  // nobody tells when he lets go
    _wishes.Forget();
    _listening.Clear();
    Extends::Unlisten();
}

void HudControlsManager::SetInteractable(const std::string& uid) {
    if (_view) _view->SetInteractable(uid);
}

void HudControlsManager::ListenView() {
    if (!_listen || _clock.Game() < _lockedUntil) return;
    const auto stands = [this](void (HudControlsManager::*deed)()) {
        return engine::Callback<>(this, [this, deed] { OnceHeStands(deed); });
    };
    const auto when = [&](const auto& window, void (HudControlsManager::*deed)()) {
        return window.HasHandler() ? stands(deed) : engine::Callback<>();
    };
    _view->Listen(_joys.Joys(), {.OnPause = when(_transitions.Pause, &HudControlsManager::OnPause),
                                 .OnPhoto = when(_transitions.Photo, &HudControlsManager::OnPhoto),
                                 .OnBackpack = when(_transitions.Backpack, &HudControlsManager::OnBackpack),
                                 .OnCrafting = when(_transitions.Crafting, &HudControlsManager::OnCrafting),
                                 .OnReplace = stands(&HudControlsManager::OnReplace),
                                 .OnJump = {this, &HudControlsManager::OnJump},
                                 .OnQuest = when(_transitions.QuestJournal, &HudControlsManager::OnQuest),
                                 .OnMap = stands(&HudControlsManager::OnMap),
                                 .OnMagazine = {&_activityController, &ActivityController::ChangeMagazine},
                                 .OnExitGame = {this, &HudControlsManager::OnExitGame},
                                 .OnPress = {this, &HudControlsManager::OnPress},
                                 .OnTap = {this, &HudControlsManager::OnTap},
                                 .OnInteract = {this, &HudControlsManager::OnInteract},
                                 .EachFrame = {this, &HudControlsManager::WorkOn}});
    const craft::StaminaGetValue stamina = _craftStamina.Get();
    _view->SetStamina(static_cast<float>(_recallSettings.RecallCost()), static_cast<float>(stamina.Max),
                      static_cast<float>(stamina.Current));
}

// Locks the controls while the game turns the view. Of several locks the latest end counts.
void HudControlsManager::OnLockInput(float seconds) {
    _onHand = _onInteraction = nullptr;
    if (!_isReplace) _wishes.Forget();  // who builds is only shown the next free place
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

bool HudControlsManager::IsBound() const {
    return _player.IsDead() || BlockMechanicsService::IsBlocked(EMechanic::HudButtons) ||
           _fallInsurance.IsReturning() || _isPauseInGame;
}
bool HudControlsManager::IsOccupied() const { return _isSharkAttacked || _useActivity->Value(); }
void HudControlsManager::Refuse() { _view->GetWorld().Get<ui::InterfaceSounds>().Play("Refuse"); }

void HudControlsManager::OnPause() {
    if (_useActivity->Value()) return;
    SetScreenState(ScreenState::Pause);
    _transitions.Pause.Fire();
}
void HudControlsManager::OnPhoto() {
    if (!_isReplace && !_useActivity->Value()) _transitions.Photo.Fire();
}
void HudControlsManager::OnBackpack() {
    if (IsOccupied()) return Refuse();
    if (_isReplace) _resetReplace.Fire();
    SetScreenState(ScreenState::Backpack);
    _transitions.Backpack.Fire("InventoryInfoNEW");
    _playSound.Fire("inventory_open");
}
void HudControlsManager::OnCrafting() {
    if (IsOccupied()) return Refuse();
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
    if (IsOccupied()) return Refuse();
    if (_replaceCondition->Value() == building::ReplaceCondition::None) _initReplace.Fire();
}
void HudControlsManager::OnQuest() { _transitions.QuestJournal.Fire({}); }
void HudControlsManager::OnMap() {
    if (BlockMechanicsService::IsBlocked(EMechanic::GlobalMap)) return Refuse();
    _analytics.MapButtonClick("main_screen");
    _openGlobalMap.Fire();
}
void HudControlsManager::OnExitGame() {
    if (_clock.Real() < _windowsWentAt + JustNow) return;  // he meant the last of them
    if (!BlockMechanicsService::IsBlocked(EMechanic::HudButtons) && _screenState->Value() == ScreenState::None &&
        _clock.Game() >= _lockedUntil)
        _transitions.ExitFromGame.Fire();
}

void HudControlsManager::OnceHeStands(void (HudControlsManager::*deed)()) {
    if (_fallInsurance.IsReturning()) return Refuse();
    const auto open = [this, deed] {
        const bool isBuilding = _isReplace && ArmsDrawer::IsAnimate;  // it would come to nothing
        if (FallManager::IsFall || isBuilding) return false;
        (this->*deed)();
        return true;
    };
    _wishes.Add(Control::Window, open, Early);
}
void HudControlsManager::OnJump() {
    const auto jump = [this] {
        if (FallManager::IsFall || !_movementController.Jump()) return false;
        if (StealthManager::IsStealth) _stealthManager.Set(false);
        return true;
    };
    _wishes.Add(Control::Jump, jump, Early);
}
void HudControlsManager::OnInteract(bool pressed, engine::PointerEvent* event) {
    if (!pressed) return;
    _onInteraction = event, _heldSince = _clock.Game();
    const auto interact = [this, offered = _lastOffered] {
        if (!_activityController.Interact(offered)) return false;
        if (offered->TakesOutTool()) _wishes.Forget(Control::Hand);  // a gun on its way up would push the tool aside
        return true;
    };
    const bool isOffered = _activityController.InteractionActivity().Get();
    _wishes.Add(Control::Interaction, interact, isOffered ? Wishes::ABlow : Early);
}

// A finger on an action button turns the view, too.
void HudControlsManager::OnPress(int index, bool pressed, engine::PointerEvent* event) {
    constexpr double haste = 1;  // who has just used up the last one doesn't want his backpack
    _view->LookTouchpad().OnActivityPresed(event);
    if (!pressed) return;
    if (!event->Pressed) {  // the game's own presses come in their time, or not at all
        if (!IsBound()) Use(index);
        return;
    }
    if (index == 0) {
        _onHand = event, _heldSince = _clock.Game();
        return Strike();
    }
    const items::Cell& pocket = _belt->At(index);
    const bool isEmpty = !pocket.Thing || pocket.IsBroken();
    _isPocketEmpty = isEmpty && _clock.Game() > _pocketUsed + haste;
    if (!isEmpty) _wishes.Add(Control::QuickSlot, [this, index] { return Use(index); });
}
// A tap on the empty quick slot opens the backpack, where he can fill it.
void HudControlsManager::OnTap(int) {
    if (std::exchange(_isPocketEmpty, false) && _transitions.Backpack.HasHandler())
        OnceHeStands(&HudControlsManager::OnBackpack);
}
void HudControlsManager::OnPressButton(TypeButtons button) {
    if (button == TypeButtons::Active) return Strike();
    _view->PressActionButton(button == TypeButtons::Second ? 1 : 0);
}
void HudControlsManager::Strike() {
    _wishes.Add(Control::Hand, [this, meant = std::optional<ActivityController::Meaning>()]() mutable {
        if (!meant) meant = _activityController.Meant();
        return *meant != _activityController.Meant() || Use(0);
    });
}

bool HudControlsManager::Use(int index) {
    if (_clock.Game() < _lockedUntil || !_activityController.PressButton(index)) return false;
    if (index == 1) _pocketUsed = _clock.Game();
    for (items::Cell& cell : _belt->Cells()) cell.Selected = &cell == &_belt->At(index);
    return true;
}
void HudControlsManager::WorkOn() {
    constexpr double tap = 0.35;  // seconds
    if (IsBound()) return _wishes.Forget();
    _wishes.Fulfil();
    if (_clock.Game() < _heldSince + tap || _isReplace) return;
    if (_onInteraction && _activityController.GathersOn())
        _activityController.GatherOn();
    else if (_onHand && _activityController.StrikesOn())
        _activityController.PressButton(0);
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
    if (activity) _lastOffered = activity;
    _view->ShowInteractionButton(activity && !_isReplace, activity ? activity->GetUid() : "");
    if (activity) _view->SetInteractionAimed(activity->NeedsAim(), activity->GoesOn());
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
