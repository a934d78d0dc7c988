#pragma once
#include "engine/core/Fields.h"

#include <optional>
#include <string_view>

namespace money {

ENUM(CoinsType, Ferrite, Soft, Hard)

// As an item it has a name of its own; none for what is no currency.
inline std::optional<CoinsType> CoinsOf(std::string_view item) {
    if (item == "Dublon") return CoinsType::Hard;
    if (item == "SoftCoin") return CoinsType::Soft;
    if (item == "Ferrite") return CoinsType::Ferrite;
    return {};
}

}  // namespace money
