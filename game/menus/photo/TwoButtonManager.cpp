#include "game/menus/photo/TwoButtonManager.h"

#include "engine/animation/Animator.h"
#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"

namespace menus {

void TwoButtonView::Listen(engine::Callback<> onShare, engine::Callback<> onSave, engine::Callback<> onClose) {
    _share->Listen(std::move(onShare));
    _save->Listen(std::move(onSave));
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void TwoButtonView::Unlisten() {
    for (auto* button : {&_share, &_save, &_close}) (*button)->Unlisten();
}
void TwoButtonView::SetImage(std::shared_ptr<engine::Sprite> picture) { _picture->SetSprite(std::move(picture)); }
void TwoButtonView::ShowHint() { _hint->Fire("Show"); }

void TwoButtonManager::Open(Data data) {
    _data = std::move(data);
    _view->SetImage(_data.Sprite);
}
void TwoButtonManager::Listen() {
    _view->Listen(_data.OnShare, {this, &TwoButtonManager::OnSave}, {this, [this] { CloseSelf(); }});
}
void TwoButtonManager::OnSave() {
    if (_data.OnSave()) _view->ShowHint();
}

}  // namespace menus

TRAIT(menus::TwoButtonManager, ui::RequiredPauseSettings())
COMPONENT(menus::TwoButtonView)
SERVICE(menus::TwoButtonManager)
