// What code relies on in the tables of loot, and how it is drawn.

#include "engine/core/Random.h"
#include "engine/scene/Resources.h"
#include "engine/storage/Files.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/descriptions/GlobalMapDrop.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/loot/nodes/GardenbedObjectsData.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <map>
#include <set>

using namespace engine;
using loot::DropContainerModel, loot::DropType, player::SkillEffectsManager, player::SkillEffectType;

namespace {

struct Containers {
    std::vector<DropContainerModel> _containers;
    FIELDS(_containers)
};

struct Objects {
    std::vector<loot::InteractionObject> _objects;
    FIELDS(_objects)
};

template <class T>
T Table(const std::string& name) {
    TestWorld world;
    T table;
    EXPECT_TRUE(world->Get<Resources>().ReadRecord("tables/" + name, table)) << name;
    return table;
}

}  // namespace

// Each place that the encyclopedia names holds a crate or a node that gives the thing.
TEST(LootTables, SendNobodyWhereItIsNot) {
    std::map<std::string, std::set<std::string>> sources;  // of each thing: templates
    for (const DropContainerModel& row : Table<Containers>("DropContainersData")._containers)
        for (const loot::DropByType& group : row.Content.DropByTypes)
            for (const loot::ItemEntry& each : group.Items) sources[each.Name].insert("\"Drops/" + row.Uid + "\"");
    for (const loot::GardenbedObject& node : Table<loot::GardenbedObjectsData>("GardenbedObjectsData").Res)
        for (const auto& each : node.Res) sources[each.Uid].insert("\"Nodes/" + node.Uid + "\"");
    for (const loot::InteractionObject& each : Table<Objects>("InteractionObjectsModel")._objects)
        for (const loot::EventsByRules& step : each.Events)
            if (step.Rule == loot::InteractionRules::Take) sources[step.Event].insert("\"Uid\": \"" + each.Uid + "\"");
    const auto places = Table<items::GlobalMapDrop>("GlobalMapDrop");
    EXPECT_LT(20u, places.Data().size());
    for (const DropContainerModel& row : Table<Containers>("DropContainersData")._containers)
        for (const loot::DropByType& group : row.Content.DropByTypes)
            for (const loot::ItemEntry& each : group.Items)
                if (each.Kind == items::ThingClass::Blueprint || each.Kind == items::ThingClass::Recipe) {
                    EXPECT_TRUE(places.Find(each.Name)) << each.Name << " is nowhere else, and nobody is told where";
                }
    for (const items::GlobalMapDropValue& row : places.Data()) {
        if (row.Description == "Find.Beasts") continue;
        for (const items::WhereFindLocations& place : row.Places) {
            if (place.Location == "everywhere") continue;
            std::ifstream file(ContentOfProgram() + "/scenes/" + place.Location + ".json");
            const std::string scene(std::istreambuf_iterator<char>(file), {});
            EXPECT_TRUE(std::ranges::any_of(
                sources[row.Item], [&](const std::string& source) { return scene.find(source) != std::string::npos; }))
                << row.Item << " in " << place.Location;
        }
    }
}

TEST(LootTables, NameItemsAsTheyAre) {
    const auto items = Table<items::Items>("Items");
    std::set<std::string> uids;
    for (const DropContainerModel& row : Table<Containers>("DropContainersData")._containers) {
        SCOPED_TRACE(row.Uid);
        EXPECT_TRUE(uids.insert(row.Uid).second);
        std::set<DropType> types;
        for (const loot::DropByType& group : row.Content.DropByTypes) {
            EXPECT_TRUE(types.insert(group.Type).second) << "two groups of one type";
            EXPECT_LE(group.MaxCommon, static_cast<int>(group.Items.size()));
            for (const loot::ItemEntry& each : group.Items) {
                ASSERT_TRUE(items.Contains(each.Name)) << each.Name;
                EXPECT_EQ(items.Get(each.Name)->Kind, each.Kind) << each.Name;
                EXPECT_EQ(items.Get(each.Name)->Group, each.Group) << each.Name;
            }
        }
    }
    EXPECT_TRUE(uids.contains("Open"));
    for (const loot::GardenbedObject& node : Table<loot::GardenbedObjectsData>("GardenbedObjectsData").Res) {
        EXPECT_FALSE(node.Res.empty()) << node.Uid;
        for (const auto& each : node.Res) EXPECT_TRUE(items.Contains(each.Uid)) << node.Uid;
        for (const auto& each : node.Tools) EXPECT_TRUE(items.Contains(each)) << node.Uid;
    }
    const auto locks = Table<loot::LongUnlockData>("LongUnlockData");
    for (const char* lock : {"Workbench1", "Warehouse1", "House", "Bed", "Smelter"})
        for (const auto& each : locks.GetItems(lock)) EXPECT_TRUE(items.Contains(each.Uid)) << lock;
}

TEST(LootRoll, ASkillRaisesAShareAndTakesNothingAway) {
    const items::ArtefactRaiseData rarities;
    Random random(7);
    const auto share = [&](std::vector<loot::ItemEntry> entries) {  // of the first
        const DropContainerModel::Container content{{{.Items = std::move(entries)}}};
        int count = 0;
        for (int i = 0; i < 4000; ++i) {
            const auto drawn = content.GetEntries(1, rarities, random);
            count += drawn.size() == 1 && drawn.front().Name == "Coal";
        }
        return count / 4000.0;
    };
    const loot::ItemEntry fuel{.Name = "Coal", .Chance = 30, .Kind = items::ThingClass::Fuel};
    loot::ItemEntry most = fuel;
    most.Chance = 600;
    const loot::ItemEntry other{.Name = "Rag", .Chance = 70};
    EXPECT_NEAR(0.3, share({fuel, other}), 0.03);
    SkillEffectsManager::SetDictionary(SkillEffectType::PickFuel, 2);
    EXPECT_NEAR(0.6, share({fuel, other}), 0.03);
    EXPECT_NEAR(0.95, share({most, other}), 0.02) << "it would take more than all";
    EXPECT_EQ(1, share({fuel})) << "it is all there is";
    SkillEffectsManager::SetDictionary(SkillEffectType::PickFuel, 1);
}
