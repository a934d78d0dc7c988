#pragma once
// Which components get the frame calls, and which objects are about to go.

#include "engine/scene/Scenes.h"

#include <array>

namespace engine {

enum class FrameCall { FixedUpdate, Update, LateUpdate };

struct World::Lists {
    void Join(Component& component);  // from the next phase on, after its Start
    void Leave(Component& component);
    void Drop(Component& component, FrameCall call);  // its class has no such method
    void Cut(Component& component, FrameCall call);
    void StartJoining();
    void Run(FrameCall call);
    template <class Fits>
    SceneObject* First(Fits fits) const;  // active object, in the order of World::All
    void Forget();                        // before the memory of ended components goes

    // Components in the order in which they joined. One that leaves makes a hole, closed after the walk, so that no walk
    // is disturbed.
    struct Called {
        std::vector<Component*> members;
        std::size_t holes = 0;
    };
    std::array<Called, 3> called;
    std::vector<Component*> joining, starting;

    std::vector<SceneObject*> pulsing;  // someone may listen to Updated or LateUpdated
    struct Due {
        double time;
        Ref<SceneObject> object;
    };
    std::vector<Due> due;
    std::vector<SceneObject*> dying, gone;
    std::vector<Component*> dyingComponents, goneComponents;
    std::vector<std::unique_ptr<Scene>> scenes, goneScenes;  // oldest first
    std::unique_ptr<Scene> surviving, asleep;                // what outlives scenes; what templates consist of
    Scene* active = nullptr;
    int nextId = 1;
};

}  // namespace engine
