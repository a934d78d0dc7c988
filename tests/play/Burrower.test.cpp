// The sand hears the player, and what lives in it comes up: build/play/burrower-*.png.

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/building/ground/BonfireManager.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/craft/crafting/CraftDelivery.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultyManager.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/monster/MonsterSummoner.h"
#include "game/creatures/monster/PlaceForMonster.h"
#include "game/creatures/noise/NoiseManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

using engine::Vector3;

namespace {

struct Hunted : AfterStory {
    explicit Hunted(Visitors visitors = {.Burrower = true}) : AfterStory({.Scene = "Game"}, visitors) { Arrive(); }
    void Arrive() {
        WaitForRaft();
        if (!world::RecallManager::OnSurface) GoDown();
        StrikeWhenPressed();
        Seconds(0.5);
    }

    // What he does.
    void Press() { Finger(1).Tap(At("UIControll/Action")); }
    void Shout(int shots) {
        for (int i = 0; i < shots; ++i) Get<actions::NoiseHappened>().Fire(actions::NoiseType::ShootRifle);
    }
    float Health() { return Get<player::IHealth>().GetCurrent(); }

    // What it does.
    creatures::NoiseManager& Noise() { return Get<creatures::NoiseManager>(); }
    engine::SceneObject* Beast() {
        const creatures::IEnemyManager* found = Get<creatures::EnemyFabric>().GetEnemy("Monster");
        return found ? found->GetObject() : nullptr;
    }
    Vector3 Place() { return Beast()->GetTransform().Position(); }
    bool Plays(const char* state) { return Beast() && Beast()->Get<engine::Animator>()->State().Is(state); }
    float BeastsHealth() { return Beast()->Get<creatures::IEnemyHealth>()->Health(); }
    void LookAtIt() {
        if (Beast()) Player().ForceRotateTo(Place() + Vector3{0, 0.3f, 0});
        Frames(1);
    }
    // He watches it, and maybe takes a picture when it comes to that.
    bool Await(const char* state, const char* picture = nullptr, double seconds = 25, double later = 0.3) {
        if (!Until([&] { return LookAtIt(), Plays(state); }, seconds)) return false;
        Seconds(later);
        LookAtIt();
        if (picture) Screenshot(std::string("burrower-") + picture);
        return true;
    }
    void GoToTheWrecks() {
        Get<world::EnterZone>().Fire("", "Loc_Start_Ballon", false);
        ASSERT_TRUE(Until([] {
            return *world::MapLocationManager::CurrentLocation == "Loc_Start_Ballon" &&
                   !world::MapLocationManager::IsLoading;
        }));
        Seconds(3);
    }
    void Call() {
        creatures::NoiseManager::NEED_FAST_NOISE = true;
        const bool came = Until([&] { return Shout(1), Beast() != nullptr; }, 15);
        creatures::NoiseManager::NEED_FAST_NOISE = false;
        ASSERT_TRUE(came);
    }
    void StrikeUntilItFalls() {
        const auto dead = Hear<creatures::MonsterDead>();
        for (int blows = 0; blows < 120 && dead->empty(); ++blows) {
            LookAtIt();
            Press();
            Seconds(0.35);
        }
        ASSERT_EQ(1u, dead->size());
    }
    void Search(const engine::Component& wreck) {
        const Vector3 place = wreck.GetTransform().Position();
        Player().SetPosition(place + Vector3{0, 1, -1.6f});
        Player().ForceRotateTo(place + Vector3{0, 0.3f, 0});
        Seconds(0.5);
        Tap("UIControll/Interaction", 1.5);
        Tap("DropContainer/Take", 1);
    }
};

}  // namespace

TEST(Burrower, ComesWhereItHearsHimAndIsKilled) {
    Hunted game;
    game.Hold("Pistol");
    game.Screenshot("burrower-rest");
    game.Press();
    game.Seconds(0.5);
    EXPECT_FLOAT_EQ(3, game.Noise().Noise()) << "a shot";
    game.Shout(9);
    game.Seconds(2);
    game.Screenshot("burrower-half");
    game.Until([&] { return game.Shout(1), game.Noise().Anxiety() > 70; }, 20);
    game.Screenshot("burrower-alarmed");

    ASSERT_TRUE(game.Until([&] { return game.Shout(1), game.Find("FX_Dust_sand_04") != nullptr; }, 10));
    const Vector3 geyser = game.At("FX_Dust_sand_04").GetTransform().Position();
    EXPECT_NEAR(10.5f, Distance(geyser, game.Player().Position()), 2.5f);
    game.Player().ForceRotateTo(geyser + Vector3{0, 1.5f, 0});
    game.Seconds(0.7);
    game.Screenshot("burrower-geyser");
    ASSERT_TRUE(game.Await("Unburrow", "up"));
    ASSERT_TRUE(game.Await("Run", "run", 10, 0.8));
    const float health = game.Health();
    ASSERT_TRUE(game.Await("AttackLight", "light", 10, 0.33)) << "it begins with a light one";
    game.Seconds(0.5);
    EXPECT_LT(game.Health(), health);

    game.Hold("Sabre");
    const int score = game.Get<creatures::AdaptiveDifficultyManager>().Get();
    const float whole = game.BeastsHealth();
    for (int blows = 0; blows < 5 && game.BeastsHealth() == whole; ++blows)  // it may leap back
        game.LookAtIt(), game.Press(), game.Seconds(0.5);
    EXPECT_LT(game.BeastsHealth(), whole);
    game.Await("AS_Didive_Hurt_F", "hurt", 3, 0.1);
    game.StrikeUntilItFalls();
    EXPECT_LT(score, game.Get<creatures::AdaptiveDifficultyManager>().Get());
    game.Seconds(1.2);
    game.LookAtIt();
    game.Screenshot("burrower-dead");
    EXPECT_FALSE(game.Get<actions::HelperRaycast>().GetEnemyTarget()) << "his hand rests";

    // Its loot, by a touch, also when he dies beside it; the sand is quiet for a while.
    game.Get<app::Risen>().Fire();
    game.Seconds(2);
    game.LookAtIt();
    game.Screenshot("burrower-loot");
    const auto before = game.Everything();
    game.Finger(1).Tap(game.At("UIControll/Interaction"));
    game.Seconds(1.5);
    ASSERT_TRUE(game.IsOpen("DropContainer"));
    game.Screenshot("burrower-looted");
    game.Tap("DropContainer/Take", 1);
    EXPECT_NE(before, game.Everything());
    EXPECT_FALSE(game.Beast()) << "nobody opens it again, for nothing";
    game.Shout(100);
    game.Seconds(5);
    EXPECT_EQ(0, game.Noise().Noise());
}

// Its other moves, by night.
TEST(Burrower, LeapsDigsAndComesUpBehindHim) {
    Hunted game;
    app::PlayerJson night;
    night.CurrentWorldTime = 23.5f * 60;
    game.Get<world::WorldTimeManager>().SetTime(night);
    game.Call();
    ASSERT_TRUE(game.Await("AttackHeavy", "heavy", 90, 0.5));
    ASSERT_TRUE(game.Await("Jump", "leap", 120, 0.65));

    // Where it can't get at him it digs in, and comes up on his other side.
    game.Get<actions::FallInvulnerableSignal>().Fire(60);
    const Vector3 far = game.Player().Position() + (game.Player().Position() - game.Place()).Normalized() * 34.f;
    game.Player().SetPosition(far + Vector3{0, 6, 0});
    ASSERT_TRUE(game.Await("Digging", nullptr, 15, 0));
    const Vector3 left = game.Place(), near = left + (game.Player().Position() - left).Normalized() * 6.f;
    game.Player().SetPosition(near + Vector3{0, 1, 0});
    game.Seconds(0.6);
    game.LookAtIt();
    game.Screenshot("burrower-digs");
    game.Player().SetPosition(far + Vector3{0, 6, 0});
    ASSERT_TRUE(game.Await("Unburrow", "behind", 20, 0.4));
    EXPECT_LT(Distance(game.Place(), game.Player().Position()), 10);
    EXPECT_GT(Distance(game.Place(), left), 20);
}

// A question over the open backpack ends nothing.
TEST(Burrower, RestsWhileHeLooksThroughHisThings) {
    Hunted game;
    game.Call();
    ASSERT_TRUE(game.Await("AttackLight", nullptr, 20, 0.1));
    game.Tap("UIControll/Backpack", 0.6);
    ASSERT_TRUE(game.IsOpen("Backpack/Main"));
    const float health = game.Health();
    const Vector3 place = game.Place();
    const auto rests = [&](const char* when) {
        game.Seconds(4);
        EXPECT_EQ(health, game.Health()) << when;
        EXPECT_EQ(0, Distance(place, game.Place())) << when;
    };
    rests("the backpack is open");
    auto ask = game.Get<ui::WindowsController>().Window<ui::YesNoPopupManager, ui::YesNoPopupManager::Data>();
    ask.Fire({.Uid = "RemoveConstruction"});
    game.Seconds(0.6);
    game.Screenshot("burrower-question");
    rests("a question lies over it");
    game.Tap("YesNoPopup/Main/Buttons/No", 0.6);
    rests("the question has gone");
    game.PressBack();
    EXPECT_TRUE(game.Until([&] { return game.Health() < health; }, 10)) << "the blow that had begun lands";
}

TEST(Burrower, IsDrawnOffAndLeftBehind) {
    Hunted game;
    game.Call();
    ASSERT_TRUE(game.Await("Run", nullptr, 10, 0.2));

    // It bites what he has thrown.
    engine::SceneObject& bait = game.GetWorld().Make("Bait");
    const Vector3 ahead = (game.Place() - game.Player().Position()).Normalized();
    bait.GetTransform().SetPosition(game.Place() + Vector3{ahead.z * 5, 0, -ahead.x * 5});
    auto& target = bait.Add<creatures::BaitEnemyTarget>();
    target.SetHp(2);
    game.Get<creatures::EnemyTargetCreate>().Fire(target);
    const engine::Ref<engine::SceneObject> alive = &bait;
    const float health = game.Health();
    ASSERT_TRUE(game.Await("AttackLight", "bait", 15, 0.3));
    EXPECT_TRUE(game.Until([&] { return !alive; }, 15));
    EXPECT_EQ(health, game.Health());

    // Whoever takes the portal is rid of it, and of its anger.
    const auto gone = game.Hear<creatures::MonsterUnSummon>();
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(1);
    ASSERT_EQ(1u, gone->size());
    EXPECT_EQ("player_exit_to_map", std::get<1>(gone->front()));
    EXPECT_FALSE(game.Beast());
    EXPECT_EQ(0, game.Noise().Anxiety());
    game.Screenshot("burrower-away");
}

TEST(Burrower, GoesWhenHeSitsByAFire) {
    Hunted game;
    game.Call();
    ASSERT_TRUE(game.Await("Run", nullptr, 10, 0.2));
    const auto gone = game.Hear<creatures::MonsterUnSummon>();
    game.Player().Yaw(135, 1000);  // it stands in the way, and so does the portal
    game.Get<craft::CraftExtendBuildingService>().Craft("Bonfire", {});
    game.Seconds(0.5);
    game.Player().Pitch(-30 - game.Player().PitchValue(), 1000);
    game.Seconds(0.3);
    game.Tap("ReplacePanel/Place", 1.5);
    ASSERT_TRUE(building::BonfireManager::PlayerInMonsterProtectCircle);
    game.LookAtIt();
    game.Screenshot("burrower-fire");
    const Vector3 fire = game.Player().Position();
    const auto isGone = [&] {  // he keeps the fire between them, for it keeps no blow away
        if (game.Beast() && Distance(game.Place(), game.Player().Position()) < 6)
            game.Player().SetPosition(fire + (fire - game.Place()).Normalized() * 5.f + Vector3{0, 0.3f, 0});
        return !gone->empty();
    };
    ASSERT_TRUE(game.Until(isGone, 90));
    EXPECT_EQ("no_noise", std::get<1>(gone->front()));
    EXPECT_LE(game.Noise().Anxiety(), 50);
}

// Between the geyser and the beast.
TEST(Burrower, DoesntFollowWhoLeavesInTime) {
    Hunted game;
    const auto events = game.Hear<app::CharacteristicChanged>();
    const auto told = [&](const char* event) {
        return std::ranges::count(*events, event, [](const auto& each) { return std::get<0>(each); });
    };
    creatures::NoiseManager::NEED_FAST_NOISE = true;
    ASSERT_TRUE(game.Until([&] { return game.Shout(1), game.Find("FX_Dust_sand_04") != nullptr; }, 10));
    creatures::NoiseManager::NEED_FAST_NOISE = false;
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(3);
    EXPECT_FALSE(game.Beast());
    EXPECT_EQ(1, told("Monster.appear.on"));
    EXPECT_EQ(1, told("Monster.appear.off"));
    EXPECT_FALSE(game.IsOpen("AlertsWindow/SecondPermanent")) << "its banner has gone, too";
    game.GoDown();
    game.Seconds(2);
    EXPECT_FALSE(game.Beast());
    game.Call();
}

// Where the story sends him, it has to come; one quest leaves it little health.
TEST(Burrower, ComesToTheWreckedSkiffWeakened) {
    Hunted game({.Burrower = true, .Quests = true});
    game.GoToTheWrecks();
    game.Call();
    auto& summoner = game.Get<creatures::MonsterSummoner>();
    summoner.DecreaseHp(25);
    EXPECT_EQ(25, game.BeastsHealth());
    EXPECT_EQ(25, game.Beast()->Get<creatures::IEnemyModel>()->Model()->MaxHP) << "its bar is full";
    summoner.DecreaseHp(200);
    EXPECT_EQ(25, game.BeastsHealth()) << "it adds none";
    ASSERT_TRUE(game.Await("Run", "skiff", 10));

    // It falls, and he searches the wrecks until the next one drives him off.
    const auto played = game.Hear<chains::PlayTimeline>();
    game.Get<quests::ModernQuestRun>().Fire("TakeOff", false);
    game.StrikeUntilItFalls();
    game.Seconds(120);
    EXPECT_FALSE(game.IsOpen("AlertsWindow/SecondPermanent"));
    game.Seconds(25);
    EXPECT_TRUE(played->empty());
    EXPECT_TRUE(game.IsOpen("AlertsWindow/SecondPermanent")) << "he is warned";
    game.Screenshot("burrower-next");
    world::RecallManager::OnSurface = false;
    game.Seconds(30);
    world::RecallManager::OnSurface = true;
    game.Seconds(5);
    EXPECT_TRUE(played->empty()) << "it waits for who was above, and warns him again";
    EXPECT_TRUE(game.IsOpen("AlertsWindow/SecondPermanent"));
    game.Seconds(10);
    EXPECT_FALSE(game.Beast());
    EXPECT_EQ(1u, played->size());
}

// One run to the first of them was enough, and he never learnt why his task was over.
TEST(Burrower, LetsHimSearchTheWrecksBeforeItComes) {
    Hunted game({.Burrower = true, .Quests = true});
    game.GoToTheWrecks();
    game.Get<quests::ModernQuestRun>().Fire("TakeOff", false);
    auto& keys = game.GetWorld().Get<engine::Keys>();
    const auto runs = [&](double seconds) {
        for (const char* key : {"W", "S"}) {
            keys.Press(key);
            game.Seconds(seconds);
            keys.Release(key);
        }
        return game.Beast() != nullptr;
    };
    EXPECT_FALSE(runs(5));
    game.Seconds(75);
    EXPECT_TRUE(game.IsOpen("AlertsWindow/SecondPermanent")) << "he is warned";
    game.Seconds(10);
    EXPECT_TRUE(runs(3));
}

// He was flown away in the moment of his victory, past five crates that he was to search.
TEST(Burrower, WhoBeatsItSearchesTheWrecksInPeace) {
    Hunted game({.Burrower = true, .Quests = true});
    game.GoToTheWrecks();
    const auto played = game.Hear<chains::PlayTimeline>();
    game.Get<quests::ModernQuestRun>().Fire("TakeOff", false);
    game.Call();
    game.StrikeUntilItFalls();
    game.Seconds(3);
    const auto wrecks = game.GetWorld().FindAll<quests::HelpTutorialDropContainers>();
    ASSERT_EQ(5u, wrecks.size());
    const auto searched = [&] {
        return game.At("ConditionQuestHintView/Card/Back/Counter").Get<engine::Text>()->GetText();
    };
    int count = 0;
    for (const auto* wreck : wrecks) {
        EXPECT_TRUE(played->empty());
        EXPECT_EQ(std::to_string(count++) + "/5", searched());
        game.Search(*wreck);
    }
    game.Seconds(4);
    EXPECT_EQ(1u, played->size());
}

// Then nothing is left to do there but to open the beast.
TEST(Burrower, WhoHasSearchedAllWrecksIsSoonDrivenOff) {
    Hunted game({.Burrower = true, .Quests = true});
    game.GoToTheWrecks();
    const auto played = game.Hear<chains::PlayTimeline>();
    game.Get<quests::ModernQuestRun>().Fire("TakeOff", false);
    for (const auto* wreck : game.GetWorld().FindAll<quests::HelpTutorialDropContainers>()) game.Search(*wreck);
    game.Call();
    game.StrikeUntilItFalls();
    game.Seconds(8);
    EXPECT_TRUE(played->empty()) << "he looks what it had";
    game.Seconds(20);
    EXPECT_EQ(1u, played->size());
}

// A roof doesn't keep it away, but it doesn't come up inside a rock.
TEST(Burrower, NeedsRoom) {
    Hunted game;
    const Vector3 there = game.Player().Position() + Vector3{0, 0, 8};
    const auto isPlace = [&] { return game.Get<creatures::PlaceForMonster>().GetPositionOnSand(there).has_value(); };
    EXPECT_TRUE(isPlace());
    engine::SceneObject& rock = game.GetWorld().Make("Rock");
    rock.Add<engine::BoxCollider>().SetSize({3, 2, 3});
    rock.GetTransform().SetPosition(there + Vector3{0, 5, 0});
    EXPECT_TRUE(isPlace());
    rock.GetTransform().SetPosition(there);
    EXPECT_FALSE(isPlace());
}

// One had come back wounded, fell, and was looted.
TEST(Burrower, TheNextOneIsWhole) {
    Hunted game;
    auto& creatures = game.Get<creatures::EnemyFabric>();
    const auto come = [&] {
        creatures.Create("Monster", game.Player().Position() + Vector3{8, -0.9f, 0}, {});
        return game.BeastsHealth();
    };
    const float whole = come();
    game.Get<creatures::MonsterManager>().RemoveMonster(10);
    EXPECT_GT(whole, come());
    creatures.Destroy(*game.Beast(), true);
    EXPECT_EQ(whole, come());
}

TEST(Burrower, TheOldOneSwimsAroundLeantown) {
    Hunted game;
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(1);
    game.GoDown("Loc_Marlow");
    const engine::Transform& beast = game.At("OldBurrower/Beast").GetTransform();
    game.Player().SetPosition({40, 10, -40});
    const Vector3 start = beast.Position();
    for (const char* picture : {"burrower-old", "burrower-old2"}) {
        game.Player().ForceRotateTo(beast.Position() + Vector3{0, 8, 0});
        game.Frames(2);
        game.Screenshot(picture);
        game.Seconds(30);
    }
    EXPECT_GT(Distance(start, beast.Position()), 60);
    EXPECT_GT(Distance(beast.Position(), game.Player().Position()), 90);
}

// Half an hour of work: with a rest now and then it never comes, without one it does after 7 to 12 minutes.
TEST(Burrower, HearsWhoNeverRests) {
    constexpr int rate = 30, every = 40;  // frames a second, seconds
    struct Work {
        const char* Name;
        float Speed, Blows;  // metres, and strikes at trees, a second
        int Rests;           // seconds of each 40
    };
    for (const Work& work : {Work{"fells and rests", 1.5f, 0.5f, 7}, {"fells", 1.8f, 0.5f, 0}, {"runs", 6.5f, 0, 0}}) {
        AfterStory game({.Scene = "Game", .FrameRate = rate}, {.Burrower = true});
        game.WaitForRaft();
        game.GoDown();
        const auto came = game.Hear<creatures::MonsterSummon>();
        auto& body = game.Player();
        const Vector3 home = body.Position();
        constexpr float round = 8;
        float angle = 0, blow = 0;
        int frames = 0;
        for (; frames < 30 * 60 * rate && came->empty(); ++frames) {
            if (frames / rate % every >= work.Rests) {
                angle += work.Speed / round / rate;
                body.SetPosition(home + Vector3{std::sin(angle), 0, std::cos(angle) - 1} * round);
                if ((blow += work.Blows / rate) >= 1)
                    blow = 0, game.Get<actions::NoiseHappened>().Fire(actions::NoiseType::HitAxeTree);
            }
            game.Frames(1);
        }
        const int minutes = frames / rate / 60;
        EXPECT_EQ(work.Rests > 0, came->empty()) << work.Name;
        EXPECT_TRUE(came->empty() || (minutes >= 7 && minutes < 12)) << work.Name << " " << minutes;
    }
}

// Whenever the game is killed: nothing of it is left at the next start, and another one comes.
TEST(Burrower, IsGoneAfterAKillOfTheGame) {
    Hunted game;
    const auto restart = [&](const char* when) {
        SCOPED_TRACE(when);
        game.Get<app::PlayerManager>().Save(), game.Frames(2);
        const auto things = game.Everything();
        const int score = game.Get<creatures::AdaptiveDifficultyManager>().Get();
        game.Kill(), game.Start(), game.Arrive();
        EXPECT_EQ(things, game.Everything());
        EXPECT_NEAR(score, game.Get<creatures::AdaptiveDifficultyManager>().Get(), 1);
        EXPECT_FALSE(game.Beast());
        EXPECT_EQ(0, game.Noise().Noise());
        EXPECT_EQ(0, game.Noise().Anxiety());
    };
    game.Call();
    restart("it rises");
    game.Call();
    ASSERT_TRUE(game.Await("AttackLight", nullptr, 20, 1));
    restart("it fights");
    game.Call();
    ASSERT_TRUE(game.Await("AttackLight", nullptr, 20, 0.5));
    game.Hold("Sabre");
    game.StrikeUntilItFalls();
    game.Seconds(3);
    restart("it lies dead");
    game.Call();
    ASSERT_TRUE(game.Await("AttackLight", nullptr, 20, 0.5));
    game.Hold("Sabre");
    game.StrikeUntilItFalls();
    game.Seconds(3);
    game.LookAtIt();
    game.Finger(1).Tap(game.At("UIControll/Interaction"));
    game.Seconds(1.5);
    game.Tap("DropContainer/Take", 0.1);
    restart("it is looted");
}
