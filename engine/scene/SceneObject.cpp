#include "engine/scene/SceneObject.h"

#include "engine/gui/Rectangle.h"
#include "engine/physics/Layers.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Lists.h"
#include "engine/scene/Trees.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"

#include <algorithm>
#include <typeinfo>

namespace engine {

SceneObject::SceneObject(World& world, Scene& scene, std::string name, const ComponentType& transform)
    : _world(&world), _scene(&scene), _id(world._lists->nextId), _name(std::move(name)) {
    constexpr int last = 2147483646;
    world._lists->nextId = _id == last ? 1 : _id + 1;
    Attach(transform);
}

SceneObject::~SceneObject() {
    for (auto component = _components.rbegin(); component != _components.rend(); ++component) delete *component;
}

void SceneObject::SetTag(std::string tag) { _tag = std::move(tag); }
void SceneObject::SetLayer(int layer) {
    if (layer < 0 || layer > 31) return LogWarning("there is no layer " + std::to_string(layer));
    _layer = layer;
}
void SceneObject::SetLayer(std::string_view name) {
    if (const int layer = Layers::Number(name); layer >= 0)
        SetLayer(layer);
    else
        LogWarning("there is no layer " + std::string(name));
}
void SceneObject::SetLayerBelow(int layer) {
    std::vector<SceneObject*> tree;
    Collect(tree, Inactive::Include);
    for (SceneObject* object : tree) object->SetLayer(layer);
}

std::string SceneObject::Path() const {
    const SceneObject* parent = Parent();
    return parent ? parent->Path() + "/" + _name : _name;
}

Rectangle* SceneObject::GetRectangle() const { return _rectangle; }

// --- The tree ---

SceneObject* SceneObject::Parent() const {
    Transform* parent = _transform->Parent();
    return parent ? &parent->Object() : nullptr;
}

std::vector<SceneObject*> SceneObject::Children() const {
    std::vector<SceneObject*> children;
    for (Transform* child : _transform->AllChildren())
        if (!child->Object().Dying()) children.push_back(&child->Object());
    return children;
}

std::size_t SceneObject::ChildCount() const {
    return std::count_if(_transform->AllChildren().begin(), _transform->AllChildren().end(),
                         [](Transform* child) { return !child->Object().Dying(); });
}

SceneObject* SceneObject::Child(std::string_view path) const {
    const std::string_view name = path.substr(0, path.find('/'));
    if (name == "." || name == "..") {
        const SceneObject* start = name == "." ? this : Parent();
        if (!start || name.size() == path.size()) return const_cast<SceneObject*>(start);
        return start->Child(path.substr(name.size() + 1));
    }
    for (Transform* each : _transform->AllChildren()) {
        SceneObject& child = each->Object();
        if (child.Dying() || child.Name() != name) continue;
        if (name.size() == path.size()) return &child;
        if (SceneObject* found = child.Child(path.substr(name.size() + 1))) return found;
    }
    return nullptr;
}

SceneObject& SceneObject::AddChild(std::string name) {
    SceneObject& child = Trees::Make(*_scene, *_world, this, std::move(name));
    child.Refresh();
    return child;
}

void SceneObject::Collect(std::vector<SceneObject*>& tree, Inactive inactive) {
    if (_dying || (inactive == Inactive::Skip && !Counts())) return;
    tree.push_back(this);
    for (Transform* child : _transform->AllChildren()) child->Object().Collect(tree, inactive);
}

void SceneObject::EnterScene(Scene* scene) {
    if (_scene == scene) return;
    _scene = scene;
    for (Transform* child : _transform->AllChildren()) child->Object().EnterScene(scene);
}

// A tree outside the scenes, such as a template's, is read as if it were active.
bool SceneObject::Counts() const { return _activeInScene || (_active && _scene->_asleep); }

// --- Activation ---

void SceneObject::SetActive(bool active) {
    if (std::exchange(_active, active) != active) _transform->TellParent();
    Refresh();
}

void SceneObject::Refresh() {
    const SceneObject* parent = Parent();
    const bool active = _active && !_ended && (parent ? parent->_activeInScene : !_scene->_asleep);
    if (active != _activeInScene) active ? WakeUp({this}) : FallAsleep();
}

// Callbacks may change the tree at will: the lists made before hold, since nobody's memory goes before the frame's end.
void SceneObject::WakeUp(const std::vector<SceneObject*>& tops) {
    std::vector<SceneObject*> tree;
    auto mark = [&](auto& self, SceneObject& object) -> void {
        if (!object._active || object._ended) return;
        object._activeInScene = true;
        tree.push_back(&object);
        for (Transform* child : object._transform->AllChildren()) self(self, child->Object());
    };
    for (SceneObject* top : tops) mark(mark, *top);

    for (SceneObject* object : tree)
        for (std::size_t i = 0; i < object->_components.size(); ++i) object->Awaken(*object->_components[i]);
    for (SceneObject* object : tree) {
        for (std::size_t i = 0; i < object->_components.size(); ++i) object->_components[i]->Refresh();
        object->TellActive();
    }
}

void SceneObject::Awaken(Component& component) {
    if (component._awake || component._ended || component._lacks || !_activeInScene) return;
    component._awake = true;
    Guarded(component, "Awake", [&] { component.Awake(); });
}

void SceneObject::FallAsleep() {
    std::vector<SceneObject*> tree;
    auto mark = [&](auto& self, SceneObject& object) -> void {
        if (!object._activeInScene) return;
        object._activeInScene = false;
        tree.push_back(&object);
        for (Transform* child : object._transform->AllChildren()) self(self, child->Object());
    };
    mark(mark, *this);

    for (SceneObject* object : tree) {
        for (std::size_t i = 0; i < object->_components.size(); ++i) object->_components[i]->Refresh();
        if (object->_activeInScene) continue;
        auto& routines = _world->Get<Routines>();
        routines.Stop(object);
        for (std::size_t i = 0; i < object->_components.size(); ++i) routines.Stop(object->_components[i]);
        object->TellActive();
    }
}

// Once for each change, though callbacks may have switched it again meanwhile.
void SceneObject::TellActive() {
    if (std::exchange(_toldActive, _activeInScene) != _activeInScene && _events)
        (_activeInScene ? _events->enabled : _events->disabled).Fire();
}

// --- The end ---

void SceneObject::Destroy() {
    if (_dying || _ended) return;
    _dying = true;
    _transform->TellParent();
    _world->_lists->dying.push_back(this);
}

void SceneObject::Destroy(float seconds) {
    if (!_dying) _world->_lists->due.push_back({_world->GetClock().Game() + seconds, this});
}

void SceneObject::DestroyNow() {
    if (_ended) return;
    _dying = true;
    _transform->TellParent();
    _world->End(*this);
}

bool SceneObject::Leaving() const { return _scene->Leaving() || _world->_quitting; }

void SceneObject::SurviveScenes() {
    if (Parent()) return LogWarning("only an object without parent survives its scene: " + Path());
    _world->MoveTo(*_world->_lists->surviving, *this);
}

// --- Components ---

Component& SceneObject::Attach(const ComponentType& type) {
    Component* component = type.make();
    component->_object = this;
    component->_type = &type;
    if (auto* transform = dynamic_cast<Transform*>(component)) {
        ReplaceTransform(*transform);
    } else {
        _components.push_back(component);
        if (_activeInScene) {
            Awaken(*component);
            component->Refresh();
        }
    }
    return *component;
}

// An object of the interface has a Rectangle where others have a plain Transform.
void SceneObject::ReplaceTransform(Transform& transform) {
    Transform* old = std::exchange(_transform, &transform);
    _rectangle = dynamic_cast<Rectangle*>(&transform);
    if (!old) return _components.push_back(&transform);

    old->Moved();  // those below will ask the new one
    _components.front() = &transform;
    transform._parent = old->_parent;
    transform._position = old->_position;
    transform._rotation = old->_rotation;
    transform._scale = old->_scale;
    transform._version = old->_version;
    transform._follower = old->_follower;
    transform._children = std::move(old->_children);
    for (Transform* child : transform._children) child->_parent = &transform;
    std::replace(transform.Siblings().begin(), transform.Siblings().end(), old, &transform);
    old->_ended = true;
    old->Refresh();
    old->Vanish();
    _world->_lists->goneComponents.push_back(old);
    transform.OnHung();
    transform.TellParent();
    if (_activeInScene) {
        Awaken(transform);
        transform.Refresh();
    }
}

Component* SceneObject::Add(std::string_view type) {
    const ComponentType* found = FindComponentType(type);
    return found ? &Attach(*found) : nullptr;
}

void* SceneObject::Find(const std::type_info& type, Caster cast) const {
    for (Component* component : _components)
        if (!component->_dying)
            if (void* found = component->_type->Cast(component, type, cast)) return found;
    return nullptr;
}

void SceneObject::FindAll(const std::type_info& type, Caster cast, std::vector<void*>& found) const {
    for (Component* component : _components)
        if (!component->_dying)
            if (void* match = component->_type->Cast(component, type, cast)) found.push_back(match);
}

void* SceneObject::FindBelow(const std::type_info& type, Caster cast, Inactive inactive) const {
    if (inactive == Inactive::Skip && !Counts()) return nullptr;
    if (void* found = Find(type, cast)) return found;
    for (Transform* child : _transform->AllChildren())
        if (!child->Object()._dying)
            if (void* found = child->Object().FindBelow(type, cast, inactive)) return found;
    return nullptr;
}

void SceneObject::FindAllBelow(const std::type_info& type, Caster cast, Inactive inactive,
                               std::vector<void*>& found) const {
    if (inactive == Inactive::Skip && !Counts()) return;
    FindAll(type, cast, found);
    for (Transform* child : _transform->AllChildren())
        if (!child->Object()._dying) child->Object().FindAllBelow(type, cast, inactive, found);
}

bool SceneObject::Call(std::string_view operation, const std::string& argument) {
    for (std::size_t i = 0; i < _components.size(); ++i) {
        Component& component = *_components[i];
        bool known = false;
        if (!component._dying)
            Guarded(component, "operation", [&] {
                known = true;  // also when it throws
                known = component._type->operate(component, operation, argument);
            });
        if (known) return true;
    }
    // Clips and timelines that many share call it again and again: told once.
    LogWarningOnce("nothing on " + Path() + " knows the operation " + std::string(operation));
    return false;
}

// --- Events ---

SceneObject::Events& SceneObject::Signals() {
    if (!_events) _events = std::make_unique<Events>();
    return *_events;
}

SceneObject::Events& SceneObject::Pulse() {
    if (!_pulses) _world->_lists->pulsing.push_back(this);
    _pulses = true;
    return Signals();
}

}  // namespace engine
