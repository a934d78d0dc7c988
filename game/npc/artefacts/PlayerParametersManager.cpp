/*
 * Works out the player's fight figures from what he holds and wears at the moment of asking; no
 * result is kept, so nothing has to be refreshed. Weapon figures go through InHand to the weapon
 * models, and armour is summed over the equipment.
 */
#include "game/npc/artefacts/PlayerParametersManager.h"

#include "engine/container/Service.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/player/effects/EffectsData.h"

#include <cmath>

namespace npc {

// The first belt cell counts as the hand. If it is empty or its thing is broken, the model called
// "Hand" is used. The result can still be null, which the callers turn into zeros.
const actions::WeaponModel* PlayerParametersManager::InHand() const {
    const items::Cell& hand = _backpacks.GetBeltStorage().At(0);
    return _weapons.Get(hand.Thing && !hand.IsBroken() ? hand.Thing->Uid.Uid : "Hand");
}

// Empty cells and broken pieces add nothing: pieces of 5 and 3 with the 3 broken make 5.
int PlayerParametersManager::GetFullArmor() const {
    int armor = 0;
    for (const items::Cell& cell : _backpacks.GetEquipment().Cells())
        if (cell.Thing && !cell.IsBroken()) armor += GetArtefactArmor(cell.Thing->Uid.Uid, cell.Rare);
    return armor;
}
int PlayerParametersManager::GetFullCritChance() const {
    const actions::WeaponModel* weapon = InHand();
    // Rounds to the nearest whole number, halves to the even one by default: 12.5 gives 12 and
    // 13.5 gives 14.
    return weapon ? static_cast<int>(std::lrint(weapon->CritChance)) : 0;
}
int PlayerParametersManager::GetFullCritDamage() const {
    const actions::WeaponModel* weapon = InHand();
    return weapon ? static_cast<int>(std::lrint(weapon->CritDamage)) : 0;
}
float PlayerParametersManager::GetFullTimeAttackSpeed() const {
    const actions::WeaponModel* weapon = InHand();
    // 0 stands for no weapon model, so check it before dividing by it.
    return weapon ? weapon->TimeForAttack : 0;
}
std::pair<float, float> PlayerParametersManager::GetFullDamage() const {
    const actions::WeaponModel* weapon = InHand();
    return weapon ? std::pair(weapon->MinDamage(), weapon->MaxDamage()) : std::pair(0.f, 0.f);
}
// Looks up the uid itself, whatever the player holds, and rounds both ends, unlike GetFullDamage.
// The two numbers after the uid are ignored, and an unknown uid gives zeros.
std::pair<int, int> PlayerParametersManager::GetItemDamage(const std::string& uid, int, int) const {
    const actions::WeaponModel* weapon = _weapons.Get(uid);
    if (!weapon) return {0, 0};
    return {static_cast<int>(std::lrint(weapon->MinDamage())), static_cast<int>(std::lrint(weapon->MaxDamage()))};
}
// The second number is ignored, so the rarity passed by GetFullArmor does not alter the sum.
int PlayerParametersManager::GetArtefactArmor(const std::string& uid, int) const { return _effects.GetArmor(uid); }

}  // namespace npc

STAND_IN(npc::PlayerParametersManager)
