#include "game/quests/support/HandOver.h"

#include "game/items/backpack/PlayerBackpacksManager.h"

namespace quests {

bool TakeIntoHand(items::PlayerBackpacksManager& things, const items::StackContainer& from, const std::string& item) {
    items::Cell* cell = from.GetFirstCellWithItem(item);
    if (!cell) return false;
    items::IStorage& belt = things.GetBeltStorage();
    if (cell != &belt.At(0)) belt.At(0).Swap(*cell);  // the other way round an empty hand stays empty
    from.Storage().Fire();
    belt.Fire();
    return true;
}

}  // namespace quests
