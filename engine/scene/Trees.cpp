/*
 * Builds objects without waking them, copies whole trees and fills components from a container.
 * Copy works in two passes: the first makes the objects and components, the second hands over
 * their values, so a reference to another part of the tree finds its twin already there.
 * Instantiate runs Copy, then placement, injection and switching off, and wakes the result last.
 * Components are matched by their place among those that aren't dying, so a copy has to list them
 * in the original's order.
 */
#include "engine/scene/Trees.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Lists.h"
#include "engine/scene/Recording.h"
#include "engine/scene/Templates.h"

#include <stdexcept>
#include <unordered_map>

namespace engine {

Scene& Trees::Asleep(World& world) { return *world._lists->asleep; }

SceneObject& Trees::Make(Scene& scene, World& world, SceneObject* parent, std::string name,
                         const ComponentType* transform) {
    // Below a Rectangle, an object made without a type becomes a Rectangle too.
    if (!transform) transform = parent ? &parent->GetTransform().GetType() : &ComponentTypeOf<Transform>();
    auto* object = new SceneObject(world, scene, std::move(name), *transform);
    // The parent is set before Siblings() is asked, because the list that it returns depends on
    // the parent.
    object->_transform->_parent = parent ? parent->_transform : nullptr;
    object->_transform->Siblings().push_back(object->_transform);
    object->_transform->OnHung();
    object->_transform->TellParent();
    // A parent that has ended may already have gathered the children it takes along, so a
    // latecomer has to be destroyed by itself.
    if (parent && parent->_ended) object->Destroy();
    return *object;
}

SceneObject& Trees::Copy(const SceneObject& original, Scene& scene, SceneObject* parent) {
    std::vector<std::pair<const SceneObject*, SceneObject*>> pairs;
    auto build = [&](auto& self, const SceneObject& from, SceneObject* above) -> SceneObject& {
        const std::vector<Transform*> children =
            from._transform->AllChildren();  // the copy may hang below the original
        SceneObject& to = Make(scene, from.GetWorld(), above, from._name, &from._transform->GetType());
        pairs.emplace_back(&from, &to);
        to._tag = from._tag;
        to._layer = from._layer;
        to._active = from._active;
        // The pointers are shared, so what they hold lives until the last of the original and its
        // copies is deleted.
        to._kept = from._kept;
        for (const Component* component : from._components)
            if (component != from._transform && !component->_dying)
                to.Attach(component->GetType())._enabled = component->_enabled;
        // The copy may hang below a descendant of the original. With A above B and the copy put
        // below B, B's children include the new A when the walk gets there; without the second
        // test it would copy its own result without end.
        for (Transform* child : children)
            if (!child->Object()._dying && &child->Object() != pairs.front().second) self(self, child->Object(), &to);
        return to;
    };
    SceneObject& copy = build(build, original, parent);

    std::unordered_map<const SceneObject*, SceneObject*> twins;  // only for trees with references
    auto twin = [&](const Referent& referent) -> Referent {
        const SceneObject* object = referent.component ? &referent.component->Object() : referent.object;
        if (!object) return referent;
        if (twins.empty()) twins.insert(pairs.begin(), pairs.end());
        const auto found = twins.find(object);
        if (found == twins.end()) return referent;  // something outside the original
        // A dying component got no twin, so the reference becomes empty instead of pointing back
        // into the original.
        if (referent.component && referent.component->_dying) return {};
        if (referent.component) return {.component = &TwinOf(*referent.component, *found->second)};
        return {.object = found->second, .text = referent.text};
    };
    Recording recording;
    const std::function<Referent(const Referent&)> asTwin = twin;
    for (auto [from, to] : pairs) {
        if (&from->_transform->GetType() == &ComponentTypeOf<Transform>()) {  // exactly, not by way of angles
            to->_transform->_position = from->_transform->_position;
            to->_transform->_rotation = from->_transform->_rotation;
            to->_transform->_scale = from->_transform->_scale;
        }
        // Counts only components that were copied: from Transform, a dying one and a third, the
        // third is at index 2 here but at index 1 in the copy.
        std::size_t index = 0;
        for (Component* component : from->_components) {
            if (component->_dying) continue;
            Component& other = *to->_components[index++];
            // Skipped only after the index has moved on, or the following components would be
            // paired with the wrong ones.
            if (&component->GetType() == &ComponentTypeOf<Transform>()) continue;
            Guarded(*component, "Describe", [&] {
                recording.Take(*component);
                recording.Give(other, asTwin);
            });
        }
    }
    return copy;
}

void Trees::Keep(SceneObject& object, std::shared_ptr<void> kept) { object._kept.push_back(std::move(kept)); }

void Trees::Inject(SceneObject& tree, Container& container) {
    std::vector<SceneObject*> all;
    tree.Collect(all, Inactive::Include);
    // Components are walked by index and the size is read anew, so one that injection adds to the
    // object gets its turn too.
    for (SceneObject* object : all)
        for (std::size_t i = 0; i < object->_components.size(); ++i) {
            Component& component = *object->_components[i];
            // Marked before the attempt: a component is filled at most once, even if that fails or
            // the tree is injected again.
            if (std::exchange(component._injected, true)) continue;
            // Guarded keeps the exception to itself, so this flag is how a failure shows; the
            // component is then marked as lacking something and refreshed.
            bool filled = false;
            Guarded(component, "Inject", [&] {
                component.GetType().inject(component, container);
                filled = true;
            });
            if (filled) continue;
            component._lacks = true;
            component.Refresh();
        }
}

// --- What others call ---

Component& TwinOf(const Component& original, SceneObject& copy) {
    // Counts as Copy does, passing over dying components. A dying original is never matched and
    // ends in the exception.
    std::size_t index = 0;
    for (const Component* component : original.Object().Components()) {
        if (component->Dying()) continue;
        if (component == &original) return *copy.Components()[index];
        ++index;
    }
    throw std::logic_error("nothing is copied from a component that is being destroyed: " + original.Object().Path());
}

namespace {

SceneObject& Place(const SceneObject& original, const Placement& placement, Container* container) {
    World& world = original.GetWorld();
    // Without a parent the copy goes to the active scene, wherever the original lies, so a
    // template's copy doesn't stay among the sleeping.
    Scene& scene = placement.Parent ? *placement.Parent->GetScene() : world.Get<Scenes>().Active();
    SceneObject& copy = Trees::Copy(original, scene, placement.Parent);
    if (placement.Rotation) copy.GetTransform().SetRotation(*placement.Rotation);
    if (placement.Position) copy.GetTransform().SetPosition(*placement.Position);
    // Injection and switching off come before Wake, so that components wake with their fields
    // filled and an inactive copy doesn't wake first.
    if (container) Trees::Inject(copy, *container);
    if (!placement.Active) copy.SetActive(false);
    Trees::Wake(copy);
    return copy;
}

}  // namespace

SceneObject& Instantiate(const SceneObject& original, const Placement& placement) {
    return Place(original, placement, nullptr);
}
SceneObject& Instantiate(Container& container, const SceneObject& original, const Placement& placement) {
    return Place(original, placement, &container);
}
void Inject(Container& container, SceneObject& tree) { Trees::Inject(tree, container); }

}  // namespace engine
