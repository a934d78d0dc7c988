#pragma once
#include "engine/core/Fields.h"

#include <optional>
#include <string_view>

namespace money {

ENUM(CoinsType, Ferrite, Soft, Hard)

// The currency that an item with this uid stands for; none for any other item.
inline std::optional<CoinsType> CoinsOf(std::string_view item) {
    if (item == "Dublon") return CoinsType::Hard;
    if (item == "SoftCoin") return CoinsType::Soft;
    if (item == "Ferrite") return CoinsType::Ferrite;
    return {};
}

}  // namespace money
