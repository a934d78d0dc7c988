#include "game/app/save/Snapshot.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/KeyValueStore.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/scenes/UnloadLevel.h"

namespace app {

class SnapshotService final : public engine::Implements<> {
public:
    SnapshotService(Snapshot& snapshot, engine::KeyValueStore& store, PlayerManager& playerManager,
                    framework::UnloadLevel& unloadLevel, engine::Scenes& scenes)
        : _snapshot(snapshot), _store(store), _playerManager(playerManager) {
        store.Saving.Listen(this, &SnapshotService::Take);
        unloadLevel.ListenFirst(this, &SnapshotService::Take);  // before anybody lets go
        scenes.Leaving.Listen(this, &SnapshotService::Take);
    }

private:
    void Take() {
        if (SaveFlags::SandboxEnabled) return;
        _snapshot.Fire();
        _playerManager.SaveChanges();  // last: others have written into the record
        _store.Save();                 // with what nobody has marked
    }

    Snapshot& _snapshot;
    engine::KeyValueStore& _store;
    PlayerManager& _playerManager;
};

}  // namespace app

SERVICE(app::SnapshotService)
