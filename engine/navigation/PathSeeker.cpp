#include "engine/navigation/PathSeeker.h"

#include "engine/navigation/WalkGraphState.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"

namespace engine {

void PathSeeker::Request(Vector3 from, Vector3 to, Answer answer) {
    _from = from, _to = to;
    _answer = std::move(answer);
    _due = false;
    WalkGraph::State& graph = GetWorld().Get<WalkGraph>().GetState();
    graph.Want();
    if (!std::exchange(_busy, true)) graph.Seekers.push_back(this);
}

void WalkGraph::State::AnswerSeekers() {
    int left = 4;  // in this frame
    if (Seekers.empty() || !Ready()) return;
    std::erase_if(Seekers, [](auto& seeker) { return !seeker; });
    for (const Ref<PathSeeker>& seeker : Seekers) seeker->_due = true;
    for (const Ref<PathSeeker>& seeker : std::vector(Seekers)) {  // an answer may hide others, or ask anew
        if (!seeker || !seeker->_due || !seeker->Running() || left-- <= 0) continue;
        std::erase(Seekers, seeker);
        seeker->_busy = false;
        const PathSeeker::Answer answer = std::exchange(seeker->_answer, {});
        const Path path = Find(seeker->_from, seeker->_to, seeker->Within);
        Guarded(*seeker, "path", [&] { answer(path); });
    }
}

// What one wants to reach often stands inside its own solid: the way ends where one can stand next to it.
Path WalkGraph::State::Find(Vector3 from, Vector3 to, float within) const {
    const Node start = Nearest(from, 100);
    if (!start) return {"there is no ground near the start", {}};
    const Node goal = Nearest(to, within, RegionOf(start));
    if (!goal) return {"no way leads near the goal", {}};
    Path path{"", PointsBetween(start, goal)};
    if (path.Points.empty()) path.Error = "the way is too long";
    return path;
}

}  // namespace engine

COMPONENT(engine::PathSeeker)
