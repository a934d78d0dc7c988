/*
 * Tells whether a collider stands in the box that a piece would fill, leaving out the preview's
 * own parts and whatever is expected there.
 */
#include "game/building/preview/Obstacles.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/preview/PreviewTrigger.h"

#include <algorithm>

namespace building {

bool Obstacles::Meet(const PreviewTrigger* preview, engine::Vector3 position, engine::Vector3 size,
                     engine::Layers expected) const {
    constexpr float gap = 0.15f, slack = 0.8f;  // above the floor, and how much of its box counts
    const engine::Transform& raft = Raft.Get();
    // Keeps to the same 0.15 and 0.8 as an ordinary preview's trigger box: 2 high at 0 gives a
    // middle of 1.15 and a box from 0.35 to 1.95, seen from the raft.
    const engine::Vector3 middle = raft.PointToWorld(position + engine::Vector3::Up() * (gap + size.y / 2));
    const auto isPreview = [&](const engine::SceneObject* other) {
        while (other && preview && other != &preview->Object()) other = other->Parent();
        return other && preview;
    };
    return std::ranges::any_of(
        Physics.Overlap(engine::Probe::Box(middle, size * slack, raft.EulerAngles().y),
                        {.Mask = engine::Layers::All() - expected}),
        [&](const engine::Collider* other) {
            // Without a preview there is no list of expected things, and only the tag NonStop is
            // let by.
            return !isPreview(&other->Object()) &&
                   !(preview ? preview->IsExpected(other->Object()) : other->Object().Tag() == "NonStop");
        });
}

}  // namespace building
