#include "engine/time/Aside.h"

#include "engine/container/Container.h"
#include "engine/core/Log.h"
#include "engine/time/Clock.h"

#include <utility>

namespace engine {
namespace {

constexpr double Seconds = 0.1;  // most work is done by then

}  // namespace

void Aside::Start(std::function<void()> work, std::function<void()> tell) {
    _jobs.push_back(
        {std::async(std::launch::async, std::move(work)), GetWorld().GetClock().Real() + Seconds, std::move(tell)});
}

void Aside::BeginFrame() {
    const double now = GetWorld().GetClock().Real();
    std::vector<Job> due;
    for (Job& job : std::exchange(_jobs, {})) (job.due <= now ? due : _jobs).push_back(std::move(job));
    for (Job& job : due) {
        Guarded("Aside", [&job] { job.done.get(); });
        Guarded("Aside", job.tell);
    }
}

}  // namespace engine

SYSTEM(engine::Aside)
