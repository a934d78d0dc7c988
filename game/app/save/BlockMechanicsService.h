#pragma once
// The game opens its features one at a time. All are closed in a new game; the story opens them.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/core/Global.h"
#include "engine/scene/Component.h"

namespace actions {
class UIHudControlsPanel;
}
namespace framework {
struct IDataService;
}
namespace loot {
class AirdropManager;
}
namespace world {
class GlobalMapButtonConditionVisible;
class RecallButtonManager;
}  // namespace world
namespace worldmap {
class MapManager;
}

namespace app {

FLAGS(EMechanic, Nothing = 0, Move = 1, Hunger = 2, Thirst = 4, HudButtons = 8, HardCurrencyCraft = 16,
      StationInteraction = 32, UsefulHints = 64, ToolDurability = 128, ThingOffers = 256, FallInsurance = 512,
      GlobalMap = 1024, Radar = 2048, StationReplace = 4096, ManualRaftFly = 8192, Shop = 16384, Mail = 32768,
      NewGame = 65536, MainMenu = 131072, HardCurrencyLongUnlock = 262144, Noise = 524288, RaftTakeOff = 1048576,
      RaftLanding = 2097152, Look = 4194304, Recall = 8388608, IdolSpawn = 16777216, Satellites = 33554432,
      Airdrops = 67108864, Everything = -1)

class BlockMechanicsService final : public engine::Implements<engine::IInitializable> {
public:
    static constexpr const char* SAVE_KEY = "unblocked.mechanics";

    BlockMechanicsService(framework::IDataService& dataService, actions::UIHudControlsPanel* hudControlsPanel,
                          worldmap::MapManager& mapManager, world::RecallButtonManager& recallButtonManager,
                          loot::AirdropManager& airdropManager,
                          world::GlobalMapButtonConditionVisible& globalMapButtonConditionVisible);
    void Initialize() override { Refresh(); }

    static bool IsBlocked(EMechanic mechanic);  // several are blocked when one of them is
    void Unblock(EMechanic mechanic);
    void Block(EMechanic mechanic);              // does nothing to a group of which one is blocked already
    void BlockWithoutSave(EMechanic mechanic);   // until the scene's end, or Unblock: no save ever keeps it
    void Save();
    void Refresh();
    void RefreshMapButton(EMechanic changed);
    void ShowRecall(bool show);

private:
    framework::IDataService& _dataService;
    engine::Ref<actions::UIHudControlsPanel> _hudControlsPanel;
    worldmap::MapManager& _mapManager;
    world::RecallButtonManager& _recallButtonManager;
    loot::AirdropManager& _airdropManager;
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
