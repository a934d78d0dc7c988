#pragma once
// How figures of a kind move, read from content/motions/KIND.json: key poses by bone, limbs led by their ends, gaits
// and waves. All is worked out once, when a motion is first wanted; playing it only blends two neighbouring frames.

#include "engine/animation/Pose.h"

#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

namespace engine {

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
    std::vector<Pose> Frames;  // two at least

    void At(float seconds, Pose& pose) const;
    bool Fits(const Skeleton& skeleton) const { return skeleton.Bones().size() == Frames[0].Turns.size(); }
};

class Motions {
public:
    static std::shared_ptr<Motions> Get(const std::string& kind);
    Motions(std::shared_ptr<const Skeleton> skeleton, Recipe text)
        : _skeleton(std::move(skeleton)), _text(std::move(text)) {}

    const Skeleton& Bones() const { return *_skeleton; }
    std::vector<std::string> Names() const;
    std::shared_ptr<const Motion> Find(const std::string& name);  // none when absent

private:
    std::shared_ptr<const Skeleton> _skeleton;
    Recipe _text;
    std::mutex _mutex;
    std::map<std::string, std::shared_ptr<const Motion>> _made;
};

}  // namespace engine
