#include "game/worldmap/map/MarkerStorage.h"

#include "engine/core/Text.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/MapMarker.h"

#include <algorithm>
#include <utility>

namespace worldmap {

void MarkerStorage::Awake() {
    constexpr int ready = 10;
    for (int i = 0; i < ready; ++i) _pool.emplace_back(&Make());
}
MapMarker& MarkerStorage::Make() {
    return engine::Instantiate(*_markerPrefab, {.Parent = _poolRoot.Get(), .Active = false});
}

bool MarkerStorage::Has(const DummyMarker& source) const {
    return std::ranges::any_of(_markers, [&](const auto& each) { return each->Source() == &source; });
}

engine::SceneObject& MarkerStorage::LayerOf(float priority, const std::string& type) {
    auto [layer, isNew] = _layers.try_emplace(priority);
    if (isNew) {
        layer->second = &Object().AddChild("Priority layer: " + engine::ToText(priority));
        layer->second->GetTransform().SetSiblingIndex(static_cast<std::size_t>(std::distance(_layers.begin(), layer)));
    }
    const std::string name = "Type layer: " + type;
    engine::SceneObject* known = layer->second->Child(name);
    return known ? *known : layer->second->AddChild(name);
}

MapMarker& MarkerStorage::Add(DummyMarker& source, const markers::MapMarkerBehavior& behavior) {
    if (_pool.empty()) _pool.emplace_back(&Make());
    MapMarker& marker = *_pool.back();
    _pool.pop_back();
    _markers.emplace_back(&marker);

    engine::SceneObject& layer = LayerOf(behavior.Priority, source.Marker.MarkerType);
    const float height = source.WorldPosition().z;
    const auto others = layer.Children();
    const auto lower = std::ranges::find_if(others, [height](const engine::SceneObject* each) {
        const DummyMarker* other = each->Get<MapMarker>()->Source();
        return other && other->WorldPosition().z <= height;
    });
    marker.GetTransform().SetParent(&layer.GetTransform(), engine::Keep::Local);
    marker.GetTransform().SetSiblingIndex(static_cast<std::size_t>(std::distance(others.begin(), lower)));
    marker.Init(source, behavior);
    return marker;
}

void MarkerStorage::Remove(MapMarker& marker) {
    if (!std::erase(_markers, &marker)) return;
    marker.Clear();
    marker.GetTransform().SetParent(&_poolRoot->GetTransform(), engine::Keep::Local);
    _pool.emplace_back(&marker);
}
void MarkerStorage::Clear() {
    while (!_markers.empty()) Remove(*_markers.back());
}

}  // namespace worldmap

COMPONENT(worldmap::MarkerStorage)
