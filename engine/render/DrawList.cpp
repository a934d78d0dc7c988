#include "engine/render/DrawList.h"

#include "engine/render/MeshGpu.h"
#include "engine/render/Renderer.h"

#include <algorithm>
#include <bit>
#include <cstddef>
#include <cstring>

namespace engine {
namespace {

float Number(const DrawItem& item, std::string_view name, float otherwise) {
    for (const Properties* from : {item.Block, item.Material})
        if (from && from->Has(name)) return from->Float(name);
    return otherwise;
}
float Alpha(const DrawItem& item) {
    const Properties* from = item.Block && item.Block->Has("_Color") ? item.Block : item.Material;
    return (from ? from->Color("_Color").a : 1) * Number(item, "_Opacity", 1);
}

bool SameDraw(const DrawItem& a, const DrawItem& b) {
    return a.Shader == b.Shader && a.Material == b.Material && a.Block == b.Block && a.Array == b.Array &&
           a.First == b.First && a.Count == b.Count && a.Mirrored == b.Mirrored && a.Again == b.Again &&
           a.Dark == b.Dark && a.Depths == b.Depths && a.Picture == b.Picture && a.Pose.empty() && b.Pose.empty() &&
           !a.Instances && !b.Instances;
}

std::uint64_t Bits(const void* pointer, int count) {
    return (reinterpret_cast<std::uintptr_t>(pointer) >> 4) * 0x9e3779b97f4a7c15u >> (64 - count);
}

const void* At(std::size_t offset) { return reinterpret_cast<const void*>(offset); }

}  // namespace

void DescribeCorners() {
    for (const GLuint used : {0, 2, 3}) glEnableVertexAttribArray(used);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(FlatCorner), At(offsetof(FlatCorner, At)));
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(FlatCorner), At(offsetof(FlatCorner, Color)));
    glVertexAttribPointer(3, 2, GL_FLOAT, GL_FALSE, sizeof(FlatCorner), At(offsetof(FlatCorner, Uv)));
}

void DrawList::SetPlanes(const Matrix& toClip) {
    const auto& m = toClip.m;
    for (int i = 0; i < 6; ++i) {
        const int axis = i / 2;
        const float sign = i % 2 ? -1.f : 1.f;
        Planes[i] = {m[0][3] + sign * m[0][axis], m[1][3] + sign * m[1][axis], m[2][3] + sign * m[2][axis],
                     m[3][3] + sign * m[3][axis]};
    }
}

const Mesh& DrawList::Enough(const Mesh& mesh, float pixels) const {
    const Mesh* enough = &mesh;
    // On a shadow map a plainer surface than the seen one would lie over its hollows and darken them.
    const float far = ForShadows ? 400 : FarSize;
    for (const float most : {std::max(far, FarSize * 2.2f), far, FarSize * 0.3f, FarSize * 0.1f})
        if (pixels < most && enough->Simpler()) enough = enough->Simpler().get();
    return *enough;
}

void DrawList::Add(const Renderer& renderer, const Mesh& mesh, const Matrix& place, std::span<const Matrix> pose) {
    if (!mesh.Corners()) return;
    const Mesh::Gpu& gpu = mesh.OnGpu();
    DrawItem item;
    item.Array = gpu.Array;
    item.IndexType = gpu.Short ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
    item.Place = &place;
    item.Pose = pose;
    item.Block = renderer.Properties().get();
    const Vector3 x{place.m[0][0], place.m[0][1], place.m[0][2]}, y{place.m[1][0], place.m[1][1], place.m[1][2]},
        z{place.m[2][0], place.m[2][1], place.m[2][2]};
    item.Mirrored = pose.empty() && Dot(Cross(x, y), z) < 0;
    item.Distance = Dot(renderer.WorldBounds().Center - Eye, Forward);
    item.Size = renderer.WorldBounds().Size.Length() / 2;
    item.Dark = !Reached(renderer.WorldBounds());
    const auto& materials = renderer.SharedMaterials();
    for (std::size_t slot = 0; slot < materials.size(); ++slot) {
        if (!materials[slot]) continue;
        item.Material = materials[slot].get();
        item.Shader = &Shader::Get(materials[slot]->Shader());
        item.Again = slot >= mesh.PartCount();
        item.First = 0, item.Count = mesh.Corners();
        if (const auto& parts = mesh.Data().Parts; !item.Again && !parts.empty())
            item.First = parts[slot].First, item.Count = parts[slot].Count;
        Add(item);
    }
}

void DrawList::Add(DrawItem item) {
    const ShaderText& text = item.Shader->Text;
    item.Depths = Depths;
    if (!item.Count || (ForShadows && (!text.CastsShadow || item.Again))) return;
    const float alpha = text.Mixes == ShaderText::Blend::Solid ? Alpha(item) : 1;
    if (alpha <= 0 || (ForShadows && alpha < 0.5f)) return;
    if (text.Mixes != ShaderText::Blend::Solid || alpha < 1 || item.Again) {
        _clear.push_back(item);
        return;
    }
    // The parts of a body lie side by side: they have one pose.
    const std::uint64_t what =
        item.Pose.empty() ? item.Array : std::bit_cast<std::uint32_t>(item.Pose[0].m[3][0]) * 0x9e3779b9u >> 10;
    item.Order = Bits(item.Shader, 8) << 56 | Bits(item.Material, 16) << 40 | Bits(item.Block, 16) << 24 | what << 2 |
                 static_cast<std::uint64_t>(item.Dark) << 1 | static_cast<std::uint64_t>(item.Mirrored);
    item.Distance += item.Size;  // what lies all around comes late
    _solid.push_back(item);
}

void DrawList::AddFlat(const Renderer& renderer, std::span<const FlatCorner> corners,
                       std::span<const std::uint16_t> indices, const Texture* picture, Vector3 center) {
    if (ForShadows || indices.empty()) return;
    const Material* material = renderer.SharedMaterial().get();
    DrawItem item;
    item.Shader = &Shader::Get(material ? material->Shader() : "Sprite");
    item.Material = material;
    item.Block = renderer.Properties().get();
    item.Picture = picture;
    item.Depths = Depths;
    item.Distance = Dot(center - Eye, Forward);
    item.First = static_cast<std::uint32_t>(_flatIndices.size());
    item.Count = static_cast<std::uint32_t>(indices.size());
    const auto base = static_cast<std::uint32_t>(_corners.size());
    for (const std::uint16_t index : indices) _flatIndices.push_back(base + index);
    _corners.insert(_corners.end(), corners.begin(), corners.end());
    _clear.push_back(item);
}

std::uint64_t DrawList::Print() const {
    std::uint64_t print = 14695981039346656037u;
    auto mix = [&](const Matrix& m) {
        for (const auto& column : m.m)
            for (const float part : column) print = (print ^ std::bit_cast<std::uint32_t>(part)) * 1099511628211u;
    };
    for (const DrawItem& item : _solid) {
        print = (print ^ item.Array ^ static_cast<std::uint64_t>(item.First) << 32 ^ item.Count) * 1099511628211u;
        if (item.Pose.empty() && item.Place)
            for (const Matrix& place : std::span(item.Place, item.Places)) mix(place);
        for (const Matrix& bone : item.Pose) mix(bone);
    }
    return print;
}

void DrawList::Clear() {
    _solid.clear();
    _clear.clear();
    _corners.clear();
    _flatIndices.clear();
    Around = {};
    Draws = Triangles = 0;
}

// Equals side by side, to become one draw; those from near to far, so that little is painted over. Small things, which
// hide little, come last.
void DrawList::SortSolid() {
    std::sort(_solid.begin(), _solid.end(), [](const DrawItem& a, const DrawItem& b) {
        return a.Order != b.Order ? a.Order < b.Order : a.Distance < b.Distance;
    });
    if (ForShadows) return;
    for (auto first = _solid.begin(); first != _solid.end();) {
        const auto end =
            std::find_if(first, _solid.end(), [&](const DrawItem& item) { return item.Order != first->Order; });
        float nearest = first->Distance, covered = 0;  // about as much of the view
        for (auto item = first; item != end; ++item) {
            nearest = std::min(nearest, item->Distance);
            const float angle = item->Size / std::max(item->Distance - item->Size, item->Size + 0.01f);
            covered += angle * angle;
        }
        if (nearest < Ground && covered < 0.003f) nearest += Small;
        for (; first != end; ++first) first->Distance = nearest;
    }
    std::stable_sort(_solid.begin(), _solid.end(),
                     [](const DrawItem& a, const DrawItem& b) { return a.Distance < b.Distance; });
}

void DrawList::Paint(std::vector<DrawItem>& items, bool sort) {
    if (items.empty()) return;
    if (sort && &items == &_solid)
        SortSolid();
    else if (sort)
        std::stable_sort(items.begin(), items.end(),
                         [](const DrawItem& a, const DrawItem& b) { return a.Distance > b.Distance; });
    Upload(items);

    // A software driver first places all triangles, on one thread, then fills them, on all others. In portions it does
    // both at once: a small first one sets the others to work, and they fill all that is large while it places the rest.
    constexpr int firstPortion = 15'000, portion = 45'000;
    const bool inPortions = !ForShadows && gl::Open().Software;
    int begun = Triangles;
    std::size_t place = 0;
    for (std::size_t i = 0; i < items.size();) {
        DrawItem item = items[i];
        std::size_t end = i + 1, equals = item.Places;
        if (!item.Array) {
            while (end < items.size() && !items[end].Array && items[end].Shader == item.Shader &&
                   items[end].Material == item.Material && items[end].Block == item.Block &&
                   items[end].Picture == item.Picture && items[end].Depths == item.Depths)
                item.Count += items[end++].Count;
        } else {
            while (end < items.size() && SameDraw(item, items[end])) equals += items[end++].Places;
        }
        const bool endsLarge = i && item.Distance >= Small && items[i - 1].Distance < Small;
        if (inPortions && (endsLarge || Triangles - begun > (begun ? portion : firstPortion)))
            glFlush(), begun = Triangles;
        glDepthRangef(0, item.Depths);
        Run(item, equals, place);
        if (item.Array && item.Place && item.Pose.empty()) place += equals;
        i = end;
    }
    glDepthRangef(0, 1);
    glBindVertexArray(0);
}

void DrawList::Upload(std::vector<DrawItem>& items) {
    _places.clear();
    _sortedIndices.clear();
    for (DrawItem& item : items) {
        if (!item.Array) {  // flat ones are laid behind each other in drawing order, so that neighbours become one draw
            const auto first = _flatIndices.begin() + item.First;
            item.First = static_cast<std::uint32_t>(_sortedIndices.size());
            _sortedIndices.insert(_sortedIndices.end(), first, first + item.Count);
        } else if (item.Place && item.Pose.empty()) {
            for (const Matrix& place : std::span(item.Place, item.Places))
                for (int row = 0; row < 3; ++row)
                    for (int column = 0; column < 4; ++column) _places.push_back(place.m[column][row]);
        }
    }
    if (!_placeBuffer) _placeBuffer = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
    glBindBuffer(GL_ARRAY_BUFFER, _placeBuffer);
    gl::Fill(GL_ARRAY_BUFFER, _places, GL_STREAM_DRAW);
    if (!_sortedIndices.empty()) {
        if (!_flatArray) {
            _flatArray = gl::Name<gl::Kind::VertexArray>(gl::Made(glGenVertexArrays));
            _cornerBuffer = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
            _indexBuffer = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
            glBindVertexArray(_flatArray);
            glBindBuffer(GL_ARRAY_BUFFER, _cornerBuffer);
            glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _indexBuffer);
            DescribeCorners();
        }
        glBindVertexArray(_flatArray);
        glBindBuffer(GL_ARRAY_BUFFER, _cornerBuffer);
        gl::Fill(GL_ARRAY_BUFFER, _corners, GL_STREAM_DRAW);
        gl::Fill(GL_ELEMENT_ARRAY_BUFFER, _sortedIndices, GL_STREAM_DRAW);
    }
}

void DrawList::Run(const DrawItem& item, std::size_t equals, std::size_t firstPlace) {
    const ShaderText& text = item.Shader->Text;
    const bool overlaid = text.Mixes != ShaderText::Blend::Solid || item.Again || (!ForShadows && Alpha(item) < 1);
    const bool above = overlaid && Number(item, "_DepthTest", 0) == static_cast<float>(DepthTest::Always);
    unsigned variant = ForShadows ? Shader::DepthOnly : item.Dark ? Shader::Plain : Shader::Lamps;
    if (!item.Pose.empty()) variant |= Shader::Skinned;
    if (!ForShadows && (item.Picture || (item.Material && item.Material->Texture("_MainTex")) ||
                        (item.Block && item.Block->Texture("_MainTex"))))
        variant |= Shader::Textured;
    if (item.Block && item.Block->Texture("_Mask")) variant |= Shader::Masked;

    Place(item, firstPlace);
    const auto instances = static_cast<GLsizei>(item.Instances ? item.Instances : item.Array ? equals : 1);
    auto draw = [&](unsigned with) { Draw(item, with, instances); };

    (text.Shows == ShaderText::Sides::Both ? glDisable : glEnable)(GL_CULL_FACE);
    glFrontFace(item.Mirrored != (text.Shows == ShaderText::Sides::Inner) ? GL_CCW : GL_CW);
    (text.TestsDepth && !above ? glEnable : glDisable)(GL_DEPTH_TEST);
    if (!overlaid) {
        glDisable(GL_BLEND);
        glDepthMask(GL_TRUE);
        return draw(variant);
    }
    if (text.Mixes == ShaderText::Blend::Solid && !item.Again && !above) {  // a fading solid hides its own far side
        glDisable(GL_BLEND);
        glDepthMask(GL_TRUE);
        glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
        draw((variant & Shader::Skinned) | Shader::DepthOnly);
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    }
    glDepthMask(GL_FALSE);
    glEnable(GL_BLEND);
    const bool adds = text.Mixes == ShaderText::Blend::Add,
               isDrawn = IsSmoothed && text.Mixes == ShaderText::Blend::Drawn;
    const GLenum below = adds ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA;
    glBlendFuncSeparate(GL_SRC_ALPHA, below, adds || isDrawn ? GL_ZERO : GL_ONE, below);
    // The same surface once more, worked out by another program, may come out a hair behind the first.
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(-1, -2);
    draw(variant);
    glDisable(GL_POLYGON_OFFSET_FILL);
}

void DrawList::Place(const DrawItem& item, std::size_t firstPlace) const {
    glBindVertexArray(item.Array ? item.Array : GLuint(_flatArray));
    if (!item.Place) {  // as it stands
        glVertexAttrib4f(1, 0, 1, 0, 0);
        for (GLuint row = 0; row < 3; ++row) glVertexAttrib4f(6 + row, row == 0, row == 1, row == 2, 0);
    }
    if (item.Array && item.Place && item.Pose.empty()) {
        glBindBuffer(GL_ARRAY_BUFFER, _placeBuffer);
        for (GLuint row = 0; row < 3; ++row) {
            glEnableVertexAttribArray(6 + row);
            glVertexAttribDivisor(6 + row, 1);
            glVertexAttribPointer(6 + row, 4, GL_FLOAT, GL_FALSE, 48, At(firstPlace * 48 + row * 16));
        }
    }
}

void DrawList::Draw(const DrawItem& item, unsigned variant, GLsizei instances) {
    const Shader::Program& program = item.Shader->Use(variant);
    Shader::Set(program, item.Material, item.Block, item.Picture);
    const bool isNewPose =
        !item.Pose.empty() && (item.Pose.size() != program.Pose.size() ||
                               std::memcmp(item.Pose.data(), program.Pose.data(), item.Pose.size_bytes()));
    if (isNewPose) {
        program.Pose.assign(item.Pose.begin(), item.Pose.end());
        std::array<Vector4, 192> rows;
        const std::size_t bones = std::min<std::size_t>(item.Pose.size(), 64);
        for (std::size_t bone = 0; bone < bones; ++bone)
            for (std::size_t row = 0; row < 3; ++row) {
                const auto& m = item.Pose[bone].m;
                rows[bone * 3 + row] = {m[0][row], m[1][row], m[2][row], m[3][row]};
            }
        glUniform4fv(program.Bones, static_cast<GLsizei>(bones * 3), &rows[0].x);
    }
    const std::size_t bytes = item.IndexType == GL_UNSIGNED_SHORT ? 2 : 4;
    if (!item.Array)
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(item.Count), GL_UNSIGNED_INT, At(item.First * 4));
    else if (!item.IndexType)
        glDrawArraysInstanced(GL_TRIANGLES, 0, static_cast<GLsizei>(item.Count), instances);
    else
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(item.Count), item.IndexType, At(item.First * bytes),
                                instances);
    ++Draws;
    Triangles += static_cast<int>(item.Count / 3) * instances;
}

}  // namespace engine
