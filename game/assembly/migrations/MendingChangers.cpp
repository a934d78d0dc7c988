// Changers that keep the save and mend single records in it.

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/migrations/IUpdateChanger.h"
#include "game/assembly/migrations/MendingHelpers.h"
#include "game/assembly/save/BuildsService.h"
#include "game/assembly/save/SendAllItemsToMail.h"
#include "game/building/pieces/BuildingData.h"
#include "game/chains/save/ChainSaveValue.h"
#include "game/framework/platform/Toolkit.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/stations/model/Stations.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"

#include <algorithm>

namespace assembly {
namespace {

template <engine::Literal min, engine::Literal max, engine::Literal version = max>
class Changer : public engine::Implements<IUpdateChanger> {
public:
    std::string MinVersionInclusive() const override { return min.value; }
    std::string MaxVersionExclusive() const override { return max.value; }
    std::string Version() const override { return version.value; }
    void PreUpdateAction() override {}
    void PostUpdateAction() override {}
};

// Whether this was done before. It is marked as done, so the next call answers true.
bool Done(framework::IDataService& dataService, const char* key) {
    if (dataService.Has(key)) return true;
    dataService.SetBool(key, true);
    dataService.Save();
    return false;
}

template <class List>
auto FindUid(List& list, const std::string& uid) {
    return std::find_if(list.begin(), list.end(), [&](auto& each) { return each.Uid == uid; });
}

// Buildings as an older version kept them.
struct NewBuildList {
    std::optional<std::vector<building::NewBuildValue>> Data1;
    FIELDS(Data1)
};
const std::string oldBuildsKey = BuildsService::GetOldBuildsSaveKey("ordinary_build");
const std::string islandKey = BuildsService::GetNewBuildsSaveKey(building::NewBuildKey::Raft_Island);

}  // namespace

// --- Helpers ---

void UpdateChanger033_Helper::ChangeItemsToArtefact() { _sendAllItemsToMail.ChangeAllItemsToArtefact(); }
void UpdateChanger033_Helper::SaveAllCurrency() { _sendAllItemsToMail.SaveAllCurrency(); }

void UpdateChanger033_Helper::RemoveMapMaker() {
    const auto old = _dataService.GetObject<NewBuildList>(islandKey);
    if (!old || !old->Data1) return;  // none, or of the newer form already
    building::BuildingList<building::NewBuildValue> builds{{old->Data1->begin(), old->Data1->end()}};
    builds.Data.remove_if([](auto& each) { return each.Uid == BuildsService::MAP_MAKER; });
    _dataService.SetObject(islandKey, builds);
    _dataService.Save();
}

void UpdateChanger033_Helper2::Add(const std::string& npc, const std::string& point) {
    auto spawns = _dataService.GetList<npc::NpcSpawnVo>("npcSpawn");
    if (!spawns || spawns->empty()) return;
    auto spawn = std::find_if(spawns->begin(), spawns->end(), [&](auto& each) { return each.Npc == npc; });
    if (spawn == spawns->end()) spawn = spawns->insert(spawn, {.Npc = npc});
    if (std::count(spawn->Points.begin(), spawn->Points.end(), point)) return;
    spawn->Points.push_back(point);
    _dataService.SetList("npcSpawn", *spawns);
    _dataService.Save();
}

// --- Quests, chains, statistics, places ---

class UpdateChange023 final : public Changer<"", "0.23"> {
public:
    UpdateChange023(app::StatisticsAdd& statisticsAdd, quests::IModernQuestSaver& quests,
                    worldmap::StationUpgradeConditionsSaver& conditions, worldmap::BaseBuildingsSaver& buildings)
        : _statisticsAdd(statisticsAdd), _quests(quests), _conditions(conditions), _buildings(buildings) {}

    void PostUpdateAction() override {
        using enum quests::ModernQuestState;
        if (_quests.GetFullInfo().empty()) _quests.Load();
        const auto repair = _quests.Get("RepairWarehouse"), destroy = _quests.Get("DestroyFence");
        if (repair && destroy && repair->IsIn(Completed) && destroy->IsIn(PendingStart))
            _statisticsAdd.Fire("end.quest.RepairWarehouse", 1);
        if (_conditions.Contains("upgrade.Watchtower.3")) {
            _conditions.RemoveDoneCondition("upgrade.Watchtower.3");
            _conditions.AddDoneCondition("upgrade.Watchtower.2");
        }
        if (_buildings.GetLevel("Workbench1") == 1) _conditions.AddDoneCondition("upgrade.Workshop.2");
    }

private:
    app::StatisticsAdd& _statisticsAdd;
    quests::IModernQuestSaver& _quests;
    worldmap::StationUpgradeConditionsSaver& _conditions;
    worldmap::BaseBuildingsSaver& _buildings;
};

class UpdateChanger032_1_1 final : public Changer<"0.32", "0.32.1"> {
public:
    UpdateChanger032_1_1(quests::IModernQuestSaver& quests, app::StatisticsManager& statistics)
        : _quests(quests), _statistics(statistics) {}
    void PreUpdateAction() override {
        _quests.UpdateAllConditionsFromDb();
        _statistics.ClearLocalEntry("take.treasure");
    }

private:
    quests::IModernQuestSaver& _quests;
    app::StatisticsManager& _statistics;
};

// Two quests became chains.
class UpdateChanger032_5 final : public Changer<"0.32.4", "0.32.5"> {
public:
    explicit UpdateChanger032_5(framework::IDataService& dataService) : _dataService(dataService) {}
    void PreUpdateAction() override {
        auto quests = _dataService.GetList<quests::ModernQuestSaveValue>("moder.quest.saver");
        auto chains = _dataService.GetList<chains::ChainSaveValue>("chains");
        if (!quests || !chains) return;
        for (const char* uid : {"LearnPerk", "EatCanned"}) {
            const auto quest = FindUid(*quests, uid);
            if (quest == quests->end()) continue;
            const bool completed = quest->State == quests::ModernQuestState::Completed;
            quests->erase(quest);
            if (!completed) continue;
            auto chain = FindUid(*chains, uid);
            if (chain == chains->end()) chain = chains->insert(chain, {.Uid = uid});
            chain->ChainStatus = chains::EChainStatus::Finished;
        }
        _dataService.SetList("moder.quest.saver", *quests);
        _dataService.SetList("chains", *chains);
    }

private:
    framework::IDataService& _dataService;
};

template <engine::Literal version, engine::Literal doneKey>
class OldMineChanger : public Changer<"0.33.3", "0.33.5", version> {
public:
    OldMineChanger(framework::IDataService& dataService, app::BootstrapSceneState& state)
        : _dataService(dataService), _bootstrapSceneState(state) {}
    void PostUpdateAction() override {
        if (Done(_dataService, doneKey.value)) return;
        const auto place = _dataService.GetObject<app::BootstrapSceneVo>("bootstrapScene");
        if (place && place->name == "Loc_Quest1") _bootstrapSceneState.SetSceneName("Loc_Old_mine");
    }

private:
    framework::IDataService& _dataService;
    app::BootstrapSceneState& _bootstrapSceneState;
};
class UpdateChanger033_5 final : public OldMineChanger<"0.33.5", "update.033_5xs.done"> {
    using OldMineChanger::OldMineChanger;
};
class UpdateChanger033_6 final : public OldMineChanger<"0.33.6", "update.033_6xs.done"> {
    using OldMineChanger::OldMineChanger;
};
class UpdateChanger033_7 final : public OldMineChanger<"0.33.7", "update.033_7xs.done"> {
    using OldMineChanger::OldMineChanger;
};

class UpdateChanger035_2 final : public Changer<"0.35.1", "0.35.2"> {
public:
    explicit UpdateChanger035_2(framework::IDataService& dataService) : _dataService(dataService) {}
    void PreUpdateAction() override {
        if (Done(_dataService, "update.035.2.hotfix.done")) return;
        auto place = _dataService.GetObject<app::BootstrapSceneVo>("bootstrapScene");
        if (!place) return;
        place->name = place->_name;
        _dataService.SetObject("bootstrapScene", *place);
        _dataService.Save();
    }

private:
    framework::IDataService& _dataService;
};

// --- Buildings, storages, downloads ---

template <engine::Literal max, engine::Literal doneKey>
class StationsChanger : public Changer<"0.29", max> {
public:
    StationsChanger(SendAllItemsToMail& mail, framework::IDataService& dataService, app::PlayerManager& playerManager)
        : _sendAllItemsToMail(mail), _dataService(dataService), _playerManager(playerManager) {}
    void PreUpdateAction() override {
        if (Done(_dataService, doneKey.value)) return;
        if (!_playerManager.GetPlayerJson()) return engine::Log("pure install");
        _sendAllItemsToMail.SaveAllStations();
        _sendAllItemsToMail.SendToMail();
        _dataService.SetBool("craft.stamina.add.to.full", true);
        _dataService.Save();
    }

private:
    SendAllItemsToMail& _sendAllItemsToMail;
    framework::IDataService& _dataService;
    app::PlayerManager& _playerManager;
};
class UpdateChange030_2 final : public StationsChanger<"0.30", "update.030_2.done"> {
    using StationsChanger::StationsChanger;
};
class UpdateChange030_3 final : public StationsChanger<"0.30.2", "update.030_3.done"> {
public:
    UpdateChange030_3(SendAllItemsToMail& mail, framework::IDataService& dataService, app::PlayerManager& playerManager,
                      engine::Files& files, framework::Toolkit& toolkit)
        : StationsChanger(mail, dataService, playerManager), _files(files), _toolkit(toolkit) {}
    void PostUpdateAction() override {  // what the asset server left
        for (const char* name : {"Extract", "Data", "AssetBundles.zip"})
            _files.Delete(engine::Files::Join(_toolkit.PersistentDataPath(), name));
    }

private:
    engine::Files& _files;
    framework::Toolkit& _toolkit;
};

// What chests hold goes into the mail, and the chests' storages are forgotten.
class ChestsToMail {
protected:
    ChestsToMail(stations::Stations& stations, shop::MailManager& mail, items::ContainersFactory& containersFactory)
        : _buildsService(stations, mail, containersFactory), _containersFactory(containersFactory) {}
    void Empty(const building::NewBuildValue& chest) {
        const std::vector<items::IStorage*> storages = _buildsService.GetStorages(chest);
        _buildsService.SendToMailFromStorages(storages);
        for (items::IStorage* storage : storages) _containersFactory.RemoveContainer(storage->Uid());
    }
    static bool Is(const building::NewBuildValue& build, const char* kind) {
        return engine::Lower(build.Uid).find(kind) != std::string::npos;
    }

private:
    BuildsService _buildsService;
    items::ContainersFactory& _containersFactory;
};

class UpdateChange031 final : public Changer<"", "0.31">, ChestsToMail {
public:
    UpdateChange031(framework::IDataService& dataService, stations::Stations& stations, shop::MailManager& mail,
                    items::ContainersFactory& containersFactory, engine::Random& random)
        : ChestsToMail(stations, mail, containersFactory), _dataService(dataService), _random(random) {}

    void PreUpdateAction() override {
        if (!_dataService.Has(oldBuildsKey)) return;
        NewBuildList list = _dataService.GetObject(oldBuildsKey, NewBuildList());
        if (!list.Data1) list.Data1.emplace();
        auto& builds = *list.Data1;
        if (FindUid(builds, BuildsService::MAP_MAKER) == builds.end()) PutMapMaker(builds);
        _dataService.SetObject(islandKey, list);
        _dataService.Save();
    }

private:
    void PutMapMaker(std::vector<building::NewBuildValue>& builds) {  // where the rain catcher stood
        engine::Vector3 place{-2, 0, 0};
        BuildsService::RemoveBuild(builds, BuildsService::RAIN_CATCHER, place);
        auto stands = [&](const building::NewBuildValue& each) {
            return !Is(each, "foundation") && engine::Distance(each.Position, place) < 0.2f;
        };
        for (const building::NewBuildValue& each : builds)
            if (stands(each) && Is(each, BuildsService::CHEST)) Empty(each);
        std::erase_if(builds, stands);
        builds.push_back({.Unique = BuildsService::CreateUniqueForBuilding(_random),
                          .Uid = BuildsService::MAP_MAKER,
                          .Position = place,
                          .Angle = {0, 90, 0}});
    }
    framework::IDataService& _dataService;
    engine::Random& _random;
};

class UpdateChange031_1 final : public Changer<"0.31", "0.31.1">, ChestsToMail {
public:
    UpdateChange031_1(framework::IDataService& dataService, stations::Stations& stations, shop::MailManager& mail,
                      items::ContainersFactory& containersFactory)
        : ChestsToMail(stations, mail, containersFactory), _dataService(dataService) {}
    void PreUpdateAction() override {
        const NewBuildList list = _dataService.GetObject(oldBuildsKey, NewBuildList());
        if (!list.Data1) return;
        for (const building::NewBuildValue& each : *list.Data1)
            if (Is(each, BuildsService::CHEST)) Empty(each);
    }

private:
    framework::IDataService& _dataService;
};

class UpdateChanger033_1 final : public Changer<"0.32.4", "0.33", "0.33.4"> {
public:
    UpdateChanger033_1(UpdateChanger033_Helper& helper, framework::IDataService& dataService,
                       UpdateChanger033_Helper2& helper2)
        : _helper(helper), _dataService(dataService), _helper2(helper2) {}
    void PreUpdateAction() override {
        if (_dataService.Has("update.033_5.done")) return;
        _helper.ChangeItemsToArtefact();
        _helper.RemoveMapMaker();
        _helper2.AddTrader();
    }

private:
    UpdateChanger033_Helper& _helper;
    framework::IDataService& _dataService;
    UpdateChanger033_Helper2& _helper2;
};

}  // namespace assembly

SERVICE(assembly::UpdateChanger033_Helper)
SERVICE(assembly::UpdateChanger033_Helper2)
SERVICE(assembly::UpdateChange023)
SERVICE(assembly::UpdateChange030_2)
SERVICE(assembly::UpdateChange030_3)
SERVICE(assembly::UpdateChange031)
SERVICE(assembly::UpdateChange031_1)
SERVICE(assembly::UpdateChanger032_1_1)
SERVICE(assembly::UpdateChanger032_5)
SERVICE(assembly::UpdateChanger033_1)
SERVICE(assembly::UpdateChanger033_5)
SERVICE(assembly::UpdateChanger033_6)
SERVICE(assembly::UpdateChanger033_7)
SERVICE(assembly::UpdateChanger035_2)
