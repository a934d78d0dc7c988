#include "game/ui/popups/YesNoPopup.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {
namespace {

void SetGreen(const engine::Ref<UISimpleButton>& button, bool green) {
    UISupport::SetSprite(button->Get<engine::Image>(), green ? "GreenButton" : "GrayInactive2");
}

}  // namespace

void YesNoPopup::Listen(engine::Callback<> onYes, engine::Callback<> onNo) {
    _closeButton->Listen(onNo);
    _noButton->Listen(onNo);
    _yesButton->Listen(std::move(onYes));
    ListenClose(std::move(onNo));
}
void YesNoPopup::Unlisten() {
    for (auto* button : {&_closeButton, &_noButton, &_yesButton}) (*button)->Unlisten();
}
void YesNoPopup::Refresh(const std::string& description, const std::string& header) {
    _descr->SetText(description);
    _header->SetText(engine::Upper(header));
}
void YesNoPopup::SetGrayButtons(bool isGrayIcons) { SetGreen(_yesButton, !isGrayIcons); }
void YesNoPopup::SetNoGreen(bool isGreen) { SetGreen(_noButton, isGreen); }

YesNoPopupManager::YesNoPopupManager(YesNoPopup* view, framework::LocalizationManager& localization)
    : Extends(view), _localization(localization) {}

void YesNoPopupManager::Open(Data data) {
    _data = std::move(data);
    const std::string domain = "Popups." + _data.Uid;
    std::string header = _localization.Get(domain, "Header");
    if (header == framework::LocalizationManager::NO_TRANSLATE || header == framework::LocalizationManager::EXEPTION)
        header = _localization.Get("Popups.Alert.Attention");
    _view->Refresh(_localization.Get(domain, "Description"), header);
    _view->SetGrayButtons(_data.GrayIcons);
    _view->SetNoGreen(false);  // another question may have left it so
}

void YesNoPopupManager::Listen() { _view->Listen({this, &YesNoPopupManager::OnYes}, {this, &YesNoPopupManager::OnNo}); }

void YesNoPopupManager::OnYes() {
    const Data data = _data;  // the answer may open this popup again
    if (!data.YesAfter) data.OnYes();
    CloseSelf();
    if (data.YesAfter) data.OnYes();
}

void YesNoPopupManager::OnNo() {
    const Data data = _data;
    CloseSelf();
    data.OnNo();
}

}  // namespace ui

COMPONENT(ui::YesNoPopup)
SERVICE(ui::YesNoPopupManager)
TRAIT(ui::YesNoPopupManager, ui::RequiredPauseSettings())
