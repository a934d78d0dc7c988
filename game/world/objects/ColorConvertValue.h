#pragma once
#include "engine/core/Maths.h"

#include <optional>
#include <string>
#include <vector>

namespace world {

// The colour of a skin, which differs from kit to kit.
struct ColorConvertValue {
    struct KitConvert {
        std::string Kit;
        engine::Color Color;
        FIELDS(Kit, Color)
    };
    std::string Uid;
    FIELDS(Uid, _kitConverts)

    std::optional<engine::Color> TryGetColor(const std::string& kit) const {
        for (const KitConvert& each : _kitConverts)
            if (each.Kit == kit) return each.Color;
        return std::nullopt;
    }
    std::vector<KitConvert> _kitConverts;
};

}  // namespace world
