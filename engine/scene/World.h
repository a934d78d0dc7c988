#pragma once
// All that lives in the running program's scenes, and the systems that serve it. A system is one area of the engine
// (physics, interface, sound): SYSTEM(engine::Physics) in its .cpp makes one for each world and binds it for injection;
// components reach it by GetWorld().Get<Physics>().

#include "engine/scene/SceneObject.h"

#include <memory>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace engine {

class Clock;
class Container;

// The frame, as a system sees it. Each call is guarded: what it throws is logged.
class System : public Trackable {
public:
    explicit System(World& world) : _world(world) {}
    virtual ~System() = default;
    World& GetWorld() const { return _world; }

    virtual void BeginFrame() {}  // notices of the platform, finished loads and answers, then pointer events
    virtual void FixedStep() {}   // after the fixed ticks of components and container: bodies, triggers, contacts
    virtual void Animate() {}     // after updates, ticks, routines, delayed calls and tweens; before late updates
    virtual void Layout() {}      // after late updates and late ticks
    virtual void Render() {}      // after layout; a frame that nobody looks at isn't rendered
    virtual void EndFrame() {}
    virtual int Order() const { return 0; }  // among the systems, in each of these

private:
    World& _world;
};

class World : public Trackable {
public:
    explicit World(Clock& clock);
    ~World();

    Clock& GetClock() const { return _clock; }
    Container* GetContainer() const;  // the one that fills components now; none in a bare test world

    template <class T>
    T& Get() {  // made on first use
        auto& system = _systems[typeid(T)];
        if (!system) Adopt(system, std::unique_ptr<System>(new T(*this)));
        return static_cast<T&>(*system);
    }

    // A new object without parent, in the active scene.
    SceneObject& Make(std::string name, bool active = true);

    // In all loaded scenes, oldest first.
    SceneObject* Find(std::string_view name) const;  // active objects
    SceneObject* FindTagged(std::string_view tag) const;
    std::vector<SceneObject*> AllTagged(std::string_view tag) const;
    template <class T>
    T* Find(Inactive inactive = Inactive::Skip) const;
    template <class T>
    std::vector<T*> FindAll(Inactive inactive = Inactive::Skip) const;
    const std::vector<SceneObject*>& Roots() const;

    // The parts of a frame, called by the program's loop.
    void BeginFrame();
    void FixedStep();
    void Update();
    void Animate();
    void LateUpdate();
    void EndFrame(bool render);

private:
    friend class Component;
    friend class SceneObject;
    friend class Scenes;
    void Adopt(std::unique_ptr<System>& place, std::unique_ptr<System> made);

    struct Lists;
    Clock& _clock;
    std::unordered_map<std::type_index, std::unique_ptr<System>> _systems;
    std::vector<System*> _systemOrder;
    std::unique_ptr<Lists> _lists;
};

template <class T>
T* World::Find(Inactive inactive) const {
    for (SceneObject* root : Roots())
        if (inactive == Inactive::Include || root->ActiveInScene())
            if (T* found = root->GetBelow<T>(inactive)) return found;
    return nullptr;
}
template <class T>
std::vector<T*> World::FindAll(Inactive inactive) const {
    std::vector<T*> all;
    for (SceneObject* root : Roots())
        if (inactive == Inactive::Include || root->ActiveInScene())
            for (T* found : root->GetAllBelow<T>(inactive)) all.push_back(found);
    return all;
}

}  // namespace engine
