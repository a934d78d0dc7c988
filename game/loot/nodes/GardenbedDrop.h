#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace actions {
struct NoiseHappened;
}
namespace app {
struct AddExperience;
struct AddItemGroup;
}  // namespace app
namespace engine {
class Random;
class SceneObject;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}
namespace markers {
class SceneMarkerSystem;
}
namespace world {
class AudioPlayer;
}

namespace loot {

class GardenbedObjectsData;
class ResComponentMarker;
struct ResHit;

struct GardenbedValue {
    std::string Uid;
    int BlowCount = 0;  // left
    engine::SceneObject* Object = nullptr;
};

struct GardenbedDropNeeds {
    using FromContainer = void;
    GardenbedObjectsData& _objectsData;
    items::PlayerBackpacksManager& _backpacks;
    app::AddItemGroup& _addItems;
    markers::SceneMarkerSystem& _sceneMarkerSystem;
    app::AddExperience& _addExperience;
    world::AudioPlayer& _audioPlayer;
    actions::NoiseHappened& _noiseHappened;
    engine::Random& _random;
    ResHit& _resHit;
};

// Makes nodes ready for blows, and pays out each one.
class GardenbedDrop final : public engine::Implements<>, GardenbedDropNeeds {
public:
    using OnHit = engine::Callback<ResComponentMarker&>;
    explicit GardenbedDrop(GardenbedDropNeeds needs);
    void Create(const std::vector<GardenbedValue>& objects, OnHit onResHit, const std::string& location);

private:
    void Click(ResComponentMarker& node, int quantity);
    void MakeNoise(const ResComponentMarker& node);
    void FinishHit(ResComponentMarker& node);
    OnHit _onResHit;
};

}  // namespace loot
