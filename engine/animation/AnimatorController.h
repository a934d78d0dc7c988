#pragma once
// What an Animator plays: content/animators/NAME.json, read once and shared. The text's own rules stand in
// docs/animation.md.

#include "engine/animation/Animator.h"
#include "engine/animation/Tracks.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class AnimatorController {
public:
    static std::shared_ptr<const AnimatorController> Get(
        const std::string& name);  // none, with a log line, when absent
    explicit AnimatorController(const std::string& text, const std::string& name = "animator");

    enum class Kind : char { Bool, Int, Float, Trigger };
    // What an animator finds out itself: m/s over the ground, degrees a second to the right, m/s downwards.
    enum class Measure : char { None, Moving, Turning, Sinking };
    struct Parameter {
        AnimatorId Id;
        Kind Is = Kind::Float;
        double Start = 0;
        Measure Tells = Measure::None;
    };

    struct Condition {
        enum Test : char { On, Off, Equal, Unequal, Less, Greater, AtMost, AtLeast };
        int Parameter = 0;
        Test Must = On;
        double Value = 0;
    };
    struct Transition {
        int To = 0;  // a state of the layer
        std::vector<Condition> If;
        float At = -1;  // not before this share of a pass; -1: at any time
        float Blend = 0;
        std::vector<int> Clear;  // parameters that it switches off
        std::vector<int> From;   // of one from any state: only from these; none means all
        bool Again = true;       // may lead back to its own state
    };

    // How a state moves the body. Speeds may change over the state, and are shares of a parameter where one is named.
    struct Move {
        KeyedValue Ahead, Spin;         // m/s towards the figure's front, and degrees a second
        int AheadBy = -1, SpinBy = -1;  // read each frame
        int TurnTo = -1;       // turns by exactly so many degrees until the state ends; read when it is entered
        float Leap = 0;        // metres until the state ends, towards the front turned by LeapTo
        int LeapTo = -1;       // read when it is entered
        Vector2 Within{0, 1};  // the share of the state in which a turn or leap happens
        bool Any = false;
    };

    struct Choice {
        std::shared_ptr<const Clip> Plays;
        Vector2 Where;  // in a mix; or the number that picks it
    };
    struct State {
        AnimatorId Id;
        std::vector<AnimatorId> Tags;
        std::vector<Choice> Clips;  // none, one, or several to mix or to pick from
        int MixBy[2] = {-1, -1}, PickBy = -1;
        float Pace = 0;        // what MixBy says for each m/s: feet then keep step with the ground
        float Seconds = 0.5f;  // 0: as long as its clip
        float Speed = 1;
        int SpeedBy = -1;
        std::vector<MotionEvent> Events;  // beside those of its clips
        const ComponentType* Behaviour = nullptr;
        std::vector<Transition> Next;
        Move Body;
    };
    struct Layer {
        std::string Name;
        float Weight = 1;
        bool Adds = false;               // to what lies below, instead of hiding it
        std::vector<std::string> Bones;  // with all below them; none: the whole figure
        int Start = 0;
        std::vector<Transition> Any;
        std::vector<State> States;
        int Find(AnimatorId state) const;
    };

    std::vector<Parameter> Parameters;
    std::vector<Layer> Layers;
    std::vector<std::shared_ptr<const Clip>> Plays;
    std::vector<ClipLength> Clips;  // the same, for those who ask
    std::string Figure;             // the kind whose motions it plays

    int Find(AnimatorId parameter) const;  // -1 when absent

private:
    struct Reader;
};

}  // namespace engine
