/*
 * Fills a popup with one button that tells how much disk space is needed. Open has to store the
 * data before Listen runs, because the description takes its key and its number from there. Both
 * callbacks of the view lead to the same OnClose.
 */
#include "game/app/startup/NotEnoughStorageSpaceWindowManager.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/popups/PopupWindows.h"

namespace app {

NotEnoughStorageSpaceWindowManager::NotEnoughStorageSpaceWindowManager(ui::UIPopupWindow1Button* view,
                                                                       framework::LocalizationManager& localization)
    : Extends(view), _localizationManager(localization) {}

void NotEnoughStorageSpaceWindowManager::Listen() {
    const engine::Callback<> close(this, &NotEnoughStorageSpaceWindowManager::OnClose);
    _view->Listen(close, close);
    _view->SetHeader(_localizationManager.Get("Popups.NotEnoughSpaceForBundles.Header"));
    _view->SetDescription(_localizationManager.GetText("Popups." + _data.Uid + ".Description", _data.NeedSpace));
}

}  // namespace app

SERVICE(app::NotEnoughStorageSpaceWindowManager)
