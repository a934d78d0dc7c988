#pragma once
#include "engine/container/Service.h"

namespace framework {

// What wants a call in each frame, behind it, or in each fixed step, but not while it says that it is paused.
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

// Steps all that the scene binds, in binding order. One that throws ends the pass of this frame.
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
