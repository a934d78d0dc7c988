#include "engine/shapes/Photograph.h"

#include "engine/render/Material.h"
#include "engine/shapes/Noise.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/Rays.h"
#include "engine/shapes/Workshop.h"

#include <functional>
#include <thread>

namespace engine {
namespace {

// Light is reckoned as the renderer does it: colours squared, and highlights held back.
Vector3 Linear(Color c) { return {c.r * c.r, c.g * c.g, c.b * c.b}; }
Color Seen(Vector3 light) {
    auto one = [](float f) { return std::sqrt(1 - std::exp2(f * -1.6f)); };
    return {one(light.x), one(light.y), one(light.z), 1};
}

struct Scene {
    std::vector<RayTargets::Triangle> Triangles;
    struct Skin {
        Vector3 Normals[3], Colors[3];
        float Open[3];
        char Kind;  // 0 solid, 1 glowing, 2 glass
    };
    std::vector<Skin> Skins;
    std::vector<Vector3> Points;

    void Add(const ShapePart& part, const Matrix& above) {
        const Matrix place = above * Matrix::Place(part.At, part.Turn, Vector3::One());
        if (part.Near) {
            const MeshData mesh = part.Near->Read();
            for (std::size_t p = 0; p < mesh.Parts.size(); ++p) {
                const std::string& material = part.Materials[p]->Name();
                for (std::uint32_t i = mesh.Parts[p].First; i < mesh.Parts[p].First + mesh.Parts[p].Count; i += 3) {
                    Skin skin;
                    Vector3 at[3];
                    for (int c = 0; c < 3; ++c) {
                        const Vertex& vertex = mesh.Vertices[mesh.Indices[i + static_cast<std::uint32_t>(c)]];
                        at[c] = place.Point(vertex.Position);
                        skin.Normals[c] = place.Direction(vertex.Normal);
                        skin.Colors[c] = Linear(vertex.Color);
                        skin.Open[c] = vertex.Color.a / 255.f;
                        Points.push_back(at[c]);
                    }
                    skin.Kind = material == "Glow" ? 1 : material == "Glass" ? 2 : 0;
                    Triangles.push_back({at[0], at[1] - at[0], at[2] - at[0]});
                    Skins.push_back(skin);
                }
            }
        }
        for (const ShapePart& child : part.Children) Add(child, place);
    }
};

class Studio {
public:
    Studio(const Shape& shape, const Photo& photo) : _photo(photo), _targets(Fill(shape, photo)) {
        const Quaternion view = Quaternion::Euler(photo.View);
        _right = view * Vector3::Right(), _up = view * Vector3::Up(), _forward = view * Vector3::Forward();
        _sun = (view * Vector3{-0.5f, 0.75f, -0.55f}).Normalized();
        if (photo.Ground) _sun = (view * Vector3{-0.75f, 0.62f, -0.3f}).Normalized();
        Frame();
    }

    Color At(float x, float y) const {  // -1 to 1
        const Ray ray{_eye,
                      (_forward + _right * (_middle.x + x * _reach.x) + _up * (_middle.y + y * _reach.y)).Normalized()};
        return Trace(ray, 0);
    }

private:
    std::vector<RayTargets::Triangle> Fill(const Shape& shape, const Photo& photo) {
        _scene.Add(shape.Body(), Matrix::Place({}, Quaternion::Euler(photo.Turn), Vector3::One()));
        return _scene.Triangles;
    }

    // A long lens, moved and zoomed until the shape fills the picture.
    void Frame() {
        Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
        for (const Vector3 p : _scene.Points) {
            low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
            high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
        }
        if (_scene.Points.empty()) low = high = {};
        _ground = _photo.Buried ? 0 : low.y;
        _size = std::max((high - low).Length(), 0.01f);
        _eye = (low + high) * 0.5f - _forward * (_size * 2.6f);
        Vector2 least{1e9f, 1e9f}, most = -least;
        for (const Vector3 p : _scene.Points) {
            const Vector3 to = p - _eye;
            const float depth = Dot(to, _forward);
            const Vector2 at{Dot(to, _right) / depth, Dot(to, _up) / depth};
            least = {std::min(least.x, at.x), std::min(least.y, at.y)};
            most = {std::max(most.x, at.x), std::max(most.y, at.y)};
        }
        _middle = (least + most) * 0.5f;
        const float aspect = static_cast<float>(_photo.Width) / static_cast<float>(_photo.Height);
        const float half = std::max((most.x - least.x) / aspect, most.y - least.y) / 2 / (1 - 2 * _photo.Margin);
        _reach = {half * aspect, half};
    }

    Vector3 Lit(Vector3 at, Vector3 normal, Vector3 color, float open, Vector3 way) const {
        const float facing = std::max(Dot(normal, _sun), 0.f);
        const float sun =
            facing > 0 && !_targets.Blocked({at + normal * (_size * 0.001f), _sun}, _size * 3) ? facing : 0;
        const float up = normal.y * 0.5f + 0.5f;
        const Vector3 sky{0.50f, 0.58f, 0.70f}, ground{0.34f, 0.27f, 0.20f};
        Vector3 light = Vector3{2.05f, 1.82f, 1.48f} * sun + (ground + (sky - ground) * up) * (open * 1.15f);
        // A weak second lamp from the other side, so that nothing drowns in its own shade.
        const Vector3 fill = (_right * 0.9f + _up * 0.1f - _forward * 0.5f).Normalized();
        light += Vector3{0.22f, 0.24f, 0.30f} * (std::max(Dot(normal, fill), 0.f) * open);
        float rim = 1 - std::abs(Dot(normal, way));
        rim *= rim;
        return color * light + sky * (rim * rim * 0.16f * open);
    }

    Color Trace(const Ray& ray, int depth) const {
        const RayTargets::Hit hit = _targets.Nearest(ray);
        const Vector3 at = ray.At(hit.Distance);
        if (hit.Triangle < 0 || (_photo.Ground && at.y < _ground)) return _photo.Ground ? Land(ray) : Color::Clear();
        const Scene::Skin& skin = _scene.Skins[static_cast<std::size_t>(hit.Triangle)];
        auto blend = [&](auto a, auto b, auto c) { return a * (1 - hit.B - hit.C) + b * hit.B + c * hit.C; };
        const Vector3 color = blend(skin.Colors[0], skin.Colors[1], skin.Colors[2]);
        if (skin.Kind == 1) return Seen(color * 2.2f);
        Vector3 normal = blend(skin.Normals[0], skin.Normals[1], skin.Normals[2]).Normalized();
        // Shadows are cast from the round surface that the flat triangle stands for, else its edges show in them.
        const RayTargets::Triangle& flat = _scene.Triangles[static_cast<std::size_t>(hit.Triangle)];
        // Of the two faces of a leaf it is chance which one is met.
        if (skin.Kind == 0 && Dot(Cross(flat.AB, flat.AC), ray.Direction) > 0) normal = -normal;
        auto raised = [&](Vector3 corner, Vector3 up) { return at - up * std::min(0.f, Dot(at - corner, up)); };
        const Vector3 round = blend(raised(flat.A, skin.Normals[0]), raised(flat.A + flat.AB, skin.Normals[1]),
                                    raised(flat.A + flat.AC, skin.Normals[2]));
        const Color seen =
            Seen(Lit(round, normal, color, blend(skin.Open[0], skin.Open[1], skin.Open[2]), ray.Direction));
        if (skin.Kind == 0 || depth > 6) return seen;
        const Color behind = Trace({at + ray.Direction * (_size * 0.0005f), ray.Direction}, depth + 1);
        const float rim = 1 - std::abs(Dot(normal, ray.Direction)), own = 0.35f + 0.5f * rim * rim;
        const float alpha = own + behind.a * (1 - own);
        const Color mixed = seen * (own / alpha) + behind * (behind.a * (1 - own) / alpha);
        return mixed.WithAlpha(alpha);
    }

    Color Land(const Ray& ray) const {
        const Color sky{0.80f, 0.85f, 0.84f, 1}, horizon{0.95f, 0.87f, 0.75f, 1};
        if (ray.Direction.y > -0.01f) return horizon + (sky - horizon) * Clamp01(ray.Direction.y * 3);
        const float distance = (ray.Origin.y - _ground) / -ray.Direction.y;
        const Vector3 at = ray.At(distance), lifted = at + Vector3{0, _size * 0.001f, 0};
        float open = 0;
        constexpr int count = 12;
        Dice dice(static_cast<int>(Mix(
            static_cast<std::uint32_t>(std::lround(at.x / _size * 4000) * 7919 + std::lround(at.z / _size * 4000)))));
        for (int i = 0; i < count; ++i) {
            const float flat = std::sqrt((static_cast<float>(i) + dice.Share()) / count), angle = dice.Share() * 2 * Pi;
            const Vector3 way{std::cos(angle) * flat, std::sqrt(1 - flat * flat) + 0.01f, std::sin(angle) * flat};
            open += _targets.Blocked({lifted, way}, _size) ? 0 : 1.f / count;
        }
        const Vector3 sand = Linear(Palette::Get().Find("sand").value_or(Color{0.85f, 0.7f, 0.5f, 1}));
        const Color near = Seen(Lit(at, Vector3::Up(), sand * 0.9f, open, Vector3::Up()));
        const Vector3 off = at - _eye;
        const float haze = Clamp01((off.Length() / _size - 3) / 9);
        return near + (horizon - near) * haze;
    }

    const Photo& _photo;
    Scene _scene;
    RayTargets _targets;
    Vector3 _right, _up, _forward, _sun, _eye;
    Vector2 _middle, _reach;
    float _ground = 0, _size = 1;
};

void AddRim(std::vector<Color>& pixels, int width, int height, float thick) {
    const std::vector<Color> before = pixels;
    const int reach = static_cast<int>(thick) + 1;
    const Color ink = Palette::Get().Find("dark ink").value_or(Color::Black());
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            Color& pixel = pixels[static_cast<std::size_t>(y * width + x)];
            if (pixel.a >= 1) continue;
            float near = 0;
            for (int dy = -reach; dy <= reach; ++dy)
                for (int dx = -reach; dx <= reach; ++dx) {
                    const int u = x + dx, v = y + dy;
                    if (u < 0 || v < 0 || u >= width || v >= height) continue;
                    const float distance = std::sqrt(static_cast<float>(dx * dx + dy * dy));
                    near = std::max(
                        near, before[static_cast<std::size_t>(v * width + u)].a * Clamp01(thick + 0.5f - distance));
                }
            const float rim = near * 0.8f, alpha = pixel.a + rim * (1 - pixel.a);
            if (alpha > 0) pixel = (pixel * (pixel.a / alpha) + ink * (rim * (1 - pixel.a) / alpha)).WithAlpha(alpha);
        }
}

}  // namespace

std::shared_ptr<Texture> Photograph(const Shape& shape, const Photo& photo) {
    const Studio studio(shape, photo);
    const bool all = photo.Right <= photo.Left || photo.Top <= photo.Low;
    const int left = all ? 0 : photo.Left, low = all ? 0 : photo.Low;
    const int width = all ? photo.Width : photo.Right - left, height = all ? photo.Height : photo.Top - low;
    const int n = photo.Samples;
    std::vector<Color> pixels(static_cast<std::size_t>(width) * static_cast<std::size_t>(height));
    auto place = [&](int pixel, int sample, int whole) {  // -1 to 1
        return ((static_cast<float>(sample) + 0.5f) / static_cast<float>(n) + static_cast<float>(pixel)) * 2 /
                   static_cast<float>(whole) -
               1;
    };
    auto rows = [&](int first) {
        for (int y = first; y < height && !workshop::Ending(); y += photo.Threads)
            for (int x = 0; x < width; ++x) {
                Color sum = Color::Clear();  // by alpha, so that clear samples lend no colour
                for (int s = 0; s < n * n; ++s) {
                    const Color sample =
                        studio.At(place(left + x, s % n, photo.Width), place(low + y, s / n, photo.Height));
                    sum = sum + (sample * sample.a).WithAlpha(sample.a);
                }
                const float alpha = sum.a / static_cast<float>(n * n);
                pixels[static_cast<std::size_t>(y * width + x)] =
                    sum.a > 0 ? (sum * (1 / sum.a)).WithAlpha(alpha) : Color::Clear();
            }
    };
    std::vector<std::thread> threads;
    for (int i = 1; i < photo.Threads; ++i) threads.emplace_back(rows, i);
    rows(0);
    for (std::thread& thread : threads) thread.join();
    if (photo.Rim > 0) AddRim(pixels, width, height, photo.Rim);
    std::vector<Color32> bytes(pixels.begin(), pixels.end());
    return std::make_shared<Texture>(width, height, std::move(bytes), Texture::Filter::Mipmaps);
}

}  // namespace engine
