#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace actions {

// What a fall within a band of heights does.
struct FallValue {
    float FromAltitude = 0, ToAltitude = 0;  // the lower bound is out
    int DamagePercent = 0;                   // of the level's full health
    bool PlayFallSound = false, PlayLandSound = false;
    FIELDS(FromAltitude, ToAltitude, DamagePercent, PlayFallSound, PlayLandSound)
};

struct AltitudeMaxValue {
    std::string Location;
    float MaxAltitude = 0;
    FIELDS(Location, MaxAltitude)
};

// Metres, seconds and degrees. The raft flies by the first lines, the body moves by the others.
struct MovementSettings {
    float SpeedY = 2.25f, SpeedX = 1.75f, AccelerationX = 2.5f, RotateSpeed = 0.5f;
    float MaxCameraRotateX = 90, MaxCameraRotateY = 90, TimeAfterReturnCameraRotate = 2, SpeedReturnCameraRotate = 15;

    std::vector<FallValue> FallValues;
    float AntiBumpFactor = 0.75f;  // downwards while the body stands, so that it stays on the ground
    float Walk = 2, OutRaft = 4;   // on the raft, and off it
    float Jump = 5, Gravity = 20;
    float YawClamp = 360, PitchClamp = 90;

    FIELDS(_defaultMaxAltitude, _maxAltitudes, SpeedY, SpeedX, AccelerationX, RotateSpeed, MaxCameraRotateX,
           MaxCameraRotateY, TimeAfterReturnCameraRotate, SpeedReturnCameraRotate, FallValues, AntiBumpFactor, Walk,
           OutRaft, Jump, Gravity, YawClamp, PitchClamp)
    float MaxAltitude() const;  // of the raft, over the present location

private:
    float _defaultMaxAltitude = 0;
    std::vector<AltitudeMaxValue> _maxAltitudes;
};

class MovementControllerSettings final : public engine::Trackable {
public:
    FIELDS(_settings)
    MovementSettings& Settings() { return _settings; }

private:
    MovementSettings _settings;
};

}  // namespace actions
