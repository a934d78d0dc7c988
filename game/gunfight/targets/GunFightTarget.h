#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>

namespace gunfight {

ENUM(GunFightTargetType, Enemy, EnemyHead, ObjectForDestroy, ObjectWithMedKit, MedKit, Coin)

// On the object of a collider that a shot can hit.
class GunFightTarget : public engine::Component {
public:
    FIELDS(TargetUid, _type)
    std::string TargetUid;  // of an enemy's parts: his name
    virtual GunFightTargetType Type() const { return _type; }
    bool IsCrate() const;  // or whatever else bursts
    void Spend();          // what is dead, broken or taken lets shots through

protected:
    void Start() override;

private:
    GunFightTargetType _type{};
};

struct GunFightTargetHitSignal : engine::Signal<GunFightTarget&> {};

}  // namespace gunfight
