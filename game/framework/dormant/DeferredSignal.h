#pragma once
#include "engine/container/Container.h"

#include <algorithm>
#include <functional>
#include <stdexcept>
#include <utility>
#include <vector>

namespace framework {

// A signal that keeps what is fired while nobody listens and gives it to the first who comes:
//
//     struct PrizeWon : DeferredSignal<PrizeWon, Prize> {};
template <class Derived, class T>
class DeferredSignal : public engine::Implements<engine::ILateDisposable> {
public:
    using Listener = engine::Callback<T>;

    int NumHandlers() const { return int(std::count_if(_listeners.begin(), _listeners.end(), std::identity())); }
    bool HasHandler() const { return NumHandlers() > 0; }

    void Listen(Listener listener) {
        if (std::count(_listeners.begin(), _listeners.end(), listener))
            throw std::logic_error("Tried to add method 'listener' to signal '" + Name() +
                                   "' but it has already been added");
        for (std::size_t i = 0; i < _awaits.size(); ++i)  // it may fire more meanwhile
            engine::Guarded("DeferredSignal", [&, value = _awaits[i]] { listener(value); });
        _awaits.clear();
        _listeners.push_back(std::move(listener));
    }
    void Unlisten(const Listener& listener) {
        if (std::erase(_listeners, listener) == 0)
            throw std::logic_error("Tried to remove method 'listener' from signal '" + Name() +
                                   "' without adding it first");
    }
    void Fire(T value) {
        std::erase_if(_listeners, std::not_fn(std::identity()));  // whose owners are gone
        if (_listeners.empty()) return _awaits.push_back(std::move(value));
        for (const Listener& listener : std::vector<Listener>(_listeners))
            engine::Guarded("DeferredSignal", [&] { listener(value); });
    }
    void LateDispose() override {
        if (std::exchange(_hasDisposed, true)) throw std::logic_error("Tried to dispose signal '" + Name() + "' twice");
        if (!_awaits.empty()) engine::LogWarning("NO listners added at all");
        if (HasHandler())
            engine::LogWarning("Found " + std::to_string(NumHandlers()) + " methods still added to signal '" + Name() +
                               "'.  Methods: Undefined");
    }

private:
    static std::string Name() { return engine::Readable(typeid(Derived).name()); }
    std::vector<Listener> _listeners;
    std::vector<T> _awaits;
    bool _hasDisposed = false;
};

}  // namespace framework
