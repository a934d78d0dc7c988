#include "game/player/health/DamageSignals.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace player {

class ArmorDamageReduction;
class ChangeEffectsBySkill;
class CharacteristicsManager;
class DeathController;
class EffectFabric;
class EffectPanelManager;
class EffectRealTime;
class EffectViewManager;
class EffectsChangerForCookFood;
class EffectsChangerForGrow;
class EffectsManager;
class ExpBuyWindowManager;
class ExpBuyWindowView;
class ExperienceManager;
class GameStarter;
class GameTimeManager;
class HealthManager;
class HudDamageManager;
class HudPanelManager;
class HudPanelView;
class HudSight;
struct ICharacteristicManager;
struct IEffectChangerBySkill;
struct IHealth;
class InvulnerableManager;
class ItemsForConsume;
class LevelUp;
class LevelUpManager;
class LowStatusManager;
class MainStatusesManager;
class PlayerStatus;
class PlayerStatusManager;
class ScoreItemsForGameOver;
class SplashPanelManager;
class SplashView;
class StatusManager;
class UIHudDamagePanel;
class UIHudStatusBar;
class UiEffectPanel;
class UiPointer;
class WatchManager;

class PlayerInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::OnInterfaceInitialized, app::LevelUpSignal, app::AddMessage, app::Die, app::Risen, app::Damage,
                app::EffectDamage, app::DamageWithPosition, app::AddExperience, app::AddQuantityExperience,
                app::ScreenMessage, app::ShowStatus, app::HideStatus, app::ShowMessage, app::HideMessage,
                app::TimeHideMessage, app::LowStatusSignal, app::CharacteristicChanged>();
        Bind<ScoreItemsForGameOver>();
        Bind<DeathController>().AtStart();
        Bind<WatchManager>();
        Bind<ItemsForConsume>();
        Bind<EffectPanelManager>();
        Bind<EffectsManager>();
        Bind<EffectFabric>();
        Bind<EffectRealTime>();
        Bind<EffectViewManager>();
        Bind<ChangeEffectsBySkill>().AtStart();
        Bind<EffectsChangerForCookFood>().As<IEffectChangerBySkill>();
        Bind<EffectsChangerForGrow>().As<IEffectChangerBySkill>();
        BindWindow<UiEffectPanel>("EffectPanel");
        Bind<InvulnerableManager>();
        Bind<HealthManager>().As<IHealth>();
        Bind<PlayerStatus>();
        Bind<PlayerStatusManager>();
        Bind<ArmorDamageReduction>();
        Bind<HudDamageManager>();
        BindControllerWindow<UIHudDamagePanel>("UIDamage");
        Bind<UiPointer>();
        Bind<HudPanelManager>();
        Bind<HudSight>();
        Bind<MainStatusesManager>();
        Bind<LowStatusManager>();
        Bind<StatusManager>().AtStart();
        Bind<GameStarter>().AtStart().Order(-1);
        BindControllerWindow<HudPanelView>("PlayerScreen");
        BindWindow<UIHudStatusBar>("StatusBar");
        Bind<ExperienceManager>();
        Bind<ExpBuyWindowManager>();
        Bind<LevelUpManager>();
        BindWindow<ExpBuyWindowView>("ExpBuy");
        BindInterfaceWindow<LevelUp>("LevelUp");
        Bind<GameTimeManager>();
        Bind<CharacteristicsManager>().As<ICharacteristicManager>();
        Bind<SplashPanelManager>();
        BindControllerWindow<SplashView>("Splash");
    }
};

}  // namespace player

INSTALLER(player::PlayerInstaller)
