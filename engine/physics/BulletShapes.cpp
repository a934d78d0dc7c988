/*
 * Makes Bullet shapes from the engine's forms. MakeShape picks the ShapeOf for the kind of form
 * and hands back the shape, where it sits, its volume, and whatever must live as long as it does.
 * Loose forms are those that move: a mesh then becomes a convex hull, and terrain becomes nothing.
 * Surfaces have no volume and report 0. SameSize tells whether two forms differ in more than their
 * place.
 */
#include "engine/physics/BulletShapes.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"

#include <BulletCollision/CollisionShapes/btHeightfieldTerrainShape.h>

namespace engine::solids {

namespace {

constexpr float Margin = 0.002f;  // of surfaces, which Bullet thickens

// A frame without its scale, which the shape takes.
btTransform Upright(const Matrix& frame, Vector3& sizes) {
    sizes = SizesOf(frame);
    const auto column = [&](int i, float size) {
        return Vector3{frame.m[i][0], frame.m[i][1], frame.m[i][2]} / std::max(size, 1e-6f);
    };
    Vector3 right = column(0, sizes.x), up = column(1, sizes.y);
    const Vector3 forward = column(2, sizes.z);
    // A rotation cannot mirror, so the mirroring goes into the scale. With sizes 2, 1, 1 and a
    // first column of -2, 0, 0, right is -1, 0, 0; it turns to 1, 0, 0 and sizes.x to -2, which
    // multiplies to the same.
    if (Dot(Cross(right, up), forward) < 0) right = -right, sizes.x = -sizes.x;
    const btMatrix3x3 basis(right.x, up.x, forward.x, right.y, up.y, forward.y, right.z, up.z, forward.z);
    return btTransform(basis, To(frame.Position()));
}

Shape ShapeOf(const Nothing&, bool) { return {}; }

Shape ShapeOf(const Round& round, bool) {
    const float length = Distance(round.From, round.To), r = round.Radius;
    const btTransform at(To(Quaternion::FromTo(Vector3::Up(), round.To - round.From)), To(round.Center()));
    const float ball = 4.19f * r * r * r;
    // Ends that meet give no direction for a capsule, so this is a ball.
    if (length < 1e-4f)
        return {
            std::make_shared<btSphereShape>(r), btTransform(btQuaternion::getIdentity(), To(round.Center())), ball, {}};
    // Bullet's capsule stands along y, and its height leaves out the caps. Radius 0.5 and length 1
    // give 0.52 + 0.79 = 1.31.
    return {std::make_shared<btCapsuleShape>(r, length), at, ball + length * r * r * Pi, {}};
}

Shape ShapeOf(const Block& block, bool) {
    const auto& [x, y, z] = block.Axes;
    const btMatrix3x3 basis(x.x, y.x, z.x, x.y, y.y, z.y, x.z, y.z, z.z);
    // At least a millimetre to each side, so that a flat block keeps some thickness and volume.
    const Vector3 half{std::max(block.Half.x, 1e-3f), std::max(block.Half.y, 1e-3f), std::max(block.Half.z, 1e-3f)};
    return {
        std::make_shared<btBoxShape>(To(half)), btTransform(basis, To(block.Middle)), 8 * half.x * half.y * half.z, {}};
}

Shape ShapeOf(const MeshForm& mesh, bool loose) {
    const Surface& surface = *mesh.Of;
    if (surface.Corners.size() < 3) return {};
    if (loose) {
        // Bullet's triangle meshes are for what stands still. The points are moved by the whole
        // frame first, hence the identity below; the bounds are reckoned once after the last
        // point, not at each. The volume is that of the box around it, so rather too much.
        auto hull = std::make_shared<btConvexHullShape>();
        for (const Vector3& point : surface.Points) hull->addPoint(To(mesh.Out.Point(point)), false);
        hull->recalcLocalAabb();
        hull->optimizeConvexHull();
        const Vector3 size = Around(Form(mesh)).Size;
        return {hull, btTransform::getIdentity(), size.x * size.y * size.z, {}};
    }
    // Bullet copies neither points nor corners: the arrays of the Surface must stay where they are
    // while this lives. The order of the fields matters, since shape is built on points.
    struct Triangles {
        btTriangleIndexVertexArray points;
        btBvhTriangleMeshShape shape;
        explicit Triangles(const Surface& of)
            : points(static_cast<int>(of.Corners.size() / 3),
                     reinterpret_cast<int*>(const_cast<std::uint32_t*>(of.Corners.data())), 3 * sizeof(int),
                     static_cast<int>(of.Points.size()), const_cast<float*>(&of.Points[0].x), sizeof(Vector3)),
              shape(&points, true) {
            shape.setMargin(Margin);
        }
    };
    // Built once and kept with the Surface; each user wraps it in a scale of its own. The wrapper
    // only points to it, so the result holds a share.
    if (!surface.Triangles) surface.Triangles = std::make_shared<Triangles>(surface);
    auto* triangles = const_cast<Triangles*>(static_cast<const Triangles*>(surface.Triangles.get()));
    Vector3 sizes;
    const btTransform at = Upright(mesh.Out, sizes);
    return {std::make_shared<btScaledBvhTriangleMeshShape>(&triangles->shape, To(sizes)), at, 0, surface.Triangles};
}

Shape ShapeOf(const GroundForm& ground, bool loose) {
    const HeightSamples& of = *ground.Of;
    if (loose || of.Side < 2) return {};
    // The heights aren't copied either and must outlive the shape.
    auto shape =
        std::make_shared<btHeightfieldTerrainShape>(of.Side, of.Side, of.Heights.data(), of.Least, of.Most, 1, true);
    Vector3 sizes;
    btTransform at = Upright(ground.Out, sizes);
    // Bullet puts the origin in the middle of the grid and of the height range. With 5 samples a
    // side and a step of 2 that is 4 from the corner; heights from 0 to 10 put it at 5.
    const float half = of.Step * (of.Side - 1) / 2;
    at.setOrigin(To(ground.Out.Point({of.Origin.x + half, (of.Least + of.Most) / 2, of.Origin.y + half})));
    shape->setLocalScaling(To(sizes * Vector3{of.Step, 1, of.Step}));
    shape->setMargin(Margin);
    return {shape, at, 0, {}};
}

}  // namespace

Shape MakeShape(const Form& form, bool loose) {
    return std::visit([&](const auto& of) { return ShapeOf(of, loose); }, form);
}

// Lengths may differ by a tenth of a millimetre. Kinds are compared first, or std::get would
// throw. Terrain and Nothing get a no even against themselves.
bool SameSize(const Form& a, const Form& b) {
    if (a.index() != b.index()) return false;
    if (const Round* one = std::get_if<Round>(&a)) {
        const Round& other = std::get<Round>(b);
        return std::abs(one->Radius - other.Radius) < 1e-4f &&
               std::abs(Distance(one->From, one->To) - Distance(other.From, other.To)) < 1e-4f;
    }
    if (const Block* one = std::get_if<Block>(&a)) return (one->Half - std::get<Block>(b).Half).SqrLength() < 1e-8f;
    if (const MeshForm* one = std::get_if<MeshForm>(&a)) {
        const MeshForm& other = std::get<MeshForm>(b);
        return one->Of == other.Of && (SizesOf(one->Out) - SizesOf(other.Out)).SqrLength() < 1e-8f;
    }
    return false;
}

}  // namespace engine::solids
