#include "game/loot/nodes/MapLocationResourcesManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/loot/nodes/GardenbedDrop.h"
#include "game/loot/nodes/MapLocationResourcesSaver.h"
#include "game/loot/nodes/NodeSigns.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/world/places/LocationInteractionObject.h"

namespace loot {

void MapLocationResourcesManager::CreateResources(const std::string& location, engine::SceneObject& root) {
    _lastLocation = &root;
    CreateResources(location, root.GetAllBelow<ResComponentMarker>());
}

// The nodes get their tools before the map hears of them: it tells by those which of them a hand can take.
void MapLocationResourcesManager::CreateResources(const std::string& location,
                                                  const std::vector<ResComponentMarker*>& nodes) {
    std::vector<GardenbedValue> whole;
    std::vector<ResComponentMarker*> standing;
    for (ResComponentMarker* node : nodes) {
        if (node->Uid.empty()) continue;
        const int blows = _saver.GetBlowCount(location, *node);
        if (blows < 1 || IsBuiltOver(*node)) {
            _signs.Hide(node->Object(), node->LocationInteractionObject.Get());
            continue;
        }
        whole.push_back({node->Uid, blows, &node->Object()});
        standing.push_back(node);
    }
    _gardenbedDrop.Create(whole, {this, &MapLocationResourcesManager::OnResHit}, location);
    for (ResComponentMarker* node : standing) _signs.Show(node->Object(), node->LocationInteractionObject.Get());
}

// What was cut down to make room for a fire or a machine doesn't grow back through it.
bool MapLocationResourcesManager::IsBuiltOver(const ResComponentMarker& node) const {
    using enum building::NewConstructionTypes;
    constexpr engine::Vector3 size{0.5f, 6, 0.5f};
    return _pieces.IsDataCollide(size, node.GetTransform().Position() - engine::Vector3::Up() * (size.y / 2),
                                 building::ExtendBuildManager::LocationBuildKey, {Extended, Extractor});
}

void MapLocationResourcesManager::OnResHit(ResComponentMarker& node) {
    if (!node.Location.empty()) _saver.SaveChanges(node.Location, node, node.BlowCount);
}

void MapLocationResourcesManager::ResetResources(const std::string& location, engine::SceneObject& root) {
    const auto nodes = root.GetAllBelow<ResComponentMarker>(engine::Inactive::Include);
    for (ResComponentMarker* node : nodes) {
        node->Object().SetActive(true);
        node->ResetState();
    }
    CreateResources(location, nodes);
}

void MapLocationResourcesManager::DestroyAll() {
    if (!_lastLocation) return;
    for (ResComponentMarker* node : _lastLocation->GetAllBelow<ResComponentMarker>()) _signs.Forget(node->Object());
    _lastLocation = nullptr;
}

}  // namespace loot

SERVICE(loot::MapLocationResourcesManager)
