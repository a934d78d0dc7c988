#pragma once
#include "engine/physics/Physics.h"
#include "game/building/preview/IDisabledComponentInBuildPreview.h"

namespace world {

// Lies under the raft's deck and feels the ground while the raft sinks.
class LandingLocator final : public engine::Component, public building::IDisabledComponentInBuildPreview {
public:
    FIELDS(_baseThickness)
    void Disable() override { Destroy(); }

private:
    void LateUpdate() override;
    float _baseThickness = 0.35f;  // metres above the ground at which it has landed
};

// A volume under the raft: what stands loose where it comes down is crushed.
class LandingDestroyer final : public engine::Component,
                               public engine::ITouch,
                               public building::IDisabledComponentInBuildPreview {
public:
    void Disable() override { Destroy(); }

private:
    void OnEnter(engine::Collider& other) override;
    void OnTouch(engine::Collider& other, engine::Vector3) override { OnEnter(other); }
};

// Unseen walls where he would step off into the sky. On the ground they would hold him without a word.
class SkyWall final : public engine::Component {
    void Update() override;
    bool _isOpen = false;
};

}  // namespace world
