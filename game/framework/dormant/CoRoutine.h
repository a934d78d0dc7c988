#pragma once
// Routines stepped by hand instead of by frames: to their end within one call, with a time-out, or several side by
// side.

#include "engine/core/TypeName.h"
#include "engine/time/Routine.h"

#include <stdexcept>
#include <vector>

namespace engine {
class Clock;
}

namespace framework {

class CoRoutine {
public:
    struct AssertException : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    // Names the classes through which a failed routine was reached, outermost first.
    struct CoRoutineException : std::runtime_error {
        CoRoutineException(std::vector<engine::Type> trace, std::exception_ptr inner);
        std::vector<engine::Type> ObjectTrace;
        std::exception_ptr Inner;
    };
    struct TimeoutException : std::runtime_error {
        TimeoutException() : std::runtime_error("The operation has timed out.") {}
    };

    explicit CoRoutine(engine::Routine routine);
    bool Pump();  // one step; true while work remains
    bool IsDone() const { return _isDone; }
    const std::any& ReturnValue() const;  // the last value that the routine handed out

    static void Assert(bool condition, const std::string& message = "");

private:
    std::vector<engine::Type> Trace() const;
    engine::Routine _routine;
    std::vector<engine::Routine*> _processStack;
    std::vector<engine::Type> _finished;
    std::any _returnValue;
    bool _isDone = false;
};

namespace CoRoutineUtil {

void SyncWait(engine::Routine routine);
void SyncWaitWithTimeout(engine::Routine routine, float timeout);

template <class T>
T SyncWaitGet(engine::Routine routine) {
    CoRoutine pumped(std::move(routine));
    while (pumped.Pump()) {
    }
    return pumped.ReturnValue().has_value() ? std::any_cast<T>(pumped.ReturnValue()) : T{};
}

engine::Routine WaitSeconds(const engine::Clock& clock, float seconds);  // of real time
engine::Routine MakeParallelGroup(std::vector<engine::Routine> routines);

// Hands out the inner routine's result as a T, in the step in which it ends.
template <class T>
engine::Routine Wrap(engine::Routine routine) {
    CoRoutine pumped(std::move(routine));
    while (pumped.Pump()) co_yield T{};
    const std::any& result = pumped.ReturnValue();
    if (!result.has_value()) {
        co_yield T{};
        co_return;
    }
    CoRoutine::Assert(result.type() == typeid(T), "Unexpected type returned from coroutine!  Expected '" +
                                                      engine::TypeName<T>() + "' and found '" +
                                                      engine::Type(result.type()).Name() + "'");
    co_yield std::any_cast<T>(result);
}

}  // namespace CoRoutineUtil
}  // namespace framework
