#include "game/world/music/AudioListenerHelper.h"

#include "engine/audio/Audio.h"
#include "engine/container/Service.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace world {
namespace {

constexpr float SPEED = 5;  // a second

}  // namespace

AudioListenerHelper::AudioListenerHelper(engine::Audio& audio, engine::Clock& clock) : _audio(audio), _clock(clock) {}
float AudioListenerHelper::Volume() const { return _audio.Volume(); }
void AudioListenerHelper::SetVolume(float now) { _audio.SetVolume(now); }

void AudioListenerHelper::Tick() {
    const float volume = _audio.Volume(), step = SPEED * _clock.RealDelta();
    if (volume != TargetVolume) _audio.SetVolume(std::clamp(TargetVolume, volume - step, volume + step));
}

}  // namespace world

SERVICE(world::AudioListenerHelper)
