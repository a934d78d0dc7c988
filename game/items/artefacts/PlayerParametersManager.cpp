#include "game/items/artefacts/PlayerParametersManager.h"

#include "engine/container/Service.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/effects/EffectsData.h"

#include <algorithm>
#include <cmath>

namespace items {

using enum FightParametersType;

static int Nearest(float value) { return static_cast<int>(std::nearbyint(value)); }  // a half goes to the even one

PlayerParametersManager::PlayerParametersManager(PlayerParametersManagerNeeds needs)
    : PlayerParametersManagerNeeds(needs), _told(GetAll()) {
    _itemsRefresh.Listen(this, &PlayerParametersManager::Refresh);
    for (IStorage* worn : {&_playerBackpacks.GetBeltStorage(), &_playerBackpacks.GetEquipmentStorage()})
        worn->Listen({this, &PlayerParametersManager::Refresh});  // something may break
}
void PlayerParametersManager::Refresh() {
    std::vector<FightParameterValue> now = GetAll();
    if (now == _told) return;
    _told = std::move(now);
    _parametersRefresh.Fire();
}

std::vector<FightParameterValue> PlayerParametersManager::GetAll() const {
    std::vector<FightParameterValue> sums;
    for (const FightParametersType type : {Health, Attack, Defence, HitSpeed, CritChance})
        sums.push_back({.Type = type});
    for (IStorage* storage : {&_playerBackpacks.GetBeltStorage(), &_playerBackpacks.GetEquipmentStorage()})
        for (const Cell& cell : storage->Cells()) {
            if (!cell.Thing || cell.Rare == 0 || cell.ArtefactUnique == 0 || cell.IsBroken()) continue;
            const ArtefactValue* artefact = _artefacts.Get(cell.ArtefactUnique);
            if (!artefact) continue;
            for (const FightParameterValue& each : artefact->Parameters)
                sums[static_cast<std::size_t>(each.Type)].Value += each.Value;
        }
    return sums;
}
float PlayerParametersManager::GetParameter(FightParametersType type) const {
    return GetAll()[static_cast<std::size_t>(type)].Value;
}

// --- Clothes ---

int PlayerParametersManager::GetArtefactArmor(const std::string& uid, int rare) const {
    const Item* item = _items.Get(uid);
    if (!item) return 0;
    return Nearest(_raiseData.GetRaise(static_cast<float>(_effects.GetArmor(uid)), rare, item->Kind, Defence));
}
int PlayerParametersManager::GetFullArmor() const {
    int armor = Nearest(GetParameter(Defence));
    for (const Cell& cell : _playerBackpacks.GetEquipmentStorage().Cells())
        if (cell.Thing && !cell.IsBroken()) armor += GetArtefactArmor(cell.Thing->Uid.Uid, cell.Rare);
    return Nearest(static_cast<float>(armor) * offers::PerksManager::GetCurrentCoef(offers::PerkNames::Liveliness));
}

// --- Weapons ---

const Cell& PlayerParametersManager::Hand() const { return _playerBackpacks.GetBeltStorage().At(0); }
const actions::WeaponModel* PlayerParametersManager::Weapon() const {
    const Cell& hand = Hand();
    return _weaponModels.Get(hand.Thing && !hand.IsBroken() ? hand.Thing->Uid.Uid : "Hand");
}

int PlayerParametersManager::GetFullCritChance() const {
    const Item* item = Hand().Thing;
    const actions::WeaponModel* weapon = item ? _weaponModels.Get(item->Uid.Uid) : nullptr;
    return weapon ? Nearest(weapon->CritChance + GetParameter(CritChance)) : 0;
}
int PlayerParametersManager::GetFullCritDamage() const {
    const Item* item = Hand().Thing;
    const actions::WeaponModel* weapon = item ? _weaponModels.Get(item->Uid.Uid) : nullptr;
    return weapon ? Nearest(weapon->CritDamage) : 0;
}
float PlayerParametersManager::GetFullTimeAttackSpeed() const {
    const actions::WeaponModel* weapon = Weapon();
    return weapon ? weapon->TimeForAttack / (GetParameter(HitSpeed) / 100 + 1) : 0;
}
std::pair<float, float> PlayerParametersManager::GetFullDamage() const {
    const actions::WeaponModel* weapon = Weapon();
    if (!weapon) return {};
    const Cell& hand = Hand();
    const auto kind = hand.Thing && !hand.IsBroken() ? hand.Thing->Kind : ThingClass::Weapon;
    const float bonus = GetParameter(Attack) / 100 + 1;
    auto full = [&](float damage) { return bonus * _raiseData.GetRaise(damage, hand.Rare, kind, Attack); };
    return {full(weapon->MinDamage()), full(weapon->MaxDamage())};
}
std::pair<int, int> PlayerParametersManager::GetItemDamage(const std::string& uid, int rare, int artefactUnique) const {
    const Item* item = _items.Get(uid);
    const actions::WeaponModel* weapon = _weaponModels.Get(uid);
    if (!item || !weapon) return {};
    float bonus = 1;
    if (const ArtefactValue* artefact = _artefacts.Get(artefactUnique)) {
        const auto attack = std::ranges::find(artefact->Parameters, Attack, &FightParameterValue::Type);
        if (attack != artefact->Parameters.end()) bonus += attack->Value / 100;
    }
    auto full = [&](float damage) { return Nearest(bonus * _raiseData.GetRaise(damage, rare, item->Kind, Attack)); };
    return {full(weapon->MinDamage()), full(weapon->MaxDamage())};
}

}  // namespace items

SERVICE(items::PlayerParametersManager)
