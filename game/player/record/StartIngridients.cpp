#include "game/player/record/StartIngridients.h"

namespace player {

std::vector<items::Ingredient> StartItems::All() const {
    std::vector<items::Ingredient> all = Belt;
    all.insert(all.end(), Equipment.begin(), Equipment.end());
    all.insert(all.end(), Backpack.begin(), Backpack.end());
    return all;
}

}  // namespace player

TABLE(player::StartIngridients, "StartIngridients")
