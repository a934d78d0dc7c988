#include "game/app/assets/ExistResourcesDownloadSystem.h"

#include "engine/container/Service.h"
#include "game/app/assets/ResourceManager.h"

namespace app {

ExistResourcesDownloadSystem::ExistResourcesDownloadSystem(const engine::Clock& clock, engine::Resources& resources)
    : _resources(resources), _info(clock) {
    _info.Total = 1;
}

void ExistResourcesDownloadSystem::Download() {
    const bool there = ResourceLoader::IsFolderResourcesExists(_resources);
    _info.SetCurrent(1);
    _info.SetState(ProgressState::Done);
    _onDone.Fire(there);
}

}  // namespace app

SERVICE(app::ExistResourcesDownloadSystem)
