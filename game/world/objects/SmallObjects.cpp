/*
 * Four independent components: one removes late-coming objects, one scrolls water textures, one
 * guards a raft edge and one rescales its object by distance. The barrier does the most. It casts
 * a ray downwards at the start and then every 0.2 seconds, and what lies below decides whether it
 * stays.
 */
#include "game/world/objects/SmallObjects.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/pieces/ConstructionInstance.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/objects/PersistentSize.h"

namespace world {

void DestroyAfterSM::Start() {
    // Objects that start within the first second of fixed time count as part of the scene and
    // stay.
    if (GetWorld().GetClock().FixedTime() >= 1) Object().Destroy(stayTime);
}

void WaterAnimate::Update() {
    auto* water = Get<engine::Renderer>();
    const auto material = water ? water->SharedMaterial() : nullptr;
    if (!material) return;
    // The offset comes from the total time instead of being added up, so several objects that
    // share this material write the same value and don't speed it up.
    const float time = static_cast<float>(GetWorld().GetClock().Game());
    for (const auto& [name, speed] : {std::pair("_Texture1", Texture1Speed),
                                      {"_Texture2", Texture2Speed},
                                      {"_BumpMap1", BumpMap1Speed},
                                      {"_BumpMap2", BumpMap2Speed},
                                      {"_DistortionMap", Distort1Speed}})
        material->SetTextureOffset(name, speed * time);
}

void ColliderBarrier::Start() {
    if (app::SaveFlags::SandboxEnabled) return Destroy();
    Look(true);
    GetWorld().Get<engine::Later>().Every(this, 0.2, 0.2, [this] { Look(false); });
}
// Finding nothing below removes the barrier only on the first look; later it changes nothing. Any
// other ground than the two named foundations switches the wall and the trigger on.
void ColliderBarrier::Look(bool first) {
    static const int foundation = engine::Layers::Number("Foundation");
    const engine::Hit below =
        GetWorld().Get<engine::Physics>().Ray({GetTransform().Position(), -engine::Vector3::Up()});
    if (!below) {
        if (first) Object().Destroy();
        return;
    }
    // Both tests are needed: a hit on the foundation layer may have no building piece above it,
    // and then the element can't be read.
    const auto* piece = below.Object()->GetAbove<building::ConstructionInstance>();
    const bool isFloor = below.Object()->Layer() == foundation && piece &&
                         (piece->Element() == "ThatchFoundation" || piece->Element() == "WoodenFoundation");
    if (isFloor) return Object().Destroy();
    for (auto* each : {&_collider, &_trigger})
        if (*each) (*each)->SetEnabled(true);
}
void ColliderBarrier::OnEnter(engine::Collider& other) {
    if (other.Object().Tag() == "Player") _alertsShow->Fire("ColliderBarrier");
}

void PersistentSizeSetter::Update() {
    auto* size = Get<PersistentSize>();
    if (!_target || !size) return;
    // Measured anew each frame, since either of the two may have moved.
    const float scale = size->GetScale(Distance(_target->Position(), GetTransform().Position()));
    GetTransform().SetLocalScale({scale, scale, scale});
}

}  // namespace world

COMPONENT(world::ColliderBarrier)
COMPONENT(world::PersistentSizeSetter)
COMPONENT(world::DestroyAfterSM)
COMPONENT(world::WaterAnimate)
