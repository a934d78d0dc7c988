#include "engine/shapes/Polygons.h"

#include <map>
#include <memory>
#include <numeric>
#include <optional>
#include <unordered_map>

namespace engine {
namespace {

constexpr float Thick = 1e-5f;  // how far from a plane a point still lies in it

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

// A tree of planes that tells inside from outside.
class Tree {
public:
    struct Piece {
        std::vector<Vector3> Corners;
        Plane Lies;
        std::uint8_t Paint = 0;
    };

    void Add(const std::vector<Piece>& pieces) {
        if (pieces.empty()) return;
        if (!_plane) _plane = pieces[0].Lies;
        std::vector<Piece> front, back;
        for (const Piece& piece : pieces) Split(piece, _pieces, _pieces, front, back);
        if (!front.empty()) Grow(_front).Add(front);
        if (!back.empty()) Grow(_back).Add(back);
    }
    void Invert() {
        for (Piece& piece : _pieces) Turn(piece);
        if (_plane) _plane = Plane{-_plane->Normal, -_plane->Distance};
        if (_front) _front->Invert();
        if (_back) _back->Invert();
        std::swap(_front, _back);
    }
    // What is left of the pieces outside this solid.
    std::vector<Piece> Outside(const std::vector<Piece>& pieces) const {
        if (!_plane) return pieces;
        std::vector<Piece> front, back;
        for (const Piece& piece : pieces) Split(piece, front, back, front, back);
        if (_front) front = _front->Outside(front);
        if (_back)
            back = _back->Outside(back);
        else
            back.clear();
        front.insert(front.end(), back.begin(), back.end());
        return front;
    }
    void Keep(const Tree& other) {
        _pieces = other.Outside(_pieces);
        if (_front) _front->Keep(other);
        if (_back) _back->Keep(other);
    }
    void Collect(std::vector<Piece>& all) const {
        all.insert(all.end(), _pieces.begin(), _pieces.end());
        if (_front) _front->Collect(all);
        if (_back) _back->Collect(all);
    }

    static void Turn(Piece& piece) {
        std::reverse(piece.Corners.begin(), piece.Corners.end());
        piece.Lies = Plane{-piece.Lies.Normal, -piece.Lies.Distance};
    }

private:
    static Tree& Grow(std::unique_ptr<Tree>& branch) {
        if (!branch) branch = std::make_unique<Tree>();
        return *branch;
    }
    void Split(const Piece& piece, std::vector<Piece>& same, std::vector<Piece>& opposite, std::vector<Piece>& front,
               std::vector<Piece>& back) const {
        std::vector<float> heights;
        bool over = false, under = false;
        for (const Vector3 corner : piece.Corners) {
            const float height = Dot(_plane->Normal, corner) + _plane->Distance;
            heights.push_back(std::abs(height) < Thick ? 0 : height);
            over |= heights.back() > 0;
            under |= heights.back() < 0;
        }
        if (!over && !under) return (Dot(_plane->Normal, piece.Lies.Normal) > 0 ? same : opposite).push_back(piece);
        if (!under) return front.push_back(piece);
        if (!over) return back.push_back(piece);
        Piece above{{}, piece.Lies, piece.Paint}, below = above;
        for (std::size_t i = 0; i < heights.size(); ++i) {
            const std::size_t next = (i + 1) % heights.size();
            if (heights[i] >= 0) above.Corners.push_back(piece.Corners[i]);
            if (heights[i] <= 0) below.Corners.push_back(piece.Corners[i]);
            if (heights[i] * heights[next] >= 0) continue;
            const float share = heights[i] / (heights[i] - heights[next]);
            const Vector3 between = piece.Corners[i] + (piece.Corners[next] - piece.Corners[i]) * share;
            above.Corners.push_back(between);
            below.Corners.push_back(between);
        }
        if (above.Corners.size() >= 3) front.push_back(std::move(above));
        if (below.Corners.size() >= 3) back.push_back(std::move(below));
    }

    std::optional<Plane> _plane;
    std::vector<Piece> _pieces;
    std::unique_ptr<Tree> _front, _back;
};

std::vector<Tree::Piece> Pieces(const Polygons& solid, std::optional<int> paint = {}) {
    std::vector<Tree::Piece> pieces;
    for (const Polygons::Face& face : solid.Faces) {
        const std::vector<int> corners = solid.Triangles(face);
        for (std::size_t i = 0; i < corners.size(); i += 3) {
            const Vector3 a = solid.Points[corners[i]], b = solid.Points[corners[i + 1]],
                          c = solid.Points[corners[i + 2]];
            const Vector3 normal = Cross(b - a, c - a);
            if (normal.Length() < 1e-10f) continue;
            const Vector3 unit = normal / normal.Length();
            pieces.push_back({{a, b, c}, {unit, -Dot(unit, a)}, static_cast<std::uint8_t>(paint.value_or(face.Paint))});
        }
    }
    return pieces;
}

// Where one face's edge is several of its neighbours', it gets their corners too.
void JoinEdges(Polygons& solid) {
    for (Polygons::Face& face : solid.Faces) {
        std::vector<int> corners;
        for (std::size_t i = 0; i < face.Corners.size(); ++i) {
            const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
            corners.push_back(a);
            const Vector3 from = solid.Points[a], way = solid.Points[b] - from;
            const float length = way.Length();
            if (length < Thick) continue;
            std::vector<std::pair<float, int>> between;
            for (int p = 0; p < static_cast<int>(solid.Points.size()); ++p) {
                if (p == a || p == b) continue;
                const Vector3 to = solid.Points[p] - from;
                const float along = Dot(to, way) / length;
                if (along <= Thick || along >= length - Thick) continue;
                if ((to - way * (along / length)).SqrLength() < 4 * Thick * Thick) between.emplace_back(along, p);
            }
            std::sort(between.begin(), between.end());
            for (auto& [along, p] : between) corners.push_back(p);
        }
        face.Corners = std::move(corners);
    }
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
        std::map<std::pair<int, int>, int> cuts;  // both faces of an edge share its new point
        std::vector<Face> faces;
        for (Face& face : Faces) {
            Face under{{}, face.Paint, face.Edge}, over = under;
            for (std::size_t i = 0; i < face.Corners.size(); ++i) {
                const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
                const float from = along(Points[a]) - plane, to = along(Points[b]) - plane;
                if (from <= Thick) under.Corners.push_back(a);
                if (from >= -Thick) over.Corners.push_back(a);
                if (!((from < -Thick && to > Thick) || (from > Thick && to < -Thick))) continue;
                const auto [cut, fresh] = cuts.try_emplace(std::minmax(a, b), 0);
                if (fresh) cut->second = Add(Points[a] + (Points[b] - Points[a]) * (from / (from - to)));
                under.Corners.push_back(cut->second);
                over.Corners.push_back(cut->second);
            }
            auto real = [&](const Face& part) { return part.Corners.size() >= 3 && Normal(part).SqrLength() > 1e-18f; };
            const bool below = real(under), above = real(over);
            if (below && above)
                faces.push_back(std::move(under)), faces.push_back(std::move(over));
            else
                faces.push_back(std::move(face));
        }
        Faces = std::move(faces);
    }
}

void Polygons::Cut(const Plane& plane, int paint) {
    // A box beyond the plane, larger than the solid, is what goes.
    const Bounds bounds = GetBounds();
    const float size = bounds.Size.Length() + 1;
    const Vector3 foot = bounds.Center - plane.Normal * (Dot(plane.Normal, bounds.Center) + plane.Distance);
    const Quaternion turn = Quaternion::FromTo(Vector3::Up(), plane.Normal);
    Polygons beyond;
    for (int i = 0; i < 8; ++i)
        beyond.Add(foot + turn * Vector3{i & 1 ? size : -size, i & 2 ? size * 2 : 0, i & 4 ? size : -size});
    for (const auto& corners :
         {std::vector{0, 2, 3, 1}, {5, 7, 6, 4}, {4, 6, 2, 0}, {1, 3, 7, 5}, {2, 6, 7, 3}, {0, 1, 5, 4}})
        beyond.AddFace(corners);
    Subtract(beyond, paint);
}

void Polygons::Subtract(const Polygons& other, int paint) {
    Tree kept, taken;
    kept.Add(Pieces(*this));
    taken.Add(Pieces(other, paint));
    kept.Invert();
    kept.Keep(taken);
    taken.Keep(kept);
    taken.Invert();
    taken.Keep(kept);
    taken.Invert();
    std::vector<Tree::Piece> left, walls;
    kept.Collect(left);
    for (Tree::Piece& piece : left) Tree::Turn(piece);
    taken.Collect(walls);
    for (Tree::Piece& piece : walls) Tree::Turn(piece);
    left.insert(left.end(), walls.begin(), walls.end());

    Points.clear();
    Faces.clear();
    for (const Tree::Piece& piece : left) {
        std::vector<int> corners;
        for (const Vector3 corner : piece.Corners) corners.push_back(Add(corner));
        AddFace(std::move(corners), piece.Paint);
    }
    Weld(2 * Thick);
    JoinEdges(*this);
    Merge();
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
        return g >= 0 && Faces[f].Paint == Faces[g].Paint && Faces[f].Edge == Faces[g].Edge &&
               Dot(normals[f], normals[g]) > 0.99999f;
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
        Face whole{{}, Faces[first].Paint, Faces[first].Edge};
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
    // A corner in the middle of a straight edge, seen so by both its faces, isn't needed.
    std::vector<int> uses(Points.size()), straight(Points.size());
    auto isStraight = [&](const Face& face, std::size_t i) {
        const std::size_t count = face.Corners.size();
        const Vector3 at = Points[face.Corners[i]], to = (Points[face.Corners[(i + 1) % count]] - at).Normalized(),
                      from = (at - Points[face.Corners[(i + count - 1) % count]]).Normalized();
        return Dot(to, from) > 0.999999f;
    };
    for (const Face& face : Faces)
        for (std::size_t i = 0; i < face.Corners.size(); ++i)
            ++uses[face.Corners[i]], straight[face.Corners[i]] += isStraight(face, i);
    for (Face& face : Faces) std::erase_if(face.Corners, [&](int corner) { return uses[corner] == straight[corner]; });
    std::erase_if(Faces, [](const Face& face) { return face.Corners.size() < 3; });
}

void Polygons::Bevel(float width, float degrees) {
    if (width <= 0 || Faces.empty()) return;
    const Edges edges(*this);
    const int count = static_cast<int>(Faces.size());
    std::vector<Vector3> normals;
    for (const Face& face : Faces) normals.push_back(Normal(face).Normalized());
    for (int f = 0; f < count; ++f)
        if (normals[f] == Vector3{}) normals[f] = Normal(Faces[f]) / std::max(Normal(Faces[f]).Length(), 1e-20f);
    const float cosine = std::cos(degrees * ToRadians);
    auto sharp = [&](int f, int a, int b) {
        const int g = edges.Face(b, a);
        return g >= 0 && Dot(normals[f], normals[g]) < cosine;
    };

    // Each face shrinks away from its sharp edges; where that would turn an edge round, all shrink less.
    std::vector<std::vector<Vector3>> shrunk(Faces.size());
    for (int tries = 0;; ++tries, width /= 2) {
        if (tries == 8) return;
        bool turned = false;
        for (int f = 0; f < count && !turned; ++f) {
            const auto& corners = Faces[f].Corners;
            const int n = static_cast<int>(corners.size());
            shrunk[f].resize(corners.size());
            for (int i = 0; i < n; ++i) {
                const int before = corners[(i + n - 1) % n], here = corners[i], after = corners[(i + 1) % n];
                const Vector3 in = (Points[here] - Points[before]).Normalized(),
                              out = (Points[after] - Points[here]).Normalized();
                const Vector3 fromIn = Cross(normals[f], in), fromOut = Cross(normals[f], out);
                const float byIn = sharp(f, before, here) ? width : 0, byOut = sharp(f, here, after) ? width : 0;
                const float cosineBetween = Dot(fromIn, fromOut), sineSqr = 1 - cosineBetween * cosineBetween;
                Vector3 step;
                if (sineSqr < 0.01f)
                    step = fromOut * ((byIn + byOut) / 2);
                else
                    step = fromIn * ((byIn - cosineBetween * byOut) / sineSqr) +
                           fromOut * ((byOut - cosineBetween * byIn) / sineSqr);
                const float length = step.Length();
                shrunk[f][i] = Points[here] + (length > 3 * width ? step * (3 * width / length) : step);
            }
            for (int i = 0; i < n && !turned; ++i) {
                const Vector3 was = Points[corners[(i + 1) % n]] - Points[corners[i]],
                              is = shrunk[f][(i + 1) % n] - shrunk[f][i];
                turned = Dot(was, is) < 0.1f * was.SqrLength();
            }
        }
        if (!turned) break;
    }

    Polygons result;
    std::vector<std::vector<int>> fresh(Faces.size());
    for (int f = 0; f < count; ++f) {
        for (const Vector3 corner : shrunk[f]) fresh[f].push_back(result.Add(corner));
        result.AddFace(fresh[f], Faces[f].Paint);
        result.Faces.back().Edge = Faces[f].Edge;
    }
    auto cornerOf = [&](int f, int point) {
        const auto& corners = Faces[f].Corners;
        return static_cast<int>(std::find(corners.begin(), corners.end(), point) - corners.begin());
    };
    std::vector<std::vector<bool>> capped(Faces.size());
    for (int f = 0; f < count; ++f) capped[f].resize(Faces[f].Corners.size());
    for (int f = 0; f < count; ++f) {
        const auto& corners = Faces[f].Corners;
        const int n = static_cast<int>(corners.size());
        for (int i = 0; i < n; ++i) {
            const int a = corners[i], b = corners[(i + 1) % n], g = edges.Face(b, a);
            if (g > f) {  // each edge once
                result.AddFace({fresh[f][(i + 1) % n], fresh[f][i], fresh[g][cornerOf(g, a)], fresh[g][cornerOf(g, b)]},
                               Faces[f].Paint);
                result.Faces.back().Edge = true;
            }
            if (capped[f][i]) continue;
            std::vector<int> cap;
            int face = f, corner = i;
            while (face >= 0 && !capped[face][corner]) {
                capped[face][corner] = true;
                cap.push_back(fresh[face][corner]);
                const auto& around = Faces[face].Corners;
                const int before = around[(corner + around.size() - 1) % around.size()];
                face = edges.Face(a, before);
                if (face >= 0) corner = cornerOf(face, a);
            }
            if (cap.size() < 3 || face != f) continue;
            result.AddFace(std::move(cap), Faces[f].Paint);
            result.Faces.back().Edge = true;
        }
    }
    result.Weld(width * 0.02f);
    *this = std::move(result);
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
