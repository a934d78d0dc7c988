#pragma once
// What the screen does when the player is hurt: it flashes, tells from where, and stays red while he is almost dead.

#include "engine/time/Value.h"
#include "game/ui/windows/Hud.h"

namespace app {
struct CharacteristicChanged;
struct Damage;
struct DamageWithPosition;
struct Die;
}  // namespace app
namespace engine {
class Animator;
}
namespace ui {
class UIAlphaDecaying;
}

namespace actions {
class ArmsDrawer;
class Movement;
}  // namespace actions

namespace player {

struct IHealth;

// A mark that turns towards whoever struck, for as long as it is seen.
class UIZoneDamage final : public engine::Component {
public:
    void Inject(actions::Movement* player, actions::ArmsDrawer* arms);
    FIELDS(_rotator, _zone)
    void Act(float amount, engine::Vector3 source);

private:
    void Update() override;
    void LookAtSource();
    void ShowAnimation() const;  // the hands flinch
    engine::Ref<actions::Movement> _player;
    engine::Ref<actions::ArmsDrawer> _armsDrawer;
    engine::Ref<engine::Transform> _rotator;
    engine::Ref<ui::UIAlphaDecaying> _zone;
    engine::Vector3 _forward, _direction, _point;  // flat
};

class UIHudDamagePanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _damageScreen, _zoneDamage)
    void OnDamage();
    void OnDamageZone(float amount, engine::Vector3 source) { _zoneDamage->Act(amount, source); }
    void ShowAlmostDead(bool on);

private:
    engine::Ref<engine::Animator> _damageScreen;
    engine::Ref<UIZoneDamage> _zoneDamage;
};

struct HudDamageManagerNeeds {
    using FromContainer = void;
    IHealth& _health;
    app::Damage& _onDamage;
    app::DamageWithPosition& _onZoneDamage;
    app::Die& _die;
    app::CharacteristicChanged& _characteristicChanged;
};

class HudDamageManager final : public engine::Extends<ui::PanelManager<UIHudDamagePanel>, ui::IHud>,
                               HudDamageManagerNeeds {
public:
    HudDamageManager(UIHudDamagePanel* view, HudDamageManagerNeeds needs)
        : Extends(view), HudDamageManagerNeeds(needs) {}
    std::string Uid() const override { return "Damage"; }
    void Listen() override;
    void Unlisten() override { _listening.Clear(); }

private:
    void OnDie();
    void OnCharacteristicChanged(const std::string& event);
    engine::Bag _listening;
};

}  // namespace player
