#pragma once
#include "engine/core/Life.h"

#include <cstdint>

namespace craft {

struct StaminaGetValue {
    int Current = 0, Max = 0;
    std::int64_t LastTimeUpdate = 0;  // the server's, in ticks, from which the next points are counted; 0: it is full
};

// The strength that stations, the recall hook and journeys draw on. It comes back with time.
struct ICraftStaminaManager {
    virtual ~ICraftStaminaManager() = default;
    virtual int GetCurrent() = 0;
    virtual int GetMax() = 0;
    virtual StaminaGetValue Get() = 0;
    virtual void Spend(int points) = 0;  // may overspend: whoever doesn't want that asks first
    virtual void Add(int points) = 0;
    virtual void ListenChangeStamina(engine::Callback<StaminaGetValue> onChange) = 0;
    virtual void UnListenChangeStamina(const engine::Callback<StaminaGetValue>& onChange) = 0;
};

}  // namespace craft
