#include "game/world/music/AudioPlayer.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "game/app/assets/ResourceManager.h"
#include "game/framework/sounds/SoundSignals.h"

namespace world {

void AudioPlayer::Inject(framework::PlaySoundSignal* sound, framework::PlaySoundSignalWithVolume* soundWithVolume,
                         engine::Random& random) {
    _soundSignal = sound;
    _soundSignalWithVolume = soundWithVolume;
    _random = &random;
}

void AudioPlayer::Awake() {
    if (!_source) _source = &Object().GetOrAdd<engine::AudioSource>();
    if (_soundSignal) _soundSignal->Listen(this, &AudioPlayer::PlayWithoutVolume);
    if (_soundSignalWithVolume) _soundSignalWithVolume->Listen(this, &AudioPlayer::PlayWithVolume);
}

std::shared_ptr<engine::AudioClip> AudioPlayer::Find(const std::string& uid) const {
    if (uid.empty()) return nullptr;
    return GetWorld().Get<app::ResourceManager>().GetAsset<engine::AudioClip>(app::ResourceFolders::Sounds, uid);
}

void AudioPlayer::Play(std::shared_ptr<engine::AudioClip> clip, float volume) {
    if (!clip || !_source) return;
    _clipName = clip->Name();
    _source->PlayOnce(std::move(clip), volume);
}
void AudioPlayer::PlayWithVolume(const std::string& uid, float volume) { Play(Find(uid), volume); }
void AudioPlayer::PlayRandom(const std::vector<std::shared_ptr<engine::AudioClip>>& clips) {
    if (!clips.empty()) Play(_random->Pick(clips));
}

float AudioPlayer::PlayOnQuestSource(const std::string& uid) {
    const auto clip = Find(uid);
    if (!clip || !_questSource) return 0;
    _questSource->PlayOnce(clip);
    return float(clip->Length());
}

void AudioPlayer::PlayLoop(const std::string& uid) {
    if (uid.empty() || !_sourceLoop) return;
    _sourceLoop->SetClip(Find(uid));
    _sourceLoop->Play();
}
void AudioPlayer::SetLoopVolume(float volume) {
    if (_sourceLoop) _sourceLoop->SetVolume(volume);
}
void AudioPlayer::StopLoop() {
    if (_sourceLoop) _sourceLoop->Stop();
}
bool AudioPlayer::IsPlay() const { return _source && _source->IsPlaying(); }

}  // namespace world

COMPONENT(world::AudioPlayer)
