#include "game/world/music/MusicPlayer.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/app/assets/ResourceManager.h"

#include <algorithm>

namespace world {

const MusicValue* Music::Get(MusicType type) const {
    const auto found = std::ranges::find(List, type, &MusicValue::MusicType);
    return found == List.end() ? nullptr : &*found;
}

void MusicPlayer::Inject(Music& music, engine::Random& random, framework::ObserverManager* observers) {
    _music = &music;
    _random = &random;
    if (observers) _day = observers->GetObserver<DayState>("Day");
}

void MusicPlayer::Awake() {
    for (auto& sound : _randomSounds) sound->SetVolume(_volumeRandomSounds);
    _nextRandomSounds.resize(std::min(_randomSounds.size(), _randomSoundsEnableTimes.size()));
    for (std::size_t i = 0; i < _nextRandomSounds.size(); ++i)
        _nextRandomSounds[i] = GetWorld().GetClock().Game() + _randomSoundsEnableTimes[i] * _random->Float(1, 2);
    MuteRandomSounds(true);
}

void MusicPlayer::PlayMusic(MusicType type, float durationCoefficient) {
    const MusicValue* value = _music->Get(type);
    if (!value) return engine::LogWarning("Не найден тип музыки " + engine::ToText(type));
    if (value->Delay <= 0) return Play(*value, durationCoefficient);
    _next = value;
    _nextPlayTime = GetWorld().GetClock().Game() + value->Delay;
}

void MusicPlayer::Play(const MusicValue& value, float durationCoefficient) {
    if (&value == _current || _musicChannels.empty()) return;
    const double now = GetWorld().GetClock().Game();
    const MusicValue* before = _current ? _current : _next;
    _current = &value;
    _stopTime = value.Duration > 0 ? now + value.Duration * durationCoefficient : 0;
    const bool isTheme = value.Duration > 0 && value.Pause <= 0;  // it ends, and what it broke off goes on
    _next = value.Pause > 0 ? &value : isTheme ? before : nullptr;
    _nextPlayTime = isTheme ? _stopTime : now + value.Pause + value.Duration;

    const bool isNight = _day && _day->Value() == DayState::Night && !value.NightClips.empty();
    const std::vector<std::string>& clips = isNight ? value.NightClips : value.Clips;
    const auto clip = clips.empty() ? nullptr
                                    : GetWorld().Get<app::ResourceManager>().GetAsset<engine::AudioClip>(
                                          app::ResourceFolders::Music, _random->Pick(clips));
    PlayClip(clip, value);
    MuteRandomSounds(value.MusicType != MusicType::Location);
}

// Music that comes again (with a pause) goes on where it was left: else a player who often steps off his raft would
// hear nothing but beginnings.
void MusicPlayer::PlayClip(const std::shared_ptr<engine::AudioClip>& clip, const MusicValue& value) {
    const auto left =
        std::ranges::find_if(_musicChannels, [&](auto& each) { return value.Pause > 0 && each->Clip() == clip; });
    const bool goesOn = left != _musicChannels.end();
    if (goesOn && std::next(left) == _musicChannels.end() && (*left)->IsPlaying()) return;
    engine::AudioSource& channel = Take(goesOn ? left : _musicChannels.begin());
    if (goesOn)
        channel.Resume();
    else
        channel.SetClip(clip);
    channel.SetLoop(value.Loop);
    if (!goesOn || !channel.IsPlaying()) {
        channel.SetVolume(0);
        channel.Play();
    }
    _fadingVolume = channel.Volume();
}

void MusicPlayer::StopMusic(bool stopNext, bool withFading) {
    if (_musicChannels.empty()) return;
    if (withFading) Take(_musicChannels.begin());
    _musicChannels.back()->Stop();
    _current = nullptr;
    _stopTime = 0;
    if (stopNext) _next = nullptr;
    MuteRandomSounds(true);
}

void MusicPlayer::SetHushed(bool hushed) {
    for (auto& channel : _musicChannels) channel->SetMute(hushed);
}

// This channel fades in while the others fade out. They lie in the order in which they were used, the latest last.
engine::AudioSource& MusicPlayer::Take(Channels::iterator channel) {
    std::rotate(channel, std::next(channel), _musicChannels.end());
    _fadingVolume = 0;
    _isFading = true;
    return *_musicChannels.back();
}

void MusicPlayer::Update() {
    Fade();
    PlayRandomSounds();
    const double now = GetWorld().GetClock().Game();
    if (_next && now > _nextPlayTime) Play(*_next, 1);
    if (_stopTime > 0 && now > _stopTime) StopMusic(false, true);
}
void MusicPlayer::Fade() {
    if (!_isFading) return;
    _fadingVolume = std::min(_fadingVolume + _fadingSpeed * GetWorld().GetClock().Delta(), _volume);
    _isFading = _fadingVolume < _volume;
    for (const auto& each : _musicChannels) {
        const bool isLatest = &each == &_musicChannels.back();
        // The others sink from where they are: one that has been silent for long doesn't burst in.
        each->SetVolume(isLatest ? _fadingVolume : std::min(each->Volume(), _volume - _fadingVolume));
        if (!isLatest && !_isFading) each->Pause();
    }
}

void MusicPlayer::PlayRandomSounds() {
    const double now = GetWorld().GetClock().Game();
    for (std::size_t i = 0; i < _nextRandomSounds.size(); ++i) {
        if (now < _nextRandomSounds[i]) continue;
        _randomSounds[i]->Play();
        _nextRandomSounds[i] = now + _randomSoundsEnableTimes[i] * _random->Float(1, 2);
    }
}
void MusicPlayer::MuteRandomSounds(bool mute) {
    for (auto& sound : _randomSounds) sound->SetMute(mute);
}

}  // namespace world

TABLE(world::Music, "Music")
COMPONENT(world::MusicPlayer)
