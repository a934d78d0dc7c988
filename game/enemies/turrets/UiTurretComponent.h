#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"

namespace enemies {

// Makes a placed piece a turret.
class UiTurretComponent final : public engine::Component, public virtual building::IUiBuildingComponent {
public:
    FIELDS(_turret, Uid)
    building::EBuildingType Type() const override { return building::EBuildingType::Turret; }
    std::string Building() const override { return _turret; }

private:
    std::string _turret;
};

}  // namespace enemies
