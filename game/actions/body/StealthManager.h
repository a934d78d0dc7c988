#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace actions {

struct StealthEnable;

// The player's crouch: slower, lower, half as loud, and off every ladder.
class StealthManager final : public engine::Implements<> {
public:
    explicit StealthManager(StealthEnable& stealthEnable) : _stealthEnable(stealthEnable) {}
    static inline engine::Global<bool> IsStealth{false, engine::Renew::WithScene};
    void Set(bool on);  // fires StealthEnable also when nothing changes
    void Switch() { Set(!IsStealth); }

private:
    StealthEnable& _stealthEnable;
};

}  // namespace actions
