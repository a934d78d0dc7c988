#pragma once
// Boxes in a tree that stays quick while they come, go and move. For the engine's own code, since
// it includes Bullet's headers.

#include "engine/core/Maths.h"

#include <BulletCollision/BroadphaseCollision/btDbvt.h>

#include <cstdint>

namespace engine::solids {

// A box that moves straight on. To the trees every query is one: the box of a ray has no size, that of an overlap no way
// to go. Copies turned into other frames share how much of the way still counts, so that a near hit cuts short all that
// follows.
struct Beam {
    Vector3 From, Along, Reach;  // the middle, the whole way, half the size
    float* Share;

    Bounds Around() const {
        Bounds around = Bounds::Between(From, From + Along * *Share);
        around.Size += Reach * 2;
        return around;
    }
    Beam In(const Matrix& frame) const {
        const Bounds reach = Bounds{{}, Reach * 2}.Moved(frame);
        return {frame.Point(From), frame.Direction(Along), reach.Size * 0.5f, Share};
    }

    // The share of the way at which it enters a box; more than Share if never.
    float Enters(const float* low, const float* high) const {
        float enter = 0, leave = *Share;
        for (int axis = 0; axis < 3; ++axis) {
            const float at = (&From.x)[axis], way = (&Along.x)[axis], reach = (&Reach.x)[axis];
            const float below = low[axis] - reach - at, above = high[axis] + reach - at;
            if (std::abs(way) < 1e-9f) {
                if (below > 0 || above < 0) return Never;
                continue;
            }
            const float one = below / way, other = above / way;
            enter = std::max(enter, std::min(one, other));
            leave = std::min(leave, std::max(one, other));
        }
        return enter <= leave ? enter : Never;
    }
    static constexpr float Never = 2;
};

class BoundsTree {
public:
    using Leaf = btDbvtNode;

    BoundsTree() = default;
    BoundsTree(const BoundsTree&) = delete;

    Leaf* Insert(const Bounds& bounds, void* data) { return _tree.insert(Volume(bounds), data); }
    Leaf* Insert(const Bounds& bounds, int number) {
        Leaf* leaf = _tree.insert(Volume(bounds), nullptr);
        leaf->dataAsInt = number;
        return leaf;
    }
    void Update(Leaf* leaf, const Bounds& bounds) {
        btDbvtVolume volume = Volume(bounds);
        _tree.update(leaf, volume, 0.05f);  // small moves stay within
    }
    void Remove(Leaf* leaf) { _tree.remove(leaf); }
    void Balance() { _tree.optimizeTopDown(8); }  // after many were inserted
    bool Empty() const { return _tree.empty(); }

    // Shows the leaves that a beam meets, near ones about first. A visitor may shorten the beam, but change no leaf.
    template <class Visit>
    void Each(const Beam& beam, const Visit& visit) const {
        if (_tree.m_root && Enters(beam, _tree.m_root) <= *beam.Share) Descend(*_tree.m_root, beam, visit);
    }

    // Shows the leaves around a point, near ones first. A visitor may lessen `sqrReach`.
    template <class Visit>
    void Around(Vector3 point, float& sqrReach, const Visit& visit) const {
        if (_tree.m_root && SqrAway(point, *_tree.m_root) < sqrReach) Approach(*_tree.m_root, point, sqrReach, visit);
    }

private:
    static float SqrAway(Vector3 point, const Leaf& node) {
        const btVector3 &low = node.volume.Mins(), &high = node.volume.Maxs();
        return (point - Vector3{std::clamp(point.x, low.x(), high.x()), std::clamp(point.y, low.y(), high.y()),
                                std::clamp(point.z, low.z(), high.z())})
            .SqrLength();
    }
    template <class Visit>
    static void Approach(const Leaf& node, Vector3 point, float& sqrReach, const Visit& visit) {
        if (node.isleaf()) return visit(node);
        const Leaf *near = node.childs[0], *far = node.childs[1];
        float nearer = SqrAway(point, *near), farther = SqrAway(point, *far);
        if (farther < nearer) std::swap(near, far), std::swap(nearer, farther);
        if (nearer < sqrReach) Approach(*near, point, sqrReach, visit);
        if (farther < sqrReach) Approach(*far, point, sqrReach, visit);
    }
    static btDbvtVolume Volume(const Bounds& bounds) {
        const Vector3 low = bounds.Min(), high = bounds.Max();
        return btDbvtVolume::FromMM({low.x, low.y, low.z}, {high.x, high.y, high.z});
    }
    static float Enters(const Beam& beam, const Leaf* node) {
        return beam.Enters(node->volume.Mins().m_floats, node->volume.Maxs().m_floats);
    }
    template <class Visit>
    static void Descend(const Leaf& node, const Beam& beam, const Visit& visit) {
        if (node.isleaf()) return visit(node);
        const Leaf *near = node.childs[0], *far = node.childs[1];
        float nearer = Enters(beam, near), farther = Enters(beam, far);
        if (farther < nearer) std::swap(near, far), std::swap(nearer, farther);
        if (nearer <= *beam.Share) Descend(*near, beam, visit);
        if (farther <= *beam.Share) Descend(*far, beam, visit);
    }

    btDbvt _tree;
};

}  // namespace engine::solids
