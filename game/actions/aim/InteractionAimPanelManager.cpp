#include "game/actions/aim/InteractionAimPanelManager.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/InteractionAimStateView.h"
#include "game/app/statistics/StatisticsSignals.h"

namespace actions {

void InteractionAimPanelView::OnDisable() { _damageText->Object().SetActive(false); }

void InteractionAimPanelView::ShowState(InteractionAimState state) { _aimStates->Show(state); }
void InteractionAimPanelView::Cover(bool covered) { _aimStates->Object().SetActive(!covered); }
void InteractionAimPanelView::ShowEnemyDamage(int amount) {
    _damageText->Object().SetActive(true);
    _damageText->SetText(engine::ToText(amount));
    _damageAnimator->Fire("Damage");
}
void InteractionAimPanelView::ShowTargetAcquired(float duration) { _aimStates->ShowTargetAcquired(duration); }

InteractionAimPanelManager::InteractionAimPanelManager(InteractionAimPanelView* view,
                                                       app::StatisticsHappened& statisticsHappened)
    : Extends(view) {
    statisticsHappened.Listen(this, &InteractionAimPanelManager::OnStatistics);
}

void InteractionAimPanelManager::ShowState(InteractionAimState state) {
    if (_view) _view->ShowState(state);
}
void InteractionAimPanelManager::Cover(bool covered) {
    if (_view) _view->Cover(covered);
}
void InteractionAimPanelManager::ShowTargetAcquired(float duration) {
    if (_view) _view->ShowTargetAcquired(duration);
}
void InteractionAimPanelManager::OnStatistics(const std::string& name, int count) {
    if (_view && name.starts_with("show.damage.")) _view->ShowEnemyDamage(count);
}

}  // namespace actions

COMPONENT(actions::InteractionAimPanelView)
SERVICE(actions::InteractionAimPanelManager)
