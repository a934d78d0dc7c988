#pragma once
#include "engine/container/Container.h"
#include "game/player/figure/ISkinsDataService.h"

namespace player {

class SkinsSelectManager final : public engine::Implements<ISkinsSelector> {
public:
    explicit SkinsSelectManager(ISkinsDataService& skinsData) : _skinsData(skinsData) {}
    const SkinValue* TryGetSelected() const override { return _skinValue; }
    void Select(const std::string& skin) override { _skinValue = _skinsData.TryGetSkin(skin); }
    void Deselect() override { _skinValue = nullptr; }

private:
    ISkinsDataService& _skinsData;
    const SkinValue* _skinValue = nullptr;
};

}  // namespace player
