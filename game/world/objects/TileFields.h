#pragma once
// Ground without end: tiles come ahead of who travels, and go behind him.

#include "engine/scene/Component.h"

#include <deque>
#include <vector>

namespace actions {
class ManAttacher;
class Movement;
}  // namespace actions
namespace building {
class NewBuildProxyBuilder;
struct INewBuild;
}  // namespace building
namespace engine {
class Random;
class Transform;
}  // namespace engine

namespace world {

class FlyView;
class MapLocationsPositionManager;
class PlayerPositionOnRaft;

// Rows of tiles, chosen at random, that keep a line of cells covered.
class TileRows {
public:
    using Prefabs = std::vector<engine::Ref<engine::SceneObject>>;
    using Place = engine::Vector3 (*)(int row, int column);  // in cells
    // Rows `first` to `first + count`, in the frame of `parent`.
    void Cover(engine::SceneObject& parent, const Prefabs& prefabs, engine::Random& random, int first, int count,
               int width, int cellSize, Place place);

private:
    std::deque<std::vector<engine::Ref<engine::SceneObject>>> _rows;
    int _first = 0;
};

struct FlyViewTileGeneratorNeeds {
    using FromContainer = void;
    actions::Movement& _movement;
    building::INewBuild& _newBuild;
    PlayerPositionOnRaft& _playerPositionOnRaft;
    MapLocationsPositionManager& _positions;
    building::NewBuildProxyBuilder& _newBuildProxyBuilder;
    actions::ManAttacher& _manAttacher;
    FlyView& _raft;
    engine::Random& _random;
};

// The land under the raft while it drifts along x by itself. If the player falls off, he is put back on the raft.
class FlyViewTileGenerator final : public engine::Component {
public:
    void Inject(FlyViewTileGeneratorNeeds needs) { _needs = std::make_shared<FlyViewTileGeneratorNeeds>(needs); }
    FIELDS(_cellSize, _width, _initialLenght, _targetTag, _tilePrefabs)

private:
    void Start() override;
    void Update() override;
    void Cover();
    void PutBack();

    int _cellSize = 50, _width = 300, _initialLenght = 600;  // metres
    std::string _targetTag;
    TileRows::Prefabs _tilePrefabs;
    std::shared_ptr<FlyViewTileGeneratorNeeds> _needs;
    engine::Ref<engine::Transform> _target;
    TileRows _rows;
};

// Ground around an object that travels along z. The ground itself lies still.
class AirshipEncounterTileGenerator final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_cellSize, _width, _lenght, _tilePrefabs)

private:
    void Start() override;
    void Update() override;
    void OnDestroy() override;
    int _cellSize = 50, _width = 8, _lenght = 12;  // metres, then cells
    TileRows::Prefabs _tilePrefabs;
    engine::Random* _random = nullptr;
    engine::Ref<engine::SceneObject> _field;  // all tiles
    TileRows _rows;
};

// Turns about its own axes.
class AxisRotator final : public engine::Component {
public:
    FIELDS(Axis, smooth)
    engine::Vector3 Axis;  // degrees a second
    float smooth = 1;

private:
    void Update() override;
};

}  // namespace world
