/*
 * Puts a mesh on the card when first asked and keeps it there until SetData drops it. The
 * triangles come from the function left with LeaveTriangles, if there is one, else from the mesh
 * itself. The vertex array remembers the layout and the index buffer, so the thread that calls
 * this needs a current OpenGL context.
 */
#include "engine/render/MeshGpu.h"

#include <cstddef>

namespace engine {

Mesh::Gpu& Mesh::OnGpu() const {
    if (_gpu) return *_gpu;
    const MeshData read = _there ? _there() : MeshData{}, &data = _there ? read : _data;
    _gpu = std::make_unique<Gpu>();
    Gpu& gpu = *_gpu;
    gpu.Array = gl::Name<gl::Kind::VertexArray>(gl::Made(glGenVertexArrays));
    glBindVertexArray(gpu.Array);
    // Leaves the buffer bound, and attribute reads from the one bound last: so each fill must come
    // just before the attributes that lie in it.
    auto fill = [](auto& buffer, GLenum target, const auto& content) {
        buffer = gl::Name<gl::Kind::Buffer>(gl::Made(glGenBuffers));
        glBindBuffer(target, buffer);
        glBufferData(target, static_cast<GLsizeiptr>(content.size() * sizeof content[0]), content.data(),
                     GL_STATIC_DRAW);
    };
    auto attribute = [](GLuint index, GLint size, GLenum type, bool shares, std::size_t stride, std::size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, size, type, shares, static_cast<GLsizei>(stride), reinterpret_cast<void*>(offset));
    };
    fill(gpu.Vertices, GL_ARRAY_BUFFER, data.Vertices);
    attribute(0, 3, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, Position));
    attribute(1, 3, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, Normal));
    attribute(2, 4, GL_UNSIGNED_BYTE, true, sizeof(Vertex), offsetof(Vertex, Color));
    attribute(3, 2, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, Uv));
    attribute(9, 1, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, Rope));
    if (!data.Weights.empty()) {
        fill(gpu.Weights, GL_ARRAY_BUFFER, data.Weights);
        // Bones arrive as whole numbers, 5 as 5.0, but shares are scaled, 255 to 1.0.
        attribute(4, 4, GL_UNSIGNED_BYTE, false, sizeof(BoneWeights), offsetof(BoneWeights, Bones));
        attribute(5, 4, GL_UNSIGNED_BYTE, true, sizeof(BoneWeights), offsetof(BoneWeights, Shares));
    }
    // With 65536 vertices the highest index is 65535, the last that 16 bits hold.
    gpu.Short = data.Vertices.size() <= 65536;
    if (gpu.Short)
        fill(gpu.Indices, GL_ELEMENT_ARRAY_BUFFER,
             std::vector<std::uint16_t>(data.Indices.begin(), data.Indices.end()));
    else
        fill(gpu.Indices, GL_ELEMENT_ARRAY_BUFFER, data.Indices);
    // Only now, since `data` may refer to _data itself.
    if (_isLetGo) _data = {};
    return gpu;
}

}  // namespace engine
