// Pell's tales by touches: from the menu into a level, through it, and back to the raft with what it brought.

#include "engine/device/LocalServices.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "game/actions/weapons/Aiming.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/Loading.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/end/Prizes.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/hud/IGunFightHealth.h"
#include "game/gunfight/player/GunFightPlayerShoot.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/player/GunFightWeaponManager.h"
#include "game/gunfight/score/GunFightStatistics.h"
#include "game/gunfight/targets/GunFightTarget.h"
#include "game/money/coins/ICoins.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "tests/play/Marksman.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace gunfight;

namespace {

// One who has level 10, in the menu.
struct Evening : AfterStory {
    int DublonsNow = 0;
    Evening() {
        WaitForRaft();
        Get<app::PlayerManager>().GetPlayerJson()->Level = 9;
        Get<app::PlayerManager>().Save();
        DublonsNow = Dublons();
        Get<app::Loading>().LoadScene("Map");
        EXPECT_TRUE(Reaches("Map"));
        if (Until([&] { return IsOpen("OnBoardingWindow"); }, 1)) PassFirstScreens(*this);
        if (Until([&] { return IsOpen("PrivacyUpdateWindow"); }, 3))
            Seconds(0.5), Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 1);
    }
    bool Reaches(const std::string& scene) {
        return Until([&] {
            return GetWorld().Get<Scenes>().Active().Name() == scene && !Get<app::Loading>().Object().Active();
        });
    }
    int Dublons() { return Get<money::ICoins>().Get("Dublon"); }
    bool Waits() { return Get<framework::IDataService>().Has(PrizesSaveKey); }
};

void Win(Play& game) {
    for (auto* trigger : game.GetWorld().FindAll<GunFightTrigger>())
        if (trigger->Type == GunFightEventType::EndLevel) game.Get<GunFightEventSignal>().Fire(*trigger);
}

// In a level, and the countdown is over.
struct Level : Play {
    explicit Level(int stage = 1, int frameRate = 60) : Play({.Scene = SceneOf(stage), .FrameRate = frameRate}) {
        Seconds(3.2);
        EXPECT_FALSE(Paused());
    }
    bool Paused() { return Get<GunFightPause>().IsPaused(); }
    bool Over() { return Get<GunFightPause>().IsOver(); }
    float Health() { return Get<IGunFightHealth>().GetCurrentHealth(); }
    Transform& Body() { return Get<GunFightMovement>().GetTransform(); }
    void Wound(int damage, Vector3 from) { Get<app::DamageWithPosition>().Fire("Test", damage, from); }
    int Rounds() { return Get<GunFightWeaponManager>().GetCurrentAmmo(); }
};

}  // namespace

TEST(Gunfight, IsToldOnceAndPaidOnTheRaft) {
    Evening game;
    const int before = game.DublonsNow;
    game.Screenshots("gunfight-menu");
    game.Tap("MainScreen2/Panels/Gunfight", 1);
    game.Screenshots("gunfight-choice");
    game.Finger().Tap(game.At("SelectStageWindow/Main/Stage1")),
        game.Finger(1).Tap(game.At("SelectStageWindow/Main/Stage2"));
    ASSERT_TRUE(game.Reaches("Loc_GunFight1")) << "a second tap starts no other";
    EXPECT_TRUE(game.IsOpen("Countdown"));
    game.Seconds(1);
    game.Screenshots("gunfight-countdown");
    game.Seconds(2.5);

    // He shoots well, and finds a dublon.
    Marksman pell(game, {.Hits = 1, .Heads = 0.2f});
    auto& movement = game.Get<GunFightMovement>();
    auto& pause = game.Get<GunFightPause>();
    auto coin = game.GetWorld().Get<Resources>().Get<Template>("Pickables/GunFightRuby3D");
    Instantiate(coin->Object(),
                {.Position = movement.GetTransform().Position() + movement.GetTransform().Forward() * 6.f});
    for (int stop = 1; stop <= 4; ++stop) {
        ASSERT_TRUE(pell.Until([&] { return movement.IsStopped(); }, 40)) << stop;
        pell.Until([&] { return false; }, 1.2);
        game.Screenshot("gunfight-stop" + std::to_string(stop));
        ASSERT_TRUE(pell.Until([&] { return !movement.IsStopped(); }, 16)) << stop;
    }
    ASSERT_TRUE(pell.Until([&] { return pause.IsOver(); }, 20));
    EXPECT_EQ(8, game.Get<GunFightStatistics>().GetKills());
    EXPECT_TRUE(game.Waits());

    // Three pages, each a tap further.
    game.Seconds(4.2);
    game.Screenshots("gunfight-won");
    game.Tap("VictoryWindow/Headline", 1.2);
    game.Screenshots("gunfight-won-numbers");
    game.Tap("VictoryWindow/Numbers", 1.8);
    game.Screenshots("gunfight-won-reward");
    game.Tap("VictoryWindow/Reward/Choice/Leave");
    ASSERT_TRUE(game.Reaches("Map"));
    game.Seconds(1);
    game.Screenshots("gunfight-choice-after");
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage1/Video")) << "the stage is shut";
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage1/Medal"));
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage2/Free"));

    // A video opens it, and the way out by the pause costs nothing but the tale.
    game.Tap("SelectStageWindow/Main/Stage1");
    ASSERT_TRUE(game.Reaches("Loc_GunFight1"));
    game.Seconds(3.5);
    game.Tap("GunFightControll/Settings", 1);
    game.Screenshot("gunfight-pause");
    game.Tap("Pause/Main/Ways/Menu", 1);
    game.Screenshot("gunfight-leave");
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    ASSERT_TRUE(game.Reaches("Map"));
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage1/Free"));

    game.PressBack();
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("SelectStageWindow"));
    game.Tap("MainScreen2/Panels/Play");
    ASSERT_TRUE(game.Reaches("Game"));
    game.Seconds(1);
    EXPECT_FALSE(game.Waits());
    EXPECT_LT(before, game.Dublons());
}

TEST(Gunfight, IsLostOnceAndToldAgainForAVideo) {
    Level game;
    game.Wound(60, game.Body().Position() + game.Body().Forward());
    EXPECT_EQ(40, game.Health());
    game.Get<GunFightAddHealthSignal>().Fire(100);
    EXPECT_EQ(100, game.Health());
    game.Tap("GunFightControll/Fire");
    game.Tap("GunFightControll/Reload");
    game.Wound(130, game.Body().Position() + game.Body().Forward());
    EXPECT_EQ(0, game.Health());
    const Vector3 fell = game.Body().Position();
    const int rounds = game.Rounds();

    // From now on nothing counts: no bag, no shot, no reload, no fold.
    game.Get<GunFightAddHealthSignal>().Fire(100);
    game.Finger().Tap(game.At("GunFightControll/Fire"));
    game.Seconds(1);
    EXPECT_TRUE(game.At("GunFightControll/Fire").Get<ui::UISimpleButton>()->IsBlocked());
    game.Screenshot("gunfight-falls");
    game.Fold(5);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DefeatWindow"); }));
    EXPECT_FALSE(game.IsOpen("DefeatWindow/Content")) << "a click that comes now was a shot";
    game.Seconds(3);
    EXPECT_EQ(0, game.Health());
    EXPECT_EQ(rounds, game.Rounds());
    EXPECT_LT(Distance(fell, game.Body().Position()), 0.5f);
    EXPECT_FALSE(game.IsOpen("Countdown"));
    game.Screenshots("gunfight-lost");
    auto& cooldowns = game.Get<StageCooldowns>();
    EXPECT_GT(cooldowns.Remaining(1), 28'000);
    EXPECT_EQ(1, game.Get<framework::IDataService>().GetInt("gunfight.player.deaths.Loc_GunFight1"));

    game.Tap("DefeatWindow/Content/Choice/Video");
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("Countdown"); }));
    EXPECT_EQ(0, cooldowns.Remaining(1));
    EXPECT_EQ(100, game.Health());
}

TEST(Gunfight, RestsInWindowsAndFolds) {
    Level game;
    Marksman idle(game, {.Hits = 0});
    ASSERT_TRUE(idle.Until([&] { return game.Get<GunFightMovement>().IsStopped(); }, 20));
    game.Seconds(1);
    const auto& enemy = game.Get<GunFightEnemyControllerService>().All().front()->View;
    const Transform& chest = enemy.Object().GetBelow<GunFightTarget>()->GetTransform();
    const auto stands = [&](double seconds) {
        const Vector3 place = game.Body().Position(), his = chest.Position();
        const float health = game.Health();
        game.Seconds(seconds);
        return game.Paused() && Distance(place, game.Body().Position()) < 0.01f && About(his, chest.Position()) &&
               health == game.Health();
    };
    // Who opens a window while he turns doesn't turn on below it.
    const auto view = [&] { return Camera::Main(game.GetWorld())->GetTransform().Forward(); };
    idle.AimAt(game.Body().Position() + game.Body().Right() * 3.f + game.Body().Forward() * 10.f);
    game.Frames(1);
    game.PressBack();
    game.Frames(3);
    const Vector3 looked = view();
    EXPECT_TRUE(game.IsOpen("Pause"));
    EXPECT_TRUE(stands(20)) << "longer than the stop";
    EXPECT_TRUE(About(looked, view()));
    idle.LetGo();
    game.PressBack();
    game.Seconds(0.5);
    EXPECT_TRUE(game.IsOpen("Countdown"));
    EXPECT_TRUE(stands(2));
    game.Seconds(1);
    EXPECT_FALSE(game.Paused());
    EXPECT_TRUE(game.Get<GunFightMovement>().IsStopped()) << "the pause took nothing of the stop's time";

    const Vector2 fire = Finger::PlaceOf(game.At("GunFightControll/Fire"));
    game.Fold(30);
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("Countdown"));
    EXPECT_TRUE(stands(2));
    for (int i = 0; i < 12 && game.Paused(); ++i) game.Finger().Tap(fire), game.Seconds(0.1);
    EXPECT_FALSE(game.Paused());
    game.Finger().Tap(fire);
    game.Frames(3);
    EXPECT_EQ(5, game.Rounds()) << "who begins too early shoots at once";
    game.PressBack();
    game.Seconds(0.5);
    game.Fold(5);
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("Pause")) << "what stood still before does so after";
    EXPECT_FALSE(game.IsOpen("Countdown"));
}

TEST(Gunfight, ShowsFromWhereTheShotCame) {
    Level game;
    const std::map<std::string, Vector3> sides{
        {"Front", {0.4f, 0, 1}}, {"Right", {1, 0, 0.2f}}, {"Left", {-1, 0, -0.2f}}, {"Back", {0, 0, -1}}};
    for (const auto& [name, way] : sides) {
        game.Wound(13, game.Body().PointToWorld(way * 8.f));
        game.Seconds(0.4);
        for (const auto& [other, unused] : sides)
            EXPECT_EQ(name == other, game.IsOpen("GunFightControll/Damage/" + other)) << name << other;
        game.Screenshot("gunfight-hurt-" + name);
        game.Seconds(3);
    }
}

TEST(Gunfight, ReloadsOnceAtATime) {
    Level game;
    const auto fire = [&](double then = 0.35) { game.Tap("GunFightControll/Fire", then); };
    fire(), fire(0.1);
    EXPECT_EQ(4, game.Rounds());
    auto sounds = game.Hear<framework::PlaySoundSignal>();
    for (int i = 0; i < 3; ++i) game.Finger().Tap(game.At("GunFightControll/Reload")), game.Seconds(0.2);
    EXPECT_EQ(1u, sounds->size());
    fire();
    EXPECT_EQ(4, game.Rounds()) << "no shot within a reload";
    EXPECT_TRUE(game.IsOpen("GunFightControll/Aim/Hold")) << "and the ring tells so";
    game.Seconds(0.4);
    EXPECT_EQ(6, game.Rounds());
    EXPECT_FALSE(game.IsOpen("GunFightControll/Aim/Hold"));
    fire();
    game.Seconds(1.5);
    EXPECT_EQ(5, game.Rounds()) << "no second reload comes later";
    for (int i = 0; i < 5; ++i) fire();
    EXPECT_EQ(0, game.Rounds());
    game.Screenshot("gunfight-empty");
    fire();
    EXPECT_EQ("misfire", std::get<0>(sounds->back()));
    game.Seconds(0.8);
    EXPECT_EQ(6, game.Rounds()) << "an empty magazine reloads itself";
}

TEST(Gunfight, IsPlayedWithKeysAndMouse) {
    Play game({.Scene = "Loc_GunFight1"});
    game.GetWorld().Get<Touches>().Hover(Vector2{600, 300});
    game.Seconds(3.5);
    auto& keys = game.GetWorld().Get<Keys>();
    const auto rounds = [&] { return game.Get<GunFightWeaponManager>().GetCurrentAmmo(); };
    const auto press = [&](const char* key) { keys.Press(key), game.Frames(2), keys.Release(key), game.Seconds(0.4); };
    const Vector3 ahead = Camera::Main(game.GetWorld())->GetTransform().Forward();
    EXPECT_TRUE(keys.MouseCaptured());
    for (int i = 0; i < 10; ++i) keys.MoveMouse({12, 0}), game.Frames(1);
    EXPECT_GT(Angle(ahead, Camera::Main(game.GetWorld())->GetTransform().Forward()), 10);
    press("Mouse Left"), press("Space");
    EXPECT_EQ(4, rounds());
    press("R");
    game.Seconds(1);
    EXPECT_EQ(6, rounds());
    press("P");
    EXPECT_TRUE(game.IsOpen("Pause"));
    game.PressBack();
    game.Seconds(4);

    // Who still clicks as the level ends has missed nothing of what comes.
    Win(game);
    game.Seconds(0.2);
    game.Finger(Touches::Mouse).Tap({640, 360});
    game.Seconds(0.8);
    EXPECT_TRUE(game.IsOpen("VictoryWindow/Headline"));
    // Escape is also the button that leaves: the results, then the choice of stages.
    game.PressBack();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("SelectStageWindow"); }));
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage1/Video"));
    game.Fold(StageCooldowns::ADS_DELAY_SECONDS);
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("SelectStageWindow/Main/Stage1/Free")) << "he finds it open the next morning";
    game.PressBack();
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("SelectStageWindow"));
    EXPECT_TRUE(game.IsOpen("MainScreen2"));
}

// The game dies at the worst moments: a won stage is shut, and its dublons come once.
TEST(Gunfight, MayBeKilledAnyTime) {
    AfterStory game({.Scene = "Game"});
    game.WaitForRaft();
    const int before = game.Get<money::ICoins>().Get("Dublon");
    const auto play = [&](auto&& then) {
        game.Get<app::Loading>().LoadScene("Loc_GunFight2");
        ASSERT_TRUE(game.Until([&] {
            return game.GetWorld().Get<Scenes>().Active().Name() == "Loc_GunFight2" &&
                   !game.Get<app::Loading>().Object().Active();
        }));
        game.Seconds(3.2);
        const auto coin = game.GetWorld().Get<Resources>().Get<Template>("Pickables/GunFightRuby3D");
        game.Get<GunFightTargetHitSignal>().Fire(*Instantiate(coin->Object()).Get<GunFightTarget>());
        then();
        game.Restart();
    };
    const auto dublons = [&] { return game.Get<money::ICoins>().Get("Dublon") - before; };
    play([&] { game.Seconds(1); });
    EXPECT_EQ(0, dublons());
    EXPECT_EQ(0, game.Get<StageCooldowns>().Remaining(2));
    play([&] { Win(game), game.Frames(1); });
    EXPECT_EQ(1, dublons());
    EXPECT_GT(game.Get<StageCooldowns>().Remaining(2), 28'000);
    play([&] { Win(game), game.Seconds(5); });
    EXPECT_EQ(2, dublons());
    play([&] { Win(game), game.Get<app::Loading>().LoadScene("Game"), game.Frames(3); });
    EXPECT_EQ(3, dublons());
    EXPECT_EQ(3, game.Get<framework::IDataService>().GetInt("gunfight.player.wins.Loc_GunFight2"));
}

TEST(Gunfight, SpeaksRussianOnATablet) {
    Evening game;
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Tap("MainScreen2/Panels/Gunfight", 1);
    game.Screenshots("gunfight-ru-choice");
    game.Tap("SelectStageWindow/Main/Stage3");
    ASSERT_TRUE(game.Reaches("Loc_GunFight3"));
    game.Seconds(3.5);
    game.Screenshots("gunfight-ru-hud");
    Win(game);
    game.Seconds(4.2);
    EXPECT_EQ("Так лампы и доехали.", game.At("VictoryWindow/Headline/Words").Get<Text>()->GetText());
    game.Screenshots("gunfight-ru-won");
    game.Tap("VictoryWindow/Headline", 1.2);
    game.Screenshots("gunfight-ru-numbers");
    game.Tap("VictoryWindow/Numbers", 1.8);
    game.Screenshots("gunfight-ru-reward");
}

// A shot is as thick as a hand's breadth for whom it hits, and thin for what stands beside its way.
TEST(Gunfight, HitsPastTheEdgeOfAWall) {
    Level game;
    const Ray aim = actions::RayOfAim(*Camera::Main(game.GetWorld()));
    const auto box = [&](float away, float aside) -> SceneObject& {
        SceneObject& thing = game.GetWorld().Make("Box");
        thing.GetTransform().SetPosition(aim.At(away) + Vector3::Up() * aside);
        thing.Add<BoxCollider>().SetSize({0.4f, 0.4f, 0.4f});
        return thing;
    };
    SceneObject &wall = box(1, 0.26f), &target = box(2, 0);
    target.Add<GunFightTarget>();
    game.Frames(1);
    EXPECT_EQ(&target, game.Get<GunFightPlayerShoot>().Shoot().Object());
    wall.GetTransform().SetPosition(aim.At(1));
    game.Frames(1);
    EXPECT_EQ(&wall, game.Get<GunFightPlayerShoot>().Shoot().Object());
}

TEST(Gunfight, LeadsAnEnemyByHand) {
    Play game({.Scene = "GunFightDemo"});
    auto& enemy = *game.Get<GunFightEnemyControllerService>().All().front();
    const auto lead = [&](const std::string& how, double seconds) { game.Tap("Screen/Buttons/" + how, seconds); };
    game.Seconds(1);
    game.Screenshot("gunfight-demo-hides");
    lead("SwitchAutoControl", 0);
    lead("Peek", 1.4);
    game.Screenshot("gunfight-demo-peeks");
    lead("Attack", 1);
    game.Screenshot("gunfight-demo-aims");
    game.Seconds(0.65);
    game.Screenshot("gunfight-demo-shoots");
    lead("ReceiveDamage", 0.1);
    EXPECT_EQ(65, enemy.Model.Health);
    lead("Hide", 1.2);
    EXPECT_NEAR(1, enemy.Model.BodyHeight, 0.1f);
    lead("SetColor", 0.1);
    lead("Die", 1.5);
    game.Screenshot("gunfight-demo-dies");
}
