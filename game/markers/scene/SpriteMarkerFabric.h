#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>

namespace engine {
class Physics;
class Resources;
class Transform;
}  // namespace engine

namespace markers {

class AbstractListenMarker;
class DotListenMarker;
class DotMarker;
class DropContainerMarker;
class MarkerSettingsData;
class SpriteMarker;
class StationMarker;
class StationSequenceMarker;
struct MarkData;
struct MarkerSettings;
struct WinkMakerData;

struct SpriteMarkerFabricNeeds {
    using FromContainer = void;
    engine::Container& _container;
    engine::Physics& _physics;
    engine::Resources& _resources;
    MarkerSettingsData& _settings;
    SpriteMarker& _spriteMarker;  // these are copied for each marker
    DotMarker& _dotMarker;
    DotListenMarker& _dotListenMarker;
    StationMarker& _stationMarker;
    StationSequenceMarker& _stationSequenceMarker;
    DropContainerMarker& _dropContainerMarker;
};

// Makes the views of a marker and puts them in their place.
class SpriteMarkerFabric final : public engine::Implements<>, SpriteMarkerFabricNeeds {
public:
    explicit SpriteMarkerFabric(SpriteMarkerFabricNeeds needs) : SpriteMarkerFabricNeeds(needs) {}

    void Create(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker);  // icon; from afar a dot
    void CreateStation(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker);
    void CreateTurret(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker);
    // A dot to tap. With a pure one it is seen from much further, too.
    void CreateDot(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker, bool withPure);

private:
    template <class View>
    View& Make(const View& look, engine::Transform& parent, engine::Vector3 at, float scale, bool on);
    StationMarker& CreateSign(const StationMarker& look, const WinkMakerData& data, const MarkerSettings& settings);
    const StationMarker& GetPrefab(const std::string& stationKind) const;
    void SetUp(AbstractListenMarker& icon, const WinkMakerData& data, const MarkerSettings& settings);
    engine::Vector3 PivotOf(const WinkMakerData& data) const;
};

}  // namespace markers
