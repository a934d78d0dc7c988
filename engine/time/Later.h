#pragma once
#include "engine/scene/World.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine {

enum class Timing { Game, Real };  // game time stands still while the app is folded

// Delayed calls. They run in the frame, by due time, equal ones in the order in which they were made; also while their
// owner is inactive, never inside the call that makes them, and not once the owner is gone.
//
//     _later.In(this, 2.5, [this] { Open(); });
//     _later.Every(this, 0, 1, &Kettle::Whistle, Timing::Real);
//
class Later final : public System {
public:
    using System::System;

    template <class O, class F>
    Handle In(O* owner, double seconds, F call, Timing timing = Timing::Game) {
        return Add(Callback<>(owner, std::move(call)), seconds, -1, timing);
    }
    // At most once a period, and only when there is a frame in it; a period of 0 means each frame.
    template <class O, class F>
    Handle Every(O* owner, double first, double period, F call, Timing timing = Timing::Game) {
        return Add(Callback<>(owner, std::move(call)), first, period, timing);
    }

    void AfterTicks() override;
    int Order() const override { return 102; }  // behind the routines

private:
    struct Entry;
    using Heap = std::vector<std::shared_ptr<Entry>>;
    Handle Add(Callback<> call, double seconds, double period, Timing timing);
    void Run(Heap& heap, double now, std::uint64_t madeBefore);

    Heap _game, _real, _again;
    std::uint64_t _made = 0;
};

}  // namespace engine
