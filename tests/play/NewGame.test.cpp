// Who begins anew finds nothing of his old game, whatever interrupts him.

#include "engine/scene/Scenes.h"
#include "engine/storage/KeyValueStore.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/time/GameTimer.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/menus/newgame/NewGameManager.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/record/PlayerManager.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/shop/mail/MailManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/menumap/MapEventsManager.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <map>
#include <regex>

using namespace engine;

namespace {

using Texts = std::map<std::string, std::string>;

struct Life {
    Play game{{.Scene = "Game"}};
    app::PlayerJson& Player() { return *game.Get<player::PlayerManager>().GetPlayerJson(); }
    KeyValueStore& Store() { return game.GetOutside().GetStore(); }

    // Leaves a trace in everything that lasts, longer than a scene or longer than the program.
    void GoFar() {
        Player().Name = "Mira";
        Player().Dublon = 500;
        Player().Level = 7;
        game.Get<player::ICharacteristicManager>().Change("Thirst", {player::EffectType::down, 41, 100, ""});
        game.Get<player::IHealth>().Change(-30, "Fall");
        game.Get<player::SkillsUpSaver>().AddLevel("ThickSkin");
        game.Get<player::WatchManager>().Add(3);
        game.Get<player::FallInsuranceChargeModel>().AddCharges(-1);
        auto& storages = game.Get<items::ContainersFactory>();
        storages.Cell({.Uid = "Belt", .Size = 4}).Put(3, "Rope", 3);
        storages.Cell({.Uid = "chest", .Size = 5}).Put(0, "Rope", 3);
        storages.Entry("steps", {"", 5});
        game.Get<app::StatisticsAdd>().Fire("rope", 2);
        game.Get<app::StatisticsManager>().SaveGlobal();
        game.Get<app::GameDataSaver>().Add("repair.Well");
        game.Get<ads::IVideoWatchSaver>().AddWatch("repair.Axe");
        game.Get<framework::GameTimer>().Start(3600, false, true);
        game.Get<app::BlockMechanicsService>().Unblock(app::EMechanic::Shop);
        game.Get<app::BootstrapSceneState>().SetZoneName("SecondZone");
        world::MapLocationManager::CurrentLocation = "Loc_Camp";
        world::RecallManager::OnSurface = true;
        game.Get<offers::PerkAddSignal>().Fire(5, "test");
        game.Get<offers::PerksSaver>().NextLevel(offers::PerkNames::Strength);
        game.Get<shop::MailManager>().PutMessage({.Item = "Rope", .Quantity = 30});
        game.Get<worldmap::BaseBuildingsSaver>().IncLevel("Warehouse");
        game.Get<worldmap::MapEventsManager>().GetEvent("DryWell");
        Store().Set("a.quest", "{}");
        game.Seconds(16);  // the next autosave
    }
    void BeginAnew() { game.Get<menus::NewGameManager>().OnNewGame(); }
    void GoTo(const std::string& scene) {
        game.Get<app::Loading>().LoadScene(scene);
        game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
    }

    // All that is kept after a minute on the raft, a look at the menu and a restart, but for what tells the time and
    // how pieces of the raft are called.
    Texts KeptAfterAWhile() {
        game.Seconds(60);
        game.Get<app::GameDataSaver>().Add("repair.Pump");  // written at a change only, with all that is still known
        GoTo("Map");
        GoTo("Game");
        game.Kill();
        game.Start();
        game.Seconds(16);
        Texts kept;
        const std::regex chance(
            "\"(AdvTimer|TotalPlayerTime|CurrentWorldTime|LastTimePlus|InstanceId)\":-?[0-9.]+|"
            "[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}");
        for (const std::string& key : Store().Keys()) kept[key] = std::regex_replace(Store().Get(key), chance, "");
        kept.erase("TimeExit.Data");
        kept.erase("start.game.time.key");
        return kept;
    }
};

}  // namespace

TEST(NewGame, IsLikeTheFirstOne) {
    Texts first, second;
    {
        Life life;
        life.Player().Name = "Mira";
        life.Player().Dublon = 500;
        first = life.KeptAfterAWhile();
    }
    Life life;
    life.GoFar();
    life.Store().Set("IsPermissionShow", "1");
    life.BeginAnew();
    life.BeginAnew();
    ASSERT_TRUE(life.game.Until([&] { return !life.Store().Has("a.quest"); }));
    EXPECT_NE("Loc_Camp", *world::MapLocationManager::CurrentLocation);
    EXPECT_FALSE(world::RecallManager::OnSurface);
    EXPECT_LT(life.game.Get<framework::TimeExit>().GetSecondAfterExit(), 2);
    second = life.KeptAfterAWhile();
    EXPECT_TRUE(second.erase("IsPermissionShow")) << "he has answered that, whatever he plays";
    second.erase("update.022.done");                                       // only a wiped store says so
    for (Texts* each : {&first, &second}) each->erase("Map.Events.Seed");  // his expeditions are others than before
    EXPECT_EQ(first, second);
}

TEST(NewGame, InTheSandboxLeavesTheRealOneAlone) {
    Life life;
    life.GoFar();
    app::SaveFlags::SandboxEnabled = true;
    life.BeginAnew();
    life.game.Seconds(1);
    EXPECT_TRUE(life.Store().Has("a.quest"));
    EXPECT_EQ(7, life.Player().Level);
}

TEST(NewGame, KilledAtAnyFrameItIsAllThereOrTheOldOneIs) {
    bool wasNew = false;
    for (int frames = 1; frames <= 12; ++frames) {
        Life life;
        life.GoFar();
        life.BeginAnew();
        life.game.Frames(frames);
        life.game.Kill();
        life.game.Start();
        const bool isNew = !life.Store().Has("a.quest");
        EXPECT_TRUE(frames > 1 || !isNew);
        EXPECT_TRUE(isNew || !wasNew);
        EXPECT_EQ(isNew ? 0 : 7, life.Player().Level);
        EXPECT_EQ(isNew ? 0 : 2, life.game.Get<app::StatisticsManager>().Get("rope"));
        EXPECT_EQ(isNew, !life.game.Get<items::ContainersFactory>().GetSavedContainer("chest"));
        EXPECT_EQ(500, life.Player().Dublon);
        wasNew = isNew;
    }
    EXPECT_TRUE(wasNew);
}
