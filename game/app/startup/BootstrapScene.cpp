#include "game/app/startup/BootstrapScene.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace app {

// In a new game he is nowhere, and its story takes him on from there. In the sandbox, and after a damaged record, he is
// at home.
void BootstrapSceneState::Initialize() {
    if (!Dao.IsExist() && !SaveFlags::SandboxEnabled) return;
    if (const auto saved = Dao.Load())
        _vo = *saved;
    else
        Clear();
}
void BootstrapSceneState::Clear() {
    SetSceneName(DEFAULT_SCENE);
    SetZoneName(DEFAULT_ZONE);
    SetOnScene(false);
}

void BootstrapSceneSystem::Initialize() {
    _mapLocationLoadSignal.Listen(this, &BootstrapSceneSystem::HandleLocationEnter);
    const BootstrapSceneState& saved = _bootstrapSceneState;
    _enterZone.Fire(saved.GetZone(), saved.GetSceneName(), saved.GetOnScene());
}
void BootstrapSceneSystem::Dispose() { _mapLocationLoadSignal.Unlisten(this); }

}  // namespace app

SERVICE(app::BootstrapSceneDao)
SERVICE(app::BootstrapSceneState)
SERVICE(app::BootstrapSceneSystem)
