#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace chains {
struct UsefulHintsShow;
}
namespace items {
class PlayerBackpacksManager;
enum class ThingUse;
}  // namespace items
namespace loot {
class AbstractResComponentMarker;
struct AbstractResHit;
class GardenbedObjectsData;
class ResComponentMarker;
}  // namespace loot
namespace ui {
struct AlertsShow;
}

namespace actions {

class MovementControllerSettings;

struct PickUtilNeeds {
    using FromContainer = void;
    MovementControllerSettings& _settings;
    loot::AbstractResHit& _resHit;
    loot::GardenbedObjectsData& _nodes;
    items::PlayerBackpacksManager& _backpacks;
    ui::AlertsShow& _alertsShow;
    chains::UsefulHintsShow& _usefulHintsShow;
};

// What all activities that gather share.
class PickUtil final : public engine::Implements<>, PickUtilNeeds {
public:
    static constexpr float MIN_DISTANCE_TO_PICK = 1.75f;
    explicit PickUtil(PickUtilNeeds needs) : PickUtilNeeds(needs) {}

    void AddItem(loot::AbstractResComponentMarker& marker, int quantity);
    void ShowSpark(loot::AbstractResComponentMarker& marker, engine::Vector3 point);  // if it gives off any
    // A mark where a ray to that point, or through the crosshair, meets it; none when it doesn't.
    std::optional<engine::Vector3> TryShowDecals(loot::AbstractResComponentMarker& marker,
                                                 std::optional<engine::Vector3> viewPoint = {});
    float GetTimeToMoveOutRaft(float distance) const;  // seconds
    bool HasRoomFor(const loot::ResComponentMarker& node) const;
    void ShowThatToolLacks(items::ThingUse tool);
};

}  // namespace actions
