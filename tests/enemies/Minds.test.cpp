// How an enemy with a mind bears himself, on a flat yard.

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/Templates.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/weapons/EAttackMode.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultyRankChange.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/bandits/UniversalBanditManager.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"
#include "game/enemies/core/IEnemySounds.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyStateSaver.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/enemies/detection/IndependentEnemyTargetsDetector.h"
#include "game/enemies/dormant/IndependentEnemyAlarm.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/objects/HitByExplosion.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace enemies;
using engine::Vector3;
using State = IndependentEnemyState;

namespace {

struct Pen : Yard {
    explicit Pen(bool onRaft = false, int frameRate = 60) : Yard(onRaft, frameRate) {
        // His hands don't strike by themselves.
        game.Get<app::GameSettings>().SetAttackMode(actions::EAttackMode::Advanced);
        game.Get<menus::SettingsSaved>().Fire();
    }
    // It looks at him, so far away.
    engine::SceneObject& Meet(const std::string& uid, float away) {
        return *game.Get<IIndependentEnemyFabric>().Create(uid, Vector3{300, Height, 300 + away}, Vector3{0, 180, 0},
                                                           true);
    }
    void Hit(engine::SceneObject& enemy, float damage) { game.Get<actions::PlayerDoesDamage>().Fire(&enemy, damage); }
    void Blast(engine::SceneObject& enemy, float damage) {
        game.Get<world::HitByExplosion>().Fire(enemy, game.At("Floor"), damage, true);
    }
    static State Now(const engine::SceneObject& enemy) {
        return enemy.Get<IndependentEnemyStateSaver>()->CurrentState();
    }
    static float Health(const engine::SceneObject& enemy) { return enemy.Get<creatures::IEnemyHealth>()->Health(); }
    bool Becomes(const engine::SceneObject& enemy, State state, double seconds) {
        return game.Until([&] { return Now(enemy) == state; }, seconds);
    }
    static void Ask(engine::SceneObject& enemy, RequestToChangeBanditState request) {
        enemy.Get<UniversalBanditManager>()->OnNeedChangeState(request);
    }
};

}  // namespace

// Blow upon blow from behind: he is on his guard, and doesn't stand about as before.
TEST(EnemyMinds, WhoIsStruckMusesNoMore) {
    Pen pen;
    engine::SceneObject& drainer = pen.Meet("Bandit2", 2.5f);
    drainer.GetTransform().SetRotation({});
    pen.game.Seconds(2);
    auto* looks = drainer.GetBelow<engine::Animator>();
    for (int blow = 1; blow <= 3; ++blow) {
        pen.Hit(drainer, 20);
        pen.game.Seconds(0.6);
        EXPECT_TRUE(looks->Get<bool>("Wary") || looks->Get<bool>("Combat")) << blow;
    }
}

TEST(EnemyMinds, OnlyWhoGetsAwayHeals) {
    Pen pen;
    const auto flee = [&](engine::SceneObject& wolf) {
        ASSERT_TRUE(pen.Becomes(wolf, State::TargetAttack, 8));
        wolf.Get<creatures::IEnemyHealth>()->SetHealth(20);
        pen.Ask(wolf, RequestToChangeBanditState::NeedToRetreat);
        ASSERT_EQ(State::Retreat, pen.Now(wolf));
        pen.game.Seconds(0.5);
    };
    engine::SceneObject& first = pen.Meet("Wolf", 5);
    flee(first);
    pen.Hit(first, 1);
    pen.game.Frames(2);
    EXPECT_EQ(19, pen.Health(first)) << "a blow stopped it";

    const auto counted = pen.game.Hear<app::StatisticsAdd>();
    pen.Hit(first, 100);
    pen.game.Seconds(1);
    pen.Hit(first, 100);
    pen.Blast(first, 100);
    EXPECT_EQ(0, pen.Health(first));
    EXPECT_EQ(1, std::ranges::count(*counted, std::tuple<std::string, double>("enemy.dead.Wolf", 1)));

    engine::SceneObject& second = pen.Meet("Wolf", 5);
    flee(second);
    EXPECT_TRUE(pen.game.Until([&] { return pen.Health(second) > 100; }, 12));
}

TEST(EnemyMinds, TheDeadDontBite) {
    Pen pen;
    engine::SceneObject& wolf = pen.Meet("Wolf", 3);
    const auto hurt = pen.game.Hear<app::Damage>();
    ASSERT_TRUE(pen.game.Until([&] { return !hurt->empty(); }, 10));
    pen.game.Seconds(1.25);  // the next bite has begun
    pen.Blast(wolf, 1000);
    EXPECT_EQ(State::Dead, pen.Now(wolf));
    hurt->clear();
    pen.game.Seconds(4);
    EXPECT_TRUE(hurt->empty());
    pen.Ask(wolf, RequestToChangeBanditState::NeedToMoveTarget);
    EXPECT_EQ(State::Dead, pen.Now(wolf));
}

TEST(EnemyMinds, WhoeverIsHitGoesOnFighting) {
    Pen pen;
    engine::SceneObject& wolf = pen.Meet("Wolf", 3);
    for (int hits = 0; hits < 20; ++hits) {
        ASSERT_TRUE(pen.Becomes(wolf, State::TargetAttack, 10))
            << "after " << hits << " hits it is " << int(pen.Now(wolf));
        wolf.Get<creatures::IEnemyHealth>()->SetHealth(130);
        pen.Hit(wolf, 1);
    }
}

// Who looks the other way doesn't stand by while somebody is beaten beside him; who is further off does.
TEST(EnemyMinds, WhoeverHearsAFightTurnsRound) {
    Pen pen;
    const auto away = [&](float at) -> engine::SceneObject& {
        engine::SceneObject& bandit = pen.Meet("Bandit1", at);
        bandit.GetTransform().SetEulerAngles({});
        return bandit;
    };
    const engine::SceneObject &near = away(10), &far = away(22);
    pen.game.Seconds(4);
    EXPECT_EQ(State::Idle, pen.Now(near));
    pen.Meet("Bandit1", 5);
    EXPECT_TRUE(pen.Becomes(near, State::MoveToTarget, 4));
    pen.game.Seconds(2);
    EXPECT_EQ(State::Idle, pen.Now(far));
}

// A bow is silent.
TEST(EnemyMinds, WhoeverHearsAShotComesToSee) {
    Pen pen;
    const auto turned = [&](float at) -> engine::SceneObject& {
        engine::SceneObject& bandit = pen.Meet("Bandit1", at);
        bandit.GetTransform().SetRotation({});
        return bandit;
    };
    engine::SceneObject &near = turned(21), &far = turned(40);
    pen.game.Get<actions::NoiseHappened>().Fire(actions::NoiseType::ShootBow);
    pen.game.Seconds(2);
    EXPECT_EQ(State::Idle, pen.Now(near));
    pen.game.Get<actions::NoiseHappened>().Fire(actions::NoiseType::ShootPistol);
    EXPECT_TRUE(pen.Becomes(near, State::TargetAttack, 20));
    EXPECT_EQ(State::Idle, pen.Now(far));
}

// A quest counts those of a camp: nobody has to look for one who followed him.
TEST(EnemyMinds, WhoeverLosesHimGoesHomeAgain) {
    Pen pen;
    const engine::SceneObject& guard = pen.Meet("Bandit1", 15);
    const Vector3 home = guard.GetTransform().Position();
    const auto away = [&] { return Distance(home, guard.GetTransform().Position()); };
    ASSERT_TRUE(pen.Becomes(guard, State::TargetAttack, 10));
    EXPECT_GT(away(), 10);
    pen.Box("Tower", {300, Pen::Height + 49.5f, 300}, {4, 1, 4});
    pen.Put({300, Pen::Eyes + 50, 300});
    EXPECT_TRUE(pen.game.Until([&] { return away() < 2; }, 90)) << "he stands " << away() << " m from it";
}

TEST(EnemyMinds, WhoeverFightsAtArmsLengthStays) {
    Pen pen;
    int lost = 0;
    pen.game.Get<EnemyLoseTarget>().Listen(
        &pen.game, [&](creatures::IEnemyModel&, const creatures::IEnemyTarget*, int, const std::string&) { ++lost; });
    const engine::SceneObject& close = pen.Meet("Bandit2", 0.45f);
    EXPECT_TRUE(pen.Becomes(close, State::TargetAttack, 3));
    pen.game.Seconds(5);
    EXPECT_EQ(0, lost);
}

// His way there would be a long one.
TEST(EnemyMinds, WhoeverFleesSoonComesAgain) {
    Pen pen;
    engine::SceneObject& raider = pen.Meet("Raider1", 5);
    ASSERT_TRUE(pen.Becomes(raider, State::TargetAttack, 8));
    pen.Ask(raider, RequestToChangeBanditState::NeedToRetreat);
    ASSERT_EQ(State::Retreat, pen.Now(raider));
    pen.game.Get<ui::Pause>().Fire(true);
    pen.game.Seconds(8);
    EXPECT_EQ(State::Retreat, pen.Now(raider)) << "not while he looks through his things";
    pen.game.Get<ui::Pause>().Fire(false);
    EXPECT_TRUE(pen.Becomes(raider, State::TargetAttack, 30));
}

TEST(EnemyMinds, OnlyWhatHidesHimProtectsHim) {
    Pen pen;
    const engine::SceneObject& gunman = pen.Meet("Bandit3", 15);
    auto& player = *pen.game.GetWorld().Find<creatures::PlayerEnemyTarget>();
    pen.game.Frames(2);
    const auto sees = [&] { return gunman.Get<IEnemyAttacker>()->IsNearTarget(player); };
    EXPECT_TRUE(sees());
    pen.Box("Rail", {300, pen.Height + 1, 301}, {3, 0.3f, 0.2f});
    EXPECT_TRUE(sees()) << "he looks over it";
    pen.Box("Wall", {300, pen.Height + 1.2f, 301}, {3, 2.4f, 0.2f});
    EXPECT_FALSE(sees());
}

// Around him they may crowd until they stand in one place: then neither's arms are in the other's way.
TEST(EnemyMinds, TwoInOnePlaceBothReachHim) {
    for (const Vector3 aside : {Vector3{0, 0, -0.3f}, {0.2f, 0, -0.2f}, {-0.2f, 0, -0.2f}, {-0.3f, 0, 0}}) {
        Pen pen;
        engine::SceneObject &one = pen.Meet("Bandit1", 2), &other = pen.Meet("Bandit1", 2);
        auto& player = *pen.game.GetWorld().Find<creatures::PlayerEnemyTarget>();
        pen.game.Frames(3);
        other.GetTransform().SetPosition(one.GetTransform().Position() + aside);
        pen.game.Frames(1);
        EXPECT_TRUE(one.Get<IEnemyAttacker>()->IsNearTarget(player)) << aside.x << " " << aside.z;
        EXPECT_TRUE(other.Get<IEnemyAttacker>()->IsNearTarget(player)) << aside.x << " " << aside.z;
    }
}

TEST(EnemyMinds, ABaitHidesNoOther) {
    Pen pen;
    const engine::SceneObject& wolf = pen.Meet("Wolf", 6);
    const auto bait = [&](float z) {
        engine::SceneObject& box = pen.Box("Bait", {300, Pen::Height + 0.2f, z}, {0.3f, 0.4f, 0.3f});
        return &box.Add<creatures::BaitEnemyTarget>();
    };
    creatures::IEnemyTarget *behind = bait(304.4f), *before = bait(304.8f);
    pen.game.Frames(2);
    for (auto* each : {before, behind}) EXPECT_TRUE(wolf.Get<IEnemyAttacker>()->IsNearTarget(*each));
}

// He always keeps ahead of it, and it is out of breath, however seldom it looks where he went.
TEST(EnemyMinds, WhoeverRunsLongEnoughTires) {
    for (const int frameRate : {30, 60}) {
        Pen pen(false, frameRate);
        engine::SceneObject& wolf = pen.Meet("Wolf", 60);
        const auto* mover = wolf.Get<IEnemyMoverToTarget>();
        const auto speedAfter = [&](double seconds) {
            for (int i = 0; i < seconds * frameRate; ++i) {
                const Vector3 at = wolf.GetTransform().Position();
                pen.Put({at.x, pen.Eyes, at.z - 8});
                pen.game.Frames(1);
            }
            return mover->Speed();
        };
        EXPECT_FLOAT_EQ(5.5f, speedAfter(8));
        EXPECT_GT(1.3f, speedAfter(13));
    }
}

// He is high above, where no way leads.
TEST(EnemyMinds, WhoeverGetsNoFurtherDoesntRunOnTheSpot) {
    Pen pen;
    const engine::SceneObject& wolf = pen.Meet("Wolf", 12);
    for (int i = 0; i < 120; ++i) pen.Put({300, pen.Eyes + 12, 300}), pen.game.Frames(1);
    EXPECT_EQ(State::MoveToTarget, pen.Now(wolf));
    EXPECT_FALSE(wolf.GetBelow<engine::Animator>()->Get<bool>("Run"));
}

TEST(EnemyMinds, AFallAndAPauseEndByThemselves) {
    Pen pen;
    auto& pause = pen.game.Get<ui::Pause>();
    engine::SceneObject& wolf = pen.Meet("Wolf", 14);
    ASSERT_TRUE(pen.Becomes(wolf, State::MoveToTarget, 3));
    pen.game.Seconds(0.5);
    pen.Blast(wolf, 1);
    ASSERT_EQ(State::KnockedDown, pen.Now(wolf));
    pause.Fire(true);
    pen.game.Seconds(0.5);
    pause.Fire(false);
    const Vector3 lies = wolf.GetTransform().Position();
    pen.game.Seconds(0.5);
    EXPECT_LT(Distance(lies, wolf.GetTransform().Position()), 0.05f) << "it still lies";

    pause.Fire(true);
    pen.game.Seconds(3);
    EXPECT_LT(Distance(lies, wolf.GetTransform().Position()), 0.05f) << "fights rest";
    pause.Fire(false);
    EXPECT_TRUE(pen.Becomes(wolf, State::TargetAttack, 12)) << "it is up again";
}

// The barrel that killed the player has felled it beside him.
TEST(EnemyMinds, WhoeverLiesWhenHeRisesLiesAtHome) {
    Pen pen;
    engine::SceneObject& bandit = pen.Meet("Bandit1", 12);
    const Vector3 home = bandit.GetTransform().Position();
    const auto away = [&] { return Distance(home, bandit.GetTransform().Position()); };
    ASSERT_TRUE(pen.Becomes(bandit, State::TargetAttack, 10));
    pen.Blast(bandit, 1);
    EXPECT_LT(8, away());
    pen.Put({300, pen.Eyes, 270});  // he wakes elsewhere
    pen.game.Get<app::Risen>().Fire();
    EXPECT_EQ(State::KnockedDown, pen.Now(bandit));
    ASSERT_TRUE(pen.Becomes(bandit, State::Idle, 4));
    EXPECT_GT(0.5f, away());
    EXPECT_NEAR(-1, bandit.GetTransform().Forward().z, 0.01f) << "and looks where it looked";
}

// A blow that has begun lands when the window closes.
TEST(EnemyMinds, APauseHoldsABlowBack) {
    Pen pen;
    pen.Meet("Wolf", 3);
    const auto hurt = pen.game.Hear<app::Damage>();
    ASSERT_TRUE(pen.game.Until([&] { return !hurt->empty(); }, 10));
    pen.game.Seconds(1);
    hurt->clear();
    ASSERT_TRUE(pen.game.Until([&] { return hurt->empty(); }, 1));
    pen.game.Get<ui::Pause>().Fire(true);
    pen.game.Seconds(5);
    EXPECT_TRUE(hurt->empty());
    pen.game.Get<ui::Pause>().Fire(false);
    EXPECT_TRUE(pen.game.Until([&] { return !hurt->empty(); }, 3));
}

// Bait eaten, target out of reach, or hit from high above: in the end it walks its round again.
TEST(EnemyMinds, WithoutATargetItComesToRest) {
    Pen pen;
    engine::SceneObject& wolf = pen.Meet("Wolf", 8);
    ASSERT_TRUE(pen.Becomes(wolf, State::TargetAttack, 10));
    pen.Box("Tower", {300, Pen::Height + 49.5f, 300}, {4, 1, 4});
    pen.Put({300, Pen::Eyes + 50, 300});
    EXPECT_TRUE(pen.Becomes(wolf, State::Idle, 45)) << int(pen.Now(wolf));
    pen.Hit(wolf, 1);
    EXPECT_TRUE(pen.Becomes(wolf, State::Idle, 15)) << int(pen.Now(wolf));
}

// He is gone when it gets up: the fight is over for all who ask.
TEST(EnemyMinds, WhoeverLosesHimSaysSo) {
    Pen pen;
    engine::SceneObject& bandit = pen.Meet("Bandit1", 8);
    const auto& fight = pen.game.Get<chains::PlayerFightChecker>();
    ASSERT_TRUE(pen.game.Until([&] { return fight.IsInFight(); }, 3));
    pen.Blast(bandit, 1);
    pen.Put(bandit.GetTransform().PointToWorld({0, 0.9f, -9}));  // behind it
    ASSERT_TRUE(pen.Becomes(bandit, State::Idle, 8));
    EXPECT_TRUE(pen.game.Until([&] { return !fight.IsInFight(); }, 3));

    engine::SceneObject& other = pen.Meet("Bandit1", 10);
    other.GetTransform().SetEulerAngles({});
    ASSERT_TRUE(pen.game.Until([&] { return fight.IsInFight(); }, 5));
    other.SetActive(false);  // a quest takes it away, or he is far off
    EXPECT_FALSE(fight.IsInFight());
}

// He strikes first, from afar: as long as it is after him he is in a fight.
TEST(EnemyMinds, WhoeverIsAfterHimSaysSo) {
    Pen pen;
    engine::SceneObject& bandit = pen.Meet("Bandit1", 30);
    const auto& fight = pen.game.Get<chains::PlayerFightChecker>();
    pen.Hit(bandit, 1);
    ASSERT_TRUE(pen.Becomes(bandit, State::MoveToTarget, 2));
    for (int seconds = 0; seconds < 20; ++seconds) {
        EXPECT_TRUE(fight.IsInFight()) << "after " << seconds << " s";
        pen.game.Get<player::IHealth>().Change(100, "test");
        pen.game.Seconds(1);
    }
}
TEST(EnemyMinds, WhoeverTurnsFromABaitToHimSaysSo) {
    Pen pen;
    const engine::Ref<engine::SceneObject> bait = &pen.Box("Bait", {300, Pen::Height + 0.3f, 304}, {});
    pen.game.Get<creatures::EnemyTargetCreate>().Fire(bait->Add<creatures::BaitEnemyTarget>());
    const engine::SceneObject& wolf = pen.Meet("Wolf", 12);
    ASSERT_TRUE(pen.Becomes(wolf, State::MoveToTarget, 3));
    const auto& fight = pen.game.Get<chains::PlayerFightChecker>();
    EXPECT_FALSE(fight.IsInFight());
    ASSERT_TRUE(pen.game.Until([&] { return !bait; }, 15)) << "it eats it";
    EXPECT_TRUE(pen.game.Until([&] { return fight.IsInFight(); }, 3));
}

// The bite that kills him poisons nobody.
TEST(EnemyMinds, ADeadManIsntPoisoned) {
    Pen pen;
    engine::SceneObject& viper = pen.Meet("Snake", 2);
    viper.Get<creatures::IEnemyModel>()->Model()->WeaponEntities.front().EffectProbability = 100;
    int wounds = 0;
    pen.game.Get<EnemyEffectDamage>().Listen(
        &pen.game, [&](creatures::IEnemyTarget&, const std::string&, const std::string&) { ++wounds; });
    auto& health = pen.game.Get<player::IHealth>();
    ASSERT_TRUE(pen.game.Until([&] { return wounds == 1; }, 10));
    health.Change(1 - static_cast<int>(health.GetCurrent()), "test");
    ASSERT_TRUE(pen.game.Until([&] { return health.GetCurrent() < 1; }, 10));
    pen.game.Seconds(1);
    EXPECT_EQ(1, wounds);
}

// It sees him several times a second, and doesn't hiss each time.
TEST(EnemyMinds, AViperHissesNowAndThen) {
    Pen pen;
    const engine::SceneObject& viper = pen.Meet("Snake", 20);
    auto& voice = *viper.Get<IEnemySounds>();
    const auto calls = [&](double after) {
        pen.game.Seconds(after);
        voice.PlayLocate();
        return viper.GetBelow<engine::AudioSource>()->IsPlaying();
    };
    EXPECT_TRUE(calls(0));
    EXPECT_FALSE(calls(2));
    EXPECT_TRUE(calls(5));
    pen.game.Seconds(5);
    voice.PlayAttack();
    EXPECT_FALSE(calls(2)) << "nor over its strike";
}

TEST(EnemyMinds, ACalmOneIsMadeAnewByAnotherDifficulty) {
    Pen pen;
    engine::SceneObject& calm = pen.Meet("Wolf", 60);
    engine::SceneObject& gate = pen.Meet("GateEnemy1", 30);
    engine::SceneObject& angry = pen.Meet("Wolf", 8);
    ASSERT_TRUE(pen.Becomes(angry, State::MoveToTarget, 4));
    for (engine::SceneObject* each : {&calm, &gate, &angry}) each->Get<creatures::IEnemyHealth>()->SetHealth(10);
    pen.game.Get<creatures::AdaptiveDifficultyRankChange>().Fire();
    EXPECT_EQ(calm.Get<creatures::IEnemyModel>()->Model()->MaxHP, pen.Health(calm));
    EXPECT_EQ(10, pen.Health(gate));
    EXPECT_EQ(10, pen.Health(angry));
}

TEST(EnemyMinds, AnAlarmWakesASleeper) {
    Pen pen;
    engine::Container& services = pen.game.GetProgram().GetSceneContainer();
    const auto body = pen.game.Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Enemy, "Snake");
    engine::SceneObject& viper =
        engine::Instantiate(services, body->Object(), {.Position = Vector3{300, Pen::Height, 302}});
    viper.Add<IndependentEnemyAlarm>();
    engine::FromJson(R"({"_alarmKey": "gong"})", *viper.Get<IndependentEnemyAlarm>());
    engine::Inject(services, viper);
    viper.Get<creatures::IEnemyModel>()->SetModel(pen.game.Get<IIndependentEnemyFabric>().GetEnemyModel("Snake"));
    auto& manager = *viper.Get<IIndependentEnemyManager>();
    manager.Init();
    manager.SetPause(false);

    const auto hurt = pen.game.Hear<app::Damage>();
    pen.game.Seconds(4);
    EXPECT_TRUE(hurt->empty());
    pen.game.Get<app::StatisticsAdd>().Fire("gong", 1);
    EXPECT_TRUE(pen.game.Until([&] { return !hurt->empty(); }, 6));
}

TEST(EnemyMinds, ADetectorTellsOfEachTarget) {
    Pen pen;
    engine::SceneObject& eyes = pen.Box("Eyes", {300, Pen::Height + 1, 305}, {});
    auto& detector = eyes.Add<IndependentEnemyTargetsDetector>();
    engine::Inject(pen.game.GetProgram().GetSceneContainer(), eyes);
    engine::SceneObject& bait = pen.Box("Bait", {300, Pen::Height, 330}, {});
    pen.game.Get<creatures::EnemyTargetCreate>().Fire(bait.Add<creatures::BaitEnemyTarget>());

    std::string told;
    const auto tell = [&](creatures::IEnemyTarget&, const std::string& reason) { told += reason + " "; };
    detector.Listen({.Uid = "Zone", .Distance = 1});  // another with its name takes its place
    detector.Listen({.Uid = "Zone",
                     .Distance = 9,
                     .OnDetect = {&eyes, tell},
                     .NoTargets = {&eyes, [&] { told += "none "; }},
                     .OnLoseTarget = {&eyes, tell}});
    ASSERT_TRUE(pen.game.Until([&] { return told.find("Player") != std::string::npos; }, 4));
    EXPECT_EQ("none Player_in_range ", told.substr(told.find("none Player"), 21)) << "the bait comes first";
    pen.game.Seconds(0.3);
    EXPECT_EQ(std::string::npos, told.find("out_range")) << told;
    pen.Put({300, Pen::Eyes, 270});
    pen.game.Seconds(0.5);
    EXPECT_NE(std::string::npos, told.find("none none Player_out_range none none")) << told;
}
