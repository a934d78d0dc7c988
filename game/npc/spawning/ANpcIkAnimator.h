/*
 * Stores the body's settings and main tool, and passes the orders of INpcIkAnimator to an
 * animator. Settings come in through FIELDS, and derived classes add their own after them.
 */
#pragma once
#include "engine/scene/Component.h"
#include "game/npc/spawning/INpcIkAnimator.h"

namespace engine {
class Animator;
}

namespace npc {

// Sets the parameters of an animator with the controller "Human", or one that begins as that.
class ANpcIkAnimator : public engine::Component, public virtual INpcIkAnimator {
public:
    static constexpr int RIFLE_ID = 9;  // stays in the hand after the fight

    FIELDS(_animator, _walkScale, _crouchSpeed, _rootViewPoint, _startBodyHeight)

    float WalkScale() const override { return _walkScale; }
    float CrouchSpeed() const override { return _crouchSpeed; }
    engine::Transform* RootViewPoint() const override { return _rootViewPoint.Get(); }
    int MainToolId() const override { return _mainToolId; }
    // Only remembers the id. The animator gets it at the next SetCombat, so call that afterwards
    // if the tool must show.
    void SetMainToolId(int id) override { _mainToolId = id; }
    float StartBodyHeight() const override { return _startBodyHeight; }

    // The vector's y goes in as vZ, the speed ahead.
    void SetVelocity(engine::Vector2 velocity) override { SetVelocity(velocity.x, velocity.y); }
    void SetVelocity(float vX, float vZ) override;
    void SetTool(int id) override;
    void SetAttack() override;
    void SetSwitchTool() override;
    void SetDeath() override;
    void Fall(bool value) override;
    void Damage() override;
    void ClimbingLadder(bool value) override;
    void SetVerticalLookAngle(float xAngle) override;
    void SetBodyHeight(float height) override;
    void SetCombat(bool isCombat) override;

protected:
    // Protected because derived animators set further parameters on it; the methods use it without
    // a test, so it must be assigned.
    engine::Ref<engine::Animator> _animator;

private:
    float _walkScale = 1, _crouchSpeed = 1, _startBodyHeight = 1;
    engine::Ref<engine::Transform> _rootViewPoint;
    // Not among the FIELDS: it stays 0 until SetMainToolId is called.
    int _mainToolId = 0;
};

}  // namespace npc
