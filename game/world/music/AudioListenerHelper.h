#pragma once
#include "engine/container/Container.h"

namespace engine {
class Audio;
class Clock;
}  // namespace engine

namespace world {

// Fades all that is heard, as under the pause window.
class AudioListenerHelper final : public engine::Implements<engine::ITickable> {
public:
    AudioListenerHelper(engine::Audio& audio, engine::Clock& clock);
    float Volume() const;       // now
    void SetVolume(float now);  // without a fade
    float TargetVolume;

    void Tick() override;

private:
    engine::Audio& _audio;
    engine::Clock& _clock;
};

}  // namespace world
