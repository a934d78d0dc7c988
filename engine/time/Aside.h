#pragma once
#include "engine/scene/World.h"

#include <functional>
#include <future>
#include <vector>

namespace engine {

// Work that would hold up a frame, such as packing a picture, runs beside the game. Whoever asked is told some frames
// later, always the same number of them; should the work still run then, the frame waits for it.
class Aside final : public System {
public:
    using System::System;

    // The work touches nothing that changes meanwhile. What it finds goes to `then`, unless its owner is gone; after an
    // exception, which is logged, that is T().
    template <class T>
    void Do(std::function<T()> work, Callback<T> then) {
        auto found = std::make_shared<T>();
        Start([work = std::move(work), found] { *found = work(); }, [then = std::move(then), found] { then(*found); });
    }

private:
    void Start(std::function<void()> work, std::function<void()> tell);
    void BeginFrame() override;
    struct Job {
        std::future<void> done;
        double due;
        std::function<void()> tell;
    };
    std::vector<Job> _jobs;
};

}  // namespace engine
