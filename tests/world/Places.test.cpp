// What code relies on in the text of every place.

#include "engine/core/Find.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Layers.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/NewBuildView.h"
#include "game/ui/support/UIAtlases.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/places/LocationRoot.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(PlaceTexts, HaveLandStartAndPortalWhereTheyBelong) {
    AfterStory game;
    for (const auto& file : std::filesystem::directory_iterator(ContentOfProgram() + "/scenes")) {
        const std::string uid = file.path().stem();
        if (!uid.starts_with("Loc_") || uid.starts_with("Loc_GunFight")) continue;  // no place of the raft
        SCOPED_TRACE(uid);
        game.Get<world::EnterZone>().Fire("FirstZone", uid, false);
        ASSERT_TRUE(game.Until([&] {
            return *world::MapLocationManager::CurrentLocation == uid && !world::MapLocationManager::IsLoading;
        }));
        const Scene* scene = game.GetWorld().Get<Scenes>().Find(uid);
        ASSERT_TRUE(scene);

        const Terrain* ground = nullptr;
        std::vector<const SceneObject*> starts;
        int portals = 0, buildingSites = 0;
        for (SceneObject* top : scene->Roots()) {
            if (auto* found = top->GetBelow<Terrain>()) ground = found;
            for (auto* each : top->GetAllBelow<world::LocationEnterPlace>(Inactive::Include))
                starts.push_back(&each->Object());
            for (auto* each : top->GetAllBelow<building::NewBuildView>(Inactive::Include))
                buildingSites += ToText(each->Key) == uid;
            portals += static_cast<int>(top->GetAllBelow<world::RecallSpawnPoint>(Inactive::Include).size());
            for (auto* each : top->GetAllBelow<Collider>(Inactive::Include))
                EXPECT_NE(Layers::Number("Foundation"), each->Object().Layer()) << "who stands on it is on the raft";
        }
        ASSERT_TRUE(ground);
        EXPECT_EQ("Sand", ground->Object().Tag());
        EXPECT_EQ(1, portals);
        const bool isBuiltOn = uid != "Loc_Base" && uid != "Loc_Start_Ballon";
        const auto& keys = MembersOf<building::NewBuildKey>();
        EXPECT_EQ(isBuiltOn, std::ranges::count(keys, uid, [](auto key) { return ToText(key); })) << "NewBuildKey.h";
        EXPECT_EQ(isBuiltOn, buildingSites) << "OnFoot has a Building/View with its uid";
        const auto* row =
            FindBy(game.Get<world::GlobalMapLocationsData>().Locations(), &world::LocationModel::Uid, uid);
        ASSERT_TRUE(row) << "its map is headless: GlobalMapLocationsData";
        EXPECT_TRUE(row->Icon.empty() || game.GetWorld().Get<ui::UIAtlases>().GetSpriteWithoutErrorText(row->Icon))
            << "sprites/Places/" << row->Icon;
        ASSERT_FALSE(starts.empty());
        if (!ground->Object().Parent()->Get<world::LocationRoot>()) continue;  // there the raft stands on the ground
        // The landmark is what lies farthest; the raft's bow looks at it.
        const auto sights = ground->Object().Parent()->Child("Sights")->Children();
        const Transform& landmark = (*std::ranges::max_element(sights, {}, [](const SceneObject* each) {
                                        return each->GetTransform().Position().SqrLength();
                                    }))->GetTransform();
        for (const SceneObject* each : starts) {
            const Transform& start = each->GetTransform();
            EXPECT_NEAR(ground->Samples().Most + 40, start.Position().y, 3) << each->Path();
            const Vector3 way = landmark.Position() - start.Position();
            EXPECT_LT(Angle({way.x, 0, way.z}, start.Forward()), 2) << each->Path() << ": " << landmark.Object().Name();
        }
    }
}
