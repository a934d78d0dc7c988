#include "game/ui/windows/Panels.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/windows/OpenedSignals.h"

namespace ui {
namespace {

void Tell(WindowOpened* windowOpened, const engine::Component& view, bool opened) {
    if (windowOpened) windowOpened->Fire(engine::TypeOf(view).Name(), opened);
}

}  // namespace

void AbstractPanel::Attach(engine::Transform& parent) {
    GetTransform().SetParent(&parent, engine::Keep::Local);
    Object().SetActive(true);
    Tell(_windowOpened, *this, true);
}
void AbstractPanel::Detach() {
    Object().SetActive(false);
    Tell(_windowOpened, *this, false);
}

void AbstractPanelWindowPrefab::Show(engine::Callback<> listen) {
    Object().SetActive(true);
    Tell(_windowOpened, *this, true);
    listen();
}
void AbstractPanelWindowPrefab::Hide(engine::Callback<> onComplete) {
    Object().SetActive(false);
    Tell(_windowOpened, *this, false);
    onComplete();
}

}  // namespace ui

COMPONENT(ui::AbstractPanel)
COMPONENT(ui::AbstractPanelWindowPrefab)
