/*
 * Poses skeletons straight from stored motion frames and measures the result, with no world or
 * clock involved. One test follows the feet through walks and runs, one asks the limb solver for a
 * pose it already has, and one holds bone turns against the skeleton's own limits.
 */
#include "engine/animation/Motion.h"

#include <gtest/gtest.h>

#include <map>

using namespace engine;

namespace {

// A foot that slides or hovers is the first thing that one sees.
TEST(Motion, FeetStandStillWhileTheBodyPasses) {
    for (const auto& [kind, name] :
         {std::pair("Human", "Walk"), std::pair("Human", "Run"), std::pair("Wolf", "Walk"), std::pair("Wolf", "Run"),
          std::pair("Monster", "Walk"), std::pair("Monster", "Run")}) {
        const auto motions = Motions::Get(kind);
        const Skeleton& skeleton = motions->Bones();
        const auto motion = motions->Find(name);
        for (const Limb& limb : skeleton.Limbs()) {
            if (limb.Hand) continue;
            int stands = 0;
            float slid = 0, lowest = 1e3f;
            Vector3 before;
            for (std::size_t frame = 0; frame < motion->Frames.size(); ++frame) {
                PlacedPose pose(skeleton);
                pose.Bones = motion->Frames[frame];
                pose.Place();
                // In the world the body goes on, and so a foot on the ground stays.
                const float seconds = static_cast<float>(frame) / Motion::FramesPerSecond;
                // Frames are posed on the spot, so the way gone by this time is added along z. A
                // planted foot must go back in the pose as fast as Speed goes on, or it slides.
                const Vector3 foot = pose.At(limb.End) + Vector3{0, 0, motion->Speed * seconds};
                const bool flat = std::abs(foot.y - skeleton.Bones()[limb.End].At.y) < 0.004f &&
                                  (pose.Turn(limb.End) * Vector3::Forward()).y > -0.02f;
                // A zero vector means that the foot was not flat in the frame before, so only two
                // flat frames in a row count as a stand. The slide is the longest single step, not
                // the sum.
                if (flat && before != Vector3{}) ++stands, slid = std::max(slid, Distance(before, foot));
                before = flat ? foot : Vector3{};
                lowest = std::min(lowest, foot.y - skeleton.Bones()[limb.End].At.y);
            }
            EXPECT_GE(stands, 1) << kind << " " << name << " " << limb.Name;
            EXPECT_LT(slid, 0.02f) << kind << " " << name << " " << limb.Name;
            EXPECT_GT(lowest, -0.02f) << kind << " " << name << " " << limb.Name;
        }
    }
}

// What is added to other motions would else twist the arms of all of them.
TEST(Motion, ElbowsThatBendAsAtRestLeaveTheShoulderAlone) {
    for (const char* kind : {"Human", "Arms"}) {
        const auto skeleton = Skeleton::Get(kind);
        for (const Limb& limb : skeleton->Limbs()) {
            if (!limb.Hand) continue;
            PlacedPose pose(*skeleton);
            pose.Place();
            const Pose rest = pose.Bones;
            const Vector3 hand = pose.At(limb.End);
            // The hand is sent to where it is, and the elbow is led from the midpoint of shoulder
            // and hand towards its present place, so the rest pose is the answer.
            pose.Lead(limb, hand, pose.At(limb.Lower) - (pose.At(limb.Upper) + hand) * 0.5f, nullptr);
            for (const int bone : {limb.Upper, limb.Lower, limb.End})
                EXPECT_LT(Angle(rest.Turns[bone], pose.Bones.Turns[bone]), 1) << kind << " " << limb.Name;
        }
    }
}

// Nor does a neck, an elbow or a knee turn the wrong way.
TEST(Motion, BonesTurnOnlyAsFarAsTheyMay) {
    for (const char* kind : {"Human", "Arms", "Wolf", "Snake", "Monster", "Shark"}) {
        const auto motions = Motions::Get(kind);
        const std::vector<Bone>& bones = motions->Bones().Bones();
        for (const std::string& name : motions->Names()) {
            // Keeps the worst excess by bone name, so a bone that goes too far in many frames of a
            // motion fails once for it.
            std::map<std::string, float> beyond;
            for (const Pose& pose : motions->Find(name)->Frames)
                for (std::size_t i = 0; i < bones.size(); ++i)
                    if (const float by = Angle(pose.Turns[i], bones[i].Held(pose.Turns[i])); by > 1)
                        beyond[bones[i].Name] = std::max(beyond[bones[i].Name], by);
            for (auto& [bone, degrees] : beyond)
                ADD_FAILURE() << kind << " " << name << ": " << bone << " by " << degrees;
        }
    }
}

}  // namespace
