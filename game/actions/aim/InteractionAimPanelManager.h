#pragma once
// The crosshair in the HUD, and the number of the last hit beside it.

#include "game/actions/aim/InteractionAimState.h"
#include "game/ui/windows/Hud.h"

namespace app {
struct StatisticsHappened;
}
namespace engine {
class Animator;
class Text;
}  // namespace engine

namespace actions {

class InteractionAimStateView;

class InteractionAimPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _aimStates, _damageText, _damageAnimator)
    void ShowState(InteractionAimState state);
    void Cover(bool covered);
    void ShowEnemyDamage(int amount);
    void ShowTargetAcquired(float duration);

private:
    void OnDisable() override;
    engine::Ref<InteractionAimStateView> _aimStates;
    engine::Ref<engine::Text> _damageText;
    engine::Ref<engine::Animator> _damageAnimator;
};

class InteractionAimPanelManager final : public engine::Extends<ui::PanelManager<InteractionAimPanelView>, ui::IHud> {
public:
    InteractionAimPanelManager(InteractionAimPanelView* view, app::StatisticsHappened& statisticsHappened);
    std::string Uid() const override { return "InteractionAim"; }
    void Listen() override {}
    void ShowState(InteractionAimState state);
    void Cover(bool covered);  // while he reads: the crosshair would stand on the words
    void ShowTargetAcquired(float duration);

private:
    void OnStatistics(const std::string& name, int count);
};

}  // namespace actions
