#pragma once
#include "game/ui/windows/WindowManager.h"

namespace building::replace {
struct Reset;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class EndTutorWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _okButton)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _closeButton, _okButton;
};

// Tells a new player that his first steps are done. Nobody opens it yet.
class EndTutorWindowManager final : public engine::Extends<ui::WindowManager<EndTutorWindow>, ui::IPopUp> {
public:
    EndTutorWindowManager(EndTutorWindow* view, building::replace::Reset& resetReplace)
        : Extends(view), _resetReplace(resetReplace) {}
    void Show() override;
    void Listen() override;

private:
    building::replace::Reset& _resetReplace;
};

}  // namespace menus
