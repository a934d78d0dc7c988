#pragma once
#include "engine/scene/Component.h"

namespace actions {

class HandsAnimator;

// How far the hands lean, and how fast. Degrees.
class ArmsWalkDrawer final : public engine::Component {
public:
    FIELDS(_animator, _lookScale, _lookFade, _lookRange, _lookTolerance, _walkRange, _walkSpeed, _walkTolerance)
    float LookScale() const { return _lookScale; }
    float LookFade() const { return 1 - _lookFade; }
    float LookRange() const { return _lookRange; }
    float LookTolerance() const { return _lookTolerance; }
    float WalkRange() const { return _walkRange; }
    float WalkSpeed() const { return _walkSpeed; }
    float WalkTolerance() const { return _walkTolerance; }

    void SetWalk(bool isMove);
    void SetWalkDir(float degrees);

private:
    engine::Ref<HandsAnimator> _animator;
    float _lookScale = 2.5f, _lookFade = 0.1f, _lookRange = 90, _lookTolerance = 0.01f;
    float _walkRange = 45, _walkSpeed = 5, _walkTolerance = 0.1f;
    bool _isMove = false;
};

}  // namespace actions
