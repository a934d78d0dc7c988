#pragma once
#include "engine/core/Life.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Mixer;

// Where sources send their sound.
class MixerGroup final : public Trackable {
public:
    MixerGroup(Mixer& mixer, std::string name) : _mixer(mixer), _name(std::move(name)) {}
    Mixer& GetMixer() const { return _mixer; }
    const std::string& Name() const { return _name; }

private:
    Mixer& _mixer;
    std::string _name;
};

class Mixer final : public Trackable {
public:
    explicit Mixer(std::string name) : _name(std::move(name)) {}
    const std::string& Name() const { return _name; }

    float Volume() const { return _volume; }  // decibels, -80 (silent) to 20
    void SetVolume(float decibels);
    float Gain() const;  // the factor it stands for

    std::vector<MixerGroup*> Groups(std::string_view name);  // there is one, "Master"

private:
    std::string _name;
    MixerGroup _master{*this, "Master"};
    float _volume = 0;
};

}  // namespace engine
