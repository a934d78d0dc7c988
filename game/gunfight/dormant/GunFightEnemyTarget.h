#pragma once
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

// A part of an enemy, whatever its text says, with an id of its own.
class GunFightEnemyTarget final : public GunFightTarget {
public:
    FIELDS_AFTER(GunFightTarget, Uid)
    std::string Uid;
    GunFightTargetType Type() const override { return GunFightTargetType::Enemy; }
};

}  // namespace gunfight
