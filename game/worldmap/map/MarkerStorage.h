#pragma once
#include "engine/scene/Component.h"

#include <map>
#include <vector>

namespace markers {
struct MapMarkerBehavior;
}

namespace worldmap {

class DummyMarker;
class MapMarker;

// The small map's icons, in layers: by priority, then by kind. Within a kind a lower one lies over those above it. What
// leaves is used again.
class MarkerStorage final : public engine::Component {
public:
    FIELDS(_markerPrefab, _poolRoot)
    const std::vector<engine::Ref<MapMarker>>& Markers() const { return _markers; }
    bool Has(const DummyMarker& source) const;
    MapMarker& Add(DummyMarker& source, const markers::MapMarkerBehavior& behavior);
    void Remove(MapMarker& marker);
    void Clear();

private:
    void Awake() override;
    MapMarker& Make();
    engine::SceneObject& LayerOf(float priority, const std::string& type);

    engine::Ref<MapMarker> _markerPrefab;
    engine::Ref<engine::SceneObject> _poolRoot;
    std::vector<engine::Ref<MapMarker>> _markers, _pool;
    std::map<float, engine::Ref<engine::SceneObject>> _layers;
};

}  // namespace worldmap
