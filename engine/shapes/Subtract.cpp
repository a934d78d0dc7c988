// Takes one solid out of another. What lies inside is settled in whole numbers, with the taken solid moved by less than
// any of them can tell: so surfaces cross or they don't, and never just touch. What was closed stays closed.

#include "engine/shapes/Polygons.h"

#include <array>
#include <map>

namespace engine {
namespace {

using Whole = std::array<std::int64_t, 3>;  // 20 bits each, so that a volume of differences fits in 64
Whole operator-(const Whole& a, const Whole& b) { return {a[0] - b[0], a[1] - b[1], a[2] - b[2]}; }
Whole Cross(const Whole& a, const Whole& b) {
    return {a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]};
}
std::int64_t Dot(const Whole& a, const Whole& b) { return a[0] * b[0] + a[1] * b[1] + a[2] * b[2]; }
// The sign of a volume; of an empty one, that which the smallest shift along x would give it, then y, then z.
int Sign(std::int64_t volume, const Whole& slope, int shift) {
    if (volume) return volume > 0 ? 1 : -1;
    for (const std::int64_t along : slope)
        if (along) return along > 0 ? shift : -shift;
    return 0;
}

struct Triangle {
    std::array<int, 3> Corners;
    Whole Normal, Low, High;
    int Face = 0;                            // that it is a part of
    std::vector<std::pair<int, int>> Seams;  // from point to point where the other solid's surface crosses
};
struct Edge {
    int From, To;
    Whole Low, High;
    std::vector<std::pair<int, int>> Beside;  // triangles, and 1 where they run from From to To
    struct Cross {
        float Share;
        int Out, Point;  // 1 where the edge leaves the other solid, -1 where it enters
    };
    std::vector<Cross> Crosses;
};

void Span(const Whole& point, Whole& low, Whole& high) {
    for (std::size_t axis = 0; axis < 3; ++axis)
        low[axis] = std::min(low[axis], point[axis]), high[axis] = std::max(high[axis], point[axis]);
}
bool Meet(const Whole& low, const Whole& high, const Whole& otherLow, const Whole& otherHigh) {
    for (std::size_t axis = 0; axis < 3; ++axis)
        if (low[axis] > otherHigh[axis] || high[axis] < otherLow[axis]) return false;
    return true;
}

class Body {
public:
    Body(const Polygons& solid, const std::function<Whole(Vector3)>& whole) : Points(solid.Points), Faces(solid.Faces) {
        for (const Vector3 point : Points) Wholes.push_back(whole(point));
        Low = High = Wholes.empty() ? Whole{} : Wholes[0];
        for (const Whole& point : Wholes) Span(point, Low, High);
        std::map<std::pair<int, int>, int> known;
        for (const Polygons::Face& face : solid.Faces) {
            const std::vector<int> corners = solid.Triangles(face);
            for (std::size_t i = 0; i < corners.size(); i += 3) {
                const int number = static_cast<int>(Triangles.size());
                Triangle triangle{{corners[i], corners[i + 1], corners[i + 2]}, {}, {}, {},
                                  static_cast<int>(&face - solid.Faces.data()), {}};
                const Whole &a = Wholes[triangle.Corners[0]], &b = Wholes[triangle.Corners[1]],
                            &c = Wholes[triangle.Corners[2]];
                triangle.Normal = Cross(b - a, c - a);
                triangle.Low = triangle.High = a;
                Span(b, triangle.Low, triangle.High), Span(c, triangle.Low, triangle.High);
                for (std::size_t side = 0; side < 3; ++side) {
                    const int from = triangle.Corners[side], to = triangle.Corners[(side + 1) % 3];
                    const auto [edge, fresh] = known.try_emplace(std::minmax(from, to), static_cast<int>(Edges.size()));
                    if (fresh) {
                        Edges.push_back({from, to, Wholes[from], Wholes[from], {}, {}});
                        Span(Wholes[to], Edges.back().Low, Edges.back().High);
                    }
                    Edges[edge->second].Beside.emplace_back(number, Edges[edge->second].From == from ? 1 : -1);
                    EdgesOf.push_back(edge->second);
                }
                Triangles.push_back(std::move(triangle));
            }
        }
    }

    // 1 where a stretch goes out through the triangle, -1 where it goes in, 0 where it misses. `shift` tells which way
    // the triangle's own solid is moved.
    int Through(const Triangle& triangle, const Whole& from, const Whole& to, int shift, float& share) const {
        const Whole &a = Wholes[triangle.Corners[0]], way = to - from;
        const std::int64_t under = Dot(triangle.Normal, from - a), over = Dot(triangle.Normal, to - a);
        const int out = Sign(over, triangle.Normal, -shift);
        if (!out || out == Sign(under, triangle.Normal, -shift)) return 0;
        int turn = 0;
        for (std::size_t side = 0; side < 3; ++side) {
            const Whole &p = Wholes[triangle.Corners[side]], &q = Wholes[triangle.Corners[(side + 1) % 3]];
            const int turns = Sign(Dot(way, Cross(p - from, q - from)), Cross(q - p, way), shift);
            if (side && turns != turn) return 0;
            turn = turns;
        }
        share =
            static_cast<float>(static_cast<double>(under) / (static_cast<double>(under) - static_cast<double>(over)));
        return out;
    }

    // How often each point lies inside the other solid.
    void Sort(const Body& other, int shift) {
        Inside.assign(Points.size(), 0);
        std::vector<std::vector<std::pair<int, int>>> roads(Points.size());  // to a neighbour, and what changes there
        for (const Edge& edge : Edges) {
            int change = 0;
            for (const Edge::Cross& cross : edge.Crosses) change -= cross.Out;
            roads[edge.From].emplace_back(edge.To, change);
            roads[edge.To].emplace_back(edge.From, -change);
        }
        std::vector<bool> known(Points.size());
        std::vector<int> next;
        for (std::size_t first = 0; first < Points.size(); ++first) {
            if (known[first] || roads[first].empty()) continue;
            const Whole from = Wholes[first], far{1 << 20, from[1], from[2]};
            float share;
            for (const Triangle& triangle : other.Triangles)
                if (Meet(from, far, triangle.Low, triangle.High))
                    Inside[first] += other.Through(triangle, from, far, shift, share);
            known[first] = true;
            next.push_back(static_cast<int>(first));
            while (!next.empty()) {
                const int at = next.back();
                next.pop_back();
                for (auto& [to, change] : roads[at])
                    if (!known[to]) known[to] = true, Inside[to] = Inside[at] + change, next.push_back(to);
            }
        }
    }

    std::vector<Vector3> Points;
    std::vector<Polygons::Face> Faces;
    std::vector<Whole> Wholes;
    Whole Low, High;
    std::vector<Triangle> Triangles;
    std::vector<Edge> Edges;
    std::vector<int> EdgesOf;  // three for each triangle
    std::vector<int> Inside;
};

// What is left of two bodies, on common points.
class Carving {
public:
    Carving(const Polygons& kept, const Polygons& taken) : _kept(kept, Grid(kept, taken)), _taken(taken, _whole) {
        _points = _kept.Points;
        _first = static_cast<int>(_points.size());
        _points.insert(_points.end(), _taken.Points.begin(), _taken.Points.end());
        Cross(_kept, _taken, 1);
        Cross(_taken, _kept, -1);
        for (auto& [pair, seam] : _seams) {
            if (seam.first < 0 || seam.second < 0) continue;  // only where a solid wasn't closed
            _kept.Triangles[pair.first].Seams.push_back(seam);
            _taken.Triangles[pair.second].Seams.push_back(seam);
        }
        _kept.Sort(_taken, 1);
        _taken.Sort(_kept, -1);
    }

    Polygons Left(int paint) {
        _left.Points = _points;
        Collect(_kept, 0, [](int inside) { return 1 - inside; }, {});
        Collect(
            _taken, _first, [](int inside) { return inside; }, paint);
        return std::move(_left);
    }

private:
    const std::function<Whole(Vector3)>& Grid(const Polygons& kept, const Polygons& taken) {
        const Bounds all = kept.GetBounds().With(taken.GetBounds());
        const Vector3 low = all.Min();
        const double step = 1e6 / std::max({all.Size.x, all.Size.y, all.Size.z, 1e-6f});
        _whole = [=](Vector3 point) {
            auto whole = [&](float at, float from) {
                return std::clamp<std::int64_t>(std::llround((static_cast<double>(at) - from) * step), 0, 1000000);
            };
            return Whole{whole(point.x, low.x), whole(point.y, low.y), whole(point.z, low.z)};
        };
        return _whole;
    }

    // The points where one body's edges go through the other's triangles, each with the two seams that meet there.
    void Cross(Body& edges, const Body& faces, int shift) {
        std::vector<int> near;
        for (int f = 0; f < static_cast<int>(faces.Triangles.size()); ++f)
            if (Meet(faces.Triangles[f].Low, faces.Triangles[f].High, edges.Low, edges.High)) near.push_back(f);
        for (Edge& edge : edges.Edges) {
            if (!Meet(edge.Low, edge.High, faces.Low, faces.High)) continue;
            for (const int f : near) {
                const Triangle& triangle = faces.Triangles[f];
                if (!Meet(edge.Low, edge.High, triangle.Low, triangle.High)) continue;
                float share = 0;
                const int out = faces.Through(triangle, edges.Wholes[edge.From], edges.Wholes[edge.To], shift, share);
                if (!out) continue;
                const Vector3 from = edges.Points[edge.From];
                const int point = static_cast<int>(_points.size());
                _points.push_back(from + (edges.Points[edge.To] - from) * share);
                edge.Crosses.push_back({share, out, point});
                for (auto& [beside, way] : edge.Beside) {
                    auto& seam = _seams.try_emplace(shift > 0 ? std::pair(beside, f) : std::pair(f, beside), -1, -1)
                                     .first->second;
                    (out * way * shift > 0 ? seam.second : seam.first) = point;
                }
            }
            std::sort(edge.Crosses.begin(), edge.Crosses.end(),
                      [](const Edge::Cross& a, const Edge::Cross& b) { return a.Share < b.Share; });
        }
    }

    // What is left of each face. `layers` tells how often a point is wanted that lies so often inside the other body;
    // what is taken away lends its surface, turned round, in this paint.
    void Collect(const Body& body, int first, int (*layers)(int), std::optional<int> paint) {
        std::vector<bool> crossed(body.Faces.size());
        for (std::size_t t = 0; t < body.Triangles.size(); ++t) {
            bool whole = body.Triangles[t].Seams.empty();
            for (std::size_t side = 0; side < 3; ++side) whole &= EdgeOf(body, t, side).Crosses.empty();
            if (!whole) crossed[static_cast<std::size_t>(body.Triangles[t].Face)] = true;
        }
        auto add = [&](Polygons::Face face) {
            if (paint) face.Look.Paint = static_cast<std::uint8_t>(*paint);
            if (paint) std::reverse(face.Corners.begin(), face.Corners.end());
            _left.Faces.push_back(std::move(face));
        };
        for (std::size_t f = 0; f < body.Faces.size(); ++f) {
            if (crossed[f]) continue;
            Polygons::Face face = body.Faces[f];
            const int wanted = layers(body.Inside[face.Corners[0]]);
            for (int& corner : face.Corners) corner += first;
            if (wanted < 0) std::reverse(face.Corners.begin(), face.Corners.end());
            for (int layer = std::abs(wanted); layer > 0; --layer) add(face);
        }
        for (std::size_t t = 0; t < body.Triangles.size(); ++t) {
            const Triangle& triangle = body.Triangles[t];
            if (!crossed[static_cast<std::size_t>(triangle.Face)]) continue;
            // Seams and what is left of its sides, tied to outlines.
            std::vector<std::pair<int, int>> ways = triangle.Seams;
            for (std::size_t side = 0; side < 3; ++side) {
                const int from = triangle.Corners[side];
                const Edge& edge = EdgeOf(body, t, side);
                const bool along = edge.From == from;
                int at = from + first, inside = body.Inside[from];
                auto go = [&](int to) {
                    for (int layer = layers(inside); layer > 0; --layer) ways.emplace_back(at, to);
                    for (int layer = layers(inside); layer < 0; ++layer) ways.emplace_back(to, at);
                    at = to;
                };
                for (std::size_t i = 0; i < edge.Crosses.size(); ++i) {
                    const Edge::Cross& cross = edge.Crosses[along ? i : edge.Crosses.size() - 1 - i];
                    go(cross.Point);
                    inside -= along ? cross.Out : -cross.Out;
                }
                go(triangle.Corners[(side + 1) % 3] + first);
            }
            Polygons::Face face = body.Faces[static_cast<std::size_t>(triangle.Face)];
            for (std::vector<int>& outline : Outlines(Tie(ways), triangle)) {
                face.Corners = std::move(outline);
                add(face);
            }
        }
    }
    static const Edge& EdgeOf(const Body& body, std::size_t triangle, std::size_t side) {
        return body.Edges[static_cast<std::size_t>(body.EdgesOf[triangle * 3 + side])];
    }

    static std::vector<std::vector<int>> Tie(const std::vector<std::pair<int, int>>& ways) {
        std::multimap<int, int> next(ways.begin(), ways.end());
        std::vector<std::vector<int>> outlines;
        while (!next.empty()) {
            std::vector<int>& outline = outlines.emplace_back();
            for (auto way = next.begin(); way != next.end(); way = next.find(outline.back())) {
                if (outline.empty()) outline.push_back(way->first);
                outline.push_back(way->second);
                next.erase(way);
            }
            outline.pop_back();  // the first again
        }
        return outlines;
    }

    // Outlines that run the other way are holes in one that doesn't: that one becomes triangles, so that no face meets
    // itself.
    std::vector<std::vector<int>> Outlines(std::vector<std::vector<int>> all, const Triangle& triangle) const {
        const Vector3 up{static_cast<float>(triangle.Normal[0]), static_cast<float>(triangle.Normal[1]),
                         static_cast<float>(triangle.Normal[2])};
        std::erase_if(all, [](auto& outline) { return outline.size() < 3; });
        const auto holes = std::stable_partition(all.begin(), all.end(),
                                                 [&](auto& outline) { return Dot(up, _left.Normal({outline})) >= 0; });
        if (holes == all.begin() || holes == all.end()) return all;
        for (auto hole = holes; hole != all.end(); ++hole) {
            auto around = std::find_if(
                all.begin(), holes, [&](auto& outline) { return Surrounds(outline, _left.Points[hole->front()], up); });
            Bridge(around == holes ? all[0] : *around, *hole, hole + 1, all.end(), up);
        }
        std::vector<std::vector<int>> triangles;
        for (auto outline = all.begin(); outline != holes; ++outline) {
            const std::vector<int> corners = _left.Triangles({*outline});
            for (std::size_t i = 0; i < corners.size(); i += 3)
                triangles.push_back({corners[i], corners[i + 1], corners[i + 2]});
        }
        return triangles;
    }

    bool Surrounds(const std::vector<int>& outline, Vector3 point, Vector3 up) const {
        float turn = 0;
        for (std::size_t i = 0; i < outline.size(); ++i) {
            const Vector3 a = _left.Points[outline[i]] - point,
                          b = _left.Points[outline[(i + 1) % outline.size()]] - point;
            turn += std::atan2(Dot(up, engine::Cross(a, b)) / up.Length(), Dot(a, b));
        }
        return std::abs(turn) > Pi;
    }

    // Ties a hole to its outline by the shortest way that crosses no side.
    template <class Holes>
    void Bridge(std::vector<int>& outline, const std::vector<int>& hole, Holes others, Holes end, Vector3 up) const {
        auto place = [&](int point) { return _left.Points[point]; };
        auto side = [&](int a, int b, int c) {
            return Dot(up, engine::Cross(place(b) - place(a), place(c) - place(a))) > 0;
        };
        auto crosses = [&](int a, int b, const std::vector<int>& line) {
            for (std::size_t i = 0; i < line.size(); ++i) {
                const int c = line[i], d = line[(i + 1) % line.size()];
                if (c == a || c == b || d == a || d == b) continue;
                if (side(a, b, c) != side(a, b, d) && side(c, d, a) != side(c, d, b)) return true;
            }
            return false;
        };
        std::vector<std::array<std::size_t, 2>> ways;
        for (std::size_t o = 0; o < outline.size(); ++o)
            for (std::size_t h = 0; h < hole.size(); ++h) ways.push_back({o, h});
        std::stable_sort(ways.begin(), ways.end(), [&](auto& a, auto& b) {
            return (place(outline[a[0]]) - place(hole[a[1]])).SqrLength() <
                   (place(outline[b[0]]) - place(hole[b[1]])).SqrLength();
        });
        auto way = std::find_if(ways.begin(), ways.end(), [&](auto& tried) {
            const int a = outline[tried[0]], b = hole[tried[1]];
            return !crosses(a, b, outline) && !crosses(a, b, hole) &&
                   std::none_of(others, end, [&](auto& other) { return crosses(a, b, other); });
        });
        if (way == ways.end()) way = ways.begin();
        const auto [o, h] = *way;
        std::vector<int> tied(outline.begin(), outline.begin() + static_cast<std::ptrdiff_t>(o) + 1);
        for (std::size_t i = 0; i <= hole.size(); ++i) tied.push_back(hole[(h + i) % hole.size()]);
        tied.insert(tied.end(), outline.begin() + static_cast<std::ptrdiff_t>(o), outline.end());
        outline = std::move(tied);
    }

    std::function<Whole(Vector3)> _whole;
    Body _kept, _taken;
    int _first = 0;
    std::vector<Vector3> _points;
    std::map<std::pair<int, int>, std::pair<int, int>> _seams;  // of two triangles: where it begins and ends
    Polygons _left;
};

}  // namespace

void Polygons::Subtract(const Polygons& other, int paint) {
    if (Faces.empty() || !GetBounds().Meets(other.GetBounds())) return;
    const float size = GetBounds().Size.Length();
    *this = Carving(*this, other).Left(paint);
    Weld(size * 1e-4f);
    Merge();
    // The other solid's points are no part of it.
    std::vector<int> become(Points.size(), -1);
    std::vector<Vector3> used;
    for (Face& face : Faces)
        for (int& corner : face.Corners) {
            if (become[corner] < 0) become[corner] = static_cast<int>(used.size()), used.push_back(Points[corner]);
            corner = become[corner];
        }
    Points = std::move(used);
}

void Polygons::Cut(const Plane& plane, int paint) {
    // A box beyond the plane, larger than the solid, is what goes.
    const Bounds bounds = GetBounds();
    const float size = bounds.Size.Length();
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

}  // namespace engine
