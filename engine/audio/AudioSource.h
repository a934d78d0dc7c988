#pragma once
#include "engine/audio/AudioClip.h"
#include "engine/audio/Mixer.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays one clip of its own, and any number of others over it. All ends when its object is switched off or destroyed.
class AudioSource final : public Component {
public:
    const std::shared_ptr<AudioClip>& Clip() const { return _clip; }
    void SetClip(std::shared_ptr<AudioClip> clip);  // ends the one before
    float Volume() const { return _volume; }
    void SetVolume(float volume) { _volume = volume; }  // its own clip follows; others keep the volume they began with
    bool Loop() const { return _loop; }
    void SetLoop(bool loop);
    bool Mute() const { return _mute; }
    void SetMute(bool mute) { _mute = mute; }
    MixerGroup* Output() const;         // each mixer has one group
    void SetOutput(MixerGroup* group);  // none: that of the sounds

    // A source is heard alike everywhere, or from its place: in full up to the near distance, not at all from the far
    // one on.
    bool InWorld() const { return _inWorld; }
    void SetInWorld(bool inWorld) { _inWorld = inWorld; }
    float Near() const { return _near; }
    float Far() const { return _far; }
    void SetReach(float near, float far) { _near = near, _far = far; }

    void Play(float delay = 0);  // its clip from the start, after real seconds
    void PlayOnce(std::shared_ptr<AudioClip> clip, float volume = 1);
    void Stop();  // all of them
    void Pause();
    void Resume();
    bool IsPlaying() const;  // any of them; a paused one isn't

    // "Clip", "Volume", "Loop", "Mute", "Music", "InWorld", "Near", "Far", "PlayOnStart"
    void Describe(Fields& fields);

protected:
    void OnEnable() override;
    void OnDisable() override;
    void OnPause(bool paused) override;

private:
    std::shared_ptr<AudioClip> _clip;
    float _volume = 1, _near = 1, _far = 40;
    bool _loop = false, _mute = false, _isMusic = false, _inWorld = false, _playOnStart = false;
};

}  // namespace engine
