#pragma once
#include "engine/core/Signal.h"

#include <utility>
#include <vector>

namespace engine {

// Something that happens at one object, where a Signal is something that happens in the game. Readers get it as const:
// they can't fire.
template <class... A>
using Stream = Signal<A...>;

// A value that tells its changes. Setting an equal one is silent.
template <class T>
class Value : protected Signal<T> {
public:
    Value(T initial = {}) : _value(std::move(initial)) {}  // NOLINT: meant to be implicit

    const T& Get() const { return _value; }
    operator const T&() const { return _value; }
    const T& operator*() const { return _value; }
    const T* operator->() const { return &_value; }
    Value& operator=(T value) { return Set(std::move(value)), *this; }
    Value(const Value&) = default;
    Value(Value&&) = default;
    Value& operator=(const Value& other) { return *this = other._value; }  // a change like any other
    Value& operator=(Value&&) = default;

    void Set(T value) {
        if (_value == value) return;
        _value = std::move(value);
        const T now = _value;
        const unsigned turn = ++_turn;
        const auto life = this->Life();
        // A listener that sets it again has told everybody the newest value: the others needn't hear the older one
        // after.
        this->Each([&](const auto& listener, const char* name) {
            if (*life == Trackable::Stage::Alive && turn == _turn) Guarded(name, [&] { this->Call(listener, now); });
        });
    }

    // The present value at once, then each change.
    template <class O, class L>
    Handle Watch(O* owner, L listener) const {
        return Watching(Callback<T>(owner, std::move(listener)));
    }
    // Later changes only.
    template <class O, class L>
    Handle OnChange(O* owner, L listener) const {
        return this->Listen(owner, std::move(listener));
    }
    using Signal<T>::HasListeners;
    using Signal<T>::Unlisten;

    // Begins with the present value: health.Where(isLow).First().Listen(this, &Doctor::Come).
    Flow<T> All() const {
        return Flow<T>([this](Callback<T> listener) { return Watching(std::move(listener)); });
    }
    template <class F>
    Flow<T> Where(F passes) const {
        return All().Where(std::move(passes));
    }
    template <class F>
    Flow<T> TakeWhile(F passes) const {
        return All().TakeWhile(std::move(passes));
    }
    Flow<T> Skip(int count) const { return All().Skip(count); }
    Flow<T> First() const { return All().First(); }

private:
    Handle Watching(Callback<T> listener) const {
        const Handle handle = this->Listen(listener);
        const T now = _value;
        Guarded("Watch", [&] { listener(now); });
        return handle;
    }
    T _value;
    unsigned _turn = 0;
};

// Ends many listeners, delayed calls, tweens and routines together, and when it goes; then it can be filled again.
class Bag {
public:
    Bag() = default;
    Bag(const Bag&) = delete;
    Bag& operator=(const Bag&) = delete;
    ~Bag() { Clear(); }

    void Add(Handle handle) { _handles.push_back(std::move(handle)); }
    Bag& operator+=(Handle handle) { return Add(std::move(handle)), *this; }
    void Clear() {
        for (const Handle& handle : std::exchange(_handles, {})) handle.Cancel();
    }

private:
    std::vector<Handle> _handles;
};

}  // namespace engine
