#pragma once
// What takes several frames, written as it happens:
//
//     Routine Door::Open() {
//         _light.SetColor(red);
//         co_await Seconds(0.5);
//         co_await Swing(90);                         // another routine
//         co_await Until([&] { return _free; });
//     }
//     _routines.Start(this, Open());                  // runs up to its first wait within this call
//
// It ends with its owner, and when the owner's object is deactivated.

#include "engine/core/TypeName.h"
#include "engine/scene/World.h"

#include <any>
#include <coroutine>
#include <cstdint>
#include <exception>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

// What a routine waits for. Each wait lasts at least until the next frame, step or frame's end.
struct Wait {
    enum class Kind : char { Frame, FrameEnd, Step, Seconds, RealSeconds, Condition, Other } kind = Kind::Frame;
    double seconds = 0;
    bool (*ready)(const void* condition) = nullptr;
    const void* condition = nullptr;
    Handle other;  // a routine started on its own, a tween, a delayed call
};
template <class F>
struct ConditionWait {
    F holds;
};

inline Wait NextFrame() { return {}; }
inline Wait FrameEnd() { return {Wait::Kind::FrameEnd}; }  // after layout, so sizes are final
inline Wait NextStep() { return {Wait::Kind::Step}; }      // after bodies, triggers and contacts
inline Wait Seconds(double seconds) { return {Wait::Kind::Seconds, seconds}; }
inline Wait RealSeconds(double seconds) { return {Wait::Kind::RealSeconds, seconds}; }
template <class F>
ConditionWait<F> Until(F holds) {
    return {std::move(holds)};
}

// Anything that is done some day: a scene's load, a web request.
template <class T>
concept Operation = requires(const T& operation) {
    { operation->Done() } -> std::convertible_to<bool>;
};

class [[nodiscard]] Routine {
public:
    struct promise_type;
    Routine(Routine&& other) noexcept : _frame(std::exchange(other._frame, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(_frame, other._frame);
        return *this;
    }
    ~Routine() {
        if (_frame) _frame.destroy();
    }

    // By hand: on to its next wait, whatever it waits for. False when it has ended; what it throws reaches the caller.
    bool Step();
    bool Done() const { return !_frame || _frame.done(); }
    const std::any& Value() const;  // what it handed out last, by co_yield
    Routine* Inner() const;         // the routine that it waits for
    Type Owner() const;             // the class whose method it is

private:
    friend class Routines;
    Routine() = default;
    explicit Routine(std::coroutine_handle<promise_type> frame) : _frame(frame) {}
    bool Advance();  // the same with all inner ones; errors stay within
    std::coroutine_handle<promise_type> _frame;
};

struct Routine::promise_type {
    promise_type() = default;
    // A method's routine gets its object first.
    template <class Self, class... A>
    explicit promise_type(Self&& self, A&&...) {
        if constexpr (std::is_base_of_v<Trackable, std::remove_cvref_t<decltype(self)>>) owner = TypeOf(self);
    }

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }

    template <class T>
    std::suspend_always yield_value(T&& given) {
        value = std::forward<T>(given);
        wait = {};
        return {};
    }
    std::suspend_always await_transform(Wait what) {
        wait = what;
        return {};
    }
    template <class F>
    struct Condition : std::suspend_always {
        explicit Condition(F f) : holds(std::move(f)) {}
        void await_suspend(std::coroutine_handle<promise_type> frame) const {
            frame.promise().wait = {Wait::Kind::Condition, 0, &Holds, this};
        }
        void await_resume() const {
            if (error) std::rethrow_exception(error);
        }
        static bool Holds(const void* at) {  // what it throws reaches the routine
            const auto& condition = *static_cast<const Condition*>(at);
            try {
                return condition.holds();
            } catch (...) {
                condition.error = std::current_exception();
                return true;
            }
        }
        F holds;
        mutable std::exception_ptr error;
    };
    template <class F>
    Condition<F> await_transform(ConditionWait<F> wait) {
        return Condition<F>(std::move(wait.holds));
    }
    template <Operation T>
    auto await_transform(T operation) {
        return await_transform(Until([operation] { return !operation || operation->Done(); }));
    }
    std::suspend_always await_transform(Handle started) {
        wait = {};
        if (started.Alive()) wait.kind = Wait::Kind::Other, wait.other = std::move(started);
        return {};
    }
    struct Nested : std::suspend_always {
        explicit Nested(Routine& r) : routine(r) {}
        void await_suspend(std::coroutine_handle<promise_type> frame) const { frame.promise().inner = &routine; }
        void await_resume() const;
        Routine& routine;
    };
    Nested await_transform(Routine& routine) { return Nested(routine); }
    Nested await_transform(Routine&& routine) { return Nested(routine); }

    Wait wait;
    Routine* inner = nullptr;
    std::any value;
    std::exception_ptr error;
    Type owner;
};

class Routines final : public System {
public:
    using System::System;
    ~Routines() override;

    // `routine` is one, or a lambda that gives one: its captures are kept as long as it runs. What belongs to an
    // inactive object isn't started.
    template <class O, class R>
    Handle Start(O* owner, R routine) {
        if constexpr (requires { MayRun(*owner); })
            if (!MayRun(*owner)) return {};
        if constexpr (std::is_same_v<R, Routine>) {
            return Run(*owner, std::move(routine), nullptr);
        } else {
            auto kept = std::make_shared<R>(std::move(routine));
            return Run(*owner, (*kept)(), kept);
        }
    }
    void Stop(const Trackable* owner);  // all that it has: the scene calls it for what is deactivated

    void FixedStep() override;
    void AfterTicks() override;
    void EndFrame() override;
    int Order() const override { return 101; }  // behind bodies, triggers and contacts

private:
    struct Running;
    static bool MayRun(const Component& owner);
    static bool MayRun(const SceneObject& owner);
    Handle Run(const Trackable& owner, Routine routine, std::shared_ptr<void> kept);
    void Advance(Running& running);
    template <class Ready>
    void AdvanceAll(Ready ready);

    std::vector<std::shared_ptr<Running>> _running;
    unsigned _steps = 0, _ends = 0;  // to tell a wait that began in this very step or frame's end
};

}  // namespace engine
