#pragma once
#include "engine/core/Life.h"

namespace enemies {

// Keeps an enemy asleep until something has happened.
struct IEnemyAlarm {
    virtual ~IEnemyAlarm() = default;
    virtual bool SleepNow() const = 0;
    virtual void Listen(engine::Callback<bool> onAlarm) = 0;
};

}  // namespace enemies
