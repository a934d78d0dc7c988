#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/TargetedEnemyChanged.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {
class RaycastRules;
}

namespace actions {

class ActivityAimText;
class ActivityController;
class AnimationJump;
class AnimationWalk;
class ArmorDamage;
class ArmsDrawer;
class ArmsWalkDrawer;
class Axe;
class Bait;
class Bow;
class Build;
class Building;
class Caster;
class ColliderBarriersManager;
class ConsumeActivity;
class DamageManager;
class DialogActivity;
class EmptyHandWeapon;
class FallManager;
class Firearms;
class FishingDrawer;
class FootStepController;
class HelperRaycast;
class HudControlsManager;
class HudControlsManagerTransitions;
struct IActivity;
struct IActivityIfEmpty;
struct IActivityWithCheckItem;
struct IColliderBarriers;
struct IInteractionActivity;
class ManAttacher;
class Movement;
class MovementController;
class PickAxe;
class PickUtil;
class PickWithAxe;
class PickWithEmptyHands;
class PickWithPickaxe;
class PickupContainer;
class QuickSwap;
class RecallHook;
class Reload;
class ReloadManager;
class ReloadView;
class SemiAutoPickUp;
class Switchers;
class ToolUseService;
class UIHudControlsPanel;
class Weapon;
class Wishes;
class WorldDoors;

// What the player's body, eyes and hands are made of. Activities are asked in this order.
class ActionsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::PlayerOutRaft, app::ScreenStateChange, app::LockInput, app::PlayerLookAt,
                app::PlayerLookAtWithEndCallback, app::PlayerStopLookAt, app::AutoMove, app::AutoMoveToPosition,
                app::PlayerAStarMoveSignal, app::PressButton, SkipActiveZone, FallInvulnerableSignal,
                TargetedEnemyChanged, app::OpenWindow, PlayerDoesDamage, EnemyDoesDamage, InWaterNow,
                SpecialRefreshInteractionActivities, ActivityChangedSignal>();
        Bind<DamageManager>().AtStart();
        Bind<HudControlsManager>();
        Bind<Wishes>();
        Bind<HudControlsManagerTransitions>();
        BindInScene<Movement>();
        BindInScene<ArmsDrawer>();
        BindInScene<ArmsWalkDrawer>();  // on the same object
        Bind<ColliderBarriersManager>().As<IColliderBarriers, engine::IDisposable>();
        BindInScene<ManAttacher>();
        Bind<MovementController>();
        Bind<FootStepController>();
        Bind<AnimationWalk>();
        Bind<AnimationJump>();
        Bind<FallManager>();
        Bind<ReloadManager>();
        Bind<Caster>();
        Bind<HelperRaycast>();
        Bind<Weapon>().As<IActivity>();
        Bind<Bow>().As<IActivity>();
        Bind<Firearms>();
        Bind<Axe>().As<IActivity>();
        Bind<PickAxe>().As<IActivity>();
        Bind<Build>();
        Bind<Bait>().As<IActivity>();
        Bind<QuickSwap>();
        Bind<ConsumeActivity>().As<IActivity>();
        Bind<Reload>();
        Bind<RecallHook>();
        Bind<EmptyHandWeapon>().As<IActivityIfEmpty>();
        Bind<ActivityController>();
        Bind<ActivityAimText>();
        Bind<ToolUseService>().Unnamed();
        Bind<PickUtil>();
        Bind<ArmorDamage>().AtStart();
        Bind<assembly::RaycastRules>();
        Bind<DialogActivity>().As<IInteractionActivity>();
        Bind<Building>().As<IInteractionActivity, Building>();
        Bind<PickupContainer>().As<IInteractionActivity>();
        Bind<WorldDoors>().As<IInteractionActivity>();
        Bind<Switchers>().As<IInteractionActivity, Switchers>();
        Bind<SemiAutoPickUp>().As<IInteractionActivity>();
        Bind<PickWithEmptyHands>().As<IInteractionActivity, IActivityWithCheckItem>();
        Bind<PickWithAxe>().As<IInteractionActivity, IActivityWithCheckItem>();
        Bind<PickWithPickaxe>().As<IInteractionActivity, IActivityWithCheckItem>();
        BindControllerWindow<UIHudControlsPanel>("UIControll");
        BindWindow<ReloadView>("Reload");
        BindCopy<FishingDrawer>("Helpers/FishingDrawer");
    }
};

}  // namespace actions

INSTALLER(actions::ActionsInstaller)
