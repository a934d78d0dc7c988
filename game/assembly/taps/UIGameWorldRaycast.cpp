#include "game/assembly/taps/UIGameWorldRaycast.h"

#include "engine/input/Touches.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/assembly/taps/RaycastRules.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/ui/widgets/UIClickHandler.h"

#include <algorithm>

namespace assembly {

void UIGameWorldRaycast::Start() {
    if (_additionalClickHandler) _additionalClickHandler->OnClick().Listen(this, &UIGameWorldRaycast::OnPointerClick);
}

// He means what his finger has come down on, though he walks on until he lifts it.
void UIGameWorldRaycast::Update() {
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes) return _pressed.clear();
    for (const engine::Touch& touch : GetWorld().Get<engine::Touches>().All())
        if (touch.Phase == engine::TouchPhase::Began)
            _pressed[touch.Id] = {GetObjectsOnRay(eyes->RayThrough(touch.Position)), GetWorld().GetClock().Real()};
}

void UIGameWorldRaycast::OnPointerClick(engine::PointerEvent& event) {
    constexpr float near = 1;        // metres
    constexpr double slowest = 1.5;  // seconds: a thumb that has rested there taps nothing
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) return;
    const Press press = std::move(_pressed[event.Id]);
    if (GetWorld().GetClock().Real() > press.At + slowest) return;
    for (const RaycastObject& each : press.On)
        if (std::abs(each.Distance - press.On[0].Distance) < near && DoObjectAction(each)) return;
}

std::vector<UIGameWorldRaycast::RaycastObject> UIGameWorldRaycast::GetObjectsOnRay(const engine::Ray& ray) const {
    constexpr std::size_t most = 5;
    engine::Search search{.Length = 0, .Mask = {}, .Limit = most};
    for (const auto& [layer, rule] : _rules->All()) {
        search.Length = std::max(search.Length, rule.MaxDistance);
        search.Mask = search.Mask | engine::Layers::Of(layer);
    }
    std::vector<RaycastObject> objects;
    const engine::Collider* around = nullptr;  // of the last one; what lies in the grass comes before the grass
    for (const engine::Hit& hit : GetWorld().Get<engine::Physics>().RayAll(ray, search))
        for (engine::SceneObject* object : {hit.Body(), hit.Object()})
            if (const RaycastRule* rule = _rules->TryGetRule(object->Layer())) {
                if (hit.Distance > rule->MaxDistance) break;
                const bool isWithin =
                    around && around->Trigger() && objects.back().Rule == rule && around->Bounds().Contains(hit.Point);
                objects.insert(objects.end() - isWithin, {&object->GetTransform(), hit.Distance, rule});
                around = hit.Collider.Get();
                break;
            }
    if (objects.empty())  // he stands amid a tall plant
        for (engine::Collider* each : GetWorld().Get<engine::Physics>().AllAround(ray.Origin, {"ResOnIsland"}))
            if (const RaycastRule* rule = _rules->TryGetRule(each->Object().Layer()))
                objects.push_back({&each->GetTransform(), 0, rule});
    std::ranges::stable_sort(objects, std::greater(), [](const RaycastObject& each) { return each.Rule->Priority; });
    return objects;
}

// The point of a thing that was used keeps the focus for some seconds. To what lies farther he is led first, and its card
// would stick in the ground.
bool UIGameWorldRaycast::DoObjectAction(const RaycastObject& object) {
    constexpr float seconds = 5, reach = 6;
    if (!object.Thing || !object.Rule->Do(*object.Thing, object.Distance)) return false;
    if (!object.Thing || object.Distance > reach) return true;
    const auto* target = object.Thing->Object().GetBelow<markers::InteractiveTarget>();
    if (target && target->Point) target->Point->SetFocused(seconds);
    return true;
}

}  // namespace assembly

COMPONENT(assembly::UIGameWorldRaycast)
