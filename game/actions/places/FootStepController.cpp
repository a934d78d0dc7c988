/*
 * Plays a footstep sound at intervals and keeps track of what the player stands on. Footstep casts
 * one ray down, and its hits feed both RefreshWater and SurfaceOf. Their results go into
 * IsWaterNow and CurrentSurface, which are static and can be read elsewhere. Sounds picks its list
 * by CurrentSurface, so the surface has to be set before it is called.
 */
#include "game/actions/places/FootStepController.h"

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/SprintManager.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/tables/Table.h"

#include <algorithm>

namespace actions {
namespace {

constexpr float ProbeHeight = 2, ProbeLength = 5, Volume = 0.1f;

// The first solid hit with a known tag decides. Hits with other tags are passed over, so the
// result depends on the order in which the hits come.
Surfaces SurfaceOf(const std::vector<engine::Hit>& below) {
    for (const engine::Hit& hit : below) {
        if (hit.Collider->Trigger()) continue;
        const std::string& tag = hit.Object()->Tag();
        if (tag == "Sand") return Surfaces::Sand;
        if (tag == "Stone") return Surfaces::Stone;
        if (tag == "Wood") return Surfaces::Wood;
        if (tag == "Ladder") return Surfaces::Ladder;
    }
    return Surfaces::Undefined;
}

}  // namespace

void FootStepController::Footstep(const engine::Transform& player, bool isOutRaft) {
    // _lastStepSound holds the time the next step is due: a step at 10.0 sets 10.6, or 10.3 in a
    // sprint, and calls until then cast no ray.
    if (_clock.Real() <= _lastStepSound) return;
    // Starts 2 above the player's position and reaches 3 below it, so ground level with that
    // position is met from above.
    const auto below =
        _physics.RayAll({player.Position() + engine::Vector3::Up() * ProbeHeight, -engine::Vector3::Up()},
                        {.Length = ProbeLength, .Mask = engine::Layers::All()});
    // With no hit at all the water state stays as it was, while the surface still becomes
    // Undefined.
    if (!below.empty()) RefreshWater(below);
    CurrentSurface = SurfaceOf(below);
    const bool sprints = SprintManager::IsSprinting || SprintManager::BetweenStates;
    _lastStepSound = _clock.Real() + (sprints ? SPRINT_STEP_TIME : STEP_TIME);
    if (const auto& sounds = Sounds(isOutRaft); !sounds.empty()) _playSoundSignal.Fire(_random.Pick(sounds), Volume);
}

// Sand over the water keeps the feet dry.
void FootStepController::RefreshWater(const std::vector<engine::Hit>& below) {
    const auto top = std::find_if(below.begin(), below.end(), [](const engine::Hit& hit) {
        return hit.Object()->Tag() == "Water" || hit.Object()->Tag() == "Sand";
    });
    const bool inWater = top != below.end() && top->Object()->Tag() == "Water";
    // The signal fires only on a change, not on each step through water.
    if (inWater == IsWaterNow) return;
    IsWaterNow = inWater;
    _inWaterNow.Fire(inWater);
}

const std::vector<std::string>& FootStepController::Sounds(bool isOutRaft) const {
    if (!isOutRaft) return _settings.SoundRaft;
    switch (*CurrentSurface) {
        case Surfaces::Sand:
            return _settings.SoundSand;
        case Surfaces::Stone:
            return _settings.SoundStone;
        case Surfaces::Wood:
            return _settings.SoundWood;
        case Surfaces::Ladder:
            return _settings.SoundLadder;
        default:
            return _settings.SoundDefault;
    }
}

}  // namespace actions

SERVICE(actions::FootStepController)
TABLE(actions::FootStepsSoundSettings, "FootStepsSoundSettings")
