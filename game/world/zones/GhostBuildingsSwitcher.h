#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <vector>

namespace building {
struct BuildNow;
struct MoveNow;
}  // namespace building

namespace world {

struct IslandSpawned;

// On an islet: buildings that are shown there as ghosts, while he looks for a place for a piece.
class GhostBuildingsKeeper final : public engine::Component {
public:
    FIELDS(Buildings, _all)
    std::vector<engine::Ref<engine::SceneObject>> Buildings;

private:
    void Update() override;
    engine::Ref<engine::SceneObject> _all;  // lie below it
};

// A ghost goes once the player has built in its place. Where he has built a floor beside an islet, he walks across.
class GhostBuildingsSwitcher final : public engine::Implements<> {
public:
    GhostBuildingsSwitcher(IslandSpawned& islandSpawned, building::BuildNow& buildNow, building::MoveNow& moveNow);

private:
    static void Check(engine::SceneObject& island, engine::Vector3 built);
    static void Open(engine::SceneObject& island, engine::Vector3 floor);
    std::vector<engine::Ref<engine::SceneObject>> _islands, _buildings;  // islets, and his foundations
};

}  // namespace world
