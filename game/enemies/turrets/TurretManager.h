#pragma once
#include "engine/container/Container.h"

namespace building {
struct NewBuildValue;
}

namespace enemies {

class UiTurretComponent;

// All turrets of the scene.
class TurretManager final : public engine::Implements<> {
public:
    void InitializeTurret(UiTurretComponent& /*component*/, const building::NewBuildValue& /*piece*/) {}
};

}  // namespace enemies
