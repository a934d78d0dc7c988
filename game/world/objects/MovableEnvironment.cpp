#include "game/world/objects/MovableEnvironment.h"

#include "engine/container/Service.h"
#include "engine/physics/Body.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/world/objects/EnvironmentMobileHitManager.h"

namespace world {

using engine::Vector3;

Vector3 EnvironmentMobilePosition::GetStartPosition() const { return _player.Position(); }

void EnvironmentMobilePrefabProperties::Inject(IGetPosition& position, ui::PauseSettings& pause) {
    _position = &position;
    pause.Listen(this, [this](bool on) { _isPause = on; });
}
void EnvironmentMobilePrefabProperties::Start() { _destroyTime = GetWorld().GetClock().Real() + Lifetime; }
void EnvironmentMobilePrefabProperties::Update() {
    if (UsePhysics || _isPause) return;
    CheckDistance();
    GetTransform().MoveInWorld({Speed * GetWorld().GetClock().Delta(), 0, 0});
}
void EnvironmentMobilePrefabProperties::FixedUpdate() {
    auto* body = UsePhysics && !_isPause ? Get<engine::Body>() : nullptr;
    if (!body) return;
    CheckDistance();
    body->Push({Speed, 0, 0}, engine::Push::Acceleration);
}
void EnvironmentMobilePrefabProperties::CheckDistance() {
    const double now = GetWorld().GetClock().Real();
    if (now < _destroyTime) return;
    _destroyTime = now + Lifetime;
    if (Distance(_position->GetCurrentPosition(), GetTransform().Position()) > DestroyRange) Object().Destroy();
}

void DryPlant::Destroy() {
    _effects->Spawn("DestroyGrass", GetTransform().Position());
    Object().Destroy();
}

bool EnvironmentMobileHitManager::CheckHit(const engine::Ray& ray, float range, bool destroy) {
    const engine::Hit hit = _physics.Ray(ray, {.Length = range});
    if (!hit || hit.Object()->Tag() != "DestroyIfNeed") return false;
    engine::SceneObject& thing = *hit.Object();
    if (auto* breaks = destroy ? thing.Get<IObjectForDestroy>() : nullptr) return breaks->Destroy(), true;
    auto* body = thing.Get<engine::Body>();
    if (!body) return false;
    body->SetKinematic(false);
    body->Push((thing.GetTransform().Position() - _player.Position()).Normalized() * 2, engine::Push::Impulse);
    return true;
}

}  // namespace world

COMPONENT(world::DryPlant)
COMPONENT(world::EnvironmentMobilePrefabProperties)
SERVICE(world::EnvironmentMobilePosition)
SERVICE(world::EnvironmentMobileHitManager)
