#include "tests/support/Story.h"

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/startup/Loading.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"

#include <gtest/gtest.h>

AfterStory::AfterStory(engine::PlayOptions options) : Play(std::move(options)) {
    app::AssetsBundlesState::IsLoaded = true;  // he came past the start
    using Place = app::BootstrapSceneState;
    if (chains::StorySwitch::IsOn) {  // else all is open from the start
        Frames(3);                    // the first chain waits for the player now, and writes nothing meanwhile
        std::vector<chains::ChainSaveValue> finished;
        for (const chains::ChainValue& chain : Get<chains::ChainsData>().Chains)
            finished.push_back({.Uid = chain.Uid, .ChainStatus = chains::EChainStatus::Finished});
        auto& store = Get<framework::IDataService>();
        store.SetList(chains::ChainSaveService::SAVE_KEY, finished);
        store.SetObject("bootstrapScene",
                        app::BootstrapSceneVo{.zone = Place::DEFAULT_ZONE, .name = Place::DEFAULT_SCENE});
        store.Save();
        Frames(1);
        Kill();
        Start();
        app::AssetsBundlesState::IsLoaded = true;
    } else if (auto* enter = GetProgram().GetSceneContainer().TryResolve<world::EnterZone>()) {
        enter->Fire(Place::DEFAULT_ZONE, Place::DEFAULT_SCENE, false);
    }
    using world::MapLocationManager;
    if (!MapLocationManager::CurrentLocation->empty())
        Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5);
}

void AfterStory::WaitForRaft() {
    ASSERT_TRUE(Until([&] { return !Get<app::Loading>().Object().Active(); }));
    Seconds(0.5);
}
void AfterStory::GoDown(const std::string& place) {
    Get<world::EnterZone>().Fire("FirstZone", place, true);
    ASSERT_TRUE(Until([] { return world::RecallManager::OnSurface && !world::MapLocationManager::IsLoading; }, 5));
    Seconds(1);
}

stations::UIStationComponent& AfterStory::Place(const std::string& station, engine::Vector3 at) {
    const auto piece = GetWorld().Get<engine::Resources>().Get<engine::Template>("ConstructionZarrow/" + station + ".0");
    engine::SceneObject& object =
        engine::Instantiate(GetProgram().GetSceneContainer(), piece->Object(), {.Parent = &At("Raft")});
    object.GetTransform().SetLocalPosition(at);
    object.SetLayer("BuildingInteraction");
    auto& component = *object.Get<stations::UIStationComponent>();
    component.Uid += ".1";
    Get<stations::StationManager>().InitializeStation(component);
    return component;
}

void AfterStory::Give(const std::string& item, int count, int rare) {
    items::AddItemData data{.Items = {item, count, 0, rare}};
    Get<app::AddItemGroup>().Fire(data);
    Frames(2);  // it is saved
}
int AfterStory::Has(const std::string& item) {
    return Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Count(item);
}
std::map<std::string, int> AfterStory::Everything() {
    std::map<std::string, int> all;
    for (items::IStorage* storage : Get<items::ContainersFactory>().GetAllSavedContainers())
        for (const items::Cell& cell : storage->Cells())
            if (cell.Thing) all[cell.Thing->Uid.Uid] += cell.Quantity;
    return all;
}
