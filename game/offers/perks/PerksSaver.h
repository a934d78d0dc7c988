#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"
#include "game/offers/perks/PerkNames.h"

#include <vector>

namespace offers {

class PerksData;

struct PerkLevelSaveValue {
    PerkNames Uid = PerkNames::NotDefined;
    int Level = 0;
    FIELDS(Uid, Level)
    bool operator==(const PerkLevelSaveValue&) const = default;
};
struct PerksSaveValue {
    int Cards = 0;
    std::vector<PerkLevelSaveValue> Levels;  // one for each perk of the table
    std::string FreeStep;                    // the step of the story that has given a level last
    FIELDS(Cards, Levels, FreeStep)
    bool operator==(const PerksSaveValue&) const = default;
};

// The player's perk cards, and what was made of them. The red mark on their tab counts those that he can raise.
class PerksSaver final : public engine::Implements<chains::ISourceForRedMarks> {
public:
    PerksSaver(app::SavedRecord<PerksSaveValue, "perks.save.value"> record, PerksData& data);

    int GetCards() const { return _record->Cards; }
    const std::vector<PerkLevelSaveValue>& GetPerkLevels() const { return _record->Levels; }
    void AddCards(int count);
    PerkNames GetFreePerk() const;   // of which the story gives a level now; none once he has it
    void AddCardsForFreePerk();      // as many as its next level still takes
    bool NextLevel(PerkNames perk);  // pays for it; false when it can't

    chains::RedMarkType Type() const override { return chains::RedMarkType::Perks; }
    int GetValue() const override;
    void Listen(engine::Callback<chains::RedMarkType, int> listener) override { _marks.Listen(std::move(listener)); }
    void UnListen(engine::Callback<chains::RedMarkType, int> listener) override { _marks.Unlisten(listener); }

private:
    void Save();
    PerkLevelSaveValue* Find(PerkNames perk) const;                 // none, and a line in the log, for an unknown one
    bool CanPay(const PerkLevelSaveValue& level, int* cost) const;  // false at the highest level, too

    app::SavedRecord<PerksSaveValue, "perks.save.value"> _record;
    PerksData& _data;
    engine::Signal<chains::RedMarkType, int> _marks;
};

}  // namespace offers
