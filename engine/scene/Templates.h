#pragma once
// Trees of objects written as text in content/templates, read once and copied fast. A template's own objects lie
// outside all scenes: never awake, but readable like any other, so that sizes and fields are known without a copy.

#include "engine/scene/SceneObject.h"

#include <concepts>
#include <memory>
#include <string>

namespace engine {

class Container;

// A resource: GetWorld().Get<Resources>().Get<Template>("Windows/Kettle").
class Template final : public Trackable {
public:
    explicit Template(SceneObject& object) : _object(object) {}
    ~Template();
    SceneObject& Object() const { return _object; }

private:
    SceneObject& _object;
};

struct Placement {
    SceneObject* Parent = nullptr;      // becomes its last child; none: a top object of the active scene
    const Vector3* Position = nullptr;  // in the world; without it the original's local place is kept
    const Quaternion* Rotation = nullptr;
    bool Active = true;  // false: not even awake
};

// A copy of a template's object or of a live one, awake on return. References within the original point into the copy.
SceneObject& Instantiate(const SceneObject& original, const Placement& placement = {});
// The same through a container: all components have their services before the first one wakes up.
SceneObject& Instantiate(Container& container, const SceneObject& original, const Placement& placement = {});
// Gives services to a whole tree, inactive parts too. What has got them already is left alone.
void Inject(Container& container, SceneObject& tree);

// The same by a component: gives back its twin in the copy.
template <std::derived_from<Component> T>
T& Instantiate(const T& original, const Placement& placement = {}) {
    return static_cast<T&>(Instantiate(original.Object(), placement).TwinOf(original));
}

}  // namespace engine
