#pragma once
#include "engine/render/Texture.h"

namespace engine {

// Noise that repeats without a seam, for shaders and for building: soft waves, fine waves, cells, and single grains.
const Texture& NoisePicture();
// A value from -1 to 1, smooth, at most about 1 apart in a distance of 1; alike on every machine.
float SmoothNoise(float x, float y, unsigned seed);
// From 0 to 1 between two values, without corners.
inline float Smooth(float from, float to, float value) {
    const float t = Clamp01((value - from) / (to - from));
    return t * t * (3 - 2 * t);
}

}  // namespace engine
