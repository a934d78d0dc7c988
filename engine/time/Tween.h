#pragma once
// Values that glide. A tween reads its start value at its first step, after the delay, and begins in the frame behind
// the one that makes it; it ends with its target, and with the later tween of the same property.
//
//     _tweens.Move(door, {0, 2, 0}, 0.5f).SetEase(Ease::OutBack).OnEnd(this, &Door::Closed);
//     _tweens.Sequence(this).Append(_tweens.Fade(text, 1, 0.2f)).Wait(1).Append(_tweens.Fade(text, 0, 0.2f));

#include "engine/core/Curve.h"
#include "engine/core/Life.h"
#include "engine/time/Later.h"

#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart,
     OutQuart, InOutQuart, InExpo, OutExpo, InOutExpo, InBack, OutBack, InOutBack, Flash)
float Eased(Ease ease, float share, float overshoot = 1.70158f);

enum class Loop { Restart, ToAndFro };
enum class Axis { X, Y, Z };

// A handle, cheap to copy. What has ended answers to nothing more, unless it is kept.
class Tween {
public:
    class Node;
    Tween() = default;
    explicit Tween(std::shared_ptr<Node> node) : _node(std::move(node)) {}

    // Out-quad without these. `overshoot` is how far the back eases swing, and how often Flash flashes.
    Tween& SetEase(Ease ease, float overshoot = 1.70158f);
    Tween& SetEase(Curve curve);
    Tween& SetDelay(float seconds);
    Tween& SetTiming(Timing timing);
    Tween& SetLoops(int loops, Loop loop = Loop::Restart);  // -1: endless
    Tween& With(const Trackable* other);                    // ends with this one as well
    Tween& Keep();                                          // may be restarted after its end, until it is killed

    // In place of the callback that it had; an empty one takes it away.
    Tween& OnStart(Callback<> call);
    Tween& OnStep(Callback<> call);
    Tween& OnLoop(Callback<> call);
    Tween& OnEnd(Callback<> call);
    template <class O, class F>
    Tween& OnStart(O* owner, F call) {
        return OnStart(Callback<>(owner, std::move(call)));
    }
    template <class O, class F>
    Tween& OnStep(O* owner, F call) {
        return OnStep(Callback<>(owner, std::move(call)));
    }
    template <class O, class F>
    Tween& OnLoop(O* owner, F call) {
        return OnLoop(Callback<>(owner, std::move(call)));
    }
    template <class O, class F>
    Tween& OnEnd(O* owner, F call) {
        return OnEnd(Callback<>(owner, std::move(call)));
    }

    // For a sequence: behind all that it has, together with the last appended, or at a time of its own.
    Tween& Append(const Tween& tween);
    Tween& Join(const Tween& tween);
    Tween& Insert(float at, const Tween& tween);
    Tween& Wait(float seconds);
    Tween& AppendCall(Callback<> call);
    Tween& InsertCall(float at, Callback<> call);
    template <class O, class F>
    Tween& AppendCall(O* owner, F call) {
        return AppendCall(Callback<>(owner, std::move(call)));
    }
    template <class O, class F>
    Tween& InsertCall(float at, O* owner, F call) {
        return InsertCall(at, Callback<>(owner, std::move(call)));
    }

    Tween& Play();
    Tween& Pause();    // at once after it was made: built paused
    Tween& Restart();  // from its beginning, delay included
    void Complete();   // to the end value, with the end callback
    void Kill();       // as it stands, without
    bool Alive() const;
    bool Playing() const;
    float Duration() const;   // of one loop
    operator Handle() const;  // for a Bag, or a routine that waits for its end

private:
    std::shared_ptr<Node> _node;
};

// One property on its way: a share of 0 is the start value, 1 the end value; some eases leave that range.
class Track {
public:
    virtual ~Track() = default;
    virtual void Begin() = 0;  // reads the start value
    virtual void Set(float share) = 0;
    virtual bool SameProperty(const Track&) const { return false; }
    virtual void TakeOver(const Track& /*running*/) {}  // from one of the same property that was still on its way
};

float Blend(float from, float to, float share);
Vector2 Blend(Vector2 from, Vector2 to, float share);
Vector3 Blend(Vector3 from, Vector3 to, float share);
Color Blend(Color from, Color to, float share);
Quaternion Blend(Quaternion from, Quaternion to, float share);  // the shortest way

class Tweens final : public System {
public:
    using System::System;
    ~Tweens() override;

    // Any property with a getter and a setter: To(lamp, &Lamp::Range, &Lamp::SetRange, 5.f, 1).
    template <class O, class G, class S, class V>
    Tween To(O* target, G get, S set, V to, float seconds);
    // A number handed to a function of the owner.
    template <class O, class F>
    Tween Number(O* owner, float from, float to, float seconds, F set);

    template <class T>
    Tween Move(T& place, Vector3 to, float seconds) {
        return To(&place, &T::Position, &T::SetPosition, to, seconds);
    }
    template <class T>
    Tween MoveLocal(T& place, Vector3 to, float seconds) {
        return To(&place, &T::LocalPosition, &T::SetLocalPosition, to, seconds);
    }
    template <class T>
    Tween MoveLocal(T& place, Axis axis, float to, float seconds) {
        return ToAxis(place, &T::LocalPosition, &T::SetLocalPosition, axis, to, seconds);
    }
    template <class T>
    Tween Turn(T& place, Quaternion to, float seconds) {
        return To(&place, &T::Rotation, &T::SetRotation, to, seconds);
    }
    template <class T>
    Tween TurnLocal(T& place, Quaternion to, float seconds) {
        return To(&place, &T::LocalRotation, &T::SetLocalRotation, to, seconds);
    }
    template <class T>
    Tween TurnLocalBy(T& place, Vector3 degrees, float seconds);  // past 360 as well
    template <class T>
    Tween Scale(T& place, Vector3 to, float seconds) {
        return To(&place, &T::LocalScale, &T::SetLocalScale, to, seconds);
    }
    template <class T>
    Tween Scale(T& place, float to, float seconds) {
        return Scale(place, Vector3{to, to, to}, seconds);
    }
    template <class T>
    Tween Scale(T& place, Axis axis, float to, float seconds) {
        return ToAxis(place, &T::LocalScale, &T::SetLocalScale, axis, to, seconds);
    }
    // Swings by so much and back, about `vibrato` times a second; elasticity 0 never swings to the other side.
    template <class T>
    Tween PunchScale(T& place, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1);
    template <class T>
    Tween MoveAnchored(T& rectangle, Vector2 to, float seconds) {
        return To(&rectangle, &T::AnchoredPosition, &T::SetAnchoredPosition, to, seconds);
    }
    // Of a picture, text, sprite or light; opacity of a group, too.
    template <class T>
    Tween Tint(T& what, Color to, float seconds) {
        return To(&what, &T::Color, &T::SetColor, to, seconds);
    }
    template <class T>
    Tween Fade(T& what, float alpha, float seconds);

    Tween Sequence(const Trackable* owner);

    void Kill(const Trackable* targetOrOwner);      // as they stand
    void Complete(const Trackable* targetOrOwner);  // to their end values, with their end callbacks

    void AfterTicks() override;
    int Order() const override { return 103; }  // behind the delayed calls

private:
    friend class Tween;
    template <class T, class G, class S>
    Tween ToAxis(T& target, G get, S set, Axis axis, float to, float seconds);
    Tween Add(const Trackable* target, std::unique_ptr<Track> track, float seconds);
    void Claim(Tween::Node& claimant);

    std::vector<std::shared_ptr<Tween::Node>> _nodes;
};

// --- What stands behind ---

// The class that declares a setter: an object has a property once, whatever class it is named as.
template <class O, class S>
struct Declarer {
    using Class = O;
};
template <class O, class C, class F>
struct Declarer<O, F C::*> {
    using Class = C;
};

template <class O, class G, class S, class V>
class PropertyTrack final : public Track {
public:
    PropertyTrack(O* target, G get, S set, V to) : _target(target), _get(get), _set(set), _to(to) {}
    void Begin() override { _from = std::invoke(_get, *_target); }
    void Set(float share) override { std::invoke(_set, *_target, Blend(_from, _to, share)); }
    bool SameProperty(const Track& other) const override {
        auto* that = dynamic_cast<const PropertyTrack*>(&other);
        if constexpr (std::equality_comparable<S>)
            return that && that->_target == _target && that->_set == _set;
        else
            return that && that->_target == _target;
    }

private:
    O* _target;
    G _get;
    S _set;
    V _from{}, _to;
};

template <class O, class G, class S, class V>
Tween Tweens::To(O* target, G get, S set, V to, float seconds) {
    using Property = std::remove_cvref_t<decltype(std::invoke(get, *target))>;
    using Owner = typename Declarer<O, S>::Class;
    return Add(target, std::make_unique<PropertyTrack<Owner, G, S, Property>>(target, get, set, Property(to)), seconds);
}

template <class O, class F>
Tween Tweens::Number(O* owner, float from, float to, float seconds, F set) {
    struct Numbers final : Track {
        Numbers(float f, float t, Callback<float> s) : from(f), to(t), set(std::move(s)) {}
        void Begin() override {}
        void Set(float share) override { set(Blend(from, to, share)); }
        float from, to;
        Callback<float> set;
    };
    return Add(owner, std::make_unique<Numbers>(from, to, Callback<float>(owner, std::move(set))), seconds);
}

// One axis of a vector.
template <class T, class G, class S>
class AxisTrack final : public Track {
public:
    AxisTrack(T* target, G get, S set, Axis axis, float to)
        : _target(target), _get(get), _set(set), _axis(axis), _to(to) {}
    void Begin() override {
        Vector3 whole = (_target->*_get)();
        _from = Part(whole);
    }
    void Set(float share) override {
        Vector3 whole = (_target->*_get)();
        Part(whole) = Blend(_from, _to, share);
        (_target->*_set)(whole);
    }
    bool SameProperty(const Track& other) const override {
        auto* that = dynamic_cast<const AxisTrack*>(&other);
        return that && that->_target == _target && that->_set == _set && that->_axis == _axis;
    }

private:
    float& Part(Vector3& v) const { return _axis == Axis::X ? v.x : _axis == Axis::Y ? v.y : v.z; }
    T* _target;
    G _get;
    S _set;
    Axis _axis;
    float _from = 0, _to;
};

template <class T, class G, class S>
Tween Tweens::ToAxis(T& target, G get, S set, Axis axis, float to, float seconds) {
    using Owner = typename Declarer<T, S>::Class;
    return Add(&target, std::make_unique<AxisTrack<Owner, G, S>>(&target, get, set, axis, to), seconds);
}

template <class T>
Tween Tweens::TurnLocalBy(T& place, Vector3 degrees, float seconds) {
    struct Turning final : Track {
        Turning(T* p, Vector3 d) : place(p), by(d) {}
        void Begin() override { from = place->LocalRotation(); }
        void Set(float share) override { place->SetLocalRotation(from * Quaternion::Euler(by * share)); }
        T* place;
        Vector3 by;
        Quaternion from;
    };
    return Add(&place, std::make_unique<Turning>(&place, degrees), seconds);
}

float Punch(float share, int swings, float elasticity);  // -1 to 1, 0 at both ends
template <class T>
Tween Tweens::PunchScale(T& place, Vector3 by, float seconds, int vibrato, float elasticity) {
    struct Punching final : Track {
        Punching(T* p, Vector3 b, int s, float e) : place(p), by(b), swings(s), elasticity(e) {}
        void Begin() override { from = place->LocalScale(); }
        void Set(float share) override { place->SetLocalScale(from + by * Punch(share, swings, elasticity)); }
        bool SameProperty(const Track& other) const override {
            auto* that = dynamic_cast<const Punching*>(&other);
            return that && that->place == place;
        }
        void TakeOver(const Track& running) override { from = static_cast<const Punching&>(running).from; }
        T* place;
        Vector3 by, from;
        int swings;
        float elasticity;
    };
    const int swings = std::max(1, static_cast<int>(static_cast<float>(vibrato) * seconds) - 1);
    return Add(&place, std::make_unique<Punching>(&place, by, swings, elasticity), seconds).SetEase(Ease::Linear);
}

template <class T>
Tween Tweens::Fade(T& what, float alpha, float seconds) {
    if constexpr (requires {
                      what.SetAlpha(alpha);
                      what.Alpha();
                  }) {
        return To(&what, &T::Alpha, &T::SetAlpha, alpha, seconds);
    } else {
        return To(
            &what, [](T& t) { return t.Color().a; }, [](T& t, float a) { t.SetColor(t.Color().WithAlpha(a)); }, alpha,
            seconds);
    }
}

}  // namespace engine
