#pragma once
// The clay idols, and what they give: content/tables/IdolsData.json and IdolsDropsData.json.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace offers {

struct IdolValue {
    std::string Uid;   // also an item, a template in Pickables, one in Tools, and a row of ArmsData
    std::string Icon;  // a sprite
    std::string MainDropUid, AdditionalDropUid;
    int MaxRelationshipLevel = 0;
    std::string MaxLvlReward;  // given at the highest level in place of the main table's things: "Spear.3.2"
    int MaxLvlRewardAmount = 0;
    FIELDS(Uid, Icon, MainDropUid, AdditionalDropUid, MaxRelationshipLevel, MaxLvlReward, MaxLvlRewardAmount)
};

// Which events make an idol of a figure that stands in some place, and which a mere figure again.
struct IdolActivationValue {
    std::string Uid;  // of its IdolActivator
    std::vector<std::string> ActivationEvents, DeactivationEvents;
    FIELDS(Uid, ActivationEvents, DeactivationEvents)
};

class IdolsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_values, _activationValues)
    void Clear() override { _values.clear(), _activationValues.clear(); }
    const std::vector<IdolValue>& All() const { return _values; }
    const IdolValue& GetIdol(const std::string& uid) const;  // an unknown one is the first, with a line in the log
    const std::vector<IdolActivationValue>& AllActivations() const { return _activationValues; }

private:
    std::vector<IdolValue> _values;
    std::vector<IdolActivationValue> _activationValues;
};

// One thing that may be drawn. It can be promised: from a level on it comes before all others, until so many have come.
struct IdolDropItemValue {
    std::string Uid;
    int MinAmount = 0, MaxAmount = 0;
    int Weight = 0;
    int MinIdolLvl = 0, MaxIdolLvl = 0;
    int GrantedDropIdolLvl = 0, GrantedDropRequiredAmount = 0;
    int Rare = 0, Stars = 0;  // -1: any rarity
    FIELDS(Uid, MinAmount, MaxAmount, Weight, MinIdolLvl, MaxIdolLvl, GrantedDropIdolLvl, GrantedDropRequiredAmount,
           Rare, Stars)
    std::string GetProperUid() const;  // with rarity and stars, where it has any
};
struct IdolDropGroupValue {
    std::string Uid;
    int MinSelectedPosAmount = 0, MaxSelectedPosAmount = 0;  // how often is drawn
    std::vector<IdolDropItemValue> ItemEntries;
    FIELDS(Uid, MinSelectedPosAmount, MaxSelectedPosAmount, ItemEntries)
};
struct IdolDropValue {
    std::string Uid;
    std::vector<IdolDropGroupValue> Groups;
    FIELDS(Uid, Groups)
};

class IdolsDropsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_drops)
    void Clear() override { _drops.clear(); }
    const std::vector<IdolDropValue>& All() const { return _drops; }

private:
    std::vector<IdolDropValue> _drops;
};

}  // namespace offers
