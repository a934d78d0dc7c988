#include "game/menus/exit/ExitFromGameManager.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/app/save/PlayerManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace menus {

class SurvivalPauseManager;

void UIExitFromGameView::Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk) {
    UIPopupWindow2Buttons::Listen(std::move(onClose), std::move(onCancel), std::move(onOk));
    GetTransform().SetLastSibling();
}

void UIExitFromGameView::ListenSettings(engine::Callback<> onSettings) {
    _settings->Object().SetActive(true);
    _settings->Listen(std::move(onSettings));
}

void ExitFromGameManagerForMap::Listen() {
    const engine::Callback<> close(this, &ExitFromGameManagerForMap::OnClose);
    _view->Listen(close, close, {this, [this] { OnOk(); }});
}
void ExitFromGameManagerForMap::OnClose() { CloseSelf(); }
void ExitFromGameManagerForMap::OnOk() {
    CloseSelf();
    _app.Quit();
}

void ExitFromGameManager::Listen() {
    ExitFromGameManagerForMap::Listen();
    _view->ListenSettings({this, [this] {
                               OnClose();
                               _windows.Window<SurvivalPauseManager>().Fire();
                           }});
}
void ExitFromGameManager::OnOk() {
    _playerManager.Save();
    ExitFromGameManagerForMap::OnOk();
}

}  // namespace menus

COMPONENT(menus::UIExitFromGameView)
SERVICE(menus::ExitFromGameManager)
SERVICE(menus::ExitFromGameManagerForMap)
TRAIT(menus::ExitFromGameManager, ui::RequiredPauseSettings())
