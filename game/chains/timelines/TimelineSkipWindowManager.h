#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ui {
class UISimpleButton;
}

namespace chains {

struct TimelineEnd;

struct TimelineSkipValue {
    std::string Uid;
    engine::Callback<> OnSkip;
};

// The window over a cutscene. Nothing below it takes touches, and after a moment its button skips the cutscene.
class TimelineSkipWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _skipAllowDelay, _skipButton)
    void Show(engine::Callback<> listen) override;
    void Listen(engine::Callback<> skip);
    void Unlisten() override;
    bool CanSkip() const;
    void HideButton();

private:
    float _skipAllowDelay = 1;
    engine::Ref<ui::UISimpleButton> _skipButton;
    engine::Handle _allow;
};

class TimelineSkipWindowManager final
    : public engine::Extends<ui::WindowManager<TimelineSkipWindow>, ui::IOpen<TimelineSkipValue>> {
public:
    TimelineSkipWindowManager(TimelineSkipWindow* view, TimelineEnd& timelineEnd);
    void Open(TimelineSkipValue value) override { _value = std::move(value); }
    void Listen() override;

private:
    void OnSkip();
    void OnEnd(const std::string& uid);
    TimelineSkipValue _value;  // empty when there is nothing to skip any more
};

}  // namespace chains
