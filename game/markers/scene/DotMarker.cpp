#include "game/markers/scene/DotMarker.h"

#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/Text3D.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/scene/HudCover.h"
#include "game/ui/support/Pulse.h"
#include "game/world/objects/PersistentSize.h"

#include <cmath>

namespace markers {

void DotMarker::Inject(actions::Movement* player, framework::LocalizationManager* localization, const HudCover* hud) {
    _player = player, _localization = localization, _hud = hud;
}

void DotMarker::LookAt(engine::Vector3 cameraForward, float sqrDistance) {
    const bool on = IsNear(sqrDistance);
    if (on != IsShown()) Show(on);
    if (!on) return;
    ScoreDistance();
    GetTransform().SetForward(cameraForward);
}

void DotMarker::SetThrough(bool through) {
    if (!through) return;
    SetMaterial(_through);
    _alpha = 1;
}
void DotMarker::SetMaterial(const std::shared_ptr<engine::Material>& material) {
    _dot->SetMaterial(material);
    _rim->SetMaterial(material);
}
void DotMarker::RimEnable(bool on) { _rim->Object().SetActive(on); }
engine::Vector3 DotMarker::GetPivotPosition() const { return _dot->GetTransform().Position(); }

void DotMarker::ScoreDistance() {
    if (!_distance) return;
    const int metres =
        _player ? engine::RoundToInt(engine::Distance(_player->Position(), GetTransform().Position())) : 0;
    const bool isShown = metres >= MIN_DISTANCE_TO_SHOW && !_hud->Overwrites(_distance->GetTransform().Position());
    _distance->SetText(isShown ? _localization->GetText("Interface.Metres", metres) : "");
}

void DotMarker::Animate(bool on) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _pulse.Kill();
    _rim->SetAlpha(0);
    if (_distance) _distance->SetEnabled(on);
    tweens.Fade(*_dot, on ? _alpha : 0, _time).SetEase(engine::Ease::Linear);
    if (on && _rim->Object().Active()) _pulse = ui::Pulse(tweens, this, *_rim, _alpha, _maxRim);
}

void DotListenMarker::LookAt(engine::Vector3 cameraForward, float sqrDistance) {
    DotMarker::LookAt(cameraForward, sqrDistance);
    if (!_isScaling || !IsShown()) return;
    const float scale = _persistentSize->GetScale(std::sqrt(sqrDistance));
    GetTransform().SetLocalScale({scale, scale, scale});
}
void DotListenMarker::SetScaling(bool on) {
    _maxRim = 2.5f;
    _isScaling = on;
    Animate(IsShown());
}

}  // namespace markers

COMPONENT(markers::DotMarker)
COMPONENT(markers::DotListenMarker)
