#pragma once
#include "engine/container/Container.h"
#include "game/worldmap/map/MapMarkerInfo.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}
namespace markers {
class MarkerBehaviorSettings;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationUnload;
struct UpToRaft;
}  // namespace world

namespace worldmap {

class DummyMarker;
class HudMapSettings;
struct IPoolManager;
class MapDummy;
class MapGlobalMarkerGetter;
class MapPanelManager;

struct MapManagerNeeds {
    using FromContainer = void;
    HudMapSettings& _hudMapSettings;
    markers::MarkerBehaviorSettings& _markerBehaviorSettings;
    world::MapLocationCreated& _mapLocationCreated;
    world::DownToSurface& _downToSurface;
    world::MapLocationUnload& _mapLocationUnload;
    world::UpToRaft& _upToRaft;
    MapGlobalMarkerGetter& _globalMarkerGetter;
    MapPanelManager& _mapPanelManager;
    IPoolManager& _poolManager;
};

// Knows what is marked in the place, and shows the small map.
class MapManager final : public engine::Implements<engine::ITickable>, MapManagerNeeds {
public:
    explicit MapManager(MapManagerNeeds needs);
    void Tick() override;
    void Show(bool on);  // only on the ground

    std::vector<DummyMarker*> GetMarkers(const MarkerFilter& filter) const;
    DummyMarker* GetPlayerCorpse() const { return Find("CorpsePlayer"); }
    DummyMarker* GetPortal() const { return Find("Portal"); }
    DummyMarker* GetQuest() const;
    std::vector<DummyMarker*> GetFreeRess() const { return OfTypes({"FreeResource"}); }
    std::vector<DummyMarker*> GetResSources() const;  // to which a way leads
    std::vector<DummyMarker*> GetContainers() const { return OfTypes({"Container"}); }
    std::vector<DummyMarker*> GetBuildings() const { return OfTypes({"Building"}); }
    std::vector<DummyMarker*> GetNpcs() const { return OfTypes({"Npc", "NpcWithQuest"}); }
    std::vector<DummyMarker*> GetEnemies() const { return OfTypes({"Enemy"}); }

private:
    void HandleLocationCreated(engine::SceneObject& root);
    void HandleLocationExit();
    void Mark(const MapMarkerInfo& info);
    bool CanGetTo(const DummyMarker& node) const;  // yes until the ways are known
    std::vector<DummyMarker*> OfTypes(const std::vector<std::string>& types) const;
    DummyMarker* Find(const std::string& uid) const;

    engine::Ref<MapDummy> _mapDummy;  // of the place that stands
    std::optional<MapMarkerInfo> _questBuffer;
    std::vector<MapMarkerInfo> _markerBuffer;  // told before there was a place
};

}  // namespace worldmap
