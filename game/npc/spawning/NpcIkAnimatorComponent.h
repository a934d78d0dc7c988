#pragma once
#include "game/npc/spawning/ANpcIkAnimator.h"

namespace engine {
class Random;
}

namespace npc {

// Changes a person's pose while he waits, and while he talks.
class NpcIkAnimatorComponent final : public ANpcIkAnimator {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS_AFTER(ANpcIkAnimator, _switchPose, _poseTime, _posesAmount)
    int PosesAmount() const { return _posesAmount; }
    void StartDialog(int pose);
    void StopDialog();
    void Talk();
    void SwitchPose(int pose);

private:
    void OnEnable() override;
    void Update() override;
    bool _switchPose = true;  // else he keeps to his habit until he is spoken to
    float _poseTime = 15;     // real seconds
    int _posesAmount = 4;
    bool _isInDialog = false;
    double _nextPoseTime = 0;
    engine::Random* _random = nullptr;
};

}  // namespace npc
