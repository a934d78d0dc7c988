#pragma once
// What the HUD of a level shows.

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace ui {
class UIAlphaDecaying;
}

namespace gunfight {

class GunFightMovement;

class GunFightShowAmmoView final : public engine::Component {
public:
    FIELDS(_currentAmmoText, _maxAmmoText, _bullets, _activeBulletColor, _inactiveBulletColor)
    void ShowAmmo(int current, int max);

private:
    engine::Ref<engine::Text> _currentAmmoText, _maxAmmoText;
    std::vector<engine::Ref<engine::Image>> _bullets;  // a picture for each; those that the weapon lacks are hidden
    engine::Color _activeBulletColor, _inactiveBulletColor;
};

class GunFightWeaponView final : public engine::Component {
public:
    FIELDS(_name, _icon)
    void Set(const std::string& name, const std::string& icon);

private:
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::Image> _icon;
};

// Runs to a new score.
class GunFightScoreView final : public engine::Component {
public:
    FIELDS(_scoreText)
    void Show(int score) { _targetScore = score; }

private:
    void Update() override;
    engine::Ref<engine::Text> _scoreText;
    int _targetScore = 0, _showScore = 0;
};

// Flashes on the side from which a shot came.
class GunFightShowDamageView final : public engine::Component {
public:
    void Inject(GunFightMovement& player) { _player = &player; }
    FIELDS(_damageScreen, _zoneFront, _zoneBack, _zoneRight, _zoneLeft)
    void ShowDamage(float damage, engine::Vector3 from);

private:
    ui::UIAlphaDecaying& ZoneOf(engine::Vector3 from);
    engine::Ref<ui::UIAlphaDecaying> _damageScreen, _zoneFront, _zoneBack, _zoneRight, _zoneLeft;
    GunFightMovement* _player = nullptr;
};

}  // namespace gunfight
