// The first steps on the raft, by touches alone.

#include "engine/audio/AudioSource.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/places/PlayerSounds.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

namespace {

using engine::Vector2, engine::Vector3;

// A player with two thumbs.
struct Player {
    Player() { game.Seconds(2.5); }
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    Vector3 Place() { return Body().LocalPosition(); }

    void Push(Vector2 stick) {
        auto thumb = game.Finger(0);
        thumb.Down(Vector2{200, 200});
        game.Frames(1);
        thumb.MoveBy(stick * 84);
        game.Frames(1);
    }
    void LetGo() { game.Finger(0).Up(), game.Frames(2); }
    void Walk(Vector2 stick, double seconds) { Push(stick), game.Seconds(seconds), LetGo(); }
    bool WalkUntil(Vector2 stick, const std::function<bool()>& there, double seconds = 10) {
        Push(stick);
        const bool came = game.Until(there, seconds);
        LetGo();
        return came;
    }
    void LookTo(float yaw, float pitch = 0) {
        auto thumb = game.Finger(1);
        thumb.Down(Vector2{800, 360});  // between the buttons
        game.Frames(1);
        for (int i = 0; i < 200; ++i) {
            const Vector2 off{engine::DeltaAngle(Body().YawValue(), yaw), pitch - Body().PitchValue()};
            if (off.Length() < 0.5f) break;
            thumb.MoveBy({std::clamp(off.x * 3, -30.f, 30.f), std::clamp(off.y * 3, -30.f, 30.f)});
            game.Frames(1);
        }
        thumb.Up();
        game.Frames(2);
    }
    void Tap(const char* path) { game.Finger(2).Tap(game.At(path)), game.Frames(2); }

    AfterStory game;
};

}  // namespace

TEST(Walk, ThePlayerWalksRunsCrouchesJumpsClimbsAndFalls) {
    Player player;
    engine::Play& game = player.game;
    actions::Movement& body = player.Body();
    const auto steps = game.Hear<framework::PlaySoundSignalWithVolume>();
    const float deck = player.Place().y;
    game.Screenshot("walk-start");

    player.game.Finger(2).Down(game.At("UIControll/Action"));
    game.Seconds(0.2);
    game.Screenshot("walk-pressed");
    player.game.Finger(2).Up();

    for (auto [side, yaw] : {std::pair("starboard", 90.f), {"stern", 180.f}, {"port", 270.f}, {"bow", 0.f}}) {
        player.LookTo(yaw, -8);
        game.Screenshot(std::string("walk-") + side);
    }

    player.Walk({0, -0.5f}, 1.1);
    EXPECT_EQ((std::vector<std::tuple<std::string, float>>{{"Steps/Raft", 0.1f}, {"Steps/Raft", 0.1f}}), *steps);

    body.SetLocalPosition({0.9f, deck, -3.2f});  // room to run
    player.Push({0, 1});
    game.Seconds(1.2);
    EXPECT_TRUE(actions::SprintManager::IsSprinting);
    EXPECT_NEAR(4.5f, body.Velocity().Length(), 0.1f);
    game.Screenshot("walk-sprint");
    player.LetGo();

    player.Tap("StealthButton");
    game.Seconds(0.5);
    EXPECT_FLOAT_EQ(1, body.PlayerHeight());
    EXPECT_NEAR(deck - 0.4f, player.Place().y, 0.02f);
    game.Screenshot("walk-crouched");
    player.Tap("UIControll/Jump");  // stands up first
    game.Seconds(0.2);
    EXPECT_GT(player.Place().y, deck + 0.2f);
    game.Screenshot("walk-jump");
    game.Seconds(0.6);
    EXPECT_FLOAT_EQ(1.8f, body.PlayerHeight());
    EXPECT_NEAR(deck, player.Place().y, 0.02f);

    player.LookTo(0);
    const float ladder = 1.1f;
    ASSERT_TRUE(player.WalkUntil({0, player.Place().z < ladder ? 0.5f : -0.5f}, [&, side = player.Place().z < ladder] {
        return (player.Place().z < ladder) != side;
    }));
    player.LookTo(-90);
    game.Screenshot("walk-ladder");
    ASSERT_TRUE(player.WalkUntil({0, 0.8f}, [&] { return player.Place().y > deck + 2; }));
    game.Screenshot("walk-climbing");
    ASSERT_TRUE(player.WalkUntil({0, 0.8f}, [&] { return player.Place().x < -1.2f; }));
    EXPECT_NEAR(deck + 4, player.Place().y, 0.1f);
    game.Screenshot("walk-lookout");
    player.LookTo(60, -50);
    game.Screenshot("walk-lookdown");

    player.LookTo(90);
    player.Push({0, 0.6f});
    auto& voice = *game.At("Player/Voice").Get<engine::AudioSource>();
    ASSERT_TRUE(game.Until([] { return *actions::FallManager::IsFall; }));
    game.Seconds(0.2);
    EXPECT_TRUE(voice.IsPlaying());
    game.Screenshot("walk-fall");
    ASSERT_TRUE(game.Until([] { return !*actions::FallManager::IsFall; }));
    player.LetGo();
    game.Seconds(0.3);
    EXPECT_TRUE(voice.IsPlaying()) << "the landing";
    EXPECT_NEAR(deck, player.Place().y, 0.02f);
    game.Screenshot("walk-landed");
}

TEST(Walk, DownTheLadderBackwardsWithoutAFall) {
    Player player;
    const float deck = player.Place().y;
    const auto damage = player.game.Hear<app::Damage>();
    player.Body().SetPosition(player.Body().Position() - player.Place() + Vector3{-1.2f, deck + 4.05f, 1.1f});
    player.LookTo(-90);
    player.Push({0.1f, -0.8f});
    EXPECT_TRUE(player.game.Until([&] { return player.Place().y < deck + 0.01f; }));
    EXPECT_TRUE(damage->empty());
}

TEST(Walk, WhoCrouchesToTheLadderClimbsOnceHeStands) {
    Player player;
    const float deck = player.Place().y;
    player.Tap("StealthButton");
    player.LookTo(0);
    ASSERT_TRUE(player.WalkUntil({0, 0.5f}, [&] { return player.Place().z > 1.1f; }));
    player.LookTo(-90);
    player.Walk({0, 0.8f}, 2);
    EXPECT_GT(deck, player.Place().y);
    player.Tap("StealthButton");
    EXPECT_TRUE(player.WalkUntil({0, 0.8f}, [&] { return player.Place().y > deck + 2; }));
}

// He has walked into it, hangs above the deck, and doesn't notice: what he looks at next lies elsewhere.
TEST(Walk, WhoLooksOffTheLadderAndPushesLeavesIt) {
    Player player;
    const float deck = player.Place().y;
    player.LookTo(0);
    ASSERT_TRUE(player.WalkUntil({0, 0.5f}, [&] { return player.Place().z > 1.1f; }));
    player.LookTo(-90);
    ASSERT_TRUE(player.WalkUntil({0, 0.8f}, [&] { return player.Place().y > deck + 1.2f; }));
    player.LookTo(15);
    player.Walk({0, 0.8f}, 1);
    EXPECT_NEAR(deck, player.Place().y, 0.05f);
    EXPECT_GT(player.Place().z, 1.6f);
}

TEST(Walk, WhoPassesTheLadderStaysOnDeck) {
    Player player;
    const float deck = player.Place().y;
    for (const auto& [beside, yaw] : {std::pair{0.17f, 0.f}, {0.3f, 0.f}, {0.5f, -20.f}}) {  // a hand from its rungs
        player.Body().SetLocalPosition({beside, deck, -0.6f});
        player.LookTo(yaw);
        player.Push({0, 0.7f});
        float highest = 0;
        for (int i = 0; i < 90; ++i) player.game.Frames(1), highest = std::max(highest, player.Place().y);
        player.LetGo();
        EXPECT_LT(highest, deck + 0.3f) << beside;
        EXPECT_GT(player.Place().z, 1.4f) << beside << ": he is past it";
    }
}

TEST(Walk, NobodyGoesOverboard) {
    Player player;
    const Vector3 root = player.Body().Position() - player.Place();
    for (auto [name, place, yaw, side] : {std::tuple("past the anchor", Vector3{-2.5f, 0.9f, -1}, 210.f, -0.3f),
                                          {"off the crates", Vector3{1.6f, 2.2f, -4.3f}, 210.f, 0.3f},
                                          {"between the railings", Vector3{0, 0.9f, -4.2f}, 180.f, 0.f}}) {
        player.Body().SetPosition(root + place);
        player.LookTo(yaw);
        player.Push({side, 0.95f});
        player.game.Seconds(2.7);
        player.LetGo();
        EXPECT_GT(player.Place().y, 0.8f) << name;
    }
}

// Wherever a body finds room on the raft and its islets, it comes from there to everywhere; also where he has built out
// over the places of islets.
TEST(Walk, BetweenTheRaftsPartsThereIsAWay) {
    Player player;
    const engine::Transform& raft = player.game.Get<world::FlyView>().GetTransform();
    const auto& physics = player.game.GetWorld().Get<engine::Physics>();
    constexpr float cell = 0.2f, width = 0.3f;
    constexpr int reach = 90;
    const auto meets = [&](Vector3 at, float radius, engine::Layers mask) {
        return !physics.Overlap(engine::Probe::Sphere(raft.PointToWorld(at), radius), {.Mask = mask, .Triggers = false})
                    .empty();
    };
    const auto build = [&](float x, float z) {
        player.game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {x, 0, z}},
                                                     building::NewBuildKey::Raft_Island);
    };
    build(4, -6);  // only an islet's side leads there
    player.game.Frames(2);
    for (const bool isBuiltOut : {false, true}) {
        if (isBuiltOut) {
            player.game.Get<world::EnterZone>().Fire("ThirdZone", "Loc_Marlow", false);
            player.game.Seconds(3);
            for (const float x : {-6.f, -4.f, 4.f, 6.f})
                for (const float z : {0.f, 2.f}) build(x, z);
            player.game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Base", false);
            player.game.Seconds(3);
            player.game.Screenshot("walk-built-out");
        }
        std::set<std::pair<int, int>> free;
        for (int z = -reach; z < reach; ++z)
            for (int x = -reach; x < reach; ++x) {
                const Vector3 feet = Vector3(x, 0, z) * cell;
                const auto isBarred = [&](float height) {
                    return meets(feet + Vector3{0, height, 0}, width, engine::Layers::All() - engine::Layers{"Player"});
                };
                if (meets(feet, 0.1f, {"Foundation"}) && !isBarred(0.65f) && !isBarred(1.1f) && !isBarred(1.5f))
                    free.emplace(x, z);
            }
        const std::size_t all = free.size();
        std::vector<std::pair<int, int>> room{{0, -10}};
        // Who is behind an open gate, which stops him like a wall, comes back through it.
        for (const auto* gate : player.game.GetWorld().FindAll<world::RecallPoint>()) {
            const Vector3 behind = raft.PointToLocal(gate->GetTransform().PointToWorld({0, 0, -0.6f})) / cell;
            if (gate->IsEnabled()) room.emplace_back(std::lround(behind.x), std::lround(behind.z));
        }
        for (std::size_t i = 0; i < room.size(); ++i)
            for (const auto& [dx, dz] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
                if (const std::pair next(room[i].first + dx, room[i].second + dz); free.erase(next))
                    room.push_back(next);
        EXPECT_EQ(0u, free.size()) << "of " << all << (isBuiltOut ? ", built out" : "");
    }
}

TEST(Walk, ARailingLeadsAlongAndNothingShakes) {
    Player player;
    const Vector3 root = player.Body().Position() - player.Place();
    const float deck = player.Place().y;
    auto push = [&](Vector3 from, float yaw, Vector2 stick) {
        player.Body().SetPosition(root + from);
        player.LookTo(yaw);
        player.Push(stick * 0.7f);
        player.game.Seconds(1.5);
    };
    push({1.1f, deck, 2.3f}, 0, {0.7f, 0.7f});
    EXPECT_GT(player.Place().x, 1.8f) << "he slides along the railing";
    player.LetGo();

    for (auto [name, from, yaw, stick] : {std::tuple("crate", Vector3{2.05f, 2.2f, -4.1f}, 205.f, Vector2{1, 0.2f}),
                                          {"burner", Vector3{1.6f, deck, 0.6f}, 60.f, Vector2{0, 0.4f}},
                                          {"awning", Vector3{0.4f, deck, -3.2f}, 0.f, Vector2{0.5f, -0.8f}},
                                          {"ladder", Vector3{0.05f, deck, -0.4f}, 38.f, Vector2{-0.7f, 0.7f}}}) {
        push(from, yaw, stick);
        const Vector3 before = player.Place();
        float way = 0;
        Vector3 last = before;
        for (int i = 0; i < 30; ++i, last = player.Place()) {
            player.game.Frames(1);
            way += engine::Distance(last, player.Place());
        }
        EXPECT_NEAR(engine::Distance(before, last), way, 0.05f) << name;
        player.LetGo();
    }
}
