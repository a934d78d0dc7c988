/*
 * Plays one clip at a time on its object and calls functions as the play time passes their
 * moments. SetClips makes an entry for each of a controller's clips, Play and Stop choose what
 * runs, and Animate moves the time on, calls the events that are due and shows the result through
 * fields and bones. A counter that goes up with each fresh start and each Stop tells Animate that
 * an event has changed the playing, so it leaves the old pass alone.
 */
#include "engine/animation/ClipPlayer.h"

#include "engine/animation/AnimatorController.h"
#include "engine/animation/Figure.h"
#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace engine {

struct ClipPlayer::Entry {
    std::shared_ptr<const Clip> clip;
    // Starts as the clip's own setting; kept here because the clip is shared and SetLoop should
    // affect this player only.
    bool loops = false;
    float speed = 1;
    struct Event {
        float At;
        Callback<> Call;
    };
    std::vector<Event> events;
    BoundClip fields;
};

ClipPlayer::ClipPlayer() : Animated(Phase::Clips) {}
ClipPlayer::~ClipPlayer() = default;

void ClipPlayer::SetClips(const std::string& name) {
    if (name == _name) return;
    SetClips(name.empty() ? nullptr : AnimatorController::Get(name));
    // Set last, because the other SetClips clears it. An absent controller's name is kept too, so
    // setting it again does nothing.
    _name = name;
}

void ClipPlayer::SetClips(std::shared_ptr<const AnimatorController> text) {
    _name.clear();
    _now = nullptr, _playing = false;
    _entries.clear(), _lengths.clear();
    if (!text) return;
    _lengths = text->Clips;
    for (const auto& clip : text->Plays) {
        _entries.push_back(std::make_unique<Entry>());
        _entries.back()->clip = clip;
        _entries.back()->loops = clip->Loops;
    }
}

// An empty name falls back on the default and then on the first entry. A default that names no
// clip gives null, not the first entry.
ClipPlayer::Entry* ClipPlayer::Find(std::string_view clip) const {
    if (clip.empty()) clip = _default;
    if (clip.empty()) return _entries.empty() ? nullptr : _entries.front().get();
    for (const auto& entry : _entries)
        if (entry->clip->Name == clip) return entry.get();
    if (std::find(_missed.begin(), _missed.end(), clip) == _missed.end()) {
        _missed.emplace_back(clip);
        LogWarning("the clip player of " + Object().Path() + " has no clip \"" + std::string(clip) + "\"");
    }
    return nullptr;
}

void ClipPlayer::Play(std::string_view clip) {
    Entry* entry = Find(clip);
    if (!entry || (_playing && entry == _now)) return;
    _now = entry;
    _time = 0;
    // Events at 0 wait for the next Animate, so a callback added right after Play still runs in
    // the first pass.
    _playing = _starts = true;
    ++_plays;
}

void ClipPlayer::Stop() {
    _playing = false;
    ++_plays;
    _time = 0;
    Show();
}

void ClipPlayer::SetSpeed(std::string_view clip, float speed) {
    // A negative speed becomes 0, as Animate only moves forward.
    if (Entry* entry = Find(clip)) entry->speed = std::max(speed, 0.f);
}
bool ClipPlayer::Loops(std::string_view clip) const {
    const Entry* entry = Find(clip);
    return entry && entry->loops;
}
void ClipPlayer::SetLoop(std::string_view clip, bool loop) {
    if (Entry* entry = Find(clip)) entry->loops = loop;
}

void ClipPlayer::At(std::string_view clip, float seconds, Callback<> callback) {
    if (Entry* entry = Find(clip)) entry->events.push_back({seconds, std::move(callback)});
}
void ClipPlayer::ClearEvents() {
    for (auto& entry : _entries) entry->events.clear();
}

// False when one of them played or stopped another clip.
bool ClipPlayer::CallEvents(const Entry& entry, float from, float to, bool first) {
    // Due calls are copied out before any runs, because a callback may add or clear events.
    std::vector<std::pair<float, Callback<>>> due;
    auto add = [&](float at, Callback<> call) {
        at = std::min(at, entry.clip->Seconds);
        // The start is left out except at the beginning of a pass. With steps 0.4 to 0.5 and 0.5
        // to 0.6, an event at 0.5 runs in the first step only. One set beyond the clip's end was
        // moved to the end above.
        if (at <= to && (first ? at >= from : at > from)) due.emplace_back(at, std::move(call));
    };
    for (const MotionEvent& event : entry.clip->Events)
        add(event.At, Callback<>(this, [this, &event] { Object().Call(event.Calls, event.With); }));
    for (const Entry::Event& event : entry.events) add(event.At, event.Call);
    // Stable, so at equal times the clip's own events run before added ones.
    std::stable_sort(due.begin(), due.end(), [](auto& a, auto& b) { return a.first < b.first; });
    const unsigned plays = _plays;
    // A callback may destroy this player, so `alive` is tested before `_plays` is read.
    const Ref<ClipPlayer> alive = this;
    for (auto& [at, call] : due) {
        Guarded("a clip's event", [&] { call(); });
        if (!alive || _plays != plays) return false;
    }
    return true;
}

void ClipPlayer::Animate(float seconds) {
    if (!_playing || !_now) return;
    if (_starts) {
        _starts = false;
        // The first Animate after Play uses up no time; it calls the events at 0 and shows the
        // clip's start.
        if (!CallEvents(*_now, 0, 0, true)) return;
    } else {
        // A long frame may hold several passes.
        for (float left = seconds * _now->speed; left > 0;) {
            // For a looping clip of 1 second at 0.9 with 0.3 left, the first round runs to 1 and
            // the second from 0 to 0.2.
            const Entry& entry = *_now;
            const float from = _time;
            _time = std::min(from + left, entry.clip->Seconds);
            // Takes off a little even when the time didn't move, so a looping clip of no length
            // can't hold the loop forever.
            left -= std::max(_time - from, 1e-5f);
            if (!CallEvents(entry, from, _time, false)) return;
            if (_time < entry.clip->Seconds) break;
            if (!entry.loops) {
                // The time stays at the end, so Show below leaves the last pose standing.
                _playing = false;
                break;
            }
            _time = 0;
            if (!CallEvents(entry, 0, 0, true)) return;
        }
    }
    Show();
}

void ClipPlayer::Show() {
    if (!_now) return;
    Entry& entry = *_now;
    // Bound when the clip is first shown and kept in the entry for later frames.
    if (!entry.fields.Of()) entry.fields = BoundClip(Object(), entry.clip);
    entry.fields.Show(_time);
    if (!entry.clip->Bones) return;
    // Without a figure below, or with bones that the clip doesn't fit, only the fields are shown.
    if (auto* figure = Object().GetBelow<Figure>(Inactive::Include);
        figure && figure->Bones() && entry.clip->Bones->Fits(*figure->Bones())) {
        Pose pose;
        entry.clip->Bones->At(_time, pose);
        figure->Show(pose);
    }
}

void ClipPlayer::OnEnable() {
    Animated::OnEnable();
    // A clip still marked as playing goes on from its present time.
    if (_playAtStart) Play();
}

void ClipPlayer::Describe(Fields& fields) {
    // Read into a copy: written straight into _name, the new name would equal the old and SetClips
    // would return at once.
    std::string clips = _name;
    fields.Field("Clips", clips);
    fields.Field("Default", _default);
    fields.Field("PlayAtStart", _playAtStart);
    if (fields.Reading()) SetClips(clips);
}

}  // namespace engine

COMPONENT(engine::ClipPlayer)
