// The land gives: build/play/gathering-*.png.

#include "engine/input/Keys.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerJson.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/nodes/GardenbedObjectsData.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/npc/notes/NotesAddSignal.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using loot::ResComponentMarker, world::MapLocationManager;

namespace {

// Plays the taking of resources in a running world, from the first touch or key to what ends up in
// the backpack. A test puts the player before a node found by its Uid, lets time pass so that the
// game sees the new view, then sends fingers or keys and waits again before it checks. BlowCount
// is the shared measure: it is what a node has left, and it falls by one with each blow. Since the
// world plays on between steps, places and counts are read before the press, and after a restart
// nodes have to be looked up anew.
struct Gatherer : AfterStory {
    Gatherer() {
        Seconds(1.5);
        GoDown();
    }
    // The wait ends as soon as the place is loaded, or fails after its limit. A failed ASSERT in
    // here leaves only this method, so the calling test still goes on.
    void Restart() {
        Kill(), Start(), Frames(1);
        ASSERT_TRUE(Until([] { return MapLocationManager::IsFullyLoaded && !MapLocationManager::IsLoading; }, 5));
        Seconds(1);
    }
    // Filters all markers of the world by Uid at the moment of the call. The list is empty when
    // none is left, so front() on it needs at least one such node.
    std::vector<ResComponentMarker*> Nodes(const std::string& uid) {
        std::vector<ResComponentMarker*> all = GetWorld().FindAll<ResComponentMarker>();
        std::erase_if(all, [&](const ResComponentMarker* each) { return each->Uid != uid; });
        return all;
    }
    // Sets him back along z and turns him afterwards, since the turn depends on where he stands.
    // With the defaults a node at (10, 0, 20) puts him at (10, 1.2, 18.4), looking at (10, 0.5,
    // 20). The node is thus ahead of him towards greater z, which the offsets in the tests below
    // rely on.
    void StandBefore(const engine::Component& node, float distance = 1.6f, float up = 0.5f) {
        const engine::Vector3 place = node.GetTransform().Position();
        Player().SetPosition(place + engine::Vector3{0, 1.2f, -distance});
        Player().ForceRotateTo(place + engine::Vector3::Up() * up);
        Seconds(0.5);
    }
    // Uses finger 1, which leaves finger 0 free for the stick. The wait has to cover the whole
    // blow, or the counts would be read too early.
    void Press(double seconds = 1.3) {
        Finger(1).Tap(At("UIControll/Interaction"));
        Seconds(seconds);
    }
};

}  // namespace

TEST(Gathering, ABoulderAsksForAPickaxe) {
    Gatherer game;
    game.StandBefore(*game.Nodes("Boulder").front());
    game.Press(0.8);
    game.Screenshot("gathering-no-pickaxe");
    ASSERT_TRUE(game.IsOpen("UsefulHints/PickAxe"));
    game.Tap("UsefulHints/PickAxe/UsefulWays/Make", 1);
    game.Screenshot("gathering-make-pickaxe");
    EXPECT_TRUE(game.IsOpen("CraftStudiedInfoPanel"));
    game.Tap("Craft/Main/Close", 5);

    // The same press on the same boulder now differs only in the blocked recipe: the hint still
    // opens, but without its way to make the tool.
    game.Get<craft::RecipesState>().SetBlocked("PickAxe", true);
    game.Press(0.8);
    ASSERT_TRUE(game.IsOpen("UsefulHints/PickAxe"));
    EXPECT_FALSE(game.IsOpen("UsefulHints/PickAxe/UsefulWays/Make")) << "the story hasn't taught it";
}

// The pile bears four blows and each yields one thing: two before the kill, two after it. So the
// count of what is left has to survive the restart, and so does the absence once it is spent.
TEST(Gathering, ADriftPileGivesWoodUntilItIsGoneAndStaysSo) {
    Gatherer game;
    game.Screenshot("gathering-place");
    ASSERT_FALSE(game.Nodes("DriftPile").empty());
    const engine::Ref<ResComponentMarker> pile = game.Nodes("DriftPile").front();
    const engine::Vector3 place = pile->GetTransform().Position();
    const std::size_t piles = game.Nodes("DriftPile").size();
    game.StandBefore(*pile);
    game.Screenshot("gathering-pile");
    // A blow may yield either of the two, so only their sum can be foretold.
    const int before = game.Has("Log") + game.Has("Brushwood");
    game.Press();
    game.Press();
    EXPECT_EQ(2, pile->BlowCount);
    game.Screenshot("gathering-pile-half");

    game.Restart();
    // All piles share one Uid, so this one is known again by its place, within 0.01. It searches
    // anew at each call and therefore works across restarts; null means that the pile is gone.
    const auto there = [&]() -> ResComponentMarker* {
        for (ResComponentMarker* each : game.Nodes("DriftPile"))
            if ((each->GetTransform().Position() - place).Length() < 0.01f) return each;
        return nullptr;
    };
    ASSERT_TRUE(there());
    EXPECT_EQ(2, there()->BlowCount) << "after a kill";
    EXPECT_EQ(before + 2, game.Has("Log") + game.Has("Brushwood"));
    game.StandBefore(*there());
    game.Press();
    game.Press();
    EXPECT_FALSE(there());
    EXPECT_EQ(before + 4, game.Has("Log") + game.Has("Brushwood"));
    game.Restart();
    EXPECT_FALSE(there());

    // In time it has drifted together again.
    game.MoveDate(21 * 60);
    // The date was moved while the pile was gone, and it is looked for only after the place has
    // loaded again.
    game.Restart();
    EXPECT_TRUE(there());
    // The same number as at the start: the pile has come back once, and no other was added or
    // lost.
    EXPECT_EQ(piles, game.Nodes("DriftPile").size());
}

// Compares the bush's heading before and after one blow, so a blow must not turn it. The bush is
// read again after the press and so has to outlast that blow.
TEST(Gathering, ABushStaysTurnedAsItGrew) {
    Gatherer game;
    const ResComponentMarker& bush = *game.Nodes("DryBush").front();
    const float heading = bush.GetTransform().LocalEulerAngles().y;
    game.StandBefore(bush);
    game.Press();
    EXPECT_NEAR(heading, bush.GetTransform().LocalEulerAngles().y, 0.1f);
}

// The axe comes from the backpack, and goes back there.
TEST(Gathering, ATapLeadsToATreeAndSixBlowsFellIt) {
    Gatherer game;
    game.Hold("WoodenSpear");
    game.Give("BigAxe");
    ASSERT_FALSE(game.Nodes("DeadTree").empty());
    const engine::Ref<ResComponentMarker> tree = game.Nodes("DeadTree").front();
    // From 7 away the tree is out of reach, so the tap has to lead him there first.
    game.StandBefore(*tree, 7, 1.2f);
    game.Screenshot("gathering-tree");
    const int before = game.Has("Log");
    // This point of the screen is where he looks, so the tap lands on the tree. The four seconds
    // cover both the walk and one blow, hence exactly one log.
    game.Finger().Tap(engine::Vector2{640, 360});
    game.Seconds(4);
    EXPECT_EQ(before + 1, game.Has("Log"));
    game.Screenshot("gathering-tree-struck");
    auto& arms = game.Get<actions::ArmsDrawer>();
    EXPECT_EQ("BigAxe", arms.CurrentName());
    // He looks up past the tree, and with nothing left to fell the spear has to return to his
    // hand.
    game.Player().ForceRotateTo(game.Player().Position() + engine::Vector3::Up() * 9);
    game.Seconds(1);
    EXPECT_EQ("WoodenSpear", arms.CurrentName());
    game.StandBefore(*tree, 1.6f, 1.2f);
    // With the blow from the tap these five make six, and six logs in all.
    for (int i = 0; i < 5; ++i) game.Press(1.5);
    EXPECT_EQ(before + 6, game.Has("Log"));
    game.Screenshot("gathering-tree-down");
    game.Seconds(7);
    // The marker's object is still there to be asked after the fall; only its mesh has gone.
    EXPECT_FALSE(tree->Object().GetBelow<engine::MeshRenderer>());
    game.Screenshot("gathering-tree-gone");
}

// Everybody comes up to a thing with a pushed stick, and presses before he lets go; or presses, and only then goes
// there or looks on.
TEST(Gathering, WhoIsStillWalkingTakesItToo) {
    // One approach and its outcome. Push is the stick's direction, 1 towards the pile, -1 away
    // from it and 0 for a finger that only rests. LetsGo lifts the stick soon after the press
    // instead of at the end, Stands presses before the stick is touched, LooksOn turns the view
    // with a third finger meanwhile, and Takes is whether a blow is expected.
    struct Case {
        const char* Button;  // or a tap on the thing itself
        float Distance, Push;
        bool LetsGo, Takes, Stands = false, LooksOn = false;
    };
    Gatherer game;
    for (const Case& each :
         {Case{"Aimed", 2.9f, 1, true, true}, Case{"Aimed", 2.9f, 1, false, true}, Case{"Aimed", 2, 1, false, true},
          Case{"Near", 5, 1, false, true}, Case{"", 6, 1, false, true}, Case{"Near", 5, -1, false, false},
          Case{"", 6, -1, false, false}, Case{"Aimed", 2.9f, 1, true, true, true},
          Case{"Aimed", 2.9f, 1, false, true, true}, Case{"Aimed", 2.9f, 0, true, true, true, true},
          Case{"Near", 2.5f, 1, false, true, false, true}, Case{"Near", 5, 1, false, true, false, true}}) {
        SCOPED_TRACE(std::string(each.Button) + " " + std::to_string(each.Distance) + " " + std::to_string(each.Push));
        // Sums over all nodes that need no tool, not just the pile, because on his way he may take
        // another that hands can gather.
        const auto left = [&] {
            int blows = 0;
            for (const ResComponentMarker* node : game.GetWorld().FindAll<ResComponentMarker>())
                if (node->Tools.empty()) blows += node->BlowCount;
            return blows;
        };
        // A walking case starts half a unit farther back, since he already walks for 0.2 seconds
        // before the press: 2.9 becomes 3.4.
        game.StandBefore(*game.Nodes("DriftPile").front(), each.Distance + (each.Stands ? 0 : 0.5f), 0.25f);
        const int before = left();
        auto stick = game.Finger(0), hand = game.Finger(1);
        // The finger needs a frame on the screen before it is dragged, so that the move counts
        // from where it went down.
        const auto push = [&] {
            stick.Down(engine::Vector2{200, 200}), game.Frames(1);
            stick.MoveBy({0, 60 * each.Push}), game.Seconds(0.2);
        };
        if (!each.Stands) push();
        const std::string button = std::string("UIControll/Interaction/") + each.Button;
        auto eyes = game.Finger(2);
        // The view is already being dragged when the press comes, and the loop after it drags on
        // for 6 x 30 = 180 more.
        if (each.LooksOn) eyes.Down(engine::Vector2{800, 330}), game.Frames(1), eyes.MoveBy({40, 0}), game.Frames(1);
        *each.Button ? hand.Tap(game.At(button)) : hand.Tap(engine::Vector2{640, 360});
        for (int i = 0; each.LooksOn && i < 6; ++i) eyes.MoveBy({30, 0}), game.Frames(1);
        eyes.Up();
        // Who stood still starts to walk only now, after the press; the others just go on for a
        // moment.
        each.Stands ? push() : game.Seconds(0.15);
        if (each.LetsGo) stick.Up();
        game.Seconds(2.5);
        // Where the stick wasn't let go it has been pushed through all 2.5 seconds. It is lifted
        // here so that the next case starts with no finger down.
        stick.Up(), game.Seconds(0.5);
        // Any drop in the sum counts as taken, since more than one blow may fall in that time.
        EXPECT_EQ(each.Takes, left() < before);
    }
}

// He has passed it long ago, and walks on.
TEST(Gathering, AThumbThatHasRestedOnAThingTapsNothing) {
    Gatherer game;
    const ResComponentMarker& pile = *game.Nodes("DriftPile").front();
    game.StandBefore(pile, 3, 0.25f);
    const auto away = [&] { return engine::Distance(game.Player().Position(), pile.GetTransform().Position()); };
    const int before = pile.BlowCount;
    auto stick = game.Finger(0), thumb = game.Finger(1);
    // The thumb goes down while the pile is under it and stays there as he walks off; only the
    // lift, three seconds later, could make a tap of it.
    thumb.Down(engine::Vector2{640, 360}), game.Frames(1);
    stick.Down(engine::Vector2{200, 200}), game.Frames(1);
    stick.MoveBy({0, 60}), game.Seconds(3);
    const float passed = away();
    thumb.Up(), game.Seconds(3);
    // The stick is still pushed after the thumb is lifted. If the lift counted as a tap he would
    // be led back, and the distance would shrink by more than this half unit.
    EXPECT_GT(away(), passed - 0.5f);
    EXPECT_EQ(before, pile.BlowCount);
}

// Wherever it lies, and however he asks for it.
TEST(Gathering, EachAxeFellsATree) {
    Gatherer game;
    auto& things = game.Get<items::PlayerBackpacksManager>();
    const engine::Ref<ResComponentMarker> tree = game.Nodes("DeadTree").front();
    for (const char* axe : {"BigAxe", "BigAxe2"})
        for (const char* where : {"hand", "quick slot", "bag"})
            for (const char* by : {"UIControll/Interaction", "UIControll/Action", "a tap"}) {
                SCOPED_TRACE(std::string(axe) + " from the " + where + " by " + by);
                // Empties both storages, so that only the axe of this round can be used and the
                // logs are counted from zero.
                things.GetBeltStorage().Clear(true), things.GetBackpackStorage().Clear(true);
                // The comparison gives 1 for the quick slot and 0 for the hand. For the bag the
                // cell isn't used.
                const int cell = where == std::string("quick slot");
                if (where == std::string("bag"))
                    game.Give(axe);
                else
                    things.GetBeltStorage().At(cell).Set(game.Get<items::Items>().Get(axe), 1);
                things.GetBeltStorage().Fire();
                // The tree gets its six blows back each round, or it would be felled long before
                // the last one.
                tree->BlowCount = 6;
                game.StandBefore(*tree, 1.6f, 1.2f);
                auto finger = game.Finger(1);
                by == std::string("a tap") ? finger.Tap(engine::Vector2{640, 360}) : finger.Down(game.At(by));
                game.Seconds(1);
                if (by != std::string("a tap")) finger.Up();
                game.Seconds(0.6);
                // A button held for a second may bring more than one blow, so at least one log is
                // asked for.
                EXPECT_GE(game.Has("Log"), 1);
            }
}

TEST(Gathering, ATapLeadsToWhatHandsTake) {
    Gatherer game;
    for (const char* kind : {"DryGrass", "DriftPile", "Rubble"}) {
        SCOPED_TRACE(kind);
        // Counts the whole kind, because the tap may lead him to another of it that lies nearer
        // than the one he was set before.
        const auto left = [&] {
            int blows = 0;
            for (const ResComponentMarker* each : game.Nodes(kind)) blows += each->BlowCount;
            return blows;
        };
        const int before = left();
        game.StandBefore(*game.Nodes(kind).front(), 6, 0.25f);
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(3.5);
        EXPECT_EQ(before - 1, left()) << "of the nearest on the way";
    }
}

// Beside a heap as under his eyes: that one, and no other. A push on the stick ends it.
TEST(Gathering, AHeldHandTakesTheWholeHeap) {
    Gatherer game;
    // Counts what is left in the whole world, so it also notices blows on other nodes.
    const auto left = [&] {
        int blows = 0;
        for (const ResComponentMarker* each : game.GetWorld().FindAll<ResComponentMarker>()) blows += each->BlowCount;
        return blows;
    };
    auto& keys = game.GetWorld().Get<engine::Keys>();
    // Turns him aside before the press: the heap is 2 ahead along z while he looks towards (9, 0,
    // 2), about 77 degrees off. Returns what the heap held before the press. What was pressed
    // stays down, so the caller has to release it.
    const auto hold = [&](double seconds, bool byKey = false) {
        const ResComponentMarker& heap = *game.Nodes("DriftPile").front();
        game.StandBefore(heap, 2);
        game.Player().ForceRotateTo(game.Player().CameraPosition() + engine::Vector3{9, 0, 2});
        game.Seconds(1.5);  // what he has just seen is still offered
        const int blows = heap.BlowCount;
        byKey ? keys.Press("G") : game.Finger(1).Down(game.At("UIControll/Interaction/Near"));
        game.Seconds(seconds);
        return blows;
    };
    for (const bool byKey : {false, true}) {
        const int before = left();
        const int blows = hold(6, byKey);
        // The world must have lost at least what the heap held: if it held 4 of 400, no more than
        // 396 may be left.
        EXPECT_GE(before - blows, left()) << byKey;  // he may have begun the next
        byKey ? keys.Release("G") : game.Finger(1).Up();
        game.Seconds(1);
    }

    // The finger on the button stays down from here on, so the push on the stick has to win
    // against a hand that is still held.
    hold(0.8);
    game.Finger(0).Down(engine::Vector2{200, 200}), game.Frames(1);
    const engine::Vector3 from = game.Player().Position();
    game.Finger(0).MoveBy({0, 60}), game.Seconds(2);
    // He gets away by more than 5, which he couldn't if the held button still drew him to the
    // heap.
    EXPECT_GT(engine::Distance(game.Player().Position(), from), 5);
}

// Also after the one that he saw, but for no other he takes a step.
TEST(Gathering, AHeldHandTakesAllOfAKindAroundHim) {
    Gatherer game;
    const auto place = [](const ResComponentMarker* node) { return node->GetTransform().Position(); };
    // Counts the tufts left within reach of a point, looking them up anew each time, so that taken
    // ones drop out.
    const auto around = [&](engine::Vector3 middle, float reach) {
        return std::ranges::count_if(game.Nodes("DryGrass"),
                                     [&](auto* each) { return engine::Distance(place(each), middle) < reach; });
    };
    const auto tufts = game.Nodes("DryGrass");
    // Picks the tuft with the most neighbours within 2.5, itself included, so that there is a
    // group to work through.
    const auto* densest = *std::ranges::max_element(tufts, {}, [&](auto* each) { return around(place(each), 2.5f); });
    game.StandBefore(*densest, 0.6f, 0.2f);
    const engine::Vector3 from = game.Player().Position();
    // Measured from the player, who is 1.2 above the tuft: at that height difference a reach of
    // 2.5 leaves about 2.2 along the ground.
    const auto before = around(from, 2.5f);
    const std::size_t others = game.Nodes("Rubble").size();
    ASSERT_GE(before, 3);
    game.Screenshot("gathering-tufts");
    auto& keys = game.GetWorld().Get<engine::Keys>();
    // Allows two seconds for each tuft, so three tufts mean six seconds of holding.
    keys.Press("G"), game.Seconds(2.0 * before), keys.Release("G");
    game.Screenshot("gathering-no-tufts");
    EXPECT_EQ(0, around(from, 2.5f)) << "of " << before;
    EXPECT_LT(engine::Distance(from, game.Player().Position()), 1);
    // The key is held longer than one tuft needs, yet no rubble may be used up in place of grass.
    EXPECT_EQ(others, game.Nodes("Rubble").size());
}

// It leaves what he has no room for, and then his eyes are where they were.
TEST(Gathering, TheNearestThatFitsIsFetched) {
    Gatherer game;
    const std::string grass = game.Get<loot::GardenbedObjectsData>().Get("DryGrass")->Res.front().Uid;
    // The backpack is full but for the first cell, which then gets a single piece of grass: only
    // more of the same fits, and stones don't.
    game.FillBackpack();
    items::Cell& cell = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0);
    cell.Set(game.Get<items::Items>().Get(grass), 1);
    const auto place = [](const ResComponentMarker* node) { return node->GetTransform().Position(); };
    // Looks for the rubble and the tuft that lie closest together. Both places are set only if
    // some pair is less than 100 apart.
    float least = 100;
    engine::Vector3 stone, tuft;
    for (const ResComponentMarker* each : game.Nodes("Rubble"))
        for (const ResComponentMarker* other : game.Nodes("DryGrass"))
            if (const float apart = engine::Distance(place(each), place(other)); apart < least)
                least = apart, stone = place(each), tuft = place(other);
    // Points from the tuft to the stone. He stands one unit beyond the stone, so the stone is
    // nearer to him than the tuft, and he looks on in the same direction with both behind him.
    const engine::Vector3 way = (stone - tuft).Normalized();
    game.Player().SetPosition(stone + way + engine::Vector3::Up());
    game.Player().ForceRotateTo(stone + way * 30 + engine::Vector3::Up() * 6);
    game.Seconds(0.5);
    game.Screenshot("gathering-fetch");
    const engine::Vector3 before = game.Player().CameraForward();
    game.Tap("UIControll/Interaction/Near", 1.5);
    game.Screenshot("gathering-fetched");
    game.Seconds(3);
    // More than the one piece laid in the cell: he has passed over the nearer stone, which doesn't
    // fit.
    EXPECT_GT(game.Has(grass), 1);
    // He had to turn round for the tuft, so his view has to be brought back afterwards, to within
    // 2 degrees.
    EXPECT_LT(engine::Angle(before, game.Player().CameraForward()), 2);
}

// He starts 3 away and is led to the pile. The distance check makes sure that he has really moved,
// as otherwise an unchanged pitch would prove nothing.
TEST(Gathering, HisViewNeitherRisesNorSinks) {
    Gatherer game;
    game.StandBefore(*game.Nodes("DriftPile").front(), 3, 0);
    const float before = game.Player().PitchValue();
    const engine::Vector3 from = game.Player().Position();
    game.Press();
    EXPECT_GT(engine::Distance(from, game.Player().Position()), 0.5f) << "he is led there";
    EXPECT_NEAR(before, game.Player().PitchValue(), 1);
}

// What no way leads to makes room for the next, and isn't offered again where he stands. He is in a pen, near its
// fence.
TEST(Gathering, WhatIsBehindAFenceIsLeftAside) {
    Gatherer game;
    const auto* land = game.GetWorld().Find<engine::Terrain>();
    // Takes the place by value, sets it on the ground plus a height and returns the changed copy.
    const auto on = [&](engine::Vector3 place, float above) { return place.y = land->HeightAt(place) + above, place; };
    game.StandBefore(*game.Nodes("Rubble").front(), 3);
    const engine::Vector3 here = game.Player().Position();
    // Offsets from where he stands, with the full size of each side. The long sides reach from 3.5
    // - 4.7 = -1.2 to 8.2 along z, past the cross sides at -1 and 8, so the corners have no gap.
    const struct {
        engine::Vector3 At, Size;
    } fence[] = {{{0, 0, -1}, {4, 12, 0.4f}},
                 {{0, 0, 8}, {4, 12, 0.4f}},
                 {{-2, 0, 3.5f}, {0.4f, 12, 9.4f}},
                 {{2, 0, 3.5f}, {0.4f, 12, 9.4f}}};
    for (const auto& [at, size] : fence) {
        engine::SceneObject& side = game.GetWorld().Make("Fence");
        side.GetTransform().SetPosition(on(here + at, 0));
        side.Add<engine::BoxCollider>().SetSize(size);
    }
    std::vector<engine::Ref<ResComponentMarker>> nodes;
    // Leaves just two nodes near him. The first rubble goes to -5.8, outside the pen, the second
    // to 6.4, inside it; nodes is still empty when the first offset is chosen, as it is added only
    // afterwards. The unreachable one is thus the nearer. All else within 16 is moved far off.
    for (ResComponentMarker* each : game.GetWorld().FindAll<ResComponentMarker>()) {
        if (engine::Distance(each->GetTransform().Position(), here) > 16) continue;
        if (each->Uid == "Rubble" && nodes.size() < 2)
            each->GetTransform().SetPosition(on(here + engine::Vector3{0, 0, nodes.empty() ? -5.8f : 6.4f}, 0)),
                nodes.emplace_back(each);
        else
            each->GetTransform().SetPosition(here + engine::Vector3{80, 0, 80});
    }
    ASSERT_EQ(2u, nodes.size());
    const int before = nodes[1]->BlowCount;
    game.Player().ForceRotateTo(here + engine::Vector3{0, 12, -30});
    game.Seconds(1);
    // The fence has only just been put up, so the graph is finished before a way is sought on it.
    game.GetWorld().Get<engine::WalkGraph>().Finish();
    game.Tap("UIControll/Interaction/Near", 3);
    game.Screenshot("gathering-fence");
    // One blow on the second rubble, though the first is nearer. Should that blow have used it up,
    // it counts as 0.
    EXPECT_EQ(before - 1, nodes[1] ? nodes[1]->BlowCount : 0);

    if (nodes[1]) nodes[1]->GetTransform().SetPosition(here + engine::Vector3{80, 0, 80});
    // Back to the spot from which no way was found, now with only the rubble behind the fence left
    // near him.
    game.Player().SetPosition(here);
    game.Seconds(0.5);
    game.Tap("UIControll/Interaction/Near", 0.5);
    game.Screenshot("gathering-fence-2");
    EXPECT_FALSE(game.IsOpen("UIControll/Interaction/Near"));

    // He has room for stones, and none for the grass that he could reach.
    game.FillBackpack();
    // One stone in the first cell leaves room for more stones and for nothing else.
    game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0).Set(game.Get<items::Items>().Get("Stone"), 1);
    ASSERT_TRUE(nodes[1]);
    // The rubble in the pen becomes grass, 3 ahead. What he can reach doesn't fit, and what fits
    // lies behind the fence.
    nodes[1]->Uid = "DryGrass", nodes[1]->GetTransform().SetPosition(on(here + engine::Vector3{0, 0, 3}, 0));
    for (const float ahead : {6.f, 0.f})  // he tries all anew
        game.Player().SetPosition(here + engine::Vector3{0, 0, ahead}), game.Seconds(0.5);
    // Starts to listen only now, so that the first alert in the list belongs to the tap that
    // follows.
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Tap("UIControll/Interaction/Near", 0.5);
    game.Screenshot("gathering-fence-3");
    ASSERT_TRUE(game.Until([&] { return !alerts->empty(); }, 3));
    EXPECT_EQ("UnreachableDestination", std::get<0>(alerts->at(0)));
    // Now the first cell is filled too, so the last alert has to name the lack of room instead of
    // the missing way.
    game.FillBackpack(), game.Seconds(3);
    game.Tap("UIControll/Interaction/Near", 0.5);
    EXPECT_EQ("InventoryFull", std::get<0>(alerts->back())) << "now he has room for neither";
}

TEST(Gathering, WhoStrikesIsToldWhatItWants) {
    struct Case {
        const char *Node, *InHand, *Wants;
    };
    for (const Case& each : {Case{"DeadTree", "", "Axe"}, {"Wreck", "BigAxe", "PickAxe"}}) {
        SCOPED_TRACE(each.Node);
        // Each case has a game of its own, so that no hint from the case before can still be open.
        Gatherer game;
        // An empty belt leaves his hand empty, which the first case needs.
        game.Get<items::PlayerBackpacksManager>().GetBeltStorage().Clear(true);
        if (*each.InHand) game.Hold(each.InHand);
        game.StandBefore(*game.Nodes(each.Node).front(), 1.6f, *each.InHand ? 0.5f : 1.2f);
        game.Tap("UIControll/Action", 1);
        game.Screenshot("gathering-wants-" + std::string(each.Wants));
        EXPECT_TRUE(game.IsOpen("UsefulHints/" + std::string(each.Wants)));
        // Lets time pass before the second strike; the hint has to be there after that one as
        // well.
        game.Seconds(3);
        game.Tap("UIControll/Action", 3);
        EXPECT_TRUE(game.IsOpen("UsefulHints/" + std::string(each.Wants))) << "he has just asked again";
    }
}

TEST(Gathering, ATapPastAHeapIsNotForTheHeap) {
    Gatherer game;
    for (const bool isPast : {true, false}) {
        const ResComponentMarker& wreck = *game.Nodes("Wreck").front();
        game.StandBefore(wreck, 1.3f, 0.3f);
        // He looks at a point 8 beyond the wreck. Seen from 1.2 up and 1.3 before it, that line is
        // still about 1.03 high where it crosses the wreck.
        if (isPast) game.Player().ForceRotateTo(wreck.GetTransform().Position() + engine::Vector3{0, 0, 8});
        game.Seconds(0.5);
        game.Screenshot(isPast ? "gathering-past" : "gathering-heap");
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(1);
        // The two must differ: no hint when he looks past, a hint when he looks at it. Looking
        // past comes first, so no hint from the other round can be open yet.
        EXPECT_NE(isPast, game.IsOpen("UsefulHints/PickAxe"));
    }
}

TEST(Gathering, AFistOpensForWhatLiesBeforeIt) {
    Gatherer game;
    const engine::Ref<ResComponentMarker> stones = game.Nodes("Rubble").front();
    game.StandBefore(*stones, 1.6f, 0.3f);
    const int before = game.Has("Stone");
    game.Finger(1).Tap(game.At("UIControll/Action"));
    game.Seconds(2);
    EXPECT_EQ(before + 1, game.Has("Stone"));
}

// Each blow as soon as the last is done, with the tool in his hand all the time.
TEST(Gathering, WhoHoldsTheButtonWorksOn) {
    // InHand tells whether the tool is held from the start. If not, he holds a spear and the tool
    // is only given to him, so it has to be drawn for the work.
    struct Case {
        const char *Node, *Tool, *Button, *Thing;
        bool InHand;
    };
    for (const Case& each : {Case{"DeadTree", "BigAxe", "UIControll/Action", "Log", true},
                             {"Boulder", "PickAxe", "UIControll/Interaction", "Stone", false},
                             {"Rubble", "WoodenSpear", "UIControll/Interaction", "Stone", true}}) {
        SCOPED_TRACE(each.Node);
        Gatherer game;
        game.Hold(each.InHand ? each.Tool : "WoodenSpear");
        if (!each.InHand) game.Give(each.Tool);
        game.StandBefore(*game.Nodes(each.Node).front(), 1.6f, each.Node == std::string("DeadTree") ? 1.2f : 0.4f);
        const int before = game.Has(each.Thing);
        auto finger = game.Finger(1);
        finger.Down(game.At(each.Button));
        game.Seconds(5);
        finger.Up();
        game.Seconds(0.5);
        // One press brings a single blow, so three things in five seconds show that the held
        // button goes on striking.
        EXPECT_GE(game.Has(each.Thing) - before, 3);
    }
}

TEST(Gathering, WhoLetsGoBehindAWindowWorksNoMore) {
    Gatherer game;
    game.Hold("BigAxe");
    game.StandBefore(*game.Nodes("DeadTree").front(), 1.6f, 1.2f);
    auto finger = game.Finger(1);
    finger.Down(game.At("UIControll/Action"));
    game.Seconds(1);
    // The window opens while the finger is still on the button, so the lift happens behind it.
    game.Get<npc::NotesAddSignal>().Fire("Note_Wells", true);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("NotesWindow"); }, 5));
    finger.Up();
    game.Seconds(0.5);
    game.PressBack();
    game.Seconds(1);
    ASSERT_FALSE(game.IsOpen("NotesWindow"));
    // Counted only after the window has closed and a second has passed, so that logs from the
    // blows before it don't matter.
    const int before = game.Has("Log");
    game.Seconds(4);
    EXPECT_EQ(before, game.Has("Log"));
}

// He runs past, and his finger comes a moment after his eyes have left it.
TEST(Gathering, WhoPressesAMomentTooLateStillGetsIt) {
    Gatherer game;
    game.Give("BigAxe");
    auto& keys = game.GetWorld().Get<engine::Keys>();
    for (const auto& [kind, thing] : {std::pair{"DryGrass", "Fiber"}, {"DeadTree", "Log"}}) {
        const ResComponentMarker& node = *game.Nodes(kind).front();
        // Standing before the node shows it to him for half a second; then he is turned to the
        // opposite side for the given number of frames.
        const auto lookAway = [&](int frames) {
            game.StandBefore(node, 1.6f, 0.3f);
            game.Player().ForceRotateTo(game.Player().Position() + engine::Vector3{0, 2, -5});
            game.Frames(frames);
        };
        // After 24 frames the node is no longer offered, while after 9 a press still has to take
        // it. The moment of grace must end somewhere between.
        lookAway(24);
        EXPECT_FALSE(game.Get<actions::HelperRaycast>().GetResComponent()) << kind;
        lookAway(9);
        const int before = game.Has(thing);
        keys.Press("E"), game.Frames(3), keys.Release("E");
        game.Seconds(1.5);
        EXPECT_LT(before, game.Has(thing)) << kind;
    }
}

// What glows at the edge of the picture is taken, but not by who goes to something else.
TEST(Gathering, WhoGoesToACrateTakesNothingAside) {
    Gatherer game;
    engine::SceneObject& crate = game.At("Things/Crate1");
    const engine::Vector3 goal = crate.GetTransform().Position();
    engine::Transform& grass = game.Nodes("DryGrass").front()->GetTransform();
    for (const bool isThere : {true, false}) {
        crate.SetActive(isThere);
        game.Player().SetPosition(goal + engine::Vector3{0, 1.2f, -5});
        game.Player().ForceRotateTo(goal + engine::Vector3::Up());
        game.Seconds(0.5);
        // The grass lies 1.6 aside and 1.7 ahead, about 43 degrees off his view, while the crate
        // is straight ahead at 5.
        grass.SetPosition(game.Player().Position() + engine::Vector3{1.6f, -0.9f, 1.7f});
        game.Seconds(0.5);
        const int before = game.Has("Fiber");
        game.PressKey("E");
        game.Seconds(1.5);
        // With the crate there the fibre must stay the same; with the crate switched off the same
        // press has to take the grass.
        EXPECT_EQ(isThere, before == game.Has("Fiber"));
    }
}

// He looks over it, and grass or stones lie about.
TEST(Gathering, TheRockBeforeHimComesBeforeWhatLiesAbout) {
    Gatherer game;
    game.Hold("WoodenSpear");
    game.Give("PickAxe");
    const engine::Ref<ResComponentMarker> rock = game.Nodes("Boulder").front();
    // He will stand 1.9 before the rock, so this rubble ends up 2.4 to his side and slightly
    // behind him.
    game.Nodes("Rubble").front()->GetTransform().SetPosition(rock->GetTransform().Position() +
                                                             engine::Vector3{2.4f, 0, -2.2f});
    // Aims 2.2 up, so that he looks over the rock and not at its middle.
    game.StandBefore(*rock, 1.9f, 2.2f), game.Seconds(1);
    const int blows = rock->BlowCount;
    game.PressKey("E"), game.Seconds(2);
    EXPECT_LT(rock->BlowCount, blows);
}

TEST(Gathering, ACrateAtTheEdgeOfThePictureOpens) {
    Gatherer game;
    engine::Transform& crate = game.At("Things/Crate1").GetTransform();
    // Taken before the crate is moved: he stands where it gives him a free view ahead, and the
    // crate then comes 1.6 to his side and 1.7 before him.
    const engine::Vector3 there = crate.Position() + engine::Vector3{0, 0, -5};
    game.Player().SetPosition(there + engine::Vector3{0, 1.2f, 0});
    game.Player().ForceRotateTo(there + engine::Vector3{0, 1, 5});
    crate.SetPosition(there + engine::Vector3{1.6f, 0, 1.7f});
    game.Seconds(0.5);
    game.PressKey("E");
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("DropContainer"));
}

TEST(Gathering, ACactusWithoutFruitAsksForNoHand) {
    Gatherer game;
    ResComponentMarker& cactus = *game.Nodes("PricklyPear").front();
    // Steps up to the cactus anew each time, so the answer doesn't depend on what the last press
    // did to his view.
    const auto isOffered = [&] {
        game.StandBefore(cactus, 1.6f, 0.8f);
        return game.Get<actions::HelperRaycast>().GetResComponent() == &cactus;
    };
    for (int i = 0; i < 3; ++i) {
        EXPECT_TRUE(isOffered()) << i;
        game.Press(1.6);
    }
    EXPECT_EQ(0, cactus.BlowCount);
    // The cactus itself still stands after its three blows, but with nothing left on it the ray
    // must not offer it.
    EXPECT_FALSE(isOffered());
}

TEST(Gathering, HeTakesWhatHeStandsAmid) {
    Gatherer game;
    const std::vector<ResComponentMarker*> pears = game.Nodes("PricklyPear");
    for (const std::string press : {"E", "G", "Tap"}) {  // G fetches the nearest: here it lies under his eyes
        // Each way of asking gets a pear of its own: E the first, G the second and Tap the third.
        // at() throws if there are fewer than three.
        const engine::Ref<ResComponentMarker> pear = pears.at(press.size() > 1 ? 2 : press == "G");
        game.StandBefore(*pear, 0.1f, 1.2f);
        // Makes sure that he really stands within the bounds of the collider, which is the case to
        // be tried here.
        ASSERT_TRUE(pear->Object().GetBelow<engine::Collider>()->Bounds().Contains(game.Player().Position()));
        const int blows = pear->BlowCount;
        // The tap lands a little beside the middle of his view. The cast to void gives both arms
        // of the choice the same type.
        press == "Tap" ? game.Finger().Tap(engine::Vector2{700, 360}) : void(game.PressKey(press));
        game.Seconds(1.5);
        EXPECT_EQ(blows - 1, pear->BlowCount) << press;
    }

    // But he looks at a crate.
    engine::SceneObject& crate = game.At("Things/Crate1");
    // He still stands amid the last pear, so the crate he looks at has to come before what
    // surrounds him.
    crate.GetTransform().SetPosition(game.Player().Position() + engine::Vector3{0, -1, 2});
    game.Player().ForceRotateTo(crate.GetTransform().Position() + engine::Vector3::Up() * 0.2f), game.Seconds(0.5);
    game.PressKey("E"), game.Seconds(1);
    game.Screenshot("gathering-crate-aside2");
    EXPECT_TRUE(game.IsOpen("DropContainer"));
}

// Each kind whole, struck and spent, side by side.
TEST(Gathering, EachKindIsKnownAndEndsInItsOwnWay) {
    Gatherer game;
    const engine::Vector3 middle = game.At("RecallPoint").GetTransform().Position() + engine::Vector3{0, 0, -12};
    const auto& rows = game.Get<loot::GardenbedObjectsData>().Res;
    // Goes through the table five kinds at a time; the last row may be shorter.
    for (std::size_t first = 0; first < rows.size(); first += 5) {
        engine::SceneObject& row = game.GetWorld().Make("Row");
        std::vector<ResComponentMarker*> nodes;
        for (std::size_t i = first; i < std::min(first + 5, rows.size()); ++i) {
            const auto original =
                game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Nodes/" + rows[i].Uid);
            ASSERT_TRUE(original) << rows[i].Uid;
            // Five in a row stand at -6, -3, 0, 3 and 6. Each row is also shifted a little along
            // z, the second by 5 x 0.02 = 0.1, so that no node stands on the spot of an earlier
            // one, under which spent nodes are remembered.
            engine::SceneObject& node = engine::Instantiate(
                original->Object(),
                {.Parent = &row,
                 .Position = middle + engine::Vector3{float(i - first) * 3 - 6, -0.9f, float(first) * 0.02f}});
            nodes.push_back(node.Get<ResComponentMarker>());
        }
        game.Get<loot::MapLocationResourcesManager>().CreateResources("Loc_Start", nodes);
        game.Player().SetPosition(middle + engine::Vector3{0, 1.5f, -7});
        game.Player().ForceRotateTo(middle);
        game.Seconds(0.5);
        const std::string name = "gathering-kinds-" + std::to_string(first / 5);
        game.Screenshot(name + "-whole");
        // The first pass leaves half of the blows, rounded down: 4 goes to 2 and 5 goes to 2. A
        // kind with a single blow is spent in the first pass already, and the second does nothing
        // to it.
        for (const bool toTheEnd : {false, true}) {
            for (ResComponentMarker* node : nodes)
                for (int left = toTheEnd ? 0 : node->BlowCount / 2; node->BlowCount > left;) {
                    const int blows = node->BlowCount;
                    // Emptied before each blow, so that what falls has room however much a kind
                    // yields.
                    game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().Clear(true);
                    // Sends the blow straight to the node, so neither aim nor tool plays a part.
                    game.Get<loot::AbstractResHit>().Fire(*node, 1);
                    // Also ends the test when a blow doesn't count, as the loop around it would
                    // otherwise run on without end.
                    ASSERT_EQ(blows - 1, node->BlowCount) << node->Uid;
                }
            game.Seconds(1.3);
            game.Screenshot(name + (toTheEnd ? "-spent" : "-struck"));
        }
        // The nodes are children of the row and go with it, which clears the place for the next
        // five.
        row.Destroy();
        game.Seconds(0.1);
    }
}

TEST(Gathering, APlaceGrowsTheSameInEachVisit) {  // what is spent is remembered by its spot
    Gatherer game;
    // Describes what grows as a set of kind and spot, so two visits can be compared whatever order
    // the nodes are found in.
    const auto grown = [&] {
        std::set<std::string> all;
        for (const auto* each : game.At("OnFoot").GetAllBelow<ResComponentMarker>())
            all.insert(each->Uid + " " + loot::DropGeneratorSaver::GetComponentUnique(each->Object()));
        return all;
    };
    const auto spots = [&](const char* place) { return game.GoDown(place), grown(); };
    const auto start = spots("Loc_Start"), other = spots("Loc_Resources");
    app::PlayerJson night;
    night.CurrentWorldTime = 47.5f * 60;
    // Moves the time on before the second visits, so what grows in a place must not depend on the
    // hour.
    game.Get<world::WorldTimeManager>().SetTime(night);
    game.Seconds(7);
    EXPECT_EQ(start, spots("Loc_Start"));
    EXPECT_EQ(other, spots("Loc_Resources"));

    game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Marlow", false);
    game.Seconds(6);  // meanwhile rocks turn in the air above it
    const auto town = spots("Loc_Marlow");
    // The town is compared across a restart, not by going there again, so its growth must come out
    // the same after loading.
    game.Restart();
    EXPECT_EQ(town, grown());
}

TEST(Gathering, ABladeCutsATumbleweed) {
    Gatherer game;
    game.Hold("BoneKnife");
    // Held by a Ref, which turns false when the object is gone; that is what the last check asks.
    engine::Ref<engine::SceneObject> weed = &game.At("Things/Weed1");
    // Kinematic, so that the weed stays where it is while he gets ready to strike.
    weed->Get<engine::Body>()->SetKinematic(true);
    game.StandBefore(*weed->Get<engine::Body>(), 1.1f, 0);
    game.Screenshot("gathering-weed");
    game.Finger(1).Tap(game.At("UIControll/Action"));
    // Short enough to show the cut in the picture while it happens; the weed has to be gone half a
    // second later.
    game.Seconds(0.35);
    game.Screenshot("gathering-weed-cut");
    game.Seconds(0.5);
    EXPECT_FALSE(weed);
}
