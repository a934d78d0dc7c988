#pragma once
// Builds trees of objects that aren't awake yet: for whoever reads or copies them whole before anything runs.

#include "engine/scene/Scenes.h"

#include <memory>
#include <string>

namespace engine {

class Trees {
public:
    static Scene& Asleep(World& world);  // where the objects of templates lie
    static SceneObject& Make(Scene& scene, World& world, SceneObject* parent, std::string name,
                             const ComponentType* transform = nullptr);  // without one it is like the parent's
    static SceneObject& Copy(const SceneObject& original, Scene& scene, SceneObject* parent);
    static void Wake(SceneObject& top) { top.Refresh(); }

    // What must live as long as the object does, because it refers to it.
    static void Keep(SceneObject& object, std::shared_ptr<void> kept);
    static void Inject(SceneObject& tree, Container& container);
};

}  // namespace engine
