#pragma once
#include "engine/container/Container.h"
#include "engine/core/Signal.h"

namespace craft {

struct StaminaGetValue {
    int Current = 100, Max = 100;
};

// The strength that stations and the recall hook draw on. Nothing draws on it yet.
struct ICraftStaminaManager {
    virtual ~ICraftStaminaManager() = default;
    virtual void ListenChangeStamina(engine::Callback<StaminaGetValue> listener) = 0;
    virtual StaminaGetValue Get() = 0;
};

class CraftStaminaManager final : public engine::Implements<ICraftStaminaManager> {
public:
    void ListenChangeStamina(engine::Callback<StaminaGetValue>) override {}
    StaminaGetValue Get() override { return {}; }
};

}  // namespace craft
