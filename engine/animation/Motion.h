#pragma once
// How figures of a kind move, read from content/motions/KIND.json: key poses by bone, limbs led by their ends, gaits
// and waves. All is worked out once, when a motion is first wanted; playing it only blends two neighbouring frames.

#include "engine/animation/Skeleton.h"

#include <map>
#include <mutex>

namespace engine {

// For each bone its turn in the parent's frame, and the place of those that motions shift.
struct Pose {
    std::vector<Quaternion> Turns;
    std::vector<Vector3> Places;

    void Blend(const Pose& other, float share);
};

struct MotionEvent {
    float At = 0;  // seconds
    std::string Calls, With;
};

// [[0.3, "Bite"], [0.5, "CanSwitch", "$Tool"]], by time. "$" stands for the value of a parameter.
std::vector<MotionEvent> ReadEvents(const Recipe& text);

class Motion {
public:
    static constexpr float FramesPerSecond = 30;

    float Seconds = 1;
    bool Loops = false;
    float Speed = 0;  // of the ground below a gait, m/s
    std::vector<MotionEvent> Events;

    void At(float seconds, Pose& pose) const;
    bool Fits(const Skeleton& skeleton) const { return skeleton.Bones().size() == _bones; }

private:
    friend class Motions;
    std::size_t _bones = 0, _moving = 0, _frames = 0;
    std::vector<Quaternion> _turns;  // frame after frame
    std::vector<Vector3> _places;
};

class Motions {
public:
    static std::shared_ptr<Motions> Get(const std::string& kind);
    Motions(std::shared_ptr<const Skeleton> skeleton, Recipe text);

    const Skeleton& Bones() const { return *_skeleton; }
    std::vector<std::string> Names() const;
    std::shared_ptr<const Motion> Find(const std::string& name);  // none when absent

private:
    std::shared_ptr<const Motion> Bake(const Recipe& text) const;
    std::shared_ptr<const Skeleton> _skeleton;
    Recipe _text;
    std::mutex _mutex;
    std::map<std::string, std::shared_ptr<const Motion>> _baked;
};

Quaternion Nlerp(Quaternion from, Quaternion to, float share);  // the shortest way, faster than Slerp
Pose RestPose(const Skeleton& skeleton);
// From bones to the figure's space.
void Place(const Skeleton& skeleton, const Pose& pose, std::vector<Vector3>& at, std::vector<Quaternion>& turn);

}  // namespace engine
