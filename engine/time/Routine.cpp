#include "engine/time/Routine.h"

#include "engine/container/Container.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

bool Routine::Step() {
    if (Done()) return false;
    promise_type& promise = _frame.promise();
    promise.inner = nullptr;
    _frame.resume();
    if (promise.error) std::rethrow_exception(std::exchange(promise.error, nullptr));
    return !_frame.done();
}

bool Routine::Advance() {
    promise_type& promise = _frame.promise();
    for (;;) {
        if (promise.inner && !promise.inner->Done() && promise.inner->Advance()) return true;
        promise.inner = nullptr;
        _frame.resume();
        if (_frame.done()) return false;
        if (!promise.inner) return true;  // an inner one begins at once
    }
}

const std::any& Routine::Value() const { return _frame.promise().value; }
Routine* Routine::Inner() const { return _frame.promise().inner; }
Type Routine::Owner() const { return _frame.promise().owner; }

void Routine::promise_type::Nested::await_resume() const {
    if (auto& error = routine._frame.promise().error) std::rethrow_exception(std::exchange(error, nullptr));
}

struct Routines::Running final : Handle::Bond {
    Running(const Trackable& o, Routine r, std::shared_ptr<void> k)
        : owner(&o), life(o.Life()), kept(std::move(k)), routine(std::move(r)) {}
    bool Held() const override { return *life == Stage::Alive && Bond::Held(); }
    void OnCancel() override {
        if (!busy) routine = Routine();
    }

    const Trackable* const owner;
    const std::shared_ptr<const Stage> life;
    const std::shared_ptr<void> kept;
    Routine routine;
    bool busy = false;
    // Since when, and until when, it waits.
    Wait wait;
    std::int32_t frame = 0;
    unsigned step = 0, end = 0;
    double due = 0;
};

Routines::~Routines() = default;

bool Routines::MayRun(const Component& owner) { return MayRun(owner.Object()); }
bool Routines::MayRun(const SceneObject& owner) {
    if (owner.ActiveInScene()) return true;
    LogWarning("no routine starts on an inactive object: " + owner.Path());
    return false;
}

Handle Routines::Run(const Trackable& owner, Routine routine, std::shared_ptr<void> kept) {
    const auto running = std::make_shared<Running>(owner, std::move(routine), std::move(kept));
    if (!running->Held()) return {};
    Advance(*running);
    if (running->Held()) _running.push_back(running);
    return Handle(running);
}

void Routines::Stop(const Trackable* owner) {
    for (std::size_t i = 0; i < _running.size(); ++i)
        if (_running[i]->owner == owner) std::shared_ptr(_running[i])->Cancel();
}

void Routines::Advance(Running& running) {
    running.busy = true;
    const bool more = running.routine.Advance();
    running.busy = false;
    Routine* inner = &running.routine;
    if (!more) {
        if (inner->_frame.promise().error) {
            const std::string& owner = inner->Owner().Name();
            ReportException(inner->Owner() ? "routine of " + owner : "routine", inner->_frame.promise().error);
        }
        running.Cancel();
    }
    if (!running.Held()) {  // stopped by what it did itself
        running.routine = Routine();
        return;
    }
    while (inner->Inner()) inner = inner->Inner();
    const Clock& clock = GetWorld().GetClock();
    running.wait = inner->_frame.promise().wait;
    running.frame = clock.Frame();
    running.step = _steps;
    running.end = _ends;
    running.due = running.wait.seconds + (running.wait.kind == Wait::Kind::RealSeconds ? clock.Real() : clock.Game());
}

template <class Ready>
void Routines::AdvanceAll(Ready ready) {
    const std::size_t count = _running.size();  // those that begin meanwhile have had their turn
    for (std::size_t i = 0; i < count; ++i) {
        const auto running = _running[i];
        if (running->busy) continue;
        if (!running->Held()) {
            running->routine = Routine();
            continue;
        }
        if (ready(*running)) Advance(*running);
    }
    // Who waits for another goes on in the frame in which that one ends; for him others may wait in turn.
    for (std::size_t i = 0; i < _running.size();) {
        const auto running = _running[i];
        const bool goesOn = running->Held() && !running->busy && running->wait.kind == Wait::Kind::Other &&
                            !running->wait.other.Alive();
        if (goesOn) Advance(*running);
        i = goesOn ? 0 : i + 1;
    }
    std::erase_if(_running, [](auto& running) { return !running->Held(); });
}

void Routines::FixedStep() {
    ++_steps;
    AdvanceAll([&](const Running& r) { return r.wait.kind == Wait::Kind::Step && r.step != _steps; });
}

void Routines::EndFrame() {
    ++_ends;
    AdvanceAll([&](const Running& r) { return r.wait.kind == Wait::Kind::FrameEnd && r.end != _ends; });
}

void Routines::AfterTicks() {
    const Clock& clock = GetWorld().GetClock();
    AdvanceAll([&](const Running& r) {
        if (r.frame == clock.Frame()) return false;
        switch (r.wait.kind) {
            case Wait::Kind::Frame:
                return true;
            case Wait::Kind::Seconds:
                return clock.Game() >= r.due;
            case Wait::Kind::RealSeconds:
                return clock.Real() >= r.due;
            case Wait::Kind::Condition:
                return r.wait.ready(r.wait.condition);
            default:
                return false;
        }
    });
}

}  // namespace engine

SYSTEM(engine::Routines)
