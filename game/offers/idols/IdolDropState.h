#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/offers/idols/IdolsData.h"

namespace craft {
struct IWorldRecipes;
}
namespace engine {
class Random;
}
namespace items {
class ArtefactRaiseData;
class Items;
}  // namespace items

namespace offers {

// How many of a thing have come from a table.
struct IdolDropSaveValue {
    std::string Uid;
    int Counter = 0;
    FIELDS(Uid, Counter)
    bool operator==(const IdolDropSaveValue&) const = default;
};

struct IdolDropStateNeeds {
    using FromContainer = void;
    app::SavedRecord<std::vector<IdolDropSaveValue>, "idoldrop"> _counters;
    const IdolsDropsData& _data;
    const items::Items& _items;
    const items::ArtefactRaiseData& _artefactRaiseData;
    craft::IWorldRecipes& _recipes;
    engine::Random& _random;
};

// Draws what an idol gives. What was promised comes first, and what was drawn counts as given.
class IdolDropState final : public engine::Implements<>, IdolDropStateNeeds {
public:
    explicit IdolDropState(IdolDropStateNeeds needs) : IdolDropStateNeeds(std::move(needs)) {}
    items::ItemsForAdd GetDrops(const std::string& table, int idolLevel);  // nothing from an unknown table
    items::ItemForAdd GetMaxReward(const IdolValue& idol) const;

private:
    struct Entry {
        const IdolDropItemValue* Row;
        std::string SaveUid;
    };
    void Draw(const std::vector<Entry>& entries, int times, int idolLevel, items::ItemsForAdd& drops);
    std::vector<Entry> GetGranted(const std::vector<Entry>& entries, int idolLevel) const;
    const Entry* GetItemEntry(const std::vector<Entry>& entries);
    items::ItemForAdd CreateReward(const Entry& entry);
    items::ItemForAdd Make(const std::string& item, int quantity, int rare, int stars) const;
};

}  // namespace offers
