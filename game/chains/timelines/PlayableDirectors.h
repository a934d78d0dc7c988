#pragma once
// A cutscene as it stands in a place: a template with a TimelinePlayer, whose tracks call OnEnd and the fades.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class TimelinePlayer;
class Transform;
}  // namespace engine

namespace chains {

ENUM(EFade, None, FromLight, FromDark)
struct Fade {
    EFade Type = EFade::None;
    float Duration = 1;  // seconds
    FIELDS(Type, Duration)
};

class PlayableDirectorWithEvents final : public engine::Component {
public:
    FIELDS(_uid, _stage, _fadeFromLight, _fadeFromDark)
    OPERATIONS(OnEnd, OnFadeFromLight, OnFadeFromDark)
    const std::string& Uid() const { return _uid; }
    engine::Signal<> OnEndCommand;  // once for each Play
    engine::Signal<Fade> OnFadeCommand;

    void Play();
    void Pause();
    void Resume();
    void Stop();   // shows its last second, and then ends
    void Leave();  // takes what it shows away

    void OnEnd();
    void OnFadeFromLight() { OnFadeCommand.Fire(_fadeFromLight); }
    void OnFadeFromDark() { OnFadeCommand.Fire(_fadeFromDark); }

private:
    void Awake() override;
    engine::TimelinePlayer& Player() const;
    std::string _uid;
    engine::Ref<engine::SceneObject> _stage;  // what only the cutscene shows
    Fade _fadeFromLight{EFade::FromLight}, _fadeFromDark{EFade::FromDark};
    bool _isEndSended = false;
};

class PlayableDirectorContainerComponent final : public engine::Component {
public:
    FIELDS(_directors)
    const std::vector<engine::Ref<PlayableDirectorWithEvents>>& Directors() const { return _directors; }

private:
    std::vector<engine::Ref<PlayableDirectorWithEvents>> _directors;
};

// What lies about once the cutscene has been seen.
class PlayableDirectorEndState final : public engine::Component {
public:
    FIELDS(_enableOnEdn)
    void Set(bool isEnded);

private:
    std::vector<engine::Ref<engine::SceneObject>> _enableOnEdn;
};

// Where the player stands after the cutscene, and what he looks at.
class PlayableDirectorPlaceComponent final : public engine::Component {
public:
    FIELDS(_point, _lookPoint)
    engine::Transform* Point() const { return _point.Get(); }          // none leaves him where he is
    engine::Transform* LookPoint() const { return _lookPoint.Get(); }  // may be none

private:
    engine::Ref<engine::Transform> _point, _lookPoint;
};

}  // namespace chains
