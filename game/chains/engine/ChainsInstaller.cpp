#include "engine/scene/Installer.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/creatures/monster/MonsterSignals.h"

namespace chains {

class AbTestChainsDataService;
class AttackModeRunner;
class BackSystemButtonInterruptEventListener;
class ChainCraftConditionChecker;
class ChainCraftConditionListener;
class ChainFabric;
class ChainPointManager;
class ChainSaveService;
class ChainStartSystem;
class ChainsState;
class CutsceneRunner;
class DialogRunner;
class EmptyRunner;
class EncounterRunner;
class ExitListener;
class ExitLocationListener;
class FpsTutorialManager;
class FpsTutorialRunner;
class InterruptBehaviours;
class LookAtRunner;
class MotionSplashRunner;
class MoveToRunner;
class NarrativeCardRunner;
class PlayerAttackedListener;
class PlayerFightChecker;
class PlayerStateValidator;
class QuietMoment;
class QuestRunner;
class RaftRunner;
class ReplaceExitListener;
class ScreenHintRunner;
class TeleportRunner;
class TimeTriggerFactory;
class TimelineDirectorSystem;
class UiGuideRunner;
struct ChainsData;
struct TimeTriggersData;

class ChainsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        BindEngine();
        BindRunners();
        BindInterrupts();
        BindChecks();
        BindWhatStandsIn();
    }

private:
    void BindEngine() {
        Bind<ChainsData>();
        Bind<AbTestChainsDataService>();
        Bind<ChainFabric>();
        Bind<ChainSaveService>();
        Bind<ChainsState>().Order(-9);
        Bind<ChainStartSystem>().AtStart().Order(-8);
        Declare<ChainStepEnded, TriggerChain, ChainPointsInitialized>();
        Bind<ChainPointManager>();
        Bind<TimeTriggerFactory>();
        Bind<TimeTriggersData>();
    }
    void BindRunners() {  // one for each kind of step
        Bind<CutsceneRunner>();
        Bind<DialogRunner>();
        Bind<QuestRunner>();
        Bind<ScreenHintRunner>();
        Bind<UiGuideRunner>();
        Bind<TeleportRunner>();
        Bind<RaftRunner>();
        Bind<EncounterRunner>();
        Bind<FpsTutorialRunner>();
        Bind<AttackModeRunner>();
        Bind<NarrativeCardRunner>();
        Bind<MotionSplashRunner>();
        Bind<MoveToRunner>();
        Bind<LookAtRunner>();
        Bind<EmptyRunner>();
    }
    void BindInterrupts() {
        Bind<ExitListener>();
        Bind<PlayerAttackedListener>();
        Bind<ReplaceExitListener>();
        Bind<BackSystemButtonInterruptEventListener>();
        Bind<ExitLocationListener>();
        Bind<InterruptBehaviours>();
    }
    void BindChecks() {
        Bind<PlayerStateValidator>();
        Bind<PlayerFightChecker>();
        Bind<QuietMoment>();
        Bind<ChainCraftConditionChecker>();
        Bind<ChainCraftConditionListener>().AtStart();
    }
    void BindWhatStandsIn() {}
};

}  // namespace chains

INSTALLER_OF("Game", chains::ChainsInstaller)
