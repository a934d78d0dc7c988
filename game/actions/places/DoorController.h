#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class AudioSource;
}

namespace actions {

struct IPlayerDetect {
    virtual ~IPlayerDetect() = default;
    virtual void PlayerDetect(bool isNear) = 0;
};

// A door leaf that swings away from who comes near, and closes behind him. One that was blocked when he came stays shut
// until the next arrival.
class DoorController final : public engine::Component, public engine::ITouch, public IPlayerDetect {
public:
    void PlayerDetect(bool isNear) override { _isPlayerStay = isNear; }
    FIELDS(_openAngle, _step, _closeSpeed, _audioSource, _rightSideOpen)

private:
    void Start() override;
    void Update() override;
    void OnDisable() override;
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    void OnTouch(engine::Collider& other, engine::Vector3 point) override;
    void OnPart(engine::Collider& other) override;
    bool IsBlocked() const;
    void Open();
    void Close();
    void Forget();
    void PlaySound();

    float _openAngle = 90, _step = 4;  // degrees, and degrees a frame
    float _closeSpeed = 120;           // degrees a second
    engine::Ref<engine::AudioSource> _audioSource;
    bool _rightSideOpen = false;

    engine::Quaternion _defaultRotate;
    engine::Ref<engine::Transform> _player;  // whom it follows, an enemy too
    bool _isFollowing = false, _collide = false, _isPlayerStay = false, _isPlayerBlockedDoor = false;
    std::vector<engine::Ref<engine::Collider>> _inTheWay;
};

// The room before a door in which the player counts as near.
class TriggerPlayerDetect final : public engine::Component, public engine::ITouch {
private:
    void OnEnter(engine::Collider& other) override { Tell(other, true); }
    void OnLeave(engine::Collider& other) override { Tell(other, false); }
    void Tell(engine::Collider& other, bool isNear);
};

}  // namespace actions
