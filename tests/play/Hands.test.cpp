// What the player's hands do, by touches alone: build/play/hands-*.png.

#include "engine/animation/Figure.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/shapes/Shape.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/actions/effects/MeshColliderDecals.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/app/save/PlayerManager.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/MarkerIconName.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/map/IPickablePool.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

// Path of the button that offers what he can do just now. Offers asks whether it is shown and the
// tests tap it by the same path, so both mean one object.
constexpr const char* Interaction = "UIControll/Interaction";

// A yard with a few things to take, and the player before them.
struct Garden : Yard, engine::Trackable {
    // One entry for a node's hit, as uid and amount, in the order in which they came. A pick by
    // hand and a blow of an axe both add one, so the size counts finished actions. Loops clear it
    // before they count anew.
    std::vector<std::pair<std::string, int>> taken;

    // The listener keeps a pointer to this garden, so a garden has to stay where it was made: a
    // copy or a move would leave the hits going to the old one.
    Garden() {
        game.Get<loot::AbstractResHit>().Listen(
            this, [this](loot::AbstractResComponentMarker& node, int amount) { taken.emplace_back(node.Uid, amount); });
    }
    // The place is counted from the fixed point {300, Height, 300} along the axes of the world,
    // not from where the player stands or looks: ahead {0, 0, 1.4} gives z 301.4 even after he has
    // been put elsewhere. The shape goes on before the layer is set, so that the layer reaches
    // what the shape brought with it.
    engine::SceneObject& Thing(const char* name, const char* shape, const char* layer, engine::Vector3 ahead) {
        engine::SceneObject& thing = game.GetWorld().Make(name);
        thing.GetTransform().SetPosition(engine::Vector3{300, Height, 300} + ahead);
        engine::Shape::Get(shape)->PutOn(thing);
        thing.SetLayerBelow(engine::Layers::Number(layer));
        return thing;
    }
    // Without a group the thing is one for bare hands; with one it becomes a target for that kind
    // of tool. The marker carries the uid and the list of fitting tools in both cases, and it is
    // what the tests aim at.
    loot::ResComponentMarker& Node(const char* uid, const char* shape, engine::Vector3 ahead,
                                   std::vector<std::string> tools = {}, items::ThingGroup group = {}) {
        engine::SceneObject& thing = Thing(uid, shape, "ResOnIsland", ahead);
        auto& marker = thing.Add<loot::ResComponentMarker>();
        marker.Uid = uid, marker.Tools = std::move(tools);
        // A thing stands in one pool or the other, not in both. What is taken by hand goes into
        // the pickable pool as a marker; what needs a tool goes into the tool pool through a
        // ToolTarget that points back to the marker.
        if (group == items::ThingGroup::Ordinary) {
            game.Get<worldmap::IPickablePool>().Add(marker);
        } else {
            // The target holds the address of a marker on the same object, and gets its type and
            // its marker before it enters the pool, so whoever finds it there finds it complete.
            auto& target = thing.Add<ToolTarget>();
            target.SetToolType(group);
            target.SetResComponentMarker(&marker);
            game.Get<worldmap::IToolTargetPool>().Add(target);
        }
        return marker;
    }
    // Cell 0 is what UIControll/Action strikes with, cell 1 what UIControll/QuickAction brings
    // forward or uses up. The storage is asked for at each call, so this also works after the game
    // was killed and started again.
    items::IStorage& Belt() { return game.Get<items::PlayerBackpacksManager>().GetBeltStorage(); }
    // Writes straight into the cell, so whatever lay there is gone and does not go back to the
    // backpack. Tests use that to exchange one tool for another without a swap.
    void Hold(int cell, const char* item, int durability = 0) {
        Belt().At(cell).Set(game.Get<items::Items>().Get(item), 1, durability);
        // The storage is told after the cell has changed, so that listeners read the new thing.
        // The second that follows gives the arms time to draw it before a test presses anything.
        Belt().Fire();
        game.Seconds(1);
    }
    // Aims at a point above the thing's own position, which for things made here is on the ground:
    // 0.1 for a low bush, 1.1 for the trunk of a tree. The short wait lets the offer follow the
    // new look.
    void LookAt(const engine::Component& thing, float up = 0.3f) {
        Body().ForceRotateTo(thing.GetTransform().Position() + engine::Vector3::Up() * up);
        game.Seconds(0.3);
    }
    // The button has to be in the scene even while it is hidden, for the result of Find is used
    // without a question.
    bool Offers() { return game.Find(Interaction)->ActiveInScene(); }
    // The time runs after the tap, so it decides where the next tap falls: 0.05 puts it within the
    // same movement, the usual 1.2 is meant to see a take or a blow through.
    void Press(const char* button, double seconds = 1.2) {
        game.Finger(1).Tap(game.At(button));
        game.Seconds(seconds);
    }
};

}  // namespace

// One bush serves for the whole test: it stays after a take and can be taken again. The parts
// differ in how far off he stands and where he looks.
TEST(Hands, TakeWhatLiesThere) {
    Garden garden;
    loot::ResComponentMarker& bush = garden.Node("Branches", "Resources/Brushwood", {0, 0, 1.4f});
    garden.LookAt(bush, 0.1f);
    ASSERT_TRUE(garden.Offers());
    garden.game.Screenshot("hands-take");
    garden.game.Finger(1).Tap(garden.game.At(Interaction));
    // The tap is made by hand here, since Press would run past the moment of the picture. 0.35
    // seconds show the hand on its way, and one more second lets the take end before it is
    // counted.
    garden.game.Seconds(0.35);
    garden.game.Screenshot("hands-taking");
    garden.game.Seconds(1);
    ASSERT_EQ(1u, garden.taken.size());
    EXPECT_EQ("Branches", garden.taken[0].first);

    // He goes up to what lies a step too far off.
    garden.Put({300, Yard::Eyes, 298.9f});
    // The bush is at z 301.4, so from 298.9 it is 2.5 away instead of the former 1.4. The three
    // seconds after the tap hold the steps towards it as well as the take.
    garden.LookAt(bush, 0.1f);
    ASSERT_TRUE(garden.Offers());
    garden.Press(Interaction, 3);
    EXPECT_EQ(2u, garden.taken.size());
    // The bush is still offered, so there is an activity to ask, but it must no longer be in use.
    // One that hung on after the walk would block the next tap.
    EXPECT_FALSE(garden.game.Get<ActivityController>().InteractionActivity().Get()->IsUse());

    // From afar he walks up to it, wherever he looks.
    garden.Put({300, Yard::Eyes, 296});
    // He looks along x while the bush lies 5.4 off along z, at a right angle to his view. The
    // offer must therefore come from nearness and not from the look, and he gets six seconds for
    // the longer way.
    garden.Body().ForceRotateTo({310, Yard::Eyes, 296});
    garden.game.Seconds(0.5);
    ASSERT_TRUE(garden.Offers());
    garden.Press(Interaction, 6);
    EXPECT_EQ(3u, garden.taken.size());

    // However fast he taps, one thing follows the other.
    garden.Put({300, Yard::Eyes, 300});
    // First he looks at the bush, then with his back to it at z 290. The list is cleared after the
    // half second, so that a late take from the first round is not counted in the second.
    for (const bool looks : {true, false}) {
        garden.Body().ForceRotateTo({300, looks ? Yard::Height + 0.1f : Yard::Eyes, looks ? 301.4f : 290});
        garden.game.Seconds(0.5);
        garden.taken.clear();
        // Nine taps 0.2 apart last 1.8 seconds, shorter than nine takes. Taps that fall into a
        // running take may be lost, but they must not start it over, or fewer than three would be
        // finished.
        for (int i = 0; i < 9; ++i) garden.Press(Interaction, 0.2);
        EXPECT_LE(3u, garden.taken.size()) << looks;
    }
}

// At once he turns away and strikes, or changes his tool.
TEST(Hands, HoldWhatTheyAreTaking) {
    Garden garden;
    loot::ResComponentMarker& bush = garden.Node("Branches", "Resources/Brushwood", {0, 0, 1.4f});
    garden.Hold(1, "BoneKnife");
    // The bare Action comes first and QuickAction last, because the latter moves the knife from
    // cell 1 to cell 0, which is checked after the loop.
    for (const char* next : {"UIControll/Action", "UIControll/QuickAction"}) {
        garden.LookAt(bush, 0.1f);
        garden.taken.clear();
        // After 0.05 seconds the take has begun and is not done. He turns his back to the bush,
        // six frames go by, and then the other button is pressed. Exactly one hit must come of it:
        // the take is neither dropped nor done twice.
        garden.Press(Interaction, 0.05);
        garden.Body().ForceRotateTo({300, Yard::Eyes, 290});
        garden.game.Frames(6);
        garden.Press(next, 2);
        EXPECT_EQ(1u, garden.taken.size()) << next;
    }
    EXPECT_TRUE(garden.Belt().At(0).Contains("BoneKnife"));
}

// Three taps come faster than the hands can follow: take, change to the knife, strike. They have
// to be worked off in that order, so the blow is struck with the knife and not with the spear that
// was in his hand when he began.
TEST(Hands, StrikeWithTheToolThatHePressedFor) {
    Garden garden;
    loot::ResComponentMarker& bush = garden.Node("Branches", "Resources/Brushwood", {0, 0, 1.4f});
    garden.Hold(0, "WoodenSpear"), garden.Hold(1, "BoneKnife");
    garden.LookAt(bush, 0.1f);
    garden.Press(Interaction, 0.1);  // his hand closes on it
    garden.Press("UIControll/QuickAction", 0.05);
    // No time passes after this tap, so that the wait below sees the blow from its very first
    // frame.
    garden.Press("UIControll/Action", 0);
    const auto strikes = [&]() -> bool { return garden.game.Get<ActivityController>().GetUses()[0]; };
    // The wait ends as soon as the first slot is in use. The name of the tool is thus read while
    // he strikes, and the single hit is the bush that he took before.
    ASSERT_TRUE(garden.game.Until(strikes, 2));
    EXPECT_EQ("BoneKnife", garden.game.Get<ArmsDrawer>().CurrentName());
    EXPECT_EQ(1u, garden.taken.size());
}

TEST(Hands, FellATreeUntilTheAxeBreaks) {
    Garden garden;
    loot::ResComponentMarker& tree =
        garden.Node("Tree", "Land/DeadTree", {0, 0, 1.6f}, {"BigAxe", "BigAxe2"}, items::ThingGroup::Axe);
    garden.LookAt(tree, 1.1f);
    // A tree is not offered to someone without an axe, unlike ore, which is offered and then tells
    // him what he lacks.
    EXPECT_FALSE(garden.Offers()) << "without an axe";

    // The axe has three blows left, and the count of hits further down rests on this number.
    garden.Hold(0, "BigAxe", 3);
    ASSERT_TRUE(garden.Offers());
    garden.game.Screenshot("hands-axe");
    garden.game.Finger(1).Tap(garden.game.At(Interaction));
    garden.game.Seconds(0.55);
    garden.game.Screenshot("hands-chop");
    // This tap comes 0.55 seconds after the first, while the axe is still swinging, and must not
    // count: 1.55 seconds after the first tap there is one hit.
    garden.Press(Interaction, 1);
    EXPECT_EQ(1u, garden.taken.size()) << "one swing at a time";
    garden.Press(Interaction);
    garden.Press(Interaction);
    // Of these three presses two strike and one finds nothing to strike with: 1 + 2 = 3 hits, as
    // many as the axe had left. The hand is empty afterwards.
    garden.Press(Interaction);
    EXPECT_EQ(3u, garden.taken.size());
    EXPECT_FALSE(garden.game.Get<ArmsDrawer>().Current()) << "it broke";

    // An axe from the backpack is in the hand for the harvest alone.
    garden.Belt().At(0).Reset(), garden.Belt().Fire();
    // The belt is empty now, so the only axe is in the backpack. It is drawn by the button itself
    // and stays in his hand as long as he is before the tree.
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("BigAxe");
    garden.game.Seconds(0.5);
    garden.Press(Interaction);
    EXPECT_EQ(4u, garden.taken.size());
    EXPECT_EQ("BigAxe", garden.game.Get<ArmsDrawer>().CurrentName());
    // The branches lie three to the side and need no tool. When he turns from the tree they become
    // what is offered, and with the harvest over the borrowed axe has to leave his hand.
    garden.Node("Branches", "Resources/Brushwood", {3, 0, 0});
    garden.Body().ForceRotateTo({300, Yard::Eyes, 290});
    garden.game.Seconds(1);
    EXPECT_TRUE(garden.Offers()) << "what lies near";
    EXPECT_FALSE(garden.game.Get<ArmsDrawer>().Current());
}

// The axe comes out of the backpack, and meanwhile the magazine is full.
TEST(Hands, FellATreeWhileTheGunIsReloaded) {
    Garden garden;
    loot::ResComponentMarker& tree =
        garden.Node("Tree", "Land/DeadTree", {0, 0, 1.6f}, {"BigAxe"}, items::ThingGroup::Axe);
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("BigAxe");
    garden.Hold(0, "Pistol");
    garden.LookAt(tree, 1.1f);
    // One round is left, so a single shot empties the magazine: 1 - 1 = 0. The reload that follows
    // has to go on while the button puts the axe in place of the pistol, and ends at 6 together
    // with one hit on the tree.
    garden.Belt().At(0).Ammo = 1;
    garden.Press("UIControll/Action", 1.8);
    EXPECT_EQ(0, garden.Belt().At(0).Ammo);
    garden.Press(Interaction, 1.5);
    EXPECT_EQ(6, garden.Belt().At(0).Ammo);
    EXPECT_EQ(1u, garden.taken.size());
}

TEST(Hands, MineOreAndTellWhatLacks) {
    Garden garden;
    loot::ResComponentMarker& rock =
        garden.Node("Ore", "Resources/CopperOre", {0, 0, 1.6f}, {"PickAxe"}, items::ThingGroup::Pickaxe);
    garden.LookAt(rock);
    // The ore is offered although he has no pickaxe. The press then takes nothing.
    ASSERT_TRUE(garden.Offers());
    garden.Press(Interaction, 0.5);
    garden.game.Screenshot("hands-no-pickaxe");
    EXPECT_TRUE(garden.taken.empty());
    // Listening begins after the first press, so what that press told him is not among the alerts
    // counted from here on.
    const auto alerts = garden.game.Hear<ui::AlertsShow>();
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("PickAxe");
    garden.Hold(0, "BigAxe");
    // A blow with the axe does not reach for the pickaxe in the backpack; it tells him which tool
    // is wanted. Only the interaction button fetches a tool by itself.
    garden.Press("UIControll/Action", 1);
    ASSERT_EQ(1u, alerts->size()) << "the right tool lies in his backpack";
    EXPECT_EQ("WantsAPickaxe", std::get<0>(alerts->at(0)));
    garden.Hold(0, "PickAxe");
    garden.Press(Interaction, 0.6);
    garden.game.Screenshot("hands-mine");
    garden.game.Seconds(1);
    EXPECT_EQ(1u, garden.taken.size());

    // What the button has taken out of the backpack works on by a blow.
    garden.Hold(0, "BigAxe");
    // The axe is in the belt again, and the button draws the pickaxe from the backpack for this
    // hit.
    garden.Press(Interaction, 2);
    EXPECT_EQ(2u, garden.taken.size());
    // The same Action that brought an alert before now mines, since the pickaxe is still in his
    // hand. The count of alerts staying at one shows that the axe was not used.
    garden.Press("UIControll/Action", 2);
    EXPECT_EQ(3u, garden.taken.size());
    EXPECT_EQ(1u, alerts->size());
}

TEST(Hands, MineTheRockThatHeStandsBefore) {
    Garden garden;
    garden.Node("Ore", "Resources/CopperOre", {0.4f, 0, 1.6f}, {"PickAxe"}, items::ThingGroup::Pickaxe);
    // The look rises by 1 over a way of 10, about six degrees, and the rock lies a little to the
    // side. No ray from his eyes meets it, so he can be offered it for standing before it alone.
    garden.Body().ForceRotateTo({300, Yard::Eyes + 1, 310});  // over it
    garden.game.Seconds(0.5);
    const auto alerts = garden.game.Hear<ui::AlertsShow>();
    garden.Press(Interaction);
    EXPECT_EQ(1u, alerts->size()) << "he has no pickaxe, and is told so";
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("PickAxe");
    // He does not move or turn. The half second is for the offer to take note of the new pickaxe.
    garden.game.Seconds(0.5);
    ASSERT_TRUE(garden.Offers());
    garden.Press(Interaction, 2);
    EXPECT_EQ(1u, garden.taken.size());
    garden.Body().ForceRotateTo({300, Yard::Eyes, 290});
    garden.game.Seconds(0.5);
    EXPECT_FALSE(garden.Offers()) << "it is behind him";
}

// The salt is 1.2 behind him and the ore 2 before him, and both want the same tool. Choosing by
// distance alone would pick the salt, so the direction of his look has to count too.
TEST(Hands, MineNotTheNearerRockBehindHim) {
    Garden garden;
    loot::ResComponentMarker& ore =
        garden.Node("Ore", "Resources/CopperOre", {0, 0, 2}, {"PickAxe"}, items::ThingGroup::Pickaxe);
    garden.Node("Salt", "Resources/Salt", {0, 0, -1.2f}, {"PickAxe"}, items::ThingGroup::Pickaxe);
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("PickAxe");
    // At 0.1 he looks at the foot of the ore, at 2.5 above it. The first is a thing under his
    // eyes, the second a thing that he merely stands before, and both must lead to the ore.
    for (const float over : {0.1f, 2.5f}) {
        garden.taken.clear();
        garden.LookAt(ore, over);
        ASSERT_TRUE(garden.Offers()) << over;
        garden.Press(Interaction, 2);
        ASSERT_EQ(1u, garden.taken.size()) << over;
        EXPECT_EQ("Ore", garden.taken[0].first) << over;
    }
}

// The counterpart for a tree of the rock that he looks over: nothing is offered until an axe is in
// the backpack, and then it is offered without another look.
TEST(Hands, FellTheTreeThatHeStandsBefore) {
    Garden garden;
    garden.Node("DeadTree", "Resources/Log", {0.5f, 0, 1.6f}, {"BigAxe"}, items::ThingGroup::Axe);
    garden.Body().ForceRotateTo({300, Yard::Eyes + 1, 310});  // past it
    garden.game.Seconds(0.5);
    EXPECT_FALSE(garden.Offers()) << "he has no axe";
    garden.game.Get<items::PlayerBackpacksManager>().GetBackpack().Put("BigAxe");
    garden.game.Seconds(0.5);
    ASSERT_TRUE(garden.Offers());
    garden.Press(Interaction, 2);
    EXPECT_EQ(1u, garden.taken.size());
}

// A plant beside him would be taken first, but for that his bag is too full.
TEST(Hands, MineWhatTheyCanWithAFullBag) {
    Garden garden;
    // The backpack is filled before the pickaxe is given, which Hold writes into the belt, so the
    // full bag does not stand in its way.
    garden.game.FillBackpack();
    loot::ResComponentMarker& rock =
        garden.Node("Boulder", "Resources/CopperOre", {0.4f, 0, 1.6f}, {"PickAxe"}, items::ThingGroup::Pickaxe);
    garden.Node("DryGrass", "Resources/Brushwood", {-1.5f, 0, -1});
    garden.Hold(0, "PickAxe");
    garden.Body().ForceRotateTo({300, Yard::Eyes + 1, 310});  // over the rock
    garden.game.Seconds(0.5);
    // He can put away neither plant nor ore, but a plant that finds no room must not hold the
    // button. The blow falls on the rock, and the hit is reported although the bag is full.
    garden.Press(Interaction, 2);
    ASSERT_EQ(1u, garden.taken.size());
    EXPECT_EQ(rock.Uid, garden.taken[0].first);
}

TEST(Hands, FindInAHeapWhatTheirBagHasRoomFor) {
    Garden garden;
    garden.game.FillBackpack();
    // One cell is emptied and gets a single piece of brushwood. That leaves room for more of the
    // same and for nothing else, so whatever the heap gives has to be chosen by what still fits.
    items::Cell& cell = garden.game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0);
    cell.Reset(), cell.Put(*garden.game.Get<items::Items>().Get("Brushwood"), 1);
    loot::ResComponentMarker& pile = garden.Node("DriftPile", "Resources/Brushwood", {0, 0, 1.4f});
    // Nine blows are more than the eight struck below, so the heap is not used up within the loop.
    pile.BlowCount = 9;
    const int before = garden.game.Has("Brushwood");
    // The hits are fired straight at the signal, without hands or walking. Each must bring one
    // piece of brushwood: had one of them yielded something without room, the sum would fall short
    // of before + 8.
    for (int i = 0; i < 8; ++i) garden.game.Get<loot::AbstractResHit>().Fire(pile, 1);
    EXPECT_EQ(before + 8, garden.game.Has("Brushwood")) << "and none of its logs";
}

TEST(Hands, TakeFromTheHeapThatHeStandsBefore) {
    Garden garden;
    garden.Node("Rubble", "Resources/Brushwood", {0.4f, 0, 1.6f});
    garden.Node("Rubble", "Resources/Brushwood", {0, 0, -1});
    // Asks for the mark within the button and not for the button itself, which is also shown for
    // things near him that he does not face.
    const auto isUnderHisEyes = [&] { return garden.game.IsOpen("UIControll/Interaction/Aimed"); };
    garden.Body().ForceRotateTo({300, Yard::Eyes + 1, 310});  // over it
    garden.game.Seconds(0.5);
    ASSERT_TRUE(isUnderHisEyes()) << "as the key E wants it";
    // Kept to show that the take leaves his view where it was, within one degree, though the heap
    // lies below his line of sight.
    const float before = garden.Body().PitchValue();
    garden.Press(Interaction, 2);
    EXPECT_EQ(1u, garden.taken.size());
    EXPECT_NEAR(before, garden.Body().PitchValue(), 1);

    // His eyes have just left a crate: he means that.
    int opened = 0;
    garden.game.Get<app::OnPickupDropContainer>().Listen(&garden, [&](loot::DropContainerComponent&) { ++opened; });
    auto& crate = garden.Thing("Crate", "Props/Chest", "DropContainer", {0, 0, 4}).Add<loot::DropContainerComponent>();
    garden.LookAt(crate);
    // Four frames after his eyes left the crate it still counts as meant, so the press opens it
    // and does not take the heap, which is much nearer. After a longer wait this would no longer
    // be a glance just gone.
    garden.Body().ForceRotateTo({300, Yard::Eyes + 1, 310}), garden.game.Frames(4);
    garden.Press(Interaction);
    EXPECT_EQ(1, opened);

    // He looks along x now, with one heap on either side of him along z. The second lets the
    // memory of his last look run out as well.
    garden.Body().ForceRotateTo({310, Yard::Eyes, 300});
    garden.game.Seconds(1);
    EXPECT_FALSE(isUnderHisEyes()) << "they lie beside him";
}

TEST(Hands, TakeWhatNoToolTakes) {
    Garden garden;
    garden.LookAt(garden.Node("Driftwood", "Resources/Brushwood", {0, 0, 1.4f}), 0.1f);
    // The axe is no help with driftwood, which has no list of tools. A blow brings an alert that
    // names the hands, and the interaction button then takes it with the axe still in the belt.
    garden.Hold(0, "BigAxe");
    const auto alerts = garden.game.Hear<ui::AlertsShow>();
    garden.Press("UIControll/Action", 1);
    garden.game.Screenshot("hands-wanted");
    ASSERT_EQ(1u, alerts->size());
    EXPECT_EQ("WantsHands", std::get<0>(alerts->at(0)));
    garden.Press(Interaction, 1.5);
    EXPECT_EQ(1u, garden.taken.size());
}

TEST(Hands, SwapAndHealByTheQuickSlot) {
    Garden garden;
    garden.Hold(0, "BigAxe"), garden.Hold(1, "WoodenSpear");
    // The two cells change places, and the mark of the chosen one stays with cell 1, whose button
    // was pressed, rather than going along with the spear.
    garden.Press("UIControll/QuickAction");
    EXPECT_TRUE(garden.Belt().At(0).Contains("WoodenSpear"));
    EXPECT_TRUE(garden.Belt().At(1).Contains("BigAxe"));
    EXPECT_TRUE(garden.Belt().At(1).Selected) << "the pocket whose button was pressed";
    garden.game.Screenshot("hands-swapped");
    // This writes over the axe in cell 1. A bandage is used on the spot and not swapped into the
    // hand, so cell 1 ends up empty and cell 0 keeps its spear.
    garden.Hold(1, "Bandage");
    garden.Press("UIControll/QuickAction");
    EXPECT_FALSE(garden.Belt().At(1).Thing) << "used up";
    EXPECT_TRUE(garden.Belt().At(0).Contains("WoodenSpear"));

    // The last one is used when his blow has landed, and he presses once more.
    garden.Hold(1, "Bandage");
    garden.Press("UIControll/Action", 0.05);
    // The tap falls 0.05 seconds into the blow, so it has to be remembered until the blow is over.
    // 1.1 seconds are enough for both.
    garden.Press("UIControll/QuickAction", 1.1);
    EXPECT_FALSE(garden.Belt().At(1).Thing);
    // The pocket is empty by now. Pressed so soon after its last bandage, its button must not open
    // the backpack.
    garden.Press("UIControll/QuickAction");
    EXPECT_FALSE(garden.game.IsOpen("Backpack/Main"));
}

TEST(Hands, OpenChestsAndDoorsByButtonAndByTap) {
    Garden garden;
    int opened = 0, doors = 0;
    garden.game.Get<app::OnPickupDropContainer>().Listen(&garden, [&](loot::DropContainerComponent&) { ++opened; });
    garden.game.Get<world::WorldDoorClick>().Listen(&garden, [&](world::WorldDoorComponent&) { ++doors; });
    auto& chest =
        garden.Thing("Chest", "Props/Chest", "DropContainer", {0, 0, 1.2f}).Add<loot::DropContainerComponent>();
    garden.LookAt(chest);
    ASSERT_TRUE(garden.Offers());
    garden.game.Screenshot("hands-chest");
    garden.Press(Interaction);
    EXPECT_EQ(1, opened);
    // LookAt has turned him to the chest, so it lies under the middle of the screen. The tap there
    // goes to the thing itself and not to the button, and has to raise the same signal.
    garden.game.Finger(1).Tap(engine::Vector2{640, 360});
    garden.game.Seconds(0.5);
    EXPECT_EQ(2, opened) << "a tap on it";

    auto& door = garden.Thing("Door", "Props/Barrel", "WorldDoor", {2, 0, 0}).Add<world::WorldDoorComponent>();
    garden.LookAt(door);
    garden.Press(Interaction);
    EXPECT_EQ(1, doors);
    // Ten pixels left of the middle and with finger 0, where a touch could also be the start of a
    // walk. A short tap there must still reach the door.
    garden.game.Finger(0).Tap(engine::Vector2{630, 360});
    garden.game.Seconds(0.5);
    EXPECT_EQ(2, doors) << "on the stick's half";
}

// Whoever runs up to a thing ends before it, and looks over it.
TEST(Hands, TakeWhatLiesAtHisFeet) {
    Garden garden;
    int opened = 0;
    garden.game.Get<app::OnPickupDropContainer>().Listen(&garden, [&](loot::DropContainerComponent&) { ++opened; });
    garden.Thing("Crate", "Props/Chest", "DropContainer", {0, 0, 1}).Add<loot::DropContainerComponent>();
    // He looks level over the crate, which stands one step before him. It is offered for its place
    // at his feet and not for being under his eyes.
    garden.Body().ForceRotateTo({300, Yard::Eyes, 310});
    garden.game.Seconds(0.5);
    garden.Press(Interaction);
    EXPECT_EQ(1, opened);
    garden.Body().ForceRotateTo({300, Yard::Eyes, 290});
    garden.game.Seconds(0.5);
    EXPECT_FALSE(garden.Offers()) << "it is behind him";

    // He has turned round, so minus z is now before him and the crate behind. The things that
    // follow are laid on this side.
    engine::SceneObject& gear = garden.Thing("Gear", "Resources/Canister", "ResOnIsland", {0, 0, -1});
    gear.Add<loot::FreeResComponentMarker>().Uid = "FreeRes_EngineSteamGear";
    gear.Add<loot::MarkerIconName>().SetType(loot::MarkerIconNameType::EmptyHand);
    world::RecallManager::OnSurface = true;
    garden.game.Seconds(0.5);
    const float before = garden.Body().PitchValue();
    garden.Press(Interaction, 3);
    ASSERT_EQ(1u, garden.taken.size());
    EXPECT_EQ("FreeRes_EngineSteamGear", garden.taken[0].first);
    // The gear lies low, yet his pitch is the same within one degree after he has taken it.
    EXPECT_NEAR(before, garden.Body().PitchValue(), 1) << "he looks on";

    // The gear goes first, so that the skull is the one thing before him and the press cannot mean
    // anything else.
    gear.Destroy();
    int skulls = 0;
    // A treasure is reported by a signal of its own, so it has a counter of its own besides the
    // list of taken things.
    garden.game.Get<loot::TreasureResHit>().Listen(&garden, [&](loot::TreasureComponentMarker&) { ++skulls; });
    garden.Thing("Skull", "Tokens/Skull", "ResOnIsland", {0, 0, -0.8f}).Add<loot::TreasureComponentMarker>();
    garden.game.Seconds(0.5);
    garden.Press(Interaction);
    EXPECT_EQ(1, skulls);
}

TEST(Hands, ATapTurnsALeverThatHeDoesNotLookAt) {
    Garden garden;
    const auto turned = garden.game.Hear<world::TurnSwitcher>();
    engine::SceneObject& lever = garden.Thing("Lever", "Props/Barrel", "Switcher", {0, 0, 2});
    lever.Add<world::SwitcherWithChangeMaterials>().Type = world::TypeSwitchers::FlightEnergyUp;
    // The signals are gathered over both rounds, so the second number is a sum: none from 5 away,
    // then one from 2 away, which makes 0 + 1 = 1.
    for (const auto& [away, turns] : {std::pair{5.f, 0u}, {2.f, 1u}}) {
        lever.GetTransform().SetPosition({300, Yard::Height, 300 + away});
        // He looks at a point one to the side of the lever and just as far off. The lever is on
        // the screen but not under his eyes, so the button is not offered and the tap has to do it
        // alone.
        garden.Body().ForceRotateTo({301, Yard::Eyes, 300 + away});
        garden.game.Seconds(0.3);
        ASSERT_FALSE(garden.Offers());
        // The middle of the collider is turned into a point on the screen, so the finger meets the
        // lever wherever it appears.
        const engine::Vector3 middle = lever.GetBelow<engine::Collider>()->Bounds().Center;
        garden.game.Finger(1).Tap(engine::Camera::Main(garden.game.GetWorld())->ToScreen(middle).xy());
        garden.game.Seconds(0.5);
        EXPECT_EQ(turns, turned->size()) << away;
    }
}

TEST(Hands, OpenAStationByButtonAndByTap) {
    AfterStory game;
    game.WaitForRaft();
    const engine::Component& fire = game.Place("Campfire", {1.2f, 0, -1});
    auto& body = *game.GetWorld().Find<Movement>();
    // He keeps his own height and stands at z 0.8 with the fire at -1, thus 1.8 away from it.
    body.SetLocalPosition({1.2f, body.LocalPosition().y, 0.8f});
    body.ForceRotateTo(fire.GetTransform().Position() + engine::Vector3::Up() * 0.2f);
    game.Seconds(0.5);
    game.Screenshots("hands-station");
    // Both ways have to open the same window. Each round closes it again and checks that, so the
    // second does not find it still open from the first.
    for (const bool byButton : {true, false}) {
        SCOPED_TRACE(byButton);
        byButton ? game.Finger(1).Tap(game.At(Interaction)) : game.Finger(1).Tap(engine::Vector2{640, 360});
        game.Seconds(0.6);
        EXPECT_TRUE(game.IsOpen("SequenceStation"));
        game.PressBack();
        game.Seconds(0.5);
        EXPECT_FALSE(game.IsOpen("SequenceStation"));
    }

    // His eyes have just left it.
    body.ForceRotateTo(body.CameraPosition() + engine::Vector3{0, 1, 1}), game.Frames(4);
    // He looked up and away from the fire four frames ago, and the button still means it. Half a
    // second after the window is closed that memory must be gone, which the check below asks for.
    game.Finger(1).Tap(game.At(Interaction)), game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("SequenceStation"));
    game.PressBack(), game.Seconds(0.5);
    const auto& offered = game.Get<ActivityController>().InteractionActivity();
    EXPECT_FALSE(offered.Get()) << "that is over";

    // He stands before it, and an enemy over it.
    const engine::Vector3 over{0, 0.3f, -1};
    // The look goes towards the fire but rises by 0.3 over a way of 1, and so passes above it. The
    // fire is offered again because he stands before it.
    body.ForceRotateTo(body.CameraPosition() + over), game.Seconds(0.5);
    EXPECT_TRUE(offered.Get());
    engine::SceneObject& beast = game.GetWorld().Make("Beast");
    beast.SetTag("Enemy"), beast.SetLayer("Enemy");
    beast.Add<engine::BoxCollider>();
    // The beast is set on the very line of his look, 1.5 times its length away. An enemy under his
    // eyes takes away the offer of what he merely stands before.
    beast.GetTransform().SetPosition(body.CameraPosition() + over * 1.5f), game.Seconds(0.5);
    EXPECT_FALSE(offered.Get()) << "he means him";
    beast.Destroy();

    // From 4.3 to -1 the fire is 5.3 away, far more than the 1.8 at which the button was tried.
    // The tap in the middle of the screen has to reach it from there.
    body.SetLocalPosition({1.2f, body.LocalPosition().y, 4.3f});
    body.ForceRotateTo(fire.GetTransform().Position() + engine::Vector3::Up() * 0.2f);
    game.Seconds(0.3), game.Finger(1).Tap(engine::Vector2{640, 360}), game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("SequenceStation")) << "a tap reaches as far as the deck";
}

TEST(Hands, ABuildTakesTheHammer) {
    Garden garden;
    garden.Hold(0, "BigAxe");
    garden.Body().ForceRotateRaw({300, 0, 0});  // at the sky
    ArmsDrawer& arms = garden.game.Get<ArmsDrawer>();
    items::Cell crafted;
    crafted.Put(*garden.game.Get<items::Items>().Get("Bonfire"));
    int built = 0;
    // The building goes straight to the signal, with a callback that counts when it is set down.
    // From then on the hammer replaces the axe until the building is placed or given up.
    garden.game.Get<app::CraftBuilding>().Fire(crafted, {&garden, [&] { ++built; }}, {});
    garden.game.Seconds(1);
    EXPECT_EQ("Hammer", arms.CurrentName());
    // The same direction as before, for 300 - 360 = -60. He still looks at the sky when he tries
    // to build, where there is nothing to stand on.
    garden.Body().ForceRotateRaw({-60, 0, 0});
    garden.game.Seconds(0.3);
    auto alerts = garden.game.Hear<ui::AlertsShow>();
    garden.game.Get<ActivityController>().PressButton(0);
    garden.game.Seconds(1);
    ASSERT_EQ(1u, alerts->size()) << "it can't stand in the sky, and stays in his hands";
    EXPECT_EQ(0, built);
    garden.game.Screenshot("hands-build");
    // The reset gives the building up, and with it the hammer has to leave his hand. The count of
    // built things stayed at 0 before that.
    garden.game.Get<building::replace::Reset>().Fire();
    garden.game.Seconds(1);
    EXPECT_NE("Hammer", arms.CurrentName());
}

TEST(Hands, ABlowLeavesAMarkAndTheCollidersAsTheyWere) {
    Garden garden;
    loot::ResComponentMarker& tree =
        garden.Node("Cactus", "Land/Saguaro", {0, 0, 1.6f}, {"BigAxe"}, items::ThingGroup::Axe);
    auto& decals = tree.Object().Add<MeshColliderDecals>();
    garden.LookAt(tree, 1.1f);
    const auto solids = tree.Object().GetAllBelow<engine::Collider>();
    // Off comes first and on last, so the colliders are on again when the point for the mark is
    // asked for below. That point is used without a question and would be missing with them off.
    for (const bool on : {false, true}) {  // a node that is used up has none
        for (engine::Collider* each : solids) each->SetEnabled(on);
        EXPECT_EQ(on, decals.TryGetRayCastPoint({}).has_value());
        // Asking for a point must not switch the colliders: they have to be as the loop set them,
        // off as well as on.
        for (engine::Collider* each : solids) EXPECT_EQ(on, each->Enabled());
    }
    decals.Show(*decals.TryGetRayCastPoint({}));
    auto& effects = garden.game.Get<FxSpawner>();
    // These are for the pictures alone. 0.08 seconds catch an effect at its start, and the 2.5
    // seconds after it keep one from running into the picture of the next.
    for (const char* each : {"Sand", "Wood", "MonsterHit", "DestroyGrass", "SurvivalPlayerShot", "MetalBoom"}) {
        effects.Spawn(each, {300, Yard::Height + 0.8f, 302.5f});
        garden.game.Seconds(0.08);
        garden.game.Screenshot(std::string("hands-fx-") + each);
        garden.game.Seconds(2.5);
    }
    decals.Clear();
}

// The program dies in the middle of a swing.
TEST(Hands, AKillLeavesNothingInUse) {
    Garden garden;
    garden.Hold(0, "BigAxe");
    // The axe is saved while he stands idle. The kill comes in the midst of a later swing, so the
    // belt after the start is the one from this save.
    garden.game.Get<app::PlayerManager>().Save(), garden.game.Frames(2);
    loot::ResComponentMarker& tree =
        garden.Node("Tree", "Land/DeadTree", {0, 0, 1.6f}, {"BigAxe"}, items::ThingGroup::Axe);
    garden.LookAt(tree, 1.1f);
    garden.Press(Interaction, 0.3);
    // Makes sure that the kill really falls into a swing; otherwise the checks after it would hold
    // without proving anything. The flag is static and outlives the killed game, so the new start
    // has to clear it.
    ASSERT_TRUE(ArmsDrawer::IsAnimate);
    garden.game.Kill(), garden.game.Start(), garden.game.Seconds(2);
    EXPECT_FALSE(ArmsDrawer::IsAnimate);
    EXPECT_TRUE(garden.Belt().At(0).Contains("BigAxe"));
    // The belt and the controller are asked for again after the start, and no slot may still be
    // marked as in use, or he could not strike any more.
    for (const bool use : garden.game.Get<ActivityController>().GetUses()) EXPECT_FALSE(use);
}

TEST(Hands, ShowEmptyOnlyWhileHeMoves) {
    Garden garden;
    // Projects one finger bone of the right hand on the screen. A value below 0 is under the lower
    // edge, so the hand is out of sight; above 20 it is well within the picture.
    const auto height = [&] {  // of a hand, in pixels from the lower edge
        const engine::SceneObject* hand =
            garden.game.Get<ArmsDrawer>().Object().Get<engine::Figure>()->Bone("Middle1R");
        return engine::Camera::Main(garden.game.GetWorld())->ToScreen(hand->GetTransform().Position()).y;
    };
    EXPECT_LT(height(), 0);
    garden.Push({0, 1});
    garden.game.Seconds(1);
    EXPECT_GT(height(), 20);
    garden.game.Screenshot("hands-walking");
    // The stick is let go, and within 1.5 seconds the empty hands have to sink out of the picture
    // again.
    garden.LetGo();
    garden.game.Seconds(1.5);
    EXPECT_LT(height(), 0);
}
