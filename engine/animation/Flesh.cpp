/*
 * Turns a skeleton's text into parts made of simple solids, and such a part into a skinned mesh.
 * FleshReader fills a FleshPart, mirroring what belongs to one side; Grow then has Skin lay a
 * surface round the blended solids, Tailor cut it at the hems and HemSewer give the cut edges
 * thickness. Tailor changes Skin's corners and triangles in place, while Skin's distance field
 * stays whole and still serves for normals, light and hems. So cutting must come before the
 * corners are numbered, and sewing after.
 */
#include "engine/animation/Flesh.h"

#include "engine/shapes/Palette.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <set>

namespace engine {
namespace {

// The distance from a point to a solid's surface, negative inside.
float To(const FleshSolid& solid, Vector3 point) {
    // The plain shape is a rod with round ends, its radius running from Radius[0] at From to
    // Radius[1] at To. Ring and Squash lead to other shapes below.
    Vector3 from = solid.From, to = solid.To;
    float shrink = 1;
    if (solid.Squash != Vector3::One() || solid.Ring > 0) {
        // Measured in a space where the solid is round; the least axis keeps the distance from being too long.
        const Vector3 s = solid.Squash;
        // From becomes the origin, the turn is undone and each axis is divided by its squash, so
        // no axis of Squash may be 0.
        auto straight = [&](Vector3 p) {
            const Vector3 local = solid.Turn.Inverse() * (p - solid.From);
            return Vector3{local.x / s.x, local.y / s.y, local.z / s.z};
        };
        point = straight(point), to = straight(to), from = {};
        shrink = std::min({s.x, s.y, s.z});
        // A ring lies flat in its own x and z, and To plays no part: with Ring 0.1 and Radius[0]
        // 0.02, a point 0.15 from the middle in that plane is 0.03 away.
        if (solid.Ring > 0)
            return (Vector2(Vector2(point.x, point.z).Length() - solid.Ring, point.y).Length() - solid.Radius[0]) *
                   shrink;
        if (from == to) {  // an ellipsoid: first order of the true distance
            const float r = solid.Radius[0], length = point.Length();
            const Vector3 slope{point.x / s.x, point.y / s.y, point.z / s.z};
            const float steep = slope.Length();
            // The error in radius divided by how steeply it changes: with a radius of 1 and x
            // squashed by 2, the point x = 3 gives 0.5 * 1.5 / 0.75 = 1, which is exact on an
            // axis. At the very middle the slope vanishes, hence the other branch.
            return steep > 1e-6f ? (length - r) * length / steep : -r * shrink;
        }
    }
    const Vector3 along = to - from;
    const float length = along.SqrLength();
    // A solid whose ends meet has no direction; share 0 makes it a ball of Radius[0].
    const float share = length > 1e-10f ? Clamp01(Dot(point - from, along) / length) : 0;
    // With radii 0.1 and 0.2 on a rod 1 long, a point 0.5 beside its middle meets a radius of 0.15
    // and is 0.35 away.
    return ((point - from - along * share).Length() - (solid.Radius[0] + (solid.Radius[1] - solid.Radius[0]) * share)) *
           shrink;
}

// Rounds the crease where two solids meet. Values at least blend apart give the plain minimum;
// equal ones go lowest, by a quarter of blend: 0 and 0 with 0.02 give -0.005.
float SmoothMin(float a, float b, float blend) {
    if (blend <= 0) return std::min(a, b);
    const float h = std::max(blend - std::abs(a - b), 0.f) / blend;
    return std::min(a, b) - h * h * blend * 0.25f;
}

// One corner for each cell that the surface crosses, joined across the edges it crosses; then evened out and laid on
// the surface. Each block of cells asks only the solids that matter there.
class Skin {
public:
    Skin(const FleshPart& part, float cell) : _part(part), _cell(cell) {
        const Bounds reach = Reach();
        // Free space of 1.5 cells on each side keeps the surface off the border, where Join would
        // lack neighbours.
        _origin = reach.Min() - Vector3::One() * (1.5f * cell);
        // Counted in blocks: a metre in cells of 0.05 is 5 blocks, the margins add 0.75, and
        // rounding up gives 6. That makes 24 cells and 25 grid points along the axis.
        const Vector3 size = reach.Size / (cell * Across) + Vector3::One() * (3.f / Across);
        for (int i = 0; i < 3; ++i) _blocks[i] = static_cast<int>(i == 0 ? size.x : i == 1 ? size.y : size.z) + 1;
        const std::size_t blocks = static_cast<std::size_t>(_blocks[0]) * _blocks[1] * _blocks[2];
        _solids.resize(blocks);
        for (int i = 0; i < 3; ++i) _size[i] = _blocks[i] * Across + 1;
        // Distances are worked out when first asked for, as most of the grid may lie far from the
        // surface.
        _values.assign(static_cast<std::size_t>(_size[0]) * _size[1] * _size[2], Unknown);
        _corners.assign(_values.size(), -1);

        // Half the diagonal of a block is about 0.87 of its edge; the 1.5 cells more cover points
        // a little outside it.
        const float radius = cell * (Across * 0.87f + 1.5f);
        std::vector<std::array<int, 3>> near;
        for (int z = 0; z < _blocks[2]; ++z)
            for (int y = 0; y < _blocks[1]; ++y)
                for (int x = 0; x < _blocks[0]; ++x)
                    if (Gather(At(x + 0.5f, y + 0.5f, z + 0.5f, Across), radius, _solids[Block(x, y, z)]))
                        near.push_back({x * Across, y * Across, z * Across});
        // Starts only when all blocks have their solids, because the upper grid points of a block
        // already belong to the next one.
        for (const auto& [x, y, z] : near)
            for (int k = z; k < z + Across; ++k)
                for (int j = y; j < y + Across; ++j)
                    for (int i = x; i < x + Across; ++i) Cell(i, j, k);
        // A square takes its corners from four cells, so joining waits until the crossed cells
        // have theirs.
        for (const auto& cell : _crossed) Join(cell[0], cell[1], cell[2]);
        Even();
    }

    // Points outside the grid ask the nearest block. Far from the surface the answer is rough,
    // since a block knows only the solids near it.
    float Distance(Vector3 point) const {
        const Vector3 cell = (point - _origin) / (_cell * Across);
        auto in = [](float at, int count) { return std::clamp(static_cast<int>(at), 0, count - 1); };
        return Distance(point, _solids[Block(in(cell.x, _blocks[0]), in(cell.y, _blocks[1]), in(cell.z, _blocks[2]))]);
    }
    // Points outwards, where the distance grows. Only the direction counts, so the differences are
    // not divided by the step.
    Vector3 Slope(Vector3 point) const {
        const float step = _cell * 0.1f;
        const Vector3 x{step, 0, 0}, y{0, step, 0}, z{0, 0, step};
        return Vector3{Distance(point + x) - Distance(point - x), Distance(point + y) - Distance(point - y),
                       Distance(point + z) - Distance(point - z)}
            .Normalized();
    }

    std::vector<Vector3> Corners;
    std::vector<std::uint32_t> Triangles;

private:
    using Solids = std::vector<const FleshSolid*>;
    static constexpr int Across = 4;  // cells of a block
    static constexpr float Unknown = 1e9f;

    // The order of the solids matters: a cut takes from what came before it, and a later addition
    // can fill the hole again. Without blend, -0.05 inside the body and -0.02 inside a cut give
    // 0.02, so the point is outside. Paint would count as a cut here; Gather keeps it out of the
    // lists.
    float Distance(Vector3 point, const Solids& solids) const {
        float distance = 1e3f;
        for (const FleshSolid* solid : solids) {
            const float to = To(*solid, point);
            if (solid->Is == FleshSolid::Add)
                distance = SmoothMin(distance, to, solid->Blend);
            else
                distance = -SmoothMin(-distance, to, solid->Blend);
        }
        // An edge works on its own side of the body only; one in the middle, with At.x 0, works on
        // both.
        for (const FleshPart::Edge& edge : _part.Edges)
            if (edge.At.x * point.x >= 0) distance = std::max(distance, Dot(point - edge.At, edge.Normal));
        return distance;
    }
    // Whether the surface may come so near.
    bool Gather(Vector3 middle, float radius, Solids& solids) const {
        // Within the radius, the nearest solid may get farther by one radius and another nearer by
        // one, so whatever lies within two radii and its blend may still shape the surface. Solids
        // are added in the part's order, on which Distance depends.
        float nearest = 1e3f;
        for (const FleshSolid& solid : _part.Solids)
            if (solid.Is == FleshSolid::Add) nearest = std::min(nearest, To(solid, middle));
        for (const FleshSolid& solid : _part.Solids)
            if (solid.Is != FleshSolid::Paint && To(solid, middle) < std::max(nearest, 0.f) + 2 * radius + solid.Blend)
                solids.push_back(&solid);
        // The margin leaves room for distances that are only estimates, such as those of squashed
        // solids.
        return std::abs(Distance(middle, solids)) < radius * 1.3f + 0.005f;
    }
    Bounds Reach() const {
        // Only added solids count, as cuts and paint cannot make the part bigger.
        Vector3 least = Vector3::One() * 1e3f, most = least * -1;
        for (const FleshSolid& solid : _part.Solids) {
            if (solid.Is != FleshSolid::Add) continue;
            const float wide = std::max({solid.Squash.x, solid.Squash.y, solid.Squash.z, 1.f});
            for (const auto& [end, radius] :
                 {std::pair(solid.From, solid.Radius[0]), std::pair(solid.To, solid.Radius[1])})
                for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z}) {
                    // One blend swells the surface by up to a quarter of its width, as SmoothMin
                    // shows. The widest squash is taken for all axes, since the solid may be
                    // turned.
                    const float reach = (radius + solid.Ring) * wide + solid.Blend * 0.25f;
                    least.*axis = std::min(least.*axis, end.*axis - reach);
                    most.*axis = std::max(most.*axis, end.*axis + reach);
                }
        }
        return Bounds::Between(least, most);
    }

    Vector3 At(float x, float y, float z, float scale = 1) const {
        return _origin + Vector3{x, y, z} * (_cell * scale);
    }
    std::size_t Block(int x, int y, int z) const {
        return (static_cast<std::size_t>(z) * _blocks[1] + y) * _blocks[0] + x;
    }
    std::size_t Index(int x, int y, int z) const { return (static_cast<std::size_t>(z) * _size[1] + y) * _size[0] + x; }
    // Neighbouring cells share grid points, so each distance is kept after the first call.
    float Value(int x, int y, int z) {
        float& value = _values[Index(x, y, z)];
        if (value == Unknown) value = Distance(At(x, y, z));
        return value;
    }
    void Cell(int x, int y, int z) {
        float value[8];
        int inside = 0;
        for (int i = 0; i < 8; ++i) {
            // The bits of i choose the cell's corner: 1 for x, 2 for y, 4 for z.
            value[i] = Value(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2));
            inside += value[i] < 0;
        }
        if (inside == 0 || inside == 8) return;
        Vector3 sum;
        float crossings = 0;
        for (int a = 0; a < 8; ++a)
            for (const int bit : {1, 2, 4}) {
                // If the bit is set already, b equals a; so each of the twelve edges is looked at
                // once, from its lower end.
                const int b = a | bit;
                if (a == b || (value[a] < 0) == (value[b] < 0)) continue;
                auto corner = [](int i) { return Vector3(i & 1, i >> 1 & 1, i >> 2); };
                // The zero between the two distances: -0.01 and 0.03 put it a quarter of the way
                // along.
                sum += Lerp(corner(a), corner(b), value[a] / (value[a] - value[b]));
                ++crossings;
            }
        // Some corners are inside and some outside here, so at least one edge was crossed and
        // crossings is not 0.
        const Vector3 place = sum / crossings;
        _corners[Index(x, y, z)] = static_cast<int>(Corners.size());
        _crossed.push_back({x, y, z});
        Corners.push_back(At(x + place.x, y + place.y, z + place.z));
    }
    // Looks only at the three edges that leave the cell's lowest grid point. The others belong to
    // neighbouring cells, so no square is made twice.
    void Join(int x, int y, int z) {
        const int cell[3] = {x, y, z};
        const bool inside = Value(x, y, z) < 0;
        for (int axis = 0; axis < 3; ++axis) {
            int next[3] = {x, y, z};
            ++next[axis];
            if ((Value(next[0], next[1], next[2]) < 0) == inside) continue;
            const int u = (axis + 1) % 3, v = (axis + 2) % 3;
            int corners[4], found = 0;
            for (const auto& [du, dv] : {std::pair(0, 0), std::pair(1, 0), std::pair(1, 1), std::pair(0, 1)}) {
                int at[3] = {cell[0], cell[1], cell[2]};
                at[u] -= du, at[v] -= dv;
                // The four cells round the edge are this one and those a step back along u, v or
                // both. If one has no corner, the square is left out.
                if (at[u] >= 0 && at[v] >= 0 && _corners[Index(at[0], at[1], at[2])] >= 0)
                    corners[found++] = _corners[Index(at[0], at[1], at[2])];
            }
            if (found != 4) continue;
            // Whether the edge leads out of the body or into it decides the winding, so that all
            // triangles face alike.
            if (!inside) std::swap(corners[1], corners[3]);
            // The shorter diagonal bends less.
            const int first = engine::Distance(Corners[corners[0]], Corners[corners[2]]) >
                              engine::Distance(Corners[corners[1]], Corners[corners[3]]);
            // With first at 1 the corners are counted from the next one on, and the cut runs from
            // 1 to 3 instead of from 0 to 2.
            for (const int i : {0, 1, 2, 0, 2, 3}) Triangles.push_back(corners[(i + first) % 4]);
        }
    }
    // Each round moves a corner halfway to the mean of its neighbours, which also shrinks the
    // shape, and then back onto the surface. The sums are complete before any corner moves, so the
    // order of corners does not matter to the means.
    void Even() {
        std::vector<Vector3> sums(Corners.size());
        std::vector<float> counts(Corners.size());
        for (int round = 0; round < 3; ++round) {
            std::fill(sums.begin(), sums.end(), Vector3{});
            std::fill(counts.begin(), counts.end(), 0.f);
            for (std::size_t i = 0; i < Triangles.size(); i += 3)
                for (int k = 0; k < 3; ++k) {
                    const auto a = Triangles[i + k], b = Triangles[i + (k + 1) % 3];
                    sums[a] += Corners[b], ++counts[a];
                    sums[b] += Corners[a], ++counts[b];
                }
            for (std::size_t i = 0; i < Corners.size(); ++i) {
                Vector3& place = Corners[i];
                if (counts[i] > 0) place += (sums[i] / counts[i] - place) * 0.5f;
                // No step is longer than a cell, so a poor distance cannot throw a corner far off.
                const float off = std::clamp(Distance(place), -_cell, _cell);
                place -= Slope(place) * off;
            }
        }
    }

    // Held by reference, as the blocks point into its solids: the part must outlive the skin and
    // stay unchanged.
    const FleshPart& _part;
    float _cell;
    Vector3 _origin;
    int _blocks[3], _size[3];
    std::vector<Solids> _solids;  // by block
    std::vector<float> _values;
    // By the lowest grid point of a cell: its index in Corners, or -1 where the surface does not
    // pass.
    std::vector<int> _corners;
    std::vector<std::array<int, 3>> _crossed;
};

// How far a point is beyond a hem.
float Beyond(const FleshPart::Hem& hem, Vector3 point) {
    // Above 0 is cut away: what lies inside a round hem, or past the plane of a flat one. A flat
    // hem leaves the other side of the body alone, hence the -1.
    if (hem.Round) return -To(hem.Solid, point);
    return hem.Plane.At.x * point.x >= 0 ? Dot(point - hem.Plane.At, hem.Plane.Normal) : -1;
}

// Cuts a skin along its hems, and turns their rims inwards.
class Tailor {
public:
    explicit Tailor(Skin& skin) : _corners(skin.Corners), _triangles(skin.Triangles) {}

    // Clips each triangle to where beyond is 0 or less. Corners cut off stay in the list without a
    // triangle, so that the indices of the others hold.
    void Cut(const FleshPart::Hem& hem) {
        std::vector<float> beyond;
        for (const Vector3 corner : _corners) beyond.push_back(Beyond(hem, corner));
        std::map<std::pair<std::uint32_t, std::uint32_t>, std::uint32_t> cuts;
        auto cut = [&](std::uint32_t a, std::uint32_t b) {
            // The key is the same in either direction, so two triangles that share an edge share
            // the new corner too and no gap opens.
            const auto [place, fresh] =
                cuts.try_emplace(std::minmax(a, b), static_cast<std::uint32_t>(_corners.size()));
            if (fresh) {
                // One end is above 0 and the other is not, so the divisor cannot be 0. Ends at
                // -0.02 and 0.02 put the corner in the middle.
                _corners.push_back(Lerp(_corners[a], _corners[b], beyond[a] / (beyond[a] - beyond[b])));
                // Keeps the list in step with the corners; the 0 counts as kept.
                beyond.push_back(0);
            }
            return place->second;
        };
        std::vector<std::uint32_t> kept;
        for (std::size_t i = 0; i < _triangles.size(); i += 3) {
            // Room for four: a triangle that loses one corner keeps two and gains two. One that
            // loses two keeps three corners in all.
            std::uint32_t polygon[4];
            int corners = 0;
            for (int k = 0; k < 3; ++k) {
                const std::uint32_t a = _triangles[i + k], b = _triangles[i + (k + 1) % 3];
                if (beyond[a] <= 0) polygon[corners++] = a;
                if ((beyond[a] <= 0) != (beyond[b] <= 0)) polygon[corners++] = cut(a, b);
            }
            // A fan from the first corner, giving two triangles for four corners and none for an
            // empty polygon.
            for (int k = 2; k < corners; ++k) kept.insert(kept.end(), {polygon[0], polygon[k - 1], polygon[k]});
        }
        _triangles = std::move(kept);
    }

    // The open edges, in the direction of their triangles.
    std::vector<std::pair<std::uint32_t, std::uint32_t>> Rims() const {
        // Neighbours run along a shared edge in opposite directions and so cancel out; what is
        // left has a triangle on one side only.
        std::set<std::pair<std::uint32_t, std::uint32_t>> open;
        for (std::size_t i = 0; i < _triangles.size(); ++i) {
            const std::uint32_t a = _triangles[i], b = _triangles[i % 3 == 2 ? i - 2 : i + 1];
            if (!open.erase({b, a})) open.insert({a, b});
        }
        return {open.begin(), open.end()};
    }

private:
    std::vector<Vector3>& _corners;
    std::vector<std::uint32_t>& _triangles;
};

// Each bone pulls by how near its closest solid is, compared with the nearest of all. With a
// Softness of 0.04, a bone 0.02 farther off pulls 0.25 against 1, which makes shares of 51 and
// 204.
BoneWeights PullsAt(const FleshPart& part, Vector3 point) {
    float nearest = 1e3f;
    std::vector<std::pair<float, int>> pulls;  // by bone
    for (const FleshSolid& solid : part.Solids) {
        if (solid.Is != FleshSolid::Add) continue;
        const float distance = To(solid, point);
        nearest = std::min(nearest, distance);
        const auto known = std::find_if(pulls.begin(), pulls.end(), [&](auto& p) { return p.second == solid.Bone; });
        if (known == pulls.end())
            pulls.emplace_back(distance, solid.Bone);
        else
            known->first = std::min(known->first, distance);
    }
    for (auto& pull : pulls) {
        const float near = std::max(0.f, 1 - (pull.first - nearest) / part.Softness);
        pull.first = near * near;
    }
    std::sort(pulls.begin(), pulls.end(), [](auto& a, auto& b) { return a.first > b.first; });
    // Sorted by strength, so the weakest are dropped. The nearest bone pulls with 1, so the sum
    // cannot be 0 while there is a bone at all.
    if (pulls.size() > 4) pulls.resize(4);
    float sum = 0;
    for (auto& pull : pulls) sum += pull.first;
    BoneWeights weights;
    int left = 255;
    // Runs from the weakest to the strongest, which takes whatever rounding leaves, so the shares
    // add up to exactly 255.
    for (std::size_t i = pulls.size(); i-- > 0;) {
        const int share = i == 0 ? left : static_cast<int>(pulls[i].first / sum * 255 + 0.5f);
        // Held in one byte, so bone indices must stay below 256.
        weights.Bones[i] = static_cast<std::uint8_t>(pulls[i].second);
        weights.Shares[i] = static_cast<std::uint8_t>(std::min(share, left));
        left -= weights.Shares[i];
    }
    return weights;
}

// The nearest added solid gives the ground colour, and the paints go over it in their order.
Color TintAt(const FleshPart& part, Vector3 point) {
    float nearest = 1e3f;
    Color tint;
    for (const FleshSolid& solid : part.Solids) {
        const float distance = To(solid, point);
        if (solid.Is == FleshSolid::Add && distance < nearest) nearest = distance, tint = solid.Tint;
    }
    for (const FleshSolid& solid : part.Solids)
        if (solid.Is == FleshSolid::Paint)
            tint = Lerp(tint, solid.Tint, 0.5f - To(solid, point) / std::max(solid.Blend, 1e-4f));
    return tint;
}

// The cloth's thickness along the open edges of a mesh, and a strip of its inside.
class HemSewer {
public:
    // Needs a part with at least one hem, as AwayFrom starts from the first.
    HemSewer(const FleshPart& part, const Skin& skin, MeshData& mesh) : _part(part), _skin(skin), _mesh(mesh) {}

    // Of a rim's four corners, 0 and 1 span the thickness and 2 and 3 the strip inside. The
    // triangles start from b to a, against the direction of the skin's own edge, so they face on
    // from it.
    void Sew(std::uint32_t from, std::uint32_t to) {
        const std::uint32_t a = Rim(from), b = Rim(to);
        for (const std::uint32_t strip : {0u, 2u})
            for (const std::uint32_t corner :
                 {b + strip, a + strip, a + strip + 1, b + strip, a + strip + 1, b + strip + 1})
                _mesh.Indices.push_back(corner);
    }

private:
    // Four corners below one on the edge: the first of them.
    std::uint32_t Rim(std::uint32_t corner) {
        constexpr float thick = 0.008f, deep = 0.03f;
        // Edges that meet in a corner share its rim, so the seam stays closed.
        const auto [place, fresh] = _rims.try_emplace(corner, static_cast<std::uint32_t>(_mesh.Vertices.size()));
        if (!fresh) return place->second;
        // Copies, not references, because add makes both vectors grow.
        const Vertex outside = _mesh.Vertices[corner];
        const BoneWeights weights = _mesh.Weights[corner];
        auto add = [&](Vector3 at, Vector3 normal, float light) {
            Color tint = Color(outside.Color) * light;
            tint.a = Color(outside.Color).a * light;
            _mesh.Vertices.push_back({at, normal, tint, {}});
            // The same weights as the corner on the edge, so the rim bends with the cloth.
            _mesh.Weights.push_back(weights);
        };
        const Vector3 away = AwayFrom(outside.Position), inside = outside.Position - outside.Normal * thick;
        add(outside.Position, away, 0.95f);
        add(inside, away, 0.85f);
        // In the same place as the one before but with another normal, which keeps the fold sharp.
        add(inside, outside.Normal * -1, 0.7f);
        Vector3 behind = inside - away * deep;  // along the cloth, however it bends
        // Brings the point to a depth of thick below the surface: one only 0.003 deep goes 0.005
        // farther in.
        behind -= _skin.Slope(behind) * (_skin.Distance(behind) + thick);
        add(behind, outside.Normal * -1, 0.4f);
        return place->second;
    }
    // Out of the cloth, across the hem that is nearest.
    Vector3 AwayFrom(Vector3 point) const {
        const FleshPart::Hem* hem = &_part.Hems.front();
        for (const FleshPart::Hem& each : _part.Hems)
            if (std::abs(Beyond(each, point)) < std::abs(Beyond(*hem, point))) hem = &each;
        if (!hem->Round) return hem->Plane.Normal;
        constexpr float step = 1e-3f;
        // Beyond has no normal for a round hem, so its direction comes from differences on both
        // sides of the point.
        auto along = [&](Vector3 by) { return Beyond(*hem, point + by) - Beyond(*hem, point - by); };
        return Vector3{along({step, 0, 0}), along({0, step, 0}), along({0, 0, step})}.Normalized();
    }

    const FleshPart& _part;
    const Skin& _skin;
    MeshData& _mesh;
    std::map<std::uint32_t, std::uint32_t> _rims;
};

// Reads the parts of a kind's text. What is told for one side grows on the other too.
class FleshReader {
public:
    explicit FleshReader(const Skeleton& skeleton) : _skeleton(skeleton) {}

    // The colour and blend are set first, since the solids fall back on them. Parts named in
    // "over" must stand earlier in the text; other names add nothing.
    FleshPart Read(const std::string& name, const Recipe& text, const std::vector<FleshPart>& before) {
        FleshPart part;
        part.Name = name;
        part.Hidden = text["hidden"].Bool();
        part.Cell = text["cell"].Float(part.Cell);
        part.Softness = text["soft"].Float(part.Softness);
        _color = Tint(text["colour"], {});
        _blend = text["blend"].Float(0.02f);
        // Clothes lie over what others have grown.
        const float thick = text["thick"].Float(0.012f);
        for (const std::string& below : text["over"].Texts())
            for (const FleshPart& worn : before)
                if (worn.Name == below)
                    for (FleshSolid solid : worn.Solids) {
                        if (solid.Is == FleshSolid::Paint) continue;
                        // A radius of 0.05 grows to 0.062 with the usual thickness. These copies
                        // come before the part's own solids, whose cuts therefore work on them.
                        solid.Radius[0] += thick, solid.Radius[1] += thick;
                        solid.Tint = _color;
                        part.Solids.push_back(solid);
                    }
        for (std::size_t i = 0; i < text["solids"].Size(); ++i)
            EachSolid(text["solids"][i], [&](const FleshSolid& solid) { part.Solids.push_back(solid); });
        for (std::size_t i = 0; i < text["edges"].Size(); ++i)
            EachEdge(text["edges"][i], [&](const FleshPart::Edge& edge) { part.Edges.push_back(edge); });
        for (std::size_t i = 0; i < text["hems"].Size(); ++i) {
            const Recipe& each = text["hems"][i];
            // A hem that names a bone is a solid that bites a piece out; any other is a flat edge.
            if (each["bone"])
                EachSolid(each, [&](const FleshSolid& solid) { part.Hems.push_back({{}, true, solid}); });
            else
                EachEdge(each, [&](const FleshPart::Edge& edge) { part.Hems.push_back({edge, false, {}}); });
        }
        return part;
    }

private:
    // Calls use once, and again mirrored if the bone has an other side or the text says "twice".
    template <class Use>
    void EachSolid(const Recipe& text, Use use) const {
        for (const bool mirrored : {false, true}) {
            std::string bone = text["bone"].String();
            const bool sided = !OtherSide(bone).empty();
            if (mirrored && !sided && !text["twice"].Bool()) continue;
            if (mirrored && sided) bone = OtherSide(bone);
            FleshSolid solid;
            // An unknown bone falls back to the first one, so that the index stays valid.
            solid.Bone = std::max(0, _skeleton.Find(bone));
            const std::string does = text["is"].String();
            solid.Is = does == "cut" ? FleshSolid::Cut : does == "paint" ? FleshSolid::Paint : FleshSolid::Add;
            const Vector3 off = text["at"].Vector();
            solid.From = text["from"] ? Place(text["from"], mirrored)
                                      : _skeleton.Bones()[solid.Bone].At + (mirrored ? MirrorPlace(off) : off);
            // Without "to" both ends meet, which To takes for a ball or, when squashed, an
            // ellipsoid.
            solid.To = text["to"] ? Place(text["to"], mirrored) : solid.From;
            const Vector2 radius = text["radius"].Pair({0.05f, 0.05f});
            solid.Radius[0] = radius.x, solid.Radius[1] = radius.y;
            solid.Ring = text["ring"].Float();
            solid.Squash = text["squash"].Vector(Vector3::One());
            const Vector3 turn = text["turn"].Vector();
            solid.Turn = Quaternion::Euler(mirrored ? MirrorTurn(turn) : turn);
            solid.Blend = text["blend"].Float(_blend);
            solid.Tint = Tint(text["colour"], _color);
            use(solid);
        }
    }
    template <class Use>
    void EachEdge(const Recipe& text, Use use) const {
        for (const bool mirrored : {false, true}) {
            const Vector3 away = text["away"].Vector(Vector3::Up()).Normalized(), at = Place(text["at"], mirrored);
            // An edge in the middle is its own mirror image, so it is used just once.
            if (!mirrored || at.x != 0) use(FleshPart::Edge{at, mirrored ? MirrorPlace(away) : away});
        }
    }
    // A bone's name, a place, or a place from a bone on: ["HandR", 0, 0.02, 0].
    Vector3 Place(const Recipe& text, bool mirrored) const {
        std::string name = text.IsList() ? text[0].String() : text.String();
        // A name takes the first place in the list, so the numbers start one later.
        const std::size_t first = name.empty() ? 0 : 1;
        const Vector3 off{text[first].Float(), text[first + 1].Float(), text[first + 2].Float()};
        if (mirrored && !OtherSide(name).empty()) name = OtherSide(name);
        const int bone = _skeleton.Find(name);
        // The offset runs along the body's axes, not the bone's turned ones. Without a known bone
        // it counts from the origin.
        return (mirrored ? MirrorPlace(off) : off) + (bone < 0 ? Vector3{} : _skeleton.Bones()[bone].At);
    }
    static Color Tint(const Recipe& text, Color otherwise) {
        return text ? Palette::Get().Find(text.String()).value_or(otherwise) : otherwise;
    }

    const Skeleton& _skeleton;
    // Belongs to the part being read, as does _blend, so one reader reads one part at a time.
    Color _color;  // the part's, for solids that name none
    float _blend = 0;
};

}  // namespace

// Corners are numbered as the triangles first use them, and only then get normal, light, tint and
// weights; so what the hems cut off costs nothing.
MeshData Grow(const FleshPart& part, const Skeleton& skeleton) {
    Skin skin(part, part.Cell);
    Tailor tailor(skin);
    for (const FleshPart::Hem& hem : part.Hems) tailor.Cut(hem);

    MeshData mesh;
    std::vector<int> numbers(skin.Corners.size(), -1);  // without the corners that were cut off
    for (std::uint32_t& corner : skin.Triangles) {
        if (numbers[corner] < 0) {
            numbers[corner] = static_cast<int>(mesh.Vertices.size());
            const Vector3 place = skin.Corners[corner], normal = skin.Slope(place);
            float open = 1;  // less light where the body itself is in the way
            for (const float far : {0.02f, 0.05f, 0.1f})
                open -= std::max(0.f, far - skin.Distance(place + normal * far)) / far * 0.25f;
            Color tint = TintAt(part, place);
            // The alpha carries this light, not transparency.
            tint.a = std::clamp(open, 0.3f, 1.f);
            mesh.Vertices.push_back({place, normal, tint, {}});
            mesh.Weights.push_back(PullsAt(part, place));
        }
        mesh.Indices.push_back(static_cast<std::uint32_t>(numbers[corner]));
    }
    if (!part.Hems.empty()) {
        HemSewer sewer(part, skin, mesh);
        // Rims speaks of the skin's corners; they belong to kept triangles, so each has its number
        // in the mesh.
        for (const auto& [from, to] : tailor.Rims()) sewer.Sew(numbers[from], numbers[to]);
    }
    // Takes a corner from the figure's space into that of the bone at rest. One for each bone in
    // the skeleton's order, as the weights name bones by index.
    for (const Bone& bone : skeleton.Bones())
        mesh.Rest.push_back(Matrix::Place(bone.At, bone.Turn, Vector3::One()).Inverse());
    return mesh;
}

// Each part is read with the earlier ones at hand, so clothes must follow what they lie over.
std::vector<FleshPart> ReadFlesh(const Skeleton& skeleton) {
    FleshReader reader(skeleton);
    std::vector<FleshPart> parts;
    for (auto& [name, text] : skeleton.Text()["parts"].Members()) parts.push_back(reader.Read(name, text, parts));
    return parts;
}

}  // namespace engine
