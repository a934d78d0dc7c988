#pragma once
#include "engine/container/Container.h"
#include "game/loot/drops/IDropGenerator.h"

namespace loot {

class DropGeneratorForPlaces final : public engine::Implements<IDropGenerator> {
public:
    void Generate(DropContainerComponent&, const std::string&) override {}
    void Generate(engine::SceneObject&, const std::string&) override {}
    void Destroy() override {}
    void SetDropContainerState(engine::SceneObject&, const Container&) override {}
};

}  // namespace loot
