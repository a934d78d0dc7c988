#pragma once
// Plays a cutscene that the scene's text tells: objects, cameras, animators, sounds and markers by time. Game time.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

namespace engine {

class TimelinePlayer : public Component {
public:
    void Play();  // from 0
    void Pause();
    void Resume();
    bool IsPlaying() const { return _playing; }

    // A jump shows the pose of its time and skips the markers in between. Harmless while nothing plays.
    float Time() const { return _time; }
    void SetTime(float seconds);
    float Duration() const;  // the latest end of any track

    Signal<> Finished;  // once for each Play, with or without an end marker

    void Describe(Fields& fields);  // "Tracks", "PlayAtStart"

private:
    float _time = 0;
    bool _playing = false;
};

}  // namespace engine
