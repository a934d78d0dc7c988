#pragma once
// What he has pressed a moment too early: each control remembers its last press until it can be done, and they follow
// in the order in which he pressed.

#include <deque>
#include <functional>

namespace actions {

class Wishes final {
public:
    enum class Control { Hand, QuickSlot, Interaction, Jump, Window };
    using Deed = std::function<bool()>;  // false: he can't yet

    void Add(Control control, Deed deed, double until);
    void Fulfil(double now);  // in each frame, so that a press counts at once where it can
    void Forget() { _waiting.clear(); }
    void Forget(Control control);

private:
    struct Wish {
        Control From;
        Deed Do;
        double Until;
    };
    std::deque<Wish> _waiting;
};

}  // namespace actions
