#pragma once
// What he has pressed a moment too early: each control remembers its last press until it can be done.

#include "engine/container/Container.h"

#include <array>
#include <functional>

namespace engine {
class Clock;
}

namespace actions {

class Wishes final : public engine::Implements<> {
public:
    enum class Control { QuickSlot, Interaction, Hand, Jump, Window };  // in this order they are tried
    using Deed = std::function<bool()>;                                 // false: he can't yet
    static constexpr double ABlow = 1.2;  // seconds that a press waits: until his hand is free

    explicit Wishes(engine::Clock& clock) : _clock(clock) {}
    void Add(Control control, Deed deed, double seconds = ABlow);
    void Fulfil();  // in each frame, so that a press counts at once where it can
    void Forget() { _waiting = {}; }
    void Forget(Control control) { At(control) = {}; }

private:
    struct Wish {
        Deed Do;
        double Until = 0;
    };
    Wish& At(Control control) { return _waiting[static_cast<std::size_t>(control)]; }

    engine::Clock& _clock;
    std::array<Wish, 5> _waiting;
};

}  // namespace actions
