#pragma once
#include "engine/container/Service.h"

namespace framework {

// A service that is called in each frame, late in each frame, or in each fixed step, unless it says that it is paused.
struct IStepable {
    virtual ~IStepable() = default;
    virtual bool IsPaused() const = 0;
    virtual void Step() = 0;
};
struct ILateStepable {
    virtual ~ILateStepable() = default;
    virtual bool IsPaused() const = 0;
    virtual void LateStep() = 0;
};
struct IFixedStepable {
    virtual ~IFixedStepable() = default;
    virtual bool IsPaused() const = 0;
    virtual void FixedStep() = 0;
};

// Calls all IStepables of the scene, in binding order. If one throws, those behind it wait for the next frame.
class StepableManager final : public engine::Implements<engine::ITickable, engine::ILateTickable,
                                                        engine::IFixedTickable, engine::ILateDisposable> {
public:
    StepableManager(engine::All<IStepable> stepables, engine::All<ILateStepable> lateStepables,
                    engine::All<IFixedStepable> fixedStepables);
    void Tick() override;
    void LateTick() override;
    void FixedTick() override;
    void LateDispose() override;

private:
    std::vector<IStepable*> _stepables;
    std::vector<ILateStepable*> _lateStepables;
    std::vector<IFixedStepable*> _fixedStepables;
};

}  // namespace framework
