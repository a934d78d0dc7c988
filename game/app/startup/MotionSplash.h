#pragma once
// A story told in slides that fade in, stay, and may be skipped once they are whole. A window holds several, each a
// sequence with a name.

#include "game/app/startup/StoryWindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Group;
}  // namespace engine
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace app {

class MotionSplash : public engine::Component {
public:
    FIELDS(_appearTime, _disappearTime, _showTime, _canvasGroup, _skipButton, _arrow, _switchObject)
    void Listen(engine::Callback<> onShowEnd);
    void Unlisten();
    void Appear();
    void Disappear(engine::Callback<> onEnd);
    virtual void Reset();

protected:
    virtual void OnEnd();

private:
    void AllowSkip(bool allow);
    void OnShowEnd();
    void StopShow();
    engine::SceneObject& SwitchObject() const;

    float _appearTime = 0.5f, _disappearTime = 0.5f, _showTime = 4;  // seconds
    engine::Ref<engine::Group> _canvasGroup;                         // without one it appears and goes at once
    engine::Ref<ui::UISimpleButton> _skipButton;
    engine::Ref<engine::SceneObject> _arrow, _switchObject;
    engine::Callback<> _onShowEnd, _onEnd;
    engine::Handle _showSequence;
};

class MotionSplashSequence : public engine::Component {
public:
    FIELDS(_uid, _splashes, _crossFade)
    const std::string& Uid() const { return _uid; }
    void Listen(engine::Callback<> onEnd);
    void Unlisten();
    void StartSequence();

protected:
    virtual void OnShowEnd();

private:
    MotionSplash* Current() const;
    void ShowNext();
    void End();

    std::string _uid;
    std::vector<engine::Ref<MotionSplash>> _splashes;
    bool _crossFade = false;
    engine::Callback<> _onEnd;
    std::size_t _next = 0;  // the slide after the one that shows
    bool _isStarted = false;
};

class MotionSplashSequenceWithAnimator final : public MotionSplashSequence {
public:
    FIELDS_AFTER(MotionSplashSequence, _animator, _switchTrigger)

private:
    void OnShowEnd() override;
    engine::Ref<engine::Animator> _animator;
    std::string _switchTrigger;
};

class MotionSplashWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _sequences)
    void Choose(const std::string& uid);
    void Listen(engine::Callback<> onEnd);
    void Unlisten() override;
    void Begin();

private:
    void Start() override { Begin(); }
    std::vector<engine::Ref<MotionSplashSequence>> _sequences;
    engine::Callback<> _onEnd;
    engine::Ref<MotionSplashSequence> _sequence;
};

class MotionSplashWindowManager final : public StoryWindowManager<MotionSplashWindow> {
public:
    using StoryWindowManager::StoryWindowManager;
};

}  // namespace app
