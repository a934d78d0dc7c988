#include "game/actions/healthbars/ModernHealthBar.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/noise/FillLine.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/framework/localization/Localization.h"

#include <cmath>

namespace actions {

void ModernHealthBarView::ShowLine(int enemy, const std::string& title, float share) {
    _nameText->SetText(title);
    _newSecondHp = share;
    if (std::exchange(_lastId, enemy) != enemy) SetLine(share);
}
void ModernHealthBarView::UpdateSecondLine() {
    constexpr float least = 0.01f;
    if (std::abs(_newSecondHp - _lastSecondHp) > least)
        SetLine(engine::MoveTowards(_lastSecondHp, _newSecondHp, _changeSpeed * GetWorld().GetClock().Delta()));
}
void ModernHealthBarView::SetLine(float share) {
    _lastSecondHp = share;
    _fillLine->Set(share);
    constexpr float half = 0.5f, quarter = 0.25f;
    const engine::Color color = share >= half ? Lerp(_color50, _color100, (share - half) / half)
                                              : Lerp(_color25, _color50, engine::Clamp01((share - quarter) / quarter));
    _colorLine->SetColor(color);
    for (const auto& each : _decorations) each->SetFillAmount(share), each->SetColor(color);
}

void ModernHealthBarManager::ShowEnemy(const creatures::EnemyModel& model, float health, int id) {
    if (health <= 0) return Hide();
    if (!_view) return;
    _view->Object().SetActive(true);
    _view->ShowLine(id, _localization.Get(model.NameKey), engine::Clamp01(health / model.MaxHP));
}
void ModernHealthBarManager::Hide() {
    if (_view) _view->Object().SetActive(false);
}
void ModernHealthBarManager::LateTick() {
    if (_view && _view->Object().ActiveInScene()) _view->UpdateSecondLine();
}

void ModernHealthBarEnemyChecker::Tick() {
    const engine::SceneObject* enemy = _helperRaycast.IsEnemyTarget() ? _helperRaycast.GetEnemyTarget() : nullptr;
    const auto* model = enemy ? enemy->GetAbove<creatures::IEnemyModel>() : nullptr;
    const auto* health = enemy ? enemy->GetAbove<creatures::IEnemyHealth>() : nullptr;
    if (model && model->Model() && health)
        _healthBars.ShowEnemy(*model->Model(), health->Health(), enemy->Id());
    else
        _healthBars.Hide();
}

}  // namespace actions

COMPONENT(actions::ModernHealthBarView)
SERVICE(actions::ModernHealthBarManager)
SERVICE(actions::ModernHealthBarEnemyChecker)
