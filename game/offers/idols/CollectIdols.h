#pragma once
// Idols that were bought are handed to the player: _collectIdols.Fire({{"ClayFox", "ClayFox"}, {this, &Shop::OnEnd}});

#include "engine/core/Signal.h"
#include "game/items/giving/ItemsForAdd.h"

#include <string>
#include <vector>

namespace offers {

struct CollectIdolsValue {
    std::vector<std::string> Uids;  // opened in this order; one may come several times
    engine::Callback<> OnComplete;  // when the player has seen them all

    static CollectIdolsValue Of(const items::ItemsForAdd& idols, engine::Callback<> onComplete) {
        CollectIdolsValue value{.OnComplete = std::move(onComplete)};
        for (const items::ItemForAdd& each : idols.Items) value.Uids.insert(value.Uids.end(), each.Quantity, each.Uid);
        return value;
    }
};

struct CollectIdols : engine::Signal<const CollectIdolsValue&> {};

}  // namespace offers
