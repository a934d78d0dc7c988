#pragma once
#include "engine/container/Container.h"

#include <string>

namespace shop {

// Sells loot boxes. There are none yet.
class LootboxBuyManager final : public engine::Implements<> {
public:
    bool IsItemLootbox(const std::string& /*item*/) const { return false; }
    void AddLootbox(const std::string& /*item*/, int /*quantity*/) {}  // through the mail
};

}  // namespace shop
