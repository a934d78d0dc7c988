#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace gunfight {

ENUM(EGunFightEnemyStateType, Idle, Death, Attack, Hide, Peek, UnderCover, Disabled)

struct GunFightEnemyStateValue {
    EGunFightEnemyStateType Type{};
    int RepeatAmount = 0;  // how many times more, before the next one comes
    FIELDS(Type, RepeatAmount)
};

struct GunFightEnemyValue {
    std::string Uid;
    int Damage = 0;            // of a shot that hits the player
    float UnderCoverTime = 0;  // seconds
    int HitChance = 0;         // percent
    float MaxHealth = 0;
    float AimTime = 0;                            // seconds
    std::vector<GunFightEnemyStateValue> States;  // what he does, over and over; at least one
    FIELDS(Uid, Damage, UnderCoverTime, HitChance, MaxHealth, AimTime, States)
};

class GunFightEnemyData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(Values)
    std::vector<GunFightEnemyValue> Values;
    const GunFightEnemyValue& GetByUid(const std::string& uid) const;  // an unknown one throws
    void Clear() override { Values.clear(); }
};

}  // namespace gunfight
