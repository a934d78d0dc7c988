#include "engine/time/Later.h"

#include "engine/container/Container.h"
#include "engine/time/Clock.h"

#include <algorithm>
#include <cmath>

namespace engine {

struct Later::Entry final : Handle::Bond {
    Entry(Callback<> c, double d, double p, std::uint64_t n) : call(std::move(c)), due(d), period(p), number(n) {}
    bool Held() const override { return call && Bond::Held(); }
    void OnCancel() override { call = {}; }  // and all that it holds
    Callback<> call;
    double due, period;  // a negative period: once
    std::uint64_t number;
};

// The heap's top is the one that is due first, and was made first among equals.
static constexpr auto behind = [](auto& a, auto& b) {
    return a->due != b->due ? a->due > b->due : a->number > b->number;
};

Handle Later::Add(Callback<> call, double seconds, double period, Timing timing) {
    const Clock& clock = GetWorld().GetClock();
    const double now = timing == Timing::Game ? clock.Game() : clock.Real();
    auto entry = std::make_shared<Entry>(std::move(call), now + std::max(seconds, 0.), period, _made++);
    auto& heap = timing == Timing::Game ? _game : _real;
    heap.push_back(entry);
    std::push_heap(heap.begin(), heap.end(), behind);
    return Handle(entry);
}

void Later::AfterTicks() {
    const std::uint64_t madeBefore = _made;  // what these calls make waits for the next frame, however short
    Run(_game, GetWorld().GetClock().Game(), madeBefore);
    Run(_real, GetWorld().GetClock().Real(), madeBefore);
}

void Later::Run(Heap& heap, double now, std::uint64_t madeBefore) {
    while (!heap.empty() && heap.front()->due <= now) {
        std::pop_heap(heap.begin(), heap.end(), behind);
        const auto entry = std::move(heap.back());
        heap.pop_back();
        if (entry->number < madeBefore && entry->Held()) {
            Guarded("delayed call", entry->call);
            if (entry->period < 0) entry->Cancel();
            // Periods that passed without a frame are left out.
            else if (entry->period > 0)
                entry->due += entry->period * (std::floor((now - entry->due) / entry->period) + 1);
        }
        if (entry->Held()) _again.push_back(entry);
    }
    for (auto& entry : _again) {
        heap.push_back(std::move(entry));
        std::push_heap(heap.begin(), heap.end(), behind);
    }
    _again.clear();
}

}  // namespace engine

SYSTEM(engine::Later)
