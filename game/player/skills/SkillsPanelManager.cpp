#include "game/player/skills/SkillsPanelManager.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/player/skills/SkillBuyWindowManager.h"
#include "game/player/skills/SkillsWindowManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"

namespace player {

void SkillsPanelView::Listen(const engine::Callback<>& close) {
    _close->Listen(close);
    ListenClose(close);
}
void SkillsPanelView::Unlisten() { _close->Unlisten(); }

void SkillsPanelManager::Listen() {
    _skillsWindowManager.Attach(_view->Main());
    _skillBuyWindowManager.Attach(_view->Second());
    _openWindow.Fire("Shop", true);
    _view->Listen({this, [this] { CloseSelf(); }});
}
void SkillsPanelManager::Unlisten() {
    _openWindow.Fire("Shop", false);
    Extends::Unlisten();
}
void SkillsPanelManager::Hide(engine::Callback<> onComplete) {  // under a popup both stay to be seen
    _skillsWindowManager.Detach();
    _skillBuyWindowManager.Detach();
    Extends::Hide(std::move(onComplete));
}

}  // namespace player

TRAIT(player::SkillsPanelManager, ui::RequiredPauseSettings())
COMPONENT(player::SkillsPanelView)
SERVICE(player::SkillsPanelManager)
