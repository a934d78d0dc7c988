#include "engine/shapes/ShapeMaker.h"

#include "engine/render/Material.h"
#include "engine/shapes/Noise.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/Rays.h"
#include "engine/shapes/Simplified.h"
#include "engine/shapes/Solids.h"

#include <array>
#include <map>

namespace engine {
namespace {

constexpr std::size_t mostFaces = 100000;

const Recipe& PlainCrate() {
    static const Recipe& crate =
        *new Recipe(Recipe::Parse(R"({"solids": [{"box": [0.8, 0.8, 0.8], "at": [0, 0.4, 0]}]})", "crate"));
    return crate;
}

Color Blend(Color a, Color b, float share) { return a + (b - a) * share; }

Palette::Shades ShadesOf(const std::string& text) {
    const Palette& palette = Palette::Get();
    const bool light = text.starts_with("light "), dark = text.starts_with("dark ");
    const std::string name = light || dark ? text.substr(text.find(' ') + 1) : text;
    for (const Palette::Shades& shades : palette.Colors())
        if (shades.Name == name) {
            if (light) return {text, shades.Light, Blend(shades.Light, Color::White(), 0.35f), shades.Plain};
            if (dark) return {text, shades.Dark, shades.Plain, Blend(shades.Dark, Color::Black(), 0.3f)};
            return shades;
        }
    const std::optional<Color> found = palette.Find(text);
    if (!found) Proof::Fault("no colour \"" + text + "\" in the palette");
    const Color color = found.value_or(Color::White());
    return {text, color, Blend(color, Color::White(), 0.2f), Blend(color, Color::Black(), 0.25f)};
}

// A matrix as a place without scale, and what is left of it.
void Split(const Matrix& whole, Vector3& at, Quaternion& turn, Matrix& rest) {
    at = whole.Position();
    turn = Quaternion::Look(whole.Direction(Vector3::Forward()), whole.Direction(Vector3::Up()));
    rest = Matrix::Place(at, turn, Vector3::One()).Inverse() * whole;
}

// Colours by height, as the ground was laid down: layers of uneven thickness run through all solids alike.
void Layer(Polygons& solid, float height, int colors) {
    const Bounds bounds = solid.GetBounds();
    height = std::max(height, bounds.Size.y / 200);
    auto top = [&](int layer) { return height * (static_cast<float>(layer) + 0.35f * Dice(layer).Swing()); };
    const int first = static_cast<int>(std::floor(bounds.Min().y / height)) - 1,
              last = static_cast<int>(std::ceil(bounds.Max().y / height)) + 1;
    std::vector<float> cuts;
    for (int layer = first; layer <= last; ++layer) cuts.push_back(top(layer));
    solid.Slice(1, cuts);
    for (Polygons::Face& face : solid.Faces) {
        float middle = 0;
        for (const int corner : face.Corners)
            middle += solid.Points[corner].y / static_cast<float>(face.Corners.size());
        int layer = first;
        while (layer < last && top(layer) < middle) ++layer;
        face.Look.Paint = static_cast<std::uint8_t>((layer % colors + colors) % colors);
    }
}

// How a surface is grained, by its colour: streaks along wood, none along stone, and hardly anything on metal and cloth.
struct Grain {
    float Along = 0.06f, Fine = 1;
};

Grain GrainOf(std::string_view color) {
    if (const std::size_t space = color.find(' '); space != color.npos) color.remove_prefix(space + 1);
    for (const std::string_view smooth :
         {"copper", "brass", "iron", "steel", "canvas", "cloth", "leather", "glass", "paper", "rust"})
        if (color == smooth) return {0.7f, 0.22f};
    for (const std::string_view mottled : {"sand", "dune", "clay", "stone", "slate", "bone"})
        if (color == mottled) return {0.7f, 0.5f};
    return {};
}

// The thing itself and what is seen of it in each mirror: two make four.
std::vector<Matrix> Mirrored(const std::string& axes) {
    std::vector<Matrix> all{{}};
    for (const char axis : axes) {
        const Matrix mirror =
            Matrix::Place({}, {}, {axis == 'x' ? -1.f : 1, axis == 'y' ? -1.f : 1, axis == 'z' ? -1.f : 1});
        for (std::size_t i = 0, count = all.size(); i < count; ++i) all.push_back(mirror * all[i]);
    }
    return all;
}

}  // namespace

struct ShapeMaker::Piece {
    Polygons Mesh;
    float Smooth = 50, Tone = 0;
    std::vector<Palette::Shades> Colors;  // for each paint of the mesh
    int Material = 0, Seed = 0;
    bool Ball = false, Solid = true;  // Solid: bodies meet it
    float Rope = 0;                   // half the thickness of what is long and thin; else 0
    Vector3 Along, Across;            // how the grain runs: steps on the picture of noise, a metre each way
};

struct ShapeMaker::Part {
    std::string Name;
    Vector3 At;
    Quaternion Turn;
    std::vector<Piece> Pieces;
    std::vector<Part> Children;
    const Recipe* Collider = nullptr;
    bool Exact = false;
};

struct ShapeMaker::Around {
    Palette::Exchange Colors;
    std::string Color = "wood";
    int Seed = 1, Material = 0;
    float Tone = 0;
    bool Solid = true;
};

const std::shared_ptr<Material>& ShapeMaterial(std::size_t index) {
    static const auto& materials = *new std::array<std::shared_ptr<Material>, std::size(ShapeMaterials)>{
        std::make_shared<Material>("Lit", "Shape"), std::make_shared<Material>("Unlit", "Glow"),
        [] {
            auto glass = std::make_shared<Material>("Lit", "Glass");
            glass->SetFloat("_Opacity", 0.45f);
            return glass;
        }(),
        [] {
            auto cloth = std::make_shared<Material>("Lit", "Cloth");
            cloth->SetFloat("_Wind", 1);
            return cloth;
        }()};
    return materials[index];
}

std::shared_ptr<Shape> ShapeMaker::Make(const std::string& name, const Recipe& recipe) {
    Part near, far;
    _within = {&recipe};
    _faces = 0;
    _rough = false;
    Build(recipe, {}, near, {});
    _rough = true;
    _faces = 0;
    Build(recipe, {}, far, {});
    near.Collider = &recipe["collider"];
    near.Exact = recipe["exact"].Bool();
    auto shape = std::make_shared<Shape>();
    shape->_name = name;
    shape->_iconTurn = recipe["icon"]["turn"].Vector();
    Bounds all;
    bool any = false;
    std::function<void(const Part&, const Matrix&)> measure = [&](const Part& part, const Matrix& place) {
        for (const Piece& piece : part.Pieces) {
            const Bounds bounds = piece.Mesh.GetBounds().Moved(place);
            all = any ? all.With(bounds) : bounds;
            any = true;
        }
        for (const Part& child : part.Children)
            measure(child, place * Matrix::Place(child.At, child.Turn, Vector3::One()));
    };
    measure(near, {});
    if (!any && &recipe != &PlainCrate()) {
        if (recipe) Proof::Fault("it has no solids: a crate stands for it");
        const Recipe& crate = _read("Parts/Crate");
        return Make(name, &recipe == &crate || !crate ? PlainCrate() : crate);
    }
    shape->_bounds = all;
    shape->_body = Finish(near, far, all.Size.Length());
    ShadeCorners(shape->_body);
    Simplify(shape->_body, all.Size.Length());
    return shape;
}

// From afar and in shadows corners may stray by a pixel: half a hundredth of the shape's size, then three.
void ShapeMaker::Simplify(ShapePart& part, float size) {
    if (part.Near && part.Near->Simpler()) {
        Mesh& plain = *part.Near->Simpler();
        plain.SetData(Simplified(plain.Data(), size * 0.0015f));
        Mesh& far = *plain.Simpler();
        far.SetData(Simplified(far.Data(), size * 0.005f));
        far.SetSimpler(std::make_shared<Mesh>(Simplified(Thinned(far.Data()), size * 0.03f), far.Name()));
    }
    for (ShapePart& child : part.Children) Simplify(child, size);
}

// All copies that a recipe asks for: a row, then a circle of such rows, or a seeded scatter; each may be mirrored.
void ShapeMaker::Build(const Recipe& recipe, const Matrix& place, Part& part, const Around& around) {
    std::vector<Matrix> copies{{}};
    auto multiply = [&](int count, const std::function<Matrix(int)>& copy) {
        std::vector<Matrix> all;
        for (int i = 0; i < count; ++i)
            for (const Matrix& one : copies) all.push_back(copy(i) * one);
        copies = std::move(all);
    };
    const int seed = recipe["seed"].Int(around.Seed);
    if (const int row = recipe["row"].Count(0, 0, 1000)) {
        const Vector3 step = recipe["step"].Vector({1, 0, 0});
        multiply(row, [&](int i) { return Matrix::Place(step * static_cast<float>(i), {}, Vector3::One()); });
    }
    if (const int count = recipe["around"].Count(0, 0, 1000))
        multiply(count, [&](int i) {
            return Matrix::Place({}, Quaternion::Euler(0, 360.f * static_cast<float>(i) / static_cast<float>(count), 0),
                                 Vector3::One());
        });
    if (const int count = recipe["scatter"].Count(0, 0, 1000)) {
        const Vector3 area = recipe["area"].Vector(Vector3::One());
        Dice dice(seed + 77);
        multiply(count, [&](int) {
            const Vector3 at = dice.Swings() * area * 0.5f;
            return Matrix::Place(at, Quaternion::Euler(0, dice.Share() * 360, 0), Vector3::One());
        });
    }
    // "loose": how far copies stray in place, turn and size.
    const Recipe& loose = recipe["loose"];
    const float shift = loose.IsNumber() ? loose.Float() : loose[0].Float(), tilt = loose[1].Float(),
                grow = loose[2].Float();
    const std::vector<Matrix> mirrored = Mirrored(recipe["mirror"].String().substr(0, 3));

    Dice dice(seed);
    int index = 0;
    for (const Matrix& copy : copies) {
        const Vector3 by = dice.Swings() * shift, turn = dice.Swings() * tilt;
        const float size = 1 + dice.Swing() * grow;
        Around inside = around;
        inside.Seed = seed + index * 31;
        inside.Tone = copies.size() > 1 ? around.Tone + dice.Swing() * 0.22f : around.Tone;
        // Strays about its own middle: the recipe's place comes first.
        const Matrix own = Matrix::Place(recipe["at"].Vector() + by,
                                         Quaternion::Euler(recipe["turn"].Vector()) * Quaternion::Euler(turn),
                                         recipe["size"].Vector(Vector3::One()) * size);
        for (const Matrix& mirror : mirrored) BuildOne(recipe, place * mirror * copy * own, part, inside);
        ++index;
    }
}

void ShapeMaker::BuildOne(const Recipe& recipe, const Matrix& place, Part& part, Around around) {
    if (recipe["colour"].IsText()) around.Color = Palette::Exchanged(recipe["colour"].String(), around.Colors);
    if (const Recipe& material = recipe["material"]) around.Material = material.OneOf({"", "glow", "glass", "cloth"});
    if (recipe.Has("solid")) around.Solid = recipe["solid"].Bool();

    Part* into = &part;
    Matrix inside = place;
    if (const std::string name = recipe["name"].String(); !name.empty()) {
        Part& child = part.Children.emplace_back();
        child.Name = name;
        child.Collider = &recipe["collider"];
        child.Exact = recipe["exact"].Bool();
        Split(place, child.At, child.Turn, inside);
        into = &child;
    }

    if (const std::string other = recipe["shape"].String(); !other.empty()) {
        Around shape = around;
        for (auto& [from, to] : recipe["colours"].Members())
            shape.Colors[from] = Palette::Exchanged(to.String(), around.Colors);
        const Recipe* text = &_read(other);
        if (!*text) {
            Proof::Fault("there is no shape \"" + other + "\": a crate stands for it");
            text = _read("Parts/Crate") ? &_read("Parts/Crate") : &PlainCrate();
        }
        for (const char* alone : {"icon", "collider", "exact"}) (*text)[alone].Skip();
        if (std::find(_within.begin(), _within.end(), text) == _within.end()) {
            _within.push_back(text);
            Build(*text, inside, *into, shape);
            _within.pop_back();
        } else {
            Proof::Fault("it is made of itself, by way of \"" + other + "\"");
        }
    }
    if (const Recipe& solids = recipe["solids"])
        for (std::size_t i = 0; i < solids.Size(); ++i) {
            Around solid = around;
            solid.Seed = around.Seed + static_cast<int>(i) * 101;
            solid.Tone = around.Tone + Dice(solid.Seed).Swing() * 0.1f;
            Build(solids[i], inside, *into, solid);
        }
    if (IsSolid(recipe)) AddSolid(recipe, inside, *into, around);
}

void ShapeMaker::AddSolid(const Recipe& recipe, const Matrix& place, Part& part, const Around& around) {
    if (_faces > mostFaces) return;
    Solid solid = MakeSolid(recipe, _rough, around.Seed);
    _faces += solid.Mesh.Faces.size();
    if (_faces > mostFaces) Proof::Fault("it has more than 100,000 faces: what comes after them is left out");
    // Grain runs along the longest side; that of stone and cloth runs nowhere.
    const Vector3 size = solid.Mesh.GetBounds().Size;
    Vector3 along = size.x > std::max(size.y, size.z) ? Vector3::Right()
                    : size.y > size.z                 ? Vector3::Up()
                                                      : Vector3::Forward();
    if (const std::vector<Vector3> path = recipe["tube"].Points(); path.size() > 1)
        along = (path.back() - path.front()).Normalized();
    const Vector3 side = Cross(along, std::abs(along.y) < 0.7f ? Vector3::Up() : Vector3::Right()).Normalized();
    const std::string first = recipe["colour"].Size() ? recipe["colour"].Texts()[0] : around.Color;
    const Grain grain = GrainOf(Palette::Exchanged(first, around.Colors));
    const float streaks = recipe.Has("rock") || recipe.Has("sheet") || recipe.Has("ball") ? 0.7f : grain.Along;
    solid.Mesh.Move(place);
    Piece piece{
        std::move(solid.Mesh), solid.Smooth, around.Tone + recipe["tone"].Float(), {}, around.Material, around.Seed,
        recipe.Has("ball"),    around.Solid};
    auto shades = [&](const std::string& color) { return ShadesOf(Palette::Exchanged(color, around.Colors)); };
    if (const Recipe& strata = recipe["strata"]; strata.Size() > 1) {  // the height of a layer, then colours from below
        for (std::size_t i = 1; i < strata.Size(); ++i) piece.Colors.push_back(shades(strata[i].String()));
        Layer(piece.Mesh, std::max(strata[0].Float(1), 0.01f), static_cast<int>(strata.Size()) - 1);
    } else if (recipe["colour"].Size()) {
        for (const std::string& color : recipe["colour"].Texts()) piece.Colors.push_back(shades(color));
    } else {
        piece.Colors.assign(static_cast<std::size_t>(solid.Stripes), ShadesOf(around.Color));
    }
    piece.Colors.push_back(recipe.Has("ends") ? shades(recipe["ends"].String()) : piece.Colors[0]);
    if (recipe.Has("tube") || recipe.Has("ring") || recipe.Has("coil")) {
        const std::vector<float> radius = recipe["radius"].Floats();
        piece.Rope = radius.empty() ? recipe["radius"].Float(0.05f) : *std::max_element(radius.begin(), radius.end());
        if (piece.Rope > 0.08f) piece.Rope = 0;
        if (_rough && piece.Rope) piece.Smooth = 180;  // grows to a pixel's width all around
    }
    const float fine = recipe["grain"].Float(recipe.Has("sheet") ? 0.15f : recipe.Has("rock") ? 1 : grain.Fine);
    piece.Along = place.Direction(along) * (streaks * fine);
    piece.Across = place.Direction(side + Cross(along, side) * 0.8f) * (0.7f * fine);
    part.Pieces.push_back(std::move(piece));
}

MeshData ShapeMaker::Paint(const Part& part) const {
    MeshData mesh;
    std::vector<std::uint32_t> indices[std::size(ShapeMaterials)];
    for (const Piece& piece : part.Pieces) {
        const Polygons& solid = piece.Mesh;
        const std::size_t points = solid.Points.size();
        std::vector<Vector3> normals;
        std::vector<std::vector<int>> faces(points);
        for (std::size_t f = 0; f < solid.Faces.size(); ++f) {
            normals.push_back(solid.Normal(solid.Faces[f]));
            for (const int corner : solid.Faces[f].Corners) faces[corner].push_back(static_cast<int>(f));
        }
        const Vector3 size = solid.GetBounds().Size;
        const float cosine = std::cos(piece.Smooth * ToRadians),
                    hills = 2.3f / std::max({size.x, size.y, size.z, 0.02f});
        std::map<std::array<int, 5>, std::uint32_t> known;
        for (std::size_t f = 0; f < solid.Faces.size(); ++f) {
            const Polygons::Face& face = solid.Faces[f];
            if (normals[f].SqrLength() < 1e-18f) continue;  // only joins its neighbours
            const Vector3 own = normals[f] / std::max(normals[f].Length(), 1e-20f);
            const Palette::Shades& shades =
                piece.Colors[std::min<std::size_t>(face.Look.Paint, piece.Colors.size() - 1)];
            const std::vector<int> corners = solid.Triangles(face);
            for (const int corner : corners) {
                // Large faces decide: flat ones stay flat, and the bevels between them turn the light.
                Vector3 normal;
                for (const int g : faces[corner])
                    if (Dot(normals[g], own) > Polygons::Crease(face, solid.Faces[g], cosine) * normals[g].Length())
                        normal += normals[g];
                normal = normal.SqrLength() > 0 ? normal / normal.Length() : own;

                const Vector3 at = solid.Points[corner];
                float tone = piece.Tone + Noise(at * hills + Vector3{piece.Seed * 3.7f, 0, 0}, piece.Seed) * 0.3f +
                             normal.y * 0.1f + face.Look.Tone;
                tone = std::clamp(tone, -1.f, 1.f);
                const Color color =
                    tone > 0 ? Blend(shades.Plain, shades.Light, tone) : Blend(shades.Plain, shades.Dark, -tone);
                const Color32 paint(color.WithAlpha(1));
                auto whole = [](float f) { return static_cast<int>(std::lround(f * 500)); };
                const std::array<int, 5> key{corner, whole(normal.x), whole(normal.y), whole(normal.z),
                                             paint.r << 16 | paint.g << 8 | paint.b};
                const auto [vertex, fresh] = known.try_emplace(key, static_cast<std::uint32_t>(mesh.Vertices.size()));
                if (fresh)
                    mesh.Vertices.push_back(
                        {at, normal, paint, {Dot(at, piece.Along), Dot(at, piece.Across)}, piece.Rope});
                indices[piece.Material].push_back(vertex->second);
            }
        }
    }
    for (const auto& list : indices) {
        if (list.empty()) continue;
        mesh.Parts.push_back(
            {static_cast<std::uint32_t>(mesh.Indices.size()), static_cast<std::uint32_t>(list.size())});
        mesh.Indices.insert(mesh.Indices.end(), list.begin(), list.end());
    }
    return mesh;
}

namespace {

std::shared_ptr<const Surface> SurfaceOf(const MeshData& mesh) {
    auto surface = std::make_shared<Surface>();
    // Corners that differ only in colour or light are one point for physics.
    std::map<std::array<int, 3>, std::uint32_t> known;
    std::vector<std::uint32_t> become;
    for (const Vertex& vertex : mesh.Vertices) {
        auto whole = [](float f) { return static_cast<int>(std::lround(f * 10000)); };
        const auto [point, fresh] =
            known.try_emplace({whole(vertex.Position.x), whole(vertex.Position.y), whole(vertex.Position.z)},
                              static_cast<std::uint32_t>(surface->Points.size()));
        if (fresh) surface->Points.push_back(vertex.Position);
        become.push_back(point->second);
    }
    for (std::size_t i = 0; i < mesh.Indices.size(); i += 3) {
        const std::uint32_t a = become[mesh.Indices[i]], b = become[mesh.Indices[i + 1]],
                            c = become[mesh.Indices[i + 2]];
        if (a != b && b != c && c != a) surface->Corners.insert(surface->Corners.end(), {a, b, c});
    }
    return surface;
}

std::shared_ptr<const Surface> SurfaceOf(const Polygons& solid) {
    MeshData mesh;
    for (const Vector3 point : solid.Points) mesh.Vertices.push_back({point, {}, {}, {}});
    for (const Polygons::Face& face : solid.Faces)
        for (const int corner : solid.Triangles(face)) mesh.Indices.push_back(static_cast<std::uint32_t>(corner));
    return SurfaceOf(mesh);
}

// Whether it fills the box around it, but for small corners: no doorway, no window, no space between legs.
bool IsBox(const Polygons& solid, float share) {
    const Bounds bounds = solid.GetBounds();
    const Vector3 size = bounds.Size, low = bounds.Min();
    if (solid.Volume() <= share * size.x * size.y * size.z) return false;
    std::vector<RayTargets::Triangle> triangles;
    for (const Polygons::Face& face : solid.Faces) {
        const std::vector<int> corners = solid.Triangles(face);
        for (std::size_t i = 0; i < corners.size(); i += 3) {
            const Vector3 a = solid.Points[corners[i]];
            triangles.push_back({a, solid.Points[corners[i + 1]] - a, solid.Points[corners[i + 2]] - a});
        }
    }
    const RayTargets targets(std::move(triangles));
    constexpr int cells = 8;
    for (const int axis : {0, 1, 2}) {
        const Vector3 way{axis == 0 ? 1.f : 0, axis == 1 ? 1.f : 0, axis == 2 ? 1.f : 0};
        const Vector3 right{axis == 0 ? 0 : size.x, axis == 0 ? size.y : 0, 0},
            up{0, axis == 2 ? size.y : 0, axis == 2 ? 0 : size.z};
        bool open[cells][cells];
        for (int x = 0; x < cells; ++x)
            for (int y = 0; y < cells; ++y) {
                auto place = [](int cell) { return (static_cast<float>(cell) + 0.5f) / cells; };
                const Vector3 from = low - way * (size.Length() * 0.1f) + right * place(x) + up * place(y);
                open[x][y] = !targets.Blocked({from, way}, 1e9f);
                if (x && y && open[x][y] && open[x - 1][y] && open[x][y - 1] && open[x - 1][y - 1]) return false;
            }
    }
    return true;
}

ShapeCollider ColliderOf(const Polygons& solid, bool ball) {
    const Bounds bounds = solid.GetBounds();
    const Vector3 size = bounds.Size;
    const float least = std::min({size.x, size.y, size.z}), most = std::max({size.x, size.y, size.z});
    if (ball && least > most * 0.9f) return {ShapeCollider::Sphere, bounds.Center, size, nullptr};
    if (least < 0.02f || IsBox(solid, 0.72f)) return {ShapeCollider::Box, bounds.Center, size, nullptr};
    return {ShapeCollider::Mesh, bounds.Center, size, SurfaceOf(solid)};
}

}  // namespace

ShapePart ShapeMaker::Finish(const Part& near, const Part& far, float size) const {
    ShapePart part;
    part.Name = near.Name;
    part.At = near.At;
    part.Turn = near.Turn;
    if (!near.Pieces.empty()) {
        MeshData mesh = Paint(near);
        if (near.Exact) part.Exact = SurfaceOf(mesh);
        bool used[std::size(ShapeMaterials)] = {};
        for (const Piece& piece : near.Pieces) used[piece.Material] = true;
        for (std::size_t i = 0; i < std::size(used); ++i)
            if (used[i]) part.Materials.push_back(ShapeMaterial(i));
        part.Near = std::make_shared<Mesh>(std::move(mesh), near.Name);

        // What is small isn't seen from afar, but every material keeps its place.
        const auto without = [&](float least) {
            Part rough;
            bool left[std::size(ShapeMaterials)] = {};
            for (const Piece& piece : far.Pieces)
                if (piece.Mesh.GetBounds().Size.Length() > least || !left[piece.Material]) {
                    left[piece.Material] = true;
                    rough.Pieces.push_back(piece);
                }
            return std::make_shared<Mesh>(Paint(rough), near.Name);
        };
        const auto plain = without(size * 0.02f);
        plain->SetSimpler(without(size * 0.12f));
        part.Near->SetSimpler(plain);
    }

    const Recipe& wanted = *near.Collider;
    const std::string kind = wanted.String();
    std::vector<const Piece*> met;
    Polygons all, rough;
    for (std::size_t i = 0; i < std::min(near.Pieces.size(), far.Pieces.size()); ++i) {
        constexpr float large = 8;  // metres: there the plainer one lies so deep that his eyes would come inside
        const float length = far.Pieces[i].Mesh.GetBounds().Size.Length();
        const Piece& piece = (length > large ? near : far).Pieces[i];
        if (!piece.Solid) continue;
        all.Add(piece.Mesh);
        if (length > size * 0.12f || rough.Faces.empty()) rough.Add(piece.Mesh);
        if (length > size * 0.2f) met.push_back(&piece);
    }
    if (wanted.IsList() || wanted.IsRecord()) {
        auto add = [&](const Recipe& recipe) {
            Solid solid = MakeSolid(recipe, true, 1);
            solid.Mesh.Move(
                Matrix::Place(recipe["at"].Vector(), Quaternion::Euler(recipe["turn"].Vector()), Vector3::One()));
            part.Colliders.push_back(ColliderOf(solid.Mesh, recipe.Has("ball")));
        };
        if (wanted.IsRecord()) add(wanted);
        for (std::size_t i = 0; i < wanted.Size(); ++i) add(wanted[i]);
    } else if (kind == "none" || all.Faces.empty()) {
    } else if (kind == "box" || (kind.empty() && IsBox(all, 0.6f))) {
        part.Colliders.push_back({ShapeCollider::Box, all.GetBounds().Center, all.GetBounds().Size, nullptr});
    } else if (kind.empty() && !met.empty() && met.size() <= 6) {
        for (const Piece* piece : met) part.Colliders.push_back(ColliderOf(piece->Mesh, piece->Ball));
    } else {
        part.Colliders.push_back({ShapeCollider::Mesh, all.GetBounds().Center, all.GetBounds().Size, SurfaceOf(rough)});
    }

    for (std::size_t i = 0; i < near.Children.size(); ++i)
        part.Children.push_back(Finish(near.Children[i], far.Children[i], size));
    return part;
}

}  // namespace engine
