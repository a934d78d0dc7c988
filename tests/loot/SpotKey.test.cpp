#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(SpotKey, TellsTwoHutsApartAndForgetsWhereTheRaftIs) {
    TestWorld world;
    SceneObject& place = world->Make("Place");
    auto chestIn = [&](Vector3 at, float turn) -> SceneObject& {
        SceneObject& hut = place.AddChild("Hut");
        hut.GetTransform().SetLocalPosition(at);
        hut.GetTransform().SetLocalEulerAngles({0, turn, 0});
        SceneObject& chest = hut.AddChild("Chest");
        chest.GetTransform().SetLocalPosition({1.25f, 0.125f, 0});
        return chest;
    };
    SceneObject& first = chestIn({10, 0, -5.5f}, 0);
    SceneObject& second = chestIn({-3, 0, 2}, 90);
    EXPECT_EQ("1125.12.-550", loot::DropGeneratorSaver::GetComponentUnique(first));
    EXPECT_EQ("-300.12.75", loot::DropGeneratorSaver::GetComponentUnique(second));

    place.GetTransform().SetPosition({1234.5f, 96, -777});
    place.GetTransform().SetEulerAngles({0, 33, 0});
    EXPECT_EQ("1125.12.-550", loot::DropGeneratorSaver::GetComponentUnique(first));
}
