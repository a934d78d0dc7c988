#include "game/craft/stamina/StaminaPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/stamina/CraftStaminaUpWindowManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace craft {

void StaminaPanelView::Listen(engine::Callback<> click) { _mainButton->Listen(std::move(click)); }
void StaminaPanelView::Unlisten() { _mainButton->Unlisten(); }
void StaminaPanelView::Set(int current, int max) { _staminaText->SetText(engine::Format("{0}/{1}", current, max)); }

void StaminaPanelManager::Detach() {
    if (_view->StaminaUpView->Object().Active()) {
        _upWindow.SetView(_view->StaminaUpView.Get());  // the dashboard may have lent its own since
        _upWindow.Show(false);
    }
    PanelManager::Detach();
}
void StaminaPanelManager::Listen() {
    _stamina.ListenChangeStamina({this, &StaminaPanelManager::OnChange});
    OnChange(_stamina.Get());
    _view->Listen({this, &StaminaPanelManager::OnClick});
}
void StaminaPanelManager::Unlisten() {
    PanelManager::Unlisten();
    _stamina.UnListenChangeStamina({this, &StaminaPanelManager::OnChange});
}
void StaminaPanelManager::OnClick() {
    _upWindow.SetView(_view->StaminaUpView.Get());
    _upWindow.Show(true);
}

}  // namespace craft

SERVICE(craft::StaminaPanelManager)
COMPONENT(craft::StaminaPanelView)
