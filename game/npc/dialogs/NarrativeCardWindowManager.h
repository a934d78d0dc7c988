#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace framework {
class TextLocalization;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace npc {

struct NarrativeCardOpenValue {
    std::string ChapterLocalization, ChapterNameLocalization;
    engine::Callback<> OnComplete;
};

class NarrativeCardWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _chapterLocalization, _chapterNameLocalization, _skip)
    OPERATIONS(OnHideComplete)
    void Set(const std::string& chapter, const std::string& chapterName);
    void Listen(engine::Callback<> onEnd);
    void Unlisten() override;
    void OnHideComplete() { _onAnimationEnd(); }  // its animation has played to the end

private:
    engine::Ref<framework::TextLocalization> _chapterLocalization, _chapterNameLocalization;
    engine::Ref<ui::UISimpleButton> _skip;
    engine::Callback<> _onAnimationEnd;
};

// The card that opens a chapter. Its completion runs once, however it goes.
class NarrativeCardWindowManager final
    : public engine::Extends<ui::WindowManager<NarrativeCardWindow>, ui::IOpen<NarrativeCardOpenValue>> {
public:
    NarrativeCardWindowManager(NarrativeCardWindow* view, ui::WindowsController& windows)
        : Extends(view), _windows(windows) {}
    void Open(NarrativeCardOpenValue value) override;
    void Listen() override;

private:
    ui::WindowsController& _windows;
};

}  // namespace npc
