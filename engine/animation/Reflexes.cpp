/*
 * Adjusts a figure's bones after its clips have posed them. Reflex::Animate finds the figure and
 * hands it to Act, which each reflex fills in its own way. LookAt and Aim turn the scene's bones
 * directly, one after another within their limits, while Grounder reads the whole pose, works on a
 * copy and shows it again. Each eases values kept from frame to frame, and Ready, still false in
 * the first Act, makes that one go all the way at once.
 */
#include "engine/animation/Reflexes.h"

#include "engine/animation/Figure.h"
#include "engine/animation/Pose.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// How much of the way is gone in this frame; all of it in the first one.
float Progress(float seconds, float smoothing, bool ready) {
    // The exponential makes the pace independent of the frame rate: two half steps leave as much
    // as one whole. With a smoothing of 2, a frame of 1/60 s goes about 0.095 of what is left.
    return ready && smoothing > 0 ? 1 - std::exp(-seconds * 12 / smoothing) : 1;
}

// Its inverse brings a world direction into a space where z points to where the figure looks.
Quaternion Ahead(const Figure& figure) {
    return figure.GetTransform().Rotation() * Quaternion::Euler(0, figure.Bones()->Front(), 0);
}

// Not every kind has eyes that turn, or a chest.
SceneObject* BoneOf(const Figure& figure, std::string_view name) {
    return figure.Bones()->Find(name) < 0 ? nullptr : figure.Bone(name);
}

// As far as it may.
void TurnInWorld(const Figure& figure, std::string_view name, Quaternion by) {
    const int number = figure.Bones()->Find(name);
    SceneObject* bone = number < 0 ? nullptr : figure.Bone(name);
    if (!bone) return;
    Transform& place = bone->GetTransform();
    place.SetRotation(by * place.Rotation());
    // The turn is made in the world, but a bone's limits count from rest in its parent's frame, so
    // the local turn is read back and held.
    place.SetLocalRotation(figure.Bones()->Bones()[number].Held(place.LocalRotation()));
}

// Pitch gets 0.6 of the room that yaw has: with 45, it stays within 27 either way.
Vector2 Limited(Vector2 turn, float most) {
    return {std::clamp(turn.x, -most * 0.6f, most * 0.6f), std::clamp(turn.y, -most, most)};
}

}  // namespace

void Reflex::Animate(float seconds) {
    if (!_figure) {
        _figure = Object().GetBelow<Figure>(Inactive::Include);
        if (!_figure) _figure = Object().GetAbove<Figure>();
    }
    if (!_figure || !_figure->Bones()) return;
    Act(*_figure, seconds);
    // Set after Act, even if that found nothing to do, so a target that comes later is eased in.
    _ready = true;
}

void LookAt::Act(Figure& figure, float seconds) {
    SceneObject* head = BoneOf(figure, "Head");
    if (!head) return;
    const Quaternion ahead = Ahead(figure);
    // Pitch and yaw from where the figure faces; nothing for what is behind it.
    auto turnTo = [&](Vector3 point) -> Vector2 {
        const Vector3 way = ahead.Inverse() * (point - head->GetTransform().Position());
        const float yaw = std::atan2(way.x, way.z) * ToDegrees;
        // Past 130 degrees to either side, or nearer than 0.1, the goal counts as straight ahead
        // and the head eases back.
        if (std::abs(yaw) > 130 || way.SqrLength() < 0.01f) return {};
        return Vector2{-std::atan2(way.y, Vector2(way.x, way.z).Length()) * ToDegrees, yaw} * Weight;
    };
    // A Position of zero means none, so looking at the world's origin takes a Target.
    const bool looks = Target || Position != Vector3{};
    const Vector3 goal = Target ? Target->Position() : Position;
    const float progress = Progress(seconds, Smoothing, Ready());
    _head = _head + ((looks ? turnTo(goal) : Vector2{}) - _head) * progress;
    _body = _body + ((looks ? turnTo(goal + SpineOffset) : Vector2{}) - _body) * progress;
    // Under about a hundredth of a degree the clip's pose is left as it is.
    if (_head.SqrLength() + _body.SqrLength() < 1e-4f) return;

    auto turn = [&](std::initializer_list<std::string_view> bones, Vector2 by) {
        const Vector2 each = by / static_cast<float>(bones.size());
        // Wrapping the turn in ahead makes pitch and yaw go about the figure's axes, not the
        // world's. The bones share it equally, as a child also follows its parent's turn.
        const Quaternion turned = ahead * Quaternion::Euler(each.x, each.y, 0) * ahead.Inverse();
        for (const std::string_view bone : bones) TurnInWorld(figure, bone, turned);
    };
    // The head does most of it, the eyes the rest.
    const Vector2 body = Limited(_body * (BodyWeight * 0.5f), 90 * (1 - BodyClamp));
    turn({"Spine", "Chest"}, body);
    const Vector2 left = _head - body, neck = Limited(left * (0.5f + HeadWeight * 0.5f), 140 * (1 - HeadClamp));
    turn({"Neck", "Head"}, neck);
    const Vector2 eyes = Limited((left - neck) * EyesWeight, 50 * (1 - EyesClamp));
    // Each eye takes the full turn in a call of its own, since one doesn't carry the other; a
    // shared call would halve it.
    turn({"EyeR"}, eyes);
    turn({"EyeL"}, eyes);
}

void Aim::Act(Figure& figure, float seconds) {
    SceneObject* head = BoneOf(figure, "Head");
    Transform* aiming = Bone ? Bone.Get() : head ? &head->GetTransform() : nullptr;
    const bool aims = Target || Position != Vector3{};
    // A zero _way means that no aim is under way, not even one that is easing out.
    if (!aiming || (!aims && _way == Vector3{})) return;

    const Quaternion ahead = Ahead(figure);
    const Vector3 now = ahead.Inverse() * (aiming->Rotation() * Axis);
    Vector3 wanted = now;
    if (aims) {
        wanted = (ahead.Inverse() * ((Target ? Target->Position() : Position) - aiming->Position())).Normalized();
        // Keeps the aim within a cone around ahead: a Clamp of 0.1 allows 162 degrees from it.
        wanted = RotateTowards(Vector3::Forward(), wanted, Pi * (1 - Clamp));
    }
    // A later aim starts from where the clip points, so that it doesn't jump.
    if (_way == Vector3{}) _way = Ready() ? now : wanted;
    _way = RotateTowards(_way, wanted, Angle(_way, wanted) * ToRadians * Progress(seconds, Smoothing, Ready()));
    // Once released, the aim eases back to the clip and ends within one degree of it.
    if (!aims && Angle(_way, now) < 1) _way = {};

    // Each bone takes its share of what is still missing.
    const Vector3 way = ahead * (_way == Vector3{} ? now : _way);
    constexpr std::string_view spine[] = {"Spine", "Chest"};
    for (const int round : {0, 1})
        for (std::size_t i = 0; i < std::size(spine); ++i) {
            // Measured anew for each bone, as the one before has moved the axis and may have been
            // held by its limits. The spine first takes half and the chest the rest; the second
            // round offers each whatever is still missing.
            const Quaternion missing = Quaternion::FromTo(aiming->Rotation() * Axis, way);
            const float share = round ? 1 : 1 / static_cast<float>(std::size(spine) - i);
            TurnInWorld(figure, spine[i], Quaternion::Slerp({}, missing, share * Weight));
        }
    if (PoleWeight <= 0) return;
    const Vector3 pole = (PoleTarget ? PoleTarget->Position() : PolePosition) - aiming->Position();
    // Only the parts at right angles to the aim are compared, so the twist goes about the aim
    // itself and doesn't change its direction.
    auto flat = [&](Vector3 v) { return v - way * Dot(v, way); };
    const float twist = SignedAngle(flat(aiming->Rotation() * PoleAxis), flat(pole), way);
    TurnInWorld(figure, spine[1], Quaternion::About(way, twist * PoleWeight * Weight));
}

void Grounder::Act(Figure& figure, float seconds) {
    const Skeleton& skeleton = *figure.Bones();
    const Physics& physics = GetWorld().Get<Physics>();
    const Transform& place = figure.GetTransform();
    PlacedPose pose(skeleton);
    figure.Read(pose.Bones);
    pose.Place();

    const Quaternion front = Quaternion::Euler(0, skeleton.Front(), 0);
    const Quaternion level = (place.Rotation() * front).Inverse();
    const float progress = Progress(seconds, 1, Ready());
    const std::size_t limbs = skeleton.Limbs().size();
    _below.resize(limbs);
    float lowest = 0;
    for (std::size_t i = 0; i < limbs; ++i) {
        const Limb& limb = skeleton.Limbs()[i];
        if (limb.Hand) continue;
        const Vector3 foot = place.PointToWorld(front * pose.At(limb.End));
        // The ray starts above the figure's own height, not the foot's, so a lifted foot finds the
        // same ground.
        const Vector3 above{foot.x, place.Position().y + Reach, foot.z};
        Ground below;
        for (const Hit& hit :
             physics.RayAll({above, {0, -1, 0}}, {.Length = 2 * Reach, .Triggers = false, .Limit = 4})) {
            // Hits on the figure or on this object, or on anything below them, are passed over.
            // Without another hit the ground eases back to level.
            bool own = false;
            for (const SceneObject* object = hit.Object(); object && !own; object = object->Parent())
                own = object == &figure.Object() || object == &Object();
            if (own) continue;
            below = {(hit.Point.y - place.Position().y) * Weight, level * Lerp(Vector3::Up(), hit.Normal, Weight)};
            break;
        }
        _below[i] = {_below[i].Height + (below.Height - _below[i].Height) * progress,
                     Lerp(_below[i].Up, below.Up, progress)};
        // Starts from 0, so the hips are only lowered; higher ground bends the knee instead.
        lowest = std::min(lowest, _below[i].Height);
    }
    _hips += (lowest - _hips) * progress;
    if (std::abs(_hips) < 1e-3f &&
        std::all_of(_below.begin(), _below.end(), [](const Ground& below) { return std::abs(below.Height) < 1e-3f; }))
        return;

    // Heights are in the world's measure and the pose in the figure's, hence the divisions by
    // scale.
    const float scale = std::max(place.Scale().y, 1e-3f);
    std::vector<std::pair<Vector3, Quaternion>> feet;
    // Taken before the hips sink, as the next Place moves the feet along. Each goal is the clip's
    // own place plus the ground's height.
    for (const Limb& limb : skeleton.Limbs()) feet.emplace_back(pose.At(limb.End), pose.Turn(limb.End));
    if (!pose.Bones.Places.empty()) pose.Bones.Places[0].y += _hips / scale;
    pose.Place();
    for (std::size_t i = 0; i < limbs; ++i) {
        const Limb& limb = skeleton.Limbs()[i];
        if (limb.Hand) continue;
        // The joint goes on pointing where it pointed.
        const Vector3 bend = pose.At(limb.Lower) - (pose.At(limb.Upper) + pose.At(limb.End)) * 0.5f;
        const Quaternion sole = Quaternion::FromTo(Vector3::Up(), _below[i].Up) * feet[i].second;
        pose.Lead(limb, feet[i].first + Vector3{0, _below[i].Height / scale, 0},
                  bend.SqrLength() > 1e-6f ? bend : limb.Bend, &sole);
        Quaternion& ankle = pose.Bones.Turns[limb.End];
        ankle = skeleton.Bones()[limb.End].Held(ankle);
    }
    figure.Show(pose.Bones);
}

}  // namespace engine

COMPONENT(engine::LookAt)
COMPONENT(engine::Aim)
COMPONENT(engine::Grounder)
