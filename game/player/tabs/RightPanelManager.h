#pragma once
// The tabs on the right of every root window: they lead to the others.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <set>
#include <string>
#include <vector>

namespace shop {
class MailManager;
class RubricsState;
}  // namespace shop
namespace ui {
class RedMarkerView;
class UIRightPanelTabButton;
class WindowsController;
struct RootWindowOpened;
struct WindowOpened;
}  // namespace ui

namespace player {

class MainWindows;

struct RightPanelButtons {
    std::string Parent;                // a root window's manager
    std::vector<std::string> Buttons;  // that it shows
    std::string Selected;              // its own
    FIELDS(Parent, Buttons, Selected)
};

class RightPanelView final : public engine::Component {
public:
    FIELDS(_buttons, _buttonsForParents, _shopMarker, _mailMarker)
    void ShowNow(const std::string& root, bool isOpened);
    void Listen(const std::string& uid, engine::Callback<> action);  // a tab that leads nowhere is never shown
    void Unlisten(const std::string& uid);
    void RefreshButtons(const std::string& selected);
    void SetMarkers(int shop, int mail);

private:
    void ShowButtons(const RightPanelButtons& row);
    ui::UIRightPanelTabButton* Find(const std::string& uid) const;
    std::vector<engine::Ref<ui::UIRightPanelTabButton>> _buttons;
    std::vector<RightPanelButtons> _buttonsForParents;
    engine::Ref<ui::RedMarkerView> _shopMarker, _mailMarker;
    std::set<std::string> _listened;
    const RightPanelButtons* _row = nullptr;  // of the open window
};

struct RightPanelManagerNeeds {
    using FromContainer = void;
    ui::RootWindowOpened& _rootWindowOpened;
    ui::WindowOpened& _windowOpened;
    ui::WindowsController& _windowsController;
    MainWindows& _windows;
    shop::RubricsState& _rubricsState;
    shop::MailManager& _mailManager;
};

class RightPanelManager final : public engine::Implements<>, RightPanelManagerNeeds {
public:
    RightPanelManager(RightPanelView* view, RightPanelManagerNeeds needs);
    void Listen(const std::string& uid, engine::Callback<> action);  // a window's own tabs; a tap selects them
    void Unlisten(const std::string& uid);
    void ActivateButton(const std::string& uid);
    void SetMarkers();

private:
    void SetWays();  // to the other root windows that are open to him
    const engine::Ref<RightPanelView> _view;
};

}  // namespace player
