#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace building {
class NewBuildData;
}
namespace engine {
class SceneObject;
}

namespace loot {

class GardenbedDrop;
class MapLocationResourcesSaver;
class NodeSigns;
class ResComponentMarker;

// The nodes of a place: as many blows are left in each as the player left there.
class MapLocationResourcesManager final : public engine::Implements<> {
public:
    MapLocationResourcesManager(MapLocationResourcesSaver& saver, GardenbedDrop& gardenbedDrop, NodeSigns& signs,
                                const building::NewBuildData& pieces)
        : _saver(saver), _gardenbedDrop(gardenbedDrop), _signs(signs), _pieces(pieces) {}
    void CreateResources(const std::string& location, engine::SceneObject& root);
    void CreateResources(const std::string& location, const std::vector<ResComponentMarker*>& nodes);
    void ResetResources(const std::string& location, engine::SceneObject& root);  // full again
    void DestroyAll();

private:
    void OnResHit(ResComponentMarker& node);
    bool IsBuiltOver(const ResComponentMarker& node) const;
    MapLocationResourcesSaver& _saver;
    GardenbedDrop& _gardenbedDrop;
    NodeSigns& _signs;
    const building::NewBuildData& _pieces;
    engine::Ref<engine::SceneObject> _lastLocation;
};

}  // namespace loot
