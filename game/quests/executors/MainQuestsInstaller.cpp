#include "engine/scene/Installer.h"

namespace quests {

class BaseAttackExe;
class BaseAttackExe2;
class DialogAfterFillBurner;
class EatCannedExe;
class FinderInteractionObjects;
class FindSeeds;
class FindSteamGearExe;
class HelperForPreviousStatisticsKey;
class LearnPerkStatisticsSender;
class LearnSkillExe;
class MainQuestsAfterLanding;
class MainQuestsAttackHQ;
class MainQuestsBanditCamp2QuestMap;
class MainQuestsBanditCampFirstCamp;
class MainQuestsCollectResourcesForWarehouse;
class MainQuestsCraftRope;
class MainQuestsDestroyFence;
class MainQuestsEscapePickUpFuel;
class MainQuestsEscapeRefuelBurner;
class MainQuestsFirstTreasurePutTreasure;
class MainQuestsFirstTreasureUpgradeWatchtower;
class MainQuestsGetReadyAttackShowLaboratory;
class MainQuestsMeatDryer;
class MainQuestsRepairHouse;
class MainQuestsRepairWarehouse;
class MainQuestsRepairWatchtower;
class MainQuestsRepairWorkbench;
class MainQuestsSearchArtifacts;
class MainQuestsSearchFourArtifacts;
class MainQuestsSearchHomeEnterHome;
class MainQuestsSearchHomeFindTreasures;
class MainQuestsSearchHomeReturnHome;
class MainQuestsSearchHomeTakeTreasure;
class MainQuestsSearchMountain;
class MainQuestsStartFindKidnapped;
class MainQuestsStrangeRelic;
class OpenBigDoorsListener;
class QuestTreasures;
class RepairFarm;
class RepairGrill;
class RepairLoom;
class RepairSmelter;
class RepairWatchtower;
class RotateEngineInFlyLimbo;
class SpecialQuestDescription;
class TreasurePickSignals;
class TutorialBreakGate;
class TutorialGetAxeExe;
class TutorialGetPickAxe;
class TutorialLandingExe;
class TutorialMoveToPointExe;
class TutorialMoveToPointHelper;
class TutorialSpawnDropContainersExe;
class TutorialTakeOffExe;

// The executors, which stage quests in the world. Those of one quest are called in this order.
class MainQuestsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        BindAll<FinderInteractionObjects, QuestTreasures, SpecialQuestDescription, TreasurePickSignals>();
        BindAll<TutorialGetAxeExe, TutorialGetPickAxe, TutorialMoveToPointExe, TutorialBreakGate,
                TutorialSpawnDropContainersExe, TutorialTakeOffExe, TutorialLandingExe, MainQuestsEscapePickUpFuel,
                MainQuestsEscapeRefuelBurner>();
        BindAll<MainQuestsAfterLanding, MainQuestsRepairWorkbench, MainQuestsCraftRope,
                MainQuestsCollectResourcesForWarehouse, MainQuestsRepairWarehouse, RepairWatchtower,
                MainQuestsRepairWatchtower, MainQuestsDestroyFence>();
        BindAll<MainQuestsSearchHomeEnterHome, MainQuestsSearchHomeTakeTreasure, MainQuestsSearchHomeFindTreasures,
                MainQuestsSearchHomeReturnHome, MainQuestsFirstTreasurePutTreasure,
                MainQuestsFirstTreasureUpgradeWatchtower, MainQuestsSearchArtifacts, MainQuestsSearchMountain,
                MainQuestsStrangeRelic, MainQuestsSearchFourArtifacts>();
        BindAll<MainQuestsStartFindKidnapped, MainQuestsBanditCampFirstCamp, MainQuestsBanditCamp2QuestMap,
                BaseAttackExe, BaseAttackExe2, MainQuestsAttackHQ, MainQuestsGetReadyAttackShowLaboratory>();
        BindAll<EatCannedExe, LearnSkillExe, MainQuestsRepairHouse, RepairGrill, RepairFarm, RepairLoom, RepairSmelter,
                MainQuestsMeatDryer, FindSeeds, FindSteamGearExe>();
        // They listen from the beginning.
        Bind<TutorialMoveToPointHelper>().AtStart();
        Bind<OpenBigDoorsListener>().AtStart();
        Bind<DialogAfterFillBurner>().AtStart();
        Bind<RotateEngineInFlyLimbo>().AtStart();
        Bind<HelperForPreviousStatisticsKey>().AtStart();
        Bind<LearnPerkStatisticsSender>().AtStart();
    }

private:
    template <class... T>
    void BindAll() {
        (Bind<T>(), ...);
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::MainQuestsInstaller)
