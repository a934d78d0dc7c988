#pragma once
// Moves an object and all below it as a controller says: parameters, layers of states, transitions and clips, written
// in content/animators/NAME.json. The game sets parameters and asks about states.
//
//     animator.Set("Walk", true);
//     animator.Fire("Attack");
//     if (animator.State().Is("Burrow")) ...
//
// What the current state has no track for keeps its value. On a hidden animator every call is harmless.

#include "engine/animation/Clip.h"
#include "engine/scene/SceneObject.h"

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
    std::string_view Name() const;
    bool operator==(const AnimatorId&) const = default;

private:
    int _number = 0;
};

// A part of a state's behaviour that the game writes. A controller's state names it, and the animator's object gets
// one.
class StateBehaviour : public Component {
public:
    virtual void OnExit() {}  // the state was left
};

class Animator : public Component {
public:
    // By name, without folder and ending. Another one starts afresh; none takes every parameter and stays in one state.
    const std::string& Controller() const { return _name; }
    void SetController(std::string name);
    void SetController(std::shared_ptr<const AnimatorController> controller);

    void Set(AnimatorId parameter, bool value);
    void Set(AnimatorId parameter, int value);
    void Set(AnimatorId parameter, float value);
    template <class T>
    T Get(AnimatorId parameter) const {
        return static_cast<T>(Value(parameter));
    }
    using Component::Get;
    void Fire(AnimatorId trigger);  // waits until a transition uses it
    void Reset(AnimatorId trigger);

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
    void SetSpeed(float speed) { _speed = speed; }  // 0 freezes; so does switching the component off
    bool KeepState() const { return _keepState; }
    void SetKeepState(bool keep) { _keepState = keep; }  // through hiding, and takes what is written meanwhile
    bool RootMotion() const { return _rootMotion; }
    void SetRootMotion(bool moves) { _rootMotion = moves; }  // whether states move the body

    // Runs once when the state that carries a T is left or, when none does, after half a second.
    template <class T>
    void WhenLeft(Callback<> callback) {
        WhenLeft(Behaviour<T>(), std::move(callback));
    }
    template <class T>
    T* Behaviour() const {
        MakeBehaviours();
        return Object().Get<T>();
    }

    void Describe(Fields& fields);  // "Controller", "Speed", "KeepState", "RootMotion"

private:
    double Value(AnimatorId parameter) const;
    void WhenLeft(StateBehaviour* behaviour, Callback<> callback);
    void MakeBehaviours() const;

    std::string _name;
    float _speed = 1;
    bool _keepState = false, _rootMotion = true;
};

}  // namespace engine
