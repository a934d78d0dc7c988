#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/worldmap/base/BaseBuildingComponent.h"

#include <string>
#include <vector>

namespace actions {
struct PlayerDoesDamage;
}
namespace app {
struct StatisticsHappened;
}
namespace creatures {
class EnemyModels;
}
namespace enemies {
struct IIndependentEnemyFabric;
}
namespace world {
struct DownToSurface;
}

namespace worldmap {

class BiomeManager;
struct RestoreBaseBuilding;

// A fence that stands until its level is open.
class BiomeFence final : public engine::Component {
public:
    void Inject(BiomeManager* biomes) { _biomes = biomes; }
    FIELDS(Level)
    int Level = 0;
    void Refresh();

private:
    void OnEnable() override { Refresh(); }
    BiomeManager* _biomes = nullptr;
};
// Where the gate of that level stands, which fights back.
class GateEnemyPlace final : public engine::Component {
public:
    FIELDS(Level)
    int Level = 0;
};
// A heap that is there once its level is open.
class BiomeDestroyTrashComponent final : public BaseBuildingComponent {
public:
    FIELDS_AFTER(BaseBuildingComponent, BiomeLevel)
    int BiomeLevel = 0;
};

struct BiomeSaveValue {
    int CurrentOpenedLevel = -1;
    int CurrentLevelForDestroy = -1;  // whose gate is being struck down
    int RemainingHealth = 0;          // of that gate
    FIELDS(CurrentOpenedLevel, CurrentLevelForDestroy, RemainingHealth)
    bool operator==(const BiomeSaveValue&) const = default;
};

struct BiomeManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<BiomeSaveValue, "biome.evolution"> _saved;
    enemies::IIndependentEnemyFabric& _enemyFabric;
    creatures::EnemyModels& _enemies;
    app::StatisticsHappened& _happened;
    actions::PlayerDoesDamage& _playerDoesDamage;
    RestoreBaseBuilding& _restoreBaseBuilding;
    world::DownToSurface& _downToSurface;
};

// The land around the yard opens level by level, each behind a fence whose gate must be struck down. A gate keeps its
// wounds between visits.
class BiomeManager final : public engine::Implements<>, BiomeManagerNeeds {
public:
    explicit BiomeManager(BiomeManagerNeeds needs);
    void Init(engine::SceneObject& root);  // of a place that has just been made
    bool IsOpen(int level) const { return level <= _saved->CurrentOpenedLevel; }

private:
    void StartFight();
    void OnDestroyed();
    engine::SceneObject* CreateGate();

    engine::Ref<engine::SceneObject> _root;
    bool _isWounding = false;  // the damage that the gate takes now was dealt at an earlier visit
};

}  // namespace worldmap
