#include "engine/scene/ComponentType.h"
#include "game/actions/body/BodySignals.h"
#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/app/settings/GraphicsChange.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/gunfight/end/Bonuses.h"
#include "game/gunfight/frame/LevelSignals.h"
#include "game/gunfight/hud/FlyMessages.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/score/IGunFightScore.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowSignals.h"

namespace actions {
class FootStepController;
class FxDatabase;
class FxSpawner;
}  // namespace actions
namespace ads {
class AdvertiseShow;
class AdvertiseShowTransitions;
}  // namespace ads
namespace app {
class GameSettings;
}
namespace menus {
class PauseManagerTransitions;
class UIPauseView;
}  // namespace menus
namespace ui {
class AlertAttentionPopupManager;
class CountdownManager;
class CountdownView;
class Shading;
class UIAlertAttentionPopup;
class WindowPauseSystem;
class YesNoPopup;
class YesNoPopupManager;
}  // namespace ui
namespace world {
class AudioPlayer;
}

namespace gunfight {

class AttackGunFightEnemyControllerState;
class CountdownStarter;
class DeathGunFightEnemyControllerState;
class DisabledGunFightEnemyControllerState;
class GunFightBestScoresManager;
class GunFightDefeatView;
class GunFightDefeatWindowManager;
class GunFightDemoTarget;
class GunFightEndChoice;
class GunFightEndGameController;
class GunFightEndGameControllerTransitions;
class GunFightEnemyActivationSystem;
class GunFightEnemyControllerService;
class GunFightEnemyData;
class GunFightEnemyDemoInitSystem;
class GunFightEnemyInitSystem;
class GunFightEnemyReceiveDamageSystem;
class GunFightFlyMessagesManager;
class GunFightHealthManager;
class GunFightHudControlManager;
class GunFightHudControlManagerTransitions;
class GunFightHudControlStarter;
class GunFightHudControlView;
class GunFightLoadManager;
class GunFightMovement;
class GunFightMovePointManager;
class GunFightMoverByLocation;
class GunFightObjectsForDestroyManager;
class GunFightPause;
class GunFightPauseManager;
class GunFightPlayerShoot;
class GunFightPlayerWeapon;
class GunFightPrizesCollector;
class GunFightScoreManager;
class GunFightScoreTable;
class GunFightSettings;
class GunFightStatistics;
class GunFightVictoryView;
class GunFightVictoryWindowManager;
class GunFightWeaponManager;
class HideGunFightEnemyControllerState;
class IdleGunFightEnemyControllerState;
class PeekGunFightEnemyControllerState;
class StageCooldowns;
class UnderCoverGunFightEnemyControllerState;

// Bound for the whole program: the menu asks for a level, and a level asks for itself again.
class GunFightLoaderInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<GunFightLoadManager>().AtStart();
        Bind<StageCooldowns>().AtStart();
        Declare<GunFightLevelDestroy, GunFightLevelLoad>();
    }
};

// The player, his gun and what he earns. The order is that in which they begin.
class GunFightInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ui::Pause, GunFightEventSignal, GunFightTargetHitSignal, app::DamageWithPosition,
                GunFightAddHealthSignal, GunFightScoreEventSignal, GunFightFlyMessageSignal, actions::InWaterNow,
                framework::PlaySoundSignal, framework::PlaySoundSignalWithVolume>();
        BindWindowStack();
        Bind<ui::WindowPauseSystem>().AtStart();
        BindInScene<world::AudioPlayer>();
        Bind<GunFightPause>();

        Bind<GunFightMoverByLocation>().AtStart();
        BindInScene<GunFightMovement>();
        Bind<GunFightMovePointManager>();
        Bind<GunFightPlayerWeapon>().AtStart();
        Bind<GunFightPlayerShoot>();
        Bind<GunFightHudControlStarter>().AtStart();
        Bind<GunFightHudControlManager>();
        Bind<GunFightHudControlManagerTransitions>();
        BindControllerWindow<GunFightHudControlView>("GunFightControll");
        Bind<CountdownStarter>().AtStart();
        Bind<GunFightObjectsForDestroyManager>().AtStart();
        Bind<GunFightWeaponManager>();
        Bind<actions::FootStepController>();
        Bind<actions::FxDatabase>();
        Bind<actions::FxSpawner>().AtStart();

        Bind<GunFightHealthManager>();
        Bind<GunFightScoreManager>();
        Bind<GunFightBestScoresManager>();
        Bind<GunFightScoreTable>();
        Bind<GunFightStatistics>();
        Bind<GunFightFlyMessagesManager>().AtStart();

        Bind<GunFightBonusCreator>().AtStart();
        Bind<GunFightBonusCollectorManager>();
        Bind<GunFightCoinBonusCollector>();
        Bind<GunFightMedKitCollector>();
        Bind<GunFightPrizesCollector>().AtStart();
    }
};

class GunFightSettingsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::GraphicsChange, app::TestAdvSwitch, menus::SettingsSaved>();
        Bind<app::GameSettings>().AtStart();
        Bind<GunFightPauseManager>();
        Bind<menus::PauseManagerTransitions>();
        BindWindow<menus::UIPauseView>("Pause");
        Bind<ui::YesNoPopupManager>();
        BindWindow<ui::YesNoPopup>("YesNoPopup");
        Bind<ui::CountdownManager>();
        BindWindow<ui::CountdownView>("Countdown");
        Bind<ads::AdvertiseShow>();
        Bind<ads::AdvertiseShowTransitions>();
        Bind<ui::AlertAttentionPopupManager>();
        BindWindow<ui::UIAlertAttentionPopup>("AlertAttentionPopup");
    }
};

class GunFightEndGameInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<GunFightEndGameController>().AtStart();
        Bind<GunFightEndGameControllerTransitions>();
        Bind<GunFightEndChoice>();
        Bind<GunFightVictoryWindowManager>();
        BindWindow<GunFightVictoryView>("VictoryWindow");
        Bind<GunFightDefeatWindowManager>();
        BindWindow<GunFightDefeatView>("DefeatWindow");
        BindInterfaceWindow<ui::Shading>("Shading");
    }
};

class GunFightEnemyInstaller : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<GunFightEnemyInitSystem>();
        InstallEnemies();
    }

protected:
    void InstallEnemies() {
        Bind<GunFightEnemyData>();
        Bind<GunFightSettings>();
        Bind<GunFightEnemyControllerService>();
        Bind<GunFightEnemyActivationSystem>().AtStart();
        Bind<GunFightEnemyReceiveDamageSystem>().AtStart();
        Bind<PeekGunFightEnemyControllerState>();
        Bind<HideGunFightEnemyControllerState>();
        Bind<AttackGunFightEnemyControllerState>();
        Bind<DeathGunFightEnemyControllerState>();
        Bind<IdleGunFightEnemyControllerState>();
        Bind<UnderCoverGunFightEnemyControllerState>();
        Bind<DisabledGunFightEnemyControllerState>();
    }
};

// An enemy by himself, without a level around him.
class GunFightEnemyDemoInstaller final : public GunFightEnemyInstaller {
public:
    void InstallBindings() override {
        Declare<app::DamageWithPosition, GunFightEventSignal, GunFightTargetHitSignal, GunFightScoreEventSignal,
                GunFightFlyMessageSignal>();
        Bind<GunFightEnemyDemoInitSystem>();
        BindInScene<GunFightDemoTarget>();
        Bind<actions::FxDatabase>();
        Bind<actions::FxSpawner>().AtStart();
        InstallEnemies();
    }
};

}  // namespace gunfight

INSTALLER(gunfight::GunFightLoaderInstaller)
INSTALLER(gunfight::GunFightInstaller)
INSTALLER(gunfight::GunFightSettingsInstaller)
INSTALLER(gunfight::GunFightEndGameInstaller)
INSTALLER(gunfight::GunFightEnemyInstaller)
INSTALLER(gunfight::GunFightEnemyDemoInstaller)
