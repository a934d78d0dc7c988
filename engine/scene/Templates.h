#pragma once
// Trees of objects written as text in content/templates (how: docs/templates.md), read once and copied fast. A
// template's own objects lie outside all scenes: never awake, but readable like any other, so that sizes and fields are
// known without a copy. What a component's Describe tells is copied, and nothing else.

#include "engine/scene/SceneObject.h"

#include <concepts>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {

class Container;

// A resource: GetWorld().Get<Resources>().Get<Template>("Windows/Kettle").
class Template final : public Trackable {
public:
    explicit Template(SceneObject& object) : _object(&object) {}
    ~Template();
    SceneObject& Object() const { return *_object; }

private:
    Ref<SceneObject> _object;
};

struct Placement {
    SceneObject* Parent = nullptr;      // becomes its last child; none: a top object of the active scene
    std::optional<Vector3> Position{};  // in the world; without it the original's local place is kept
    std::optional<Quaternion> Rotation{};
    bool Active = true;  // false: left inactive, not even awake
};

// A copy of a template's object or of a live one, awake on return. References within the original lead into the copy.
SceneObject& Instantiate(const SceneObject& original, const Placement& placement = {});
inline SceneObject& Instantiate(const SceneObject& original, SceneObject* parent) {
    return Instantiate(original, Placement{.Parent = parent});
}
// The same through a container: all components have their services before the first one wakes up.
SceneObject& Instantiate(Container& container, const SceneObject& original, const Placement& placement = {});
// Gives services to a whole tree, inactive parts too. What has got them already is left alone.
void Inject(Container& container, SceneObject& tree);

// By a component, as fields of templates refer to them: gives back its twin in the copy.
Component& TwinOf(const Component& original, SceneObject& copy);
template <std::derived_from<Component> T>
T& Instantiate(const T& original, const Placement& placement = {}) {
    return static_cast<T&>(TwinOf(original, Instantiate(original.Object(), placement)));
}
template <std::derived_from<Component> T>
T& Instantiate(const T& original, SceneObject* parent) {
    return Instantiate(original, Placement{.Parent = parent});
}
template <std::derived_from<Component> T>
T& Instantiate(Container& container, const T& original, const Placement& placement = {}) {
    return static_cast<T&>(TwinOf(original, Instantiate(container, original.Object(), placement)));
}

}  // namespace engine
