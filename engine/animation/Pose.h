#pragma once
#include "engine/animation/Skeleton.h"

#include <vector>

namespace engine {

Quaternion Nlerp(Quaternion from, Quaternion to, float share);  // the shortest way, faster than Slerp

// For each bone its turn in the parent's frame, and the place of those that motions shift.
struct Pose {
    std::vector<Quaternion> Turns;
    std::vector<Vector3> Places;

    static Pose Rest(const Skeleton& skeleton);
    void Blend(const Pose& other, float share);
};

// A pose worked out: where its bones are in the figure's space.
class PlacedPose {
public:
    explicit PlacedPose(const Skeleton& skeleton) : Bones(Pose::Rest(skeleton)), _skeleton(skeleton) {}

    Pose Bones;
    void Place();  // after a change of Bones
    Vector3 At(int bone) const { return _at[bone]; }
    Quaternion Turn(int bone) const { return _turn[bone]; }

    // Bends a limb so that its end comes to a place, its middle joint pointing to `bend`. The hand or foot is turned as
    // `end` says; without it, it goes on straight.
    void Lead(const Limb& limb, Vector3 to, Vector3 bend, const Quaternion* end);

private:
    const Skeleton& _skeleton;
    std::vector<Vector3> _at;
    std::vector<Quaternion> _turn;
};

}  // namespace engine
