#pragma once
#include "engine/core/Life.h"
#include "engine/core/Log.h"

#include <algorithm>
#include <vector>

namespace engine {

// An event of the game is a type of its own: struct Pause : Signal<bool> {};
// Fire runs the listeners at once, in the order in which they subscribed; the set called is the one at its start, less
// owners gone since. Listeners may fire, listen and unlisten meanwhile, and one that throws is logged and stops nobody.
template <class... A>
class Signal : public Trackable {
public:
    using Listener = Callback<A...>;

    void Listen(Listener listener) {
        if (std::find(_listeners.begin(), _listeners.end(), listener) == _listeners.end())
            _listeners.push_back(std::move(listener));
    }
    template <class O, class L>
    void Listen(O* owner, L listener) {
        Listen(Listener(owner, std::move(listener)));
    }

    template <class O, class B>
    void Unlisten(O* owner, void (B::*method)(A...)) {
        std::erase(_listeners, Listener(owner, method));
    }
    void Unlisten(const Trackable* owner) {
        std::erase_if(_listeners, [&](const Listener& listener) { return listener.BelongsTo(*owner); });
    }

    void Fire(A... arguments) {
        bool gone = false;
        for (const Listener& listener : std::vector<Listener>(_listeners)) {
            if (!listener) {
                gone = true;
                continue;
            }
            try {
                listener(arguments...);
            } catch (...) {
                ReportException(typeid(*this).name(), std::current_exception());
            }
        }
        if (gone) std::erase_if(_listeners, [](const Listener& listener) { return !listener; });
    }
    bool HasListeners() const {
        return std::any_of(_listeners.begin(), _listeners.end(), [](auto& l) { return bool(l); });
    }

private:
    std::vector<Listener> _listeners;
};

}  // namespace engine
