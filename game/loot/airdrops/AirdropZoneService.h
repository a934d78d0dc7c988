#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>
#include <vector>

namespace building {
struct BuildSizeChanged;
class BuildSizeUtil;
}  // namespace building
namespace engine {
class Random;
}
namespace world {
class FlyView;
struct ILocationSettingDataService;
struct MapLocationUnload;
}  // namespace world

namespace loot {

class AirdropSettings;
struct AirdropsEnded;

// A way across the sky over the raft, flown in both directions: several lines side by side, each on several heights.
struct AirdropSpawnTrack {
    engine::Vector3 Direction;
    float SpawnChance = 0;
    std::vector<std::vector<bool>> FreeLines;  // by height and line: nobody flies there
    std::vector<bool> FreeHeights;             // nobody flies there who has boxes left

    std::vector<int> GetFreeLines(int height) const;
};

// The air around the raft in which an event takes place. Boxes fall into a ring outside its edge.
struct AirdropEventZone {
    float RadiusInner = 0, RadiusOuter = 0;
    float FogDistance = 0;
    std::vector<float> Lines;  // metres beside the raft's middle
    std::vector<AirdropSpawnTrack> SpawnTracks;

    bool IsHeightFree(int height) const;
};

// One flight: straight on, from beyond the fog to beyond the fog.
struct AirdropRoute {
    engine::Vector3 Start, Direction;
    float Length = 0, RingEntry = 0, RingExit = 0;  // metres from the start
    std::vector<engine::Vector3> DropPoints;        // in the order in which they are met
};

struct AirdropZoneServiceNeeds {
    using FromContainer = void;
    world::FlyView& _raft;
    AirdropSettings& _settings;
    world::ILocationSettingDataService& _places;
    building::BuildSizeUtil& _buildSize;
    building::BuildSizeChanged& _buildSizeChanged;
    engine::Random& _random;
    AirdropsEnded& _ended;
    world::MapLocationUnload& _unload;
};

class AirdropZoneService final : public engine::Implements<>, AirdropZoneServiceNeeds {
public:
    explicit AirdropZoneService(AirdropZoneServiceNeeds needs);
    AirdropEventZone* CurrentZone() { return _zone ? &*_zone : nullptr; }  // while there is an event
    void CalculateZone(float spawnChance);
    void ClearZone() { _zone.reset(); }
    void ClearAllTracks();  // nobody flies any more

    // Over the raft as it lies now, with a drop point for each box. Each falls at least a box's size from the next.
    AirdropRoute GetRoute(int track, int line, int height, bool forward, int boxes) const;

private:
    void Measure();  // the ring follows the raft's size
    std::vector<engine::Vector3> DropPoints(const AirdropRoute& route, float beside, int boxes) const;
    std::optional<AirdropEventZone> _zone;
};

}  // namespace loot
