/*
 * Filters, echoes and room sound, worked out sample by sample at the clips' rate. AddEcho and
 * AddRoom change the buffers in place and don't lengthen them, so what should ring on needs room
 * left at the end.
 */
#include "engine/audio/Effects.h"

#include "engine/audio/AudioClip.h"
#include "engine/core/Maths.h"

#include <array>

namespace engine {

constexpr float rate = AudioClip::Rate;

void ToneFilter::Set(float pitch, float sharpness) {
    // The tangent grows without bound at half the rate, so the pitch stops at 19845.
    _step = std::tan(Pi * std::clamp(pitch, 10.f, rate * 0.45f) / rate);
    _damp = 1 / std::max(sharpness, 0.1f);
    _scale = 1 / (1 + _step * (_step + _damp));
}

void AddEcho(std::vector<float>& samples, float seconds, float share) {
    const std::size_t delay = static_cast<std::size_t>(seconds * rate);
    float dull = 0;
    // What is read already holds earlier echoes, so each feeds the next. At 0.2 seconds the delay
    // is 8820 samples; with none, a sample would feed on itself.
    for (std::size_t i = delay; delay && i < samples.size(); ++i) {
        dull += (samples[i - delay] - dull) * 0.5f;
        samples[i] += dull * share;
    }
}

void AddRoom(std::vector<float>& left, std::vector<float>& right, float seconds, float share) {
    // Eight lines feed one another through a matrix that keeps their energy; each pass loses some height.
    constexpr std::array<int, 8> lengths{1153, 1327, 1559, 1801, 2053, 2281, 2543, 2819};
    std::array<std::vector<float>, 8> lines;
    std::array<std::size_t, 8> at{};
    std::array<float, 8> dull{}, keep{};
    for (std::size_t i = 0; i < 8; ++i) {
        lines[i].resize(static_cast<std::size_t>(lengths[i]));
        // After the given seconds a thousandth is left: over 1 second the first line, 26
        // milliseconds long, keeps 0.835 a pass.
        keep[i] = std::pow(0.001f, static_cast<float>(lengths[i]) / rate / std::max(seconds, 0.05f));
    }
    for (std::size_t s = 0; s < left.size(); ++s) {
        std::array<float, 8> out;
        float sum = 0;
        for (std::size_t i = 0; i < 8; ++i) {
            dull[i] += (lines[i][at[i]] - dull[i]) * 0.6f;
            out[i] = dull[i] * keep[i];
            sum += out[i];
        }
        const float inLeft = left[s], inRight = right[s];
        for (std::size_t i = 0; i < 8; ++i) {
            lines[i][at[i]] = (i % 2 ? inRight : inLeft) + out[i] - sum * 0.25f;
            at[i] = at[i] + 1 == lines[i].size() ? 0 : at[i] + 1;
        }
        left[s] += share * 0.35f * (out[0] + out[2] - out[4] + out[6]);
        right[s] += share * 0.35f * (out[1] - out[3] + out[5] + out[7]);
    }
}

}  // namespace engine
