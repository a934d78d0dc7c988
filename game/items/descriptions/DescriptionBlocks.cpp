/*
 * Fills the figures of each description block from the item's data and from what the player has.
 * Fits tells whether a block suits an item, and Set then looks everything up afresh and passes it
 * to the views. Derived blocks run their base's Set first and add their own figures; the
 * encyclopedia block for consumables depends on that order, as it reads which figures the base
 * left visible. Where data is missing, a figure is hidden, shows a fallback or keeps its old text,
 * depending on the block.
 */
#include "game/items/descriptions/DescriptionBlocks.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/bags/Bags.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillEffectsHelper.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>
#include <cmath>

namespace items {
namespace {

using player::SkillEffectType;

// Rounds to the nearest whole number, a half going to the even one in the default rounding mode:
// 50 with a coefficient of 1.25 is 62.5 and gives 62.
int WithSkill(int durability, SkillEffectType skill) {
    const float coef = player::SkillEffectsManager::GetSkillEffectCoefFromDictionary(skill);
    return static_cast<int>(std::nearbyint(static_cast<float>(durability) * coef));
}

}  // namespace

// Only the kind is compared, so an item fits every block that lists its kind.
bool AbstractItemDescriptionBlock::Fits(const Item& item) const {
    return std::ranges::count(MyClasses(), item.Kind) > 0;
}

void ArmorItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    // The durability shown is the item's own scaled by the skill, while the armour below depends
    // on the rarity.
    _durabilityEffect->Set(WithSkill(value.Item->Durability, SkillEffectType::CheapRepair));
    _armorEffect->Set(_playerParameters->GetArtefactArmor(value.Item->Uid.Uid, value.Rare));
}

void BagItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    const std::string& uid = value.Item->Uid.Uid;
    const Bag* bag = _bags->Find(uid);
    // For an unknown bag both figures keep what they showed before.
    if (!bag) return;
    // Contents are saved by uid and the bag's own number, which keeps two bags of one kind apart:
    // uid "Sack" with number 7 is looked up as "Sack[7]". Number 0 stands for no particular bag,
    // so there is nothing to look up.
    IStorage* storage = value.BagUnique == 0
                            ? nullptr
                            : _containersFactory->GetSavedContainer(engine::Format("{0}[{1}]", uid, value.BagUnique));
    const auto isFree = [](const Cell& cell) { return !cell.Thing; };
    _totalSlotsView->Set(bag->Slots);
    // Without a saved storage all slots count as free.
    _freeSlotsView->Set(storage ? static_cast<int>(std::ranges::count_if(storage->Cells(), isFree)) : bag->Slots);
}

// --- Weapons ---

void BaseWeaponItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    const std::string& uid = value.Item->Uid.Uid;
    int durability = value.Item->Durability;
    // The station with the recipe decides which skill counts. Blacksmith is asked first, so a
    // recipe found in both gets Engineer alone; one found in neither keeps the item's durability.
    if (player::SkillEffectsHelper::IsRecipeInStation("Blacksmith", uid))
        durability = WithSkill(durability, SkillEffectType::Engineer);
    else if (player::SkillEffectsHelper::IsRecipeInStation("Armory", uid))
        durability = WithSkill(durability, SkillEffectType::CheapRepair);
    _durabilityEffect->Set(durability);
    const auto [least, most] = _playerParameters->GetItemDamage(uid, value.Rare, value.ArtefactUnique);
    _damageEffect->Set(engine::Format("{0}-{1}", least, most));
}
void BaseWeaponItemDescriptionBlock::SetSpeed(const Item& item, Figure& figure) const {
    const auto* model = _weaponModels->Get(item.Uid.Uid);
    // Hidden without a model or with an attack time of 0 or less; the return below then also
    // avoids dividing by zero.
    figure->Show(model && model->TimeForAttack > 0);
    if (!model || model->TimeForAttack <= 0) return;
    // Speed is the inverse of the attack time: 0.4 shows as 2.5.
    figure->Set(engine::Format("{0:F1}", 1 / model->TimeForAttack));
}
void MeleeWeaponItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    BaseWeaponItemDescriptionBlock::Set(value);
    SetSpeed(*value.Item, _attackSpeedEffect);
}
void LongRangeWeaponItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    BaseWeaponItemDescriptionBlock::Set(value);
    const auto* model = _weaponModels->Get(value.Item->Uid.Uid);
    // Without a model the range reads 0 and stays visible, unlike the speed.
    _rangeEffect->Set(model ? static_cast<int>(std::nearbyint(model->Range())) : 0);
}
void LongRangeWeaponEncyclopediaBlock::Set(const ItemDescriptionValue& value) {
    LongRangeWeaponItemDescriptionBlock::Set(value);
    const auto* model = _weaponModels->Get(value.Item->Uid.Uid);
    const int shots = model ? model->MagazineCapacity : 0;
    // A missing model and a capacity of 0 look the same here: the figure is hidden.
    _magCapacityEffect->Show(shots != 0);
    _magCapacityEffect->Set(shots);
    SetSpeed(*value.Item, _attackSpeedEffect);
}

// --- What one owns ---

void ResourcesItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    const std::string& uid = value.Item->Uid.Uid;
    const auto& things = *_playerBackpacksManager;
    // Either may be absent, and then counts as 0 below.
    const auto chests = things.GetChests(false), store = things.GetWarehouse();
    // Bags, belt and equipment go into one sum: 3 in the inventory, 2 on the belt and 1 worn show
    // as 6.
    _inInventoryEffect->Set(things.GetInventoryWithBags().Count(uid) + things.GetBelt().Count(uid) +
                            things.GetEquipment().Count(uid));
    _inChestsEffect->Set(chests ? chests->Count(uid) : 0);
    _inStoreEffect->Set(store ? store->Count(uid) : 0);
}

void EncyclopediaBlockBuildingValue::Set(const std::string& name, const std::string& icon) {
    _name->SetText(name);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void ResourcesEncyclopediaBlock::Set(const ItemDescriptionValue& value) {
    ResourcesItemDescriptionBlock::Set(value);
    const std::string& uid = value.Item->Uid.Uid;
    std::vector<std::pair<std::string, std::string>> rows;
    std::vector<const stations::Station*> told;
    for (const auto* recipe : _stations->GetRecipesWithIngredient(uid)) {
        const auto* station = _stations->GetStationWithRecipe(recipe->Uid);
        // A station that uses the thing in several recipes gets one row, and a recipe without a
        // station gets none.
        if (!station || std::ranges::count(told, station)) continue;
        told.push_back(station);
        rows.emplace_back(_localization->Get(station->Uid, "Name"), station->Icon);
    }
    for (const auto* lock : _longUnlock->GetAllWithItem(uid))
        rows.emplace_back(_localization->Get(lock->Keys.Header), lock->Picture);
    // The title goes too when there is nothing to list.
    _buildingsTitle->SetActive(!rows.empty());
    // The row views are reused, not created. With 5 views and 3 rows, views 0 to 2 are filled and
    // 3 and 4 hidden; rows beyond the last view aren't shown.
    for (std::size_t i = 0; i < _buildings.size(); ++i) {
        _buildings[i]->Object().SetActive(i < rows.size());
        if (i < rows.size()) _buildings[i]->Set(rows[i].first, rows[i].second);
    }
}

// --- Food and medicine ---

void ConsumableItemDescriptionBlock::Set(const ItemDescriptionValue& value) {
    const player::EffectData* effect = _effectsData->GetData(value.Item->Uid.Uid);
    // The pairs hold pointers to the member figures, so the loop works on the members and not on
    // copies.
    for (const auto& [characteristic, figure] :
         {std::pair{"Health", &_healthEffect}, {"Hunger", &_hungerEffect}, {"Thirst", &_thirstEffect}}) {
        const player::EffectActionData* found = nullptr;
        if (effect) {
            // The first action on a characteristic is the one shown, should there be several.
            const auto action =
                std::ranges::find(effect->Actions, characteristic, &player::EffectActionData::Characteristic);
            if (action != effect->Actions.end()) found = &*action;
        }
        (*figure)->Show(found != nullptr);
        // A negative number brings its own minus, so only the plus is added; zero gets no sign.
        if (found) (*figure)->Set((found->Value > 0 ? "+" : "") + std::to_string(found->Value));
    }
}
void ConsumableEncyclopediaBlock::Set(const ItemDescriptionValue& value) {
    ConsumableItemDescriptionBlock::Set(value);
    // Must follow the base's Set, which has just decided what this item affects; only those
    // amounts are shown.
    _healthAmountEffect->Show(_healthEffect->Object().Active());
    _hungerAmountEffect->Show(_hungerEffect->Object().Active());
    _thirstAmountEffect->Show(_thirstEffect->Object().Active());
    Update();
}
// Set calls this too, so the amounts are right at once and needn't wait for the next update. A
// characteristic that isn't found leaves its text alone.
void ConsumableEncyclopediaBlock::Update() {
    for (const auto& [uid, figure] : {std::pair{"Thirst", &_thirstAmountEffect}, {"Hunger", &_hungerAmountEffect}})
        if (const auto* scale = _characteristicManager->GetCharacteristic(uid))
            (*figure)->Set(engine::Format("{0}/{1}", scale->Value(), scale->Max()));
    // Health comes from its own interface and not from the characteristics.
    _healthAmountEffect->Set(engine::Format("{0}/{1}", _health->GetCurrent(), _health->GetMax()));
}

}  // namespace items

COMPONENT(items::EmptyItemDescriptionBlock)
COMPONENT(items::ArmorItemDescriptionBlock)
COMPONENT(items::BagItemDescriptionBlock)
COMPONENT(items::MeleeWeaponItemDescriptionBlock)
COMPONENT(items::LongRangeWeaponItemDescriptionBlock)
COMPONENT(items::MeleeWeaponEncyclopediaBlock)
COMPONENT(items::LongRangeWeaponEncyclopediaBlock)
COMPONENT(items::ResourcesItemDescriptionBlock)
COMPONENT(items::EncyclopediaBlockBuildingValue)
COMPONENT(items::ResourcesEncyclopediaBlock)
COMPONENT(items::ConsumableItemDescriptionBlock)
COMPONENT(items::ConsumableEncyclopediaBlock)
