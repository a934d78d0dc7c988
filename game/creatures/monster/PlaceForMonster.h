#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/app/settings/Range.h"

#include <optional>
#include <string>

namespace engine {
class Physics;
class Random;
}  // namespace engine

namespace creatures {

struct IEnemyTarget;
struct IEnemyTargetsManager;

// Where the burrower may show itself: on sand, away from what is built, and not while the player sits at a watch fire.
class PlaceForMonster final : public engine::Implements<> {
public:
    using Place = std::optional<engine::Vector3>;  // none: there is no such place
    PlaceForMonster(IEnemyTargetsManager& targets, engine::Physics& physics, engine::Random& random)
        : _targetsManager(targets), _physics(physics), _random(random) {}

    static constexpr app::Range MinMaxRadiusAppear{9, 12}, MinMaxRadiusUndig{6, 9};  // metres from the target
    static constexpr app::Range MinMaxAngle{-45, 45};                                // degrees from where he looks

    IEnemyTarget* GetTarget() const;                             // or none
    Place GetTowardsTarget(engine::Quaternion& rotation) const;  // ahead of him, with its back to the world
    Place GetBehindPlayer(engine::Vector3 from) const;           // beyond him
    Place GetRandomFromPlayer() const;
    Place GetPositionOnSand(Place place) const;  // right below or above it

    bool RestrictedArea(Place place, float radius);  // it may not be there
    const std::string& RestrictedReason() const { return _reason; }

private:
    bool HasRoom(engine::Vector3 sand) const;
    IEnemyTargetsManager& _targetsManager;
    engine::Physics& _physics;
    engine::Random& _random;
    std::string _reason;
};

}  // namespace creatures
