/*
 * Works poses out from turns in each parent's frame to places in the figure's space, and bends
 * limbs to reach a point. Pose::Rest gives the start, Blend mixes towards another pose of the same
 * skeleton, and Place carries the result down the bones. Lead reads what the last Place left, so
 * after a change of Bones Place has to run before it; Lead itself ends with one.
 */
#include "engine/animation/Pose.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

Quaternion Facing(Vector3 along, Vector3 side) { return Quaternion::Look(along, Cross(along, side)); }

}  // namespace

Quaternion Nlerp(Quaternion a, Quaternion b, float share) {
    // A quaternion and its negative are the same turn, so a negative dot product flips b. This
    // also keeps the mix of two unit turns from vanishing before the division below.
    const float same = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w < 0 ? -share : share, rest = 1 - share;
    const Quaternion q{a.x * rest + b.x * same, a.y * rest + b.y * same, a.z * rest + b.z * same,
                       a.w * rest + b.w * same};
    const float scale = 1 / std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    return {q.x * scale, q.y * scale, q.z * scale, q.w * scale};
}

Pose Pose::Rest(const Skeleton& skeleton) {
    Pose pose;
    for (const Bone& bone : skeleton.Bones()) {
        pose.Turns.push_back(bone.LocalTurn);
        // Filled in the order in which the skeleton counts Moves, so that Places[Moves] finds its
        // bone.
        if (bone.Moves >= 0) pose.Places.push_back(bone.LocalAt);
    }
    return pose;
}

void Pose::Blend(const Pose& other, float share) {
    for (std::size_t i = 0; i < Turns.size(); ++i) Turns[i] = Nlerp(Turns[i], other.Turns[i], share);
    for (std::size_t i = 0; i < Places.size(); ++i) Places[i] = Places[i] + (other.Places[i] - Places[i]) * share;
}

void PlacedPose::Place() {
    const std::vector<Bone>& bones = _skeleton.Bones();
    _at.resize(bones.size()), _turn.resize(bones.size());
    for (std::size_t i = 0; i < bones.size(); ++i) {
        const Vector3 local = bones[i].Moves >= 0 ? Bones.Places[bones[i].Moves] : bones[i].LocalAt;
        const int above = bones[i].Parent;
        // A parent stands earlier in the list, so one pass is enough.
        _at[i] = above < 0 ? local : _at[above] + _turn[above] * local;
        _turn[i] = above < 0 ? Bones.Turns[i] : _turn[above] * Bones.Turns[i];
    }
}

void PlacedPose::Lead(const Limb& limb, Vector3 to, Vector3 bend, const Quaternion* end) {
    const std::vector<Bone>& bones = _skeleton.Bones();
    const Bone &upper = bones[limb.Upper], &lower = bones[limb.Lower], &last = bones[limb.End];
    const float a = Distance(upper.At, lower.At), b = Distance(lower.At, last.At);
    Vector3 reach = to - _at[limb.Upper];
    // A shoulder that can shift follows a hand that reaches too far.
    if (const float beyond = reach.Length() - (a + b) * 0.97f; upper.Moves >= 0 && beyond > 0) {
        const Vector3 by = reach.Normalized() * beyond;
        Bones.Places[upper.Moves] += upper.Parent < 0 ? by : _turn[upper.Parent].Inverse() * by;
        reach = reach - by;
    }
    // A triangle of both bones and the way to go.
    const float least = std::sqrt(a * a + b * b + 2 * a * b * std::cos(Limb::MostFolded * ToRadians));
    const float far = std::clamp(reach.Length(), least, (a + b) * 0.999f);
    reach = reach.Normalized();
    // The law of cosines gives the angle at the upper joint: bones of 0.3 and a way of 0.3 make
    // 0.5, so 60 degrees.
    const float cosine = (a * a + far * far - b * b) / (2 * a * far);
    const Vector3 out = (bend - reach * Dot(bend, reach)).Normalized(), side = Cross(reach, out);
    const Vector3 first = reach * cosine + out * std::sqrt(std::max(0.f, 1 - cosine * cosine));
    const Vector3 second = (reach * far - first * a).Normalized();

    // At rest the joint bends the same way, so that the skin around it doesn't turn.
    const Vector3 restFirst = (lower.At - upper.At).Normalized(), restSecond = (last.At - lower.At).Normalized();
    // Takes the bone's rest direction and hinge axis to the new ones, then applies its rest turn.
    // The axis is negated because side runs opposite to upper across lower.
    const Quaternion upperTurn = Facing(first, side) * Facing(restFirst, limb.Axis * -1).Inverse() * upper.Turn;
    const Quaternion lowerTurn = Facing(second, side) * Facing(restSecond, limb.Axis * -1).Inverse() * lower.Turn;
    const Quaternion straight = lower.Turn.Inverse() * last.Turn, endTurn = end ? *end : lowerTurn * straight;
    Bones.Turns[limb.Upper] = (upper.Parent < 0 ? Quaternion() : _turn[upper.Parent].Inverse()) * upperTurn;
    // Counts on Lower hanging directly from Upper, Roll from Lower, and End from Roll or else
    // Lower.
    Bones.Turns[limb.Lower] = upperTurn.Inverse() * lowerTurn;
    Quaternion above = lowerTurn;
    if (limb.Roll >= 0) {
        // Half of what the end turns about the forearm.
        const Quaternion whole = lowerTurn.Inverse() * endTurn * straight.Inverse();
        const Vector3 axis = lower.Turn.Inverse() * restSecond;
        // Keeps only the part of the turn about the forearm; a bend of the wrist drops out.
        const float along = Dot({whole.x, whole.y, whole.z}, axis);
        const Quaternion roll = Quaternion{axis.x * along, axis.y * along, axis.z * along, whole.w}.Normalized();
        Bones.Turns[limb.Roll] = Nlerp({}, roll, 0.5f) * bones[limb.Roll].LocalTurn;
        above = lowerTurn * Bones.Turns[limb.Roll];
    }
    Bones.Turns[limb.End] = above.Inverse() * endTurn;
    Place();
}

}  // namespace engine
