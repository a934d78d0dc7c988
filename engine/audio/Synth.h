#pragma once
// Makes sounds and music out of their texts (docs/sounds.md): waves, noise and strings, shaped and mixed.

#include "engine/shapes/Recipe.h"

#include <cstdint>
#include <vector>

namespace engine {

class Synth final {
public:
    explicit Synth(const Recipe& recipe) : _recipe(recipe) {}

    // What is known before anything sounds.
    std::int64_t Frames() const;
    int Channels() const { return _recipe.Has("parts") ? 2 : 1; }
    int Variants() const { return _recipe.Has("vary") ? 4 : 1; }  // of equal length, each a little different

    std::vector<std::int16_t> Make(int variant) const;  // interleaved

private:
    struct Track {
        std::vector<float> Left, Right;
        std::size_t Round = 0, Blend = 0;  // frames of a loop, and of the end that blends into its start
    };
    struct Note {
        double Start = 0;   // seconds
        double Length = 0;  // as long as it is held; 0: as long as the sound
        float Pitch = 0;    // of the note; 0 in plain sounds, which name their own
        float Volume = 1, Pan = 0, Shift = 1;
        int Seed = 1;
    };
    class Voice;
    void PlayLayers(const Recipe& layers, const Note& note, Track& track) const;
    void PlayLayer(const Recipe& layer, const Note& note, Track& track) const;
    double Beat() const;  // seconds
    double Bar() const;
    void PlayMusic(Track& track) const;
    void PlayPart(const Recipe& part, Track& track) const;

    const Recipe& _recipe;
};

}  // namespace engine
