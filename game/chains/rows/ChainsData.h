#pragma once
// The story and its lessons, as rows: chains of steps. A row's place in the table is its priority.

#include "game/app/save/EMechanic.h"
#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace chains {

// The kinds of steps, one bit each, so that a value can name several.
FLAGS(EStep, Nothing = 0, Cutscene = 1, ScreenHint = 2, Quest = 4, Dialog = 8, UiGuide = 16, Teleport = 32, Zude = 64,
      Encounter = 128, FpsTutorial = 256, AttackMode = 512, NarrativeCard = 1024, MotionSplash = 2048, MoveTo = 4096,
      LookAt = 8192, Empty = 16384, Everything = -1)
FLAGS(EStepFlags, Nothing = 0, InterruptOnResetReplace = 2, LookToRaftForward = 4, LookToRaftBackward = 8,
      Everything = -1)
ENUM(EInterruptBehaviour, None, Skip, Finish, Checkpoint, Rollback, Restart)

struct ChainStartValue {
    std::string Trigger;           // a key of the statistics
    std::string PreviousChainUid;  // in its place: the chain after whose end this one starts
    bool IsFirst = false;          // no key starts it
    FIELDS(Trigger, PreviousChainUid, IsFirst)
};

struct ChainStepValue {
    std::string Uid;  // unique within the chain
    EStep Type = EStep::Nothing;
    EInterruptBehaviour interruptBehaviourType = EInterruptBehaviour::None;
    std::vector<std::string> Parameters;  // "quest: FindWater"
    app::EMechanic UnblockedMechanics = app::EMechanic::Nothing, BlockedMechanics = app::EMechanic::Nothing;
    EStepFlags Flags = EStepFlags::Nothing;
    std::vector<std::string> UnblockedRecipes;
    std::vector<std::string> FreeEntities;  // "freeBuilding: Bonfire", "freePerk: Catcher"
    FIELDS(Uid, Type, interruptBehaviourType, Parameters, UnblockedMechanics, BlockedMechanics, Flags, UnblockedRecipes,
           FreeEntities)
};

struct ChainValue {
    std::string Uid;
    ChainStartValue Start;
    std::string FinishOnCraft;  // the item that ends the chain once it is built
    std::string RequiredItem;   // what the player must carry for it to start
    bool RequiresThingGroup = false;
    items::ThingGroup RequiredThingGroup = items::ThingGroup::Ordinary;
    std::vector<ChainStepValue> Steps;
    FIELDS(Uid, Start, FinishOnCraft, RequiredItem, RequiresThingGroup, RequiredThingGroup, Steps)
};

struct ChainsData final : framework::DownloadableScriptableObject {
    std::vector<ChainValue> Chains;
    FIELDS(Chains)
};

struct IChainsDataService {
    virtual ~IChainsDataService() = default;
    virtual const std::vector<ChainValue>& GetAll() const = 0;
};

// A key of the statistics: the chain is done.
inline std::string GetChainEndEvent(const std::string& chain) { return "chain.end." + chain; }

}  // namespace chains
