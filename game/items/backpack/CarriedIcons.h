#pragma once
#include "engine/container/Container.h"

namespace ui {
class UIAtlases;
}

namespace items {

class PlayerBackpacksManager;

// Has the icons of all that the player carries ready before a window lists them: in each frame it looks after one cell.
class CarriedIcons final : public engine::Implements<engine::ITickable> {
public:
    CarriedIcons(const PlayerBackpacksManager& backpacks, const ui::UIAtlases& icons)
        : _backpacks(backpacks), _icons(icons) {}
    void Tick() override;

private:
    const PlayerBackpacksManager& _backpacks;
    const ui::UIAtlases& _icons;
    std::size_t _next = 0;
};

}  // namespace items
