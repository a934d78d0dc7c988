#pragma once
#include "engine/scene/Component.h"
#include "game/framework/observables/Observable.h"
#include "game/framework/tables/Table.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/sky/DayState.h"

namespace engine {
class AudioClip;
class AudioSource;
class Random;
}  // namespace engine

namespace world {

// How a kind of music is played. Seconds.
struct MusicValue {
    world::MusicType MusicType = world::MusicType::None;
    float Delay = 0;     // before it starts
    float Pause = 0;     // until it comes again; 0: it comes once
    float Duration = 0;  // 0: until something else is asked for
    bool Loop = false;
    std::vector<std::string> Clips;       // one of them, by the names of content/sounds/Music
    std::vector<std::string> NightClips;  // in their place at night, if there are any
    FIELDS(MusicType, Delay, Pause, Duration, Loop, Clips, NightClips)
};
class Music final : public framework::DownloadableScriptableObject {
public:
    std::vector<MusicValue> List;
    FIELDS(List)
    const MusicValue* Get(MusicType type) const;
};

// Plays one piece at a time, each fading into the next; on the ground also sounds of the wild now and then.
class MusicPlayer final : public engine::Component {
public:
    void Inject(Music& music, engine::Random& random, framework::ObserverManager* observers);
    FIELDS(_fadingSpeed, _volume, _musicChannels, _randomSounds, _randomSoundsEnableTimes, _volumeRandomSounds)

    void PlayMusic(MusicType type, float durationCoefficient = 1);
    void StopMusic(bool stopNext, bool withFading);
    void SetHushed(bool hushed);  // the music goes on unheard while a window has its own
    const MusicValue* CurrentMusicValue() const { return _current; }

private:
    using Channels = std::vector<engine::Ref<engine::AudioSource>>;
    void Awake() override;
    void Update() override;
    void Play(const MusicValue& value, float durationCoefficient);
    void PlayClip(const std::shared_ptr<engine::AudioClip>& clip, const MusicValue& value);
    engine::AudioSource& Take(Channels::iterator channel);
    void Fade();
    void PlayRandomSounds();
    void MuteRandomSounds(bool mute);

    float _fadingSpeed = 0.4f, _volume = 0.7f;  // a second
    Channels _musicChannels, _randomSounds;
    std::vector<float> _randomSoundsEnableTimes;  // each comes after one to two times so long
    float _volumeRandomSounds = 0.5f;

    Music* _music = nullptr;
    engine::Random* _random = nullptr;
    std::shared_ptr<framework::IObserverLite<DayState>> _day;
    const MusicValue *_current = nullptr, *_next = nullptr;
    double _stopTime = 0, _nextPlayTime = 0;  // 0: never
    float _fadingVolume = 0;
    bool _isFading = false;
    std::vector<double> _nextRandomSounds;
};

}  // namespace world
