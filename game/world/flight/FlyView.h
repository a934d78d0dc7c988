#pragma once
#include "engine/scene/Component.h"
#include "game/world/places/ERaftType.h"

namespace world {

// The root of the raft. All its pieces, and who stands on them, are its children.
class FlyView final : public engine::Component {
public:
    engine::Vector3 Position() const;
    float Angle() const;
    bool IsOnMaxAltitude() const { return true; }

    ERaftType ActiveRaft() const { return ERaftType::Balloon; }
    void SetIsland(bool /*on*/) {}                               // the home raft, else the skiff
    engine::SceneObject* Satellites() const { return nullptr; }  // what the home raft tows

    bool IsFlightEnable() const { return false; }  // forwards
    void SetFlightEnable(bool /*on*/) {}
    void StopFlight() {}
};

}  // namespace world
