#pragma once
#include "engine/container/Container.h"
#include "game/loot/treasures/ITreasuresCreator.h"

namespace loot {

class TreasuresCreator final : public engine::Implements<ITreasuresCreator> {
public:
    void CreateOnLocation(const std::string&, engine::SceneObject&) override {}
    void CreateOnCurrentLocation() override {}
    engine::SceneObject* CreateInPlace(const std::string&, TreasurePlace&) override { return nullptr; }
    engine::SceneObject* CreateInPlace(const std::string&, const std::string&, TreasurePlace&) override {
        return nullptr;
    }
    void Destroy() override {}
    void ReNew() override {}
    void Stop() override {}
    std::vector<engine::SceneObject*> GetLastCreated() const override { return {}; }
};

}  // namespace loot
