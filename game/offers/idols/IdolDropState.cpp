#include "game/offers/idols/IdolDropState.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/table/Items.h"

#include <algorithm>

namespace offers {

items::ItemsForAdd IdolDropState::GetDrops(const std::string& table, int idolLevel) {
    items::ItemsForAdd drops;
    const IdolDropValue* drop = engine::FindBy(_data.All(), &IdolDropValue::Uid, table);
    if (!drop) {
        engine::LogError("[IdolDropState] no drop table with uid [" + table + "]");
        return drops;
    }
    for (const IdolDropGroupValue& group : drop->Groups) {
        std::vector<Entry> entries;
        for (const IdolDropItemValue& row : group.ItemEntries)
            entries.push_back({&row, drop->Uid + "." + group.Uid + "." + row.GetProperUid()});
        std::ranges::stable_sort(entries, {}, [](const Entry& each) { return each.Row->GrantedDropIdolLvl; });
        const int times = _random.IntUpTo(group.MinSelectedPosAmount, group.MaxSelectedPosAmount);
        Draw(entries, times, idolLevel, drops);
    }
    return drops;
}

// Each comes once, unless more of it was promised.
void IdolDropState::Draw(const std::vector<Entry>& entries, int times, int idolLevel, items::ItemsForAdd& drops) {
    std::vector<Entry> candidates = entries;
    std::erase_if(candidates, [&](const Entry& each) {
        return idolLevel < each.Row->MinIdolLvl || idolLevel > each.Row->MaxIdolLvl;
    });
    while (times-- > 0) {
        const std::vector<Entry> granted = GetGranted(entries, idolLevel);
        const Entry* drawn = GetItemEntry(granted.empty() ? candidates : granted);
        if (!drawn) return;
        drops.Items.push_back(CreateReward(*drawn));
        std::erase_if(candidates, [row = drawn->Row](const Entry& each) { return each.Row == row; });
    }
}

// The drops that are still owed, of the lowest idol level that owes any. A recipe that he knows isn't.
std::vector<IdolDropState::Entry> IdolDropState::GetGranted(const std::vector<Entry>& entries, int idolLevel) const {
    std::vector<Entry> granted;
    for (const Entry& each : entries) {
        const auto* known = engine::FindBy(*_counters, &IdolDropSaveValue::Uid, each.SaveUid);
        const bool isOwed = idolLevel >= each.Row->GrantedDropIdolLvl &&
                            (known ? known->Counter : 0) < each.Row->GrantedDropRequiredAmount &&
                            !_recipes.IsRecipeOpened(each.Row->Uid);
        if (isOwed && (granted.empty() || granted.front().Row->GrantedDropIdolLvl == each.Row->GrantedDropIdolLvl))
            granted.push_back(each);
    }
    return granted;
}

// Draws an entry by weight, with a little favour for the first.
const IdolDropState::Entry* IdolDropState::GetItemEntry(const std::vector<Entry>& entries) {
    int total = 0, sum = 0;
    for (const Entry& each : entries) total += each.Row->Weight;
    const int drawn = _random.Int(0, total);
    const auto found =
        std::ranges::find_if(entries, [&](const Entry& each) { return (sum += each.Row->Weight) >= drawn; });
    return found == entries.end() ? nullptr : &*found;
}

items::ItemForAdd IdolDropState::CreateReward(const Entry& entry) {
    const IdolDropItemValue& row = *entry.Row;
    const int quantity = _random.IntUpTo(row.MinAmount, row.MaxAmount);
    const int rare = row.Rare == -1 ? _artefactRaiseData.GetRandomRare(_random) : row.Rare;
    engine::FindOrAdd(*_counters, &IdolDropSaveValue::Uid, entry.SaveUid).Counter += quantity;
    _counters.Save();
    return Make(row.Uid, quantity, rare, row.Stars);
}
items::ItemForAdd IdolDropState::GetMaxReward(const IdolValue& idol) const {
    using Tables = items::ArtefactsFromTables;
    const std::string uid = Tables::GetItemUid(idol.MaxLvlReward);
    const int rare = Tables::GetRare(idol.MaxLvlReward, _items.Get(uid));
    return Make(uid, idol.MaxLvlRewardAmount, rare == -1 ? _artefactRaiseData.GetRandomRare(_random) : rare,
                Tables::GetStars(idol.MaxLvlReward));
}
items::ItemForAdd IdolDropState::Make(const std::string& item, int quantity, int rare, int stars) const {
    items::ItemForAdd thing = items::ItemForAdd::Of(*_items.Get(item), quantity);
    thing.Rare = rare;
    thing.Stars = stars;
    return thing;
}

}  // namespace offers

SERVICE(offers::IdolDropState)
