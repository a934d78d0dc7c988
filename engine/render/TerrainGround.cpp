#include "engine/render/TerrainGround.h"

#include "engine/render/Noise.h"

namespace engine {
namespace {

float Rolling(float x, float z, unsigned seed, int octaves) {
    float sum = 0, weight = 0.55f;
    for (int i = 0; i < octaves; ++i, weight *= 0.45f, x = x * 2.03f + 17.3f, z = z * 2.03f - 9.1f)
        sum += SmoothNoise(x, z, seed + static_cast<unsigned>(i)) * weight;
    return sum;
}

// Rises gently before the wind, and falls off steeply behind the crest.
float DuneProfile(float phase) {
    const float t = phase - std::floor(phase);
    constexpr float Crest = 0.72f;
    return t < Crest ? std::pow(Smooth(0, Crest, t), 1.3f) : 1 - Smooth(Crest, 1, t);
}

float Shape(const GroundLayer& layer, float x, float z, unsigned seed, float below) {
    const float u = x / layer.Length, v = z / layer.Length;
    switch (layer.Kind) {
        case GroundLayer::Form::Hills:
            return Rolling(u, v, seed, 4) * layer.Height;
        case GroundLayer::Form::Dunes: {
            const Vector3 wind = Quaternion::Euler(0, layer.Turn, 0) * Vector3::Forward();
            const float along = u * wind.x + v * wind.z, across = u * wind.z - v * wind.x;
            const float bow =
                SmoothNoise(along * 0.35f, across * 0.45f, seed) * 0.9f + SmoothNoise(u, v, seed + 1) * 0.16f;
            const float large = Smooth(-0.45f, 0.5f, SmoothNoise(u * 0.4f + 5, v * 0.4f, seed + 2));
            return DuneProfile(along + bow) * (0.25f + 0.75f * large) * layer.Height;
        }
        case GroundLayer::Form::Ridges: {
            float sum = 0, weight = 0.6f, p = u, q = v;
            for (unsigned i = 0; i < 3; ++i, weight *= 0.4f, p = p * 2.1f + 3, q = q * 2.1f) {
                const float crest = 1 - std::min(std::abs(SmoothNoise(p, q, seed + i)) * 2, 1.f);
                sum += crest * crest * weight;
            }
            return sum * layer.Height;
        }
        case GroundLayer::Form::Mesas: {
            const float rough =
                SmoothNoise(u * 4, v * 4, seed + 1) * 0.07f + SmoothNoise(u * 9, v * 9, seed + 2) * 0.025f;
            const float rise = SmoothNoise(u, v, seed) + rough + layer.Amount - 0.5f;
            const float talus = Smooth(-0.1f, 0.12f, rise) * 0.22f;  // rubble at its foot
            return (talus + Smooth(0.1f, 0.15f, rise) * 0.5f + Smooth(0.19f, 0.22f, rise) * 0.28f) * layer.Height;
        }
        case GroundLayer::Form::Terraces: {
            const float steps = below / layer.Height, low = std::floor(steps);
            const float sharp = 0.5f - 0.45f * Clamp01(layer.Amount);
            return (low + Smooth(0.5f - sharp, 0.5f + sharp, steps - low)) * layer.Height - below;
        }
    }
    return 0;
}

}  // namespace

TerrainGround::TerrainGround(TerrainRecipe recipe) : Recipe(std::move(recipe)) {
    for (const GroundSpot& spot : Recipe.Spots)
        _spotHeights.push_back(spot.Height.value_or(Layered(spot.At.x, spot.At.y)));

    HeightSamples& to = _samples;
    constexpr int Cells = HeightSamples::PatchCells;
    const int patches = std::clamp(static_cast<int>(Recipe.Size / std::max(Recipe.Step, 0.1f) / Cells + 0.5f), 1, 64);
    to.Side = patches * Cells + 1;
    to.Step = Recipe.Size / static_cast<float>(patches * Cells);
    const float half = static_cast<float>(to.Side - 1) * to.Step / 2;
    to.Origin = {-half, -half};
    to.Heights.reserve(static_cast<std::size_t>(to.Side) * to.Side);
    for (int z = 0; z < to.Side; ++z)
        for (int x = 0; x < to.Side; ++x)
            to.Heights.push_back(
                Formed(static_cast<float>(x) * to.Step - half, static_cast<float>(z) * to.Step - half));
    // Cliffs that run slantwise over the samples would have teeth: there each takes a share of its neighbours.
    for (int round = 0; round < 3; ++round) {
        const std::vector<float> sharp = to.Heights;
        for (int z = 1; z < to.Side - 1; ++z)
            for (int x = 1; x < to.Side - 1; ++x) {
                const std::size_t index = static_cast<std::size_t>(z) * to.Side + x;
                const auto at = [&](int right, int ahead) { return sharp[index + ahead * to.Side + right]; };
                const float rise = std::max(std::abs(at(1, 0) - at(-1, 0)), std::abs(at(0, 1) - at(0, -1)));
                const float soft = (at(-1, -1) + at(1, -1) + at(-1, 1) + at(1, 1) +
                                    2 * (at(-1, 0) + at(1, 0) + at(0, -1) + at(0, 1)) + 4 * at(0, 0)) /
                                   16;
                to.Heights[index] = std::lerp(at(0, 0), soft, Smooth(0.35f, 0.8f, rise / (2 * to.Step)));
            }
    }
    const auto [least, most] = std::minmax_element(to.Heights.begin(), to.Heights.end());
    to.Least = *least, to.Most = *most;
}

float TerrainGround::Layered(float x, float z) const {
    float height = 0;
    for (std::size_t i = 0; i < Recipe.Layers.size(); ++i)
        height += Shape(Recipe.Layers[i], x, z, Recipe.Seed * 131 + static_cast<unsigned>(i) * 17, height);
    return height;
}

float TerrainGround::Formed(float x, float z) const {
    float height = Layered(x, z);
    if (Recipe.Edge.Width > 0) {
        const float inside = Recipe.Size / 2 - std::max(std::abs(x), std::abs(z));
        const float ragged = SmoothNoise(x / 23, z / 23, Recipe.Seed + 7) * Recipe.Edge.Width * 0.35f;
        height += Smooth(Recipe.Edge.Width, 0, inside + ragged) * Recipe.Edge.Height;
    }
    for (std::size_t i = 0; i < Recipe.Spots.size(); ++i) {
        const GroundSpot& spot = Recipe.Spots[i];
        const float within =
            1 - Smooth(spot.Radius, spot.Radius + std::max(spot.Fade, 0.01f), Distance({x, z}, spot.At));
        height += (_spotHeights[i] - height) * within;
    }
    return height;
}

float TerrainGround::Growth(float x, float z) const {
    return Clamp01(SmoothNoise(x / 9, z / 9, Recipe.Seed + 40) * 2.5f +
                   SmoothNoise(x / 31, z / 31, Recipe.Seed + 41) * 2);
}

float TerrainGround::HeightAt(float x, float z) const {
    const HeightSamples& from = _samples;
    const float last = static_cast<float>(from.Side - 1);
    const float u = std::clamp((x - from.Origin.x) / from.Step, 0.f, last),
                v = std::clamp((z - from.Origin.y) / from.Step, 0.f, last);
    const int left = std::min(static_cast<int>(u), from.Side - 2), near = std::min(static_cast<int>(v), from.Side - 2);
    const float s = u - static_cast<float>(left), t = v - static_cast<float>(near);
    const float a = from.At(left, near), b = from.At(left + 1, near + 1);
    const float corner = s > t ? from.At(left + 1, near) : from.At(left, near + 1);
    return s > t ? a + (corner - a) * s + (b - corner) * t : a + (corner - a) * t + (b - corner) * s;
}

Vector3 TerrainGround::NormalAt(float x, float z) const {
    const float reach = _samples.Step;
    return Vector3{HeightAt(x - reach, z) - HeightAt(x + reach, z), reach * 2,
                   HeightAt(x, z - reach) - HeightAt(x, z + reach)}
        .Normalized();
}

}  // namespace engine
