#include "game/enemies/core/WeaponObject.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace enemies {

void EnemyWeaponSound::PlayAttack() {
    if (_attackAudioClip) _audioSource->PlayOnce(_attackAudioClip);
}

void WeaponObject::Awake() { SetAttackStance(false); }
void WeaponObject::SetAttackStance(bool isAttack) {
    if (!_weapon || !_attackStance || !_ordinaryStance || isAttack == _currentState) return;
    _currentState = isAttack;
    _weapon->GetTransform().SetParent(&(isAttack ? _attackStance : _ordinaryStance)->GetTransform(),
                                      engine::Keep::Local);
}

}  // namespace enemies

COMPONENT(enemies::EnemyWeaponSound)
COMPONENT(enemies::WeaponObject)
