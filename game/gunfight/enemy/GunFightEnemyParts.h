#pragma once
// What an enemy consists of. Each part may be missing where his states don't need it.

#include "engine/scene/Component.h"
#include "game/gunfight/score/IGunFightScore.h"
#include "game/npc/spawning/ANpcIkAnimator.h"

#include <string>
#include <vector>

namespace engine {
class Aim;
class AudioClip;
}  // namespace engine

namespace gunfight {

class GunFightCover;

class GunFightEnemyAnimatorComponent final : public npc::ANpcIkAnimator {
public:
    FIELDS_AFTER(npc::ANpcIkAnimator, _aim)
    // Covers tell how low one ducks, figures how high they stand.
    void SetBodyHeight(float height) override { ANpcIkAnimator::SetBodyHeight(1 - height); }
    void AimAt(engine::Vector3 point);
    void StopAiming();
    void Rest(bool rests);  // stands as he is, amid a step or a fall

private:
    engine::Ref<engine::Aim> _aim;
};

// Moves an enemy: his states lead him step by step, unless he walks by himself and is only told where to.
class AGunFightEnemyMovement : public engine::Component {
public:
    FIELDS(RotationSpeed, Acceleration)
    float RotationSpeed = 4;     // radians a second
    float Acceleration = 0.13f;  // metres a step, each second
    engine::Vector3 Position() const;
    void SetPosition(engine::Vector3 position);
    virtual float Speed() const { return 0; }
    virtual void SetSpeed(float /*speed*/, float /*acceleration*/) {}
    virtual void MoveTo(engine::Vector3 /*point*/, engine::Callback<> /*onReached*/) {}
    virtual void Stop() {}
};
class GunFightEnemyMovementComponent final : public AGunFightEnemyMovement {
public:
    FIELDS_AFTER(AGunFightEnemyMovement)
};

// An enemy who is passed by: he fights as long as his place along this part of the player's way lies ahead of him.
class GunFightEnemyTargetLineComponent final : public engine::Component {
public:
    FIELDS(_startTrackPoint, _endTrackPoint)
    const std::string& StartTrackPoint() const { return _startTrackPoint; }  // names of points of the way
    const std::string& EndTrackPoint() const { return _endTrackPoint; }
    engine::Vector3 StartPoint, EndPoint;

private:
    std::string _startTrackPoint, _endTrackPoint;
};

class GunFightEnemyScoreComponent final : public engine::Component {
public:
    FIELDS(KillEvent, KillInHeadEvent)
    GunFightScoreEvent KillEvent{}, KillInHeadEvent{};
};

// A rim of light around an enemy who fights.
class GunFightEnemyOutlineComponent final : public engine::Component {
public:
    FIELDS(_color)
    void EnableOutline(bool on);

private:
    engine::Color _color;
    bool _isEnabled = false;
    float _strength = 0;
};

class GunFightEnemyColorComponent final : public engine::Component {
public:
    void SetColor(engine::Color color);  // over all that he wears
};

class GunFightEnemyVoiceComponent final : public engine::Component {
public:
    FIELDS(_hurt, _dies)
    void Cry(bool dies);

private:
    std::shared_ptr<engine::AudioClip> _hurt, _dies;
};

class GunFightEnemyRangeWeaponComponent final : public engine::Component {
public:
    FIELDS(FirePoint, _animatorToolId)
    engine::Ref<engine::Transform> FirePoint;  // the muzzle
    int ToolId() const { return _animatorToolId; }
    void Sound();

private:
    int _animatorToolId = 0;
};

class GunFightEnemyShooterComponent final : public engine::Component {
public:
    GunFightEnemyRangeWeaponComponent& Current() const { return *_current; }

private:
    void Awake() override;
    engine::Ref<GunFightEnemyRangeWeaponComponent> _current;  // the first that he shows
};

// The enemy himself. Hits find him by his object's name.
class GunFightEnemyComponent final : public engine::Component {
public:
    FIELDS(ModelUid, ActivationTriggerUid, DisableTriggerUid, EnableTriggerUid, Animator, Movement, Cover, TargetLine,
           Score, Outline, Color, Voice, Shooter)
    std::string ModelUid;
    std::string ActivationTriggerUid, DisableTriggerUid;  // start and stop him
    std::string EnableTriggerUid;                         // shows him, who is hidden until then; empty: he stands there
    engine::Ref<GunFightEnemyAnimatorComponent> Animator;
    engine::Ref<AGunFightEnemyMovement> Movement;
    engine::Ref<GunFightCover> Cover;
    engine::Ref<GunFightEnemyTargetLineComponent> TargetLine;
    engine::Ref<GunFightEnemyScoreComponent> Score;
    engine::Ref<GunFightEnemyOutlineComponent> Outline;
    engine::Ref<GunFightEnemyColorComponent> Color;
    engine::Ref<GunFightEnemyVoiceComponent> Voice;
    engine::Ref<GunFightEnemyShooterComponent> Shooter;

    const std::string& Name() const;
    void Enable(bool on);
    void Spend();  // shots pass through him from now on

private:
    void Awake() override;
};

}  // namespace gunfight
