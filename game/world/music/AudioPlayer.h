#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class AudioClip;
class AudioSource;
class Random;
}  // namespace engine
namespace framework {
struct PlaySoundSignal;
struct PlaySoundSignalWithVolume;
}  // namespace framework

namespace world {

// A scene's short sounds, by the names of content/sounds/Sounds. Who can't reach it fires PlaySoundSignal.
class AudioPlayer final : public engine::Component {
public:
    FIELDS(_source, _sourceLoop, _questSource)
    void Inject(framework::PlaySoundSignal* sound, framework::PlaySoundSignalWithVolume* soundWithVolume,
                engine::Random& random);

    void Play(std::shared_ptr<engine::AudioClip> clip, float volume = 1);
    void Play(const std::string& uid) { PlayWithVolume(uid, 1); }
    void PlayWithoutVolume(const std::string& uid) { PlayWithVolume(uid, 1); }
    void PlayWithVolume(const std::string& uid, float volume);
    void PlayRandom(const std::vector<std::shared_ptr<engine::AudioClip>>& clips);
    float PlayOnQuestSource(const std::string& uid);  // seconds that it takes
    void PlayLoop(const std::string& uid);
    void SetLoopVolume(float volume);
    void StopLoop();
    bool IsPlay() const;
    const std::string& ClipName() const { return _clipName; }

private:
    void Awake() override;
    std::shared_ptr<engine::AudioClip> Find(const std::string& uid) const;

    engine::Ref<engine::AudioSource> _source, _sourceLoop, _questSource;
    std::string _clipName;
    framework::PlaySoundSignal* _soundSignal = nullptr;
    framework::PlaySoundSignalWithVolume* _soundSignalWithVolume = nullptr;
    engine::Random* _random = nullptr;
};

}  // namespace world
