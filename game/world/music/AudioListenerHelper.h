#pragma once
#include "engine/container/Container.h"

namespace engine {
class Audio;
class Clock;
}  // namespace engine

namespace world {

// Fades all that is heard, as under the pause window. When its scene ends, the volume is full again.
class AudioListenerHelper final : public engine::Implements<engine::ITickable, engine::IDisposable> {
public:
    AudioListenerHelper(engine::Audio& audio, engine::Clock& clock);
    float Volume() const;       // now
    void SetVolume(float now);  // without a fade
    float TargetVolume = 1;

    void Tick() override;
    void Dispose() override { SetVolume(1); }

private:
    engine::Audio& _audio;
    engine::Clock& _clock;
};

}  // namespace world
