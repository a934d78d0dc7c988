/*
 * Runs two popups about a status storage that share one view: one leads to the storage in the
 * backpack window, the other to crafting one. Open keeps the uid and writes the texts; the ok
 * button then closes the popup and calls Go, where each manager opens its own window. Open has to
 * come first, because Go works with the uid it kept.
 */
#include "game/stations/dormant/StatusStoragePopups.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

namespace craft {
// Used here only to name the window to open, so a declaration is enough.
class CraftMainWindowManager;
}
namespace items {
class BackpackManager;
}

namespace stations {

void UIGoToStatusStoragePopup::Listen(engine::Callback<> onOk, engine::Callback<> onClose) {
    // The close callback is copied for the button and moved only into the last call, which still
    // needs it.
    _okButton->Listen(std::move(onOk)), _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void UIGoToStatusStoragePopup::Unlisten() { _okButton->Unlisten(), _closeButton->Unlisten(); }
void UIGoToStatusStoragePopup::Refresh(const std::string& header, const std::string& description,
                                       const std::string& button) {
    _header->SetText(header), _descr->SetText(description), _buttonText->SetText(button);
}

void AStatusStoragePopupManager::Listen() {
    // Ok and close differ: close only shuts the popup, while ok also steps back and then calls the
    // derived Go. Go comes last, so that the step back does not fall on the window it opens.
    _view->Listen({this,
                   [this] {
                       CloseSelf(), _onBack.Fire();  // and the window below it
                       Go();
                   }},
                  {this, [this] { CloseSelf(); }});
}

GoToStatusStoragePopupManager::GoToStatusStoragePopupManager(UIGoToStatusStoragePopup* view, ui::OnBack& onBack,
                                                             framework::LocalizationManager& localization,
                                                             ui::WindowsController& windows,
                                                             StationManager& stationManager)
    : AStatusStoragePopupManager(view, onBack, localization),
      _backpack(windows.Window<items::BackpackManager, std::string>()),
      _stationManager(stationManager) {}
void GoToStatusStoragePopupManager::Open(std::string uid) {
    // Kept for Go, which runs only when the button is pressed. The parameter is moved from, so the
    // lines below read the member.
    _uid = std::move(uid);
    // The uid is part of the keys: "Box" would take its header from "Popups.FullBox", its
    // description from "Popups.Box", and the button's text from its own name.
    _view->Refresh(engine::Upper(_localization.Get("Popups.Full" + _uid, "Header")),
                   _localization.Get("Popups." + _uid, "Description"), _localization.Get(_uid, "Name"));
}
void GoToStatusStoragePopupManager::Go() {
    // The storage is set before the window opens, so the backpack can find it when it is shown.
    _stationManager.SetStatusStorage(_uid);
    _backpack.Fire("StatusStorage");
}

BuildStatusStoragePopupManager::BuildStatusStoragePopupManager(UIGoToStatusStoragePopup* view, ui::OnBack& onBack,
                                                               framework::LocalizationManager& localization,
                                                               ui::WindowsController& windows)
    : AStatusStoragePopupManager(view, onBack, localization),
      _crafting(windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>()) {}
void BuildStatusStoragePopupManager::Open(std::string uid) {
    _uid = std::move(uid);
    // Here both keys carry "No", so "Box" reads from "Popups.NoBox", while the button's text is
    // the same for every uid.
    _view->Refresh(engine::Upper(_localization.Get("Popups.No" + _uid, "Header")),
                   _localization.Get("Popups.No" + _uid, "Description"),
                   _localization.Get("NoBoatWindow", "ButtonBuild"));
}
// Opens crafting on the "Decorative" tab with the kept uid as the recipe, so uid and recipe must
// have the same name.
void BuildStatusStoragePopupManager::Go() { _crafting.Fire({.TabSwitch = "Decorative", .Recipe = _uid}); }

}  // namespace stations

COMPONENT(stations::UIGoToStatusStoragePopup)
SERVICE(stations::GoToStatusStoragePopupManager)
SERVICE(stations::BuildStatusStoragePopupManager)
