#pragma once
#include <string>

namespace app {
struct AddExperience;
struct AddQuantityExperience;
}  // namespace app
namespace craft {
struct WorldRecipesAddRecipe;
}
namespace money {
struct CoinsAdd;
}
namespace npc {
struct NotesAddSignal;
}
namespace offers {
struct PerkAddSignal;
}
namespace player {
class WatchManager;
}

namespace items {

struct Item;

// Things that nobody carries, such as coins, experience and notes: who gets one has it at once.
struct CreditedItems {
    using FromContainer = void;
    money::CoinsAdd& _coinsAdd;
    app::AddExperience& _addExperience;
    app::AddQuantityExperience& _addQuantityExperience;
    player::WatchManager& _watchManager;
    offers::PerkAddSignal& _perkAdd;
    craft::WorldRecipesAddRecipe& _recipeAdd;
    npc::NotesAddSignal& _notesAdd;

    // False for an ordinary thing, which somebody has to put somewhere.
    bool Credit(const std::string& uid, const Item* item, int quantity, const std::string& placement,
                bool isTaken) const;
};

}  // namespace items
