#include "engine/render/TerrainPicture.h"

#include "engine/render/FineGround.h"
#include "engine/render/MeshGpu.h"
#include "engine/render/Noise.h"

#include <atomic>
#include <thread>
#include <utility>

namespace engine {
namespace {

float DistanceTo(const std::vector<Vector2>& path, Vector2 point) {
    float nearest = 1e9f;
    for (std::size_t i = 1; i < path.size(); ++i) {
        const Vector2 way = path[i] - path[i - 1], off = point - path[i - 1];
        const float share = Clamp01((way.x * off.x + way.y * off.y) / std::max(way.x * way.x + way.y * way.y, 1e-4f));
        nearest = std::min(nearest, (off - way * share).Length());
    }
    return nearest;
}

// Each row by itself, on all cores.
template <class Row>
void EachRow(int rows, Row row) {
    std::atomic<int> next = 0;
    std::vector<std::jthread> helpers;
    auto work = [&] {
        for (int i = next++; i < rows; i = next++) row(i);
    };
    for (unsigned i = 1; i < std::clamp(std::thread::hardware_concurrency(), 1u, 8u); ++i) helpers.emplace_back(work);
    work();
}

// --- A patch ---

constexpr int Cells = HeightSamples::PatchCells, Side = Cells + 1;

struct Place {  // of a sample, within its patch
    int x, z;
    Place Middle(Place b) const { return {(x + b.x) / 2, (z + b.z) / 2}; }
    std::size_t Index() const { return static_cast<std::size_t>(z * Side + x); }
};
constexpr Place Halves[2][3] = {{{0, 0}, {Cells, Cells}, {Cells, 0}},  // the right angle comes last
                                {{Cells, Cells}, {0, 0}, {0, Cells}}};

// How far the ground lies from the longest side of a triangle, or of any smaller one within: by that side's middle.
std::vector<float> ErrorsWithin(const HeightSamples& from, int left, int near) {
    auto height = [&](Place p) { return from.At(left + p.x, near + p.z); };
    std::vector<float> errors(Side * Side);
    bool grown = true;
    auto measure = [&](auto&& self, Place a, Place b, Place c) -> void {
        if (std::abs(a.x - c.x) + std::abs(a.z - c.z) > 1) {
            const Place middle = a.Middle(b);
            self(self, c, a, middle);
            self(self, b, c, middle);
            float& error = errors[middle.Index()];
            const float before = error;
            error = std::max(error, std::abs((height(a) + height(b)) / 2 - height(middle)));
            for (const Place inner : {a.Middle(c), b.Middle(c)})
                if (std::abs(a.x - b.x) + std::abs(a.z - b.z) > 2) error = std::max(error, errors[inner.Index()]);
            grown |= error > before;
        }
    };
    // A neighbour's halves count as well, and their neighbours': a side that only one of its two triangles halves would
    // leave a crack.
    while (std::exchange(grown, false))
        for (const auto& [a, b, c] : Halves) measure(measure, a, b, c);
    return errors;
}

Bounds BoundsOfPatch(const HeightSamples& from, int left, int near) {
    float least = from.At(left, near), most = least;
    for (int z = 0; z < Side; ++z)
        for (int x = 0; x < Side; ++x) {
            const float height = from.At(left + x, near + z);
            least = std::min(least, height), most = std::max(most, height);
        }
    const Vector3 origin{from.Origin.x, 0, from.Origin.y};
    const float x0 = static_cast<float>(left) * from.Step, z0 = static_cast<float>(near) * from.Step;
    const float length = Cells * from.Step;
    return Bounds::Between(origin + Vector3{x0, least, z0}, origin + Vector3{x0 + length, most, z0 + length});
}

// --- What lies around it ---

// Corners on a square, once around: the last lies on the first.
struct Ring {
    float Half;
    int Parts;  // of each side
    std::uint32_t First;

    Vector2 Place(int i) const {
        const int side = std::min(i / Parts, 3);
        const float along = Half * (static_cast<float>(i - side * Parts) / static_cast<float>(Parts) * 2 - 1);
        const Vector2 places[] = {{along, -Half}, {Half, along}, {-along, Half}, {-Half, -along}};
        return places[side];
    }
};

using OutskirtPieces = std::array<std::vector<std::uint32_t>, 16>;  // by direction

void Join(const Ring& inner, const Ring& outer, OutskirtPieces& pieces) {
    const int most = inner.Parts * 4, outerMost = outer.Parts * 4;
    for (int i = 0, o = 0; i < most || o < outerMost;) {  // whichever lags behind takes the next step
        const std::uint32_t a = inner.First + static_cast<std::uint32_t>(i),
                            b = outer.First + static_cast<std::uint32_t>(o);
        const bool inside = o == outerMost || (i < most && (i + 1) * outerMost <= (o + 1) * most);
        auto& piece =
            pieces[std::min<std::size_t>(static_cast<std::size_t>(i) * pieces.size() / most, pieces.size() - 1)];
        for (const std::uint32_t corner : {a, inside ? a + 1 : b + 1, b}) piece.push_back(corner);
        ++(inside ? i : o);
    }
}

Bounds Around(const std::vector<Vertex>& vertices, const std::vector<std::uint32_t>& corners) {
    Vector3 least = vertices[corners.front()].Position, greatest = least;
    for (const std::uint32_t corner : corners) {
        const Vector3 at = vertices[corner].Position;
        least = {std::min(least.x, at.x), std::min(least.y, at.y), std::min(least.z, at.z)};
        greatest = {std::max(greatest.x, at.x), std::max(greatest.y, at.y), std::max(greatest.z, at.z)};
    }
    return Bounds::Between(least, greatest);
}

// --- Its colours ---

// A square of samples for a picture of the ground.
struct Heights {
    Rect Area;
    int Side;
    float Step;
    std::vector<float> All;

    Vector2 Place(int column, int row) const {
        return {Area.x + (static_cast<float>(column) + 0.5f) * Step, Area.y + (static_cast<float>(row) + 0.5f) * Step};
    }
    std::size_t Index(int x, int z) const { return static_cast<std::size_t>(z) * Side + x; }
    float At(int x, int z) const { return All[Index(std::clamp(x, 0, Side - 1), std::clamp(z, 0, Side - 1))]; }
};

Heights SoftHeights(const TerrainGround& ground, Rect area, int side) {
    Heights heights{area, side, area.width / static_cast<float>(side), {}};
    heights.All.resize(static_cast<std::size_t>(side) * side);
    EachRow(side, [&](int row) {
        for (int column = 0; column < side; ++column) {
            const auto [x, z] = heights.Place(column, row);
            // As the mesh runs, so that rock ends where it does.
            const bool isWithin = std::max(std::abs(x), std::abs(z)) * 2 <= ground.Recipe.Size;
            heights.All[heights.Index(column, row)] = isWithin ? ground.HeightAt(x, z) : ground.Formed(x, z);
        }
    });
    // Light runs softly over the creases between the samples, else cliffs look like curtains.
    for (const auto& [x, z] : {std::pair(1, 0), std::pair(0, 1)}) {
        std::vector<float> soft(heights.All.size());
        EachRow(side, [&, x = x, z = z](int row) {
            for (int column = 0; column < side; ++column) {
                auto near = [&](int i) { return heights.At(column + i * x, row + i * z); };
                soft[heights.Index(column, row)] = (near(-2) + near(2) + 4 * (near(-1) + near(1)) + 6 * near(0)) / 16;
            }
        });
        heights.All = std::move(soft);
    }
    return heights;
}

// Drifts of dust with ragged edges, streaks that the wind drew, washes where water once ran, dry growth.
struct Paint {
    engine::Color Color;
    float Rock;
};
Paint PaintAt(const TerrainGround& ground, float x, float z, float flat, float step) {
    const TerrainRecipe& recipe = ground.Recipe;
    const unsigned seed = recipe.Seed * 7 + 3;
    auto noise = [&](float length, unsigned kind) { return SmoothNoise(x / length, z / length, seed + kind); };
    const float ragged = noise(11, 1) * 0.5f + noise(4.1f, 4) * 0.28f + noise(1.7f, 5) * 0.16f;
    const float rock = Smooth(0.84f, 0.74f, flat + ragged * 0.06f);
    const float streak = SmoothNoise((x + z * 0.5f) / 7, (z - x * 0.5f) / 55 + ragged * 0.2f, seed + 6);
    const float wash = 1 - Smooth(0.015f, 0.07f, std::abs(noise(85, 7) + ragged * 0.05f));
    Color color = Lerp(recipe.Sand, recipe.Dust, Smooth(0, 0.35f, noise(37, 0) + ragged));
    color = Lerp(color, recipe.Sand * 1.08f, wash * 0.6f);
    color = Lerp(color, recipe.Grass, ground.Growth(x, z) * (1 - wash) * (0.3f + ragged * 0.5f));
    // Scrub is painted where nobody walks: it would be too far off to be strewn there.
    const float scrub = Smooth(0.3f, 0.42f, noise(std::max(6.f, step * 2.6f), 9)) *
                        Smooth(-0.25f, 0.25f, noise(70, 10) + ragged * 0.3f) * (1 - rock) *
                        Smooth(0.2f, 0.28f, Vector2{x, z}.Length() / recipe.Size);
    color = Lerp(color, {0.4f, 0.38f, 0.25f}, scrub * 0.75f);
    float trodden = 0;
    for (const GroundPath& path : recipe.Paths)
        trodden = std::max(trodden, Smooth(path.Width * 0.5f, path.Width * 0.2f,
                                           DistanceTo(path.Points, {x, z}) + ragged * path.Width * 0.35f));
    color = Lerp(color, Lerp(recipe.Sand, {1, 0.95f, 0.85f}, 0.22f), trodden * 0.6f);
    return {color * (1 + noise(90, 3) * 0.09f + streak * 0.06f + noise(2.3f, 8) * 0.05f), rock};
}

}  // namespace

TerrainPicture::TerrainPicture(const TerrainGround& ground) : _ground(ground) {
    const HeightSamples& from = ground.Samples();
    const float length = static_cast<float>(from.Side - 1) * from.Step;
    for (int z = 0; z < from.Side; ++z)
        for (int x = 0; x < from.Side; ++x) {
            const float u = static_cast<float>(x) * from.Step, v = static_cast<float>(z) * from.Step;
            _data.Vertices.push_back({{from.Origin.x + u, from.At(x, z), from.Origin.y + v},
                                      ground.NormalAt(from.Origin.x + u, from.Origin.y + v),
                                      {},
                                      {u / length, v / length}});
        }
    _sunk.resize(_data.Vertices.size());
    for (int z = 0; z < from.Side - 1; z += HeightSamples::PatchCells)
        for (int x = 0; x < from.Side - 1; x += HeightSamples::PatchCells) MakePatch(x, z);
    _material = MakeMaterial({from.Origin.x, from.Origin.y, length, length}, std::clamp(from.Side * 3, 64, 1024));
    _bounds = {{0, (from.Least + from.Most) / 2, 0}, {length, from.Most - from.Least + 2, length}};
    if (ground.Recipe.Outskirts > 0) MakeOutskirts();
    _mesh = std::make_unique<Mesh>(std::move(_data));
    _mesh->LetGo();
    _sunk = std::vector<std::uint32_t>();
}

std::uint32_t TerrainPicture::Sunk(int x, int z) {
    const std::size_t index = static_cast<std::size_t>(z) * _ground.Samples().Side + x;
    if (!_sunk[index]) {
        _sunk[index] = static_cast<std::uint32_t>(_data.Vertices.size());
        Vertex vertex = _data.Vertices[index];
        vertex.Position.y -= _ground.Samples().Step * 2;
        _data.Vertices.push_back(vertex);
    }
    return _sunk[index];
}

// Halves right triangles for as long as the true ground lies too far from them: flat sand takes few, a cliff many.
void TerrainPicture::MakePatch(int left, int near) {
    const HeightSamples& from = _ground.Samples();
    const std::vector<float> errors = ErrorsWithin(from, left, near);
    Patch& patch = _patches.emplace_back();
    patch.Bounds = BoundsOfPatch(from, left, near);

    auto sample = [&](Place p) { return static_cast<std::uint32_t>((near + p.z) * from.Side + left + p.x); };
    auto triangle = [&](std::uint32_t a, std::uint32_t b, std::uint32_t c) {
        for (const std::uint32_t corner : {a, b, c}) _data.Indices.push_back(corner);
    };
    std::vector<std::array<std::uint32_t, 3>> walls;
    auto wall = [&](Place a, Place b) {  // below a side that lies on the patch's border
        const bool outer = (a.x == b.x && a.x % Cells == 0) || (a.z == b.z && a.z % Cells == 0);
        if (!outer) return;
        const std::uint32_t lowA = Sunk(left + a.x, near + a.z), lowB = Sunk(left + b.x, near + b.z);
        walls.push_back({sample(a), lowB, sample(b)});
        walls.push_back({sample(a), lowA, lowB});
    };
    for (std::size_t level = 0; level < Errors.size(); ++level) {
        auto emit = [&](auto&& self, Place a, Place b, Place c) -> void {
            const Place middle = a.Middle(b);
            if (std::abs(a.x - c.x) + std::abs(a.z - c.z) > 1 && errors[middle.Index()] > Errors[level]) {
                self(self, c, a, middle);
                self(self, b, c, middle);
                return;
            }
            triangle(sample(a), sample(b), sample(c));
            wall(a, b), wall(b, c), wall(c, a);
        };
        Range& range = patch.Levels[level];
        range.First = static_cast<std::uint32_t>(_data.Indices.size());
        for (const auto& [a, b, c] : Halves) emit(emit, a, b, c);
        range.Open = static_cast<std::uint32_t>(_data.Indices.size()) - range.First;
        for (const auto& [a, b, c] : std::exchange(walls, {})) triangle(a, b, c);
        range.Count = static_cast<std::uint32_t>(_data.Indices.size()) - range.First;
    }
}

// Ever wider and coarser squares around the ground, down to the horizon. The first one hangs below the ground's border,
// so that no gap shows.
void TerrainPicture::MakeOutskirts() {
    const HeightSamples& from = _ground.Samples();
    const float half = _bounds.Size.x / 2, end = half + _ground.Recipe.Outskirts;
    std::vector<Ring> rings{{half - from.Step, from.Side - 1, 0}, {half, from.Side - 1, 0}};
    for (float step = from.Step * 3; rings.back().Half < end; step *= 1.25f)
        rings.push_back({std::min(rings.back().Half + step, end), std::max(rings.back().Parts / 2, 16), 0});

    float reach = 0;  // cliffs between two corners would have teeth, so a corner's height is that of all around it
    auto height = [&](float x, float z) {
        if (std::max(std::abs(x), std::abs(z)) <= half) return _ground.HeightAt(x, z);
        float sum = _ground.Formed(x, z) * 2;
        for (const auto& [u, v] : {std::pair(-1, 0), std::pair(1, 0), std::pair(0, -1), std::pair(0, 1)})
            sum += _ground.Formed(x + static_cast<float>(u) * reach, z + static_cast<float>(v) * reach);
        return sum / 6;
    };
    for (Ring& ring : rings) {
        ring.First = static_cast<std::uint32_t>(_data.Vertices.size());
        reach = ring.Half / static_cast<float>(ring.Parts);
        for (int i = 0; i <= ring.Parts * 4; ++i) {
            const auto [x, z] = ring.Place(i);
            const Vector3 slope{height(x - 4, z) - height(x + 4, z), 8, height(x, z - 4) - height(x, z + 4)};
            const float sunk = &ring == &rings[0] ? from.Step * 3 : 0;
            _data.Vertices.push_back(
                {{x, height(x, z) - sunk, z}, slope.Normalized(), {}, {(x + end) / (end * 2), (z + end) / (end * 2)}});
        }
    }
    OutskirtPieces pieces;
    for (std::size_t r = 0; r + 1 < rings.size(); ++r) Join(rings[r], rings[r + 1], pieces);
    for (const std::vector<std::uint32_t>& piece : pieces) {
        _outskirts.push_back(
            {Around(_data.Vertices, piece),
             {static_cast<std::uint32_t>(_data.Indices.size()), static_cast<std::uint32_t>(piece.size())}});
        _data.Indices.insert(_data.Indices.end(), piece.begin(), piece.end());
    }
    _outerMaterial = MakeMaterial({-end, -end, end * 2, end * 2}, 512);
    _bounds = _bounds.With({_bounds.Center, {end * 2, _bounds.Size.y, end * 2}});
}

// Two pictures of an area: its colours, with how open it lies to the sky, and half as fine its slopes, with how rocky it
// is.
std::shared_ptr<Material> TerrainPicture::MakeMaterial(Rect area, int side) const {
    const Heights heights = SoftHeights(_ground, area, side);
    auto colors = std::make_shared<Texture>(side, side, Texture::Filter::Mipmaps);
    auto slopes = std::make_shared<Texture>((side + 1) / 2, (side + 1) / 2, Texture::Filter::Mipmaps);
    EachRow(side, [&](int row) {
        for (int column = 0; column < side; ++column) {
            auto at = [&](int x, int z) { return heights.At(column + x, row + z); };
            const Vector3 n = Vector3{at(-1, 0) - at(1, 0), heights.Step * 2, at(0, -1) - at(0, 1)}.Normalized();
            float around = 0;
            for (const int reach : {2, 6, 14})
                around += (at(-reach, 0) + at(reach, 0) + at(0, -reach) + at(0, reach) - 4 * at(0, 0)) /
                          (static_cast<float>(reach) * heights.Step * 4);
            const auto [x, z] = heights.Place(column, row);
            const auto [color, rock] = PaintAt(_ground, x, z, n.y, heights.Step);
            colors->SetPixel(column, row, color.WithAlpha(std::clamp(1 - around * 0.9f, 0.35f, 1.f)));
            if (column % 2 == 0 && row % 2 == 0)
                slopes->SetPixel(column / 2, row / 2, {n.x * 0.5f + 0.5f, n.z * 0.5f + 0.5f, rock, 1});
        }
    });

    colors->LetGo(), slopes->LetGo();
    const TerrainRecipe& recipe = _ground.Recipe;
    auto material = std::make_shared<Material>("Terrain", "Terrain");
    material->SetTexture("_Ground", colors);
    material->SetTexture("_Slopes", slopes);
    material->SetTexture("_Ripples", FineGround(recipe.Floor));
    material->SetFloat("_Contrast", FineContrast(recipe.Floor));
    material->SetColor("_Rock", recipe.Rock);
    material->SetColor("_Strata", recipe.Strata);
    return material;
}

void TerrainPicture::Draw(DrawList& list, const Matrix& place, float pixelError, float baseDistance) {
    const Mesh::Gpu& gpu = _mesh->OnGpu();
    // What throws shadows lies a little below what catches them: a coarser ground would darken the true one.
    _sunkPlace = place;
    if (list.ForShadows) _sunkPlace.m[3][1] -= 1.2f, pixelError = 0.6f * list.PixelsPerMetre;
    DrawItem item;
    item.Shader = &Shader::Get("Terrain");
    item.Array = gpu.Array;
    item.IndexType = gpu.Short ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
    item.Place = &_sunkPlace;
    item.Material = _material.get();
    _material->SetFloat("_BaseDistance", baseDistance);
    for (const Patch& patch : _patches) {
        const Bounds bounds = patch.Bounds.Moved(place);
        if (!list.Sees(bounds)) continue;
        const Vector3 nearest = bounds.ClosestPoint(list.Eye);
        std::size_t level = Errors.size() - 1;
        while (level && list.PixelsOf(Errors[level], nearest) > pixelError) --level;
        const Range& range = patch.Levels[level];
        item.First = range.First, item.Count = list.ForShadows ? range.Open : range.Count;
        item.Distance = DrawList::Ground + Distance(nearest, list.Eye);
        item.Dark = !list.Reached(bounds);
        list.Add(item);
    }
    if (list.ForShadows) return;
    item.Material = _outerMaterial.get();
    item.Distance = DrawList::Ground * 2;
    for (const auto& [around, triangles] : _outskirts) {
        const Bounds bounds = around.Moved(place);
        if (!list.Sees(bounds)) continue;
        item.First = triangles.First, item.Count = triangles.Count;
        item.Dark = !list.Reached(bounds);
        list.Add(item);
    }
}

}  // namespace engine
