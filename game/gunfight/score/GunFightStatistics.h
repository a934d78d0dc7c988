#pragma once
#include "engine/container/Container.h"
#include "game/gunfight/score/IGunFightScore.h"

namespace gunfight {

// How well the player shoots in this level.
class GunFightStatistics final : public engine::Implements<> {
public:
    void Shoot(bool accurate);
    void KillEnemy(GunFightScoreEvent event);  // boxes don't count
    float GetAccuracy() const;                 // percent
    int GetKills() const { return _kills; }
    int GetHeadShots() const { return _headShots; }

private:
    int _shots = 0, _accurate = 0, _kills = 0, _headShots = 0;
};

}  // namespace gunfight
