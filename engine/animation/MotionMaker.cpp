/*
 * Works a motion out of its text into finished frames. Keys and waves are first gathered into
 * channels by name, and looping channels are closed into a ring. Then each frame turns and shifts
 * the bones, sinks the body until the walking legs reach the ground, and at last leads the limbs
 * to their goals. That order matters, as a limb's goal and reach depend on where the body has come
 * to rest. A motion that mirrors another is made from the other's frames.
 */
#include "engine/animation/MotionMaker.h"

#include "engine/animation/KeyedValue.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// What one part of the body does: its keys, and waves on top.
struct Channel {
    struct Wave {
        Vector3 By;
        float Times, Late;  // in a pass; shares of one
    };
    KeyedValue Poses;
    std::vector<Wave> Waves;

    // Keys go by seconds, waves by the share of the pass, so a wave with a whole number of times
    // ends where it began. One that comes once and 0.25 late peaks at share 0.5.
    Vector3 At(float seconds, float share) const {
        const Vector4 keyed = Poses.At(seconds);
        Vector3 value{keyed.x, keyed.y, keyed.z};
        for (const Wave& wave : Waves) value += wave.By * std::sin(2 * Pi * (wave.Times * share - wave.Late));
        return value;
    }
};

struct Gait {
    explicit Gait(const Recipe& text)
        : Stride(text["stride"].Float(1)),
          Lift(text["lift"].Float(0.1f)),
          Grounded(text["grounded"].Float(0.6f)),
          Heel(text["heel"].Float(15)),
          Toe(text["toe"].Float(35)),
          Heading(text["heading"].Float() * ToRadians) {
        for (auto& [leg, unread] : text["legs"].Members()) Late[leg] = text["legs"][leg].Float();
    }
    float Stride, Lift;
    float Grounded;  // the share of a step in which a foot stands
    float Heel, Toe, Heading;
    std::map<std::string, float> Late;  // by leg

    // Where a foot is, beside its place at rest, and how it is pitched.
    void Foot(float share, Vector3& off, float& pitch) const {
        // Brings any share into one step, also the negative ones that a late leg gets.
        share -= std::floor(share);
        // Half the ground that passes below while the foot stands. With a stride of 1 and 0.6
        // grounded, the foot goes from 0.3 ahead to 0.3 behind in 0.6 of a pass, just as fast as
        // the ground at the motion's Speed, so it doesn't slide.
        const float reach = Stride * Grounded / 2;
        float along, up = 0;
        if (share < Grounded) {
            const float t = share / Grounded;
            along = reach * (1 - 2 * t);
            // Lands on the heel, rolls over, leaves from the toes.
            pitch = t < 0.2f ? -Heel * (1 - t / 0.2f) : t > 0.6f ? Toe * std::pow((t - 0.6f) / 0.4f, 1.5f) : 0;
        } else {
            const float t = (share - Grounded) / (1 - Grounded), ease = t * t * (3 - 2 * t);
            along = reach * (2 * ease - 1);
            // The power brings the highest point forward, to about 0.42 of the swing.
            up = Lift * std::sin(Pi * std::pow(t, 0.8f));
            // Begins at the toe's pitch and ends at the heel's, where the standing part leaves off
            // and starts again, so the foot doesn't jump.
            pitch = Toe + (-Heel - Toe) * ease;
        }
        off = Vector3{std::sin(Heading) * along, up, std::cos(Heading) * along};
    }
};

class Maker {
public:
    Maker(const Skeleton& skeleton, const Recipe& text, const Recipe& motion)
        : _skeleton(skeleton), _text(text), _motion(motion), _gait(motion["gait"]) {
        // Never zero, because the speed here and the place in Motion::At divide by it.
        made.Seconds = std::max(motion["seconds"].Float(1), 0.01f);
        made.Loops = motion["loop"].Bool();
        made.Events = ReadEvents(motion["events"]);
        if (motion["gait"]) made.Speed = _gait.Stride / made.Seconds;
        _stands = motion["stand"].Bool();
        ReadKeys();
        ReadWaves();
        // Has to wait for all keys, the ones added for rest included, and has to be done before
        // the first frame is read.
        if (made.Loops)
            for (auto& [name, channel] : _channels) channel.Poses.Repeat(made.Seconds);
        const int frames = std::max(1, static_cast<int>(made.Seconds * Motion::FramesPerSecond + 0.5f));
        // Both ends are included: one second gives 31 frames, and even the shortest motion has the
        // two that playing needs.
        for (int i = 0; i <= frames; ++i)
            made.Frames.push_back(Frame(static_cast<float>(i) / static_cast<float>(frames)));
    }

    Motion made;

private:
    // Channels by name: "Head" turns a bone, "Hips.at" shifts it, "ArmR.to", ".turn" and ".bend" lead a limb. A star
    // means both sides, the left one mirrored.
    template <class F>
    void Each(const std::string& name, Vector3 value, F use) {
        const std::size_t star = name.find('*');
        if (star == name.npos) return use(_channels[name], value);
        // Bone names and ".turn" hold angles, while ".at", ".to" and ".bend" hold places or
        // directions, and the two mirror differently.
        const bool turns = name.find('.') == name.npos || name.ends_with(".turn");
        std::string side = name;
        side[star] = 'R', use(_channels[side], value);
        side[star] = 'L', use(_channels[side], turns ? MirrorTurn(value) : MirrorPlace(value));
    }

    void ReadKey(const Recipe& pose, float at, std::optional<Ease> along) {
        // The poses it builds on come first, so that its own entries replace theirs at the same
        // time.
        for (const std::string& base : pose["pose"].Texts()) ReadKey(_text["poses"][base], at, along);
        for (auto& [name, unread] : pose.Members())
            if (name != "pose")
                Each(name, pose[name].Vector(), [&](Channel& channel, Vector3 v) {
                    channel.Poses.Set({at, {v.x, v.y, v.z, 0}, along});
                });
    }
    void ReadKeys() {
        const Recipe& keys = _motion["keys"];
        for (std::size_t i = 0; i < keys.Size(); ++i)
            ReadKey(keys[i][1], keys[i][0].Float(), FromName<Ease>(keys[i][2].String()));
        // A bone or foot that the first pose doesn't name is as at rest in it; a led hand is already where it goes
        // next.
        const float first = keys[0][0].Float();
        for (auto& [name, channel] : _channels) {
            const Limb* limb = LimbOf(name);
            const bool rests = !limb || (!limb->Hand && name.ends_with(".turn"));
            // If the keys start at 0 and a head is first named at 0.5, this makes it turn from
            // rest in between. Without it the head would hold the value of 0.5 from the start. A
            // zero for ".to" would instead send the limb to the origin of its space.
            if (rests && channel.Poses.Start() > first) channel.Poses.Set({first, {}, {}});
        }
    }
    void ReadWaves() {  // [x, y, z, times in a pass, share of one that it comes late]
        const Recipe& waves = _motion["waves"];
        for (auto& [name, unread] : waves.Members())
            for (std::size_t i = 0; i < waves[name].Size(); ++i) {
                const Recipe& wave = waves[name][i];
                Each(name, {wave[0].Float(), wave[1].Float(), wave[2].Float()}, [&](Channel& channel, Vector3 by) {
                    channel.Waves.push_back({by, wave[3].Float(1), wave[4].Float()});
                });
            }
    }
    const Limb* LimbOf(const std::string& channel) const {
        for (const Limb& limb : _skeleton.Limbs())
            if (channel.starts_with(limb.Name + ".")) return &limb;
        return nullptr;
    }
    // Doesn't create a channel as [] would: whether one exists decides if a bone is turned or a
    // limb is led.
    const Channel* Find(const std::string& name) const {
        const auto found = _channels.find(name);
        return found == _channels.end() ? nullptr : &found->second;
    }

    Pose Frame(float share) const {
        const float seconds = share * made.Seconds;
        const std::vector<Bone>& bones = _skeleton.Bones();
        PlacedPose pose(_skeleton);
        for (std::size_t i = 0; i < bones.size(); ++i) {
            // Turns are told along the figure's axes at rest, whatever the bone's own.
            if (const Channel* turn = Find(bones[i].Name)) {
                const Quaternion above = bones[i].Parent < 0 ? Quaternion() : bones[bones[i].Parent].Turn;
                // With its parent at rest, the bone ends up at its resting turn with the keyed
                // turn applied on the outside, along the figure's axes. The parent's turn is
                // undone in front because Turns are relative to the parent.
                pose.Bones.Turns[i] =
                    above.Inverse() * Quaternion::Euler(turn->At(seconds, share)) * above * bones[i].LocalTurn;
            }
            if (const Channel* shift = bones[i].Moves < 0 ? nullptr : Find(bones[i].Name + ".at"))
                pose.Bones.Places[bones[i].Moves] += shift->At(seconds, share);
        }
        // Needed before the legs are measured, as that reads where the hips have come to.
        pose.Place();
        // Feet stay on the ground: the body sinks until every leg reaches.
        float sinks = 0;
        for (const Limb& limb : _skeleton.Limbs())
            if (const auto late = _gait.Late.find(limb.Name); late != _gait.Late.end())
                sinks = std::max(sinks, Missing(limb, pose, share - late->second));
        // The body is lowered by what the worst leg lacks and is never raised. Everything is
        // placed anew, so that the limbs below start from the lowered hips.
        if (sinks > 0 && !pose.Bones.Places.empty()) pose.Bones.Places[0].y -= sinks, pose.Place();
        for (const Limb& limb : _skeleton.Limbs()) Lead(limb, pose, seconds, share);
        return pose.Bones;
    }

    // A walking foot's way from its place at rest.
    Vector3 Step(const Limb& limb, float share, Quaternion& pitched) const {
        Vector3 off;
        float pitch = 0;
        _gait.Foot(share, off, pitch);
        // It turns about the toes or the heel, whichever is on the ground.
        pitched = Quaternion::Euler(pitch, 0, 0);
        // From the point on the ground to the ankle, at rest. Step adds the difference between
        // this turned and unturned, which keeps that point where it is while the ankle swings over
        // it. Without pitch nothing is added.
        const Vector3 ankle{0, _skeleton.Bones()[limb.End].At.y, pitch > 0 ? -limb.Sole.x : limb.Sole.y};
        return off + pitched * ankle - ankle;
    }
    // How far the hip is too high for a standing foot, negative when there is slack. A leg that
    // reaches 1 with its foot 0.6 ahead gets 0.8 down; if the hip is 0.9 above the goal, 0.1 is
    // missing. A foot in the air asks for nothing.
    float Missing(const Limb& limb, const PlacedPose& pose, float share) const {
        if (share - std::floor(share) > _gait.Grounded) return 0;
        const std::vector<Bone>& bones = _skeleton.Bones();
        const Vector3 upper = bones[limb.Upper].At, lower = bones[limb.Lower].At, end = bones[limb.End].At;
        // A little less than the full length, so that the knee never locks straight.
        const float length = (Distance(upper, lower) + Distance(lower, end)) * 0.995f;
        Quaternion pitched;
        const Vector3 way = end + Step(limb, share, pitched) - pose.At(limb.Upper);
        return -way.y - std::sqrt(std::max(0.f, length * length - way.xz().SqrLength()));
    }

    void Lead(const Limb& limb, PlacedPose& pose, float seconds, float share) const {
        const Channel *to = Find(limb.Name + ".to"), *turn = Find(limb.Name + ".turn"),
                      *bend = Find(limb.Name + ".bend");
        const auto late = _gait.Late.find(limb.Name);
        const bool walks = late != _gait.Late.end();
        const Bone& last = _skeleton.Bones()[limb.End];
        const Vector3 now = pose.At(limb.End);
        // Hands without a goal and feet that neither walk nor stand keep what the keys of their
        // bones gave. A standing foot goes on below, with its place at rest as the goal.
        if (!to && !walks && (limb.Hand || !_stands)) {
            // Goes with its bones, but a foot never into the ground.
            constexpr float sole = 0.04f;
            const Quaternion end = pose.Turn(limb.End);
            if (limb.Hand && Find(_skeleton.Bones()[limb.Lower].Name)) TurnShoulder(limb, pose);
            if (limb.Hand || now.y >= sole) return;
            pose.Lead(limb, {now.x, sole, now.z}, limb.Bend, &end);
            Quaternion& ankle = pose.Bones.Turns[limb.End];
            ankle = _skeleton.Bones()[limb.End].Held(ankle);
            return pose.Place();
        }
        const std::string within = _motion["within"][limb.Name].String();
        // The motion may name another bone for the limb to follow; a negative space is the
        // figure's own.
        const int space = within.empty() ? limb.Within : _skeleton.Find(within);
        const Quaternion spun = space < 0 ? Quaternion() : pose.Turn(space);
        Vector3 goal = last.At;
        // The keyed place is an offset from the bone of that space and turns with it.
        if (to) goal = (space < 0 ? Vector3{} : pose.At(space)) + spun * to->At(seconds, share);
        Quaternion end =
            spun * Quaternion::Euler(turn ? turn->At(seconds, share) : Vector3{}) * limb.Straight * last.Turn;
        if (walks) {
            Quaternion pitched;
            goal += Step(limb, share - late->second, pitched);
            end = pitched * end;
        }
        // The bend goes with the body that the limb belongs to, even when its goal follows another
        // bone.
        const Quaternion body = limb.Within < 0 ? Quaternion() : pose.Turn(limb.Within);
        // A hand without keys for its turn passes none, while a foot always gets one, so that it
        // stays flat or pitched as the step wants.
        pose.Lead(limb, goal, body * (bend ? bend->At(seconds, share) : limb.Bend),
                  limb.Hand && !turn ? nullptr : &end);
    }

    // An elbow is a hinge: where keys bend it aside, the upper arm turns about itself instead.
    static void TurnShoulder(const Limb& limb, PlacedPose& pose) {
        const Quaternion hand = pose.Bones.Turns[limb.End];
        const Vector3 elbow = pose.At(limb.Lower), end = pose.At(limb.End);
        // From the middle between shoulder and hand to the elbow. In an arm that is almost
        // straight this is too short to tell a direction, so the arm is left alone.
        const Vector3 out = elbow - (pose.At(limb.Upper) + end) * 0.5f;
        if (out.Length() < 0.01f) return;
        pose.Lead(limb, end, out, nullptr);
        // The hand's turn is relative to the forearm, so the keyed one is put back after the arm
        // has been led.
        pose.Bones.Turns[limb.End] = hand;
        pose.Place();
    }

    const Skeleton& _skeleton;
    const Recipe &_text, &_motion;
    Gait _gait;
    bool _stands = false;  // feet that nothing leads stay where they are
    std::map<std::string, Channel> _channels;
};

Pose Mirrored(const Skeleton& skeleton, const Pose& pose) {
    Pose mirrored = pose;
    for (std::size_t i = 0; i < pose.Turns.size(); ++i) {
        const Bone& bone = skeleton.Bones()[i];
        // A bone without a twin is mirrored in place. Reads come from the untouched pose, as both
        // sides trade values. A bone that moves needs a twin that moves too, since the twin's
        // place is looked up.
        const int twin = skeleton.Find(OtherSide(bone.Name)), from = twin < 0 ? static_cast<int>(i) : twin;
        mirrored.Turns[i] = Mirror(pose.Turns[from]);
        if (bone.Moves >= 0) mirrored.Places[bone.Moves] = MirrorPlace(pose.Places[skeleton.Bones()[from].Moves]);
    }
    return mirrored;
}

}  // namespace

Motion MakeMotion(const Skeleton& skeleton, const Recipe& text, const std::string& name) {
    const Recipe& motion = text["motions"][name];
    if (!motion["mirrors"]) return Maker(skeleton, text, motion).made;
    // Length, speed and events come from the other motion, and what else this one says is not
    // used. The other may itself mirror a third.
    Motion made = MakeMotion(skeleton, text, motion["mirrors"].String());
    for (Pose& frame : made.Frames) frame = Mirrored(skeleton, frame);
    return made;
}

}  // namespace engine
