/*
 * Replaces a dying enemy with a limp body. Create makes that body beforehand, hidden and with the
 * same look; Show puts it in the enemy's place, switches the enemy off and hands over pose,
 * weapon, loot and death cry. At the end the body is pushed at the part that was hit last. Inject
 * has to come first, since Create and Push use what it stores.
 */
#include "game/enemies/bandits/RagDollCreator.h"

#include "engine/animation/Figure.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Body.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/EnemyWeaponChanger.h"
#include "game/enemies/core/IEnemySounds.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemySignals.h"

#include <algorithm>

namespace enemies {

using engine::Inactive, engine::Vector3;

void RagDollCreator::Inject(RagDollNeeds needs) {
    _needs = std::make_shared<RagDollNeeds>(std::move(needs));
    // Remembered until Show, because the damage passed there doesn't say which part was hit.
    _needs->_hitIndependentEnemyPart.Listen(this, [this](IndependentEnemyPart& part) { _hitPlace = part.Part; });
}

void RagDollCreator::Create() {
    // Without a template no body is made, and Show then leaves the enemy as it is.
    if (!_ragDoll) return;
    _rgd = &engine::Instantiate(_needs->_container, *_ragDoll, {.Parent = Object().Parent(), .Active = false});
    const auto* living = Object().GetBelow<engine::Figure>(Inactive::Include);
    if (auto* figure = _rgd->GetBelow<engine::Figure>(Inactive::Include); figure && living) figure->CopyLook(*living);
}

void RagDollCreator::Show(const creatures::EnemyModel& model, const std::string& weapon, float lastDamage) {
    if (!_rgd) return;
    const auto* living = Object().GetBelow<engine::Figure>(Inactive::Include);
    engine::Transform& place = _rgd->GetTransform();
    place.SetPlace(GetTransform().Position(), GetTransform().Rotation());
    Object().SetActive(false);
    // Switched on before its parts are sought, as the searches below don't ask for inactive ones.
    _rgd->SetActive(true);
    if (auto* figure = _rgd->GetBelow<engine::Figure>(); figure && living) {
        figure->GetTransform().SetLocalScale(living->GetTransform().LocalScale());
        // The body starts to fall from the pose in which the enemy died.
        figure->CopyPose(*living);
    }
    if (auto* weapons = _rgd->GetBelow<EnemyWeaponChanger>()) weapons->SetWeapon(weapon);
    if (auto* loot = _rgd->GetBelow<IndependentEnemyDropContainer>()) loot->Create(model.ContainerId);
    auto* sounds = Get<IEnemySounds>();
    const auto cry = sounds ? sounds->GetDeathSound() : nullptr;
    // Played by the new body's source, because the enemy's own object has just been switched off.
    if (auto* source = _rgd->GetBelow<engine::AudioSource>(); source && cry) source->PlayOnce(cry);
    Push(lastDamage);
}

// --- The last blow ---

void RagDollCreator::Push(float lastDamage) {
    // If no hit part is known, the push goes to the trunk.
    const EnemyPartType hit = _hitPlace == EnemyPartType::NotDefined ? EnemyPartType::Body : _hitPlace;
    const auto parts = _rgd->GetAllBelow<IndependentEnemyPart>(Inactive::Include);
    const auto part = std::ranges::find(parts, hit, &IndependentEnemyPart::Part);
    auto* body = part != parts.end() ? (*part)->Get<engine::Body>() : nullptr;
    // Damage of 20 gives 18 to 26; the limit is applied afterwards, so with a limit of 25 the
    // strongest pushes are cut to 25.
    const float strength = _needs->_random.Float(0.9f, 1.3f) * lastDamage;
    if (body)
        body->Push(GetImpulse(std::min(strength, _needs->_extraSettings.EnemyRagDollMaxPushDamage)),
                   engine::Push::Impulse);
}
Vector3 RagDollCreator::GetImpulse(float strength) const {
    engine::Random& random = _needs->_random;
    const float x = random.Float(-0.1f, 0.1f), y = random.Float(-0.1f, 0.1f), z = random.Float(-0.1f, 0.1f);
    // Follows the forward direction of _movement, slightly scattered, while right is the enemy's
    // own side.
    const Vector3 way = _needs->_movement->GetTransform().Forward() + Vector3{x, y, z}, right = GetTransform().Right();
    // People get a sideways push of up to 2.5 either way, whatever the strength. Others are thrown
    // to their left in proportion: strength 10 gives about 10 forward and 12 to the left.
    return _pushBackForPeople ? way * strength + right * random.Float(-2.5f, 2.5f) : (way - right * 1.2f) * strength;
}

}  // namespace enemies

COMPONENT(enemies::RagDollCreator)
