/*
 * Runs a world: it makes the systems, passes the parts of a frame to components, containers and
 * systems, and ends what was destroyed. Components wait in a joining list, are started together at
 * the next frame call and are then listed for the calls their type has. Destruction has two
 * stages: End says the goodbyes and takes objects out of sight, and FreeEnded deletes them at the
 * frame's end or with the world. Until then pointers to them stay valid, which the loops here rely
 * on.
 */
#include "engine/scene/World.h"

#include "engine/container/Container.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Lists.h"
#include "engine/scene/Trees.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"

#include <algorithm>

namespace engine {
namespace {

std::vector<World::SystemType>& SystemTypes() {
    // Made on first use, because SYSTEM lines register during static initialization, when a plain
    // global of this file might not exist yet.
    static std::vector<World::SystemType> types;
    return types;
}

}  // namespace

// --- Who gets the frame calls ---

void World::Lists::Join(Component& component) {
    // A component that is waiting or listed already isn't added again.
    if (component._queue != Component::Queue::None) return;
    component._queue = Component::Queue::Joining;
    joining.push_back(&component);
}

void World::Lists::Leave(Component& component) {
    if (component._queue == Component::Queue::Joined)
        for (FrameCall call : {FrameCall::FixedUpdate, FrameCall::Update, FrameCall::LateUpdate}) Cut(component, call);
    // A waiting component stays in the joining list; its state alone tells StartJoining to pass it
    // over. If it joins again before that, it is listed twice.
    component._queue = Component::Queue::None;
}

void World::Lists::Cut(Component& component, FrameCall call) {
    Called& list = called[static_cast<int>(call)];
    // The place is only a hint: it means nothing if the component was never listed for this call,
    // so the entry itself is compared.
    const std::uint32_t place = component._places[static_cast<int>(call)];
    if (place >= list.members.size() || list.members[place] != &component) return;
    // The entry is emptied, not erased, since Run may be walking the list and the places of later
    // members must stay right.
    list.members[place] = nullptr;
    ++list.holes;
}

void World::Lists::Drop(Component& component, FrameCall call) {
    // Clears the call for the whole type, so components that join later aren't listed for it.
    // Update has index 1, so calls of 7 become 5. Others already listed stay until they are cut
    // themselves.
    component._type->calls &= ~(1 << static_cast<int>(call));
    Cut(component, call);
}

void World::Lists::StartJoining() {
    if (joining.empty()) return;
    // What a Start adds lands in the emptied joining list and waits for the next frame call.
    starting.swap(joining);
    auto joins = [](Component* component) { return component->_queue == Component::Queue::Joining; };
    for (Component* component : starting)
        if (joins(component) && !component->_started) {
            // Set before the call, so Start runs once in a component's life, even if it throws or
            // the component is switched off and on.
            component->_started = true;
            Guarded(*component, "Start", [&] { component->Start(); });
        }
    // A second pass, so that the whole batch has started before one of them gets a frame call.
    for (Component* component : starting) {
        if (!joins(component) || !component->_started) continue;  // gone meanwhile, listed twice, or back too late
        component->_queue = Component::Queue::Joined;
        // The shift binds tighter than the and: calls of 5 list the component for index 0 and 2,
        // FixedUpdate and LateUpdate, but not for Update.
        for (int call = 0; call < 3; ++call)
            if (component->_type->calls & 1 << call) {
                component->_places[call] = called[call].members.size();
                called[call].members.push_back(component);
            }
    }
    starting.clear();
}

void World::Lists::Run(FrameCall call) {
    static constexpr void (Component::*methods[])() = {&Component::FixedUpdate, &Component::Update,
                                                       &Component::LateUpdate};
    static constexpr const char* names[] = {"FixedUpdate", "Update", "LateUpdate"};
    const int index = static_cast<int>(call);

    StartJoining();
    auto& [members, holes] = called[index];
    // Members that leave during the calls turn into null and are passed over.
    for (std::size_t i = 0; i < members.size(); ++i)
        if (Component* component = members[i])
            Guarded(*component, names[index], [&] { (component->*methods[index])(); });

    if (!holes) return;
    // Closing the holes moves members, so their places are written anew: of A, null, C, the last
    // goes from 2 to 1. With the old place Cut would miss it, and it would be called after it
    // left.
    std::erase(members, nullptr);
    for (std::size_t i = 0; i < members.size(); ++i) members[i]->_places[index] = i;
    holes = 0;
}

void World::Lists::Forget() {
    // Leave doesn't clear the joining list, so pointers to ended components have to go before
    // FreeEnded deletes them.
    std::erase_if(joining, [](Component* component) { return component->_ended; });
    std::erase_if(pulsing, [](SceneObject* object) { return object->_ended; });
}

template <class Fits>
SceneObject* World::Lists::First(Fits fits) const {
    // Depth first, a parent before its children, stopping at the first fit. An object that is
    // dying or doesn't count hides all that is below it.
    auto search = [&](auto& self, const std::vector<Transform*>& tops) -> SceneObject* {
        for (Transform* top : tops) {
            SceneObject& object = top->Object();
            if (object._dying || !object.Counts()) continue;
            if (fits(object)) return &object;
            if (SceneObject* found = self(self, top->AllChildren())) return found;
        }
        return nullptr;
    };
    SceneObject* found = search(search, surviving->_roots);
    for (std::size_t i = 0; !found && i < scenes.size(); ++i) found = search(search, scenes[i]->_roots);
    return found;
}

// --- The world ---

World::World(Clock& clock, int firstId) : _clock(clock), _lists(std::make_unique<Lists>()) {
    // The component types are checked once for the program, however many worlds it makes.
    static const bool checked = [] {
        for (const std::string& fault : FaultsOfComponentTypes()) LogError(fault);
        return true;
    }();
    static_cast<void>(checked);

    _lists->nextId = firstId;
    _lists->surviving.reset(new Scene("Surviving"));
    _lists->asleep.reset(new Scene("Templates"));
    _lists->asleep->_asleep = true;
    // A nameless scene is there from the start, so there is always an active one for new objects.
    _lists->scenes.emplace_back(new Scene(""));
    _lists->active = _lists->scenes.back().get();
    for (const SystemType& type : SystemTypes()) {
        auto& system = _systems[*type.info];
        // A system's constructor may have made this one already through Get. The reference stays
        // good when that adds entries, as an unordered_map doesn't move its elements.
        if (!system) Adopt(system, std::unique_ptr<System>(type.make(*this)));
    }
}

World::~World() {
    // Objects go while the systems still stand, because ending a component calls on them.
    EndObjects();
    FreeEnded();
    // If one system's constructor gets another, the other is adopted first and so outlives it
    // here.
    while (!_made.empty()) {  // last made first
        _systems.erase(_made.back());
        _made.pop_back();
    }
}

void World::EndObjects() {
    _quitting = true;
    for (auto& scene : _lists->scenes) scene->_asleep = true;  // what is made from now on never wakes
    // The roots are asked for anew after each End, which takes its object out of them and may run
    // code that makes others.
    do {                                                       // who ends may make more
        while (!AllRoots().empty()) End(AllRoots().front()->Object());
        while (!_lists->asleep->_roots.empty()) End(_lists->asleep->_roots.back()->Object());
        EndTrees();
    } while (!AllRoots().empty() || !_lists->asleep->_roots.empty());
}

bool World::Register(const SystemType& type) {
    auto& types = SystemTypes();  // in an order that doesn't depend on the linker's
    // Sorted by the text of the type's name, which gives systems the same order of making in each
    // run of a build.
    types.insert(std::upper_bound(types.begin(), types.end(), type,
                                  [](auto& a, auto& b) { return std::string_view(a.info->name()) < b.info->name(); }),
                 type);
    return true;
}

void World::Adopt(std::unique_ptr<System>& place, std::unique_ptr<System> made) {
    place = std::move(made);
    _made.push_back(typeid(*place));
    // The upper bound puts a system behind those of equal Order: a new 0 among 0, 0, 5 goes to
    // index 2, so ties run in the order they were made.
    _systemOrder.insert(std::upper_bound(_systemOrder.begin(), _systemOrder.end(), place.get(),
                                         [](System* a, System* b) { return a->Order() < b->Order(); }),
                        place.get());
}

void World::BindSystems(Container& container) {
    for (const SystemType& type : SystemTypes()) type.bind(container, *_systems.at(*type.info));
}

// The last container is the innermost, the scene's if there is one, else the project's.
Container* World::GetContainer() const { return _containers.empty() ? nullptr : _containers.back(); }

SceneObject& World::Make(std::string name, bool active) {
    SceneObject& object = Trees::Make(*_lists->active, *this, nullptr, std::move(name));
    object.SetActive(active);
    return object;
}

void World::MoveTo(Scene& scene, SceneObject& top) {
    if (top._ended || top._scene == &scene) return;
    // Has to come before EnterScene, while the object still names the scene whose list it is in.
    std::erase(top._scene->_roots, top._transform);
    scene._roots.push_back(top._transform);
    top.EnterScene(&scene);
    top.Refresh();
}

std::vector<Transform*> World::AllRoots() const {
    // The scene of templates is left out, so searches and notices that start from here don't reach
    // them.
    std::vector<Transform*> roots = _lists->surviving->_roots;
    for (auto& scene : _lists->scenes) roots.insert(roots.end(), scene->_roots.begin(), scene->_roots.end());
    return roots;
}

std::vector<SceneObject*> World::Roots() const {
    std::vector<SceneObject*> roots;
    for (Transform* top : AllRoots())
        if (!top->Object().Dying()) roots.push_back(&top->Object());
    return roots;
}

std::vector<SceneObject*> World::All(Inactive inactive) const {
    std::vector<SceneObject*> all;
    for (SceneObject* root : Roots()) root->Collect(all, inactive);
    return all;
}

SceneObject* World::Find(std::string_view name) const {
    return _lists->First([&](const SceneObject& object) { return object.Name() == name; });
}
SceneObject* World::FindTagged(std::string_view tag) const {
    return _lists->First([&](const SceneObject& object) { return object.Tag() == tag; });
}

std::vector<SceneObject*> World::AllNamed(std::string_view part) const {
    std::vector<SceneObject*> all = All();
    std::erase_if(all, [&](SceneObject* object) { return object->Name().find(part) == std::string::npos; });
    return all;
}

// --- Notices ---

template <class Call>
void World::EachAwake(const char* step, Call call) {
    // The list is taken beforehand: objects made by a notice don't get it, and those destroyed by
    // one stay in memory. Whether a component is awake and not ended is asked right before its
    // call.
    for (SceneObject* object : All(Inactive::Include))
        for (std::size_t i = 0; i < object->_components.size(); ++i)
            if (Component& component = *object->_components[i]; component._awake && !component._ended)
                Guarded(component, step, [&] { call(component); });
}

void World::Pause(bool paused) {
    EachAwake("OnPause", [&](Component& component) { component.OnPause(paused); });
}
void World::Focus(bool focused) {
    // Touches are cancelled first, so components hear of the lost focus when that is done.
    if (!focused) Get<Touches>().CancelAll();
    EachAwake("OnFocus", [&](Component& component) { component.OnFocus(focused); });
}
void World::Quit() {
    // Told once. After EndObjects, which sets the same flag, nobody is told any more.
    if (std::exchange(_quitting, true)) return;
    EachAwake("OnQuit", [](Component& component) { component.OnQuit(); });
}

// --- The frame ---

template <class Call>
void World::EachSystem(const char* step, Call call) {
    for (std::size_t i = 0; i < _systemOrder.size(); ++i) {
        // Caught for each system, so one that throws doesn't keep the others from this step.
        try {
            call(*_systemOrder[i]);
        } catch (...) {
            ReportException(Readable(typeid(*_systemOrder[i]).name()) + "." + step, std::current_exception());
        }
    }
}

void World::BeginFrame() {
    EachSystem("BeginFrame", [](System& system) { system.BeginFrame(); });
}

void World::FixedStep() {
    _lists->Run(FrameCall::FixedUpdate);
    for (Container* container : _containers) container->FixedTick();
    EachSystem("FixedStep", [](System& system) { system.FixedStep(); });
}

void World::Update() {
    _lists->Run(FrameCall::Update);
    // Listeners of the pulse hear it after the components' own Update and before the containers
    // tick.
    FirePulse(&SceneObject::Events::updated);
    for (Container* container : _containers) container->Tick();
    EachSystem("AfterTicks", [](System& system) { system.AfterTicks(); });
}

void World::Animate() {
    EachSystem("Animate", [](System& system) { system.Animate(); });
}

void World::LateUpdate() {
    _lists->Run(FrameCall::LateUpdate);
    FirePulse(&SceneObject::Events::lateUpdated);
    for (Container* container : _containers) container->LateTick();
}

void World::EndFrame(bool render) {
    // Destroyed objects are gone before layout and picture. What is destroyed during the steps
    // below stays until the next frame's end.
    EndTrees();
    FreeEnded();
    EachSystem("Layout", [](System& system) { system.Layout(); });
    if (render) EachSystem("Render", [](System& system) { system.Render(); });
    EachSystem("EndFrame", [](System& system) { system.EndFrame(); });
}

void World::FirePulse(Signal<> SceneObject::Events::*event) {
    auto& pulsing = _lists->pulsing;
    // Ended objects remain in this list until Forget, so being active is asked for each.
    for (std::size_t i = 0; i < pulsing.size(); ++i)
        if (pulsing[i]->ActiveInScene()) (pulsing[i]->_events.get()->*event).Fire();
}

// --- The end of objects ---

void World::EndTrees() {
    auto& lists = *_lists;
    std::erase_if(lists.due, [&](const Lists::Due& due) {
        // An object due at 5 stays while the clock shows 4.9 and goes at 5. An entry whose object
        // is gone already is just dropped.
        if (due.object && due.time > _clock.Game()) return false;
        if (due.object) due.object->Destroy();
        return true;
    });
    while (!lists.dying.empty() || !lists.dyingComponents.empty()) {  // what ends may destroy more
        // The list is taken away before the walk, so what a goodbye destroys goes into a fresh one
        // and gets another round. A component that ended with its object is passed over by End.
        for (SceneObject* object : std::exchange(lists.dying, {})) End(*object);
        for (Component* component : std::exchange(lists.dyingComponents, {})) End(*component);
    }
}

void World::FreeEnded() {
    auto& lists = *_lists;
    // Deleting an object lets go of what it kept, which may end others and fill these lists again.
    while (!lists.gone.empty() || !lists.goneComponents.empty()) {  // the last copy takes its template with it
        lists.Forget();
        for (Component* component : std::exchange(lists.goneComponents, {})) delete component;
        for (SceneObject* object : std::exchange(lists.gone, {})) delete object;
    }
    // Scenes go last, after the objects that point to them.
    lists.goneScenes.clear();
}

void World::End(SceneObject& top) {
    if (std::exchange(top._ended, true)) return;  // it can't wake or move any more
    top._dying = true;
    if (top._activeInScene) top.FallAsleep();

    std::vector<SceneObject*> tree;
    auto collect = [&](auto& self, SceneObject& object) -> void {
        object._ended = true;
        tree.push_back(&object);
        // A child that has ended is already on its way through another End; taking it again would
        // put it in the gone list twice and delete it twice.
        for (Transform* child : object._transform->AllChildren())
            if (!child->Object()._ended) self(self, child->Object());
    };
    collect(collect, top);

    // Walks by index with the size read anew, since these calls may change an object's components.
    auto eachComponent = [&](auto call) {
        for (SceneObject* object : tree)
            for (std::size_t i = 0; i < object->_components.size(); ++i) call(*object->_components[i]);
    };
    eachComponent([](Component& component) { component.Refresh(); });  // those whose turn to go off was still to come
    // First nothing of theirs hears any more, then they say goodbye, and others to them; then nobody sees them.
    eachComponent([](Component& component) { component._ended = true, component.Trackable::End(); });
    for (SceneObject* object : tree) object->Trackable::End();
    eachComponent([](Component& component) { component.SayGoodbye(); });
    for (SceneObject* object : tree)
        if (object->_events) object->_events->destroyed.Fire();
    eachComponent([](Component& component) { component.Vanish(); });
    for (SceneObject* object : tree) object->Vanish();

    // Only the top leaves its siblings; below it the tree stays linked until it is deleted.
    std::erase(top._transform->Siblings(), top._transform);
    _lists->gone.insert(_lists->gone.end(), tree.begin(), tree.end());
}

void World::End(Component& component) {
    // Keeps a component that went with its whole object out of the list below, which would delete
    // it a second time.
    if (component._ended) return;
    component._ended = true;
    component.Refresh();
    Get<Routines>().Stop(&component);
    component.Trackable::End();
    component.SayGoodbye();
    component.Vanish();
    // Taken from its object only after the goodbyes, so it can still be found there while they
    // run.
    std::erase(component.Object()._components, &component);
    _lists->goneComponents.push_back(&component);
}

}  // namespace engine
