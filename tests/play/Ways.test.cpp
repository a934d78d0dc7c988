// Ways that everybody goes. People run straight to what they see; the other tests' walkers find their way around things.

#include "engine/input/Keys.h"
#include "engine/render/Terrain.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <functional>

using engine::Vector3;

namespace {

// The tests share this runner: they set him down at a point, let him run straight at a goal with
// RunTo, and judge where he ends up. The pause lets the game settle before the first of them moves
// him.
struct Runner : AfterStory {
    Runner() { Seconds(1.5); }
    // He holds W, and his view is kept on the goal, until he is there or something else ends it.
    bool RunTo(
        Vector3 goal, const std::function<bool()>& ends = [] { return false; }) {
        auto& keys = GetWorld().Get<engine::Keys>();
        // Height is left out, so a goal given with another y than the ground's still counts as
        // reached.
        const auto isThere = [&] { return Distance(Player().Position().xz(), goal.xz()) < 0.7f; };
        keys.Press("W");
        Until(
            [&] {
                // The view is turned anew at each check, as sliding along an obstacle changes the
                // direction to the goal. Aiming at the camera's own height keeps it level.
                Player().ForceRotateTo({goal.x, Player().CameraPosition().y, goal.z});
                return isThere() || ends();
            },
            7);
        // The key goes up however the run ended, or he would walk on into the next one. The answer
        // is asked anew, because Until also stops for ends or for its time limit, and neither
        // means that he arrived.
        keys.Release("W");
        Frames(2);
        return isThere();
    }
    void Hold(const char* key, double seconds) {
        auto& keys = GetWorld().Get<engine::Keys>();
        keys.Press(key), Seconds(seconds), keys.Release(key);
        Frames(2);
    }
    // The y that comes in is replaced by the terrain's height, which is why the points in the
    // tables can have 0 there.
    Vector3 OnGround(Vector3 at) { return {at.x, GetWorld().Find<engine::Terrain>()->HeightAt(at), at.z}; }
    // The point is given in the raft's own axes, one unit up, so it holds wherever the raft flies
    // and however it is turned.
    Vector3 OnRaft(float x, float z) { return Get<world::FlyView>().GetTransform().PointToWorld({x, 1, z}); }
};

}  // namespace

// Each way is run five times from starts side by side, 0.3 apart, so that a gap which lets him
// through on one line only is noticed too.
TEST(Ways, AreFreeInThePlaces) {
    struct Way {
        const char *Place, *Name;
        Vector3 From, To;
    };
    Runner game;
    std::string place;
    for (const Way& way : {Way{"Loc_Start", "along the rocks", {-33.6f, 0, 26.4f}, {-31, 0, 26.8f}},
                           {"Loc_Start", "between two boulders", {4.5f, 0, -26.9f}, {8.1f, 0, -31.7f}},
                           {"Loc_Start", "between heaps of bones", {46.5f, 0, 13.8f}, {40, 0, 14.4f}},
                           {"Loc_Start", "past the skeleton and the sack", {29.6f, 0, 4.6f}, {40, 0, -1}},
                           {"Loc_Start", "past the signpost to the gate", {1.9f, 0, 4}, {1.1f, 0, 15}},
                           {"Loc_Quest1", "under the spine", {-2, 0, -7.1f}, {2.2f, 0, 2}},
                           {"Loc_Quest1", "from the portal to Oren's trail", {24.4f, 0, 30.5f}, {33.3f, 0, 48.5f}},
                           {"Loc_RT1_trees", "ahead, as he arrives", {-3.5f, 0, -25}, {-1.5f, 0, -6}},
                           {"Loc_RT1_stones", "down the stairs", {0.5f, 0, 81}, {0.5f, 0, 64}},
                           {"Loc_RT1_stones", "up the stairs", {0.5f, 0, 21}, {0.5f, 0, 36}},
                           {"Loc_RT1_stones", "up the slope beside them", {-4.3f, 0, -15}, {-4.3f, 0, -3}},
                           {"Loc_Quest3", "over a pump's slab", {9.5f, 0, 8.2f}, {14.5f, 0, 12.5f}},
                           {"Loc_Base", "through the arch", {-3, 0, -30}, {0, 0, -17}},
                           {"Loc_Base", "past the idol beside it", {9, 0, -11}, {0, 0, -27}},
                           {"Loc_Corridor", "from can to can", {-9.4f, 0, 11}, {-13.8f, 0, 22}},
                           {"Loc_Corridor", "past the bones", {-5.8f, 0, 12}, {-12, 0, 27}}}) {
        // He goes down only when the place differs from the row before. Rows of one place should
        // therefore stay together, or it is entered again.
        if (std::exchange(place, way.Place) != way.Place) game.GoDown(way.Place);
        // Aside is ahead turned by a right angle on the ground. Down the stairs from z 81 to 64,
        // ahead is (0, 0, -1) and aside (-1, 0, 0), so start -2 stands at x 1.1 and start 2 at x
        // -0.1.
        const Vector3 ahead = (way.To - way.From).Normalized(), aside{ahead.z, 0, -ahead.x};
        for (int start = -2; start <= 2; ++start) {
            game.Player().SetPosition(game.OnGround(way.From + aside * (0.3f * start)) + Vector3::Up());
            EXPECT_TRUE(game.RunTo(way.To)) << way.Name << ", start " << start << ": he stands still at "
                                            << game.Player().Position().x << ", " << game.Player().Position().z;
        }
    }
}

// The straight way from Ribfield's portal to a skull of the story leads into it.
TEST(Ways, LeadOutOfATentAgain) {
    Runner game;
    game.GoDown("Loc_Quest1");
    for (const float start : {-0.5f, 0.f, 0.5f}) {
        game.Player().SetPosition(game.OnGround({47 + start, 0, -56 + start}) + Vector3::Up());
        // Whether he reaches the goal doesn't matter here. Where he comes to rest is taken as the
        // inside, and a second of walking backwards must bring him more than one unit away from
        // it.
        game.RunTo({70, 0, -70});
        const Vector3 inside = game.Player().Position();
        game.Hold("S", 1);
        EXPECT_GT(Distance(inside, game.Player().Position()), 1)
            << "he sticks in it at " << inside.x << ", " << inside.z;
    }
}

TEST(Ways, LeadFromTheGatesToTheDeck) {
    Runner game;
    const auto height = [&] { return game.Player().LocalPosition().y; };
    // The height at the start of the test is the measure for the deck. Falling more than 0.2 below
    // it counts as having left it, while standing higher is fine.
    const float deck = height();
    const auto isOnDeck = [&] { return height() > deck - 0.2f; };
    const auto enter = [&](const std::string& area) {
        game.Get<world::EnterZone>().Fire(area, "", false);
        game.Seconds(3);
    };
    const auto runFromGates = [&](const std::string& area) {
        enter(area);
        for (const auto* gate : game.GetWorld().FindAll<world::UiLocationTeleporterComponent>())
            for (const auto& [x, z] : {std::pair{0.f, 0.f}, {1.f, -2.f}, {-1.f, 5.f}, {6.f, 1.f}}) {
                game.Player().SetPosition(gate->ReturnPoint() + Vector3::Up());
                // The run breaks off as soon as he falls. RunTo's answer is not used, so these
                // runs check that he stays up and not that he arrives; the loop from the driftwood
                // below asks for arrival.
                game.RunTo(game.OnRaft(x, z), [&] { return !isOnDeck(); });
                EXPECT_TRUE(isOnDeck()) << "from " << gate->Location() << " to " << x << ", " << z;
            }
    };
    for (const char* area : {"FirstZone", "SecondZone", "ThirdZone"}) runFromGates(area);
    for (const char* area : {"FirstZone", "SecondZone"}) {
        enter(area);
        game.Player().SetPosition(game.OnRaft(3, 5) + Vector3::Up());
        EXPECT_TRUE(game.RunTo(game.OnRaft(6, 1))) << "from the driftwood to a gate of " << area;
    }

    // Before there is driftwood, the way to the deck cuts a corner between two islets.
    game.Get<world::FlyView>().Satellites()->SetActive(false);
    // FirstZone comes last, so the two runs that follow take place there.
    for (const char* area : {"SecondZone", "FirstZone"}) enter(area);
    for (const float x : {5.6f, 7.4f}) {
        game.Player().SetPosition(game.OnRaft(x, 6) + Vector3::Up());
        EXPECT_TRUE(game.RunTo(game.OnRaft(3.3f, 2))) << "from the edge of the bow's islet";
    }
    // The satellites must be back before the next part, which needs the islets around the deck.
    game.Get<world::FlyView>().Satellites()->SetActive(true);

    // With this floor a hole lies between the deck and two islets.
    game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {-4, 0, -4}},
                                          building::NewBuildKey::Raft_Island);
    // The runs from the gates of SecondZone are repeated with the new floor in place, since it
    // changes what he can step on.
    enter("FirstZone");
    runFromGates("SecondZone");
}

TEST(Ways, LeadAlongTheGates) {
    Runner game;
    for (const char* area : {"FirstZone", "SecondZone", "ThirdZone"}) {
        game.Get<world::EnterZone>().Fire(area, "", false);
        game.Seconds(3);
        for (const auto* gate : game.GetWorld().FindAll<world::UiLocationTeleporterComponent>())
            for (const float side : {-1.f, 1.f}) {
                // Points and progress are measured in the gate's own axes, so the same numbers
                // serve gates that face different ways.
                const engine::Transform& islet = gate->GetTransform();
                const auto at = [&](float x, float z) { return islet.PointToWorld({x, 0.5f, z}); };
                // Progress towards the chosen side, positive on both: with side -1, a local x of
                // -1.6 gives 1.6.
                const auto way = [&] { return side * islet.PointToLocal(game.Player().Position()).x; };
                game.Player().SetPosition(at(0, -0.3f));
                // He is stopped at 1.5, well before the goal at 3, so RunTo's own answer would be
                // false. The progress is checked instead.
                game.RunTo(at(side * 3, -0.3f), [&] { return way() > 1.5f; });
                EXPECT_GT(way(), 1.5f) << "before " << gate->Location() << " he stands still";
                game.Player().SetPosition(at(side * 1.9f, -0.9f));
                // Now he comes back from 1.9 towards the middle, nearer to the post, and must get
                // below 0.5. The goal lies beyond that on the other side, so he doesn't stop short
                // of it.
                game.RunTo(at(-side, -0.8f), [&] { return way() < 0.5f; });
                EXPECT_LT(way(), 0.5f) << "close by a post of " << gate->Location() << " he stands still";
            }
    }
}
