#pragma once
#include "engine/scene/Component.h"

namespace world {

// The scale at which something in the world looks equally large from near and far.
class PersistentSize final : public engine::Component {
public:
    FIELDS(_scaleFactor, _baseScale, _scaleLessThan1, _scaleLimit, _maxScale)
    float GetScale(float distance);

private:
    void Awake() override { Init(); }
    void Init();
    float _scaleFactor = 0, _baseScale = 0, _maxScale = 0;
    bool _scaleLessThan1 = true, _scaleLimit = false;
    float _inverseLossy = 0;
    bool _isInitialized = false;
};

}  // namespace world
