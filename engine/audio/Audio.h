#pragma once
#include "engine/audio/Mixer.h"
#include "engine/scene/World.h"

#include <memory>

namespace engine {

// All that is heard. It works on while the game is paused, and the same with and without a device.
class Audio final : public System {
public:
    explicit Audio(World& world);
    ~Audio() override;

    Mixer& Sounds() const;
    Mixer& Music() const;
    MixerGroup* Group(std::string_view path) const;  // "Music/Master"; none for an unknown one

    float Volume() const;  // of everything, 0 to 1
    void SetVolume(float volume);
    bool Paused() const;
    void Pause();  // every sound halts where it is
    void Resume();

    struct Voices;
    Voices& GetVoices() const { return *_voices; }

private:
    void EndFrame() override;
    std::unique_ptr<Voices> _voices;
};

// Ears. The one enabled last hears; with none, the main camera does.
class AudioListener final : public Component {
protected:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace engine
