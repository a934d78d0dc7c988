#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/core/Global.h"

#include <string>
#include <vector>

namespace engine {
class Clock;
class Physics;
class Random;
class Transform;
struct Hit;
}  // namespace engine
namespace framework {
struct PlaySoundSignalWithVolume;
}

namespace actions {

struct InWaterNow;

ENUM(Surfaces, Undefined, Zude, Sand, Stone, Wood, Ladder)

// Names of content/sounds/Sounds.
struct FootStepsSoundSettings : engine::Trackable {
    std::vector<std::string> SoundRaft, SoundSand, SoundStone, SoundWood, SoundLadder, SoundDefault;
    FIELDS(SoundRaft, SoundSand, SoundStone, SoundWood, SoundLadder, SoundDefault)
};

// A sound for each step, by what lies under the player, and whether he wades.
class FootStepController final : public engine::Implements<> {
public:
    FootStepController(FootStepsSoundSettings& settings, framework::PlaySoundSignalWithVolume& playSound,
                       InWaterNow& inWaterNow, engine::Physics& physics, engine::Random& random, engine::Clock& clock)
        : _settings(settings),
          _playSoundSignal(playSound),
          _inWaterNow(inWaterNow),
          _physics(physics),
          _random(random),
          _clock(clock) {}
    static constexpr double STEP_TIME = 0.6, SPRINT_STEP_TIME = 0.3;
    static inline engine::Global<bool> IsWaterNow{false, engine::Renew::WithScene};
    static inline engine::Global<Surfaces> CurrentSurface{Surfaces::Undefined, engine::Renew::WithScene};

    void Footstep(const engine::Transform& player, bool isOutRaft);  // called in every frame; sounds when a step is due

private:
    void RefreshWater(const std::vector<engine::Hit>& below);
    const std::vector<std::string>& Sounds(bool isOutRaft) const;

    FootStepsSoundSettings& _settings;
    framework::PlaySoundSignalWithVolume& _playSoundSignal;
    InWaterNow& _inWaterNow;
    engine::Physics& _physics;
    engine::Random& _random;
    engine::Clock& _clock;
    double _lastStepSound = -1;  // when the next may come
};

}  // namespace actions
