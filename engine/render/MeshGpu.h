/*
 * Holds what a mesh has on the card, apart from Mesh.h, so that including that one brings in no
 * OpenGL.
 */
#pragma once
#include "engine/render/Gl.h"
#include "engine/render/Mesh.h"

namespace engine {

struct Mesh::Gpu {
    gl::Name<gl::Kind::VertexArray> Array;
    gl::Name<gl::Kind::Buffer> Vertices, Indices, Weights;
    bool Short = false;  // indices of 16 bits
};

}  // namespace engine
