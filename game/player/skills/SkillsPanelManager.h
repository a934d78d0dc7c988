#pragma once
// The root window of skills: the tree, and beside it the one that is selected.

#include "game/ui/windows/WindowManager.h"

namespace app {
struct OpenWindow;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace player {

class SkillBuyWindowManager;
class SkillsWindowManager;

class SkillsPanelView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _second)
    void Listen(const engine::Callback<>& close);
    void Unlisten() override;
    engine::Transform& Main() const { return *_main; }
    engine::Transform& Second() const { return *_second; }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Transform> _main, _second;
};

struct SkillsPanelManagerNeeds {
    using FromContainer = void;
    SkillsWindowManager& _skillsWindowManager;
    SkillBuyWindowManager& _skillBuyWindowManager;
    app::OpenWindow& _openWindow;
};

class SkillsPanelManager final : public engine::Extends<ui::WindowManager<SkillsPanelView>, ui::IRootWindow>,
                                 SkillsPanelManagerNeeds {
public:
    SkillsPanelManager(SkillsPanelView* view, SkillsPanelManagerNeeds needs)
        : Extends(view), SkillsPanelManagerNeeds(needs) {}
    void Listen() override;
    void Unlisten() override;
    void Hide(engine::Callback<> onComplete) override;
};

}  // namespace player
