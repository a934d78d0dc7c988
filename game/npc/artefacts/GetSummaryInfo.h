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
struct Cell;
enum class ThingClass;
}  // namespace items

namespace npc {

enum class FightParametersType;
struct IArtefactsContainer;
struct IPlayerParameters;

struct GetSummaryInfoNeeds {
    using FromContainer = void;
    actions::WeaponModels& _weaponModels;
    items::PlayerBackpacksManager& _playerBackpacks;
    items::SelectionManager& _selection;
    IArtefactsContainer& _artefacts;
    IPlayerParameters& _parameters;
};

// Compares the picked thing with the one of its kind that the player wears or holds; what he wears, with going without.
// All in per cent, or points of the finds; 0 where there is nothing to compare.
class GetSummaryInfo final : public engine::Implements<>, GetSummaryInfoNeeds {
public:
    explicit GetSummaryInfo(GetSummaryInfoNeeds needs) : GetSummaryInfoNeeds(needs) {}

    int GetDifference(FightParametersType type) const;  // of what both add as finds
    int GetDifferenceDamage() const;
    int GetDifferenceArmor() const;
    int GetDifferenceSpeed() const;
    int GetDifferenceCrit() const;
    const items::Cell& Hand() const;

private:
    const items::Cell* Picked() const;        // none for a broken thing, too
    const items::Cell* PickedWeapon() const;  // to fight with in place of what he holds; a tool is none
    bool IsWorn(const items::Cell& cell) const;
    bool IsOnBelt(const items::Cell& cell) const;
    const items::Cell* GetRightCell(items::ThingClass kind) const;
    float GetParameterFromCell(const items::Cell* cell, FightParametersType type) const;
    const actions::WeaponModel* GetModel(const items::Cell& cell) const;  // none for a broken one
    float GetMeanDamage(const items::Cell& cell) const;
    float GetItemArmor(const items::Cell* cell) const;
};

}  // namespace npc
