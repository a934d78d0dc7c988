#pragma once
#include "engine/core/Life.h"
#include "game/world/places/ERaftType.h"

#include <string>
#include <vector>

namespace world {

struct FogValue {
    float VisionRange = 0, FogEnd = 0;  // metres
    FIELDS(VisionRange, FogEnd)
};

// What a place asks for when it is set up.
struct LocationSettingValue {
    std::string Uid;
    world::FogValue FogValue;
    ERaftType RaftType = ERaftType::None;
    bool IsActive = false;  // with a light of its own
    bool HasAirdrops = false;
    FIELDS(Uid, FogValue, RaftType, IsActive, HasAirdrops)
};

class LocationSettings final : public engine::Trackable {
public:
    LocationSettingValue Default;
    std::vector<LocationSettingValue> Settings;
    FIELDS(Default, Settings)
};

struct ILocationSettingDataService {
    virtual ~ILocationSettingDataService() = default;
    virtual const LocationSettingValue& GetSetting(const std::string& location) const = 0;  // the default without a row
    virtual const std::vector<LocationSettingValue>& All() const = 0;
};

struct ILocationApplySettingService {
    virtual ~ILocationApplySettingService() = default;
    virtual void Apply(const std::string& location) = 0;
};

// Applies one part of a row, such as the fog or the raft.
struct ILocationSettingSetter {
    virtual ~ILocationSettingSetter() = default;
    virtual void Set(const LocationSettingValue& setting) = 0;
};

}  // namespace world
