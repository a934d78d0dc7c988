#pragma once
#include "engine/container/Requests.h"
#include "game/items/selection/ISelectableBackpack.h"

namespace items {

class SelectionManager;

// Tells which panel of found things the picked cell belongs to.
class SelectableBackpackGetter final : public engine::Implements<> {
public:
    SelectableBackpackGetter(SelectionManager& selectionManager,
                             engine::Lazy<engine::All<ISelectableBackpack>> backpacks)
        : _selectionManager(selectionManager), _backpacks(std::move(backpacks)) {}
    const ISelectableBackpack* GetSelected() const;  // none for what the player carries

private:
    SelectionManager& _selectionManager;
    engine::Lazy<engine::All<ISelectableBackpack>> _backpacks;
};

}  // namespace items
