/*
 * Plays state machines on an object: a frame measures the body, takes every layer through its
 * states, then writes fields and finally bones. The component lasts, while a Run holds the
 * parameter values and layer states, made on demand by Now and dropped by Forget. Events, exits
 * and field writes can replace the run in mid-frame, so Animate and Play hold it by shared pointer
 * and the run checks Plays before going on. Conditions and mixes address _values by index, in the
 * order of the controller's parameters.
 */
#include "engine/animation/Animator.h"

#include "engine/animation/AnimatorController.h"
#include "engine/animation/Fade.h"
#include "engine/animation/Figure.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace engine {

using Plan = AnimatorController;

// --- Names ---

namespace {

// Numbers each distinct text, so that ids compare as integers. The empty text has 0, like a
// default AnimatorId. The pointers in texts stay good because an unordered_map doesn't move its
// keys when it grows; texts is built from numbers and must be declared after it.
struct Names {
    std::unordered_map<std::string, int> numbers{{"", 0}};
    std::vector<const std::string*> texts{&numbers.begin()->first};
    static Names& All() {
        static Names names;
        return names;
    }
};

}  // namespace

AnimatorId::AnimatorId(std::string_view name) {
    Names& names = Names::All();
    const auto [place, fresh] = names.numbers.try_emplace(std::string(name), static_cast<int>(names.texts.size()));
    if (fresh) names.texts.push_back(&place->first);
    _number = place->second;
}

const std::string& AnimatorId::Name() const { return *Names::All().texts[_number]; }

bool Animator::Playing::HasTag(AnimatorId tag) const {
    return Tags && std::find(Tags->begin(), Tags->end(), tag) != Tags->end();
}

// --- One run of a controller, from being shown to being hidden ---

// Events, exits and what they call may hide, move or destroy the animator: after each of them the run asks whether it
// is still the one that plays.
class Animator::Run {
public:
    struct Layer {
        explicit Layer(const Plan::Layer& layer)
            : text(&layer), state(&layer.States[layer.Start]), weight(layer.Weight) {}
        const Plan::Layer* text;
        const Plan::State* state;
        float weight;
        double time = 0;      // in passes
        bool entered = true;  // since the last frame
        // Counted so that CallEvents notices even a return to the same state.
        unsigned entries = 0;
        int picked = 0;  // of the state's clips
        float turn = 0;  // what the body's motion read when the state was entered
        Vector3 leap;
        float blend = 0;   // seconds over which fields leave their old values
        double since = 0;  // it was entered
        BoundClip fields;
        std::vector<bool> bones;  // which of the figure's it moves
    };

    Run(Animator& animator, std::shared_ptr<const Plan> controller)
        : _animator(&animator), _controller(std::move(controller)) {
        for (const Plan::Parameter& parameter : _controller->Parameters) _values.push_back(parameter.Start);
        for (const Plan::Layer& layer : _controller->Layers) _layers.emplace_back(layer);
    }

    Layer* At(int layer) { return layer >= 0 && layer < static_cast<int>(_layers.size()) ? &_layers[layer] : nullptr; }
    // With declared parameters an unknown name gives null. A controller that declares none takes
    // any name, starting at 0; such a pointer holds only until another name is added, as the
    // vector may move.
    double* Value(AnimatorId parameter) {
        const int known = _controller->Find(parameter);
        if (known >= 0) return &_values[known];
        if (!_controller->Parameters.empty()) return nullptr;
        for (auto& [id, value] : _loose)
            if (id == parameter) return &value;
        return &_loose.emplace_back(parameter, 0).second;
    }

    float Length(const Layer& layer) const;
    std::shared_ptr<const Clip> Heaviest(const Layer& layer) const;
    bool Enter(Layer& layer, int state, float blend, float time = 0);
    void Frame(float seconds);
    bool Posed() const { return _posed; }

private:
    // False once the animator is gone or has dropped or replaced this run.
    bool Plays() const { return _animator && _animator->_run.get() == this; }

    template <class F>
    void EachClip(const Layer& layer, F use) const;
    float Parameter(int index, float otherwise = 0) const {
        return index < 0 ? otherwise : static_cast<float>(_values[index]);
    }
    bool Loops(const Layer& layer) const {
        const auto clip = Heaviest(layer);
        return clip && clip->Loops;
    }

    bool Holds(const Plan::Condition& condition) const;
    template <class F>
    bool TakeTransition(Layer& layer, F due);
    bool Begin(Layer& layer);
    void Advance(Layer& layer, float seconds);
    bool CallEvents(Layer& layer, double from, double to, bool first);

    void MeasureBody(float seconds);
    void MoveBody(const Layer& layer, double from, double to, float seconds);
    void SetFields(Layer& layer);
    void SetBones(float seconds);
    void Sample(const Layer& layer, Pose& pose);

    Ref<Animator> _animator;
    std::shared_ptr<const Plan> _controller;
    std::vector<double> _values;
    std::vector<std::pair<AnimatorId, double>> _loose;  // of one without a controller
    std::vector<Layer> _layers;

    Ref<Figure> _figure;
    bool _sought = false;
    Pose _rest, _base, _sampled, _layered, _other;
    Fade _fade;
    float _blend = 0;  // a transition of this frame wants it
    bool _posed = false;
    Ref<Character> _walker;
    Vector3 _at;
    Quaternion _turn;
    float _pace = 0, _turning = 0, _sinking = 0;  // of the body
};

// --- States ---

// The clips that play now, with shares that add up to 1.
template <class F>
void Animator::Run::EachClip(const Layer& layer, F use) const {
    const std::vector<Plan::Choice>& clips = layer.state->Clips;
    if (clips.empty()) return;
    // Without a mixing parameter the clip picked by Begin plays alone. A missing second parameter
    // reads as 0, which leaves a mix along one line.
    if (layer.state->MixBy[0] < 0) return use(clips[std::min<std::size_t>(layer.picked, clips.size() - 1)], 1.f);
    // Each clip's pull ends where the next one stands.
    const Vector2 at(Parameter(layer.state->MixBy[0]), Parameter(layer.state->MixBy[1]));
    float shares[16], sum = 0;
    const std::size_t count = std::min<std::size_t>(clips.size(), std::size(shares));
    for (std::size_t i = 0; i < count; ++i) {
        float share = 1;
        for (std::size_t j = 0; j < count; ++j) {
            // The share falls from 1 at clip i to 0 at clip j, and the least over all j counts.
            // With clips at x 0 and 2 and the parameter at 0.5, they get 1 - 1/4 = 0.75 and 1 -
            // 3/4 = 0.25. Clips on the same spot are skipped, as the division would fail.
            const Vector2 way = clips[j].Where - clips[i].Where;
            if (way.SqrLength() > 1e-8f) share = std::min(share, 1 - Dot(at - clips[i].Where, way) / way.SqrLength());
        }
        sum += shares[i] = std::max(0.f, share);
    }
    // The sum is above 0: the nearest clip keeps at least half, since the point never lies past
    // the middle towards another.
    for (std::size_t i = 0; i < count; ++i)
        if (shares[i] > 0) use(clips[i], shares[i] / sum);
}

std::shared_ptr<const Clip> Animator::Run::Heaviest(const Layer& layer) const {
    const Plan::Choice* heaviest = nullptr;
    float most = 0;
    EachClip(layer, [&](const Plan::Choice& choice, float share) {
        if (share > most) most = share, heaviest = &choice;
    });
    return heaviest ? heaviest->Plays : nullptr;
}

// Seconds that one pass takes at this moment, as parameters and the body's pace change it. A
// length set on the state wins over the average of its clips.
float Animator::Run::Length(const Layer& layer) const {
    const Plan::State& state = *layer.state;
    float seconds = state.Seconds;
    if (seconds <= 0) {
        float stride = 0;
        EachClip(layer, [&](const Plan::Choice& choice, float share) {
            seconds += choice.Plays->Seconds * share;
            if (const auto& motion = choice.Plays->Bones) stride += motion->Speed * motion->Seconds * share;
        });
        // Stride is the ground one pass covers. Here the mixing parameters set the speed: a stride
        // of 1.5 at speed 3 takes 0.5 s. Near standstill the average length stays, for the
        // quotient would run away.
        if (state.Pace > 0 && stride > 0.01f) {
            const float speed = Vector2(Parameter(state.MixBy[0]), Parameter(state.MixBy[1])).Length() / state.Pace;
            if (speed > 0.02f) seconds = std::clamp(stride / speed, 0.4f, 4.f);
        } else if (stride > 0.2f && _pace > 0.1f) {
            // Otherwise the steps follow the measured pace: a 1 s clip with a stride of 2 on a
            // body moving at 3 plays 1.5 times as fast, in 0.67 s.
            seconds /= std::clamp(_pace * seconds / stride, 0.55f, 1.7f);
        }
    }
    // A speed of zero or below becomes a tiny one, so the state all but stands still and the
    // division holds.
    return seconds / std::max(state.Speed * Parameter(state.SpeedBy, 1), 1e-6f);
}

// False when what the left state carries has ended this run.
bool Animator::Run::Enter(Layer& layer, int state, float blend, float time) {
    const Plan::State& left = *layer.state;
    // The layer is wholly in its new state before any exit code runs, so what that code asks or
    // plays meets the new state.
    layer.state = &layer.text->States[state];
    layer.time = time;
    layer.entered = true;
    ++layer.entries;
    layer.blend = blend, layer.since = 0;
    layer.fields = {};
    // All layers share one fade of the bones, so the longest blend asked for in a frame wins.
    _blend = std::max(_blend, blend);
    if (!left.Behaviour) return true;

    // Collected first as references, because an exit may destroy components, the animator among
    // them.
    std::vector<Ref<StateBehaviour>> ended;
    for (StateBehaviour* behaviour : _animator->Object().GetAll<StateBehaviour>())
        if (&behaviour->GetType() == left.Behaviour) ended.push_back(behaviour);
    for (const Ref<StateBehaviour>& behaviour : ended) {
        if (behaviour) Guarded("the end of " + left.Id.Name(), [&] { behaviour->OnExit(); });
        if (!_animator) return false;
        // Waits leave the list before they are called, since a callback may add new ones to it.
        std::vector<Callback<>> due;
        std::erase_if(_animator->_waits, [&](const Wait& wait) {
            if (wait.For != behaviour) return false;
            due.push_back(wait.Then);
            return true;
        });
        for (const Callback<>& call : due) Guarded("the end of " + left.Id.Name(), [&] { call(); });
    }
    return Plays();
}

bool Animator::Run::Holds(const Plan::Condition& condition) const {
    using Is = Plan::Condition;
    const double value = _values[condition.Parameter];
    switch (condition.Must) {
        case Is::On:
            return value != 0;
        case Is::Off:
            return value == 0;
        case Is::Equal:
            return value == condition.Value;
        case Is::Unequal:
            return value != condition.Value;
        case Is::Less:
            return value < condition.Value;
        case Is::Greater:
            return value > condition.Value;
        case Is::AtMost:
            return value <= condition.Value;
        case Is::AtLeast:
            return value >= condition.Value;
    }
    return false;
}

template <class F>
bool Animator::Run::TakeTransition(Layer& layer, F due) {
    // Transitions in Any go before the state's own, each list in its written order, and the first
    // that is due and whose conditions hold is taken.
    for (const auto* list : {&layer.text->Any, &layer.state->Next})
        for (const Plan::Transition& transition : *list) {
            const int now = static_cast<int>(layer.state - layer.text->States.data());
            const auto& from = transition.From;
            if ((!from.empty() && !std::count(from.begin(), from.end(), now)) ||
                (!transition.Again && transition.To == now))
                continue;
            if (!due(transition) || !std::all_of(transition.If.begin(), transition.If.end(),
                                                 [&](const Plan::Condition& each) { return Holds(each); }))
                continue;
            // Triggers are used up only by a transition that is taken, and before Enter, so that
            // one fired again by an exit isn't lost.
            for (const Plan::Condition& used : transition.If)
                if (_controller->Parameters[used.Parameter].Is == Plan::Kind::Trigger) _values[used.Parameter] = 0;
            for (const int parameter : transition.Clear) _values[parameter] = 0;
            Enter(layer, transition.To, transition.Blend);
            return true;
        }
    return false;
}

// --- Time ---

// These two answer false when the run has ended, or the layer was sent elsewhere by what they called.

bool Animator::Run::Begin(Layer& layer) {
    if (!layer.entered) return true;
    layer.entered = false;
    const Plan::State& state = *layer.state;
    // Chosen once per entry: the clip whose Where.x lies nearest to the parameter, the earlier on
    // a tie. Clips at 0, 1 and 2 with a value of 1.4 give the second.
    layer.picked = 0;
    auto away = [&](int clip) { return std::abs(state.Clips[clip].Where.x - Parameter(state.PickBy)); };
    if (state.PickBy >= 0)
        for (int i = 1; i < static_cast<int>(state.Clips.size()); ++i)
            if (away(i) < away(layer.picked)) layer.picked = i;
    if (state.Body.Any) {
        const Transform& place = _animator->GetTransform();
        // Turn and leap are fixed here, so neither later parameter changes nor the turning itself
        // bend a leap under way.
        layer.turn = Parameter(state.Body.TurnTo);
        const float front = _figure && _figure->Bones() ? _figure->Bones()->Front() : 0;
        layer.leap = place.Rotation() * Quaternion::Euler(0, front + Parameter(state.Body.LeapTo), 0) *
                     Vector3{0, 0, state.Body.Leap};
    }
    // An empty span that includes its start, so events exactly at the starting time are called;
    // later steps leave out their start and don't repeat them.
    return CallEvents(layer, layer.time, layer.time, true);
}

bool Animator::Run::CallEvents(Layer& layer, double from, double to, bool first) {
    const auto clip = Heaviest(layer);
    const std::vector<MotionEvent>& own = layer.state->Events;
    if (own.empty() && (!clip || clip->Events.empty())) return true;

    const double last = Loops(layer) ? to : 0;
    std::vector<std::pair<double, const MotionEvent*>> due;
    for (double pass = std::floor(from); pass <= last; ++pass) {
        auto add = [&](const std::vector<MotionEvent>& events, float seconds) {
            for (const MotionEvent& event : events) {
                // Moments are in passes. In a repeating 2 s clip an event at 0.5 s lies at 0.25,
                // so a step from 0.9 to 1.3 finds it in pass 1, at 1.25. One set beyond the end is
                // called at the end.
                const double at = pass + std::min(1.f, event.At / seconds);
                if (at <= to && (first ? at >= from : at > from)) due.emplace_back(at, &event);
            }
        };
        if (clip) add(clip->Events, clip->Seconds);
        add(own, layer.state->Seconds > 0 ? layer.state->Seconds : clip->Seconds);
    }
    std::stable_sort(due.begin(), due.end(), [](auto& a, auto& b) { return a.first < b.first; });

    const unsigned entries = layer.entries;
    for (auto& [at, event] : due) {
        std::string with = event->With;
        // A leading $ names a parameter, read only now, so it has what earlier events wrote.
        if (with.starts_with('$')) {
            const double* value = Value(with.substr(1));
            with = ToText(value ? *value : 0);
        }
        Guarded("the event " + event->Calls, [&] { _animator->Object().Call(event->Calls, with); });
        if (!Plays() || layer.entries != entries) return false;
    }
    return true;
}

// Goes from moment to moment at which a transition may be due. What parameters ask for is tried there too, in the order
// written.
void Animator::Run::Advance(Layer& layer, float seconds) {
    // The limit keeps states that lead to each other without taking time from holding the frame
    // forever.
    for (int states = 0; states < 8; ++states) {
        // States differ in length, so what is left over is carried in seconds. With a length of 2
        // s, a step of 0.5 s from 0.5 aims at 0.75; a transition at 0.6 stops it after 0.2 s, and
        // the next state gets the other 0.3 s.
        const double length = Length(layer), from = layer.time, goal = from + seconds / length;
        const bool loops = Loops(layer);
        // When a transition is due next: once, or in each pass of a state that repeats.
        auto moment = [&](const Plan::Transition& transition) {
            // A transition at 0.9 of a repeating state that stands at 2.3 is next due at 0.9 + 1 +
            // 1 = 2.9.
            return loops && transition.At <= from ? transition.At + std::floor(from - transition.At) + 1
                                                  : transition.At;
        };
        double to = goal;
        for (const auto* list : {&layer.text->Any, &layer.state->Next})
            for (const Plan::Transition& transition : *list)
                if (transition.At >= 0 && moment(transition) > from) to = std::min(to, moment(transition));

        // Time moves before anything is called, so events see the moment reached. They come before
        // transitions, or those up to the exit would be lost.
        layer.time = to;
        const float passed = static_cast<float>((to - from) * length);
        layer.since += passed;
        seconds = std::max(0.f, seconds - passed);
        MoveBody(layer, from, to, passed);
        if (!CallEvents(layer, from, to, false)) return;
        // Without a time, a transition is open at every stop. With one, a repeating state offers
        // it just when the step reaches its moment, while a state that plays once keeps it open
        // from then on.
        const bool left = TakeTransition(layer, [&](const Plan::Transition& transition) {
            return transition.At < 0 ||
                   (loops ? moment(transition) > from && moment(transition) <= to : transition.At <= to);
        });
        if ((left && (!Plays() || !Begin(layer))) || to >= goal) return;
    }
}

// Whoever moves the body, its feet keep step with the ground; who walks on a flying raft, with its deck.
void Animator::Run::MeasureBody(float seconds) {
    const Transform& place = _animator->GetTransform();
    if (!_posed) _walker = _animator->Object().GetAbove<Character>();
    const Vector3 at = _walker ? _walker->GetTransform().LocalPosition() : place.Position();
    const Quaternion turn = place.Rotation();
    if (_posed && seconds > 0) {
        const Vector3 velocity = (at - _at) / seconds;
        const Quaternion turned = turn * _turn.Inverse();
        // The yaw alone, the short way round: a quaternion and its negative are the same rotation,
        // so the sign follows w.
        const float yaw = 2 * std::atan2(turned.w < 0 ? -turned.y : turned.y, std::abs(turned.w)) * ToDegrees;
        // Each reading closes a part of the gap, a fifth at 0.02 s, and is capped, so a sudden
        // change of place can't send the gait wild. Pace is divided by scale, as a larger figure
        // covers more ground per step.
        const float scale = std::max(place.Scale().y, 0.01f), share = std::min(1.f, seconds * 10);
        _pace += (std::min(velocity.xz().Length() / scale, 12.f) - _pace) * share;
        _turning += (std::clamp(yaw / seconds, -360.f, 360.f) - _turning) * share;
        _sinking += (std::clamp(-velocity.y, -12.f, 12.f) - _sinking) * share;
    }
    _at = at, _turn = turn;
    _posed = true;
    // Indexed by Measure. These parameters are overwritten each frame, so a value written by the
    // game doesn't last.
    const double measures[] = {0, _pace, _turning, _sinking};
    for (std::size_t i = 0; i < _values.size(); ++i)
        if (const Plan::Measure tells = _controller->Parameters[i].Tells; tells != Plan::Measure::None)
            _values[i] = measures[static_cast<int>(tells)];
}

void Animator::Run::Frame(float seconds) {
    MeasureBody(seconds);
    for (Layer& layer : _layers) {
        // Read before Begin clears it: a newly entered state is first shown at its starting time,
        // without advancing.
        const bool entered = layer.entered;
        if (Begin(layer)) Advance(layer, entered ? 0 : seconds);
        if (!Plays()) return;
    }
    for (Layer& layer : _layers) {
        SetFields(layer);
        if (!Plays()) return;  // a field may hide the animator
    }
    SetBones(seconds);
}

// --- What is seen ---

void Animator::Run::MoveBody(const Layer& layer, double from, double to, float seconds) {
    const Plan::Move& move = layer.state->Body;
    // Only the first layer moves the body, or the motions of several would add up.
    if (!move.Any || !_animator->_rootMotion || &layer != &_layers[0]) return;
    // A turn or leap is spread over its share of the state, slow at both ends, so that its whole is exact.
    auto done = [&](double time) {
        const float t = Clamp01((static_cast<float>(time) - move.Within.x) / (move.Within.y - move.Within.x));
        // As differences of one curve, the parts add up to the whole however time is cut. With
        // Within from 0 to 0.5, time 0.25 gives t = 0.5 and half the turn. Later times stay at 1,
        // so a repeating state leaps once per entry.
        return t * t * (3 - 2 * t);
    };
    const float part = done(to) - done(from);
    Transform& place = _animator->GetTransform();
    const double middle = (from + to) / 2;
    const float at = static_cast<float>(Loops(layer) ? middle - std::floor(middle) : middle);
    const float turn = move.Spin.At(at).x * Parameter(move.SpinBy, 1) * seconds + layer.turn * part;
    // Turned first, so that the step ahead follows the new facing.
    if (turn != 0) place.Turn(Vector3::Up(), turn);

    const float ahead = move.Ahead.At(at).x * Parameter(move.AheadBy, 1);
    const float front = _figure && _figure->Bones() ? _figure->Bones()->Front() : 0;
    const Vector3 step =
        place.Rotation() * Quaternion::Euler(0, front, 0) * Vector3{0, 0, ahead * seconds} + layer.leap * part;
    if (step == Vector3{}) return;
    Character* character = _animator->Get<Character>();
    if (character && character->Enabled())
        character->Move(step);
    else
        place.MoveInWorld(step);
}

void Animator::Run::SetFields(Layer& layer) {
    const std::shared_ptr<const Clip> clip = Heaviest(layer);
    if (!clip || clip->Tracks.empty()) return;
    // Bound again only when another clip becomes the heaviest or Enter has emptied the binding.
    if (layer.fields.Of() != clip.get()) layer.fields = BoundClip(_animator->Object(), clip, layer.blend > 0);
    const double time = clip->Loops ? layer.time - std::floor(layer.time) : std::min(layer.time, 1.0);
    const float share = layer.blend > 0 ? Clamp01(static_cast<float>(layer.since) / layer.blend) : 1;
    BoundClip fields = std::move(layer.fields);  // a field may hide the animator, and end all this
    fields.Show(static_cast<float>(time) * clip->Seconds, share);
    if (Plays()) layer.fields = std::move(fields);
}

// The first clip fills the pose, and each later one is blended in by its part of the sum so far.
// Shares of 0.5, 0.3 and 0.2 blend by 0.3/0.8 and 0.2/1, which leaves each with its own share.
// Clips without bones don't count.
void Animator::Run::Sample(const Layer& layer, Pose& pose) {
    float sum = 0;
    EachClip(layer, [&](const Plan::Choice& choice, float share) {
        if (!choice.Plays->Bones) return;
        const double time = choice.Plays->Loops ? layer.time - std::floor(layer.time) : std::min(layer.time, 1.0);
        sum += share;
        choice.Plays->Bones->At(static_cast<float>(time) * choice.Plays->Bones->Seconds, sum == share ? pose : _other);
        if (sum != share) pose.Blend(_other, share / sum);
    });
}

void Animator::Run::SetBones(float seconds) {
    if (!_sought) {
        _sought = true;
        _figure = _animator->Object().GetBelow<Figure>(Inactive::Include);
    }
    const Skeleton* skeleton = _figure ? _figure->Bones() : nullptr;
    if (!skeleton) return;

    bool moved = false;
    for (std::size_t i = 0; i < _layers.size(); ++i) {
        Layer& layer = _layers[i];
        const auto clip = Heaviest(layer);
        if (!clip || !clip->Bones || layer.weight <= 0 || !clip->Bones->Fits(*skeleton)) continue;
        if (_rest.Turns.empty()) {
            _rest = Pose::Rest(*skeleton);
            _base = _rest;
            _figure->Read(_base);
        }
        // When the first layer shows nothing, the others start from its last pose and not from the
        // last mixed one, or layers that add would pile up frame by frame.
        if (!moved && i > 0) _sampled = _base;
        moved = true;
        if (i == 0) {
            Sample(layer, _base);
            _sampled = _base;
            continue;
        }
        // Made once per run. A bone belongs when it is named or its parent belongs, so one name
        // takes the whole limb; this needs parents listed before their children. No names means
        // the whole figure.
        if (layer.bones.empty()) {
            for (const Bone& bone : skeleton->Bones())
                layer.bones.push_back(layer.text->Bones.empty() || (bone.Parent >= 0 && layer.bones[bone.Parent]) ||
                                      std::count(layer.text->Bones.begin(), layer.text->Bones.end(), bone.Name));
        }
        Sample(layer, _layered);
        for (std::size_t b = 0; b < layer.bones.size(); ++b) {
            if (!layer.bones[b]) continue;
            const int moves = skeleton->Bones()[b].Moves;
            if (layer.text->Adds) {
                // The departure from rest, scaled by weight and put on top of the layers below.
                // Tiny ones are skipped, so bones that the clip leaves at rest keep their turn.
                const Quaternion by = _rest.Turns[b].Inverse() * _layered.Turns[b];
                if (Vector3{by.x, by.y, by.z}.SqrLength() > 1e-10f)
                    _sampled.Turns[b] =
                        skeleton->Bones()[b].Held(_sampled.Turns[b] * Quaternion::Slerp({}, by, layer.weight));
                if (moves >= 0) _sampled.Places[moves] += (_layered.Places[moves] - _rest.Places[moves]) * layer.weight;
            } else {
                _sampled.Turns[b] = Nlerp(_sampled.Turns[b], _layered.Turns[b], layer.weight);
                if (moves >= 0)
                    _sampled.Places[moves] = Lerp(_sampled.Places[moves], _layered.Places[moves], layer.weight);
            }
        }
    }
    if (moved) {
        _fade.Apply(_sampled, _blend, seconds);
        _figure->Show(_sampled);
    }
    // Cleared even when nothing was shown, so that an old blend doesn't reach a later pose.
    _blend = 0;
}

// --- The component ---

void Animator::Awake() {
    // Listens to the object, not to this component, so switching off the component alone keeps the
    // run.
    Object().Disabled().Listen(this, [this] {
        if (!_keepState) Forget();
    });
}

void Animator::OnEnable() {
    Animated::OnEnable();
    MakeBehaviours();
    Now();
    AwaitLostExits();
}

void Animator::Animate(float seconds) {
    Now();
    const std::shared_ptr<Run> run = _run;  // outlives what its events do
    // At speed 0 the first frame still runs, with no time passing, so the starting pose is shown
    // before it freezes.
    if (run && (_speed > 0 || !run->Posed())) run->Frame(seconds * _speed);
}

// Makes the run on first need, so parameters can be written before the first frame. It gives null
// when hidden without KeepState, which callers must expect.
Animator::Run* Animator::Now() const {
    static const auto none = std::make_shared<const AnimatorController>(R"({ "layers": [{}] })");
    if (!_run && (_keepState || Object().ActiveInScene()))
        _run = std::make_shared<Run>(const_cast<Animator&>(*this), _controller ? _controller : none);
    return _run.get();
}

void Animator::SetController(const std::string& name) {
    if (name == _name) return;
    SetController(name.empty() ? nullptr : AnimatorController::Get(name));
    // Set last, as the other overload clears it.
    _name = name;
}

void Animator::SetController(std::shared_ptr<const AnimatorController> controller) {
    for (StateBehaviour* behaviour : Object().GetAll<StateBehaviour>()) behaviour->Destroy();
    _name.clear();
    _controller = std::move(controller);
    Forget();
    _unknown.clear();
    if (!Running()) return;
    MakeBehaviours();
    AwaitLostExits();
}

void Animator::Forget() {
    _run = nullptr;
    // Waits outlive the run; an empty For marks them for AwaitLostExits.
    for (Wait& wait : _waits) wait.For = nullptr;
}

void Animator::MakeBehaviours() const {
    if (!_controller) return;
    for (const Plan::Layer& layer : _controller->Layers)
        for (const Plan::State& state : layer.States) {
            if (!state.Behaviour) continue;
            // Asked anew for every state because Add changes the answer: states that share a type
            // share one component.
            const auto known = Object().GetAll<StateBehaviour>();
            if (std::none_of(known.begin(), known.end(),
                             [&](StateBehaviour* behaviour) { return &behaviour->GetType() == state.Behaviour; }))
                Object().Add(state.Behaviour->Name());
        }
}

void Animator::AwaitExit(StateBehaviour* behaviour, Callback<> callback) {
    std::erase_if(_waits, [](const Wait& wait) { return !wait.For; });  // asked anew
    if (behaviour)
        _waits.push_back({behaviour, std::move(callback)});
    else
        GetWorld().Get<Later>().In(this, 0.5, [callback] { callback(); });
}

// A state that was cut off by hiding or by another controller is never left: whoever waits for that hears it a little
// after the next showing, unless he has asked again.
void Animator::AwaitLostExits() {
    if (std::none_of(_waits.begin(), _waits.end(), [](const Wait& wait) { return !wait.For; })) return;
    // The lost waits are gathered when the time is up, since AwaitExit removes them if asked in
    // between.
    GetWorld().Get<Later>().In(this, 0.5, [this] {
        std::vector<Callback<>> due;
        std::erase_if(_waits, [&](const Wait& wait) { return !wait.For && (due.push_back(wait.Then), true); });
        for (const Callback<>& call : due) Guarded("a state cut off", [&] { call(); });
    });
}

void Animator::Complain(const char* what, AnimatorId name) const {
    if (std::find(_unknown.begin(), _unknown.end(), name) != _unknown.end()) return;
    _unknown.push_back(name);
    LogWarning("the animator of " + Object().Path() + " has no " + what + " \"" + name.Name() + "\"");
}

void Animator::Write(AnimatorId parameter, double value) {
    Run* run = Now();
    if (!run) return;
    if (double* known = run->Value(parameter))
        *known = value;
    else
        Complain("parameter", parameter);
}

double Animator::Read(AnimatorId parameter) const {
    Run* run = Now();
    if (!run) return 0;
    if (const double* known = run->Value(parameter)) return *known;
    Complain("parameter", parameter);
    return 0;
}

// Tags and the clip's name point into data that the controller holds, so the answer is for use at
// once, not for keeping.
Animator::Playing Animator::State(int layer) const {
    Run* run = Now();
    if (!run) return {};
    const Run::Layer* playing = run->At(layer);
    if (!playing) return Complain("layer", ToText(layer)), Playing{};
    const auto clip = run->Heaviest(*playing);
    return {playing->state->Id, static_cast<float>(playing->time), run->Length(*playing),
            clip ? std::string_view(clip->Name) : std::string_view(), &playing->state->Tags};
}

void Animator::Play(AnimatorId state, int layer, float time) {
    Now();
    const std::shared_ptr<Run> run = _run;  // outlives what the left state's end does
    if (!run) return;
    Run::Layer* playing = run->At(layer);
    if (!playing) return Complain("layer", ToText(layer));
    const int found = playing->text->Find(state);
    if (found < 0) return Complain("state", state);
    // No blend, and triggers stay as they are. The first events and the choice of clip wait for
    // the next Begin.
    run->Enter(*playing, found, 0, time);
}

// A weight of 0 or less takes the layer's bones out, while its states, events and fields go on.
void Animator::SetLayerWeight(int layer, float weight) {
    Run* run = Now();
    if (!run) return;
    if (Run::Layer* playing = run->At(layer))
        playing->weight = weight;
    else
        Complain("layer", ToText(layer));
}

const std::vector<ClipLength>& Animator::Clips() const {
    static const std::vector<ClipLength> none;
    return _controller ? _controller->Clips : none;
}

void Animator::Describe(Fields& fields) {
    // Read into a copy: were _name filled directly, SetController would find the name unchanged
    // and load nothing.
    std::string name = _name;
    fields.Field("Controller", name);
    fields.Field("Speed", _speed);
    fields.Field("KeepState", _keepState);
    fields.Field("RootMotion", _rootMotion);
    if (fields.Reading()) SetController(name);
}

}  // namespace engine

COMPONENT(engine::Animator)
