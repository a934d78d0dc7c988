#pragma once
#include "engine/core/OrderedMap.h"
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/WindowsController.h"

#include <functional>

namespace ui {

struct AlertsHide;
struct AlertsShow;
class Shading;
class UITabSwitchGroup;
class WindowsOpenSequencer;

// All that is shared by windows, on a few pages, and room for the HUD's panels.
class KitView final : public AbstractPanelWindowPrefab {
public:
    FIELDS_AFTER(AbstractPanelWindowPrefab, _panels, _tabs, _pages, _windows, _frame)
    void Attach(IPanel& panel) override { panel.Attach(*_panels); }
    void Detach(IPanel& panel) override { panel.Detach(); }
    void Listen(engine::Callback<const std::string&> open);  // tells the names of the buttons on the page of windows
    void Unlisten() override;
    void ShowPage(const std::string& name);

private:
    void Start() override {
        if (!_pages.empty()) ShowPage(_pages.front()->Name());
    }
    engine::Ref<engine::Transform> _panels;
    engine::Ref<UITabSwitchGroup> _tabs;
    std::vector<engine::Ref<engine::SceneObject>> _pages;
    engine::Ref<engine::SceneObject> _windows, _frame;
};

class KitWindowManager final : public engine::Extends<PanelWindowManager<IHud>> {
public:
    KitWindowManager(KitView* view, engine::All<IHud> panels, WindowsController& windows,
                     WindowsOpenSequencer& sequencer, AlertsShow& alertsShow, AlertsHide& alertsHide, Shading* shading);
    void Listen() override;

private:
    void Open(const std::string& name);
    engine::Ref<KitView> _view;
    engine::OrderedMap<std::string, std::function<void()>> _openings;
};

}  // namespace ui
