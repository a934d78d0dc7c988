#pragma once
// From a shape's text to its parts. Runs on any thread and touches nothing shared.

#include "engine/shapes/Recipe.h"
#include "engine/shapes/Shape.h"

#include <cstdint>
#include <functional>

namespace engine {

class ShapeMaker final {
public:
    using Reader = std::function<const Recipe&(const std::string& name)>;  // another shape's text, or an empty one

    explicit ShapeMaker(Reader read) : _read(std::move(read)) {}
    // What is empty shows a crate.
    std::shared_ptr<Shape> Make(const std::string& name, const Recipe& recipe);

    // For keeping on disk; what can't be read is none. With the hash under which the bytes are kept, the triangles stay
    // there.
    static std::string Pack(const Shape& shape);
    static std::shared_ptr<Shape> Unpack(const std::string& name, const std::string& bytes, std::uint64_t kept = 0);

private:
    struct Piece;
    struct Part;
    struct Around;  // what a group hands down to its solids
    void Build(const Recipe& recipe, const Matrix& place, Part& part, const Around& around);
    void BuildOne(const Recipe& recipe, const Matrix& place, Part& part, Around around);
    void AddSolid(const Recipe& recipe, const Matrix& place, Part& part, const Around& around);
    ShapePart Finish(const Part& near, const Part& far, float size) const;
    MeshData Paint(const Part& part) const;
    static void Simplify(ShapePart& part, float size);

    Reader _read;
    bool _rough = false;
    std::vector<const Recipe*> _within;  // the shapes that are being built, each for the one before
    std::size_t _faces = 0;
};

// Shades the corners: how much sky each vertex sees past all parts goes into its colour's alpha.
void ShadeCorners(ShapePart& body);

// The materials that shapes share.
inline constexpr std::string_view ShapeMaterials[] = {"", "glow", "glass", "cloth"};  // the last moves in the wind
const std::shared_ptr<Material>& ShapeMaterial(std::size_t index);

}  // namespace engine
