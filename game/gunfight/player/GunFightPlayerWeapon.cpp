/*
 * Shows the weapon through the arms drawer, which it asks the movement for each time, and adds the
 * effects and sounds of shots, hits and reloads.
 */
#include "game/gunfight/player/GunFightPlayerWeapon.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/actions/shooting/FirearmsShooter.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/gunfight/player/GunFightArmsDrawer.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/player/GunFightWeaponManager.h"

namespace gunfight {
namespace {

// Turns the tag of a hit object into an effect's name. A tag without a case here is itself the
// name, so a new tag needs either an effect called the same or a line here.
std::string EffectOn(const std::string& tag) {
    if (tag == "Untagged") return "Bullet";
    if (tag == "DestroyIfNeed") return "Wood";
    if (tag == "IndependentEnemy") return "Enemy";
    return tag;
}

}  // namespace

void GunFightPlayerWeapon::Initialize() { _movement.GetArmsDrawer().ShowWeapon(GunFightWeaponManager::CurrentWeapon); }

void GunFightPlayerWeapon::ShowShoot() {
    GunFightArmsDrawer& arms = _movement.GetArmsDrawer();
    const engine::SceneObject* weapon = arms.GetCurrentWeapon();
    // A missing weapon and a weapon without a shooter both end in the error; the arms' attack and
    // the sound follow all the same.
    if (const auto* shooter = weapon ? weapon->Get<actions::FirearmsShooter>() : nullptr)
        _fx.Spawn("GunFightPlayerShot", *shooter->FXPlace());
    else
        engine::LogError("couldn't find any shooter in weapon");
    arms.ShowAttack();
    _playSound.Fire("gun_shoot");
}
void GunFightPlayerWeapon::ShowCollisionFx(const engine::SceneObject& hit, engine::Vector3 point) {
    _fx.Spawn(EffectOn(hit.Tag()), point);
}
void GunFightPlayerWeapon::ShowReload(float seconds) {
    _movement.GetArmsDrawer().ShowReload(seconds);
    _playSound.Fire("revolver_reload");
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPlayerWeapon)
