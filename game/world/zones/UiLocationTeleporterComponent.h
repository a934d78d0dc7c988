#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"

#include <vector>

namespace engine {
class BoxCollider;
}

namespace world {

class RecallPoint;

// On an islet beside the raft, whose gate leads down. The boxes only tell sizes: they are switched off.
class UiLocationTeleporterComponent final : public engine::Component, public building::IUiBuildingComponent {
public:
    FIELDS(_size, _noBuildZones, _returnPoint, _recallPoint, _location)
    building::EBuildingType Type() const override { return building::EBuildingType::LocationTeleport; }
    std::string Building() const override { return _location; }

    const std::string& Location() const { return _location; }
    void SetLocation(const std::string& uid) { _location = Uid = uid; }
    engine::Vector3 Size() const;
    std::vector<engine::Bounds> NoBuildZones() const;  // in its own frame
    engine::Vector3 ReturnPoint() const;
    RecallPoint& Portal() const { return *_recallPoint; }

private:
    void OnDestroy() override { Disposed.Fire(); }
    engine::Ref<engine::BoxCollider> _size;
    std::vector<engine::Ref<engine::BoxCollider>> _noBuildZones;
    engine::Ref<engine::Transform> _returnPoint;
    engine::Ref<RecallPoint> _recallPoint;
    std::string _location;
};

}  // namespace world
