#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/offers/idols/IdolsData.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
}

namespace offers {

class IdolDropState;

struct IdolSaveValue {
    std::string Uid;
    int RelationshipLvl = 0;
    FIELDS(Uid, RelationshipLvl)
    bool operator==(const IdolSaveValue&) const = default;
};

// An idol that the player has just met again, with what it has given him.
struct Idol {
    IdolValue Value;
    int FormerRelationShipLvl = 0, CurrentRelationShipLvl = 0;
    items::ItemsForAdd MainRewards, AdditionalRewards;
    bool IsInMail = false;  // there wasn't room for all of it
};

struct IdolOpenServiceNeeds {
    using FromContainer = void;
    app::SavedRecord<std::vector<IdolSaveValue>, "idols"> _levels;
    const IdolsData& _idols;
    IdolDropState& _drops;
    app::AddItemGroup& _addItemGroup;
    ads::AnalyticsRaft& _analytics;
};

// Each meeting makes idol and player better friends, up to a level, and is paid at once.
class IdolOpenService final : public engine::Implements<>, IdolOpenServiceNeeds {
public:
    explicit IdolOpenService(IdolOpenServiceNeeds needs) : IdolOpenServiceNeeds(std::move(needs)) {}
    Idol Open(const std::string& uid);
};

}  // namespace offers
