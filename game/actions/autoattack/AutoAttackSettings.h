#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

namespace actions {

class AutoAttackSettings final : public engine::Trackable {
public:
    FIELDS(_reticleAnimationDuration, _delayBeforeRangedShot, _delayBeforeMeleeStrike)
    float ReticleAnimationDuration() const { return _reticleAnimationDuration; }
    float DelayBeforeRangedShot() const { return _delayBeforeRangedShot; }
    float DelayBeforeMeleeStrike() const { return _delayBeforeMeleeStrike; }

private:
    float _reticleAnimationDuration = 0.2f, _delayBeforeRangedShot = 0.7f, _delayBeforeMeleeStrike = 0.5f;  // seconds
};

}  // namespace actions
