/*
 * Fits a separate mover component to the AGunFightEnemyMovement interface. Speed() asks the mover,
 * whereas StartSpeed() gives the value kept here; this class doesn't pass it on, so a caller has
 * to use SetSpeed.
 */
#pragma once
#include "game/gunfight/enemy/GunFightEnemyParts.h"

namespace enemies {
class IndependentEnemyMoverToTarget;
}

namespace gunfight {

// For an enemy who finds his own way.
class GunFightEnemyAStartMovementComponent final : public AGunFightEnemyMovement {
public:
    FIELDS_AFTER(AGunFightEnemyMovement, _startSpeed, _aStarMover)
    float StartSpeed() const { return _startSpeed; }
    float Speed() const override;
    void SetSpeed(float speed, float acceleration) override;
    void MoveTo(engine::Vector3 point, engine::Callback<> onReached) override;
    void Stop() override;

private:
    float _startSpeed = 0;
    engine::Ref<enemies::IndependentEnemyMoverToTarget> _aStarMover;
};

}  // namespace gunfight
