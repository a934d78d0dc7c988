/*
 * Keeps the HUD's icons in line with the effects it is given, adding, changing or clearing one for
 * each call. Without a view every request does nothing.
 */
#include "game/player/effects/EffectPanelManager.h"

#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/player/effects/UiEffectPanel.h"

namespace player {

void EffectPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (_view) _view->GetTransform().SetLastSibling();
}

UiEffect* EffectPanelManager::Show(const EffectData& effect) {
    if (!_view) return nullptr;
    if (effect.View.IsNull()) return _view->ClearEffect(effect.Uid), nullptr;
    // The icon already has its listeners, so null tells the caller not to add them again.
    if (UiEffect* shown = _view->Find(effect.Uid)) return shown->Set(effect), nullptr;
    // Reached only for a new icon, so a change of band on a shown one is not counted.
    if (effect.Group == EEffectsGroup::NegativeConstant && engine::Contains(effect.Uid, "Hunger"))
        _statisticsAdd.Fire("button.eat.visible", 1);
    return &_view->AddEffect(_di, effect);
}

UiEffect* EffectPanelManager::Find(const std::string& uid) const { return _view ? _view->Find(uid) : nullptr; }
void EffectPanelManager::RemoveEffect(const std::string& uid) {
    if (_view) _view->ClearEffect(uid);
}

}  // namespace player

SERVICE(player::EffectPanelManager)
