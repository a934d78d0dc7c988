#pragma once
// The prologue: blocks that follow each other, each until a tap on it or its own end.

#include "game/app/startup/StoryWindowManager.h"

#include <vector>

namespace engine {
class Animator;
class Clock;
}  // namespace engine
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace app {

class PrologueBlock final : public engine::Component {
public:
    void Inject(engine::Clock& clock) { _clock = &clock; }
    FIELDS(_skipButton, _arrow, _beforeSkipTime, _showTimeBeforeAutomaticSkip)
    void Show(engine::Callback<> onSkip);
    void SkipAllow(bool allow);
    void OnSkip();

private:
    void Update() override;
    bool IsOver(double& timer, float seconds) const;  // true once, then the timer is off

    engine::Clock* _clock = nullptr;
    engine::Ref<ui::UISimpleButton> _skipButton;
    engine::Ref<engine::SceneObject> _arrow;
    float _beforeSkipTime = 4, _showTimeBeforeAutomaticSkip = 8;  // seconds
    double _skipTimeShow = -1, _allowSkipTimeShow2 = -1;          // when each timer was started; below 0: it is off
    engine::Callback<> _onSkip;
};

class PrologueWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _animator, _blocks)
    void Choose(const std::string&) {}  // there is only one prologue
    void Listen(engine::Callback<> onEnd) { _onEnd = std::move(onEnd); }
    void Unlisten() override { _onEnd = {}; }
    void Begin();

private:
    void Start() override { Begin(); }
    void OnEndShowBlock();
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<PrologueBlock>> _blocks;
    engine::Callback<> _onEnd;
    std::size_t _index = 0;
};

class PrologueWindowManager final : public StoryWindowManager<PrologueWindowView> {
public:
    using StoryWindowManager::StoryWindowManager;
};

}  // namespace app
