#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

#include <string>

namespace gunfight {

ENUM(GunFightScoreEvent, KillEnemyLevel1, KillEnemyLevel2, KillEnemyLevel3, HeadshotEnemyLevel1, HeadshotEnemyLevel2,
     HeadshotEnemyLevel3, Box)
inline bool IsKill(GunFightScoreEvent event) { return event != GunFightScoreEvent::Box; }
inline bool IsHeadshot(GunFightScoreEvent event) {
    return IsKill(event) && event >= GunFightScoreEvent::HeadshotEnemyLevel1;
}

struct GunFightScoreEventSignal : engine::Signal<GunFightScoreEvent, engine::Vector3 /*where*/> {};

struct IGunFightScore {
    virtual ~IGunFightScore() = default;
    virtual int GetScore() const = 0;
    virtual void ListenChangeScore(engine::Callback<int> onChange) = 0;  // in place of the one before
};

struct IGunFightBestScores {
    virtual ~IGunFightBestScores() = default;
    virtual void SaveBestScore(int score) = 0;  // of the level that is being played
    virtual int GetBestScore(const std::string& level) = 0;
    virtual int GetRank(const std::string& level, int score) const = 0;
    virtual std::string GetMedalName(const std::string& level, int score) const = 0;  // empty for none
};

}  // namespace gunfight
