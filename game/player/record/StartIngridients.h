#pragma once
// What a new game begins with.

#include "game/framework/tables/Table.h"
#include "game/items/table/Ingredient.h"
#include "game/money/coins/CoinsType.h"

#include <cstdint>
#include <vector>

namespace player {

struct StartItems {
    std::vector<items::Ingredient> Belt, Equipment, Backpack;
    std::vector<items::Ingredient> All() const;
    FIELDS(Belt, Equipment, Backpack)
};

class StartIngridients final : public engine::Trackable {
public:
    FIELDS(_startItems, _startDublons, _startStamina, _startWatch)
    const std::vector<items::Ingredient>& Belt() const { return _startItems.Belt; }
    const std::vector<items::Ingredient>& Backpack() const { return _startItems.Backpack; }
    const std::vector<items::Ingredient>& Equipment() const { return _startItems.Equipment; }
    int StartDublons() const { return _startDublons; }
    int StartCraftStamina() const { return _startStamina; }
    int StartWatch() const { return _startWatch; }
    std::int64_t GetCoinsByType(money::CoinsType) const { return 0; }

private:
    StartItems _startItems;
    int _startDublons = 0, _startStamina = 0, _startWatch = 0;
};

}  // namespace player
