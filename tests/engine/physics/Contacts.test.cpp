/*
 * Sets colliders against each other and compares what they hear of it, word for word. An Ear on an
 * object writes each call into a string, and Take hands that over and empties it, so a check sees
 * what came since the last one. The tests move things, run one physics step and read the strings;
 * names stand in the order in which the calls came. Ears left unread gather the words of several
 * steps.
 */
#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Writes down all that it hears: "+Name" for an entered trigger, "=Name", "-Name"; "*Name" for a touch, "/Name" for its
// end.
class Ear final : public Component, public ITouch {
public:
    std::string Take() { return std::exchange(_heard, {}); }
    Vector3 Point;
    std::function<void(Collider&)> OnAny;

private:
    void Hear(char what, Collider& other) {
        _heard += what + other.Object().Name() + " ";
        // Runs after the name is written down, so a callback may remove either object and the word
        // is still there.
        if (OnAny) OnAny(other);
    }
    void OnEnter(Collider& other) override { Hear('+', other); }
    void OnStay(Collider& other) override { Hear('=', other); }
    void OnLeave(Collider& other) override { Hear('-', other); }
    // Point is set first so that OnAny can already read it.
    void OnTouch(Collider& other, Vector3 point) override { Point = point, Hear('*', other); }
    void OnPart(Collider& other) override { Hear('/', other); }
    std::string _heard;
};

class Meeting : public testing::Test {
protected:
    TestWorld world;

    SceneObject& Box(const char* name, Vector3 at, bool trigger = false, SceneObject* parent = nullptr) {
        SceneObject& box = parent ? parent->AddChild(name) : world->Make(name);
        box.GetTransform().SetLocalPosition(at);
        box.Add<BoxCollider>().SetTrigger(trigger);
        box.Add<Ear>();
        return box;
    }
    void Kinematic(SceneObject& object) { object.Add<Body>().SetKinematic(true); }
    std::string Heard(SceneObject& object) { return object.Get<Ear>()->Take(); }
    // A frame as long as one physics step, so that calls can be counted by the step.
    void Step() { world.Frame(Clock::Step); }
};

}  // namespace

TEST_F(Meeting, TriggersTellOfWhatEntersStaysAndLeaves) {
    SceneObject &area = Box("Area", {}, true), &guest = Box("Guest", {5, 0, 0});
    Box("Scenery", {0.5f, 0, 0});
    Step();
    EXPECT_EQ(Heard(area), "");  // none of them is a body's
    Kinematic(guest);
    guest.GetTransform().SetPosition({0, 0.4f, 0});
    guest.Get<BoxCollider>()->SetTrigger(true);
    Step();
    EXPECT_EQ(Heard(area), "+Guest ");
    // A pair is told of when one of the two has a body: the guest hears of both, but the area and
    // the scenery, which have none, hear nothing of each other.
    EXPECT_EQ(Heard(guest), "+Area +Scenery ");
    area.Get<Ear>()->SetEnabled(false);  // hears on
    Step();
    EXPECT_EQ(Heard(area), "=Guest ");
    // Boxes of size 1 whose middles are 1 apart share an edge and no room, which counts as
    // outside.
    guest.GetTransform().SetPosition({1, 1, 0});  // touches only
    Step();
    EXPECT_EQ(Heard(area), "-Guest ");

    // Hidden or switched off, nobody leaves; back inside, it enters again.
    guest.GetTransform().SetPosition({});
    Step();
    for (bool hides : {true, false}) {
        // Drops the word from the step before, so that the next check shows silence in place of
        // "-Guest ".
        Heard(area);
        if (hides)
            guest.SetActive(false);
        else
            guest.Get<BoxCollider>()->SetEnabled(false);
        Step();
        EXPECT_EQ(Heard(area), "");
        guest.SetActive(true);
        guest.Get<BoxCollider>()->SetEnabled(true);
        Step();
        EXPECT_EQ(Heard(area), "+Guest ");
    }
    guest.Destroy();
    Step();
    EXPECT_EQ(Heard(area), "");
}

TEST_F(Meeting, BodiesHearForTheirCollidersAndOthersCanListen) {
    SceneObject& ship = world->Make("Ship");
    ship.Add<Ear>();
    Kinematic(ship);
    SceneObject &hull = Box("Hull", {0, 0, 0}, false, &ship), &feeler = Box("Feeler", {0, -1, 0}, true, &ship);
    Box("Ground", {0, -1.8f, 0});
    std::string listened;
    // The feeler reaches down to -1.5 and the ground up to -1.3, while the hull ends at -0.5. So
    // the feeler hears, the ship hears as the body it belongs to, and the hull does not. Feeler
    // and hull meet at -0.5 but are of one body and stay silent.
    feeler.GetOrAdd<Contacts>().Entered.Listen(&ship, [&](Collider& other) { listened += other.Object().Name(); });
    Step();
    EXPECT_EQ(Heard(feeler), "+Ground ");
    EXPECT_EQ(Heard(ship), "+Ground ");
    EXPECT_EQ(Heard(hull), "");
    EXPECT_EQ(listened, "Ground");
}

TEST_F(Meeting, ACharacterSetsOffTriggersOnlyAndMeetsNothingOfItsOwn) {
    SceneObject& raft = world->Make("Raft");
    SceneObject& player = raft.AddChild("Player");
    player.Add<Character>();
    player.Add<Ear>();
    SceneObject& arrow = Box("Arrow", {0, 0, 0.2f}, false, &player);
    Kinematic(arrow);
    SceneObject &border = Box("Border", {100, 0, 0}, true), &wall = Box("Wall", {100, 0, 0});
    Kinematic(wall);
    Step();
    EXPECT_EQ(Heard(player) + Heard(arrow), "");
    raft.GetTransform().SetPosition({100, 0, 0});
    arrow.Get<BoxCollider>()->SetEnabled(false);
    Step();
    // Two steps in one string: in the first only the wall was there, in the second the player came
    // with the raft and the wall stayed.
    EXPECT_EQ(Heard(border), "+Wall +Player =Wall ");
    // The wall is in the same place, but it is solid, and a character hears of triggers alone.
    EXPECT_EQ(Heard(player), "+Border ");
    Step();
    EXPECT_EQ(Heard(player), "=Border ");
    EXPECT_EQ(Heard(wall), "+Border =Border =Border ");
}

TEST_F(Meeting, AnArrowSticksInTheFirstThingItTouches) {
    Box("Thin", {0, 0, 20}).GetTransform().SetLocalScale({3, 3, 0.02f});
    Box("Behind", {0, 0, 22});
    SceneObject& arrow = Box("Arrow", {});
    arrow.GetTransform().SetLocalScale({0.02f, 0.02f, 1});
    Kinematic(arrow);
    arrow.Get<Body>()->SetContinuous(true);
    // In the step from 18 to 21 the tip goes from 18.5 to 21.5, through the thin wall and up to
    // the face of the one behind. Switching the collider off inside the first call keeps the
    // second wall, and any "/Thin ", out of the string.
    arrow.Get<Ear>()->OnAny = [&](Collider&) { arrow.Get<BoxCollider>()->SetEnabled(false); };
    for (int i = 0; i < 20; ++i) {
        // At 21 the arrow spans 20.5 to 21.5 and no longer overlaps the wall at 20, so only a
        // sweep along its way can find it.
        arrow.GetTransform().MoveInWorld({0, 0, 3});
        Step();
    }
    EXPECT_EQ(Heard(arrow), "*Thin ");
    EXPECT_LT(Distance(arrow.Get<Ear>()->Point, {0, 0, 19.99f}), 0.02f);
}

TEST_F(Meeting, ABulletMissesNothingRightBeforeTheMuzzle) {
    SceneObject& raft = world->Make("Raft");
    for (int i = 0; i < 20; ++i) Box("Deck", {i * 1.f, -9, 0}, false, &raft);
    for (int i = 0; i < 5; ++i) raft.GetTransform().SetPosition({50, i * 0.1f, 0}), Step();
    const Vector3 muzzle = raft.GetTransform().Position();
    Box("Thin", muzzle + Vector3{0, 0, 1}).GetTransform().SetLocalScale({3, 3, 0.02f});
    for (const bool loaded : {false, true}) {  // made as it is shot, or before, on the raft
        SceneObject& bullet = Box("Bullet", {}, false, &raft);
        bullet.GetTransform().SetLocalScale({0.02f, 0.02f, 0.02f});
        Kinematic(bullet);
        bullet.Get<Body>()->SetContinuous(true);
        if (loaded) Step();
        bullet.GetTransform().SetParent(nullptr);
        // No time passes here, so a bullet that was not loaded has been through no step when it is
        // moved. It goes from 0 to 2 past a wall at 1, and its sweep must begin at the muzzle.
        world.Frame(0);
        bullet.GetTransform().MoveInWorld({0, 0, 2});
        Step();
        EXPECT_EQ(Heard(bullet), "*Thin ") << loaded;
        bullet.DestroyNow();
    }
}

TEST_F(Meeting, ADoorNoticesACrateAndTheCrateTheFloor) {
    SceneObject &floor = Box("Floor", {0, -1, 0}), &crate = Box("Crate", {0, 0.3f, 0}),
                &door = Box("Door", {-3, 0.5f, 0});
    floor.GetTransform().SetLocalScale({9, 1, 9});
    crate.Add<Body>();
    Kinematic(door);
    for (int i = 0; i < 60; ++i) Step();
    EXPECT_EQ(Heard(crate), "*Floor ");  // once, at rest too
    EXPECT_NEAR(crate.Get<Ear>()->Point.y, -0.5f, 0.02f);
    for (int i = 0; i < 60; ++i) {
        // Sixty times 0.05 is 3: the door's front goes from -2.5 to 0.5, meets the crate's side at
        // -0.5 on the way and pushes its middle to about 1.
        door.GetTransform().MoveInWorld({0.05f, 0, 0});
        Step();
    }
    EXPECT_EQ(Heard(door), "*Crate ");
    EXPECT_GT(crate.GetTransform().Position().x, 0.9f);
    crate.Get<Body>()->Push({0, 8, 0}, Push::Impulse);
    for (int i = 0; i < 10; ++i) Step();
    const std::string heard = Heard(crate);
    // Only looked for, not compared whole, since the crate may hear of the door too.
    EXPECT_NE(heard.find("/Floor "), std::string::npos) << heard;
}

TEST_F(Meeting, WhatAListenerRemovesIsHeardOfNoMore) {
    SceneObject& area = Box("Area", {}, true);
    Kinematic(area);
    SceneObject &one = Box("One", {0.1f, 0, 0}), &two = Box("Two", {0.2f, 0, 0});
    area.Get<Ear>()->OnAny = [&](Collider&) { one.Destroy(), two.SetActive(false); };
    Step();
    const std::string heard = Heard(area);
    // One name of three letters, its sign and a space make 5, whichever of the two comes first.
    // The other is gone before its turn and must not be told of.
    EXPECT_EQ(heard.size(), 5u) << heard;
    EXPECT_EQ(Heard(two), "");
    Step();
    EXPECT_EQ(Heard(area), "");
}

COMPONENT(Ear)
