#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace engine {
class AudioClip;
class AudioSource;
class Random;
}  // namespace engine
namespace ui {
struct Pause;
}

namespace world {

// Plays its clips in any order, one behind the other.
class RandomSound final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_audioSource, _sounds)

private:
    void Start() override { PlayNext(); }
    void PlayNext();
    engine::Ref<engine::AudioSource> _audioSource;
    std::vector<std::shared_ptr<engine::AudioClip>> _sounds;
    engine::Random* _random = nullptr;
};

// The noise of a city, silent while a window stands over the game.
class CitySounds final : public engine::Component {
public:
    void Inject(ui::Pause& pause);
    FIELDS(_cityAudioSource)

private:
    engine::Ref<engine::AudioSource> _cityAudioSource;
};

}  // namespace world
