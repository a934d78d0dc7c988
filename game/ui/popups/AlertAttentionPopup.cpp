/*
 * Shows a notice with a header, a line of attention and a description. The manager looks up the
 * texts by the id it is opened with and gives them to the view. The cross, the OK button and the
 * window's own way of closing all lead to one callback, which closes the popup.
 */
#include "game/ui/popups/AlertAttentionPopup.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {

void UIAlertAttentionPopup::Listen(engine::Callback<> onClose) {
    _closeButton->Listen(onClose);
    _okButton->Listen(onClose);
    // Comes last because it moves the callback away; the two buttons above need their copies
    // first.
    ListenClose(std::move(onClose));
}
void UIAlertAttentionPopup::Unlisten() {
    _closeButton->Unlisten();
    _okButton->Unlisten();
}
void UIAlertAttentionPopup::Refresh(const std::string& header, const std::string& attention,
                                    const std::string& description) {
    _header->SetText(header);
    _attention->SetText(attention);
    _descr->SetText(description);
}

AlertAttentionPopupManager::AlertAttentionPopupManager(UIAlertAttentionPopup* view,
                                                       framework::LocalizationManager& localization)
    : Extends(view), _localization(localization) {}

// Only the description depends on the id: "InventoryFull" reads
// "Popups.InventoryFull.Description". The header and the attention line are shared by all notices,
// and the header alone is put in capitals.
void AlertAttentionPopupManager::Open(std::string uid) {
    _view->Refresh(engine::Upper(_localization.Get("Popups.Alert.Header")), _localization.Get("Popups.Alert.Attention"),
                   _localization.Get("Popups." + uid + ".Description"));
}
void AlertAttentionPopupManager::Listen() { _view->Listen({this, &AlertAttentionPopupManager::OnClose}); }
void AlertAttentionPopupManager::OnClose() { CloseSelf(); }

}  // namespace ui

COMPONENT(ui::UIAlertAttentionPopup)
SERVICE(ui::AlertAttentionPopupManager)
