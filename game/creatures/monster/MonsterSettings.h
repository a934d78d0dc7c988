#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace creatures {

ENUM(MonsterAttackType, Light, Heavy, Bite, None)

struct MonsterAttack {
    MonsterAttackType AttackType = MonsterAttackType::None;
    float Multiply = 1;        // of its weapon's damage
    float Weight = 1;          // in the draw
    float Duration = 1;        // seconds
    float Delay = 0.3f;        // of them, until the blow lands
    bool FirstAttack = false;  // with which it begins
    std::string Sound;
    FIELDS(AttackType, Multiply, Weight, Duration, Delay, FirstAttack, Sound)
};

// How the burrower hunts. Metres, seconds, degrees; sounds by name.
struct MonsterSettings final : engine::Trackable {
    float DistanceAttack = 2;         // from here on it strikes
    float MinDistanceForMove = 1.8f;  // nearer it doesn't walk,
    float DistanceForDig = 30;        // nor farther: it digs
    float DistanceRunBeforeTurn = 10;
    float DistanceWalk = 3;    // the longest leg of a walk
    float DetectionRange = 5;  // in which a search finds him
    float TimeToSearch = 5, TimeBeforeLeave = 30;
    std::vector<MonsterAttack> Attacks;
    float JumpChance = 30;  // percent, after an attack
    float JumpAngle = 60, JumpRange = 4.4f, JumpTime = 1.3f;
    std::string _soundSummon, _soundDetection;
    std::vector<std::string> _soundsWalkstep, _soundsRunstep;
    float _durationWalkstep = 0, _durationRunstep = 0;
    float Height = 1.4f;
    float TimeForMovingUnderGround = 3;
    float TimeForSpawnGeyser = 2.5f;  // from the geyser to the beast
    float TimeToWaitingPlaying = 3;   // before it digs in
    float SqrStuckDistance = 1;
    int CountStuckTries = 3;
    float AnxietyAfterUnsummon = 50;
    float DiggingTime = 1;
    FIELDS(DistanceAttack, MinDistanceForMove, DistanceForDig, DistanceRunBeforeTurn, DistanceWalk, DetectionRange,
           TimeToSearch, TimeBeforeLeave, Attacks, JumpChance, JumpAngle, JumpRange, JumpTime, _soundSummon,
           _soundDetection, _soundsWalkstep, _durationWalkstep, _soundsRunstep, _durationRunstep, Height,
           TimeForMovingUnderGround, TimeForSpawnGeyser, TimeToWaitingPlaying, SqrStuckDistance, CountStuckTries,
           AnxietyAfterUnsummon, DiggingTime)
};

}  // namespace creatures
