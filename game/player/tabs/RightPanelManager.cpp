#include "game/player/tabs/RightPanelManager.h"

#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/player/tabs/MainWindows.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/RubricsState.h"
#include "game/ui/widgets/RedMarkerView.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

ui::UIRightPanelTabButton* RightPanelView::Find(const std::string& uid) const {
    for (const auto& button : _buttons)
        if (button->Uid() == uid) return button.Get();
    engine::LogError("\"RightPanel\" has no button \"" + uid + "\"");
    return nullptr;
}

void RightPanelView::Listen(const std::string& uid, engine::Callback<> action) {
    auto* button = Find(uid);
    if (!button) return;
    _listened.insert(uid);
    button->Unlisten();
    button->Listen(std::move(action));
    // A window's own tabs come once it is shown.
    if (_row && Object().Active() && std::ranges::count(_row->Buttons, uid)) button->Enable(true);
}
void RightPanelView::Unlisten(const std::string& uid) {
    _listened.erase(uid);
    if (auto* button = Find(uid)) button->Unlisten();
}

void RightPanelView::ShowNow(const std::string& root, bool isOpened) {
    _row = isOpened ? engine::FindBy(_buttonsForParents, &RightPanelButtons::Parent, root) : nullptr;
    Object().SetActive(_row);
    if (!_row) return;
    ShowButtons(*_row);
    GetTransform().SetLastSibling();
}

void RightPanelView::ShowButtons(const RightPanelButtons& row) {
    for (const auto& button : _buttons) {
        const bool isShown =
            _listened.contains(button->Uid()) && std::count(row.Buttons.begin(), row.Buttons.end(), button->Uid());
        button->Enable(isShown);
        button->Set(isShown && button->Uid() == row.Selected);
    }
}

void RightPanelView::RefreshButtons(const std::string& selected) {
    for (const auto& button : _buttons) button->TrySet(button->Uid() == selected);
}
void RightPanelView::SetMarkers(int shop, int mail) { _shopMarker->Set(shop), _mailMarker->Set(mail); }

RightPanelManager::RightPanelManager(RightPanelView* view, RightPanelManagerNeeds needs)
    : RightPanelManagerNeeds(needs), _view(view) {
    if (!_view) return;
    _rootWindowOpened.Listen(this, [this](const std::string& root, bool isOpened) {
        SetWays();
        _view->ShowNow(root, isOpened);
        SetMarkers();
    });
    _windowOpened.Listen(this, [this](const std::string&, bool) {
        if (!_view) return;
        // A popup covers them: a press there would close what waits for an answer.
        if (dynamic_cast<ui::IRootWindow*>(_windowsController.CurrentWindow())) _view->GetTransform().SetLastSibling();
        SetMarkers();
    });
    _rubricsState.AttentionRequired.Listen(this, &RightPanelManager::SetMarkers);
}

void RightPanelManager::SetWays() {
    for (const std::string uid : {"Shop", "Mail", "Craft", "Backpack", "Quest1", "Quest2", "Quest3", "Perks"})
        if (_windows.Offers(uid))
            _view->Listen(uid, {this, [this, uid] { _windowsController.CloseAllWindows(), _windows.Open(uid); }});
        else
            _view->Unlisten(uid);
}
void RightPanelManager::Listen(const std::string& uid, engine::Callback<> action) {
    if (_view) _view->Listen(uid, {this, [this, uid, action = std::move(action)] { ActivateButton(uid), action(); }});
}
void RightPanelManager::Unlisten(const std::string& uid) {
    if (_view) _view->Unlisten(uid);
}
void RightPanelManager::ActivateButton(const std::string& uid) {
    if (_view) _view->RefreshButtons(uid);
}
void RightPanelManager::SetMarkers() {
    if (_view) _view->SetMarkers(_rubricsState.AttentionRequiredAmount(), _mailManager.CountOnlyNotShowed());
}

class RightPanelInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<MainWindows>();
        Bind<RightPanelManager>().AtStart();
        BindInterfaceWindow<RightPanelView>("RightPanel");
    }
};

}  // namespace player

COMPONENT(player::RightPanelView)
SERVICE(player::RightPanelManager)
INSTALLER_OF("Game", player::RightPanelInstaller)
