#include "game/loot/nodes/NodeField.h"

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Terrain.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/world/objects/TileFields.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/sky/NightLight.h"

#include <algorithm>

namespace loot {
namespace {

// What stands in a place already, seen from above: nothing grows there.
class Ground {
public:
    explicit Ground(const engine::Scene& place) {
        for (engine::SceneObject* top : place.Roots()) {
            if (!_terrain) _terrain = top->GetBelow<engine::Terrain>(engine::Inactive::Include);
            // Neither a beam nor what turns in the air takes ground.
            for (const auto* each : top->GetAllBelow<engine::MeshRenderer>())
                if (!each->Object().GetAbove<world::NightLight>() && !each->Object().GetAbove<world::AxisRotator>())
                    Take(each->WorldBounds());
        }
    }
    void Take(const engine::Bounds& bounds) { _taken.push_back(bounds); }
    bool IsFree(engine::Vector3 at, float room) const {
        return std::ranges::none_of(_taken, [&](const engine::Bounds& each) {
            const engine::Vector3 away = each.ClosestPoint({at.x, each.Center.y, at.z}) - at;
            return engine::Vector2{away.x, away.z}.SqrLength() < room * room;
        });
    }
    float HeightAt(engine::Vector3 at) const {
        return _terrain ? _terrain->GetTransform().Position().y + _terrain->HeightAt(at) : 0;
    }
    engine::Quaternion SlopeAt(engine::Vector3 at) const {
        return _terrain ? engine::Quaternion::FromTo(engine::Vector3::Up(), _terrain->NormalAt(at))
                        : engine::Quaternion();
    }

private:
    const engine::Terrain* _terrain = nullptr;
    std::vector<engine::Bounds> _taken;
};

}  // namespace

void NodeField::Awake() {
    Ground ground(*Object().GetScene());
    for (const engine::SceneObject* each : Object().Parent()->Children()) {  // the portal, which comes later
        if (each == &Object()) continue;
        const engine::Transform& place = each->GetTransform();
        const int steps = each->Get<world::RecallSpawnPoint>() ? 5 : 1;  // nothing hides the first view
        for (int i = 0; i < steps; ++i) ground.Take({place.Position() + place.Forward() * (4.0f * i), {5, 2, 5}});
    }
    engine::SeededRandom random(Seed);
    const auto between = [&](float from, float to) { return from + (to - from) * float(random.NextDouble()); };
    const auto around = [&](engine::Vector3 middle, float from, float to) {
        const float angle = between(0, 2 * engine::Pi), distance = std::sqrt(between(from * from, to * to));
        return middle + engine::Vector3{std::sin(angle) * distance, 0, std::cos(angle) * distance};
    };
    constexpr float room = 1.4f, clump = 4.5f;
    std::vector<engine::Vector3> obstacles;
    const auto apart = [&](engine::Vector3 at) {  // he runs on between any two
        constexpr float between = 2.6f;
        for (const engine::Vector3 each : obstacles)
            if (Distance(at.xz(), each.xz()) < between) {
                const engine::Vector3 away{at.x - each.x, 0, at.z - each.z};
                at = each + away.Normalized() * between;
            }
        return obstacles.emplace_back(at);
    };
    for (const NodeKind& kind : Kinds) {
        const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>(kind.Node);
        if (!original) continue;
        const engine::Vector2 reach = kind.Between == engine::Vector2() ? Between : kind.Between;
        const auto* body = original->Object().GetBelow<engine::BoxCollider>(engine::Inactive::Include);
        const bool isSolid = body && !body->Trigger();
        engine::Vector3 middle;
        for (int i = 0; i < kind.Count; ++i) {
            if (i % std::max(1, kind.Clump) == 0) middle = around({}, reach.x, reach.y);
            engine::Vector3 at = middle;
            for (int tries = 0; tries < 20 && !ground.IsFree(at, room); ++tries)
                at = kind.Clump > 1 ? around(middle, room, clump) : around({}, reach.x, reach.y);
            if (!ground.IsFree(at, room)) continue;
            if (isSolid) at = apart(at);
            at.y = ground.HeightAt(at);
            engine::Quaternion turn = engine::Quaternion::Euler(0, between(0, 360), 0);
            if (isSolid) turn = ground.SlopeAt(at) * turn;  // upright its foot would hang in the air
            engine::SceneObject& node = engine::Instantiate(
                original->Object(), {.Parent = &Object(), .Position = at, .Rotation = turn, .Active = false});
            node.GetTransform().SetLocalScale(engine::Vector3::One() * between(0.85f, 1.2f));
            node.SetActive(true);
            ground.Take({at, {0.5f, 2, 0.5f}});
        }
    }
}

}  // namespace loot

COMPONENT(loot::NodeField)
