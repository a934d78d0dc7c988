#pragma once
#include "engine/container/Requests.h"
#include "engine/time/Value.h"

#include <optional>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct DamageWithPosition;
class GameSettings;
struct PressButton;
struct Risen;
}  // namespace app
namespace engine {
class Later;
}
namespace items {
class PlayerBackpacksManager;
struct IPlayerParameters;
struct Item;
}  // namespace items
namespace menus {
struct SettingsSaved;
}
namespace ui {
class WindowPauseSystem;
struct PauseSettings;
}  // namespace ui

namespace actions {

class ActivityController;
struct ActivityChangedSignal;
class AutoAttackSettings;
enum class EAttackMode;
class HelperRaycast;
struct IActivity;
class InteractionAimPanelManager;
class Movement;
class QuickSwap;
class Reload;
struct TargetedEnemyChanged;

struct AutoAttackManagerNeeds {
    using FromContainer = void;
    ActivityController& _activityController;
    Reload& _reload;
    QuickSwap& _quickSwap;
    items::IPlayerParameters& _playerParameters;
    InteractionAimPanelManager& _interactionAimPanelManager;
    ui::WindowPauseSystem& _windowPauseSystem;
    ads::AnalyticsRaft& _analyticsRaft;
    HelperRaycast& _helperRaycast;
    AutoAttackSettings& _autoAttackSettings;
    app::GameSettings& _gameSettings;
    menus::SettingsSaved& _settingsSaved;
    TargetedEnemyChanged& _targetedEnemyChanged;
    ActivityChangedSignal& _activityChangedSignal;
    ui::PauseSettings& _pauseSettings;
    app::PressButton& _pressButton;
    items::PlayerBackpacksManager& _backpacks;
    engine::Later& _later;
    const Movement& _player;
    app::Risen& _playerRisen;
    app::DamageWithPosition& _playerStruck;
};

// Attacks for the player whenever an enemy is under the crosshair: a moment after it comes there, then as often as the
// weapon can. In the advanced mode he presses for himself. Whoever gets up after his death isn't drawn into the same
// fight again: it begins once he has looked elsewhere, or is struck.
class AutoAttackManager final : public engine::Implements<>, AutoAttackManagerNeeds {
public:
    explicit AutoAttackManager(AutoAttackManagerNeeds needs);

private:
    const IActivity* InHand() const;  // none for bare hands
    bool AimingAtEnemy() const;
    bool HasTurned() const;  // since he rose

    void Listen();
    void Unlisten();
    void OnSettingsSaved();
    void OnReloading(bool on);
    void OnQuickSwap();
    void OnBelt();
    void OnActivityChanged();

    void PrepareStart();  // aims; the first attack comes a moment later
    void Start();
    void Continue();
    void Press();
    void Stop();

    EAttackMode _currentMode{};
    bool _active = false;  // an enemy is under the crosshair, and he holds something to attack with
    bool _isReloaded = false;
    bool _pauseNow = false;
    const items::Item* _held = nullptr;
    float _atkSpeed = 0;             // seconds
    std::optional<float> _risenYaw;  // where he has looked since he rose
    engine::Handle _attack;
    engine::Bag _listening;
};

}  // namespace actions
