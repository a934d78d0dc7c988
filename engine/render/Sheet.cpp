#include "engine/render/Sheet.h"

#include "engine/render/Lists.h"

#include <cstddef>

namespace engine {

struct Sheet::Gpu {
    gl::Name<gl::Kind::VertexArray> Array;
    gl::Name<gl::Kind::Buffer> Corners, Indices;
    std::vector<PropertyBlock> Blocks;  // clip and mask of each batch
    unsigned Version = 0;
};

Sheet::Sheet(World& world) : _world(world) { world.Get<Graphics>().GetLists().sheets.push_back(this); }
Sheet::~Sheet() { std::erase(_world.Get<Graphics>().GetLists().sheets, this); }

void Sheet::Upload() {
    if (!Visible || Indices.empty()) return;
    if (!_gpu) {
        _gpu = std::make_unique<Gpu>();
        _gpu->Array = gl::Name<gl::Kind::VertexArray>(gl::Made(glGenVertexArrays));
        _gpu->Corners = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
        _gpu->Indices = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
        glBindVertexArray(_gpu->Array);
        glBindBuffer(GL_ARRAY_BUFFER, _gpu->Corners);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, _gpu->Indices);
        DescribeCorners();
    }
    if (_gpu->Version == _version) return;
    _gpu->Version = _version;
    glBindVertexArray(_gpu->Array);
    glBindBuffer(GL_ARRAY_BUFFER, _gpu->Corners);
    gl::Fill(GL_ARRAY_BUFFER, Corners, GL_DYNAMIC_DRAW);
    gl::Fill(GL_ELEMENT_ARRAY_BUFFER, Indices, GL_DYNAMIC_DRAW);
    _gpu->Blocks.assign(Batches.size(), {});
    for (std::size_t i = 0; i < Batches.size(); ++i) {
        const Batch& batch = Batches[i];
        PropertyBlock& block = _gpu->Blocks[i];
        if (batch.Clipped) {
            const Vector2 least = batch.Clip.Min(), most = batch.Clip.Max();
            block.SetColor("_Clip", {least.x, least.y, most.x, most.y});
        }
        if (!batch.Mask.Picture) continue;
        block.SetTexture("_Mask", batch.Mask.Picture);
        auto cuts = [&](const char* name, const Cuts& at) { block.SetColor(name, {at[0], at[1], at[2], at[3]}); };
        cuts("_MaskX", batch.Mask.X), cuts("_MaskY", batch.Mask.Y);
        cuts("_MaskU", batch.Mask.U), cuts("_MaskV", batch.Mask.V);
    }
}

void Sheet::Draw(DrawList& list) {
    if (!Visible || Indices.empty()) return;
    Upload();
    DrawItem item;
    item.Array = _gpu->Array;
    item.IndexType = GL_UNSIGNED_INT;
    item.Place = &Place;
    item.Distance = Before ? 0 : Dot(Place.Position() - list.Eye, list.Forward);
    for (std::size_t i = 0; i < Batches.size(); ++i) {
        const Batch& batch = Batches[i];
        item.Shader = &Shader::Get(batch.Material ? batch.Material->Shader() : "Interface");
        item.Material = batch.Material.get();
        item.Block = &_gpu->Blocks[i];
        item.Picture = batch.Picture.get();
        item.First = batch.First, item.Count = batch.Count;
        list.Add(item);
    }
}

}  // namespace engine
