#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/pieces/IDestroyable.h"

namespace enemies {

// Makes a placed piece a turret.
class UiTurretComponent final : public engine::Component,
                                public virtual building::IUiBuildingComponent,
                                public virtual building::IDestroyable {
public:
    FIELDS(_turret)
    building::EBuildingType Type() const override { return building::EBuildingType::Turret; }
    std::string Building() const override { return _turret; }
    void OnDestroyed() override { Disposed.Fire(); }

private:
    std::string _turret;
};

}  // namespace enemies
