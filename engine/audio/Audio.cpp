/*
 * Holds the volume, the pause flag and the list of ears, and passes the device and the frame's end
 * on to Voices.
 */
#include "engine/audio/Audio.h"

#include "engine/audio/Voices.h"
#include "engine/scene/ComponentType.h"

namespace engine {

Audio::Audio(World& world) : System(world), _voices(std::make_unique<Voices>(*this)) {}
Audio::~Audio() = default;

void Audio::SetVolume(float volume) { _volume = Clamp01(volume); }

void Audio::Pause() {
    _paused = true;
    // The flag is set first; Resume makes the same call with the flag cleared.
    _voices->Halt();
}
void Audio::Resume() {
    _paused = false;
    _voices->Halt();
}

void Audio::SetDevice(std::unique_ptr<SoundDevice> device) { _voices->SetDevice(std::move(device)); }

void Audio::EndFrame() { _voices->Update(); }

// Added at the back, so the one enabled last is last.
void AudioListener::OnEnable() { GetWorld().Get<Audio>().GetVoices().Ears.push_back(this); }
void AudioListener::OnDisable() { std::erase(GetWorld().Get<Audio>().GetVoices().Ears, this); }

}  // namespace engine

SYSTEM(engine::Audio)
COMPONENT(engine::AudioListener)
