#pragma once
#include "engine/core/Life.h"

namespace engine {
class SceneObject;
}

namespace enemies {

// One part of the encounter; the next begins when it tells that it is over.
struct IAirshipEncounterStage {
    virtual ~IAirshipEncounterStage() = default;
    virtual int Order() const = 0;
    virtual void Init(engine::SceneObject& place) = 0;
    virtual void Start(engine::Callback<> onEnd) = 0;
    virtual void Stop() = 0;
};

}  // namespace enemies
