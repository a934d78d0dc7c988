/*
 * Keeps volume in decibels and turns it into a factor: 20 gives 10, 0 gives 1, -80 gives exactly
 * 0.
 */
#include "engine/audio/Mixer.h"

#include <algorithm>
#include <cmath>

namespace engine {

void Mixer::SetVolume(float decibels) { _volume = std::clamp(decibels, -80.f, 20.f); }

float Mixer::Gain() const { return _volume <= -80 ? 0 : std::pow(10.f, _volume / 20); }

std::vector<MixerGroup*> Mixer::Groups(std::string_view name) {
    if (name != _master.Name()) return {};
    return {&_master};
}

}  // namespace engine
