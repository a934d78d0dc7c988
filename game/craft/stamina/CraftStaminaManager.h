#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/craft/stamina/ICraftStaminaManager.h"

namespace craft {

class CraftStaminaManager final : public engine::Implements<ICraftStaminaManager> {
public:
    static inline engine::Global<bool> IsNeedAddToFull{false};  // who looks next finds it full

    int GetCurrent() override { return Get().Current; }
    int GetMax() override { return Get().Max; }
    StaminaGetValue Get() override { return {.Current = 100, .Max = 100}; }
    void Spend(int) override {}
    void Add(int) override {}
    void ListenChangeStamina(engine::Callback<StaminaGetValue>) override {}
    void UnListenChangeStamina(const engine::Callback<StaminaGetValue>&) override {}
};

}  // namespace craft
