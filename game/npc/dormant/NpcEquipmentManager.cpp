/*
 * Dresses a character and puts a weapon into its hand, both by uids of items.
 * NpcEquipmentManager::Equip passes the cloth list and the weapon uid to the two components on the
 * character, then sets the animator's spear flag. The weapon component looks the uid up in the
 * EquipWeaponPrefabs table and instantiates the row's template under the left or right hand. The
 * manager remembers the cloth component by the character's id, so GetMyCloth answers only after an
 * Equip that found one.
 */
#include "game/npc/dormant/NpcEquipmentManager.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/items/table/Items.h"
#include "game/player/figure/ClothData.h"

namespace npc {
namespace {

// True for an empty uid and for one made only of spaces; a tab or any other character makes it
// count as a real uid.
bool IsBlank(const std::string& uid) { return uid.find_first_not_of(' ') == std::string::npos; }

}  // namespace

// Gives null for a uid without a row, so callers test the result before they read it.
const EquipWeaponPrefab* EquipWeaponPrefabs::GetWeapon(const std::string& uid) const {
    return engine::FindBy(_prefabs, &EquipWeaponPrefab::Uid, uid);
}
int EquipWeaponPrefabs::GetToolId(const std::string& uid) const {
    const EquipWeaponPrefab* weapon = GetWeapon(uid);
    return weapon ? weapon->ToolId : 0;
}

void NpcClothEquipment::Equip(const std::vector<std::string>& items) {
    _currentCloth = items;
    _clothData->Dress(*_figure, items);
}

void NpcWeaponEquipment::Equip(const std::string& uid) {
    if (IsBlank(uid)) return ShowCurrentWeapon(false);
    const EquipWeaponPrefab* weapon = _weaponPrefabs->GetWeapon(uid);
    // An unknown uid stops here, before the hand is cleared, so he goes on holding what he had.
    if (!weapon) return engine::LogError("Nobody can hold \"" + uid + "\": \"EquipWeaponPrefabs\" has no such row");
    engine::SceneObject& hand = (weapon->IsLeftHand ? _leftHand : _rightHand)->Object();
    for (engine::SceneObject* held : hand.Children()) held->Destroy();
    // Only the chosen hand was emptied above. A weapon held in the other hand is still there, and
    // this hides it before _currentWeapon moves on to the new one.
    ShowCurrentWeapon(false);
    const auto prefab = weapon->WeaponPrefab.empty()
                            ? nullptr
                            : GetWorld().Get<engine::Resources>().Get<engine::Template>(weapon->WeaponPrefab);
    _currentWeapon = prefab ? &engine::Instantiate(prefab->Object(), &hand) : nullptr;
}
void NpcWeaponEquipment::ShowCurrentWeapon(bool isShow) {
    if (_currentWeapon) _currentWeapon->SetActive(isShow);
}

void NpcEquipmentManager::Equip(engine::SceneObject& character, const std::vector<std::string>& cloth,
                                const std::string& weapon) {
    if (auto* clothes = character.Get<NpcClothEquipment>()) {
        _botsCloth[character.Id()] = clothes;
        clothes->Equip(cloth);
    } else {
        engine::LogError(character.Name() + " can't be dressed: it has no NpcClothEquipment");
    }
    auto* hands = character.Get<NpcWeaponEquipment>();
    // Returning here also skips the "Spear" flag below, which then keeps its last value.
    if (!hands) return engine::LogError(character.Name() + " can't be armed: it has no NpcWeaponEquipment");
    hands->Equip(weapon);
    const items::Item* item = IsBlank(weapon) ? nullptr : _items.Get(items::ThingType(weapon));
    if (auto* animator = character.Get<engine::Animator>())
        animator->Set("Spear", item && item->Use == items::ThingUse::Spear);
}
std::vector<std::string> NpcEquipmentManager::GetMyCloth(engine::SceneObject& character) const {
    const auto found = _botsCloth.find(character.Id());
    // The entry holds a Ref, so it's tested too before it is used: finding the id alone doesn't
    // prove that the component is there.
    if (found != _botsCloth.end() && found->second) return found->second->GetCurrentCloth();
    engine::LogError(character.Name() + " was never dressed");
    return {};
}

}  // namespace npc

COMPONENT(npc::NpcClothEquipment)
COMPONENT(npc::NpcWeaponEquipment)
SERVICE(npc::NpcEquipmentManager)
TABLE(npc::EquipWeaponPrefabs, "EquipWeaponPrefabs")
