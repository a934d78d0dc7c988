#include "game/items/selection/SelectableBackpackGetter.h"

#include "engine/container/Service.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"

namespace items {

const ISelectableBackpack* SelectableBackpackGetter::GetSelected() const {
    const CellContainer* container = _selectionManager.SelectedContainer();
    if (!container) return nullptr;
    for (const ISelectableBackpack* each : *_backpacks)
        if (each->StorageUid() == container->Storage().Uid()) return each;
    return nullptr;
}

}  // namespace items

SERVICE(items::SelectableBackpackGetter)
