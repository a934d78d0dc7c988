#pragma once
#include "engine/container/Container.h"

#include <utility>

namespace actions {
class WeaponModels;
struct WeaponModel;
}  // namespace actions

namespace items {

class PlayerBackpacksManager;
class SelectionManager;
enum class FightParametersType;
enum class ThingClass;
struct Cell;
struct IArtefactsContainer;
struct IPlayerParameters;

struct GetSummaryInfoNeeds {
    using FromContainer = void;
    actions::WeaponModels& _weaponModels;
    PlayerBackpacksManager& _playerBackpacks;
    SelectionManager& _selection;
    IArtefactsContainer& _artefacts;
    IPlayerParameters& _parameters;
};

// Compares the picked thing with the one of its kind that the player wears or holds; a thing that he wears, with going
// without it. All in percent, or points of artefacts; 0 where there is nothing to compare.
class GetSummaryInfo final : public engine::Implements<>, GetSummaryInfoNeeds {
public:
    explicit GetSummaryInfo(GetSummaryInfoNeeds needs) : GetSummaryInfoNeeds(needs) {}

    int GetDifference(FightParametersType type) const;  // of what both add as artefacts
    int GetDifferenceDamage() const;
    int GetDifferenceArmor() const;
    int GetDifferenceSpeed() const;
    int GetDifferenceCrit() const;
    const Cell& Hand() const;

private:
    const Cell* Picked() const;        // none for a broken thing, too
    const Cell* PickedWeapon() const;  // with which he could fight in place of what he holds; a tool is none
    bool IsWorn(const Cell& cell) const;
    bool IsOnBelt(const Cell& cell) const;
    const Cell* GetRightCell(ThingClass kind) const;
    float GetParameterFromCell(const Cell* cell, FightParametersType type) const;
    const actions::WeaponModel* GetModel(const Cell& cell) const;  // none for a broken one
    float GetMeanDamage(const Cell& cell) const;
    float GetItemArmor(const Cell* cell) const;
};

}  // namespace items
