/*
 * Plays tracks along one clock: keyed values are written in every frame, while states, triggers,
 * sounds and calls go off once when their track begins. SetTracks sorts by start, Play builds one
 * entry of _run for each track at the same index, and Animate moves the time, shows the values and
 * starts what is due. SetTime jumps without setting off triggers, sounds or calls. When the end is
 * reached, Finished fires.
 */
#include "engine/animation/TimelinePlayer.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tracks.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <utility>

namespace engine {

struct TimelinePlayer::Playing {
    KeyedValue keys;
    BoundField field;
    bool steps = false;
    bool done = false;  // since Play
};

TimelinePlayer::TimelinePlayer() : Animated(Phase::Timelines) {}
TimelinePlayer::~TimelinePlayer() = default;

void TimelinePlayer::SetTracks(std::vector<TimelineTrack> tracks) {
    _tracks = std::move(tracks);
    // Animate stops at the first track that hasn't begun, which needs this order; tracks with the
    // same start keep theirs.
    std::stable_sort(_tracks.begin(), _tracks.end(), [](auto& a, auto& b) { return a.Start < b.Start; });
    _playing = false;
    // Entries match tracks by index, so old ones can't outlive a change.
    _run.clear();
}

float TimelinePlayer::Duration() const {
    float end = 0;
    for (const TimelineTrack& track : _tracks) {
        end = std::max(
            end, track.Start + std::max(track.Seconds, track.Sound ? static_cast<float>(track.Sound->Length()) : 0));
        // Key times count from the start of the timeline, not of the track: a start of 2, one
        // second and a last key at 5 end at 5. Only the last key is asked, so keys have to be in
        // order.
        if (!track.Keys.empty() && !track.Keys.back().empty()) end = std::max(end, track.Keys.back()[0]);
    }
    return end;
}

void TimelinePlayer::Play() {
    _run.clear();
    for (const TimelineTrack& track : _tracks) {
        Playing& playing = _run.emplace_back();
        for (const std::vector<float>& key : track.Keys)
            if (key.size() > 1) playing.keys.Set(key, FromName<Ease>(track.Ease));
        // These values hold until the next key instead of blending towards it.
        playing.steps = track.Field == "Active" || (!track.Parameter.empty() && track.Ease.empty());
        if (!track.Field.empty())
            playing.field = BoundField(track.Object ? *track.Object : Object(), {"", track.Field, {}});
    }
    _time = 0;
    _playing = true, _paused = false;
    // Shows the values at 0 right away; what begins at 0 goes off in the next Animate.
    Show();
}

void TimelinePlayer::Pause() {
    if (!IsPlaying()) return;
    _paused = true;
    EachSound(&AudioSource::Pause);
}
void TimelinePlayer::Resume() {
    if (!_playing || !_paused) return;
    _paused = false;
    EachSound(&AudioSource::Resume);
}
void TimelinePlayer::EachSound(void (AudioSource::*call)()) {
    for (const TimelineTrack& track : _tracks)
        if (auto* source = track.Sound ? (track.Object ? *track.Object : Object()).Get<AudioSource>() : nullptr)
            (source->*call)();
}

void TimelinePlayer::SetTime(float seconds) {
    if (!_playing) return;
    _time = std::clamp(seconds, 0.f, Duration());
    EachSound(&AudioSource::Stop);
    for (std::size_t i = 0; i < _tracks.size(); ++i) {
        const TimelineTrack& track = _tracks[i];
        // Marks what the jump has passed, so that Animate doesn't set it off late. Jumping back
        // doesn't unmark it; only Play starts afresh.
        if (track.Start <= _time) _run[i].done = true;
        SceneObject& object = track.Object ? *track.Object : Object();
        if (auto* animator = track.State.empty() || track.Start > _time ? nullptr : object.Get<Animator>()) {
            animator->Play(track.State);
            // The first call makes the state current, so that its length can be read. The second
            // sets how far it is: one second into a state of 4 is 0.25.
            animator->Play(track.State, 0, (_time - track.Start) / std::max(animator->State().Length, 1e-3f));
        }
    }
    Show();
}

void TimelinePlayer::Show() {
    for (std::size_t i = 0; i < _run.size(); ++i) {
        Playing& playing = _run[i];
        if (playing.keys.Empty()) continue;
        const Vector4 value = playing.steps ? playing.keys.Last(_time) : playing.keys.At(_time);
        playing.field.Write(value, playing.keys.Size());
        const TimelineTrack& track = _tracks[i];
        if (track.Parameter.empty()) continue;
        SceneObject& object = track.Object ? *track.Object : Object();
        if (auto* animator = object.Get<Animator>()) animator->Set(track.Parameter, value.x);
    }
}

void TimelinePlayer::Animate(float seconds) {
    if (!IsPlaying()) return;
    const float end = Duration();
    // Stops exactly at the end, so that the last values are shown.
    _time = std::min(_time + seconds, end);
    Show();

    // What begins now, in order. It may jump, stop or destroy the player.
    const Ref<TimelinePlayer> alive = this;
    for (std::size_t i = 0; alive && i < _run.size() && _tracks[i].Start <= _time; ++i) {
        // Marked before anything goes off, so that a call which comes back here doesn't start it
        // twice.
        if (std::exchange(_run[i].done, true)) continue;
        // A copy, since a call may replace the tracks while this one is in use.
        const TimelineTrack track = _tracks[i];
        SceneObject& object = track.Object ? *track.Object : Object();
        if (auto* animator = object.Get<Animator>()) {
            if (!track.State.empty()) animator->Play(track.State);
            if (!track.Trigger.empty()) animator->Fire(track.Trigger);
        }
        if (auto* source = track.Sound ? object.Get<AudioSource>() : nullptr) source->PlayOnce(track.Sound);
        if (!track.Calls.empty()) Guarded("a timeline's call", [&] { object.Call(track.Calls, track.With); });
    }
    // A call may have jumped back or started anew, and then this isn't the end.
    if (!alive || !IsPlaying() || _time < end) return;
    // Cleared before Finished fires, so that a listener may call Play again.
    _playing = false;
    Finished.Fire();
}

void TimelinePlayer::OnEnable() {
    Animated::OnEnable();
    // Enabling doesn't restart a timeline that is still under way, but one that has finished plays
    // again.
    if (_playAtStart && !_playing) Play();
}

void TimelinePlayer::Describe(Fields& fields) {
    fields.Field("Tracks", _tracks);
    fields.Field("PlayAtStart", _playAtStart);
    // Reading fills _tracks directly, so they go through SetTracks to be sorted.
    if (fields.Reading()) SetTracks(std::move(_tracks));
}

}  // namespace engine

COMPONENT(engine::TimelinePlayer)
