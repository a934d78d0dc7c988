#pragma once
#include "engine/scene/Component.h"

namespace creatures {
class FillLine;
}
namespace engine {
class Clock;
}

namespace app {

struct LockInput;
struct ScreenStateChange;

// Covers the screen for some seconds while the player opens something, and takes no touch meanwhile.
class Opening : public engine::Component {
public:
    void Inject(LockInput& lockInput, ScreenStateChange& stateChange);
    void Run(engine::Callback<> action);  // the action follows at the end; dropped while another one runs
    void Stop();
    FIELDS(_waitTime)

protected:
    virtual void ShowAnimation() {}
    float _waitTime = 2;  // seconds

private:
    LockInput* _lockInput = nullptr;
    ScreenStateChange* _stateChange = nullptr;
    engine::Callback<> _action;
};

// A bar fills, then a lock turns.
class OpeningWithLock final : public Opening {
public:
    void Inject(engine::Clock& clock) { _clock = &clock; }
    FIELDS_AFTER(Opening, _timeLockRotate, _angleLockRotate, _fillLine, _lockTop)

private:
    void ShowAnimation() override;
    void Update() override;

    engine::Clock* _clock = nullptr;
    float _timeLockRotate = 0.5f;
    engine::Vector3 _angleLockRotate{0, 0, 60};
    engine::Ref<creatures::FillLine> _fillLine;
    engine::Ref<engine::Transform> _lockTop;
    bool _isShowLine = false;
    float _lineTime = 0;
    double _startLineTime = 0;
};

}  // namespace app
