// Pell's tales by touches: from the menu into a level, through it, and back to the raft with what it brought.

#include "engine/device/LocalServices.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/startup/Loading.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/end/Prizes.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/hud/IGunFightHealth.h"
#include "game/gunfight/player/GunFightWeaponManager.h"
#include "game/gunfight/score/GunFightStatistics.h"
#include "game/offers/coins/ICoins.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/record/PlayerManager.h"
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
        Get<player::PlayerManager>().GetPlayerJson()->Level = 9;
        Get<player::PlayerManager>().Save();
        DublonsNow = Dublons();
        Get<app::Loading>().LoadScene("Map");
        EXPECT_TRUE(Reaches("Map"));
        if (Until([&] { return IsOpen("PrivacyUpdateWindow"); }, 3))
            Seconds(0.5), Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 1);
    }
    bool Reaches(const std::string& scene) {
        return Until([&] {
            return GetWorld().Get<Scenes>().Active().Name() == scene && !Get<app::Loading>().Object().Active();
        });
    }
    int Dublons() { return Get<offers::ICoins>().Get("Dublon"); }
    bool Waits() { return Get<framework::IDataService>().Has(PrizesSaveKey); }
};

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
