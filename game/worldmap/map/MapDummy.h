#pragma once
#include "engine/core/OrderedMap.h"
#include "engine/scene/Component.h"
#include "engine/time/Value.h"

#include <string>
#include <vector>

namespace engine {
class FlatCircle;
}
namespace markers {
struct MapMarkerBehavior;
class MarkerBehaviorSettings;
}  // namespace markers

namespace worldmap {

class DummyMarker;
class HudMapSettings;
struct MapMarkerInfo;
struct MarkerFilter;

// A flat copy of a place, in map units: a marker for each thing, and around the player's own the areas of what his
// radar, his tools and his hands reach. It belongs to the place, and sleeps when the player has gone up.
class MapDummy final : public engine::Component {
public:
    FIELDS(_radiusCollider, _dummyMarkerPrefab, _playerMarker, _freeResMarkerRoot)
    void Init(const HudMapSettings& settings, const markers::MarkerBehaviorSettings& behaviorSettings);
    void CreatePlayerMarker(engine::Transform& player);

    // A marker has come near, or is shown from afar. The same one may be told again.
    const engine::Stream<DummyMarker&>& OnAdded() const { return _onAdded; }

    // None when nobody has told how such a thing is drawn. A thing has one marker: a later one takes its place.
    DummyMarker* CreateMarker(const MapMarkerInfo& info);
    void CreateOrUpdateQuestMarker(const MapMarkerInfo& info);
    void RemoveQuestMarker();

    DummyMarker* Quest() const { return _questMarker.Get(); }
    std::vector<DummyMarker*> GetMarkersByTypes(const std::vector<std::string>& types) const;  // no types: all
    DummyMarker* GetMarkerByUid(const std::string& uid) const;                                 // the newest active one
    std::vector<DummyMarker*> GetMarkersFiltered(const MarkerFilter& filter) const;
    engine::Vector3 WorldToMapPosition(engine::Vector3 world) const;

private:
    void Update() override;
    DummyMarker& Make(const std::string& name, engine::SceneObject& parent, const MapMarkerInfo& info);
    void Follow(DummyMarker& marker, const markers::MapMarkerBehavior& behavior);
    void Place(DummyMarker& marker) const;

    engine::Stream<DummyMarker&> _onAdded;
    engine::Ref<const HudMapSettings> _hudMapSettings;
    engine::Ref<const markers::MarkerBehaviorSettings> _behaviorSettings;
    engine::Ref<engine::FlatCircle> _radiusCollider;
    engine::Ref<DummyMarker> _dummyMarkerPrefab, _questMarker;
    engine::Ref<engine::Transform> _playerTransform, _playerMarker, _freeResMarkerRoot;
    engine::OrderedMap<std::string, std::vector<engine::Ref<DummyMarker>>>
        _markers;  // by the type that they began with
};

}  // namespace worldmap
