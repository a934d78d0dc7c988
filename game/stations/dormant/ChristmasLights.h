#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Later;
}

namespace stations {

// The chain of lights on the tree: its picture jumps on again and again, so that they run. No tree has one.
class ChristmasLights final : public engine::Component {
public:
    void Inject(engine::Later& later) { _later = &later; }
    FIELDS(_timePeriod, _distance)

private:
    void OnEnable() override;
    void OnDisable() override { _running.Cancel(); }
    float _timePeriod = 0.5f;  // seconds
    float _distance = 0.25f;   // of the picture's height
    engine::Later* _later = nullptr;
    engine::Handle _running;
    float _offset = 0;
};

}  // namespace stations
