#include "game/app/startup/BootstrapScene.h"

#include "engine/container/Service.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace app {

// A damaged record is put aside, and the player begins as on a fresh store.
void BootstrapSceneState::Initialize() {
    engine::Guarded("BootstrapSceneState", [this] {
        if (Dao.IsExist()) _vo = Dao.Load().value_or(BootstrapSceneVo());
    });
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
