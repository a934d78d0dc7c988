#pragma once
// The game opens its features one at a time. All are closed in a new game; the story opens them.

#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/scene/Component.h"
#include "game/app/save/EMechanic.h"

namespace actions {
class UIHudControlsPanel;
}
namespace framework {
struct IDataService;
}
namespace world {
class GlobalMapButtonConditionVisible;
class RecallButtonManager;
}  // namespace world
namespace worldmap {
class MapManager;
}

namespace app {

class BlockMechanicsService final : public engine::Implements<engine::IInitializable> {
public:
    static constexpr const char* SAVE_KEY = "unblocked.mechanics";

    BlockMechanicsService(framework::IDataService& dataService, actions::UIHudControlsPanel* hudControlsPanel,
                          worldmap::MapManager& mapManager, world::RecallButtonManager& recallButtonManager,
                          world::GlobalMapButtonConditionVisible& globalMapButtonConditionVisible);
    void Initialize() override { Refresh(); }

    static bool IsBlocked(EMechanic mechanic);  // several are blocked when one of them is
    void Unblock(EMechanic mechanic);
    void Block(EMechanic mechanic);             // does nothing to a group of which one is blocked already
    void BlockWithoutSave(EMechanic mechanic);  // until the scene's end, or Unblock: no save ever keeps it
    void Save();
    void Refresh();
    void RefreshMapButton(EMechanic changed);

private:
    framework::IDataService& _dataService;
    engine::Ref<actions::UIHudControlsPanel> _hudControlsPanel;
    worldmap::MapManager& _mapManager;
    world::RecallButtonManager& _recallButtonManager;
    world::GlobalMapButtonConditionVisible& _globalMapButtonConditionVisible;
    static engine::Global<EMechanic> _unblockedMechanics, _blockedForNow;
};

// Hides its object whenever that appears while the mechanic is blocked.
class ActivationBlockerByMechanic final : public engine::Component {
public:
    FIELDS(_mechanic)

private:
    void OnEnable() override;
    EMechanic _mechanic = EMechanic::Nothing;
};

}  // namespace app
