#pragma once
#include "engine/audio/AudioClip.h"
#include "engine/scene/Component.h"

namespace engine {

class MixerGroup;

// Plays one clip of its own, and any number of others over it. All ends when its object is switched off or destroyed.
class AudioSource final : public Component {
public:
    const std::shared_ptr<AudioClip>& Clip() const { return _clip; }
    void SetClip(std::shared_ptr<AudioClip> clip);  // stops the one before
    float Volume() const { return _volume; }
    void SetVolume(float volume);  // its own clip follows at once; others keep the volume they began with
    bool Loop() const { return _loop; }
    void SetLoop(bool loop);
    bool Mute() const { return _mute; }
    void SetMute(bool mute);
    MixerGroup* Output() const;  // unset: the first "Master" of the sounds
    void SetOutput(MixerGroup* group);

    // Heard alike everywhere, or from its place: whole up to the near distance, and nothing from the far one on.
    bool InWorld() const { return _inWorld; }
    void SetInWorld(bool inWorld);
    void SetReach(float near, float far);

    void Play(float delay = 0);  // its clip from the start, after real seconds
    void PlayOnce(std::shared_ptr<AudioClip> clip, float volume = 1);
    void Stop();  // all of them
    void Pause();
    void Resume();
    bool IsPlaying() const;  // any of them; a paused one isn't

    void Describe(
        Fields& fields);  // "Clip", "Volume", "Loop", "Mute", "Output", "InWorld", "Near", "Far", "PlayOnStart"

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    std::shared_ptr<AudioClip> _clip;
    std::string _output;
    Ref<MixerGroup> _group;
    float _volume = 1, _near = 1, _far = 40;
    bool _loop = false, _mute = false, _inWorld = false, _playOnStart = true;
};

}  // namespace engine
