#include "game/player/figure/SkinsData.h"

#include "engine/core/Find.h"

namespace player {

const SkinValue* SkinsData::TryGetSkin(const std::string& uid) const {
    return engine::FindBy(_skinValues, &SkinValue::Uid, uid);
}
engine::Color SkinsData::GetColor(const std::string& color, const std::string& kit) const {
    const auto* known = engine::FindBy(_colorConverters, &world::ColorConvertValue::Uid, color);
    return known ? known->TryGetColor(kit).value_or(engine::Color{0, 0, 0, 0}) : engine::Color{0, 0, 0, 0};
}
bool SkinsData::TryGetColor(const std::string& color, const std::string& kit, engine::Color& found) const {
    found = {0, 0, 0, 0};
    const auto* known = engine::FindBy(_colorConverters, &world::ColorConvertValue::Uid, color);
    if (!known) return false;
    auto one = known->TryGetColor(kit);
    if (!one) one = known->TryGetColor("Default");
    found = one.value_or(found);
    return one.has_value();
}

}  // namespace player

TABLE(player::SkinsData, "SkinsData")
