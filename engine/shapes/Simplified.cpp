/*
 * Makes coarser copies of a mesh, in two ways. Simplifier welds corners by place, gathers the
 * planes of the triangles around each place, and pulls points onto their neighbours pass by pass
 * until nothing cheap enough is left. Where a corner is and what it looks like are kept apart, so
 * places can go while colours and normals stay those of given vertices. Thinned instead sorts the
 * loose pieces into flat and solid by area and volume, drops flat ones in turn and widens those
 * that stay. Both leave the given mesh as it is and keep triangles in the order of its parts.
 */
#include "engine/shapes/Simplified.h"

#include <array>
#include <map>
#include <tuple>

// Edges are pulled together, the cheapest first: one end moves onto the other. What that costs is the mean square of
// its distances to all planes that once met at the end that moves, and the paint that meets there: else eyes lose
// their pupils.

namespace engine {
namespace {

constexpr double PaintEdge = 0.003;  // metres that black beside white counts for

// A sum of squared distances to planes, held in ten numbers however many planes there are. With w
// as the offset, a distance is x, y, z times the normal plus w, and its square multiplied out
// needs just these products. So two sets of planes merge by adding their sums.
class Planes {
public:
    void Add(Vector3 normal, Vector3 on) {
        const double x = normal.x, y = normal.y, z = normal.z, w = -Dot(normal, on);
        const double products[] = {x * x, x * y, x * z, x * w, y * y, y * z, y * w, z * z, z * w, w * w};
        for (int i = 0; i < 10; ++i) _sums[i] += products[i];
        ++_count;
    }
    void Add(const Planes& others) {
        for (int i = 0; i < 10; ++i) _sums[i] += others._sums[i];
        _count += others._count;
    }
    // Needs at least one plane; Pass asks only for corners of triangles, and the constructor gave
    // each of those some. The plane y = 2 has w = -2 and leaves 1 in [4], -2 in [6] and 4 in [9];
    // at y = 5 that makes 25 - 20 + 4 = 9, the square of 3.
    double SqrDistance(Vector3 p) const {
        const auto& s = _sums;
        const double x = p.x, y = p.y, z = p.z;
        return (x * x * s[0] + 2 * x * (y * s[1] + z * s[2] + s[3]) + y * y * s[4] + 2 * y * (z * s[5] + s[6]) +
                z * z * s[7] + 2 * z * s[8] + s[9]) /
               _count;
    }

private:
    double _sums[10] = {};
    int _count = 0;
};

// Points number the welded places, Looks the vertices of the given mesh. A pull changes the first
// and may leave the second alone.
struct Triangle {
    std::array<int, 3> Points;
    std::array<std::uint32_t, 3> Looks;  // whose colour and light its corners have
    std::size_t Part = 0;
    bool Has(int point) const { return Points[0] == point || Points[1] == point || Points[2] == point; }
};

// Keeps a reference to the mesh, which must therefore outlive it.
class Simplifier {
public:
    explicit Simplifier(const MeshData& mesh) : _mesh(mesh) {
        // Corners whose coordinates are exactly equal become one point. Otherwise the surface
        // would gape at a seam of colour or light as soon as one side of it was pulled.
        std::map<std::tuple<float, float, float>, int> known;
        std::vector<int> pointOf;
        for (const Vertex& vertex : mesh.Vertices) {
            const Vector3 at = vertex.Position;
            const auto [point, fresh] = known.try_emplace({at.x, at.y, at.z}, static_cast<int>(_points.size()));
            if (fresh) _points.push_back(at), _firsts.push_back(pointOf.size());
            _ropes.resize(_points.size());
            _ropes[point->second] = std::max(_ropes[point->second], vertex.Rope);
            pointOf.push_back(point->second);
        }
        // Parts follow each other in the index list, so one counter that runs along with the
        // triangles finds the part of each and steps over empty ones.
        for (std::size_t i = 0, part = 0; i < mesh.Indices.size(); i += 3) {
            while (part < mesh.Parts.size() && i >= mesh.Parts[part].First + mesh.Parts[part].Count) ++part;
            Triangle triangle{.Part = part};
            for (std::size_t corner = 0; corner < 3; ++corner) {
                triangle.Looks[corner] = mesh.Indices[i + corner];
                triangle.Points[corner] = pointOf[triangle.Looks[corner]];
            }
            if (!Flat(triangle)) _triangles.push_back(triangle);
        }
        _planes.resize(_points.size()), _contrasts.resize(_points.size());
        struct Edge {
            int Faces = 0;
            Vector3 Normal, Out;
            Color32 Color;
            bool Seen = false;  // where colours meet, or between the two faces of a leaf
        };
        std::map<std::pair<int, int>, Edge> edges;
        for (const Triangle& triangle : _triangles) {
            const Vector3 normal = Normal(triangle).Normalized();
            const Color32 color = mesh.Vertices[triangle.Looks[0]].Color;
            for (int corner = 0; corner < 3; ++corner) {
                const int a = triangle.Points[corner], b = triangle.Points[(corner + 1) % 3];
                _planes[a].Add(normal, _points[a]);
                const double contrast = Contrast(mesh.Vertices[triangle.Looks[corner]].Color,
                                                 mesh.Vertices[triangle.Looks[(corner + 1) % 3]].Color);
                for (const int end : {a, b}) _contrasts[end] = std::max(_contrasts[end], contrast);
                Edge& edge = edges[std::minmax(a, b)];
                // The first face of an edge has nothing to be compared with, and the count is
                // still 0 then. Later ones are held against the face before: a dot below -0.9
                // means that the normals are more than about 154 degrees apart.
                edge.Seen |= edge.Faces++ && (Dot(edge.Normal, normal) < -0.9f || !Alike(edge.Color, color));
                edge.Normal = normal, edge.Color = color,
                edge.Out = Cross(_points[b] - _points[a], normal).Normalized();
            }
        }
        // The plane added here stands upright on the face and contains the edge. A point that
        // slides along a straight rim stays in it and pays nothing, one that moves inward pays its
        // distance.
        for (const auto& [ends, edge] : edges)  // an open rim must not shrink
            if (edge.Faces == 1 || edge.Seen)
                for (const int end : {ends.first, ends.second}) _planes[end].Add(edge.Out, _points[end]);
    }

    // Comes to an end because each pull takes all triangles away from one point, and later pulls
    // go only to points that still have some.
    void Run(float error) {
        while (Pass(error)) continue;
    }

    MeshData Result() const {
        MeshData result;
        result.Rest = _mesh.Rest;
        result.Parts.resize(_mesh.Parts.size());
        // A vertex is made for each pair of place and look: after pulls one look may stand in
        // several places, and at a seam one place has several looks.
        std::map<std::pair<int, std::uint32_t>, std::uint32_t> known;
        for (const Triangle& triangle : _triangles) {
            for (int corner = 0; corner < 3; ++corner) {
                const std::uint32_t look = triangle.Looks[corner];
                const auto [vertex, fresh] = known.try_emplace({triangle.Points[corner], look},
                                                               static_cast<std::uint32_t>(result.Vertices.size()));
                if (fresh) {
                    result.Vertices.push_back(_mesh.Vertices[look]);
                    result.Vertices.back().Position = _points[triangle.Points[corner]];
                    // Bones go by place and not by look, so that vertices in one place move
                    // together.
                    if (!_mesh.Weights.empty())
                        result.Weights.push_back(_mesh.Weights[_firsts[triangle.Points[corner]]]);
                }
                result.Indices.push_back(vertex->second);
            }
            if (!result.Parts.empty()) result.Parts[triangle.Part].Count += 3;
        }
        // Works because triangles were only erased, without changing their order: those of one
        // part still lie side by side.
        for (std::size_t i = 1; i < result.Parts.size(); ++i)
            result.Parts[i].First = result.Parts[i - 1].First + result.Parts[i - 1].Count;
        return result;
    }

private:
    struct Pull {
        double Cost;
        int From, To;
    };

    Vector3 Normal(const Triangle& t) const {
        return Cross(_points[t.Points[1]] - _points[t.Points[0]], _points[t.Points[2]] - _points[t.Points[0]]);
    }
    static double Contrast(Color32 a, Color32 b) {
        return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b)}) / 255.0;
    }
    // Colours are alike while no channel differs by more than 79 of 255, as 79 / 255 is just under
    // 0.31.
    static bool Alike(Color32 a, Color32 b) { return Contrast(a, b) < 0.31; }
    static bool Flat(const Triangle& t) {
        return t.Points[0] == t.Points[1] || t.Points[1] == t.Points[2] || t.Points[2] == t.Points[0];
    }

    // Pulls as many edges as don't touch each other; says whether there was any.
    bool Pass(float error) {
        // Made once for each pass, these lists are out of date as soon as a pull moves triangles.
        // That is why the corners of moved triangles are marked as touched and wait for the next
        // pass.
        std::vector<std::vector<int>> around(_points.size());
        std::vector<Pull> pulls;
        for (std::size_t i = 0; i < _triangles.size(); ++i)
            for (int corner = 0; corner < 3; ++corner) {
                const int a = _triangles[i].Points[corner], b = _triangles[i].Points[(corner + 1) % 3];
                around[a].push_back(static_cast<int>(i));
                for (const auto& [from, to] : {std::pair(a, b), std::pair(b, a)}) {
                    const float most =
                        _ropes[from] > 0 ? std::min(error, _ropes[from] / 2) : error;  // ropes stay round
                    // A spike is thin, but its length is seen: so each metre counts a little, too.
                    const double paint = PaintEdge * _contrasts[from];
                    // The last term is a tenth of the length, squared. Even on flat ground it
                    // stops pulls over more than ten times the error: with 0.01, over more than
                    // 0.1.
                    const double cost = _planes[from].SqrDistance(_points[to]) + paint * paint +
                                        0.01 * (_points[from] - _points[to]).SqrLength();
                    if (cost <= most * most) pulls.push_back({cost, from, to});
                }
            }
        // Equal costs are ordered by the points, so that the same mesh gives the same result each
        // time.
        std::sort(pulls.begin(), pulls.end(), [](const Pull& a, const Pull& b) {
            return std::tie(a.Cost, a.From, a.To) < std::tie(b.Cost, b.From, b.To);
        });
        std::vector<bool> touched(_points.size());
        bool any = false;
        for (const Pull& pull : pulls) {
            if (touched[pull.From] || touched[pull.To] || !Allowed(pull, around)) continue;
            any = true;
            // The point that stays inherits the planes, so later pulls are still measured against
            // the surface as it was at first, and small errors can't add up unnoticed.
            _planes[pull.To].Add(_planes[pull.From]);
            for (const int i : around[pull.From]) {
                for (const int point : _triangles[i].Points) touched[point] = true;
                Move(_triangles[i], pull, around[pull.To]);
            }
        }
        std::erase_if(_triangles, Flat);
        return any;
    }

    // Not if a triangle turned over, nor if a rope or a thin board closed up and vanished: then the ends have more
    // neighbours in common than triangles between them, or a triangle falls onto another.
    bool Allowed(const Pull& pull, const std::vector<std::vector<int>>& around) const {
        std::vector<int> there;
        for (const int i : around[pull.To])
            there.insert(there.end(), _triangles[i].Points.begin(), _triangles[i].Points.end());
        std::vector<int> shared;
        std::ptrdiff_t between = 0;
        for (const int i : around[pull.From]) {
            Triangle triangle = _triangles[i];
            for (const int point : triangle.Points)
                if (point != pull.From && point != pull.To &&
                    std::find(there.begin(), there.end(), point) != there.end())
                    shared.push_back(point);
            if (triangle.Has(pull.To)) {
                ++between;
                for (const int tip : triangle.Points)  // a spike that stands on this edge alone would go
                    if (tip != pull.From && tip != pull.To &&
                        std::all_of(around[tip].begin(), around[tip].end(), [&](int other) {
                            return _triangles[other].Has(pull.From) && _triangles[other].Has(pull.To);
                        }))
                        return false;
                continue;
            }
            const Vector3 before = Normal(triangle);
            std::replace(triangle.Points.begin(), triangle.Points.end(), pull.From, pull.To);
            const Vector3 after = Normal(triangle);
            // A fifth is the cosine of about 78 degrees. A triangle squeezed to no area has a dot
            // of 0 and is refused by the equal sign; one that had no area before can't be judged
            // here.
            if (before != Vector3{} && Dot(before, after) <= 0.2f * before.Length() * after.Length()) return false;
            for (const int i : around[pull.To])
                if (std::all_of(triangle.Points.begin(), triangle.Points.end(),
                                [&](int point) { return _triangles[i].Has(point); }))
                    return false;
        }
        if (between == std::ssize(around[pull.From])) return false;  // the corner of a sheet
        std::sort(shared.begin(), shared.end());
        // In a rope with three corners a, b, c around, the edge from a to b has two triangles, but
        // its ends share c besides the tips of those two: three against two, so the rope stays
        // open.
        return std::unique(shared.begin(), shared.end()) - shared.begin() <= between;
    }

    // The corner takes the look that a neighbour has there, if it is lit and coloured alike: so smooth surfaces stay of
    // one piece.
    void Move(Triangle& triangle, const Pull& pull, const std::vector<int>& there) {
        const auto corner = std::find(triangle.Points.begin(), triangle.Points.end(), pull.From);
        *corner = pull.To;
        std::uint32_t& look = triangle.Looks[corner - triangle.Points.begin()];
        // The cosine of about 37 degrees. If no neighbour comes closer, the corner keeps its own
        // look, and Result makes a separate vertex for it, which leaves a crease.
        float best = 0.8f;
        const Vector3 normal = _mesh.Vertices[look].Normal;
        const Color32 color = _mesh.Vertices[look].Color;
        for (const int i : there)
            for (int k = 0; k < 3; ++k)
                if (const std::uint32_t other = _triangles[i].Looks[k];
                    _triangles[i].Points[k] == pull.To && _triangles[i].Part == triangle.Part &&
                    Alike(_mesh.Vertices[other].Color, color) && Dot(_mesh.Vertices[other].Normal, normal) > best) {
                    best = Dot(_mesh.Vertices[other].Normal, normal);
                    look = other;
                }
    }

    const MeshData& _mesh;
    std::vector<Vector3> _points;
    std::vector<std::size_t> _firsts;  // the vertex that has its bones: with others' the skin would tear
    std::vector<float> _ropes;         // half their thickness; 0 elsewhere
    std::vector<Planes> _planes;
    std::vector<double> _contrasts;  // of the colours that meet there, up to 1
    std::vector<Triangle> _triangles;
};

// Which of its loose pieces each vertex belongs to.
std::vector<std::size_t> PiecesOf(const MeshData& mesh) {
    std::vector<std::size_t> above(mesh.Vertices.size());
    // Follows the links up to the vertex that stands for the piece, and shortens the way as it
    // goes.
    const auto top = [&](std::size_t i) {
        while (above[i] != i) i = above[i] = above[above[i]];
        return i;
    };
    std::map<std::tuple<float, float, float>, std::size_t> known;
    for (std::size_t i = 0; i < above.size(); ++i) {
        const Vector3 at = mesh.Vertices[i].Position;
        // Links lead to an earlier vertex or to itself, so they can't form a circle. Vertices in
        // one place start as one piece, else a seam would cut a leaf in two.
        above[i] = known.try_emplace({at.x, at.y, at.z}, i).first->second;
    }
    // The index i - i % 3 is the first corner of the same triangle, 6 for 7 and 8; the other
    // corners' pieces are hung under its piece.
    for (std::size_t i = 0; i < mesh.Indices.size(); ++i) above[top(mesh.Indices[i])] = top(mesh.Indices[i - i % 3]);
    for (std::size_t i = 0; i < above.size(); ++i) above[i] = top(i);
    return above;
}

struct Leaf {
    float Area = 0, Volume = 0;
    Vector3 Root, Tip;  // so far apart that all else is its width
    // Area times its root grows with size as volume does, so big and small pieces are judged
    // alike. A cube of side 1 has area 6 and volume 1, far above the limit of 0.029; two skins in
    // one place have volume 0.
    bool Is() const {
        return std::abs(Volume) < 0.002f * Area * std::sqrt(Area);
    }  // nothing lies between its two sides
};

}  // namespace

MeshData Simplified(const MeshData& mesh, float error) {
    Simplifier simplifier(mesh);
    simplifier.Run(error);
    return simplifier.Result();
}

MeshData Thinned(const MeshData& mesh) {
    const std::vector<std::size_t> pieces = PiecesOf(mesh);
    std::map<std::size_t, Leaf> leaves;
    const auto at = [&](std::size_t index) { return mesh.Vertices[mesh.Indices[index]].Position; };
    for (std::size_t i = 0; i < mesh.Indices.size(); i += 3) {
        const auto [found, isNew] = leaves.try_emplace(pieces[mesh.Indices[i]]);
        Leaf& leaf = found->second;
        if (isNew) leaf.Root = leaf.Tip = at(i);
        const Vector3 across = Cross(at(i + 1) - at(i), at(i + 2) - at(i));
        // Each triangle spans a tetrahedron with the root, whose volume has a sign: around a solid
        // they add up to what it holds, while the two sides of a leaf cancel.
        leaf.Area += across.Length() / 2, leaf.Volume += Dot(across, at(i) - leaf.Root) / 6;
        for (std::size_t corner = i; corner < i + 3; ++corner)
            if (Distance(at(corner), leaf.Root) > Distance(leaf.Tip, leaf.Root)) leaf.Tip = at(corner);
    }
    constexpr int many = 8;
    if (std::ranges::count_if(leaves, [](const auto& each) { return each.second.Is(); }) < many) return mesh;

    MeshData result = mesh;
    // The vertices of dropped leaves stay in the list unused, so that the indices that are kept
    // remain right.
    result.Indices.clear();
    for (MeshData::Part& part : result.Parts) part.Count = 0;
    bool goes = true;  // the first of each part stays
    std::map<std::size_t, bool> decided;
    for (std::size_t i = 0, part = 0; i < mesh.Indices.size(); i += 3) {
        while (part < mesh.Parts.size() && i >= mesh.Parts[part].First + mesh.Parts[part].Count) ++part, goes = true;
        const std::size_t piece = pieces[mesh.Indices[i]];
        const auto [known, isNew] = decided.try_emplace(piece, false);
        // The first triangle of a piece decides for its later ones, so no leaf is torn. Solid
        // pieces stay and don't flip the turn.
        if (isNew && leaves[piece].Is()) known->second = goes = !goes;
        if (known->second) continue;
        for (std::size_t corner = i; corner < i + 3; ++corner) result.Indices.push_back(mesh.Indices[corner]);
        if (part < result.Parts.size()) result.Parts[part].Count += 3;
    }
    for (std::size_t i = 1; i < result.Parts.size(); ++i)
        result.Parts[i].First = result.Parts[i - 1].First + result.Parts[i - 1].Count;
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        const Leaf& leaf = leaves[pieces[i]];
        if (!leaf.Is() || leaf.Area == 0) continue;
        const Vector3 along = (leaf.Tip - leaf.Root).Normalized(), off = result.Vertices[i].Position - leaf.Root;
        // What is added is the way from the line between root and tip to the corner, so 1 cm
        // beside it becomes 2 cm. Root and tip lie on the line and don't move.
        result.Vertices[i].Position += off - along * Dot(off, along);
    }
    return result;
}

}  // namespace engine
