#pragma once
#include "engine/container/Container.h"

namespace items {
class ContainersFactory;
class ExtendableBackpackSettings;
class PlayerBackpacksManager;
}  // namespace items

namespace shop {

struct BackpackExtenderNeeds {
    using FromContainer = void;
    items::PlayerBackpacksManager& _backpacks;
    items::ContainersFactory& _containersFactory;
    items::ExtendableBackpackSettings& _settings;
};

class BackpackExtender final : public engine::Implements<>, BackpackExtenderNeeds {
public:
    explicit BackpackExtender(BackpackExtenderNeeds needs) : BackpackExtenderNeeds(needs) {}
    void Extend();  // gives him the next larger backpack, if there is one
};

}  // namespace shop
