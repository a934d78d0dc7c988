#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <utility>
#include <vector>

namespace items {

enum class FightParametersType;
struct FightParameterValue;

struct PlayerParametersRefresh : engine::Signal<> {};  // what he wears may have changed

// What the weapon in the player's hand, his artefacts and his clothes add up to.
struct IPlayerParameters {
    virtual ~IPlayerParameters() = default;
    virtual float GetParameter(FightParametersType type) const = 0;  // the sum of his artefacts: percent, or points
    virtual std::vector<FightParameterValue> GetAll() const = 0;     // one for each type, in their order
    virtual int GetFullArmor() const = 0;

    virtual int GetFullCritChance() const = 0;  // percent; 0 without a weapon
    virtual int GetFullCritDamage() const = 0;  // percent, on top

    // For the weapon that he holds; if it is broken or there is none, for the bare hand.
    virtual float GetFullTimeAttackSpeed() const = 0;           // seconds between two blows
    virtual std::pair<float, float> GetFullDamage() const = 0;  // least and most

    // For any thing, his or not. Without an artefact's id (-1) it counts as an ordinary one.
    virtual std::pair<int, int> GetItemDamage(const std::string& uid, int rare, int artefactUnique = -1) const = 0;
    virtual int GetArtefactArmor(const std::string& uid, int rare) const = 0;
};

}  // namespace items
