#pragma once
#include "game/actions/weapons/DamageView.h"

namespace creatures {

// A body that recovers bit by bit, and tells when its death has played.
class BaseDamageableView final : public actions::DamageView {
public:
    FIELDS_AFTER(actions::DamageView)
    void RestoreHP(float timeForRestoreToFull, engine::Callback<bool /*isFull*/> restore);  // told each second
    void StopRestoreHP() { _timeForRestoreHP = 0; }
    void StartDieAnimation(const std::string& uid, float delay, engine::Callback<> endAnimation);

private:
    void LateUpdate() override;
    double _timeForRestoreHP = 0, _startTimeRestoreHP = 0;  // game time; 0: it doesn't recover
    engine::Callback<bool> _restoreHP;
};

}  // namespace creatures
