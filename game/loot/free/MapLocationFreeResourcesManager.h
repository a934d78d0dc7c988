#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace loot {

class FreeResComponentMarker;
class FreeResData;
class MapLocationFreeResourcesCollectListener;
class MapLocationFreeResourcesSaver;
class NodeSigns;

// The single things that lie about in a place, less those that were taken.
class MapLocationFreeResourcesManager final : public engine::Implements<> {
public:
    MapLocationFreeResourcesManager(MapLocationFreeResourcesSaver& saver, FreeResData& table, NodeSigns& signs,
                                    MapLocationFreeResourcesCollectListener& collecting)
        : _saver(saver), _table(table), _signs(signs), _collecting(collecting) {}
    void CreateResources(const std::string& location, engine::SceneObject& root);
    // Makes a thing ready to be taken. False, and it is hidden, when it was taken already or may not lie there.
    bool CreateResource(const std::string& location, FreeResComponentMarker& thing);
    void ResetResources(const std::string& location, engine::SceneObject& root);
    void DestroyAll();

private:
    bool Arm(const std::string& location, FreeResComponentMarker& thing, bool isTaken);
    MapLocationFreeResourcesSaver& _saver;
    FreeResData& _table;
    NodeSigns& _signs;
    MapLocationFreeResourcesCollectListener& _collecting;
    engine::Ref<engine::SceneObject> _lastLocation;
};

}  // namespace loot
