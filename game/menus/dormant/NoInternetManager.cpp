#include "game/menus/dormant/NoInternetManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

#include <utility>

namespace menus {

void NoInternetView::SelectDescription(int index) {
    if (index < 0 || index >= static_cast<int>(_descriptions.size()))
        return engine::LogError(
            engine::Format("[Unity] [Zarrow] Попытались выбрать некорректное описание в NoInternetView - {0}", index));
    for (int i = 0; i < static_cast<int>(_descriptions.size()); ++i) _descriptions[i]->SetActive(i == index);
}

void NoInternetManager::Open(Data data) {
    _data = std::move(data);
    _view->SelectDescription(_data.TextIndex);
    _startOpenTime = _clock.Real();
}
void NoInternetManager::Listen() {
    const engine::Callback<> close(this, &NoInternetManager::Close);
    _view->Listen(close, close);
}
void NoInternetManager::Tick() {  // not while another window covers it
    if (_startOpenTime != 0 && _clock.Real() > _startOpenTime + OPEN_TIME && _windows.CurrentWindow() == this) Close();
}
void NoInternetManager::Close() {
    _startOpenTime = 0;
    CloseWindow();
    std::exchange(_data.OnClose, {})();
}
void NoInternetManager::CloseWindow() { _windows.Close<NoInternetManager>(); }
void SplashNoInternetManager::CloseWindow() { _windows.Close<SplashNoInternetManager>(); }

}  // namespace menus

COMPONENT(menus::NoInternetView)
SERVICE(menus::NoInternetManager)
SERVICE(menus::SplashNoInternetManager)
