#pragma once
#include "game/framework/tables/Table.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/world/objects/ColorConvertValue.h"

namespace player {

// The colours of buildings, and of things whose colour is known by name.
class SkinsData final : public engine::Extends<framework::DownloadableScriptableObject, ISkinsDataService> {
public:
    FIELDS(_colorConverters, _skinValues)
    const SkinValue* TryGetSkin(const std::string& uid) const override;
    // The colour of that name in a kit; all 0 when either is unknown. For an unknown kit `TryGetColor` takes "Default".
    engine::Color GetColor(const std::string& color, const std::string& kit) const;
    bool TryGetColor(const std::string& color, const std::string& kit, engine::Color& found) const;

private:
    std::vector<world::ColorConvertValue> _colorConverters;
    std::vector<SkinValue> _skinValues;
};

}  // namespace player
