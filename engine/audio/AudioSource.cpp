/*
 * Turns a source's settings and calls into orders for the world's Voices, which keep track of what
 * is sounding; the source itself holds only its clip and settings. Its own clip and the sounds
 * laid over it go through the same Start and differ in what is passed to it. Both begin only while
 * the component runs, and disabling it stops them.
 */
#include "engine/audio/AudioSource.h"

#include "engine/audio/Voices.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {
namespace {

Audio::Voices& VoicesOf(const Component& component) { return component.GetWorld().Get<Audio>().GetVoices(); }

}  // namespace

void AudioSource::SetClip(std::shared_ptr<AudioClip> clip) {
    if (clip == _clip) return;
    VoicesOf(*this).End(*this, true);
    _clip = std::move(clip);
}

void AudioSource::SetLoop(bool loop) {
    if (std::exchange(_loop, loop) != loop) VoicesOf(*this).Relooped(*this);
}

MixerGroup* AudioSource::Output() const {
    Audio& audio = GetWorld().Get<Audio>();
    return (_isMusic ? audio.Music() : audio.Sounds()).Groups("Master")[0];
}
// Only the choice between the two mixers is kept, so a null group or one of another mixer means
// the sounds.
void AudioSource::SetOutput(MixerGroup* group) {
    _isMusic = group && &group->GetMixer() == &GetWorld().Get<Audio>().Music();
}

void AudioSource::Play(float delay) {
    VoicesOf(*this).End(*this, true);
    if (_clip && Running()) VoicesOf(*this).Start({this, _clip, true, 1, std::max(delay, 0.f)});
}

void AudioSource::PlayOnce(std::shared_ptr<AudioClip> clip, float volume) {
    // The volume is multiplied in here and stays: 0.5 times 0.8 begins at 0.4. Play passes 1
    // instead, as its clip follows SetVolume.
    if (clip && Running()) VoicesOf(*this).Start({this, std::move(clip), false, _volume * volume, 0});
}

void AudioSource::Stop() { VoicesOf(*this).End(*this); }
void AudioSource::Pause() { VoicesOf(*this).SetPaused(*this, true); }
void AudioSource::Resume() { VoicesOf(*this).SetPaused(*this, false); }
bool AudioSource::IsPlaying() const { return VoicesOf(*this).IsPlaying(*this); }

void AudioSource::OnEnable() {
    if (_playOnStart) Play();
}
void AudioSource::OnDisable() { Stop(); }
void AudioSource::OnPause(bool paused) { VoicesOf(*this).SetFolded(paused); }

void AudioSource::Describe(Fields& fields) {
    fields.Field("Clip", _clip);
    fields.Field("Volume", _volume);
    fields.Field("Loop", _loop);
    fields.Field("Mute", _mute);
    fields.Field("Music", _isMusic);
    fields.Field("InWorld", _inWorld);
    fields.Field("Near", _near);
    fields.Field("Far", _far);
    fields.Field("PlayOnStart", _playOnStart);
}

}  // namespace engine

COMPONENT(engine::AudioSource)
