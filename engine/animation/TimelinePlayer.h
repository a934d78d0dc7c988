#pragma once
// Plays a cutscene that the scene's text tells: objects, cameras, animators, sounds and calls by time. Game time.
//
//     { "type": "TimelinePlayer", "Tracks": [
//         { "Object": "/Raft", "Field": "At", "Keys": [[0, 0, 12, 0], [6, 0, 0, 0]], "Ease": "OutCubic" },
//         { "Object": "Camera", "Field": "Active", "Keys": [[0, 1], [8, 0]] },
//         { "Object": "Monster", "State": "Burrow", "Start": 4, "Seconds": 1.5 },
//         { "Object": "Voices", "Sound": "Monster/Roar", "Start": 2.5 },
//         { "Calls": "OnFadeFromDark", "Start": 0 }, { "Calls": "OnEnd", "Start": 8 } ] }

#include "engine/animation/Animation.h"
#include "engine/audio/AudioClip.h"
#include "engine/core/Signal.h"
#include "engine/scene/References.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class AudioSource;

// Moves a field by its keys, or does one thing when `Start` comes.
struct TimelineTrack {
    Ref<SceneObject> Object;               // none: the TimelinePlayer's own
    std::string Field;                     // its "Active", "At", "Turn", "Scale", or any of its components'
    std::string Parameter;                 // or one of its animator's
    std::vector<std::vector<float>> Keys;  // a time, then the value
    std::string Ease;                      // between keys; without one fields move smoothly, parameters jump

    float Start = 0, Seconds = 0;
    std::string State, Trigger;        // of its animator
    std::shared_ptr<AudioClip> Sound;  // on its source
    std::string Calls, With;           // a named operation on it

    FIELDS(Object, Field, Parameter, Keys, Ease, Start, Seconds, State, Trigger, Sound, Calls, With)
};

class TimelinePlayer : public Animated {
public:
    TimelinePlayer();
    ~TimelinePlayer() override;

    const std::vector<TimelineTrack>& Tracks() const { return _tracks; }
    void SetTracks(std::vector<TimelineTrack> tracks);

    void Play();  // from 0
    void Pause();
    void Resume();
    bool IsPlaying() const { return _playing && !_paused; }

    // A jump shows the pose of its time, skips the calls in between and ends what is heard; a call comes once for each
    // Play. Harmless while nothing plays.
    float Time() const { return _time; }
    void SetTime(float seconds);
    float Duration() const;  // the latest end of any track

    Signal<> Finished;  // once for each Play, whatever the tracks call

    void Describe(Fields& fields);  // "Tracks", "PlayAtStart"

private:
    struct Playing;
    void OnEnable() override;
    void Animate(float seconds) override;
    void Show();
    void EachSound(void (AudioSource::*call)());

    std::vector<TimelineTrack> _tracks;
    std::vector<Playing> _run;  // one for each track
    float _time = 0;
    bool _playing = false, _paused = false, _playAtStart = false;
};

}  // namespace engine
