#include "game/stations/model/StationManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/ads/adverts/InterstitialShow.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/markers/scene/MarkerSettings.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/markers/stations/IDataSourceForStationProgress.h"
#include "game/markers/stations/StationProgressManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/stations/timed/StationWork.h"
#include "game/stations/upgrades/StationUpgradeSpeedUpManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

#include <algorithm>

namespace items {
class BackpackManager;
}
namespace shop {
class LotteryBoxWindowManager;
}

namespace stations {

namespace {

constexpr const char* BlockedAlert = "After.Tutorial";

// Whose memory a station has. All lucky barrels share one, which outlives them: a new one is no fuller than the last.
const std::string& KeeperOf(const std::string& uid, const Station& model) {
    return model.Kind == "LotteryBox" ? model.Uid : uid;
}

template <class List, class Fits>
std::vector<StationInstance*> Select(const List& instances, Fits fits) {
    std::vector<StationInstance*> selected;
    for (const auto& each : instances)
        if (fits(*each)) selected.push_back(each.get());
    return selected;
}

}  // namespace

StationManagerTransitions::StationManagerTransitions(ui::WindowsController& windows)
    : Backpack(windows.Window<items::BackpackManager, std::string>()),
      Craft(windows.Window<CraftUpgradableManager, CraftUpgradableData>()),
      Lottery(windows.Window<shop::LotteryBoxWindowManager>()) {}

StationManager::StationManager(StationManagerNeeds needs) : StationManagerNeeds(std::move(needs)) {
    _interactWithBuilding.Listen(this, [this](building::IUiBuildingComponent& used) {
        if (used.Type() == building::EBuildingType::Station) OpenUid(used.Uid);
    });
    _openStationInBuilding.Listen(this, &StationManager::OpenUid);
}
StationManager::~StationManager() = default;

// --- Which there are ---

void StationManager::InitializeStation(UIStationComponent& component) {
    const Station* model = _stations.Find(component.Building());
    if (!model) return;
    StationInstance& instance = Create(component.Uid, *model);
    component.Disposed.Listen(this, [this, station = engine::Ref<StationInstance>(&instance)] {
        if (station) OnDisposed(*station);
    });
    _onStationInit.Fire(instance);
    if (app::SaveFlags::SandboxEnabled) return;
    AddMarker(component.Object(), instance, component);
    AddProcess(instance);
}
StationInstance* StationManager::InitializeStationInBuilding(const std::string& uid, const std::string& station,
                                                             engine::Callback<>) {
    const Station* model = FindInstance(uid) ? nullptr : _stations.Find(station);
    if (!model) return nullptr;
    StationInstance& instance = Create(uid, *model);
    _onStationInit.Fire(instance);
    AddProcess(instance);
    return &instance;
}
void StationManager::SetStationByName(const std::string& station, int level) {
    const auto known = FindStations(station);
    const Station* model = known.empty() ? _stations.Find(station) : nullptr;
    Current = model ? &Create(station, *model) : known.empty() ? nullptr : known.front();
    if (app::LongEntry* entry = Current ? Current->Entry(StationInstance::LEVEL) : nullptr) entry->Value = level;
}

StationInstance& StationManager::Create(const std::string& uid, const Station& model) {
    auto& instance = *_instances.emplace_back(std::make_unique<StationInstance>(uid, model));
    const std::string& keeper = KeeperOf(uid, model);
    for (const app::LongEntry& entry : model.Entries) {
        app::LongEntry& saved = *instance.Data.emplace_back(&_containersFactory.Entry(entry.Key + keeper, entry));
        saved.Key = entry.Key;  // a damaged save may name it otherwise, and nobody would find it
        // A slot that the table has opened since opens in old saves, too.
        if (saved.Value == -1 && engine::Contains(entry.Key, "Cell")) saved.Value = entry.Value;
    }
    for (const app::StringEntry& entry : model.StringEntries)
        instance.StringData.emplace_back(&_containersFactory.StringEntry(entry.Key + keeper, entry))->Key = entry.Key;
    std::vector<items::IStorage*> storages;
    for (items::StorageSettings settings : model.Containers) {
        settings.Uid += uid;
        storages.push_back(&_containersFactory.Container(settings));
    }
    if (!storages.empty()) instance.StorageInput = storages[0];
    if (storages.size() > 1) Mend(instance, *(instance.StorageOutput = storages[1]));
    instance.Work = std::make_unique<StationWork>(instance, _work);
    return instance;
}
// What the station can't have made, after a change of its recipes, goes to the player.
void StationManager::Mend(StationInstance& instance, items::IStorage& output) {
    for (items::Cell& cell : output.Cells()) {
        if (!cell.Thing || std::ranges::any_of(instance.Recipes(), [&](const StationRecipe& recipe) {
                return cell.Contains(recipe.Result.front().Thing);
            }))
            continue;
        engine::LogError("no recipe of " + instance.Name() + " makes " + cell.Thing->Uid.Uid);
        _mail.Send(cell, "Station.WrongCraft");
        const std::string slot = std::to_string(output.GetIndex(cell));
        for (const auto& [key, value] : {std::pair{"Cell", 1}, {"Timestamp", 0}, {"Duration", 0}})
            if (app::LongEntry* entry = instance.Entry(key + slot)) entry->Value = value;
    }
}

void StationManager::AddMarker(engine::SceneObject& root, StationInstance& instance,
                               building::IUiBuildingComponent& component) {
    const markers::MarkerSettings settings{
        .Root = &root,
        .LayerPoint = root.GetTransform().Position(),
        .OnClick = {&root, [this, &component] { _interactWithBuilding.Fire(component); }},
        .Icon = instance.Model.Icon,
        .StationKind = instance.Kind()};
    if (instance.Kind() == "Burner")
        _sceneMarkers.AddOnlyWink(settings);
    else
        _sceneMarkers.AddStation(settings, true, 1);
    const auto source =
        std::ranges::find_if(_dataSources, [&](auto* each) { return each->StationKind() == instance.Kind(); });
    if (source == _dataSources.end()) {
        _stationProgress.AddStation(root, instance);
    } else {
        (*source)->AddStation(root, instance);
        _stationProgress.AddUpdateDataStation(root, **source);
    }
    _sceneMarkers.InitStation(root);
}
void StationManager::AddProcess(StationInstance& instance) {
    if (_processesManager.IsAtWork(instance)) _processesManager.AddProcess(instance);
}

// --- One goes ---

// The piece is hidden with its raft, or removed for good: which of both shows only when all have done their part.
void StationManager::OnDisposed(StationInstance& instance) {
    _processesManager.RemoveProcess(instance);
    if (Current == &instance) Current = nullptr;
    const auto found = std::ranges::find(_instances, &instance, &std::unique_ptr<StationInstance>::get);
    const std::shared_ptr<StationInstance> gone = std::move(*found);
    _instances.erase(found);
    _later.In(this, 0, [this, gone] {
        if (!FindInstance(gone->Uid) && !IsPieceSaved(gone->Uid)) Wipe(*gone);
    });
}
bool StationManager::IsPieceSaved(const std::string& uid) const {
    return std::ranges::any_of(engine::MembersOf<building::NewBuildKey>(), [&](building::NewBuildKey key) {
        return std::ranges::any_of(_pieces.GetAll(key),
                                   [&](const auto& piece) { return uid.ends_with("." + piece.Unique); });
    });
}
void StationManager::Wipe(const StationInstance& instance) {
    if (const std::string& own = instance.Uid; KeeperOf(own, instance.Model) == own) {
        for (const app::LongEntry& entry : instance.Model.Entries) _containersFactory.RemoveEntry(entry.Key + own);
        for (const app::StringEntry& entry : instance.Model.StringEntries)
            _containersFactory.RemoveEntry(entry.Key + own);
    }
    for (items::IStorage* storage : {instance.StorageInput, instance.StorageOutput}) {
        if (!storage) continue;
        Rescue(*storage);
        _containersFactory.RemoveContainer(storage->Uid());
    }
}
// What he can't throw away comes by mail, also out of a bag.
void StationManager::Rescue(items::IStorage& storage) {
    for (items::Cell& cell : storage.Cells()) {
        if (items::IStorage* bag = _containersFactory.GetBag(cell)) Rescue(*bag);
        if (cell.Thing && !cell.Thing->IsDesctructable) _mail.Send(cell, "Station.Removed");
    }
}

// --- Windows ---

void StationManager::OpenUid(const std::string& uid) {
    StationInstance* instance = building::ReplaceSignals::IsReplace ? nullptr : FindInstance(uid);
    if (!instance) return;
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::StationInteraction))
        return _alertsShow.Fire(BlockedAlert);
    OpenInstance(*instance, "");
    _armsDrawer->Disable();
}
void StationManager::Open(const std::string& station, const std::string& recipe) {
    const auto known = FindStations(station);
    const auto best = std::ranges::max_element(known, {}, &StationInstance::Level);
    if (best != known.end()) OpenInstance(**best, recipe);
}
void StationManager::OpenInstance(StationInstance& instance, const std::string& recipe) {
    if (instance.Kind() == "Radar") return;
    if (instance.Kind() == "ChestExtendable") _prevChestUid = instance.Uid;
    Current = &instance;
    const bool isOpen = OpenWindow(instance, recipe);
    _statisticsAdd.Fire("open.station." + instance.Kind(), 1);
    if (isOpen && instance.Kind() != "Catcher") _screenStateChange.Fire(actions::ScreenState::Station);
}
bool StationManager::OpenWindow(StationInstance& instance, const std::string& recipe) {
    bool isOpen = false;  // without a panel for its kind nothing opens, and the log tells
    const std::string& kind = instance.Kind();
    const auto open = [&](auto window) { engine::Guarded(kind, [&] { window(), isOpen = true; }); };
    if (kind == "Sequence" || kind == "Stamina" || kind == "StationUpgradable") {
        _interstitialShow.Show("station", {this, [&] { open([&] { OpenStationWithUpgrade(instance, recipe); }); }});
    } else if (kind == "LotteryBox") {
        open([&] { _transitions.Lottery.Fire(); });
    } else if (kind == "MapMaker") {
        if (app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap))
            return _alertsShow.Fire(BlockedAlert), false;
        _interstitialShow.Show("exit_location", {this, [&] { open([&] { OpenGlobalMap(); }); }});
    } else {
        open([&] { _transitions.Backpack.Fire(kind); });
    }
    return isOpen;
}
void StationManager::OpenGlobalMap() {
    _statisticsAdd.Fire("map.button.click", 1);
    _openGlobalMap.Fire();
}
void StationManager::OpenStationWithUpgrade(StationInstance& instance, const std::string& recipe) {
    if (_speedUpManager.UpgradeNow(instance))
        _speedUpManager.SpeedUpWindowShow(instance);
    else
        _transitions.Craft.Fire({.StationUid = instance.Kind(), .Recept = recipe});
}
void StationManager::OpenPrevChest() {
    if (StationInstance* chest = FindInstance(_prevChestUid)) Current = chest;
}

// --- Questions ---

StationInstance* StationManager::FindInstance(const std::string& uid) const {
    const auto found = std::ranges::find_if(_instances, [&](const auto& each) { return each->Uid == uid; });
    return found == _instances.end() ? nullptr : found->get();
}
std::vector<StationInstance*> StationManager::FindStations(const std::string& station) const {
    return Select(_instances, [&](const StationInstance& each) { return each.Name() == station; });
}
std::vector<StationInstance*> StationManager::FindInstancesByKind(const std::string& kind) const {
    return Select(_instances, [&](const StationInstance& each) { return each.Kind() == kind; });
}
std::vector<StationInstance*> StationManager::GetAllStations() const {
    return Select(_instances, [](const StationInstance&) { return true; });
}
int StationManager::InWork(const std::string& item) const {
    const auto makes = _stations.GetRecipesWithResult(item);
    int times = 0;
    for (const auto& station : _instances)
        for (const app::StringEntry* cell : station->StringData)
            times += static_cast<int>(std::ranges::count(makes, cell->Value, &StationRecipe::Uid));
    return times;
}

}  // namespace stations

SERVICE(stations::StationManagerTransitions)
SERVICE(stations::StationManager)
