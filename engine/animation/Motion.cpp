#include "engine/animation/Motion.h"

#include "engine/animation/Keys.h"
#include "engine/core/Text.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

struct Channel {
    struct Wave {
        Vector3 By;
        float Times, Late;
    };
    Keys Poses;
    std::vector<Wave> Waves;

    Vector3 At(float seconds, float share) const {
        const Vector4 keyed = Poses.At(seconds);
        Vector3 value{keyed.x, keyed.y, keyed.z};
        for (const Wave& wave : Waves) value += wave.By * std::sin(2 * Pi * (wave.Times * share - wave.Late));
        return value;
    }
};

struct Leg {
    const Limb* Led = nullptr;
    float Late = 0;
};

struct Gait {
    std::vector<Leg> Legs;
    float Stride = 1, Lift = 0.1f, Grounded = 0.6f, Heel = 15, Toe = 35, Sideways = 0;

    // Where a foot is, beside its place at rest, and how it is pitched.
    void Foot(float share, Vector3& off, float& pitch) const {
        share -= std::floor(share);
        const float reach = Stride * Grounded / 2, heading = Sideways * ToRadians;
        float along, up = 0;
        if (share < Grounded) {
            const float t = share / Grounded;
            along = reach * (1 - 2 * t);
            // Lands on the heel, rolls over, leaves from the toes.
            pitch = t < 0.2f ? -Heel * (1 - t / 0.2f) : t > 0.6f ? Toe * std::pow((t - 0.6f) / 0.4f, 1.5f) : 0;
        } else {
            const float t = (share - Grounded) / (1 - Grounded), ease = t * t * (3 - 2 * t);
            along = reach * (2 * ease - 1);
            up = Lift * std::sin(Pi * std::pow(t, 0.8f));
            pitch = Toe + (-Heel - Toe) * ease;
        }
        off = Vector3{std::sin(heading) * along, up, std::cos(heading) * along};
    }
};

Quaternion Facing(Vector3 along, Vector3 side) { return Quaternion::Look(along, Cross(along, side)); }

}  // namespace

Quaternion Nlerp(Quaternion a, Quaternion b, float share) {
    const float same = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w < 0 ? -share : share, rest = 1 - share;
    const Quaternion q{a.x * rest + b.x * same, a.y * rest + b.y * same, a.z * rest + b.z * same,
                       a.w * rest + b.w * same};
    const float scale = 1 / std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    return {q.x * scale, q.y * scale, q.z * scale, q.w * scale};
}

void Pose::Blend(const Pose& other, float share) {
    for (std::size_t i = 0; i < Turns.size(); ++i) Turns[i] = Nlerp(Turns[i], other.Turns[i], share);
    for (std::size_t i = 0; i < Places.size(); ++i) Places[i] = Places[i] + (other.Places[i] - Places[i]) * share;
}

std::vector<MotionEvent> ReadEvents(const Recipe& text) {
    std::vector<MotionEvent> events;
    for (std::size_t i = 0; i < text.Size(); ++i) {
        const Recipe& with = text[i][2];
        events.push_back(
            {text[i][0].Float(), text[i][1].String(), with.IsNumber() ? ToText(with.Double()) : with.String()});
    }
    std::stable_sort(events.begin(), events.end(), [](auto& a, auto& b) { return a.At < b.At; });
    return events;
}

void Motion::At(float seconds, Pose& pose) const {
    const float place = std::clamp(seconds / Seconds, 0.f, 1.f) * static_cast<float>(_frames - 1);
    const std::size_t frame = std::min(static_cast<std::size_t>(place), _frames - 2);
    const float share = place - static_cast<float>(frame);
    const Quaternion* turns = &_turns[frame * _bones];
    pose.Turns.resize(_bones), pose.Places.resize(_moving);
    for (std::size_t i = 0; i < _bones; ++i) pose.Turns[i] = Nlerp(turns[i], turns[i + _bones], share);
    const Vector3* places = _moving ? &_places[frame * _moving] : nullptr;
    for (std::size_t i = 0; i < _moving; ++i) pose.Places[i] = places[i] + (places[i + _moving] - places[i]) * share;
}

Pose RestPose(const Skeleton& skeleton) {
    Pose pose;
    for (const Bone& bone : skeleton.Bones()) {
        pose.Turns.push_back(bone.LocalTurn);
        if (bone.Moves >= 0) pose.Places.push_back(bone.LocalAt);
    }
    return pose;
}

void Place(const Skeleton& skeleton, const Pose& pose, std::vector<Vector3>& at, std::vector<Quaternion>& turn) {
    const auto& bones = skeleton.Bones();
    at.resize(bones.size()), turn.resize(bones.size());
    for (std::size_t i = 0; i < bones.size(); ++i) {
        const Vector3 local = bones[i].Moves >= 0 ? pose.Places[bones[i].Moves] : bones[i].LocalAt;
        const int above = bones[i].Parent;
        at[i] = above < 0 ? local : at[above] + turn[above] * local;
        turn[i] = above < 0 ? pose.Turns[i] : turn[above] * pose.Turns[i];
    }
}

std::shared_ptr<Motions> Motions::Get(const std::string& kind) {
    static std::mutex mutex;
    static std::map<std::string, std::shared_ptr<Motions>> known;
    const std::lock_guard lock(mutex);
    auto [place, fresh] = known.try_emplace(kind);
    if (fresh)
        if (auto skeleton = Skeleton::Get(kind))
            place->second = std::make_shared<Motions>(
                skeleton, Recipe::Parse(workshop::Read("motions", kind).value_or("{}"), "motions/" + kind));
    return place->second;
}

Motions::Motions(std::shared_ptr<const Skeleton> skeleton, Recipe text)
    : _skeleton(std::move(skeleton)), _text(std::move(text)) {}

std::vector<std::string> Motions::Names() const {
    std::vector<std::string> names;
    for (auto& [name, motion] : _text["motions"].Members()) names.push_back(name);
    return names;
}

std::shared_ptr<const Motion> Motions::Find(const std::string& name) {
    const std::lock_guard lock(_mutex);
    auto [place, fresh] = _baked.try_emplace(name);
    if (fresh && _text["motions"].Has(name)) place->second = Bake(_text["motions"][name]);
    return place->second;
}

std::shared_ptr<const Motion> Motions::Bake(const Recipe& text) const {
    const auto& bones = _skeleton->Bones();
    auto motion = std::make_shared<Motion>();
    if (text["mirrors"]) {
        *motion = *Bake(_text["motions"][text["mirrors"].String()]);
        const Motion other = *motion;
        for (std::size_t i = 0; i < bones.size(); ++i) {
            const std::string twin = OtherSide(bones[i].Name);
            const std::size_t from = twin.empty() ? i : _skeleton->Find(twin);
            for (std::size_t frame = 0; frame < motion->_frames; ++frame) {
                motion->_turns[frame * bones.size() + i] = Mirror(other._turns[frame * bones.size() + from]);
                if (const int moves = bones[i].Moves; moves >= 0)
                    motion->_places[frame * motion->_moving + moves] =
                        MirrorPlace(other._places[frame * motion->_moving + bones[from].Moves]);
            }
        }
        return motion;
    }
    motion->Seconds = std::max(text["seconds"].Float(1), 0.01f);
    motion->Loops = text["loop"].Bool();

    // Channels by name: "Head" turns a bone, "Hips.at" shifts it, "ArmR.to", ".turn" and ".bend" lead a limb. A name
    // that ends in "*" means both sides, the left one mirrored.
    std::map<std::string, Channel> channels;
    auto each = [&](const std::string& name, Vector3 value, auto&& use) {
        const std::size_t star = name.find('*'), dot = name.find('.');
        const bool place = dot != name.npos && name.substr(dot) != ".turn";
        if (star == name.npos) return use(channels[name], value);
        std::string side = name;
        side[star] = 'R', use(channels[side], value);
        side[star] = 'L', use(channels[side], place ? MirrorPlace(value) : MirrorTurn(value));
    };
    auto key = [&](const Recipe& pose, float at, std::optional<Ease> along, auto& self) -> void {
        for (const std::string& base : pose["pose"].Texts()) self(_text["poses"][base], at, along, self);
        for (auto& [name, value] : pose.Members())
            if (name != "pose")
                each(name, value.Vector(), [&](Channel& channel, Vector3 v) {
                    channel.Poses.Set({at, {v.x, v.y, v.z, 0}, along});
                });
    };
    const Recipe& keys = text["keys"];
    for (std::size_t i = 0; i < keys.Size(); ++i)
        key(keys[i][1], keys[i][0].Float(), FromName<Ease>(keys[i][2].String()), key);
    // A bone or foot that the first pose doesn't name is as at rest in it; a led hand is already where it goes next.
    for (auto& [name, channel] : channels) {
        const std::string of = name.substr(0, name.find('.'));
        const auto limb = std::find_if(_skeleton->Limbs().begin(), _skeleton->Limbs().end(),
                                       [&](const Limb& each) { return each.Name == of; });
        const bool rests = limb == _skeleton->Limbs().end() || (!limb->Hand && name.ends_with(".turn"));
        if (const float first = keys[0][0].Float(); rests && channel.Poses.Start() > first)
            channel.Poses.Set({first, {}, {}});
    }
    for (auto& [name, waves] : text["waves"].Members())
        for (std::size_t i = 0; i < waves.Size(); ++i) {
            const std::vector<float> w = waves[i].Floats();
            if (w.size() >= 4)
                each(name, {w[0], w[1], w[2]}, [&](Channel& channel, Vector3 by) {
                    channel.Waves.push_back({by, w[3], w.size() > 4 ? w[4] : 0});
                });
        }
    if (motion->Loops)
        for (auto& [name, channel] : channels) channel.Poses.Repeat(motion->Seconds);

    Gait gait;
    const Recipe& walk = text["gait"];
    if (walk) {
        gait.Stride = walk["stride"].Float(1);
        gait.Lift = walk["lift"].Float(0.1f);
        gait.Grounded = walk["grounded"].Float(0.6f);
        gait.Heel = walk["heel"].Float(15), gait.Toe = walk["toe"].Float(35);
        gait.Sideways = walk["heading"].Float();
        for (auto& [name, late] : walk["legs"].Members())
            for (const Limb& limb : _skeleton->Limbs())
                if (limb.Name == name) gait.Legs.push_back({&limb, late.Float()});
        motion->Speed = gait.Stride / motion->Seconds;
    }
    const bool stands = text["stand"].Bool();  // feet that nothing leads stay where they are
    motion->Events = ReadEvents(text["events"]);

    std::vector<const Channel*> turns(bones.size()), shifts(bones.size());
    auto find = [&](const std::string& name) -> const Channel* {
        const auto found = channels.find(name);
        return found == channels.end() ? nullptr : &found->second;
    };
    for (std::size_t i = 0; i < bones.size(); ++i)
        turns[i] = find(bones[i].Name), shifts[i] = bones[i].Moves < 0 ? nullptr : find(bones[i].Name + ".at");

    const std::size_t frames =
        std::max<std::size_t>(2, static_cast<std::size_t>(motion->Seconds * Motion::FramesPerSecond + 0.5f) + 1);
    motion->_bones = bones.size(), motion->_moving = _skeleton->Moving(), motion->_frames = frames;
    const Pose rest = RestPose(*_skeleton);
    std::vector<Vector3> at;
    std::vector<Quaternion> turn;
    for (std::size_t frame = 0; frame < frames; ++frame) {
        const float share = static_cast<float>(frame) / static_cast<float>(frames - 1),
                    seconds = share * motion->Seconds;
        Pose pose = rest;
        for (std::size_t i = 0; i < bones.size(); ++i) {
            // Turns are told along the figure's axes at rest, whatever the bone's own.
            if (turns[i]) {
                const Quaternion by = Quaternion::Euler(turns[i]->At(seconds, share));
                const Quaternion above = bones[i].Parent < 0 ? Quaternion() : bones[bones[i].Parent].Turn;
                pose.Turns[i] = above.Inverse() * by * above * bones[i].LocalTurn;
            }
            if (shifts[i]) pose.Places[bones[i].Moves] += shifts[i]->At(seconds, share);
        }
        Place(*_skeleton, pose, at, turn);
        for (const Limb& limb : _skeleton->Limbs()) {
            const Channel *to = find(limb.Name + ".to"), *held = find(limb.Name + ".turn"),
                          *bend = find(limb.Name + ".bend");
            const Leg* leg = nullptr;
            for (const Leg& each : gait.Legs)
                if (each.Led == &limb) leg = &each;
            // A foot that nothing leads goes with its leg, but never into the ground.
            const bool sinks = !to && !leg && !stands && !limb.Hand && at[limb.End].y < 0.04f;
            if (!to && !leg && !sinks && (limb.Hand || !stands)) continue;
            const std::string& within = text["within"][limb.Name].String();
            const int space = within.empty() ? limb.Within : _skeleton->Find(within);
            const Quaternion spun = space < 0 ? Quaternion() : turn[space];
            Vector3 goal = bones[limb.End].At;
            if (to) goal = (space < 0 ? Vector3{} : at[space]) + spun * to->At(seconds, share);
            Quaternion end = spun * Quaternion::Euler(held ? held->At(seconds, share) : Vector3{}) * limb.Straight *
                             bones[limb.End].Turn;
            if (sinks) goal = {at[limb.End].x, 0.04f, at[limb.End].z}, end = turn[limb.End];
            if (leg) {
                Vector3 off;
                float pitch = 0;
                gait.Foot(share - leg->Late, off, pitch);
                // It turns about the toes or the heel, whichever is on the ground.
                const Quaternion turned = Quaternion::Euler(pitch, 0, 0);
                const Vector3 ankle{0, bones[limb.End].At.y, pitch > 0 ? -limb.Sole.x : limb.Sole.y};
                goal += off + turned * ankle - ankle;
                end = turned * end;
            }
            const Vector3 pole = spun * (bend ? bend->At(seconds, share) : limb.Bend);

            const Bone &upper = bones[limb.Upper], &lower = bones[limb.Lower], &last = bones[limb.End];
            const float a = Distance(upper.At, lower.At), b = Distance(lower.At, last.At);
            Vector3 reach = goal - at[limb.Upper];
            // A shoulder that can shift follows a hand that reaches too far.
            if (const float beyond = reach.Length() - (a + b) * 0.97f; upper.Moves >= 0 && beyond > 0) {
                const Vector3 by = reach.Normalized() * beyond;
                pose.Places[upper.Moves] += upper.Parent < 0 ? by : turn[upper.Parent].Inverse() * by;
                reach = reach - by;
            }
            const float far = std::clamp(reach.Length(), std::abs(a - b) + 1e-3f, (a + b) * 0.999f);
            reach = reach.Normalized();
            const float cosine = (a * a + far * far - b * b) / (2 * a * far);
            const Vector3 out = (pole - reach * Dot(pole, reach)).Normalized();
            const Vector3 first = reach * cosine + out * std::sqrt(std::max(0.f, 1 - cosine * cosine));
            const Vector3 second = (reach * far - first * a).Normalized();
            const Vector3 side = Cross(reach, out);
            // At rest the joint bends the same way, so that the skin around it doesn't turn.
            const Vector3 restFirst = (lower.At - upper.At).Normalized(),
                          restSecond = (last.At - lower.At).Normalized();
            const Vector3 restSide = Cross((last.At - upper.At).Normalized(), limb.Bend).Normalized();
            const Quaternion upperTurn = Facing(first, side) * Facing(restFirst, restSide).Inverse() * upper.Turn;
            const Quaternion lowerTurn = Facing(second, side) * Facing(restSecond, restSide).Inverse() * lower.Turn;
            if (limb.Hand && !held) end = lowerTurn * lower.Turn.Inverse() * last.Turn;
            pose.Turns[limb.Upper] = turn[upper.Parent].Inverse() * upperTurn;
            pose.Turns[limb.Lower] = upperTurn.Inverse() * lowerTurn;
            if (limb.Roll >= 0) {
                // Only the roll about the forearm, half of it.
                Quaternion roll = lowerTurn.Inverse() * end * (lower.Turn.Inverse() * last.Turn).Inverse();
                const Vector3 axis = lower.Turn.Inverse() * restSecond;
                const float along = Dot({roll.x, roll.y, roll.z}, axis);
                roll = Quaternion{axis.x * along, axis.y * along, axis.z * along, roll.w}.Normalized();
                const Quaternion half = Nlerp({}, roll, 0.5f);
                pose.Turns[limb.Roll] = half * bones[limb.Roll].LocalTurn;
                pose.Turns[limb.End] = (lowerTurn * pose.Turns[limb.Roll]).Inverse() * end;
            } else {
                pose.Turns[limb.End] = lowerTurn.Inverse() * end;
            }
            Place(*_skeleton, pose, at, turn);
        }
        motion->_turns.insert(motion->_turns.end(), pose.Turns.begin(), pose.Turns.end());
        motion->_places.insert(motion->_places.end(), pose.Places.begin(), pose.Places.end());
    }
    return motion;
}

}  // namespace engine
