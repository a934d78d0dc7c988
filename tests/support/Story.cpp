#include "tests/support/Story.h"

#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/framework/storage/IDataService.h"

AfterStory::AfterStory(engine::PlayOptions options) : Play(std::move(options)) {
    app::AssetsBundlesState::IsLoaded = true;  // he came past the start
    if (!chains::StorySwitch::IsOn) return;  // then all is open from the start
    Frames(3);                               // the first chain waits for the player now, and writes nothing meanwhile
    std::vector<chains::ChainSaveValue> finished;
    for (const chains::ChainValue& chain : Get<chains::ChainsData>().Chains)
        finished.push_back({.Uid = chain.Uid, .ChainStatus = chains::EChainStatus::Finished});
    using Place = app::BootstrapSceneState;
    auto& store = Get<framework::IDataService>();
    store.SetList(chains::ChainSaveService::SAVE_KEY, finished);
    store.SetObject("bootstrapScene", app::BootstrapSceneVo{.zone = Place::DEFAULT_ZONE, .name = Place::DEFAULT_SCENE});
    store.Save();
    Frames(1);
    Kill();
    Start();
    app::AssetsBundlesState::IsLoaded = true;
}
