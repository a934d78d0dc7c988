#include "game/menus/name/ChangeNamePopupManager.h"

#include "engine/container/Service.h"
#include "engine/gui/TextInput.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/framework/utilities/D.h"
#include "game/menus/name/PlayerName.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {

void ChangeNamePopup::Listen(engine::Callback<const std::string&> onAccept, const engine::Callback<>& onClose) {
    _close->Listen(onClose);
    _cancel->Listen(onClose);
    ListenClose(onClose);
    _accept->Listen({this, [this, onAccept = std::move(onAccept)] { onAccept(_inputField->GetText()); }});
    _writing += _inputField->Changed.Listen(this, &ChangeNamePopup::OnChanged);
    _writing += _inputField->Ended.Listen(this, &ChangeNamePopup::OnEnded);
    _writing += _inputField->Entered.Listen(this, [this] { _accept->ForcedClick(); });
    _inputField->Focus();
}
void ChangeNamePopup::Unlisten() {
    for (auto* button : {&_close, &_cancel, &_accept}) (*button)->Unlisten();
    _writing.Clear();
}

void ChangeNamePopup::SetName(const std::string& name) {
    _inputField->SetLimit(LongestName);
    _prevNick = name == app::PlayerJson().Name ? "" : name;  // he needn't delete the name that all begin with
    _mainPrevNick = name;
    _inputField->SetText(_prevNick);
}
void ChangeNamePopup::OnChanged(const std::string& text) {
    if (text.empty() || IsName(text))
        _prevNick = text;
    else
        _inputField->SetText(_prevNick);
}
void ChangeNamePopup::OnEnded(const std::string& text) {
    if (text.empty()) _inputField->SetText(_mainPrevNick);
}

void ChangeNamePopupManager::Show() {
    if (const app::PlayerJson* player = _playerManager.GetPlayerJson()) _view->SetName(player->Name);
    WindowManager::Show();
}
void ChangeNamePopupManager::Listen() {
    _view->Listen({this, &ChangeNamePopupManager::OnAccept}, {this, &ChangeNamePopupManager::OnClose});
}
void ChangeNamePopupManager::OnClose() { CloseSelf(); }

void ChangeNamePopupManager::OnAccept(const std::string& name) {
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return framework::D::ErrorFormat("[{0}] can't accept cause _player == null", "ChangeNamePopupManager");
    if (name.empty()) return;
    player->Name = name;
    OnClose();
}

}  // namespace menus

COMPONENT(menus::ChangeNamePopup)
SERVICE(menus::ChangeNamePopupManager)
