#pragma once
// A cutscene as it stands in a place.

#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Transform;
}

namespace chains {

class PlayableDirectorWithEvents final : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }

private:
    std::string _uid;
};

// Where the player stands after it, and what he looks at.
class PlayableDirectorPlaceComponent final : public engine::Component {
public:
    FIELDS(_point, _lookPoint)
    engine::Transform* Point() const { return _point.Get(); }          // none leaves him where he is
    engine::Transform* LookPoint() const { return _lookPoint.Get(); }  // may be none

private:
    engine::Ref<engine::Transform> _point, _lookPoint;
};

}  // namespace chains
