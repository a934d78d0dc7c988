/*
 * Answers for whole forms what the tests for single solids answer for one: casts, sweeps,
 * overlaps, bounds and closest points. Meshes and ground are walked by EachFace, which hands a
 * visitor the faces near a beam; round forms and blocks go straight to the single tests. The
 * beam's share is common to the walk and its visitor: a touch shortens it, and what lies farther
 * off is then passed over.
 */
#include "engine/physics/Forms.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"

namespace engine::solids {

namespace {

Vector3 Column(const Matrix& m, int column) { return {m.m[column][0], m.m[column][1], m.m[column][2]}; }

struct FaceTree {
    // Corners left over at the end that make no full face are ignored. A leaf carries the index of
    // its face's first corner.
    explicit FaceTree(const Surface& surface) {
        for (std::size_t i = 0; i + 2 < surface.Corners.size(); i += 3) {
            const Vector3 a = surface.Points[surface.Corners[i]], b = surface.Points[surface.Corners[i + 1]];
            const Vector3 c = surface.Points[surface.Corners[i + 2]];
            tree.Insert(Bounds::Between(a, b).With({c, {}}), static_cast<int>(i));
        }
        tree.Balance();
    }
    BoundsTree tree;
};

// Built at the first question and then kept with the surface. Points or corners changed later
// don't show in it unless Tree is reset.
const BoundsTree& TreeOf(const Surface& surface) {
    if (!surface.Tree) surface.Tree = std::make_shared<FaceTree>(surface);
    return static_cast<const FaceTree*>(surface.Tree.get())->tree;
}

template <class Visit>
void EachFace(const MeshForm& mesh, const Beam& beam, const Visit& visit) {
    const Surface& of = *mesh.Of;
    // A negative product of the axes means that the frame mirrors, as a scale of (-1, 1, 1) does.
    // That would turn the faces inside out, so two corners are swapped back.
    const bool mirrored = Dot(Cross(Column(mesh.Out, 0), Column(mesh.Out, 1)), Column(mesh.Out, 2)) < 0;
    TreeOf(of).Each(beam.In(mesh.In), [&](const BoundsTree::Leaf& leaf) {
        const std::uint32_t* corners = &of.Corners[leaf.dataAsInt];
        Face face{mesh.Out.Point(of.Points[corners[0]]), mesh.Out.Point(of.Points[corners[1]]),
                  mesh.Out.Point(of.Points[corners[2]])};
        if (mirrored) std::swap(face.B, face.C);
        visit(face);
    });
}

// Row after row in the beam's direction, and of each row only the cells under the beam.
template <class Visit>
void EachFace(const GroundForm& ground, const Beam& outer, const Visit& visit) {
    const HeightSamples& of = *ground.Of;
    const Beam beam = outer.In(ground.In);
    // The last cell, not the last sample: 5 samples on a side make 4 cells, 0 to 3. With fewer
    // than two samples it is negative, and there is nothing to visit.
    const int last = of.Side - 2;
    // Clamped once before the cast, as a float too large for an int has no defined result, and
    // once after it to the cells there are. With a step of 2 from 0, 5 lies in cell 2, and -100
    // ends in cell 0.
    const auto cell = [&](float at, float first) {
        return std::clamp(static_cast<int>(std::floor(std::clamp((at - first) / of.Step, -1.f, last + 1.f))), 0, last);
    };
    const Vector3 edge{of.Origin.x, of.Least, of.Origin.y}, size = Vector3{1, 0, 1} * (of.Step * (of.Side - 1));
    const Vector3 corner = edge + size + Vector3{0, of.Most - of.Least, 0};
    if (last < 0 || beam.Enters(&edge.x, &corner.x) > *beam.Share) return;

    const Bounds around = beam.Around();
    const int low = cell(around.Min().z, of.Origin.y), high = cell(around.Max().z, of.Origin.y);
    // Walking along with the beam finds near touches first; they shorten the share, which is read
    // anew for each row.
    const int step = beam.Along.z < 0 ? -1 : 1;
    for (int z = step > 0 ? low : high; z >= low && z <= high; z += step) {
        // Where the beam is over this row.
        float from = 0, to = *beam.Share;
        if (std::abs(beam.Along.z) > 1e-9f) {
            // The part of the way on which the beam, with its reach, is over the row. For a row
            // from 4 to 6, a reach of 0.5 and a way of 10 from 0, near is 3.5, and the part runs
            // from 0.35 to 0.65.
            const float near = of.Origin.y + z * of.Step - beam.Reach.z - beam.From.z;
            const float one = near / beam.Along.z, other = (near + of.Step + 2 * beam.Reach.z) / beam.Along.z;
            from = std::max(from, std::min(one, other)), to = std::min(to, std::max(one, other));
            if (from > to) continue;
        }
        const float a = beam.From.x + beam.Along.x * from, b = beam.From.x + beam.Along.x * to;
        const float lowest = beam.From.y - beam.Reach.y + std::min(beam.Along.y * from, beam.Along.y * to);
        const int end = cell(std::max(a, b) + beam.Reach.x, of.Origin.x);
        for (int x = cell(std::min(a, b) - beam.Reach.x, of.Origin.x); x <= end; ++x) {
            const float heights[4] = {of.At(x, z), of.At(x + 1, z), of.At(x, z + 1), of.At(x + 1, z + 1)};
            // Passed over only if the beam stays above the four corners. A beam below the ground
            // still gets the cell.
            if (lowest > std::max(std::max(heights[0], heights[1]), std::max(heights[2], heights[3]))) continue;
            // The lowest bit of i steps in x, the next in z, so 0 and 3 are opposite corners. Both
            // faces share the edge between them.
            const auto point = [&](int i) {
                return ground.Out.Point(
                    {of.Origin.x + (x + (i & 1)) * of.Step, heights[i], of.Origin.y + (z + i / 2) * of.Step});
            };
            const Vector3 first = point(0), opposite = point(3);
            visit(Face{first, point(2), opposite});
            visit(Face{first, opposite, point(1)});
        }
    }
}

// --- One answer for a form from those of its solids ---

template <class F>
constexpr bool hasFaces = std::is_same_v<F, MeshForm> || std::is_same_v<F, GroundForm>;

// The first touch of all faces; one that overlaps the start settles it.
template <class Meet>
std::optional<Touch> First(const auto& form, const Beam& beam, float length, const Meet& meet) {
    // A face replaces the one found before if it is nearer or overlaps the start. With a way of
    // 10, a touch at 4 cuts the share to 0.4. The least length keeps a probe that stands still
    // from dividing by zero.
    std::optional<Touch> first;
    EachFace(form, beam, [&](const Face& face) {
        if (first && first->Inside) return;
        const auto touch = meet(face);
        if (!touch || (first && !touch->Inside && touch->Distance >= first->Distance)) return;
        first = touch;
        *beam.Share = touch->Inside ? 0 : std::min(*beam.Share, touch->Distance / std::max(length, 1e-6f));
    });
    return first;
}

template <class Probe>
std::optional<Touch> SweepForm(const Probe& probe, const Way& way, const Form& form) {
    return std::visit(
        [&]<class F>(const F& still) -> std::optional<Touch> {
            const Vector3 origin = probe.Center();
            // Both sides are moved so that the probe lies around zero, where floats are finest: at
            // 10000 they are about 0.001 apart. The touch point is moved back at the end.
            const Probe here = Moved(probe, -origin);
            std::optional<Touch> touch;
            if constexpr (std::is_same_v<F, Nothing>)
                return {};
            else if constexpr (hasFaces<F>) {
                float share = 1;
                touch = First(still, BeamOf(Around(probe), way, share), way.Length,
                              [&](const Face& face) { return Sweep(here, way, Moved(face, -origin)); });
            } else
                touch = Sweep(here, way, Moved(still, -origin));
            if (touch) touch->Point += origin;
            return touch;
        },
        form);
}

template <class Probe>
bool OverlapForm(const Probe& probe, const Form& form) {
    return std::visit(
        [&]<class F>(const F& still) {
            const Vector3 origin = probe.Center();
            const Probe here = Moved(probe, -origin);
            if constexpr (std::is_same_v<F, Nothing>)
                return false;
            else if constexpr (hasFaces<F>) {
                float share = 1;
                bool found = false;
                EachFace(still, BeamOf(Around(probe), {}, share), [&](const Face& face) {
                    // The negative share leaves the walk nothing more to reach, and the check of
                    // found passes over faces that come all the same.
                    if (!found && Overlap(here, Moved(face, -origin))) found = true, share = -1;
                });
                return found;
            } else
                return Overlap(here, Moved(still, -origin));
        },
        form);
}

}  // namespace

// The height includes both round ends: height 2 and radius 0.5 leave 0.5 of axis to each side of
// the center. If the height is less than twice the radius, a ball remains. The axis is expected to
// have length one.
Form MakeCapsule(Vector3 center, Vector3 axis, float height, float radius) {
    if (radius < 1e-5f) return Nothing{center};
    const Vector3 half = axis * std::max(height / 2 - radius, 0.f);
    return Round{center - half, center + half, radius};
}

// Under parents that are turned and scaled unevenly a box would be skewed: it keeps its corners right instead.
Form MakeBlock(const Matrix& frame, Vector3 center, Vector3 size) {
    std::array<Vector3, 3> sides{Column(frame, 0), Column(frame, 1), Column(frame, 2)};
    const Vector3 half{sides[0].Length() * std::abs(size.x) / 2, sides[1].Length() * std::abs(size.y) / 2,
                       sides[2].Length() * std::abs(size.z) / 2};
    // Only a block that is tiny in all three directions vanishes; a flat one stays a block.
    if (std::max({half.x, half.y, half.z}) < 1e-5f) return Nothing{frame.Point(center)};
    // A flat frame still tells how the others lie.
    Vector3 up = sides[1].Normalized(), forward = sides[2].Normalized();
    // A side scaled to zero has no direction of its own, and gets it from the other two.
    if (up == Vector3{}) up = Cross(forward, sides[0]).Normalized();
    if (forward == Vector3{}) forward = Cross(sides[0], up).Normalized();
    // In a skewed frame up keeps its direction, and the two others are set at right angles to it.
    Vector3 right = Cross(up, forward).Normalized();
    // Reached when too few directions are left, as with two sides scaled to zero; the block then
    // lies along the world's axes.
    if (right == Vector3{}) right = Vector3::Right(), up = Vector3::Up(), forward = Vector3::Forward();
    return Block{frame.Point(center), {right, up, Cross(right, up)}, half};
}

// A mesh is measured point by point as it lies, which is tight but goes through all its points at
// each call. Ground moves its finished box instead. An empty mesh gives a box without size at its
// position.
Bounds Around(const Form& form) {
    return std::visit(
        []<class F>(const F& of) -> Bounds {
            if constexpr (std::is_same_v<F, Nothing>)
                return {of.At, {}};
            else if constexpr (std::is_same_v<F, MeshForm>) {
                if (of.Of->Points.empty()) return {of.Out.Position(), {}};
                Bounds bounds{of.Out.Point(of.Of->Points[0]), {}};
                for (const Vector3& point : of.Of->Points) bounds = bounds.With({of.Out.Point(point), {}});
                return bounds;
            } else if constexpr (std::is_same_v<F, GroundForm>) {
                const float size = of.Of->Step * (of.Of->Side - 1);
                const Vector3 low{of.Of->Origin.x, of.Of->Least, of.Of->Origin.y};
                return Bounds::Between(low, {low.x + size, of.Of->Most, low.z + size}).Moved(of.Out);
            } else
                return Around(of);
        },
        form);
}

// Appends to what solids already holds. From meshes and ground it takes just the faces near the
// given bounds; round forms and blocks are added wherever they lie.
void Gather(const Form& form, const Bounds& near, std::vector<Solid>& solids) {
    std::visit(
        [&]<class F>(const F& of) {
            if constexpr (hasFaces<F>) {
                float share = 1;
                EachFace(of, BeamOf(near, {}, share), [&](const Face& face) { solids.push_back(face); });
            } else if constexpr (!std::is_same_v<F, Nothing>)
                solids.push_back(of);
        },
        form);
}

// A ray is walked as a beam without size, and like a probe it is moved to zero for the tests.
std::optional<Touch> Cast(Vector3 from, const Way& way, const Form& form) {
    return std::visit(
        [&]<class F>(const F& still) -> std::optional<Touch> {
            std::optional<Touch> touch;
            if constexpr (std::is_same_v<F, Nothing>)
                return {};
            else if constexpr (hasFaces<F>) {
                float share = 1;
                touch = First(still, BeamOf({from, {}}, way, share), way.Length,
                              [&](const Face& face) { return Cast(way, Moved(face, -from)); });
            } else
                touch = Cast(way, Moved(still, -from));
            if (touch) touch->Point += from;
            return touch;
        },
        form);
}

std::optional<Touch> Sweep(const Round& probe, const Way& way, const Form& form) { return SweepForm(probe, way, form); }
std::optional<Touch> Sweep(const Block& probe, const Way& way, const Form& form) { return SweepForm(probe, way, form); }
bool Overlap(const Round& probe, const Form& form) { return OverlapForm(probe, form); }
bool Overlap(const Block& probe, const Form& form) { return OverlapForm(probe, form); }

Form Seen(const Form& form, const Pose& frame) {
    return std::visit(
        [&]<class F>(const F& of) -> Form {
            if constexpr (std::is_same_v<F, Nothing>)
                return F{frame.In(of.At)};
            else if constexpr (hasFaces<F>) {
                // Out and In must stay each other's inverse, as EachFace takes the beam in by one
                // and the faces out by the other. The surface itself is shared.
                const Matrix out = frame.ToMatrix().Inverse() * of.Out;
                return F{of.Of, out, out.Inverse()};
            } else
                return In(of, frame);
        },
        form);
}

namespace {

// The square is compared, so this allows a distance of 0.001.
bool Alike(Vector3 a, Vector3 b) { return (a - b).SqrLength() < 1e-6f; }
bool Alike(const Nothing&, const Nothing&) { return true; }
bool Alike(const Round& a, const Round& b) {
    return Alike(a.From, b.From) && Alike(a.To, b.To) && std::abs(a.Radius - b.Radius) < 1e-3f;
}
// The third axis needs no look: MakeBlock derives it from the first two.
bool Alike(const Block& a, const Block& b) {
    return Alike(a.Middle, b.Middle) && Alike(a.Half, b.Half) && Alike(a.Axes[0], b.Axes[0]) &&
           Alike(a.Axes[1], b.Axes[1]);
}
template <class Faces>
bool Alike(const Faces& a, const Faces& b) {
    for (int column = 0; column < 4; ++column)
        if (!Alike(Column(a.Out, column), Column(b.Out, column))) return false;
    return a.Of == b.Of;
}

}  // namespace

bool Alike(const Form& a, const Form& b) {
    // The kinds are compared first, so the get can't meet another kind and throw.
    return a.index() == b.index() && std::visit([&]<class F>(const F& one) { return Alike(one, std::get<F>(b)); }, a);
}

// Meshes, ground and Nothing come back as they were, so a margin has no effect on them. A block
// keeps sharp corners, which move out farther than its sides.
Form Grown(const Form& form, float by) {
    Form grown = form;
    if (Round* round = std::get_if<Round>(&grown)) round->Radius += by;
    if (Block* block = std::get_if<Block>(&grown)) block->Half += Vector3::One() * by;
    return grown;
}

// A surface on its way is swept as the box around it.
std::optional<Touch> Sweep(const Form& a, const Pose& aInB, const Way& way, const Form& b) {
    return std::visit(
        [&]<class F>(const F& one) -> std::optional<Touch> {
            if constexpr (std::is_same_v<F, Nothing>)
                return {};
            else if constexpr (hasFaces<F>) {
                // The box is taken in the surface's own coordinates and turned along with it. It
                // can touch where the surface itself would still pass.
                const Bounds bounds = Around(a);
                Block box;
                box.Middle = bounds.Center, box.Half = bounds.Size * 0.5f;
                return Sweep(Out(box, aInB), way, b);
            } else
                return Sweep(Out(one, aInB), way, b);
        },
        a);
}

bool Overlap(const Form& a, const Pose& aInB, const Form& b) {
    return std::visit(
        [&]<class F>(const F& one) {
            if constexpr (std::is_same_v<F, Nothing>)
                return false;
            else if constexpr (hasFaces<F>) {
                // Faces against a single solid are asked the other way round, with the inverse
                // pose, so that the solid picks out the few faces near it. The second call has the
                // solid in front and so doesn't come back here.
                if (std::holds_alternative<Round>(b) || std::holds_alternative<Block>(b)) {
                    const Quaternion back = aInB.Rotation.Inverse();
                    return Overlap(b, {back * -aInB.Position, back}, a);
                }
                // With faces on both sides, the box around b is brought into a's coordinates, and
                // the faces of a found there are tried against b one by one.
                const Bounds near = Around(b).Moved(
                    Matrix::Place(aInB.Rotation.Inverse() * -aInB.Position, aInB.Rotation.Inverse(), Vector3::One()));
                float share = 1;
                bool found = false;
                EachFace(one, BeamOf(near, {}, share), [&](const Face& face) {
                    const Face turned{aInB.Out(face.A), aInB.Out(face.B), aInB.Out(face.C)};
                    if (!found && OverlapForm(turned, b)) found = true, share = -1;
                });
                return found;
            } else
                return Overlap(Out(one, aInB), b);
        },
        a);
}

Vector3 Closest(const Form& form, Vector3 point) {
    return std::visit(
        [&]<class F>(const F& of) -> Vector3 {
            if constexpr (std::is_same_v<F, Nothing>)
                return of.At;
            else if constexpr (hasFaces<F>) {
                // Ever wider around the point, until what was found lies within what was searched.
                const Bounds all = Around(form);
                const float most = Distance(point, all.Center) + all.Size.Length();
                for (float reach = std::max(Distance(point, all.ClosestPoint(point)), 0.25f);; reach *= 2) {
                    float share = 1, least = std::numeric_limits<float>::max();
                    Vector3 nearest = all.ClosestPoint(point);
                    EachFace(of, {point, {}, Vector3::One() * reach, &share}, [&](const Face& face) {
                        const Vector3 on = Closest(face, point);
                        if (const float sqr = (on - point).SqrLength(); sqr < least) least = sqr, nearest = on;
                    });
                    // Something found in a corner of the searched box may be farther off than
                    // reach, with a nearer face just outside: at reach 0.25 a hit at 0.3 isn't
                    // sure yet, and the search goes on with 0.5. Beyond most the whole surface has
                    // been searched; without faces the answer is the nearest point of its box.
                    if (least <= reach * reach || reach > most) return nearest;
                }
            } else
                return Closest(of, point);
        },
        form);
}

}  // namespace engine::solids
