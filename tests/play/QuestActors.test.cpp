// What a quest may bring into a place, beside enemies.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildConstructionComponent.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/quests/actors/IQuestAction.h"
#include "game/quests/actors/QuestObject.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using quests::EActionType;

namespace {

struct Actors : AfterStory {
    Actors() { WaitForRaft(), GoDown("Loc_Start"), Seconds(2); }
    SceneObject& Put(const std::string& name) {  // three metres ahead
        const auto original = GetWorld().Get<Resources>().Get<Template>(name);
        SceneObject& object =
            original ? Instantiate(GetProgram().GetSceneContainer(), original->Object(), {.Parent = &At("Things")})
                     : GetWorld().Make(name);
        object.GetTransform().SetPosition(Player().Position() + Player().GetTransform().Forward() * 3);
        return object;
    }
    bool Bring(EActionType type, SceneObject& target) {
        const All<quests::IQuestAction> actions(GetProgram().GetSceneContainer());
        for (quests::IQuestAction* each : actions) {
            if (each->Type() != type) continue;
            each->Init(target);
            EXPECT_EQ(type == EActionType::ActivateWorldDoor, target.ActiveInScene()) << "only doors are there before";
            const bool hasCome = each->Act(target);
            Frames(3);
            return hasCome;
        }
        return false;
    }
};

}  // namespace

TEST(QuestActors, BringThingsAndPeople) {
    for (const auto& [type, what] : {std::pair(EActionType::ActivateDropContainer, "Drops/Crate1"),
                                     {EActionType::ActivateResource, "Nodes/Rubble"},
                                     {EActionType::SpawnNpc, "Npc/NpcSoot"},
                                     {EActionType::SetActiveTrue, "Props/Barrel"}}) {
        Actors game;
        SceneObject& thing = game.Put(what);
        EXPECT_TRUE(game.Bring(type, thing)) << what;
        EXPECT_TRUE(thing.ActiveInScene()) << what;
        game.Seconds(1);
        game.Screenshot("actors-" + ToText(type));
    }
}

TEST(QuestActors, WakeWhatLiesThere) {
    Actors game;
    SceneObject &thing = game.Put("Thing"), &door = game.Put("Door");
    thing.Add<loot::FreeResComponentMarker>().Uid = "FreeRes_EngineSteamGear";
    door.Add<world::WorldDoorComponent>().Uid = "MineStore";
    for (const auto& [type, target] : {std::pair(EActionType::ActivateFreeRes, &thing),
                                       {EActionType::ActivateWorldDoor, &door},
                                       {EActionType::ActivateInteractiveTarget, &game.At("Things/Signpost")}}) {
        EXPECT_TRUE(game.Bring(type, *target)) << ToText(type);
        EXPECT_TRUE(target->ActiveInScene()) << ToText(type);
    }
}

TEST(QuestActors, BuildOnce) {
    Actors game;
    SceneObject& place = game.Put("Placeholder");
    place.Add<building::NewBuildConstructionComponent>().ConstructionUid = "Campfire";
    const building::NewBuildKey key = game.GetWorld().FindAll<building::NewBuildView>().back()->Key;
    const auto built = [&] { return game.Get<building::INewBuild>().GetAllBuildings(key).size(); };
    const std::size_t before = built();
    EXPECT_TRUE(game.Bring(EActionType::BuildConstruction, place));
    EXPECT_EQ(before + 1, built());
    EXPECT_TRUE(game.Bring(EActionType::BuildConstruction, place)) << "after another visit";
    EXPECT_EQ(before + 1, built());
}
