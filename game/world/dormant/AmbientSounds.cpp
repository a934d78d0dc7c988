#include "game/world/dormant/AmbientSounds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/ui/windows/WindowSignals.h"

namespace world {

void RandomSound::PlayNext() {
    if (_sounds.empty() || !_audioSource) return;
    const auto& clip = _random->Pick(_sounds);
    _audioSource->SetClip(clip);
    _audioSource->Play();
    GetWorld().Get<engine::Later>().In(
        this, clip->Length(), [this] { PlayNext(); }, engine::Timing::Real);
}

void CitySounds::Inject(ui::Pause& pause) {
    pause.Listen(this, [this](bool on) {
        if (_cityAudioSource) on ? _cityAudioSource->Pause() : _cityAudioSource->Resume();
    });
}

}  // namespace world

COMPONENT(world::RandomSound)
COMPONENT(world::CitySounds)
