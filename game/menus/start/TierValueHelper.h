#pragma once
#include "engine/core/Fields.h"

#include <concepts>
#include <vector>

namespace menus {

ENUM(TierType, Tier1, Tier2, Tier3, Tier4)  // of the player's country

// A row that holds for one tier: it has `TierType Type() const`.
template <class T>
concept ITierBasedValue = requires(const T& value) {
    { value.Type() } -> std::same_as<TierType>;
};

bool IsPlayersTier(TierType tier);  // false for all when his country has none

template <ITierBasedValue T>
struct TierValueHelper {
    static const T* GetValue(const std::vector<T>& values) {  // the first for the player's tier; none without one
        for (const T& each : values)
            if (IsPlayersTier(each.Type())) return &each;
        return nullptr;
    }
};

}  // namespace menus
