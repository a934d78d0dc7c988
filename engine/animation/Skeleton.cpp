/*
 * Builds a skeleton from its text, once for each kind, and holds bones within their limits. Get
 * caches by kind; the constructor reads the bones first, since limbs look theirs up by name. Names
 * that end in R or L are written for one side and mirrored for the other. MakeHinge then replaces
 * the general limits of each limb's middle joint with those of a hinge, and Turned and Held
 * measure and clamp against them.
 */
#include "engine/animation/Skeleton.h"

#include "engine/core/Log.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <mutex>

namespace engine {
namespace {

// A number for both ways, or how far one way and the other.
Vector2 Range(const Recipe& text, float usual) {
    // A pair such as -20 and 60 is taken as it is, while a single 45 becomes -45 to 45.
    if (text.Size() == 2) return {text[0].Float(), text[1].Float()};
    const float most = text.Float(usual);
    return {-most, most};
}

// A turn as its axis, as long as its degrees.
Vector3 AsVector(Quaternion turn) {
    // Both signs are the same turn; a w of at least 0 picks the one of at most 180 degrees.
    if (turn.w < 0) turn = {-turn.x, -turn.y, -turn.z, -turn.w};
    const Vector3 axis{turn.x, turn.y, turn.z};
    const float length = axis.Length();
    // For a tiny turn the angle is about twice the length of the vector part, which avoids
    // dividing by zero.
    return length < 1e-6f ? axis * (2 * ToDegrees) : axis * (2 * std::atan2(length, turn.w) * ToDegrees / length);
}

}  // namespace

Vector3 Bone::Turned(Quaternion turn) const { return AsVector(Axes.Inverse() * LocalTurn.Inverse() * turn * Axes); }

Quaternion Bone::Held(Quaternion turn) const {
    // Each axis is clamped by itself. A turn of 120 about the first with a most of 90 comes back
    // as 90; one within its limits is returned untouched, without rounding.
    const Vector3 by = Turned(turn), held{std::clamp(by.x, Least.x, Most.x), std::clamp(by.y, Least.y, Most.y),
                                          std::clamp(by.z, Least.z, Most.z)};
    return held == by ? turn : LocalTurn * Axes * Quaternion::About(held, held.Length()) * Axes.Inverse();
}

std::string OtherSide(std::string_view name) {
    // Only capitals count, so "Tail" has no side.
    if (name.empty() || (name.back() != 'R' && name.back() != 'L')) return {};
    std::string other(name);
    other.back() = name.back() == 'R' ? 'L' : 'R';
    return other;
}

std::shared_ptr<const Skeleton> Skeleton::Get(const std::string& kind) {
    static std::mutex mutex;
    // Content never changes in a run, and threads read it until its very end.
    static auto& known = *new std::map<std::string, std::shared_ptr<const Skeleton>>;
    // Held while a kind is read, so that two threads don't build it twice. A kind without a text
    // stays in the map as null and isn't looked for again.
    const std::lock_guard lock(mutex);
    auto [place, fresh] = known.try_emplace(kind);
    if (fresh)
        if (auto text = workshop::Read("figures", kind))
            place->second = std::make_shared<Skeleton>(Recipe::Parse(*text, "figures/" + kind));
    return place->second;
}

Skeleton::Skeleton(Recipe text) : _text(std::move(text)) {
    _front = _text["front"].Float();
    ReadBones();
    for (auto& [name, limb] : _text["limbs"].Members())
        for (const bool mirrored : {false, true})
            if (!mirrored || !OtherSide(name).empty()) ReadLimb(name, limb, mirrored);
}

void Skeleton::ReadBones() {
    int moving = 0;
    auto add = [&](std::string name, std::string_view parent, Vector3 at, Quaternion turn, bool moves, Vector3 least,
                   Vector3 most) {
        // Find knows only the bones added so far, so a parent has to come earlier in the text;
        // otherwise the bone gets -1 and stands as a root.
        Bone bone{std::move(name), Find(parent), at, turn, at, turn, moves ? moving++ : -1};
        // Undoes the rest turn, so that limits count about the figure's own axes at rest, however
        // the bone faces.
        bone.Axes = turn.Inverse();
        bone.Least = least, bone.Most = most;
        if (bone.Parent >= 0) {
            const Bone& above = _bones[bone.Parent];
            bone.LocalAt = above.Turn.Inverse() * (at - above.At);
            bone.LocalTurn = above.Turn.Inverse() * turn;
        }
        _numbers[bone.Name] = static_cast<int>(_bones.size());
        _bones.push_back(std::move(bone));
    };
    for (auto& [name, bone] : _text["bones"].Members()) {
        const std::string parent = bone["under"].String(), twin = OtherSide(name), above = OtherSide(parent);
        const Vector3 at = bone["at"].Vector();
        const Recipe& facing = bone["facing"];  // forward and up
        const Quaternion turn = facing ? Quaternion::Look(facing[0].Vector(), facing[1].Vector(Vector3::Up()))
                                       : Quaternion::Euler(bone["turn"].Vector());
        const bool moves = bone["moves"].Bool();
        const Recipe& turns = bone["turns"];
        auto range = [&](std::size_t axis) {
            // A bone without a parent gets 360, more than Turned can give, and so turns freely.
            return Range(turns.IsList() ? turns[axis] : turns, parent.empty() ? 360 : 90);
        };
        const Vector2 x = range(0), y = range(1), z = range(2);
        add(name, parent, at, turn, moves, {x.x, y.x, z.x}, {x.y, y.y, z.y});
        // Mirroring keeps turns about x and reverses those about y and z, so their ranges swap
        // ends: -20 to 60 becomes -60 to 20. A parent without a side carries both twins.
        if (!twin.empty())
            add(twin, above.empty() ? parent : above, MirrorPlace(at), Mirror(turn), moves, {x.x, -y.y, -z.y},
                {x.y, -y.x, -z.x});
    }
}

void Skeleton::ReadLimb(const std::string& name, const Recipe& limb, bool mirrored) {
    auto bone = [&](const Recipe& name) {
        const std::string other = OtherSide(name.String());
        // Names without a side are shared by both limbs.
        return Find(mirrored && !other.empty() ? other : name.String());
    };
    const Recipe& chain = limb["bones"];
    const Vector3 bend = limb["bend"].Vector(Vector3::Forward());
    const Recipe& hand = limb["hand"];  // where its fingers and thumb point at rest
    Quaternion straight =
        hand ? Quaternion::Look(hand[0].Vector(), hand[1].Vector(Vector3::Up())).Inverse() : Quaternion();
    if (mirrored) straight = Mirror(straight);
    Limb made{mirrored ? OtherSide(name) : name,
              bone(chain[0]),
              bone(chain[1]),
              bone(chain[2]),
              bone(limb["roll"]),
              mirrored ? MirrorPlace(bend) : bend,
              bone(limb["within"]),
              limb["sole"].Pair({0.13f, 0.05f}),
              bool(hand),
              straight,
              {}};
    // Only these three are required; a missing Roll or Within stays -1. A limb that lacks one is
    // left out of the list.
    if (std::min({made.Upper, made.Lower, made.End}) < 0)
        return LogWarning("the limb " + made.Name + " of a figure lacks a bone");
    MakeHinge(made);
    _limbs.push_back(std::move(made));
}

// A knee or elbow folds the way it points and stops when it is straight.
void Skeleton::MakeHinge(Limb& limb) {
    Bone& joint = _bones[limb.Lower];
    const Vector3 upper = joint.At - _bones[limb.Upper].At, lower = _bones[limb.End].At - joint.At;
    const bool bent = Angle(upper, lower) > 7;  // else its text tells better
    // Both products point the same way, so a positive turn about the axis folds the joint further.
    limb.Axis = (bent ? Cross(upper, lower) : Cross(limb.Bend, upper + lower)).Normalized();
    const float folded = SignedAngle(upper, lower, limb.Axis);
    joint.Hinge = true;
    joint.Axes = joint.Turn.Inverse() * Quaternion::FromTo(Vector3::Right(), limb.Axis);
    // Limits count from rest, not from straight: a joint folded by 20 at rest may turn from -20 to
    // 135.
    joint.Least = {-folded, -10, -10}, joint.Most = {Limb::MostFolded - folded, 10, 10};
}

int Skeleton::Find(std::string_view name) const {
    const auto found = _numbers.find(std::string(name));
    return found == _numbers.end() ? -1 : found->second;
}

}  // namespace engine
