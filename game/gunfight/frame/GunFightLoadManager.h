#pragma once
#include "engine/container/Container.h"

namespace gunfight {

class GunFightLoadManager final : public engine::Implements<> {
public:
    static bool IsGunFight() { return false; }  // a level of it is being played
};

}  // namespace gunfight
