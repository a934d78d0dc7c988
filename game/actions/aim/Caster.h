#pragma once
#include "engine/container/Container.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

#include <vector>

namespace actions {

// What lies under the crosshair, the middle of the screen, on some layers and within some metres.
class Caster final : public engine::Implements<> {
public:
    static constexpr double JustNow = 0.25;  // seconds: so long he needs to press for what he sees

    explicit Caster(engine::Physics& physics) : _physics(physics) {}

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

    // That amid which he stands.
    template <class T>
    T* Around(engine::Layers mask) const {
        for (engine::SceneObject* each : AllAround(mask))
            if (T* found = each->Get<T>()) return found;
        return nullptr;
    }

    // Whether some of a thing lies open to his eyes: no wall, rock or closed door stands before all of it.
    bool Sees(const engine::SceneObject& thing) const;

private:
    std::vector<engine::SceneObject*> AllAround(engine::Layers mask) const;
    engine::Physics& _physics;
};

}  // namespace actions
