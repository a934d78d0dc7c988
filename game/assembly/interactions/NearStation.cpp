#include "game/assembly/interactions/NearStation.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/interaction/IUiBuildingComponent.h"

namespace actions {

engine::SceneObject* NearStation::Look() {
    constexpr float ahead = 0.95f;
    static const engine::Layers buildings{"BuildingInteraction"};
    if (app::SaveFlags::SandboxEnabled) return nullptr;
    const auto [station, distance] = _before.Look(buildings, ahead, 0, [](engine::SceneObject& part) {
        const auto* building = part.GetAbove<building::IUiBuildingComponent>();
        return building && building->Type() == building::EBuildingType::Station ? &part : nullptr;
    });
    return station ? Take(*station, distance) : nullptr;
}

}  // namespace actions

SERVICE(actions::NearStation)
