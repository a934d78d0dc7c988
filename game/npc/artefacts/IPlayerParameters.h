#pragma once
#include "engine/core/Signal.h"

namespace npc {

enum class FightParametersType;

struct PlayerParametersRefresh : engine::Signal<> {};  // finds or clothes that he wears may have changed

// What the player's finds and clothes add up to.
struct IPlayerParameters {
    virtual ~IPlayerParameters() = default;
    virtual float GetParameter(FightParametersType type) const = 0;
    virtual int GetFullArmor() const = 0;
};

}  // namespace npc
