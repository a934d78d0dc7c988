// Who begins anew finds nothing of his old game, whatever interrupts him.

#include "engine/scene/Scenes.h"
#include "engine/storage/KeyValueStore.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/time/GameTimer.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/menus/newgame/NewGameManager.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/market/MarketProxy.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/doors/WorldDoorsSaver.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/menumap/MapEventsManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>
#include <memory>
#include <regex>

namespace menus {
class SandboxWindowManager;
}

using namespace engine;

namespace {

using Texts = std::map<std::string, std::string>;

// What features keep in the store by themselves, as a long game leaves it. Whoever adds such a record adds its row.
const Texts farGame{
    {"adaptive.difficulty.save", "120"},
    {"activeIdols", R"({"List":["Figure_House"]})"},
    {"addConstructions", R"({"List":[]})"},
    {"airdrop.waited", "120.5"},
    {"art.here", R"([{"Unique":1,"Level":2,"Parameters":[]}])"},
    {"auto.building.mode", "1"},
    {"already.opened.dialogs.with.quest", R"([{"Npc":"Mara","Uid":"AskRepairHouse"}])"},
    {"availableDialogs",
     R"({"_values":[{"_eNpc":"Mara","_phrases":[{"_uid":"MaraHello","_accessTick":5,"_isAvailable":true}]}]})"},
    {"biome.evolution", R"({"CurrentOpenedLevel":1,"CurrentLevelForDestroy":2,"RemainingHealth":5})"},
    {"collectedIdols", R"({"List":["IdolDuck"]})"},
    {"collect.treasures.now", R"({"Collect":3,"Max":5})"},
    {"collected.resources.drop", R"([{"Uid":"Rope","Quantity":7}])"},
    {"craft.stamina.add.to.full", "1"},
    {"craft.video.seen", R"({"For":"Campfire"})"},
    {"data.processes", R"({"Max":3,"PurchasedIds":[]})"},
    {"destroyedRaft", "1"},
    {"diary.records.state", R"({"List":["{\"Uid\":\"Wolves\",\"State\":2,\"IsRead\":true}"]})"},
    {"diary.theme.state", R"({"List":["Beasts"]})"},
    {"drop.generator.saver",
     R"([{"Unique":"camp","Containers":[{"Unique":"spot","Uid":"Crate1","IsAlreadyOpen":true}]}])"},
    {"drop.map.value",
     R"({"locationUid":"Loc_Start","CreateTime":638400000000000000,"Items":[{"Uid":"Rope","Quantity":2}]})"},
    {"environment.saver", R"({"List":[]})"},
    {"extend.tmp", R"({"Seconds":100})"},
    {"first.time.noise.counter", "3"},
    {"first.vast", "1"},
    {"flight.energy.value.save", "3"},
    {"freeResources.data.locations",
     R"([{"FreeRes":[{"Unique":"spot","IsCollectd":true,"RespawnsLeft":1}],"Location":"Loc_Start"}])"},
    {"ghostBuild", R"({"List":["{\"Uid\":\"Campfire\",\"IsActive\":true,\"IsBuild\":false}"]})"},
    {"globalMap.open.counter", "4"},
    {"idoldrop", R"([{"Uid":"IdolWork.Main.Gear","Counter":5}])"},
    {"idols", R"([{"Uid":"IdolDuck","RelationshipLvl":3}])"},
    {"idolsSapwn", R"([{"Location":"Loc_Start","IdolSpawns":[{"Unique":"0.0.0","IdolUid":"IdolDuck"}]}])"},
    {"index.mail", "4"},
    {"interactivePoints", R"([{"Uid":"Gate","IsActive":true,"ShowCounter":2}])"},
    {"interactivePoints.longUnlock", R"([{"Uid":"Gate","CurrAmounts":[3,1]}])"},
    {"killed.enemies.on.location",
     R"([{"Location":"Loc_Start","EnemyPlaces":[{"Unique":"560.0.3940","IsKilled":true,"Remains":"Wolf"}]}])"},
    {"last.quest.music", "1"},
    {"location.recall.Loc_Start", "{}"},
    {"location.travel.Loc_Start", "{}"},
    {"map.location.time.respawn", R"([{"Location":"Loc_Start","StartTimeRespawn":638400000000000000}])"},
    {"moder.quest.saver", R"({"List":["{\"Uid\":\"EatCanned\",\"State\":1}"]})"},
    {"modern.daily.pullquests.save", R"({"AvailableQuests":[{"Uid":"Planks"}]})"},
    {"modern.daily.quests.save", R"({"CurrentQuests":[],"Day":3,"EndWaitTime":638400000000000000})"},
    {"modern.quests.sequence", R"({"List":["{\"Uid\":\"Daily\",\"Count\":2}"]})"},
    {"notes.unread", R"(["Note_Oren"])"},
    {"npcSpawn", R"({"List":["{\"Npc\":\"NpcMara\",\"Points\":[\"Mara_House\"]}"]})"},
    {"open.world.recipes", R"({"Uids":["Grill"]})"},
    {"perk.cards.generation.value", R"({"GenerationDay":4,"CardsOnDay":0})"},
    {"place.created.list.save", R"({"OrdinaryAlreadyCreated":["Islet1"],"CountCreated":9,"LastLocation":"Islet1"})"},
    {"places.save.on.location", R"({"List":[]})"},
    {"process.slots", "4"},
    {"processes.extended.purchased", "1"},
    {"quest.track", R"({"Quest":"MeatDryer","IsLeft":true})"},
    {"receive.treasures", "2"},
    {"resources.data.locations", R"([{"Location":"Loc_Start","Res":[{"Unique":"tree","Blow":1}]}])"},
    {"save.count.floating", "3"},
    {"saved.resonisland.with.timelive", R"({"Islet1":{"Used":[1],"Places":[0],"DestroyTime":5}})"},
    {"show.hint.fly.now", "2"},
    {"timeOffers", R"({"OffersVo":[{"Uid":"FirstBag","StartShowTick":5,"ShowCounter":1,"Limit":0}]})"},
    {"station.upgrade.conditions", R"([{"Done":"craft.item.Rope"}])"},
    {"TimerIdForStage2", "4"},
    {"trash.save.items", R"([{"Uid":"Heap1","Items":{"Items":[{"Uid":"Rope","Quantity":2}]}}])"},
    {"trasures.save", R"([{"LocationUid":"Loc_Start","Entries":[{"Unique":"chest","IsCollected":true}]}])"},
    {"treasure.day.of.year", "3"},
    {"tutorial.time", R"({"Segment1":{"StartTick":5,"EndTick":9}})"},
    {"warehouse.extended", "true"},
    {"watch.count.video.show", "2"},
    {"world.doors.states", R"({"List":["{\"Uid\":\"cabin\",\"State\":1,\"IsTold\":true}"]})"},
};

// What belongs to the person who plays.
const Texts personal{{"dailyRewards", R"({"LastEnterTick":638400000000000000,"Statuses":[2]})"},
                     {"IsPermissionShow", "1"},
                     {"my.video.showed", "2"},
                     {"player.one.buy", "1"},
                     {"hint.show", "5"},
                     {"gunfight.best.score.by.level.Loc_GunFight1", "5000"},
                     {"last.day.give.money.pro", "7"},
                     {"update.033.8.done", "1"},
                     {"conversions.first", "1"},
                     {"save.last.events", "{}"}};

struct Life {
    std::unique_ptr<Play> player;
    Play& game;
    explicit Life(bool hasStoryBehindHim = true)
        : player(hasStoryBehindHim ? std::make_unique<AfterStory>()
                                   : std::make_unique<Play>(PlayOptions{.Scene = "Game"})),
          game(*player) {}
    app::PlayerJson& Player() { return *game.Get<app::PlayerManager>().GetPlayerJson(); }
    KeyValueStore& Store() { return game.GetOutside().GetStore(); }

    void ComeFromFar() {
        for (const Texts& texts : {farGame, personal})
            for (const auto& [key, text] : texts) Store().Set(key, text);
        Store().Save();
        game.Frames(2), game.Kill(), game.Start();
        game.Seconds(1);
        EXPECT_FALSE(game.Logged("can't be read")) << "a row isn't what its feature keeps";
    }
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
        game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 70});
        auto& storages = game.Get<items::ContainersFactory>();
        storages.Cell({.Uid = "Belt", .Size = 4}).Put(3, "Rope", 3);
        storages.Cell({.Uid = "chest", .Size = 5}).Put(0, "Rope", 3);
        storages.Entry("steps", {"", 5});
        game.Get<stations::StationManager>().InitializeStationInBuilding("fire", "Campfire")->Entry("Level")->Value = 2;
        game.Get<app::GameTimer>().Start(3600, false, true);
        game.Get<app::BootstrapSceneState>().SetZoneName("SecondZone");
        world::MapLocationManager::CurrentLocation = "Loc_Camp";
        world::RecallManager::OnSurface = true;
        game.Get<offers::PerkAddSignal>().Fire(5, "test");
        game.Get<offers::PerksSaver>().NextLevel(offers::PerkNames::Strength);
        game.Get<shop::MailManager>().PutMessage({.Item = "Rope", .Quantity = 30});
        game.Get<worldmap::BaseBuildingsSaver>().IncLevel("LandingZone");
        game.Get<worldmap::MapEventsManager>().GetEvent("DryWell");
        craft::BlockRecipesService::SetFree({"Campfire"});
        ChangeALittle("Well");
        Store().Set("a.quest", "{}");
        game.Seconds(16);  // the next autosave
    }
    // Some services write only at a change, and then all that they remember: in particular those that live with the
    // program.
    void ChangeALittle(const std::string& what) {
        game.Get<app::GameDataSaver>().Add("repair." + what);
        game.Get<ads::IVideoWatchSaver>().AddWatch("repair." + what);
        game.Get<app::StatisticsAdd>().Fire("repair." + what, 2);
        game.Get<app::StatisticsManager>().SaveGlobal();
        game.Get<app::GameTimer>().Start(9000, false, true);
        game.Get<items::ContainersFactory>().Entry("repair." + what, {"", 1});
        game.Get<world::WorldDoorsSaver>().Set({.Uid = what});
        game.Get<ads::AnalyticsRaft>().GenerateLocation(what);
    }
    void BeginAnew() { game.Get<menus::NewGameManager>().OnNewGame(); }
    void GoTo(const std::string& scene) {
        game.Get<app::Loading>().LoadScene(scene);
        game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
    }

    // All that is kept, but for what tells the time and how pieces of the raft are called.
    Texts Kept() {
        Texts kept;
        const std::regex chance(
            "\"(AdvTimer|TotalPlayerTime|CurrentWorldTime|LastTimePlus|InstanceId|StartTime|StartTick|"
            "reloadTimer)\":-?[0-9.]+|[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}");
        for (const std::string& key : Store().Keys()) kept[key] = std::regex_replace(Store().Get(key), chance, "");
        for (const char* time : {"TimeExit.Data", "start.game.time.key", "Map.Events.Seed"}) kept.erase(time);
        kept["the table of things"] = ToJson(game.Get<items::Items>());
        kept["what is free"] = std::to_string(craft::BlockRecipesService::FreeAmount());
        return kept;
    }
    // After a minute, a look at the menu, and a restart.
    std::vector<Texts> KeptAfterAWhile() {
        std::vector<Texts> kept;
        game.Seconds(60);
        ChangeALittle("Pump");
        game.Frames(2);
        kept.push_back(Kept());
        GoTo("Map");
        GoTo("Game");
        game.Seconds(16);
        kept.push_back(Kept());
        game.Kill();
        game.Start();
        game.Seconds(16);
        kept.push_back(Kept());
        return kept;
    }
};

std::string Difference(const Texts& first, const Texts& second) {
    std::string all;
    for (const auto& [key, text] : first)
        if (!second.contains(key))
            all += "\nmissing: " + key + " = " + text.substr(0, 300);
        else if (second.at(key) != text)
            all += "\n" + key + "\n  first:  " + text.substr(0, 1500) + "\n  second: " + second.at(key).substr(0, 1500);
    for (const auto& [key, text] : second)
        if (!first.contains(key)) all += "\nleft over: " + key + " = " + text.substr(0, 300);
    return all;
}

}  // namespace

TEST(NewGame, IsLikeTheFirstOne) {
    std::vector<Texts> first;
    {
        Life life(false);
        life.Player().Name = "Mira";
        life.Player().Dublon = 500;
        first = life.KeptAfterAWhile();
    }
    Life life;
    Play& game = life.game;
    life.ComeFromFar();
    life.GoFar();
    game.PressBack();
    game.PressKey("P");
    game.Tap("Pause/Main/Ways/NewGame");
    game.Screenshots("new-game");
    game.Tap("YesNoPopup/Main/Buttons/No");
    EXPECT_TRUE(life.Store().Has("a.quest"));
    game.Tap("Pause/Main/Ways/NewGame", 0.7);  // "Yes" lies in the same place: no double click chooses it
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
    ASSERT_TRUE(game.Until([&] { return !life.Store().Has("a.quest"); }));
    EXPECT_NE("Loc_Camp", *world::MapLocationManager::CurrentLocation);
    EXPECT_FALSE(world::RecallManager::OnSurface);
    EXPECT_LT(game.Get<framework::TimeExit>().GetSecondAfterExit(), 2);
    std::vector<Texts> second = life.KeptAfterAWhile();
    const char* when[]{"after a minute", "after a look at the menu", "after a restart"};
    for (int i = 0; i < 3; ++i) {
        for (const auto& [key, text] : personal) {
            EXPECT_EQ(text, second[i][key]) << key << " is his, whatever he plays";
            first[i].erase(key), second[i].erase(key);
        }
        // He has started the program more often, and looked at the settings; only a wiped store tells the last.
        // The shop's timers run towards an hour of the day.
        for (const char* key :
             {"game.started.count", "Settings.All", "update.022.done", "conversions", "gametimers.timersforsave"})
            first[i].erase(key), second[i].erase(key);
        EXPECT_EQ("", Difference(first[i], second[i])) << when[i];
    }
}

TEST(NewGame, TheSandboxLeavesTheRealOneAlone) {
    Life life;
    life.ComeFromFar();
    life.GoFar();
    life.Player().IsDie = true;  // and he hasn't chosen yet how he comes back
    life.GoTo("Map");
    life.game.Seconds(1);
    const auto kept = [&] {
        Texts all;
        for (const std::string& key : life.Store().Keys()) all[key] = life.Store().Get(key);
        all.erase("Settings.All"), all.erase("game.started.count"), all.erase("conversions");
        return all;
    };
    const Texts before = kept();
    life.game.Get<ui::WindowsController>().Window<menus::SandboxWindowManager>().Fire();
    life.game.Tap("SandboxWindow/Main/Buttons/Play");
    ASSERT_TRUE(life.game.Until([&] { return life.Store().IsTrial(); }));
    const auto play = [&] {
        life.game.Seconds(1);
        EXPECT_FALSE(life.Player().IsDie);
        life.Player().Level = 1;
        life.ChangeALittle("Sand");
        life.game.Get<money::dublon::Subtract>().Fire(10, {}, {}, "test");
        life.game.Get<app::GameSettings>().SetVolume1(0.5f);
        life.game.Get<app::GameSettings>().Save();
        life.game.Get<shop::MarketProxy>().Buy(
            "Dublons50",
            {&life.game,
             [](const shop::Goods&, shop::Response answer) { EXPECT_FALSE(shop::MarketResponse::IsSuccess(answer)); }},
            "test");
        life.Store().Set("a.quest", "changed");
        life.Store().Save();
        life.game.Seconds(16);
    };
    play();
    life.BeginAnew();
    ASSERT_TRUE(life.game.Until([&] { return !life.Store().Has("a.quest"); }));
    play();
    life.GoTo("Map");
    life.game.Seconds(1);
    EXPECT_EQ("", Difference(before, kept()));
    EXPECT_EQ(0.5f, life.game.Get<app::GameSettings>().Volume1()) << "it is his, wherever he plays";

    life.game.Get<ui::WindowsController>().Window<menus::SandboxWindowManager>().Fire();
    life.game.Tap("SandboxWindow/Main/Buttons/Play");
    ASSERT_TRUE(life.game.Until([&] { return life.Store().IsTrial(); }));
    play();
    life.game.Get<app::GameSettings>().SetVolume1(0.25f), life.game.Get<app::GameSettings>().Save();
    life.game.Fold(5), life.game.Kill(), life.game.Start();
    EXPECT_EQ(0.25f, life.game.Get<app::GameSettings>().Volume1()) << "also if he leaves by closing the program";
    EXPECT_EQ(7, life.Player().Level);
    EXPECT_EQ("{}", life.Store().Get("a.quest"));
    EXPECT_EQ(2, life.game.Get<app::StatisticsManager>().Get("repair.Well"));
}

TEST(NewGame, KilledAtAnyFrameItIsAllThereOrTheOldOneIs) {
    bool wasNew = false;
    for (int frames = 1; frames <= 12; ++frames) {
        Life life(false);
        life.GoFar();
        life.BeginAnew();
        life.game.Frames(frames);
        life.game.Kill();
        life.game.Start();
        const bool isNew = !life.Store().Has("a.quest");
        EXPECT_TRUE(frames > 1 || !isNew);
        EXPECT_TRUE(isNew || !wasNew);
        EXPECT_EQ(isNew ? 0 : 7, life.Player().Level);
        EXPECT_EQ(isNew ? 0 : 2, life.game.Get<app::StatisticsManager>().Get("repair.Well"));
        EXPECT_EQ(isNew, !life.game.Get<items::ContainersFactory>().GetSavedContainer("chest"));
        EXPECT_EQ(500, life.Player().Dublon);
        wasNew = isNew;
    }
    EXPECT_TRUE(wasNew);
}
