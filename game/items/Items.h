#pragma once
#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/items/Item.h"

#include <memory>

namespace items {

// All kinds of items.
class Items final : public engine::Implements<> {
public:
    const Item* Get(const std::string& uid);
    const Item* Get(const ThingType& thing) { return Get(thing.Uid); }
    bool Contains(const std::string& uid) { return Get(uid) != nullptr; }

private:
    // Until there is a table every name is an item, so that nothing saved is lost.
    engine::OrderedMap<std::string, Item> _known;
};

}  // namespace items
