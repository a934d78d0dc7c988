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
    _current = &value;
    _stopTime = value.Duration > 0 ? now + value.Duration * durationCoefficient : 0;
    _next = value.Pause > 0 ? &value : nullptr;
    _nextPlayTime = now + value.Pause + value.Duration;

    const bool isNight = _day && _day->Value() == DayState::Night && !value.NightClips.empty();
    const std::vector<std::string>& clips = isNight ? value.NightClips : value.Clips;
    const auto clip = clips.empty() ? nullptr
                                    : GetWorld().Get<app::ResourceManager>().GetAsset<engine::AudioClip>(
                                          app::ResourceFolders::Music, _random->Pick(clips));
    Sing(clip, value);
    MuteRandomSounds(value.MusicType != MusicType::Location);
}

// Music that comes again (with a pause) goes on where it was left: else a player who often steps off his raft would
// hear nothing but beginnings.
void MusicPlayer::Sing(const std::shared_ptr<engine::AudioClip>& clip, const MusicValue& value) {
    const auto left = std::ranges::find_if(_musicChannels,
                                           [&](auto& each) { return clip && value.Pause > 0 && each->Clip() == clip; });
    const bool isNew = left == _musicChannels.end();
    const std::size_t index = static_cast<std::size_t>(left - _musicChannels.begin());
    if (index == _channel && (*left)->IsPlaying()) return;
    NextChannel();
    if (!isNew) _channel = index;
    engine::AudioSource& channel = *_musicChannels[_channel];
    if (isNew || !channel.IsPlaying()) channel.SetVolume(0);
    _fadingVolume = channel.Volume();
    channel.SetLoop(value.Loop);
    if (clip) channel.SetClip(clip);
    if (!isNew) channel.Resume();
    if (isNew || !channel.IsPlaying()) channel.Play();
}

void MusicPlayer::StopMusic(bool stopNext, bool withFading) {
    if (_musicChannels.empty()) return;
    if (withFading) NextChannel();
    _musicChannels[_channel]->Stop();
    _current = nullptr;
    _stopTime = 0;
    if (stopNext) _next = nullptr;
    MuteRandomSounds(true);
}

void MusicPlayer::SetHushed(bool hushed) {
    for (auto& channel : _musicChannels) channel->SetMute(hushed);
}

// The channel that plays now fades out, while the next one fades in.
void MusicPlayer::NextChannel() {
    _channel = (_channel + 1) % _musicChannels.size();
    _fadingVolume = 0;
    _isFading = true;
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
    for (std::size_t i = 0; i < _musicChannels.size(); ++i) {
        engine::AudioSource& channel = *_musicChannels[i];
        // The others sink from where they are: one that has been silent for long doesn't burst in.
        channel.SetVolume(i == _channel ? _fadingVolume : std::min(channel.Volume(), _volume - _fadingVolume));
        if (i != _channel && !_isFading) channel.Pause();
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
