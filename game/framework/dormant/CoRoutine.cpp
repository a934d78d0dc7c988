#include "game/framework/dormant/CoRoutine.h"

#include "engine/time/Clock.h"

#include <algorithm>
#include <chrono>
#include <memory>

namespace framework {
namespace {

std::string Message(const std::vector<engine::Type>& trace) {
    std::string text = "Coroutine Object Trace: ";
    for (std::size_t i = 0; i < trace.size(); ++i) text += (i ? " -> " : "") + trace[i].Name();
    return text + "\n";
}

}  // namespace

CoRoutine::CoRoutineException::CoRoutineException(std::vector<engine::Type> trace, std::exception_ptr inner)
    : std::runtime_error(Message(trace)), ObjectTrace(std::move(trace)), Inner(std::move(inner)) {}

CoRoutine::CoRoutine(engine::Routine routine) : _routine(std::move(routine)), _processStack{&_routine} {}

void CoRoutine::Assert(bool condition, const std::string& message) {
    if (!condition) throw AssertException("Assert hit in CoRoutine!" + (message.empty() ? "" : " " + message));
}

const std::any& CoRoutine::ReturnValue() const {
    Assert(_isDone);
    return _returnValue;
}

bool CoRoutine::Pump() {
    Assert(!_isDone);
    engine::Routine& top = *_processStack.back();
    try {
        top.Step();
    } catch (const CoRoutineException& failed) {
        std::vector<engine::Type> trace = Trace();
        if (trace.empty()) throw;
        trace.insert(trace.end(), failed.ObjectTrace.begin(), failed.ObjectTrace.end());
        throw CoRoutineException(std::move(trace), failed.Inner);
    } catch (...) {
        std::vector<engine::Type> trace = Trace();
        if (trace.empty()) throw;
        throw CoRoutineException(std::move(trace), std::current_exception());
    }
    if (top.Done()) {
        if (_processStack.size() == 1) _returnValue = top.Value();
        _finished.push_back(top.Owner());
        _processStack.pop_back();
    } else if (top.Inner()) {
        _processStack.push_back(top.Inner());
    }
    _isDone = _processStack.empty();
    return !_isDone;
}

// The classes of all routines so far, outermost first, the same one only once in a row.
std::vector<engine::Type> CoRoutine::Trace() const {
    std::vector<engine::Type> trace;
    auto add = [&](engine::Type type) {
        if (type && (trace.empty() || trace.back() != type)) trace.push_back(type);
    };
    for (engine::Type type : _finished) add(type);
    for (auto routine = _processStack.rbegin(); routine != _processStack.rend(); ++routine) add((*routine)->Owner());
    std::reverse(trace.begin(), trace.end());
    return trace;
}

namespace CoRoutineUtil {

void SyncWait(engine::Routine routine) {
    CoRoutine pumped(std::move(routine));
    while (pumped.Pump()) {
    }
}

void SyncWaitWithTimeout(engine::Routine routine, float timeout) {
    // The one wait that stands outside the frame: the game's clock doesn't move in it.
    const auto start = std::chrono::steady_clock::now();
    CoRoutine pumped(std::move(routine));
    while (pumped.Pump())
        if (std::chrono::duration<float>(std::chrono::steady_clock::now() - start).count() > timeout)
            throw CoRoutine::TimeoutException();
}

engine::Routine WaitSeconds(const engine::Clock& clock, float seconds) {
    const double start = clock.Real();
    while (seconds > clock.Real() - start) co_yield nullptr;
}

engine::Routine MakeParallelGroup(std::vector<engine::Routine> routines) {
    std::vector<std::unique_ptr<CoRoutine>> pumped;
    for (engine::Routine& routine : routines) pumped.push_back(std::make_unique<CoRoutine>(std::move(routine)));
    while (!pumped.empty()) {
        for (auto& each : pumped) each->Pump();
        std::erase_if(pumped, [](auto& each) { return each->IsDone(); });
        co_yield nullptr;
    }
}

}  // namespace CoRoutineUtil
}  // namespace framework
