#include "game/items/giving/CreditedItems.h"

#include "game/craft/found/IWorldRecipes.h"
#include "game/items/table/Item.h"
#include "game/money/coins/CoinsValue.h"
#include "game/npc/notes/NotesAddSignal.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/death/WatchManager.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"

namespace items {

bool CreditedItems::Credit(const std::string& uid, const Item* item, int quantity, const std::string& placement,
                           bool isTaken) const {
    if (const auto coins = money::CoinsOf(uid))
        _coinsAdd.Fire({.Type = *coins, .Quantity = quantity, .Placement = placement});
    else if (uid == "LevelUp")
        for (int i = 0; i < quantity; ++i) _addExperience.Fire(player::ExpType::LevelUp);
    else if (uid == "Experience")
        _addQuantityExperience.Fire(quantity);
    else if (uid == "Watch")
        _watchManager.Add(quantity);
    else if (item && item->Kind == ThingClass::Perk)
        _perkAdd.Fire(quantity, placement);
    else if (item && item->Kind == ThingClass::Recipe)
        _recipeAdd.Fire(uid);
    else if (item && item->Kind == ThingClass::Note)
        _notesAdd.Fire(uid, isTaken);
    else
        return false;
    return true;
}

}  // namespace items
