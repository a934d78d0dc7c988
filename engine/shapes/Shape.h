#pragma once
// A thing built from content/shapes/FOLDER/NAME.json: meshes with their colours, and the solids that physics meets. The
// text's own rules stand in docs/shapes.md. Made once, shared, never changed, and the same on every machine.

#include "engine/core/Maths.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Mesh.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Material;
class SceneObject;

struct ShapeCollider {
    enum Kind : char { Box, Sphere, Mesh } Is = Box;
    Vector3 Center, Size;
    std::shared_ptr<const Surface> Triangles;
};

// What melts into one object: the shape itself, or a named solid of it.
struct ShapePart {
    std::string Name;  // empty for the shape itself
    Vector3 At;        // in the part above
    Quaternion Turn;
    std::shared_ptr<Mesh> Near;                        // with simpler ones for the distance; none without solids
    std::vector<std::shared_ptr<Material>> Materials;  // one for each part of the mesh
    std::vector<ShapeCollider> Colliders;
    std::shared_ptr<const Surface> Exact;  // all its triangles, when the text asks for them
    std::vector<ShapePart> Children;
};

class Shape final {
public:
    // "Tools/BigAxe". A name without a shape shows a crate. Any thread may ask; the first who does builds it.
    static std::shared_ptr<const Shape> Get(const std::string& name);
    // The same for who only takes its picture: it isn't kept for others, and has all its triangles at hand.
    static std::shared_ptr<const Shape> Borrow(const std::string& name);
    // Begins to build it on another thread, so that a later Get needn't wait.
    static void Prepare(const std::string& name);
    static bool Exists(const std::string& name);

    const std::string& Name() const { return _name; }
    const ShapePart& Body() const { return _body; }
    const Bounds& GetBounds() const { return _bounds; }  // of all parts
    Vector3 IconTurn() const { return _iconTurn; }       // how it is held for its sprite

    // What "shape": "Tools/BigAxe" in a template does: gives the object its renderer, its colliders and a child for
    // each named solid. A child that is there already by that name is used, so a template can add to it. The exact mesh
    // comes last, as a MeshCollider that is switched off.
    void PutOn(SceneObject& object) const;

private:
    friend class ShapeMaker;
    std::string _name;
    ShapePart _body;
    Bounds _bounds;
    Vector3 _iconTurn;
};

}  // namespace engine
