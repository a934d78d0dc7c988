/*
 * Moves values towards their targets a frame at a time. AfterTicks hands the frame's time to the
 * running nodes that stand on their own; Forward spends it on delay, loops and end, and Show turns
 * the moment reached into an eased share. A node with a track writes that share to its property,
 * while a sequence, a node without one, passes time on to its items through Reach, or through Seek
 * when it runs backwards. The handle's methods set fields of the shared node, so its copies steer
 * the same tween. A node claims its property after its delay, which makes other tweens of that
 * property yield.
 */
#include "engine/time/Tween.h"

#include "engine/container/Container.h"
#include "engine/time/Clock.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace engine {

// --- Shapes ---

float Eased(Ease ease, float share, float overshoot) {
    if (ease == Ease::Linear) return share;
    if (ease == Ease::Flash) {  // up and down, each way as long
        // The cap at ways - 1 keeps share 1 inside the last way. With overshoot 1.70158 there are
        // 2 ways: share 0.75 is halfway down the second and gives 0.5, share 1 gives 0. An odd
        // number of ways ends at 1 instead.
        const float ways = std::max(1.f, std::round(overshoot)), way = std::min(std::floor(share * ways), ways - 1);
        const float within = share * ways - way;
        return static_cast<int>(way) % 2 == 0 ? within : 1 - within;
    }
    // The members stand in threes: in, out, in and out. The last two are the first one turned about.
    const int kind = static_cast<int>(ease) - static_cast<int>(Ease::InSine), family = kind / 3, form = kind % 3;
    // InOutQuad is kind 5, so family 1 and form 2; the arithmetic holds as long as the enum keeps
    // its order. The in-and-out form swings wider because its halves are scaled down below.
    const float swing = form == 2 ? overshoot * 1.525f : overshoot;
    auto in = [&](float t) -> float {
        switch (family) {
            case 0:
                return 1 - std::cos(t * Pi / 2);
            case 1:
                return t * t;
            case 2:
                return t * t * t;
            case 3:
                return t * t * t * t;
            case 4:
                // The power is still about 0.001 at 0, so the start is set to 0 outright.
                return t <= 0 ? 0 : std::pow(2.f, 10 * (t - 1));
            default:
                return t * t * ((swing + 1) * t - swing);
        }
    };
    if (form == 0) return in(share);
    if (form == 1) return 1 - in(1 - share);
    // Each half is the in-curve at double speed and half height, the second one turned about:
    // InOutQuad gives 0.125 at 0.25 and 0.875 at 0.75.
    return share < 0.5f ? in(2 * share) / 2 : 1 - in(2 - 2 * share) / 2;
}

// Each swing is half a sine wave, weaker than the one before, and the odd ones go to the other
// side scaled by elasticity. With 4 swings, share 0.375 is the middle of swing 1: 0.75 * 1, so
// -0.75 at elasticity 1. `swings` must not be 0, as it divides.
float Punch(float share, int swings, float elasticity) {
    const float at = share * static_cast<float>(swings), swing = std::floor(at);
    if (share <= 0 || share >= 1) return 0;
    const float strength = (1 - swing / static_cast<float>(swings)) * std::sin((at - swing) * Pi);
    return static_cast<int>(swing) % 2 == 0 ? strength : -strength * elasticity;
}

float Blend(float from, float to, float share) { return from + (to - from) * share; }
Vector2 Blend(Vector2 from, Vector2 to, float share) { return from + (to - from) * share; }
Vector3 Blend(Vector3 from, Vector3 to, float share) { return from + (to - from) * share; }
Color Blend(Color from, Color to, float share) { return from + (to - from) * share; }
Quaternion Blend(Quaternion from, Quaternion to, float share) {
    Quaternion way = from.Inverse() * to;
    // A quaternion and its negative are the same rotation; a negative w stands for the way round
    // of more than 180 degrees, so the axis is flipped to match the shorter angle.
    if (way.w < 0) way = {-way.x, -way.y, -way.z, -way.w};
    return from * Quaternion::About({way.x, way.y, way.z}, Angle(from, to) * share);
}

// --- A tween, or a sequence of them ---

class Tween::Node final : public Handle::Bond, public std::enable_shared_from_this<Node> {
public:
    using Life = std::shared_ptr<const Trackable::Stage>;
    struct Item {  // of a sequence: a tween or a call
        double at;
        std::shared_ptr<Node> tween;
        Callback<> call;
    };
    // EndOnly silences start, step and loop callbacks and a sequence's calls. The end callback of
    // the outermost tween still runs, those of its parts don't.
    enum class Calls { All, EndOnly };

    // The tween lives as long as both the system and the owner do. A sequence starts out linear,
    // so that its items run at their own pace.
    Node(Tweens& h, const Trackable& owner, std::unique_ptr<Track> t, double s)
        : home(h),
          lives{h.Life(), owner.Life()},
          track(std::move(t)),
          ease(track ? Ease::OutQuad : Ease::Linear),
          seconds(s) {}

    bool Held() const override {
        return Bond::Held() &&
               std::all_of(lives.begin(), lives.end(), [](auto& life) { return *life == Trackable::Stage::Alive; });
    }
    bool Running() const { return Held() && playing && !finished; }
    bool BelongsTo(const Trackable& object) const {
        return std::find(lives.begin(), lives.end(), object.Life()) != lives.end();
    }
    // An endless tween counts as one loop here. Delay 0.5 and 3 loops of 2 seconds make 6.5.
    double Length() const { return delay + seconds * std::max(loops, 1); }

    void Add(double at, Item item) {
        item.at = at;
        last = at;
        // The item's length is read now: delay or loops set on it later don't make the sequence
        // longer.
        seconds = std::max(seconds, at + (item.tween ? item.tween->Length() : 0));
        if (item.tween) item.tween->above = this;
        // The upper bound puts an item behind others of the same time, so these run in the order
        // they were added.
        items.insert(std::upper_bound(items.begin(), items.end(), at, [](double t, auto& i) { return t < i.at; }),
                     item);
    }

    // Goes on by so much, through delay, loops and end.
    void Forward(double by, Calls calls = Calls::All) {
        // The delay takes its part and the rest goes into the loop: with delay 0.5, waited 0.4 and
        // a step of 0.3, 0.2 is left over.
        const double rest = std::min(by, delay - waited);
        waited += rest;
        by -= rest;
        if (waited < delay) return;
        // Reset leaves `begun` set, so a restarted tween keeps its first start value and doesn't
        // call onStart again.
        if (!begun) {
            begun = true;
            if (track) track->Begin();
            Call(onStart, calls);
        }
        // This comes after Begin, because TakeOver may replace the start value just read. Reset
        // clears `claimed`, so a restart claims again.
        if (track && !std::exchange(claimed, true)) home.Claim(*this);
        const unsigned before = resets;
        while (Held()) {
            // The turn is put off until here so that a tween paused by its loop callback rests at
            // the loop's end, and turns when it goes on.
            if (std::exchange(turns, false)) {
                if (loop == Loop::ToAndFro)
                    back = !back;
                else
                    Rewind();
            }
            // Time beyond the loop's end is carried into the next one: at 0.9 of 1 second, a step
            // of 0.3 leaves 0.2.
            const double left = seconds - at;
            if (by < left) {
                at += by;
                Show(back ? seconds - at : at, false, calls);
                return Call(onStep, calls);
            }
            by -= left;
            at = 0;
            Show(back ? 0 : seconds, !back, calls);
            Call(onStep, calls);
            Call(onLoop, calls);
            // The counter is compared as well, since a restart clears `finished` and the old pass
            // must not count a loop for the new run.
            if (!Held() || finished || resets != before) return;  // by one of these calls
            if (loops >= 0 && ++done >= loops) {
                // Set before the callback, so that a restart from within it can clear the flag and
                // AfterTicks doesn't cancel the tween.
                finished = true;
                return Call(onEnd, above ? calls : Calls::All);
            }
            turns = true;
            if (!playing || (seconds <= 0 && loops < 0)) return;  // an endless one without length turns once a frame
        }
    }

    // As before its delay; what it changed has its start value.
    void Reset() {
        ++resets;
        Rewind();
        // Without Begin there is no start value to write.
        if (begun && track && Held()) Write(0);
        waited = at = 0;
        done = 0;
        back = turns = finished = claimed = false;
    }
    // Lets go of all that callbacks hold, which may be this tween itself.
    void Clear() {
        // A callback that holds a handle to this tween keeps it alive in a circle, which emptying
        // them breaks.
        onStart = onStep = onLoop = onEnd = {};
        for (Item& item : std::exchange(items, {}))
            if (item.tween) item.tween->Clear();
    }

    Tweens& home;
    std::vector<Life> lives;
    std::unique_ptr<Track> track;
    std::vector<Item> items;
    Ease ease;
    float overshoot = 1.70158f;
    std::optional<Curve> curve;
    double seconds, delay = 0;
    int loops = 1;
    Loop loop = Loop::Restart;
    Timing timing = Timing::Game;
    Callback<> onStart, onStep, onLoop, onEnd;
    Node* above = nullptr;  // the sequence that it is a part of
    double last = 0;        // where the sequence's last item was put
    bool playing = true, kept = false, finished = false;
    std::int32_t frame = 0;  // it begins behind this one
    bool yields = false;     // to a later tween of the same property
    std::weak_ptr<Node> yieldsTo;

private:
    static void Call(const Callback<>& call, Calls calls) {
        if (call && calls == Calls::All) Guarded("a tween's callback", call);
    }

    // Goes to a moment of the present loop.
    void Show(double to, bool end, Calls calls, bool seeking = false) {
        // A tween without length has no share to compute: it stands at its end, or at its start
        // when it runs back.
        const double share = seconds > 0 ? to / seconds : end;
        const float eased =
            curve ? curve->At(static_cast<float>(share)) : Eased(ease, static_cast<float>(share), overshoot);
        if (track) return Write(eased);
        // An eased sequence has its time bent: OutQuad at 1 of 4 seconds gives 0.4375, so its
        // items see 1.75. The clamp keeps overshoot from leading outside the sequence; a track
        // gets the share unclamped.
        to = ease == Ease::Linear && !curve ? to : std::clamp<double>(eased, 0, 1) * seconds;
        const double from = std::exchange(shown, to);
        const unsigned before = resets;
        if (to > from || (to == from && !seeking)) {
            for (std::size_t i = 0; i < items.size() && items[i].at <= to && Held() && resets == before; ++i) {
                // A copy, since a callback may change or clear the list while the item is in use.
                const Item item = items[i];
                // An item gets only the time since its own beginning: going from 0.8 to 1.5, one
                // put at 1 gets a step of 0.5. A call runs when its time lies behind `from`, hence
                // once per pass; `shown` starts at -1 so that one at 0 counts too.
                if (item.tween && item.tween->Held() && !item.tween->finished)
                    item.tween->Reach(to - item.at, to - std::max(from, item.at), calls);
                else if (!item.tween && item.at > from)
                    Call(item.call, calls);
            }
        } else {
            // Last to first, so that where several items change one property, the earliest has the
            // final word.
            for (std::size_t i = items.size(); i-- > 0 && Held() && resets == before;) {
                const Item item = items[i];
                if (item.at > from) continue;
                if (item.tween && item.tween->Held())
                    item.tween->Seek(to - item.at);
                else if (!item.tween && item.at >= to && item.at < from)
                    Call(item.call, calls);
            }
        }
    }
    // As a part of a sequence: `by` leads to this moment of its own time, and no rounding keeps it from its end.
    void Reach(double moment, double by, Calls calls) {
        // Sums of steps may fall just short of the end, so a part with an end gets more than its
        // whole length once its moment is there; Forward drops the surplus.
        Forward(loops >= 0 && moment + 1e-9 >= Length() ? Length() + 1 : by, calls);
    }
    // Backwards for the same reason as in Show: the start value of the earliest item is written
    // last.
    void Rewind() {
        for (auto item = items.rbegin(); item != items.rend(); ++item)
            if (item->tween) item->tween->Reset();
        shown = -1;
    }
    // Back to a moment of its own time, when the sequence above runs backwards.
    void Seek(double to) {
        if (!begun || (loops >= 0 && to > Length())) return;  // one that ended before has left its property to others
        waited = std::clamp(to, 0., delay);
        to = std::clamp(to - delay, 0., Length() - delay);
        // With 3 loops of 2 seconds, moment 5 is loop 2 at 1. The cap keeps moment 6 at the end of
        // loop 2 instead of a loop 3 that doesn't exist.
        done = seconds > 0 ? std::min(static_cast<int>(to / seconds), std::max(loops, 1) - 1) : 0;
        at = to - done * seconds;
        back = loop == Loop::ToAndFro && done % 2 == 1;
        finished = turns = false;
        Show(back ? seconds - at : at, false, Calls::EndOnly, true);
    }
    bool Endless() const { return loops < 0 || (above && above->Endless()); }
    void Write(float share) {
        // A tween that yields lets its time and callbacks go on but leaves the property alone.
        if (yields) {
            const auto later = yieldsTo.lock();
            yields = !Endless() || (later && later->Running());  // an endless one comes back when the later one is over
            if (yields) return;
        }
        track->Set(share);
    }

    double at = 0, waited = 0, shown = -1;  // in this loop, in the delay, in a sequence; -1: before its beginning
    int done = 0;
    unsigned resets = 0;  // to tell that a callback restarted it
    bool begun = false, claimed = false, back = false;
    bool turns = false;  // the next loop begins with the next step
};

// --- The handle ---

Tween& Tween::SetEase(Ease ease, float overshoot) {
    // The curve has to go, because Show prefers it to the ease.
    if (_node) _node->ease = ease, _node->overshoot = overshoot, _node->curve.reset();
    return *this;
}
Tween& Tween::SetEase(Curve curve) {
    if (_node) _node->curve = std::move(curve);
    return *this;
}
Tween& Tween::SetDelay(float seconds) {
    if (_node) _node->delay = std::max(seconds, 0.f);
    return *this;
}
Tween& Tween::SetTiming(Timing timing) {
    if (_node) _node->timing = timing;
    return *this;
}
Tween& Tween::SetLoops(int loops, Loop loop) {
    if (_node) _node->loops = loops, _node->loop = loop;
    return *this;
}
Tween& Tween::With(const Trackable* other) {
    // Kill and Complete for `other` then find this tween as well. It must not be null.
    if (_node) _node->lives.push_back(other->Life());
    return *this;
}
Tween& Tween::Keep() {
    if (_node) _node->kept = true;
    return *this;
}

Tween& Tween::OnStart(Callback<> call) {
    if (_node) _node->onStart = std::move(call);
    return *this;
}
Tween& Tween::OnStep(Callback<> call) {
    if (_node) _node->onStep = std::move(call);
    return *this;
}
Tween& Tween::OnLoop(Callback<> call) {
    if (_node) _node->onLoop = std::move(call);
    return *this;
}
Tween& Tween::OnEnd(Callback<> call) {
    if (_node) _node->onEnd = std::move(call);
    return *this;
}

Tween& Tween::Insert(float at, const Tween& tween) {
    if (_node && tween._node) _node->Add(at, {0, tween._node, {}});
    return *this;
}
Tween& Tween::Append(const Tween& tween) {
    // `seconds` is the sequence's present end; Add replaces the 0 in the item with it.
    if (_node && tween._node) _node->Add(_node->seconds, {0, tween._node, {}});
    return *this;
}
Tween& Tween::Join(const Tween& tween) {
    if (_node && tween._node) _node->Add(_node->last, {0, tween._node, {}});
    return *this;
}
Tween& Tween::Wait(float seconds) {
    // `last` moves along, so a Join after a Wait starts when the wait is over.
    if (_node) _node->last = _node->seconds += seconds;
    return *this;
}
Tween& Tween::InsertCall(float at, Callback<> call) {
    if (_node) _node->Add(at, {0, nullptr, std::move(call)});
    return *this;
}
Tween& Tween::AppendCall(Callback<> call) {
    if (_node) _node->Add(_node->seconds, {0, nullptr, std::move(call)});
    return *this;
}

Tween& Tween::Play() {
    if (_node) _node->playing = true;
    return *this;
}
Tween& Tween::Pause() {
    if (_node) _node->playing = false;
    return *this;
}
Tween& Tween::Restart() {
    if (!Alive()) return *this;
    _node->Reset();
    // As with a new tween, this frame's step is skipped and it starts with the next.
    _node->frame = _node->home.GetWorld().GetClock().Frame();
    return Play();
}
void Tween::Complete() {
    if (!Alive() || _node->finished) return;
    const auto node = _node;  // its end callback may let go of this handle
    // Forward stops at a loop's end when paused, so a paused tween with several loops would not
    // get to its last.
    node->playing = true;
    // The whole length covers whatever is left. An endless tween has no end to go to and is
    // cancelled where it stands.
    if (node->loops >= 0) node->Forward(node->Length(), Node::Calls::EndOnly);
    if (!node->kept) node->Cancel();
}
void Tween::Kill() {
    if (const auto node = _node) node->Cancel();
}
bool Tween::Alive() const { return _node && _node->Held(); }
bool Tween::Playing() const { return _node && _node->Running(); }
float Tween::Duration() const { return _node ? static_cast<float>(_node->seconds) : 0; }
Tween::operator Handle() const { return Handle(_node); }

// --- All of them ---

Tweens::~Tweens() {
    // Breaks the circles between nodes and callbacks that hold their handles, which would outlive
    // the list.
    for (auto& node : _nodes) node->Clear();
}

Tween Tweens::Add(const Trackable* target, std::unique_ptr<Track> track, float seconds) {
    _nodes.push_back(std::make_shared<Tween::Node>(*this, *target, std::move(track), std::max(seconds, 0.f)));
    _nodes.back()->frame = GetWorld().GetClock().Frame();
    return Tween(_nodes.back());
}
Tween Tweens::Sequence(const Trackable* owner) { return Add(owner, nullptr, 0); }

// Takes the property from the tweens that have it.
void Tweens::Claim(Tween::Node& claimant) {
    auto top = [](const Tween::Node* node) {
        while (node->above) node = node->above;
        return node;
    };
    auto yield = [&](auto& self, Tween::Node& node) -> void {
        if (node.track && node.track->SameProperty(*claimant.track)) {
            // Only the tween that had the property up to now is asked. A second punch in the
            // middle of a first thus takes over the scale from before both, and doesn't grow from
            // a swollen one.
            if (node.Running() && !node.yields) claimant.track->TakeOver(*node.track);
            // The weak pointer lets the later tween go when it is over, which Write reads as a
            // sign that an endless one may come back.
            node.yields = true, node.yieldsTo = claimant.weak_from_this();
        }
        for (auto& item : node.items)
            if (item.tween) self(self, *item.tween);
    };
    // The claimant's own sequence is left out, so its parts don't take a property from each other.
    // Parts of others are reached through their sequence.
    for (auto& node : _nodes)
        if (node.get() != top(&claimant) && !node->above && node->Held()) yield(yield, *node);
    claimant.yields = false;
}

void Tweens::Kill(const Trackable* targetOrOwner) {
    // Parts are passed over: a sequence is found by its own owner and those given to With, not by
    // the targets of its parts.
    for (auto& node : std::vector(_nodes))
        if (!node->above && node->BelongsTo(*targetOrOwner)) node->Cancel();
}
void Tweens::Complete(const Trackable* targetOrOwner) {
    // The loop runs over a copy, since end callbacks may add tweens to the list.
    for (auto& node : std::vector(_nodes))
        if (!node->above && node->BelongsTo(*targetOrOwner)) Tween(node).Complete();
}

void Tweens::AfterTicks() {
    const Clock& clock = GetWorld().GetClock();
    // The count is taken beforehand because callbacks may add tweens, and the node is held by a
    // copy of its pointer since the list may move as it grows.
    for (std::size_t i = 0, count = _nodes.size(); i < count; ++i) {
        const auto node = _nodes[i];
        if (node->above || !node->Running() || node->frame == clock.Frame()) continue;
        try {
            node->Forward(node->timing == Timing::Game ? clock.Delta() : clock.RealDelta());
        } catch (...) {
            // An exception ends this tween alone; the others still get their step.
            ReportException("tween", std::current_exception());
            node->Cancel();
        }
        if (node->finished && !node->kept) node->Cancel();
    }
    // Parts leave the list here and live on through their sequence's items, which step and clear
    // them from then on.
    std::erase_if(_nodes, [](auto& node) {
        if (!node->above && !node->Held()) node->Clear();
        return node->above || !node->Held();
    });
}

}  // namespace engine

SYSTEM(engine::Tweens)
