#pragma once
#include "engine/scene/Component.h"

namespace drift {

struct Gust;

// Floats forward on the air: a gust pushes it on and swings it about, then it calms down.
class Drifter final : public engine::Component {
public:
    void Inject(Gust& gust);
    FIELDS(_speed, _rise)

private:
    void Awake() override;
    void Update() override;
    float _speed = 1, _rise = 0.3f;  // metres a second; metres up and down
    float _push = 0, _height = 0;
};

}  // namespace drift
