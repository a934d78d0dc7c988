#include "game/actions/dormant/HookDrawer.h"

#include "engine/core/Log.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Line.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/loot/pickables/PickableComponent.h"
#include "game/loot/pickables/PickableSignals.h"

#include <algorithm>

namespace actions {
namespace {

engine::Layers LayersOf(const std::vector<std::string>& names) {
    engine::Layers layers;
    for (const std::string& each : names) layers = layers | engine::Layers{each};
    return layers;
}

}  // namespace

void HookDrawer::Start() {
    const HandTag* hand = GetWorld().Find<HandTag>();
    _hand = hand ? &hand->GetTransform() : &_armsDrawer->HandRight();
    Object().SetActive(false);
}
void HookDrawer::Listen(engine::Callback<float> onCollide, engine::Callback<> onMiss) {
    _onCollide = std::move(onCollide), _onMiss = std::move(onMiss);
}
const engine::Transform& HookDrawer::Eyes() const { return engine::Camera::Main(GetWorld())->GetTransform(); }
float HookDrawer::HookDistanceAtCamInV2() const {
    return (GetTransform().Position() - Eyes().Position()).xz().Length();
}

// --- Presses ---

void HookDrawer::PressStart() {
    if (_state == Stage::Idle) {
        CopyLook();
        _state = Stage::Aiming;
    } else if (_state == Stage::Aiming) {
        _state = Stage::Thrown;
        _hookStartPullDist = HookDistanceAtCamInV2();
    } else {
        _pull = true;
    }
}
float HookDrawer::Press() {
    constexpr float atHand = 0.2f;
    _force = _state == Stage::Aiming ? 1 : 0;
    if (_state == Stage::Thrown && _hookStartPullDist >= atHand) _force = HookDistanceAtCamInV2() / _hookStartPullDist;
    return _force;
}
void HookDrawer::CopyLook() {
    const engine::SceneObject* tool = _armsDrawer->Current();
    if (!tool || !_mesh || std::exchange(_objectName, tool->Name()) == tool->Name()) return;
    const auto* look = tool->GetBelow<engine::MeshRenderer>(engine::Inactive::Include);
    if (!look) return;
    auto& own = _mesh->GetOrAdd<engine::MeshRenderer>();
    own.SetMesh(look->Mesh());
    own.SetMaterials(look->Materials());
}

// --- The flight ---

void HookDrawer::Drop() {
    Object().SetActive(true);
    if (_mesh) _mesh->SetActive(true);
    GetTransform().SetPlace(_hand->Position(), Eyes().Rotation());
    _velocity = Eyes().Rotation() * engine::Vector3{0, 0.25f * _force, DropSpeed * _force} * _speed;
    _flying = true;
}

void HookDrawer::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    if (_line) _line->SetPoints({_hand->Position(), GetTransform().Position()});
    if (_flying)
        Fly(seconds);
    else
        Gather();
    if (_pull) Pull(seconds);
}

void HookDrawer::Fly(float seconds) {
    const engine::Vector3 from = GetTransform().Position(), to = from + _velocity * seconds;
    if (const engine::Hit hit = GetWorld().Get<engine::Physics>().Line(from, to, {.Mask = LayersOf(_maskHit)}))
        return Land(hit.Point, hit.Object()->Tag());
    GetTransform().SetPosition(to);
    GetTransform().LookAt(to + _velocity);
    _velocity.y -= _gravity * seconds;
}
void HookDrawer::Land(const engine::Vector3& point, const std::string& on) {
    DropSpeed = 1;
    _flying = false;
    GetTransform().SetPosition(point);
    if (on != "Water" && on != "Item") return _onMiss();
    const engine::Vector3 look = GetTransform().EulerAngles();
    _finalLook = engine::Quaternion::Euler(0, look.y, look.z);
    _onCollide(HookDistanceAtCamInV2());
}

void HookDrawer::Gather() {
    constexpr float reach = 1, seconds = 0.4f;
    const auto near = engine::Probe::Sphere(GetTransform().Position(), reach);
    for (engine::Collider* each : GetWorld().Get<engine::Physics>().Overlap(near, {.Mask = LayersOf(_mask)})) {
        engine::SceneObject& thing = each->Object();
        if (auto* floating = thing.Get<loot::FloatingItemComponent>()) floating->IsFloating = false;
        auto* pickable = thing.Get<loot::PickableComponent>();
        if (!pickable) {
            engine::LogWarningOnce("nothing to catch on " + thing.Name());
            continue;
        }
        pickable->Disable();
        pickable->IsPickable = false;
        thing.GetTransform().SetParent(&GetTransform());
        GetWorld().Get<engine::Tweens>().MoveLocal(thing.GetTransform(), {}, seconds);
        _pickable.push_back(pickable);
    }
}
void HookDrawer::Pull(float seconds) {
    engine::Transform& place = GetTransform();
    place.SetRotation(engine::Quaternion::Slerp(place.Rotation(), _finalLook, std::min(1.f, seconds * 60)));
    const engine::Vector3 eyes = Eyes().Position(), target{eyes.x, place.Position().y, eyes.z};
    place.SetPosition(engine::MoveTowards(place.Position(), target, _speed / _hookBackSpeed * seconds));
}

// --- The catch ---

std::vector<std::string> HookDrawer::Take() {
    std::vector<std::string> taken;
    for (const auto& each : std::exchange(_pickable, {})) {
        if (!each) continue;
        if (each->Special)
            _getSpecial->Fire(each->Uid);
        else
            taken.push_back(each->Uid);
        each->Object().SetActive(false);
    }
    Object().SetActive(false);
    return taken;
}
void HookDrawer::Reset() {
    _state = Stage::Idle;
    if (_mesh) _mesh->SetActive(false);
    Object().SetActive(false);
}

}  // namespace actions

COMPONENT(actions::HandTag)
COMPONENT(actions::HookDrawer)
