#pragma once
// Joins the controls on the screen to the game, and decides when a press counts.

#include "engine/container/Service.h"
#include "engine/time/Value.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/building/replace/ReplaceCondition.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/framework/observables/Observable.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AnalyticsRaft;
class InterstitialShow;
}  // namespace ads
namespace app {
class PlayerManager;
struct LockInput;
struct PlayerOutRaft;
struct PressButton;
struct ScreenStateChange;
struct StatisticsInc;
}  // namespace app
namespace building::replace {
struct Craft;
struct Init;
struct Reset;
}  // namespace building::replace
namespace craft {
struct ICraftStaminaManager;
}
namespace creatures {
class CheckAggressiveEnemyNear;
}
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace framework {
class JoysPlayerSettings;
struct PlaySoundSignal;
}  // namespace framework
namespace items {
class InventoryInfoManagerNEW;
class PutInPlayerManager;
struct IStorage;
}  // namespace items
namespace ui {
struct AlertsShow;
struct Pause;
struct SharkAttacked;
}  // namespace ui
namespace world {
class GlobalMapButtonConditionVisible;
class RecallSettings;
struct OpenGlobalMapSignal;
}  // namespace world

namespace actions {

class ActivityController;
class MovementController;
class StealthManager;
class Wishes;
struct IFallInsuranceSystem;
struct IInteractionActivity;
struct ToggleSprintSignal;

// Who fires PressButton with the active one passes on what he has pressed elsewhere; the others are the game's own.
ENUM(TypeButtons, Active, First, Second)

// The windows that the controls open; one that nobody has written has no handler.
class HudControlsManagerTransitions final : public engine::Implements<> {
public:
    explicit HudControlsManagerTransitions(ui::WindowsController& windows);
    ui::OpenSignal<> Pause, Photo, ExitFromGame;
    ui::OpenSignal<craft::CraftOpenValue> Crafting;
    ui::OpenSignal<std::string> Backpack;  // on a tab
    ui::OpenSignal<quests::OpenJournalPanelValue> QuestJournal;
};

struct HudControlsManagerNeeds {
    using FromContainer = void;
    HudControlsManagerTransitions& _transitions;
    framework::JoysPlayerSettings& _joys;
    ActivityController& _activityController;
    Wishes& _wishes;
    MovementController& _movementController;
    StealthManager& _stealthManager;
    IFallInsuranceSystem& _fallInsurance;
    craft::ICraftStaminaManager& _craftStamina;
    ads::AnalyticsRaft& _analytics;
    world::RecallSettings& _recallSettings;
    ads::InterstitialShow& _interstitialShow;
    creatures::CheckAggressiveEnemyNear& _aggressiveEnemy;
    world::GlobalMapButtonConditionVisible& _mapCondition;
    items::InventoryInfoManagerNEW& _inventory;
    items::PutInPlayerManager& _putInPlayer;
    engine::Named<items::IStorage, "belt"> _belt;
    app::PlayerManager& _player;
    framework::ObserverManager& _observers;
    engine::Clock& _clock;
    engine::Later& _later;
    framework::UnloadLevel& _unloadLevel;
    ui::AlertsShow& _alertsShow;
    ui::Pause& _pause;
    ui::SharkAttacked& _sharkAttacked;
    app::PlayerOutRaft& _playerOutRaft;
    app::ScreenStateChange& _screenStateChange;
    app::LockInput& _lockInput;
    app::PressButton& _pressButton;
    app::OpenWindow& _openWindow;
    app::StatisticsInc& _statisticsInc;
    ToggleSprintSignal& _toggleSprint;
    building::replace::Init& _initReplace;
    building::replace::Craft& _craftBuilding;
    building::replace::Reset& _resetReplace;
    world::OpenGlobalMapSignal& _openGlobalMap;
    framework::PlaySoundSignal& _playSound;
};

class HudControlsManager final : public engine::Extends<ui::PanelManager<UIHudControlsPanel>, ui::IHud>,
                                 HudControlsManagerNeeds {
public:
    using Transitions = HudControlsManagerTransitions;
    using TypeButtons = actions::TypeButtons;

    HudControlsManager(UIHudControlsPanel* view, HudControlsManagerNeeds needs);

    std::string Uid() const override { return "Controls"; }
    void Listen() override;
    void SetInteractable(const std::string& uid);  // by which the story points at the action buttons
    void Unlisten() override;
    void CraftOpen(const std::string& item);  // the crafting window on an item

private:
    bool IsBound() const;     // no press counts: he is dead, the story forbids it, or he is pulled up
    bool IsOccupied() const;  // something else keeps him busy
    void Refuse();            // he hears that it doesn't go now
    void ListenView();
    void OnLockInput(float seconds);
    void SetScreenState(ScreenState state);
    void SetReplaceMode(bool on);

    void OnPause();
    void OnPhoto();
    void OnBackpack();
    void OnCrafting();
    void OnReplace();
    void OnJump();
    void OnQuest();
    void OnMap();
    void OnExitGame();
    void OnPress(int index, bool pressed, engine::PointerEvent* event);
    void OnTap(int index);
    void OnInteract(bool pressed, engine::PointerEvent* event);
    void OnPressButton(TypeButtons button);
    void Strike();  // or whatever the first button does when its turn comes
    void OnceHeStands(void (HudControlsManager::*deed)());
    bool Use(int index);  // false: he can't yet
    void WorkOn();        // what he has pressed, and the work of a held button again and again

    void RefreshActions();
    void OnInteractionActivity(IInteractionActivity* activity);

    std::shared_ptr<framework::Observable<ScreenState>> _screenState;
    std::shared_ptr<framework::Observable<bool>> _useActivity;
    std::shared_ptr<framework::IObserverLite<building::ReplaceCondition>> _replaceCondition;
    engine::Bag _listening;  // while the HUD is shown
    engine::Handle _interactionUse;
    IInteractionActivity* _lastOffered = nullptr;               // what the button for it shows, also while that fades
    engine::Ref<engine::PointerEvent> _onHand, _onInteraction;  // fingers on these buttons: none once they have left
    double _heldSince = 0;                                      // the latest of them
    bool _isPocketEmpty = false;  // he calmly pressed the quick slot's button, and nothing was in it
    double _pocketUsed = -1;      // when something was
    bool _listen = false, _isPauseInGame = false, _isSharkAttacked = false, _isReplace = false;
    double _lockedUntil = 0;
    double _windowsWentAt = -1;
};

}  // namespace actions
