#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace loot {
class AbstractResComponentMarker;
struct AbstractResHit;
}  // namespace loot

namespace actions {

class MovementControllerSettings;

// What all who gather share.
class PickUtil final : public engine::Implements<> {
public:
    static constexpr float MIN_DISTANCE_TO_PICK = 1.75f;
    PickUtil(MovementControllerSettings& settings, loot::AbstractResHit& resHit)
        : _settings(settings), _resHit(resHit) {}

    void AddItem(loot::AbstractResComponentMarker& marker, int quantity);
    void ShowSpark(loot::AbstractResComponentMarker& marker, engine::Vector3 point);  // if it has one
    // A mark where a ray to that point, or through the crosshair, meets it; none when it doesn't.
    std::optional<engine::Vector3> TryShowDecals(loot::AbstractResComponentMarker& marker,
                                                 std::optional<engine::Vector3> viewPoint = {});
    float GetTimeToMoveOutRaft(float distance) const;  // seconds

private:
    MovementControllerSettings& _settings;
    loot::AbstractResHit& _resHit;
};

}  // namespace actions
