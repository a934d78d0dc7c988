#include "game/framework/routines/Stepables.h"

namespace framework {
namespace {

template <class T>
void StepAll(const std::vector<T*>& all, void (T::*step)()) {
    for (T* each : all)
        if (!each->IsPaused()) (each->*step)();
}

}  // namespace

StepableManager::StepableManager(engine::All<IStepable> stepables, engine::All<ILateStepable> lateStepables,
                                 engine::All<IFixedStepable> fixedStepables)
    : _stepables(std::move(stepables)),
      _lateStepables(std::move(lateStepables)),
      _fixedStepables(std::move(fixedStepables)) {}

void StepableManager::Tick() { StepAll(_stepables, &IStepable::Step); }
void StepableManager::LateTick() { StepAll(_lateStepables, &ILateStepable::LateStep); }
void StepableManager::FixedTick() { StepAll(_fixedStepables, &IFixedStepable::FixedStep); }

void StepableManager::LateDispose() {
    _stepables.clear();
    _lateStepables.clear();
    _fixedStepables.clear();
}

}  // namespace framework

SERVICE(framework::StepableManager)
