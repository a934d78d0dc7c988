#pragma once
#include "engine/container/Container.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

#include <functional>

namespace engine {
class Clock;
}

namespace actions {

// What lies under the crosshair, the middle of the screen, on some layers and within some metres.
class Caster final : public engine::Implements<> {
public:
    static constexpr double JustNow = 0.25;  // seconds: so long he needs to press for what he sees

    Caster(engine::Physics& physics, engine::Clock& clock) : _physics(physics), _clock(clock) {}

    engine::Hit CastHit(float distance, engine::Layers mask) const;
    template <class T>
    T* Cast(float distance, engine::Layers mask) const {  // on the very object that the ray meets
        const engine::Hit hit = CastHit(distance, mask);
        return hit ? hit.Object()->Get<T>() : nullptr;
    }
    template <class T>
    T* CastParent(float distance, engine::Layers mask) const {  // there, or above it
        const engine::Hit hit = CastHit(distance, mask);
        return hit ? hit.Object()->GetAbove<T>() : nullptr;
    }

    void Remember();                                   // what the latest ray has met: he can use it
    bool LookBack(const std::function<bool()>& look);  // as if the crosshair were still on it, if that was just now

    // Whether some of a thing lies open to his eyes: no wall, rock or closed door stands before all of it.
    bool Sees(const engine::SceneObject& thing) const;

private:
    engine::Physics& _physics;
    engine::Clock& _clock;
    mutable engine::Ref<engine::Collider> _met;  // by the latest ray
    engine::Ref<engine::Collider> _seen;         // what he could use last, and when that was
    double _seenAt = 0;
    bool _looksBack = false;
};

}  // namespace actions
