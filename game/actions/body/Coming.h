#pragma once
#include "engine/core/Maths.h"

namespace actions {

// Who comes up to a thing with a pushed stick, and presses, has no other wish until he lets go or steers elsewhere. Who
// backs away has one.
class Coming {
public:
    void Begin(engine::Vector2 stick) { _way = stick.y < -0.3f * stick.Length() ? engine::Vector2() : stick; }
    bool IsOver(engine::Vector2 stick) {  // he pushes for something else
        constexpr float sameWay = 0.7f, least = 0.1f;
        if (Dot(stick, _way) <= sameWay * stick.Length() * _way.Length()) _way = {};
        return _way == engine::Vector2() && stick.Length() > least;
    }

private:
    engine::Vector2 _way;
};

}  // namespace actions
