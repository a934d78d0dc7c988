/*
 * Adds up the way covered on land and fires a noise signal for each stretch of it; slowing down or
 * boarding the raft starts the count afresh.
 */
#include "game/player/dormant/NoiseStepManager.h"

#include "engine/container/Service.h"
#include "game/player/scales/ScaleSignals.h"

namespace player {

void NoiseStepManager::Initialize() { _characteristicChanged.Fire("NoiseClear.on"); }
void NoiseStepManager::SetNoiseMax() { _characteristicChanged.Fire("NoiseMax.on"); }

void NoiseStepManager::Move(engine::Vector3 velocity, engine::Vector3 position, bool isOutRaft) {
    constexpr float quiet = 2, step = 5;  // metres a second, and metres
    // Height is dropped, so a fall or a jump alone doesn't pass for running.
    velocity.y = 0;
    if (!isOutRaft || velocity.Length() <= quiet) {
        _last.reset(), _distance = 0;
        return;
    }
    if (_last) _distance += (position - *_last).Length();
    _last = position;
    if (_distance <= step) return;
    // The rest is kept: 5.3 metres fire once and leave 0.3 for the next step.
    _distance -= step;
    _characteristicChanged.Fire("NoiseStep.on");
}

}  // namespace player

SERVICE(player::NoiseStepManager)
