#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class Animator;
}

namespace creatures {

// Swims through the sand from point to point, and back again. It begins towards the second.
class BigMonstrPathBehavior final : public engine::Component {
public:
    FIELDS(_animator, _pathPoints, _travelTimes)

private:
    void Start() override;
    void NextPoint();
    void SetNextTravelPoint();
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<engine::Transform>> _pathPoints;  // none of them below the giant: it would chase them
    std::vector<float> _travelTimes;                          // seconds to each
    std::size_t _currentPoint = 1;
    bool _forward = true;
};

}  // namespace creatures
