#include "engine/shapes/Polygons.h"

#include <map>
#include <numeric>
#include <unordered_map>

namespace engine {
namespace {

constexpr float Thick = 1e-5f;  // how far from a plane a point still lies in it
constexpr float Worn = 0.28f;   // how much lighter a broken edge is

// Which face has the edge from a to b, in this direction.
class Edges {
public:
    explicit Edges(const Polygons& solid) {
        for (int f = 0; f < static_cast<int>(solid.Faces.size()); ++f) {
            const auto& corners = solid.Faces[f].Corners;
            for (std::size_t i = 0; i < corners.size(); ++i)
                _faces[Key(corners[i], corners[(i + 1) % corners.size()])] = f;
        }
    }
    int Face(int a, int b) const {
        const auto found = _faces.find(Key(a, b));
        return found == _faces.end() ? -1 : found->second;
    }

private:
    static std::uint64_t Key(int a, int b) {
        return static_cast<std::uint64_t>(a) << 32 | static_cast<std::uint32_t>(b);
    }
    std::unordered_map<std::uint64_t, int> _faces;
};

// Breaks the sharp edges of a solid: its faces shrink away from them, and new ones close the gaps.
class Beveller {
public:
    Beveller(const Polygons& solid, float width, float degrees)
        : _solid(solid),
          _edges(solid),
          _count(static_cast<int>(solid.Faces.size())),
          _cosine(std::cos(degrees * ToRadians)),
          _steps(solid.Faces.size()),
          _widths(solid.Points.size(), width) {
        for (const Polygons::Face& face : solid.Faces)
            _normals.push_back(solid.Normal(face) / std::max(solid.Normal(face).Length(), 1e-20f));
        for (int f = 0; f < _count; ++f)
            for (int i = 0; i < Corners(f); ++i) _steps[f].push_back(StepOf(f, i));
        KeepMiddles();
        KeepDirections();
    }
    Polygons Make() const;

private:
    Vector3 StepOf(int f, int i) const;
    void KeepMiddles();
    void KeepDirections();

    int Corners(int f) const { return static_cast<int>(_solid.Faces[f].Corners.size()); }
    int Corner(int f, int i) const {  // the point; i may run on round the face
        const int n = Corners(f);
        return _solid.Faces[f].Corners[static_cast<std::size_t>((i % n + n) % n)];
    }
    int CornerOf(int f, int point) const {
        const auto& corners = _solid.Faces[f].Corners;
        return static_cast<int>(std::find(corners.begin(), corners.end(), point) - corners.begin());
    }
    bool Sharp(int f, int g) const {
        return g >= 0 && Dot(_normals[f], _normals[g]) < Polygons::Crease(_solid.Faces[f], _solid.Faces[g], _cosine);
    }
    Vector3 Moved(int f, int i) const { return _solid.Points[Corner(f, i)] + _steps[f][i] * _widths[Corner(f, i)]; }

    const Polygons& _solid;
    const Edges _edges;
    const int _count;  // of faces
    const float _cosine;
    std::vector<Vector3> _normals;
    std::vector<std::vector<Vector3>> _steps;  // where each face's corners go, for a width of 1
    std::vector<float> _widths;                // at each point
};

// Around a point, the faces between two sharp edges are one surface: it shrinks away from both, as a whole.
Vector3 Beveller::StepOf(int f, int i) const {
    const auto& points = _solid.Points;
    const int here = Corner(f, i);
    struct Rim {
        Vector3 In;  // from the edge into the surface
        int To = -1;
    } rims[2];
    for (const int way : {0, 1}) {  // to the edge before the corner, and to the one after it
        int face = f, at = i;
        for (int tries = 0; tries < 64; ++tries) {
            const int to = Corner(face, way ? at + 1 : at - 1);
            const int next = way ? _edges.Face(to, here) : _edges.Face(here, to);
            if (next < 0) break;
            if (Sharp(face, next)) {
                const Vector3 edge = way ? points[to] - points[here] : points[here] - points[to];
                rims[way] = {Cross(_normals[face], edge / std::max(edge.Length(), 1e-20f)), to};
                break;
            }
            if (next == f) break;
            face = next, at = CornerOf(next, here);
        }
    }
    if (rims[0].To < 0 || rims[1].To < 0 || rims[0].To == rims[1].To) return {};
    const Vector3 step = (rims[0].In + rims[1].In) / std::max(1 + Dot(rims[0].In, rims[1].In), 0.05f);
    const float length = step.Length();
    return length > 3 ? step * (3 / length) : step;
}

// Thin faces shrink less, so that a middle is left.
void Beveller::KeepMiddles() {
    for (int f = 0; f < _count; ++f) {
        const int n = Corners(f);
        for (int i = 0; i < n; ++i) {
            const Vector3 from = _solid.Points[Corner(f, i)], way = _solid.Points[Corner(f, i + 1)] - from;
            if (!Sharp(f, _edges.Face(Corner(f, i + 1), Corner(f, i)))) continue;
            for (int other = i + 2; other < i + n; ++other) {
                const Vector3 to = _solid.Points[Corner(f, other)] - from;
                const float along = Clamp01(Dot(to, way) / std::max(way.SqrLength(), 1e-20f));
                float& least = _widths[Corner(f, other)];
                least = std::min(least, (to - way * along).Length() * 0.4f);
            }
        }
    }
}

// Where an edge would turn round, its ends shrink less.
void Beveller::KeepDirections() {
    bool turned = true;
    for (int tries = 0; turned && tries < 12; ++tries) {
        turned = false;
        std::vector<float> less = _widths;
        for (int f = 0; f < _count; ++f) {
            const int n = Corners(f);
            for (int i = 0; i < n; ++i) {
                const int a = Corner(f, i), b = Corner(f, i + 1);
                const Vector3 was = _solid.Points[b] - _solid.Points[a], is = Moved(f, (i + 1) % n) - Moved(f, i);
                if (Dot(was, is) >= 0.1f * was.SqrLength()) continue;
                turned = true;
                for (const int end : {a, b}) less[end] = tries < 10 ? _widths[end] / 2 : 0;
            }
        }
        _widths = std::move(less);
    }
}

Polygons Beveller::Make() const {
    Polygons result;
    std::vector<std::vector<int>> fresh(_solid.Faces.size());
    std::vector<std::vector<bool>> capped(_solid.Faces.size());
    for (int f = 0; f < _count; ++f) {
        for (int i = 0; i < Corners(f); ++i) fresh[f].push_back(result.Add(Moved(f, i)));
        result.Faces.push_back({fresh[f], _solid.Faces[f].Look});
        capped[f].resize(fresh[f].size());
    }
    for (int f = 0; f < _count; ++f) {
        const Polygons::Look worn{_solid.Faces[f].Look.Paint, 0, Worn};
        const int n = Corners(f);
        for (int i = 0; i < n; ++i) {
            const int a = Corner(f, i), b = Corner(f, i + 1), g = _edges.Face(b, a);
            if (g > f)  // each edge once
                result.Faces.push_back(
                    {{fresh[f][(i + 1) % n], fresh[f][i], fresh[g][CornerOf(g, a)], fresh[g][CornerOf(g, b)]}, worn});
            // A cap over the point: once round it, through all its faces.
            std::vector<int> cap;
            int face = f, at = i;
            while (face >= 0 && !capped[face][at]) {
                capped[face][at] = true;
                cap.push_back(fresh[face][at]);
                face = _edges.Face(a, Corner(face, at - 1));
                if (face >= 0) at = CornerOf(face, a);
            }
            if (cap.size() >= 3 && face == f) result.Faces.push_back({std::move(cap), worn});
        }
    }
    return result;
}

}  // namespace

void Polygons::Add(const Polygons& other) {
    const int first = static_cast<int>(Points.size());
    Points.insert(Points.end(), other.Points.begin(), other.Points.end());
    for (Face face : other.Faces) {
        for (int& corner : face.Corners) corner += first;
        Faces.push_back(std::move(face));
    }
}

void Polygons::Move(const Matrix& by) {
    for (Vector3& point : Points) point = by.Point(point);
    const Vector3 x = by.Direction({1, 0, 0}), y = by.Direction({0, 1, 0}), z = by.Direction({0, 0, 1});
    if (Dot(Cross(x, y), z) < 0)
        for (Face& face : Faces) std::reverse(face.Corners.begin(), face.Corners.end());
}

void Polygons::Each(const std::function<Vector3(Vector3)>& move) {
    for (Vector3& point : Points) point = move(point);
}

Vector3 Polygons::Normal(const Face& face) const {
    Vector3 sum;
    const Vector3 first = Points[face.Corners[0]];
    for (std::size_t i = 1; i + 1 < face.Corners.size(); ++i)
        sum += Cross(Points[face.Corners[i]] - first, Points[face.Corners[i + 1]] - first);
    return sum;
}

Bounds Polygons::GetBounds() const {
    if (Points.empty()) return {};
    Vector3 low = Points[0], high = low;
    for (const Vector3 p : Points) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    return Bounds::Between(low, high);
}

float Polygons::Volume() const {
    float six = 0;
    for (const Face& face : Faces)
        for (std::size_t i = 1; i + 1 < face.Corners.size(); ++i)
            six += Dot(Points[face.Corners[0]], Cross(Points[face.Corners[i]], Points[face.Corners[i + 1]]));
    return six / 6;
}

bool Polygons::Closed() const {
    std::map<std::pair<int, int>, int> balance;
    for (const Face& face : Faces)
        for (std::size_t i = 0; i < face.Corners.size(); ++i) {
            const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
            balance[std::minmax(a, b)] += a < b ? 1 : -1;
        }
    return std::all_of(balance.begin(), balance.end(), [](auto& edge) { return edge.second == 0; });
}

void Polygons::Weld(float distance) {
    // A grid of cells as wide as the distance: a twin lies in the same cell or a neighbour.
    const float cell = distance * 2;
    auto key = [&](Vector3 p, int dx, int dy, int dz) {
        auto step = [&](float at, int by) { return static_cast<std::int64_t>(std::floor(at / cell)) + by; };
        return step(p.x, dx) * 73856093 ^ step(p.y, dy) * 19349663 ^ step(p.z, dz) * 83492791;
    };
    std::unordered_multimap<std::int64_t, int> cells;
    std::vector<Vector3> points;
    std::vector<int> become(Points.size());
    for (std::size_t i = 0; i < Points.size(); ++i) {
        int twin = -1;
        for (int n = 0; n < 27 && twin < 0; ++n) {
            const auto [begin, end] = cells.equal_range(key(Points[i], n % 3 - 1, n / 3 % 3 - 1, n / 9 - 1));
            for (auto at = begin; at != end; ++at)
                if ((points[at->second] - Points[i]).SqrLength() <= distance * distance) {
                    twin = at->second;
                    break;
                }
        }
        if (twin < 0) {
            twin = static_cast<int>(points.size());
            points.push_back(Points[i]);
            cells.emplace(key(Points[i], 0, 0, 0), twin);
        }
        become[i] = twin;
    }
    Points = std::move(points);
    for (Face& face : Faces) {
        for (int& corner : face.Corners) corner = become[corner];
        face.Corners.erase(std::unique(face.Corners.begin(), face.Corners.end()), face.Corners.end());
        while (face.Corners.size() > 1 && face.Corners.front() == face.Corners.back()) face.Corners.pop_back();
    }
    std::erase_if(Faces, [](const Face& face) { return face.Corners.size() < 3; });
}

void Polygons::Slice(int axis, const std::vector<float>& at) {
    auto along = [&](Vector3 p) { return axis == 0 ? p.x : axis == 1 ? p.y : p.z; };
    for (const float plane : at) {
        // Of a face with a notch the plane may leave several pieces: its triangles are cut instead.
        for (std::size_t f = 0, count = Faces.size(); f < count; ++f) {
            // How often its outline goes through the plane; where it only touches, it does so there and back.
            const std::vector<int>& around = Faces[f].Corners;
            int crosses = 0;
            float last = 0;
            bool touches = false;
            for (std::size_t i = 0; i < 2 * around.size(); ++i) {  // the first round finds where it stands
                const float height = along(Points[around[i % around.size()]]) - plane;
                if (i == around.size()) crosses = 0;
                if (std::abs(height) <= Thick) {
                    touches = true;
                    continue;
                }
                crosses += last * height < 0 ? 1 : touches ? 2 : 0;
                last = height, touches = false;
            }
            if (crosses <= 2) continue;
            const std::vector<int> corners = Triangles(Faces[f]);
            for (std::size_t i = 3; i < corners.size(); i += 3)
                Faces.push_back({{corners[i], corners[i + 1], corners[i + 2]}, Faces[f].Look});
            Faces[f].Corners = {corners[0], corners[1], corners[2]};
        }
        std::map<std::pair<int, int>, int> cuts;  // both faces of an edge share its new point
        std::vector<Face> faces;
        for (Face& face : Faces) {
            Face under{{}, face.Look}, over = under, whole = under;
            bool low = false, high = false;  // whether anything of it lies there: not of a face in the plane itself
            for (std::size_t i = 0; i < face.Corners.size(); ++i) {
                const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
                const float from = along(Points[a]) - plane, to = along(Points[b]) - plane;
                whole.Corners.push_back(a);
                low = low || from < -Thick;
                high = high || from > Thick;
                if (from <= Thick) under.Corners.push_back(a);
                if (from >= -Thick) over.Corners.push_back(a);
                if (!((from < -Thick && to > Thick) || (from > Thick && to < -Thick))) continue;
                const auto [cut, fresh] = cuts.try_emplace(std::minmax(a, b), 0);
                if (fresh) cut->second = Add(Points[a] + (Points[b] - Points[a]) * (from / (from - to)));
                under.Corners.push_back(cut->second);
                over.Corners.push_back(cut->second);
                whole.Corners.push_back(cut->second);  // a neighbour has it
            }
            auto real = [&](const Face& part) { return part.Corners.size() >= 3 && Normal(part).SqrLength() > 1e-18f; };
            if (low && high && real(under) && real(over))
                faces.push_back(std::move(under)), faces.push_back(std::move(over));
            else
                faces.push_back(std::move(whole));
        }
        Faces = std::move(faces);
    }
}

void Polygons::Merge() {
    const Edges edges(*this);
    std::vector<Vector3> normals;
    for (const Face& face : Faces) normals.push_back(Normal(face) / std::max(Normal(face).Length(), 1e-12f));
    std::vector<int> group(Faces.size());
    std::iota(group.begin(), group.end(), 0);
    auto root = [&](int f) {
        while (group[f] != f) f = group[f] = group[group[f]];
        return f;
    };
    auto joined = [&](int f, int g) {
        return g >= 0 && Faces[f].Look == Faces[g].Look && Dot(normals[f], normals[g]) > 0.99999f;
    };
    for (int f = 0; f < static_cast<int>(Faces.size()); ++f) {
        const auto& corners = Faces[f].Corners;
        for (std::size_t i = 0; i < corners.size(); ++i)
            if (const int g = edges.Face(corners[(i + 1) % corners.size()], corners[i]); joined(f, g))
                group[root(f)] = root(g);
    }
    std::map<int, std::vector<int>> groups;
    for (int f = 0; f < static_cast<int>(Faces.size()); ++f) groups[root(f)].push_back(f);
    std::vector<Face> faces;
    for (auto& [first, members] : groups) {
        std::map<int, int> rim;  // from corner to corner along the outer edge
        std::size_t rimEdges = 0;
        for (const int f : members) {
            const auto& corners = Faces[f].Corners;
            for (std::size_t i = 0; i < corners.size(); ++i) {
                const int a = corners[i], b = corners[(i + 1) % corners.size()], g = edges.Face(b, a);
                if (g < 0 || root(g) != root(f)) rim[a] = b, ++rimEdges;
            }
        }
        Face whole{{}, Faces[first].Look};
        if (members.size() > 1 && rim.size() == rimEdges && !rim.empty()) {
            int at = rim.begin()->first;
            do {
                whole.Corners.push_back(at);
                const auto next = rim.find(at);
                at = next == rim.end() ? -1 : next->second;
            } while (at >= 0 && at != whole.Corners[0] && whole.Corners.size() <= rimEdges);
        }
        if (whole.Corners.size() == rimEdges && whole.Corners.size() >= 3)
            faces.push_back(std::move(whole));
        else  // one face, one with a hole, or parts that touch in a corner
            for (const int f : members) faces.push_back(Faces[f]);
    }
    Faces = std::move(faces);
    DropIdleCorners();
}

// A corner in the middle of a straight edge between two faces isn't needed.
void Polygons::DropIdleCorners() {
    struct Use {
        int Count = 0, Before = -1, After = -1;
        bool Idle = true;
    };
    std::vector<Use> uses(Points.size());
    for (const Face& face : Faces)
        for (std::size_t i = 0, count = face.Corners.size(); i < count; ++i) {
            const int before = face.Corners[(i + count - 1) % count], after = face.Corners[(i + 1) % count];
            const Vector3 at = Points[face.Corners[i]], from = at - Points[before], to = Points[after] - at;
            Use& use = uses[face.Corners[i]];
            use.Idle &= ++use.Count == 1 || (use.Count == 2 && before == use.After && after == use.Before);
            use.Idle &= Dot(to, from) > 0.999999f * to.Length() * from.Length();
            use.Before = before, use.After = after;
        }
    for (Face& face : Faces) std::erase_if(face.Corners, [&](int corner) { return uses[corner].Idle; });
    std::erase_if(Faces, [](const Face& face) { return face.Corners.size() < 3; });
}

void Polygons::Bevel(float width, float degrees) {
    if (width <= 0 || Faces.empty()) return;
    Polygons result = Beveller(*this, width, degrees).Make();
    result.Weld(width * 0.02f);
    if (result.Closed() || !Closed()) *this = std::move(result);
}

std::vector<int> Polygons::Triangles(const Face& face) const {
    std::vector<int> left = face.Corners, triangles;
    const Vector3 normal = Normal(face);
    auto turn = [&](int a, int b, int c) { return Dot(normal, Cross(Points[b] - Points[a], Points[c] - Points[b])); };
    while (left.size() > 3) {
        // Of the corners that can be cut off, the one with the shortest new edge: no long splinters.
        std::size_t best = left.size();
        float shortest = 0;
        for (std::size_t i = 0; i < left.size(); ++i) {
            const int a = left[(i + left.size() - 1) % left.size()], b = left[i], c = left[(i + 1) % left.size()];
            if (turn(a, b, c) <= 0) continue;
            const float length = (Points[c] - Points[a]).SqrLength();
            if (best < left.size() && length >= shortest) continue;
            const bool free = std::none_of(left.begin(), left.end(), [&](int p) {
                return p != a && p != b && p != c && turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0;
            });
            if (free) best = i, shortest = length;
        }
        if (best == left.size()) best = 0;  // no area left
        triangles.insert(triangles.end(),
                         {left[(best + left.size() - 1) % left.size()], left[best], left[(best + 1) % left.size()]});
        left.erase(left.begin() + static_cast<std::ptrdiff_t>(best));
    }
    triangles.insert(triangles.end(), left.begin(), left.end());
    return triangles;
}

}  // namespace engine
