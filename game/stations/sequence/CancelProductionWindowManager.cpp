#include "game/stations/sequence/CancelProductionWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

void CancelProductionWindowView::Listen(engine::Callback<> onOk, engine::Callback<> onCancel) {
    _ok->Listen(std::move(onOk));
    _cancel->Listen(onCancel), _close->Listen(onCancel);
    ListenClose(std::move(onCancel));
}
void CancelProductionWindowView::Unlisten() { _ok->Unlisten(), _cancel->Unlisten(), _close->Unlisten(); }
void CancelProductionWindowView::SetIcon(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }

void CancelProductionWindowManager::Open(CancelProductionWindowValue value) {
    _value = std::move(value);
    _view->SetIcon(_value.Icon);
}
void CancelProductionWindowManager::Listen() {
    _view->Listen({this, &CancelProductionWindowManager::OnOk}, {this, &CancelProductionWindowManager::OnCancel});
}
void CancelProductionWindowManager::OnOk() {
    CloseSelf();
    _value.OnOk();
}
void CancelProductionWindowManager::OnCancel() { CloseSelf(); }

}  // namespace stations

COMPONENT(stations::CancelProductionWindowView)
SERVICE(stations::CancelProductionWindowManager)
