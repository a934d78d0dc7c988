#include "engine/render/TerrainDetails.h"

#include "engine/render/MeshGpu.h"
#include "engine/render/Noise.h"
#include "engine/shapes/Noise.h"
#include "engine/shapes/Shape.h"

#include <algorithm>
#include <functional>
#include <map>
#include <set>

namespace engine {
namespace {

// The share of the whole distance from which one shows: the farther away, the fewer. The shader knows it, too.
float Reach(const Matrix& place) {
    const Vector3 at = place.Position();
    const float chance = at.x * 7.3f + at.z * 3.1f;
    return 0.4f + 0.6f * (chance - std::floor(chance));
}

void AddTriangle(MeshData& data, Vector3 a, Vector3 b, Vector3 c, Color color, float open) {
    const Vector3 normal = Cross(b - a, c - a).Normalized();
    for (const Vector3 corner : {a, b, c}) {
        data.Indices.push_back(static_cast<std::uint32_t>(data.Vertices.size()));
        data.Vertices.push_back({corner, normal, color.WithAlpha(open), {}});
    }
}

// A few dry blades, dark at the root. The picture's u tells how far a corner sways.
std::shared_ptr<Mesh> Tuft(Color color, int seed) {
    Dice dice(seed);
    MeshData data;
    const int blades = 5 + seed % 3;
    for (int i = 0; i < blades; ++i) {
        const Quaternion turn =
            Quaternion::Euler(0, (static_cast<float>(i) + dice.Share()) * 360 / static_cast<float>(blades), 0);
        const float height = 0.22f + 0.26f * dice.Share(), lean = 0.05f + 0.2f * dice.Share(),
                    wide = 0.02f + 0.012f * dice.Share();
        const Color tip = color * (0.9f + 0.25f * dice.Share()), root = color * 0.6f;
        const auto base = static_cast<std::uint32_t>(data.Vertices.size());
        const Vector3 up{0, 1, 0};  // lit like the ground that it stands on
        data.Vertices.push_back({turn * Vector3{-wide, -0.03f, 0.03f}, up, root.WithAlpha(0.7f), {}});
        data.Vertices.push_back({turn * Vector3{0, height, 0.03f + lean}, up, tip.WithAlpha(1), {height, 0}});
        data.Vertices.push_back({turn * Vector3{wide, -0.03f, 0.03f}, up, root.WithAlpha(0.7f), {}});
        for (std::uint32_t corner = 0; corner < 3; ++corner) data.Indices.push_back(base + corner);
    }
    return std::make_shared<Mesh>(std::move(data));
}

std::shared_ptr<Mesh> Stone(Color color, int seed) {
    Dice dice(seed);
    MeshData data;
    Vector3 ring[5];
    for (int i = 0; i < 5; ++i)
        ring[i] = Quaternion::Euler(0, (static_cast<float>(i) + dice.Share() * 0.6f) * 72, 0) *
                  Vector3{0, -0.02f, 0.09f + 0.05f * dice.Share()};
    const Vector3 top{0.08f * dice.Swing(), 0.035f + 0.03f * dice.Share(), 0.08f * dice.Swing()};  // a chip, not a tent
    for (int i = 0; i < 5; ++i)
        AddTriangle(data, ring[i], ring[(i + 1) % 5], top, color * (0.85f + 0.3f * dice.Share()), 0.9f);
    return std::make_shared<Mesh>(std::move(data));
}

// Details show from both sides, so a leaf needs no back: of two faces in one place the last one drawn is seen.
std::shared_ptr<Mesh> Leafy(const std::shared_ptr<Mesh>& mesh) {
    if (!mesh) return nullptr;
    const MeshData from = mesh->Read();
    std::set<std::array<std::array<float, 3>, 3>> known;
    std::map<std::uint32_t, std::uint32_t> moved;
    MeshData data;
    for (std::size_t i = from.Indices.size(); i; i -= 3) {
        std::array<std::array<float, 3>, 3> corners;
        for (std::size_t k = 0; k < 3; ++k) {
            const Vector3 at = from.Vertices[from.Indices[i - 3 + k]].Position;
            corners[k] = {at.x, at.y, at.z};
        }
        std::sort(corners.begin(), corners.end());
        if (!known.insert(corners).second) continue;
        for (std::size_t k = 0; k < 3; ++k) {
            const std::uint32_t corner = from.Indices[i - 3 + k];
            const auto [at, isNew] = moved.try_emplace(corner, static_cast<std::uint32_t>(data.Vertices.size()));
            if (isNew) data.Vertices.push_back(from.Vertices[corner]);
            data.Indices.push_back(at->second);
        }
    }
    auto made = std::make_shared<Mesh>(std::move(data), mesh->Name());
    made->SetSimpler(Leafy(mesh->Simpler()));
    return made;
}

std::uint32_t Mixed(int x, int z, unsigned seed) {
    return Mix(static_cast<std::uint32_t>(x) + Mix(static_cast<std::uint32_t>(z) + Mix(seed)));
}

}  // namespace

TerrainDetails::TerrainDetails(const TerrainGround& ground) : _ground(ground) {
    const TerrainRecipe& recipe = ground.Recipe;
    Kind grass{{.Density = recipe.GrassDensity, .Scale = {0.7f, 1.4f}, .Slope = {0, 24}, .Clumps = 1}, {}};
    for (int seed = 1; seed <= 3; ++seed) grass.Meshes.push_back(Tuft(recipe.Grass, seed));
    Kind stones{{.Density = recipe.StoneDensity * 1.6f,
                 .Scale = {0.4f, 1.9f},
                 .Slope = {0, 50},
                 .Clumps = 0.6f,
                 .Upright = false},
                {}};
    for (int seed = 1; seed <= 3; ++seed) stones.Meshes.push_back(Stone(Lerp(recipe.Rock, recipe.Dust, 0.4f), seed));
    _kinds = {std::move(grass), std::move(stones)};
    for (const GroundRule& rule : recipe.Strewn)
        if (!rule.Objects)
            if (const auto shape = engine::Shape::Get(rule.Shape); shape->Body().Near)
                _kinds.push_back({rule, {Leafy(shape->Body().Near)}});
    for (const Kind& kind : _kinds)
        for (const auto& mesh : kind.Meshes) _meshes.push_back(mesh.get());
}

void TerrainDetails::Strew(const TerrainGround& ground, const GroundRule& rule, unsigned seed, Rect area,
                           std::vector<Standing>& to) {
    Dice dice(static_cast<int>(seed));
    const float expected = rule.Density * area.width * area.height;
    const int count = static_cast<int>(expected + dice.Share());
    for (int i = 0; i < count; ++i) {
        const float x = area.x + dice.Share() * area.width, z = area.y + dice.Share() * area.height;
        const float turn = dice.Share() * 360, size = dice.Share(), chance = dice.Share();
        if (chance > 1 - rule.Clumps + rule.Clumps * ground.Growth(x, z)) continue;
        const float height = ground.HeightAt(x, z);
        const Vector3 normal = ground.NormalAt(x, z);
        const float slope = Angle(normal, Vector3::Up());
        if (slope < rule.Slope.x || slope > rule.Slope.y || height < rule.Height.x || height > rule.Height.y) continue;
        const bool isPebble = rule.Shape.empty() && !rule.Upright && size < 0.7f;
        bool allowed = true;
        for (const GroundSpot& spot : ground.Recipe.Spots) {
            const float distance = Distance({x, z}, spot.At);
            if (rule.Spot == spot.Name)
                allowed &= distance >= rule.Distance.x && distance <= rule.Distance.y;
            else
                allowed &= distance > spot.Radius || isPebble;  // else levelled places stay free
        }
        if (!allowed) continue;
        Quaternion stands = Quaternion::Euler(0, turn, 0);
        if (!rule.Upright) stands = Quaternion::FromTo(Vector3::Up(), normal) * stands;
        to.push_back({&rule, {x, height, z}, stands, rule.Scale.x + (rule.Scale.y - rule.Scale.x) * size * size});
    }
}

const TerrainDetails::Patch& TerrainDetails::PatchAt(int x, int z) {
    const auto [found, fresh] =
        _patches.try_emplace(static_cast<std::int64_t>(x) << 32 | static_cast<std::uint32_t>(z));
    Patch& patch = found->second;
    if (!fresh) return patch;
    const Rect area{static_cast<float>(x) * Square, static_cast<float>(z) * Square, Square, Square};
    patch.Places.resize(_meshes.size());
    std::vector<Standing> standing;
    std::size_t first = 0;
    for (std::size_t kind = 0; kind < _kinds.size(); ++kind) {
        standing.clear();
        Strew(_ground, _kinds[kind].Rule, Mixed(x, z, _ground.Recipe.Seed + static_cast<unsigned>(kind) * 977), area,
              standing);
        for (std::size_t i = 0; i < standing.size(); ++i) {
            const Standing& s = standing[i];
            patch.Places[first + i % _kinds[kind].Meshes.size()].push_back(
                Matrix::Place(s.At, s.Turn, Vector3::One() * s.Scale));
            const Bounds one{s.At, Vector3::One() * 2};
            patch.Around = patch.Around.Size == Vector3{} ? one : patch.Around.With(one);
        }
        first += _kinds[kind].Meshes.size();
    }
    for (auto& places : patch.Places) std::ranges::sort(places, std::greater(), Reach);
    return patch;
}

void TerrainDetails::Draw(DrawList& list, const Matrix& place, float distance, float density, float waving) {
    if (list.ForShadows || list.Orthographic || distance <= 0 || density <= 0) return;
    if (_patches.size() > 4000) _patches.clear();
    _material.SetFloat("_Distance", distance);
    _material.SetFloat("_Waving", waving);
    // The ground never turns nor grows, so its own space is the world's, moved.
    const Vector3 offset = place.Position(), eye = list.Eye - offset;
    const int reach = static_cast<int>(distance / Square) + 1;
    const int midX = static_cast<int>(std::floor(eye.x / Square)), midZ = static_cast<int>(std::floor(eye.z / Square));
    const float half = static_cast<float>(_ground.Samples().Side - 1) * _ground.Samples().Step / 2;
    for (int z = midZ - reach; z <= midZ + reach; ++z)
        for (int x = midX - reach; x <= midX + reach; ++x) {
            const Vector2 middle{(static_cast<float>(x) + 0.5f) * Square, (static_cast<float>(z) + 0.5f) * Square};
            if (Distance(middle, eye.xz()) > distance + Square * 0.7f ||
                std::max(std::abs(middle.x), std::abs(middle.y)) > half)
                continue;
            const Patch& patch = PatchAt(x, z);
            if (patch.Around.Size == Vector3{} || !list.Sees({patch.Around.Center + offset, patch.Around.Size}))
                continue;
            const bool dark = !list.Reached({patch.Around.Center + offset, patch.Around.Size});
            const float far = Distance(patch.Around.ClosestPoint(eye), eye);
            for (std::size_t i = 0; i < _meshes.size(); ++i) {
                const auto& places = patch.Places[i];
                const auto most =
                    static_cast<std::ptrdiff_t>(static_cast<float>(places.size()) * Clamp01(density) + 0.5f);
                const auto count = static_cast<std::uint32_t>(
                    std::partition_point(places.begin(), places.begin() + most,
                                         [&](const Matrix& at) { return Reach(at) * distance > far; }) -
                    places.begin());
                if (!count) continue;
                const Mesh& mesh = list.Enough(
                    *_meshes[i], list.PixelsOf(_meshes[i]->GetBounds().Size.Length(), patch.Around.Center + offset));
                const Mesh::Gpu& gpu = mesh.OnGpu();
                DrawItem item;
                item.Shader = &Shader::Get("Details");
                item.Material = &_material;
                item.Array = gpu.Array;
                item.IndexType = gpu.Short ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
                item.Count = mesh.Corners();
                item.Place = places.data();
                item.Places = count;
                item.Dark = dark;
                list.Add(item);
            }
        }
}

}  // namespace engine
