#include "engine/render/FineGround.h"

#include "engine/core/Random.h"
#include "engine/render/Noise.h"

#include <array>
#include <cmath>
#include <mutex>
#include <utility>

namespace engine {
namespace {

using Kind = TerrainRecipe::Underfoot;

class FinePicture {
public:
    explicit FinePicture(Kind kind) : _points(Side * Side) {
        Ripple(kind == Kind::Ripples ? 1 : 0.35f);
        if (kind == Kind::Cracks) Lay(9, 1, 0.13f, {0.42f, 0.72f});
        if (kind == Kind::Pebbles) Lay(24, 0.42f, 0.5f, {0.2f, 1});
        if (kind == Kind::Litter) Litter();
    }
    std::shared_ptr<Texture> Picture() {
        auto made = std::make_shared<Texture>(Side, Side, Texture::Filter::Mipmaps, Texture::Edge::Repeat);
        const Texture& noise = NoisePicture();
        for (int y = 0; y < Side; ++y)
            for (int x = 0; x < Side; ++x)
                made->SetPixel(
                    x, y,
                    {0.5f + (At(x - 1, y).Height - At(x + 1, y).Height) * 0.7f,
                     0.5f + (At(x, y - 1).Height - At(x, y + 1).Height) * 0.7f, At(x, y).Light, noise.Pixel(x, y).a});
        return made;
    }

private:
    static constexpr int Side = 256;
    struct Point {
        float Height = 0, Light = 0.5f;
    };
    Point& At(int x, int y) { return _points[static_cast<std::size_t>((y & 255) * Side + (x & 255))]; }

    void Ripple(float strength) {
        const Texture& noise = NoisePicture();
        for (int y = 0; y < Side; ++y)
            for (int x = 0; x < Side; ++x) {
                const Color bend = noise.Pixel(x, y);
                const float phase = static_cast<float>(y) / Side * 14 + bend.r * 3.2f;
                const float t = phase - std::floor(phase);
                const float height =
                    (t < 0.65f ? Smooth(0, 0.65f, t) : 1 - Smooth(0.65f, 1, t)) * (0.45f + bend.g) + bend.a * 0.12f;
                At(x, y) = {height * strength, std::lerp(0.5f, height * 0.8f, strength)};
            }
    }
    // Plates of dried mud, or stones: so many to a side, and of these a share; each a little brighter or darker.
    void Lay(int plates, float share, float edge, Vector2 light) {
        const float size = static_cast<float>(Side) / static_cast<float>(plates);
        Random random(5);
        std::vector<Vector3> middles(static_cast<std::size_t>(plates * plates));
        for (Vector3& each : middles) each = {random.Float(0.1f, 0.9f), random.Float(0.1f, 0.9f), random.Float(0, 1)};
        const Texture& noise = NoisePicture();
        for (int y = 0; y < Side; ++y)
            for (int x = 0; x < Side; ++x) {
                const Color bend = noise.Pixel(x * 2 & 255, y * 2 & 255);
                const float u = static_cast<float>(x) / size + bend.r * 0.5f,
                            v = static_cast<float>(y) / size + bend.g * 0.5f;
                float nearest = 9, next = 9, chance = 0;
                for (int row = static_cast<int>(v) - 1; row <= static_cast<int>(v) + 1; ++row)
                    for (int column = static_cast<int>(u) - 1; column <= static_cast<int>(u) + 1; ++column) {
                        const Vector3 middle = middles[static_cast<std::size_t>((row + plates) % plates * plates +
                                                                                (column + plates) % plates)];
                        const float way =
                            Vector2{static_cast<float>(column) + middle.x - u, static_cast<float>(row) + middle.y - v}
                                .Length();
                        if (way >= nearest) {
                            next = std::min(next, way);
                            continue;
                        }
                        next = std::exchange(nearest, way);
                        chance = middle.z;
                    }
                if (chance > share) continue;
                const float plate = Smooth(0.02f, edge, next - nearest);
                At(x, y) = {plate * 0.55f + bend.a * 0.08f, plate * std::lerp(light.x, light.y, chance / share)};
            }
    }
    // Twigs and dead grass.
    void Litter() {
        Random random(9);
        for (int i = 0; i < 1500; ++i) {
            const float turn = random.Float(0, 6.283f), light = random.Float(0, 1);
            const float x = random.Float(0, 256), y = random.Float(0, 256);
            const int length = random.IntUpTo(4, 9);
            for (int step = 0; step < length; ++step) {
                const float bent = turn + static_cast<float>(step) * 0.06f;
                At(static_cast<int>(x + std::cos(bent) * static_cast<float>(step)),
                   static_cast<int>(y + std::sin(bent) * static_cast<float>(step))) = {0.42f, light};
            }
        }
    }

    std::vector<Point> _points;
};

}  // namespace

std::shared_ptr<Texture> FineGround(Kind kind) {
    static std::array<std::shared_ptr<Texture>, 4> pictures;
    static std::array<std::once_flag, 4> made;
    const auto index = static_cast<std::size_t>(kind);
    std::call_once(made[index], [&] { pictures[index] = FinePicture(kind).Picture(); });
    return pictures[index];
}
float FineContrast(Kind kind) { return kind == Kind::Ripples ? 0.12f : kind == Kind::Cracks ? 0.5f : 0.6f; }

}  // namespace engine
