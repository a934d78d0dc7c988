#include "game/gunfight/hud/GunFightHudViews.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/Widgets.h"

namespace gunfight {

void GunFightShowAmmoView::ShowAmmo(int current, int max) {
    _currentAmmoText->SetText(engine::ToText(current));
    _maxAmmoText->SetText("/" + engine::ToText(max));
    for (int i = 0; i < static_cast<int>(_bullets.size()); ++i) {
        engine::Image& bullet = *_bullets[static_cast<std::size_t>(i)];
        bullet.Object().SetActive(i < max);
        bullet.SetColor(i < current ? _activeBulletColor : _inactiveBulletColor);
    }
}

void GunFightWeaponView::Set(const std::string& name, const std::string& icon) {
    _name->SetText(name);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}

void GunFightScoreView::Update() {
    constexpr int climb = 10;  // a frame
    if (_showScore == _targetScore) return;
    _showScore = _showScore + climb < _targetScore ? _showScore + climb : _targetScore;
    _scoreText->SetText(engine::ToText(_showScore));
}

void GunFightShowDamageView::ShowDamage(float damage, engine::Vector3 from) {
    _damageScreen->Act(damage / 3);
    ZoneOf(from).Act(damage * 0.25f);
}
ui::UIAlphaDecaying& GunFightShowDamageView::ZoneOf(engine::Vector3 from) {
    const engine::Vector3 ahead = _player->GetTransform().Forward(), way = from - _player->GetTransform().Position();
    const float angle = engine::SignedAngle({ahead.x, 0, ahead.z}, {way.x, 0, way.z}, engine::Vector3::Up());
    if (std::abs(angle) <= 45) return *_zoneFront;
    if (std::abs(angle) > 135) return *_zoneBack;
    return angle > 0 ? *_zoneRight : *_zoneLeft;
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightShowAmmoView)
COMPONENT(gunfight::GunFightWeaponView)
COMPONENT(gunfight::GunFightScoreView)
COMPONENT(gunfight::GunFightShowDamageView)
