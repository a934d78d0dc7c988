#include "game/world/zones/GhostBuildingsSwitcher.h"

#include "engine/physics/Layers.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

void GhostBuildingsKeeper::Update() { _all->SetActive(building::ReplaceSignals::IsReplace); }

GhostBuildingsSwitcher::GhostBuildingsSwitcher(IslandSpawned& islandSpawned, building::BuildNow& buildNow,
                                               building::MoveNow& moveNow) {
    const auto gone = [](const auto& each) { return !each; };
    islandSpawned.Listen(this, [this, gone](engine::SceneObject& island) {
        std::erase_if(_islands, gone);
        std::erase_if(_buildings, gone);
        _islands.emplace_back(&island);
        for (const auto& each : _islands)
            for (const auto& built : _buildings) {
                Check(*each, built->GetTransform().Position());
                Open(*each, built->GetTransform().Position());
            }
    });
    buildNow.Listen(this, [this, gone](const building::NewBuildValue&, engine::SceneObject& object) {
        std::erase_if(_islands, gone);
        const bool isFloor = object.Layer() == engine::Layers::Number("Foundation");
        if (isFloor) _buildings.emplace_back(&object);
        for (const auto& each : _islands) {
            Check(*each, object.GetTransform().Position());
            if (isFloor) Open(*each, object.GetTransform().Position());
        }
    });
    moveNow.Listen(this, [this, gone](const building::NewBuildValue& piece) {  // its object follows
        std::erase_if(_islands, gone);
        std::erase_if(_buildings, gone);
        for (const auto& floor : _buildings) {
            if (floor->Id() != piece.InstanceId) continue;
            const engine::Vector3 place = floor->GetTransform().Parent()->PointToWorld(piece.Position);
            for (const auto& each : _islands) {
                Check(*each, place);
                Open(*each, place);
            }
        }
    });
}
void GhostBuildingsSwitcher::Check(engine::SceneObject& island, engine::Vector3 built) {
    constexpr float tolerance = 0.001f;
    const auto* keeper = island.Get<GhostBuildingsKeeper>();
    if (!keeper) return;
    for (const auto& ghost : keeper->Buildings)
        if (ghost && (ghost->GetTransform().Position() - built).Length() < tolerance) ghost->SetActive(false);
}
void GhostBuildingsSwitcher::Open(engine::SceneObject& island, engine::Vector3 floor) {
    constexpr float beside = 1.1f, aStep = 0.3f;
    const engine::SceneObject* edges = island.Child("Edge");
    if (!edges || std::abs(island.GetTransform().Position().y - floor.y) > aStep) return;
    for (engine::SceneObject* edge : edges->Children())
        if ((edge->GetTransform().Position() - floor).xz().Length() < beside) edge->SetActive(false);
}

}  // namespace world

COMPONENT(world::GhostBuildingsKeeper)
SERVICE(world::GhostBuildingsSwitcher)
