#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {

struct Path {
    std::string Error;            // empty when there is a way
    std::vector<Vector3> Points;  // on the ground, from start to goal, at most 2 m apart
};

// Asks for a way over the WalkGraph. The answer comes in a later frame, never inside the call; a new request replaces
// the pending one, whose callback then never runs. Switched off, or before the graph is ready, it waits.
class PathSeeker final : public Component {
public:
    using Answer = Callback<const Path&>;
    void Request(Vector3 from, Vector3 to, Answer answer);
    bool Busy() const { return _busy; }

    float Within = 4;  // metres: no further from its goal a way may end
    FIELDS(Within)

private:
    friend class WalkGraph;
    Vector3 _from, _to;
    Answer _answer;
    bool _busy = false, _due = false;  // asked in an earlier frame
};

}  // namespace engine
