#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/giving/ItemsForAdd.h"

#include <vector>

namespace loot {

// The things of which the player ever finds only so many.
class LimitDrop final : public engine::Trackable {
public:
    FIELDS(_limits)
    int GetLimit(const std::string& item) const;  // -1 without one

private:
    std::vector<items::ItemForAdd> _limits;
};

}  // namespace loot
