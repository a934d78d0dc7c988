#pragma once
#include "engine/audio/Mixer.h"
#include "engine/scene/World.h"

#include <memory>

namespace engine {

class SoundDevice;

// All that is heard. It works on while the game is paused. What sounds, and until when, is reckoned by the clock that
// the game was handed, so it is the same with and without a device.
class Audio final : public System {
public:
    explicit Audio(World& world);
    ~Audio() override;

    Mixer& Sounds() { return _sounds; }
    Mixer& Music() { return _music; }

    float Volume() const { return _volume; }  // of everything, 0 to 1
    void SetVolume(float volume);
    bool Paused() const { return _paused; }
    void Pause();  // every sound halts where it is
    void Resume();

    void SetDevice(std::unique_ptr<SoundDevice> device);  // the program's; without one nothing is heard

    // For sources and ears.
    class Voices;
    Voices& GetVoices() const { return *_voices; }

private:
    void EndFrame() override;
    Mixer _sounds{"Sounds"}, _music{"Music"};
    float _volume = 1;
    bool _paused = false;
    std::unique_ptr<Voices> _voices;
};

// Hears the world from its object. The listener enabled last counts; without any, the main camera hears.
class AudioListener final : public Component {
protected:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace engine
