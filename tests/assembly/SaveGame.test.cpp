// A player's game through autosaves, kills, deaths and the menu.

#include "engine/scene/Scenes.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/save/LoadGameManager.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace app;

namespace {

struct Life {
    AfterStory game;
    PlayerJson& Player() { return *game.Get<app::PlayerManager>().GetPlayerJson(); }
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    void SetScale(const std::string& uid, int value) {
        auto& scales = game.Get<player::ICharacteristicManager>();
        scales.Change(uid, {player::EffectType::increment, value, value - scales.GetCharacteristic(uid)->Value(), ""});
    }
    void KillAndStart() { game.Kill(), game.Start(), game.Frames(2); }
    void SeePlace() { game.Seconds(2); }  // its coming saves
    void Die(const std::string& kind) {
        Player().IsDie = true, Player().Death = kind, Player().RespawnType = RespawnType::None;
        game.Get<assembly::SaveGameManager>().Save();
        game.Frames(2);
    }
};

}  // namespace

TEST(SaveGame, ANewPlayerGetsHisKitAndKeepsWhatHeDoes) {
    Life life;
    life.game.Frames(2);
    EXPECT_EQ("Player", life.Player().Name);
    EXPECT_EQ(15, life.Player().Dublon);
    EXPECT_LT((engine::Vector3{1.5f, 0.9f, 0} - life.Body().LocalPosition()).Length(), 0.001f);
    auto count = [&](const char* uid) {
        return life.game.Get<items::ContainersFactory>().Stack({.Uid = "Backpack", .Size = 10}).Count(uid);
    };
    EXPECT_EQ(16, count("Log"));

    life.SeePlace();
    life.Player().Name = "Mira", life.Player().Dublon = 3;
    life.SetScale("Thirst", 41);
    life.game.Get<StatisticsAdd>().Fire("rope", 2);
    life.game.Seconds(12);
    life.KillAndStart();
    EXPECT_EQ("Player", life.Player().Name) << "not saved yet";

    life.Player().Name = "Mira";
    life.SetScale("Thirst", 41);
    life.game.Get<StatisticsAdd>().Fire("rope", 2);
    life.game.Seconds(16);
    life.KillAndStart();
    EXPECT_EQ("Mira", life.Player().Name);
    EXPECT_EQ(41, life.game.Get<player::PlayerStatus>().Thirst().Value());
    EXPECT_EQ(2, life.game.Get<StatisticsManager>().Get("rope"));
    EXPECT_EQ(16, count("Log"));
    EXPECT_EQ(3, life.game.Get<StatisticsManager>().Get("player.gameLaunch"));

    life.Player().Name = "Ada";
    life.game.Fold(60);
    life.KillAndStart();
    EXPECT_EQ("Ada", life.Player().Name);
    life.Player().Name = "Tam";
    life.game.Get<Loading>().LoadScene("Map");
    life.game.Until([&] { return life.game.GetWorld().Get<engine::Scenes>().Active().Name() == "Map"; });
    EXPECT_EQ("Tam", life.game.Get<app::PlayerManager>().LoadData()->Name);
}

TEST(SaveGame, TheDeadChooseAfterARestartAndFindTheirRaft) {
    Life life;
    life.game.Frames(2);
    life.Player().CurrentWorldTime = 900;
    life.game.Get<player::PlayerStatus>().Hunger().SetValue(5);
    life.Die("Fall");
    const float time = life.Player().CurrentWorldTime;
    life.KillAndStart();
    EXPECT_TRUE(SaveFlags::NeedStatisticsWindow);
    life.game.Seconds(20);
    EXPECT_EQ(time, life.Player().CurrentWorldTime) << "nothing was restored, nothing is saved over it";
    EXPECT_EQ(5, life.Player().Hunger.Value);

    const auto keys = life.game.Hear<StatisticsHappened>();
    life.Player().RespawnType = RespawnType::Watch;
    life.game.Get<assembly::SaveGameManager>().Save();
    life.game.Get<assembly::LoadGameManager>().Load();
    EXPECT_FALSE(life.Player().IsDie);
    EXPECT_FALSE(SaveFlags::NeedStatisticsWindow);
    EXPECT_TRUE(life.game.Get<building::NewBuildProxyBuilder>().IsLoaded());
    EXPECT_EQ(100, life.game.Get<player::PlayerStatus>().Hunger().Value());
    EXPECT_EQ((std::vector<std::tuple<std::string, int>>{{"use.recall.up", 1},
                                                         {"player.gameLaunch", 1},
                                                         {"resurrect.for.watch", 1},
                                                         {"player.respawn.no.skills.learned", 1}}),
              *keys);
}

TEST(SaveGame, WhoBeginsAnewInsteadOfChoosingIsNoLongerDead) {
    Life life;
    life.game.Frames(2);
    life.Die("Hunger");
    life.KillAndStart();
    EXPECT_TRUE(SaveFlags::NeedStatisticsWindow);
    life.Player().RespawnType = RespawnType::NewGame;
    life.game.Get<assembly::LoadGameManager>().Load();
    EXPECT_FALSE(SaveFlags::NeedStatisticsWindow);
    life.SetScale("Hunger", 41);
    life.game.Seconds(16);
    life.KillAndStart();
    EXPECT_EQ(41, life.game.Get<player::PlayerStatus>().Hunger().Value());
}

TEST(SaveGame, NothingIsWrittenInTheSandbox) {
    Life life;
    life.game.Frames(2);
    const std::string before = life.game.Get<framework::IDataService>().GetString("player.data");
    SaveFlags::SandboxEnabled = true;
    life.Player().Name = "Nobody";
    life.game.Seconds(20);
    EXPECT_EQ(before, life.game.Get<framework::IDataService>().GetString("player.data"));
}

TEST(SaveGame, ADamagedRecordBeginsAnewAndIsKept) {
    Life life;
    life.game.Frames(2);
    auto& store = life.game.Get<framework::IDataService>();
    for (const char* key : {"unblocked.mechanics", "bootstrapScene", "Player.StatisticEntry"})
        store.SetString(key, "{\"Name\":"), life.game.Expect(key);
    store.Save();
    life.game.Frames(2);
    life.KillAndStart();
    EXPECT_FALSE(BlockMechanicsService::IsBlocked(EMechanic::Move));
    EXPECT_TRUE(life.game.Get<framework::IDataService>().Has("bootstrapScene.unreadable1"));
}

TEST(SaveGame, MechanicsOpenAndClose) {
    const engine::OwnTables noStory{{{"ChainsData", "{}"}}};  // it opens its gates anew at each start
    engine::Play game({.Scene = "Game", .Content = noStory});
    using Gates = BlockMechanicsService;
    using enum EMechanic;
    auto& gates = game.Get<Gates>();
    gates.Unblock(~Shop);
    EXPECT_TRUE(Gates::IsBlocked(Shop) && Gates::IsBlocked(Move | Shop));
    EXPECT_FALSE(Gates::IsBlocked(Nothing));
    gates.Block(Look | Shop);
    EXPECT_FALSE(Gates::IsBlocked(Look)) << "a group stays as it is when one of it is blocked already";
    gates.Unblock(Shop | Mail);
    gates.BlockWithoutSave(Move | Look | Mail);
    EXPECT_TRUE(Gates::IsBlocked(Move));
    gates.Block(Mail);
    game.Seconds(16);  // the next autosave
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_FALSE(Gates::IsBlocked(Move | Look | Shop)) << "what a scene closed for itself is open again";
    EXPECT_TRUE(Gates::IsBlocked(Mail));
}
