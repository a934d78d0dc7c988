#pragma once
#include "engine/container/Container.h"
#include "game/player/figure/ISkinsDataService.h"

namespace player {

// Nothing comes in colours yet.
class SkinsData final : public engine::Implements<ISkinsDataService> {
public:
    const SkinValue* TryGetSkin(const std::string&) const override { return nullptr; }
    engine::Color GetColor(const std::string& /*color*/, const std::string& /*kit*/) const { return {0, 0, 0, 0}; }
};

}  // namespace player
