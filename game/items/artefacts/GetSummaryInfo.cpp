/*
 * Works out what the picked thing would change against what the player wears or holds. Picked
 * filters the selection first, then GetRightCell finds the counterpart, and the differences are
 * rounded to whole percent or points. Cells that are missing, empty or broken count as 0 on either
 * side, so a thing with no counterpart is compared with nothing. The results follow the current
 * selection and storages, as no state is kept.
 */
#include "game/items/artefacts/GetSummaryInfo.h"

#include "engine/container/Service.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/wearing/EquipmentSlots.h"

#include <cmath>

namespace items {
namespace {

// Under the default rounding mode halves go to the even number: 2.5 gives 2 and 3.5 gives 4.
int Nearest(float value) { return static_cast<int>(std::nearbyint(value)); }
// A base of 0 can't be divided by, so a gain from nothing counts as 100 and anything else as 0.
int Percent(float change, float of) { return of == 0 ? (change > 0 ? 100 : 0) : Nearest(change * 100 / of); }

}  // namespace

// The first belt cell is the hand. It may be empty, so callers check Thing before they use it.
const Cell& GetSummaryInfo::Hand() const { return _playerBackpacks.GetBeltStorage().At(0); }

const Cell* GetSummaryInfo::Picked() const {
    const Cell* cell = _selection.Selected();
    return cell && cell->Thing && !cell->IsBroken() ? cell : nullptr;
}
bool GetSummaryInfo::IsWorn(const Cell& cell) const {
    return _playerBackpacks.GetEquipmentStorage().GetIndex(cell) >= 0;
}
bool GetSummaryInfo::IsOnBelt(const Cell& cell) const { return _playerBackpacks.GetBeltStorage().GetIndex(cell) >= 0; }
const Cell* GetSummaryInfo::PickedWeapon() const {
    const Cell* cell = Hand().Thing ? Picked() : nullptr;
    using enum ThingClass;
    // Kind is tested besides the model, because tools have a weapon model too.
    return cell && (cell->Thing->Kind == Weapon || cell->Thing->Kind == LongrangedWeapon) && GetModel(*cell) ? cell
                                                                                                             : nullptr;
}
// Weapons are compared with what he holds, whatever its kind.
const Cell* GetSummaryInfo::GetRightCell(ThingClass kind) const {
    using enum ThingClass;
    if (kind == Weapon || kind == LongrangedWeapon) return &Hand();
    for (const Cell& cell : _playerBackpacks.GetEquipmentStorage().Cells())
        if (cell.Thing && cell.Thing->Kind == kind) return &cell;
    // No worn thing of this kind; the callers take null as 0.
    return nullptr;
}

// Without an identified artefact, or without a bonus of this type, the result is 0.
float GetSummaryInfo::GetParameterFromCell(const Cell* cell, FightParametersType type) const {
    const ArtefactValue* value =
        cell && cell->Thing && !cell->IsBroken() ? _artefacts.Get(cell->ArtefactUnique) : nullptr;
    if (value)
        for (const FightParameterValue& each : value->Parameters)
            if (each.Type == type) return each.Value;
    return 0;
}
int GetSummaryInfo::GetDifference(FightParametersType type) const {
    const Cell* picked = Picked();
    // Subtracts before rounding, so fractions aren't lost twice: 7.4 against 4.6 gives 3. With
    // nothing worn of that kind, the picked thing's whole bonus is the change.
    return picked ? Nearest(GetParameterFromCell(picked, type) -
                            GetParameterFromCell(GetRightCell(picked->Thing->Kind), type))
                  : 0;
}

const actions::WeaponModel* GetSummaryInfo::GetModel(const Cell& cell) const {
    return cell.Thing && !cell.IsBroken() ? _weaponModels.Get(cell.Thing->Uid.Uid) : nullptr;
}
float GetSummaryInfo::GetMeanDamage(const Cell& cell) const {
    if (!GetModel(cell)) return 0;
    const auto [least, most] =
        _parameters.GetItemDamage(cell.Thing->Uid.Uid, cell.Rare, cell.ArtefactUnique ? cell.ArtefactUnique : -1);
    // The cast comes before the halving: 4 and 7 give 5.5, not 5.
    return static_cast<float>(least + most) / 2;
}
int GetSummaryInfo::GetDifferenceDamage() const {  // axes and pickaxes strike, too
    const Cell* picked = Hand().Thing ? Picked() : nullptr;
    // Things already on the belt, the held one included, show no change.
    if (!picked || !GetModel(*picked) || IsOnBelt(*picked)) return 0;
    // A mean of 12 against 10 in hand gives 20. A broken thing in hand has a mean of 0, so a
    // picked one that does damage gives 100.
    return Percent(GetMeanDamage(*picked) - GetMeanDamage(Hand()), GetMeanDamage(Hand()));
}
int GetSummaryInfo::GetDifferenceSpeed() const {  // an empty hand has none
    const Cell* picked = Picked();
    const actions::WeaponModel *held = GetModel(Hand()), *other = picked ? GetModel(*picked) : nullptr;
    // Dividing by the other weapon's time gives the change in blows a second: from 1 second to 0.5
    // is 100 percent, not 50.
    return held && other ? Percent(held->TimeForAttack - other->TimeForAttack, other->TimeForAttack) : 0;
}
int GetSummaryInfo::GetDifferenceCrit() const {
    const Cell* picked = PickedWeapon();
    const actions::WeaponModel* held = GetModel(Hand());
    // The artefact part counts for clothes as well; the weapons' own chances are added only when a
    // weapon is picked.
    return GetDifference(FightParametersType::CritChance) +
           (picked ? Nearest(GetModel(*picked)->CritChance - (held ? held->CritChance : 0)) : 0);
}

float GetSummaryInfo::GetItemArmor(const Cell* cell) const {
    if (!cell || !cell->Thing || cell->IsBroken()) return 0;
    return static_cast<float>(_parameters.GetArtefactArmor(cell->Thing->Uid.Uid, cell->Rare)) +
           GetParameterFromCell(cell, FightParametersType::Defence);
}
int GetSummaryInfo::GetDifferenceArmor() const {
    const Cell* picked = Picked();
    if (!picked || EquipmentSlots::ClothIndex(*picked->Thing) < 0) return 0;
    // A worn thing is set against going without it, so its whole armour is the loss.
    const float change = IsWorn(*picked) ? -GetItemArmor(picked)
                                         : GetItemArmor(picked) - GetItemArmor(GetRightCell(picked->Thing->Kind));
    // The base is the player's full armour, not the piece replaced: 10 in place of 4 with 40 in
    // all gives 15.
    return Percent(change, static_cast<float>(_parameters.GetFullArmor()));
}

}  // namespace items

SERVICE(items::GetSummaryInfo)
