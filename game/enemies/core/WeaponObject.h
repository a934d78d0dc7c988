#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/WeaponAnimationsCode.h"

#include <string>

namespace engine {
class AudioClip;
class AudioSource;
}  // namespace engine

namespace enemies {

class EnemyWeaponSound final : public engine::Component {
public:
    FIELDS(_audioSource, _attackAudioClip)
    void PlayAttack();

private:
    engine::Ref<engine::AudioSource> _audioSource;
    std::shared_ptr<engine::AudioClip> _attackAudioClip;
};

// A weapon that an enemy wears: in the hand while he fights, else where he carries it.
class WeaponObject final : public engine::Component {
public:
    FIELDS(Weapon, FirePoint, AnimationCode, _weapon, _attackStance, _ordinaryStance, _sound)
    std::string Weapon;                          // what its row calls it
    engine::Ref<engine::SceneObject> FirePoint;  // the muzzle of a gun
    WeaponAnimationsCode AnimationCode = WeaponAnimationsCode::Axe;

    void SetAttackStance(bool isAttack);
    EnemyWeaponSound* Sound() const { return _sound.Get(); }  // or none

private:
    void Awake() override;
    engine::Ref<engine::SceneObject> _weapon, _attackStance, _ordinaryStance;
    engine::Ref<EnemyWeaponSound> _sound;
    bool _currentState = true;
};

}  // namespace enemies
