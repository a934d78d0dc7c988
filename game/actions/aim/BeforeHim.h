#pragma once
#include "engine/physics/Physics.h"
#include "game/actions/aim/HelperRaycast.h"

#include <functional>

namespace engine {
class Collider;
class SceneObject;
}  // namespace engine

namespace actions {

class Caster;
class Movement;
class PickUtil;

// What he stands before, though he may look over it: the nearest of its kind.
struct BeforeHim {
    using FromContainer = void;
    engine::Physics& _physics;
    Caster& _sight;
    Movement& _player;
    HelperRaycast& _aim;
    PickUtil& _pickUtil;

    // That he means. "canFetch": from around him he could take another.
    engine::SceneObject* Thing(bool canFetch) const;
    engine::SceneObject* Station() const;  // none in the sandbox, where they do nothing
    bool LooksAtOther(const engine::SceneObject& piece, float away) const;

private:
    // "ahead" is the cosine to either side, "under" the metres within which it counts wherever he looks. "of" answers
    // the thing that a collider's object belongs to, if it is of the right kind.
    engine::SceneObject* Look(engine::Layers layers, float ahead, float under,
                              const std::function<engine::SceneObject*(engine::SceneObject&)>& of,
                              float reach = HelperRaycast::RAYCAST_DISTANCE) const;
    bool IsOnHisWay(const engine::Collider& thing) const;
};

}  // namespace actions
