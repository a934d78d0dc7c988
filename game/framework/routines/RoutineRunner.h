#pragma once
#include "engine/container/Container.h"
#include "engine/time/Routine.h"

namespace framework {

// Runs routines that belong to no scene: they go on until the program ends or someone stops them.
class RoutineRunner final : public engine::Implements<> {
public:
    explicit RoutineRunner(engine::Routines& routines) : _routines(routines) {}

    engine::Handle StartRoutine(engine::Routine routine) { return _routines.Start(this, std::move(routine)); }
    void StopRoutine(const engine::Handle& routine) { routine.Cancel(); }  // one that has ended is left alone
    void StopAllRoutine() { _routines.Stop(this); }
    engine::Routine Do();  // ends with the next physics step

private:
    engine::Routines& _routines;
};

}  // namespace framework
