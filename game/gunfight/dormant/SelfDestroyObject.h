#pragma once
#include "engine/scene/Component.h"

namespace gunfight {

// Shows its object for some real seconds; then it is gone.
class SelfDestroyObject final : public engine::Component {
public:
    FIELDS(_delay)
    void SetDelay(float seconds) { _delay = seconds; }
    void Launch();
    void SetAndLaunch(float seconds) { SetDelay(seconds), Launch(); }
    void SelfDestroy();

private:
    float _delay = 0;
    engine::Handle _current;
};

}  // namespace gunfight
