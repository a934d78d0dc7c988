#pragma once
#include "engine/physics/Physics.h"

#include <functional>

namespace engine {
class Collider;
class SceneObject;
}  // namespace engine

namespace actions {

class Caster;
class Movement;

// The nearest thing that somebody stands before, though he may look over it.
struct BeforeHim {
    using FromContainer = void;
    engine::Physics& _physics;
    Caster& _sight;
    Movement& _player;

    struct Found {
        engine::SceneObject* Thing = nullptr;
        float Distance = 0;
    };
    // "ahead" is the cosine to either side, "under" the metres within which it counts wherever he looks. "of" answers
    // the thing that a collider's object belongs to, if it is of the right kind.
    Found Look(engine::Layers layers, float ahead, float under,
               const std::function<engine::SceneObject*(engine::SceneObject&)>& of) const;
    bool IsOnHisWay(const engine::Collider& thing) const;
    Found Station() const;  // none in the sandbox, where they do nothing
};

}  // namespace actions
