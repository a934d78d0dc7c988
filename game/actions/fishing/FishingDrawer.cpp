#include "game/actions/fishing/FishingDrawer.h"

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Line.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace actions {

void FishingDrawer::Listen(engine::Callback<> onCollide, engine::Callback<> onMiss) {
    _onCollide = std::move(onCollide), _onMiss = std::move(onMiss);
}
void FishingDrawer::Drop() {
    constexpr float strength = 0.5f;
    engine::Transform& eyes = engine::Camera::Main(GetWorld())->GetTransform();
    const FishingRodTag* tip = GetWorld().Find<FishingRodTag>();
    _startPosition = tip ? &tip->GetTransform() : &eyes;
    GetTransform().SetPlace(_startPosition->Position(), eyes.Rotation());
    _velocity = eyes.Forward() * (strength * _speed);
    _flying = true;
    Object().SetActive(true);
}
bool FishingDrawer::IsFishing() const { return Object().Active(); }
void FishingDrawer::Hide() { Object().SetActive(false); }

void FishingDrawer::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    if (_line && _startPosition) _line->SetPoints({_startPosition->Position(), GetTransform().Position()});
    if (!_flying) return;
    const engine::Vector3 from = GetTransform().Position(), to = from + _velocity * seconds;
    const engine::Hit hit = GetWorld().Get<engine::Physics>().Line(from, to);
    GetTransform().SetPosition(hit ? hit.Point : to);
    _velocity.y -= _gravity * seconds;
    if (!hit) return GetTransform().LookAt(to + _velocity);
    _flying = false;
    if (hit.Object()->Tag() == "Water")
        _onCollide();
    else
        _onMiss();
}

}  // namespace actions

COMPONENT(actions::FishingRodTag)
COMPONENT(actions::FishingDrawer)
