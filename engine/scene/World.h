#pragma once
// All that lives in the running program's scenes, and the systems that serve it. A system is one area of the engine
// (physics, interface, sound): SYSTEM(engine::Physics) at its .cpp's end makes one for each world and binds it for
// injection; components reach it by GetWorld().Get<Physics>().

#include "engine/scene/SceneObject.h"

#include <memory>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace engine {

class Clock;
class Container;
class Scene;

// The frame, as a system sees it. Each call is guarded: what it throws is logged.
class System : public Trackable {
public:
    explicit System(World& world) : _world(world) {}
    System(const System&) = delete;
    virtual ~System() = default;
    World& GetWorld() const { return _world; }

    virtual void BeginFrame() {}  // notices of the platform, finished loads and answers, then pointer events
    virtual void FixedStep() {}   // after the fixed ticks of components and container: bodies, triggers, contacts
    virtual void AfterTicks() {}  // after the updates of components and container: routines, delayed calls, tweens
    virtual void Animate() {}     // then; before late updates
    virtual void Layout() {}      // after late updates and late ticks
    virtual void Render() {}      // after layout; a frame that nobody looks at isn't rendered
    virtual void EndFrame() {}
    virtual int Order() const { return 0; }  // among the systems, in each of these

private:
    World& _world;
};

class World : public Trackable {
public:
    explicit World(Clock& clock, int firstId = 1);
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

    // Notices to all components, active or not.
    void Pause(bool paused);
    void Focus(bool focused);
    void Quit();
    void EndObjects();  // all of them, those that survive scenes too

    // In all loaded scenes, oldest first.
    SceneObject* Find(std::string_view name) const;                   // active objects
    std::vector<SceneObject*> AllNamed(std::string_view part) const;  // whose name contains it
    SceneObject* FindTagged(std::string_view tag) const;
    template <class T>
    T* Find(Inactive inactive = Inactive::Skip) const;
    template <class T>
    std::vector<T*> FindAll(Inactive inactive = Inactive::Skip) const;
    std::vector<SceneObject*> All(Inactive inactive = Inactive::Skip) const;
    std::vector<SceneObject*> Roots() const;

    // The parts of a frame, called by the program's loop in this order.
    void BeginFrame();
    void FixedStep();  // while the clock has one due
    void Update();     // components, then the container's ticks, then routines, delayed calls and tweens
    void Animate();
    void LateUpdate();           // components, then the container's late ticks
    void EndFrame(bool render);  // destroyed objects go; layout, picture, routines that wait for the frame's end

    // Who ticks with the components: the project's container, then the scene's.
    void SetContainers(std::vector<Container*> containers) { _containers = std::move(containers); }
    void BindSystems(Container& container);

    struct SystemType {
        const std::type_info* info;
        System* (*make)(World&);
        void (*bind)(Container&, System&);
    };
    static bool Register(const SystemType& type);

private:
    friend class Component;
    friend class SceneObject;
    friend class Scenes;
    friend class Transform;
    friend class Trees;
    void Adopt(std::unique_ptr<System>& place, std::unique_ptr<System> made);
    std::vector<Transform*> AllRoots() const;
    void MoveTo(Scene& scene, SceneObject& top);
    template <class Call>
    void EachAwake(const char* step, Call call);
    template <class Call>
    void EachSystem(const char* step, Call call);
    void FirePulse(Signal<> SceneObject::Events::*event);
    void EndTrees();
    void FreeEnded();  // only at the frame's end: till then whoever holds them may use them
    void End(SceneObject& top);
    void End(Component& component);

    struct Lists;
    Clock& _clock;
    std::vector<Container*> _containers;
    std::unordered_map<std::type_index, std::unique_ptr<System>> _systems;
    std::vector<std::type_index> _made;  // systems, in that order
    std::vector<System*> _systemOrder;
    std::unique_ptr<Lists> _lists;
    bool _quitting = false;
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

template <class T>
struct SystemLine {
    static const bool read;
};

}  // namespace engine

// Wants engine/container/Container.h too.
#define SYSTEM(...)                                                                                            \
    template <>                                                                                                \
    const bool engine::SystemLine<__VA_ARGS__>::read = engine::World::Register(                                \
        {&typeid(__VA_ARGS__), [](engine::World& world) -> engine::System* { return new __VA_ARGS__(world); }, \
         [](engine::Container& container, engine::System& system) {                                            \
             container.Bind(static_cast<__VA_ARGS__&>(system));                                                \
         }});
