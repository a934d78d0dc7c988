#pragma once
#include "engine/container/Container.h"

namespace gunfight {

class GunFightTarget;
struct GunFightScoreEventSignal;
struct GunFightTargetHitSignal;

// Breaks what is shot and is no enemy. Crates give points.
class GunFightObjectsForDestroyManager final : public engine::Implements<> {
public:
    GunFightObjectsForDestroyManager(GunFightTargetHitSignal& targetHit, GunFightScoreEventSignal& scoreEvent);

private:
    void OnHit(GunFightTarget& target);
    GunFightScoreEventSignal& _scoreEvent;
};

}  // namespace gunfight
