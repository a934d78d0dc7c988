#pragma once
// Moves an object and all below it as a controller says: parameters, layers of states, transitions and clips, written
// in content/animators/NAME.json. The game sets parameters and asks about states.
//
//     animator.Set("Walk", true);
//     animator.Fire("Attack");
//     if (animator.State().Is("Burrow")) ...
//
// What the current state has no track for keeps its value. On a hidden animator every call is harmless.

#include "engine/animation/Animation.h"
#include "engine/animation/Clip.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class AnimatorController;

// The name of a parameter, state or tag, made once: static const AnimatorId walk("Walk"). A text does as well.
class AnimatorId {
public:
    AnimatorId() = default;
    AnimatorId(std::string_view name);
    AnimatorId(const std::string& name) : AnimatorId(std::string_view(name)) {}
    AnimatorId(const char* name) : AnimatorId(std::string_view(name)) {}
    const std::string& Name() const;
    bool operator==(const AnimatorId&) const = default;

private:
    int _number = 0;
};

// What the game hangs on a state: the controller names its class, and the animator's object gets one.
class StateBehaviour : public Component {
public:
    virtual void OnExit() {}  // the state was left
};

class Animator : public Animated {
public:
    Animator() : Animated(Phase::Clips) {}

    // By name, without folder and ending. Another one starts afresh; none takes every parameter and stays in one state.
    const std::string& Controller() const { return _name; }
    void SetController(const std::string& name);
    void SetController(std::shared_ptr<const AnimatorController> controller);

    // Bool, int, float or an enumeration.
    template <class T>
    void Set(AnimatorId parameter, T value) {
        Write(parameter, static_cast<double>(value));
    }
    template <class T>
    T Get(AnimatorId parameter) const {
        return static_cast<T>(Read(parameter));
    }
    using Component::Get;
    // A trigger waits until a transition uses it; while hidden, only with KeepState.
    void Fire(AnimatorId trigger) { Write(trigger, 1); }
    void Reset(AnimatorId trigger) { Write(trigger, 0); }

    // What a layer plays now. The state that a transition enters counts from the transition's start.
    struct Playing {
        AnimatorId Id;
        float Time = 0;         // in passes: 0 to 1, and on while the state repeats
        float Length = 0;       // of one pass, in seconds
        std::string_view Clip;  // maybe none
        const std::vector<AnimatorId>* Tags = nullptr;

        bool Is(AnimatorId state) const { return Id == state; }
        bool HasTag(AnimatorId tag) const;
    };
    Playing State(int layer = 0) const;
    void Play(AnimatorId state, int layer = 0, float time = 0);  // also when it plays already
    void SetLayerWeight(int layer, float weight);
    const std::vector<ClipLength>& Clips() const;

    float Speed() const { return _speed; }
    void SetSpeed(float speed) { _speed = speed; }           // 0 freezes; so does switching the component off
    void SetKeepState(bool keep) { _keepState = keep; }      // through hiding, and takes what is written meanwhile
    void SetRootMotion(bool moves) { _rootMotion = moves; }  // whether states move the body

    // Runs once when the state that carries a T is left or, when none does, after half a second.
    template <class T>
    void WhenLeft(Callback<> callback) {
        AwaitExit(Behaviour<T>(), std::move(callback));
    }
    template <class T>
    T* Behaviour() const {
        MakeBehaviours();
        return Object().Get<T>();
    }

    void Describe(Fields& fields);  // "Controller", "Speed", "KeepState", "RootMotion"

private:
    class Run;  // all that hiding forgets
    struct Wait {
        Ref<StateBehaviour> For;  // none: its state was cut off
        Callback<> Then;
    };

    void Awake() override;
    void OnEnable() override;
    void Animate(float seconds) override;

    Run* Now() const;  // none while hidden
    void Forget();
    void Write(AnimatorId parameter, double value);
    double Read(AnimatorId parameter) const;
    void AwaitExit(StateBehaviour* behaviour, Callback<> callback);
    void AwaitLostExits();
    void MakeBehaviours() const;
    void Complain(const char* what, AnimatorId name) const;  // once for each name

    std::string _name;
    std::shared_ptr<const AnimatorController> _controller;
    mutable std::shared_ptr<Run> _run;
    std::vector<Wait> _waits;
    mutable std::vector<AnimatorId> _unknown;
    float _speed = 1;
    bool _keepState = false, _rootMotion = true;
};

}  // namespace engine
