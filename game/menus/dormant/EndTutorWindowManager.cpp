#include "game/menus/dormant/EndTutorWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {

void EndTutorWindow::Listen(engine::Callback<> onClose) {
    _closeButton->Listen(onClose);
    _okButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void EndTutorWindow::Unlisten() {
    _closeButton->Unlisten();
    _okButton->Unlisten();
}

void EndTutorWindowManager::Show() {
    _resetReplace.Fire();
    WindowManager::Show();
}
void EndTutorWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

}  // namespace menus

COMPONENT(menus::EndTutorWindow)
SERVICE(menus::EndTutorWindowManager)
