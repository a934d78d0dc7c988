#include "tests/support/Story.h"

#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/ZoneSignals.h"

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
