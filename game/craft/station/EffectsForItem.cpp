#include "game/craft/station/EffectsForItem.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/skills/SkillEffectsHelper.h"
#include "game/player/skills/SkillEffectsManager.h"

namespace craft {

std::vector<player::WindowView> EffectsForItem::GetEffects(const std::string& item) const {
    std::vector<player::WindowView> lines = _effectsData.GetWindowView(item);
    for (auto& line : {GetDamage(item), GetDurability(item)})
        if (line) lines.push_back(*line);
    return lines;
}

std::optional<player::WindowView> EffectsForItem::GetDamage(const std::string& item) const {
    const actions::WeaponModel* weapon = _weaponModels.Get(item);
    if (!weapon) return {};
    player::WindowView line;
    line.Localization = _localization.Get("Hint.Header.PAttack");
    line.Icon = weapon->Type == actions::WeaponModelType::Melee ? "sword" : "UIicone_characteristic_attack";
    line.Value =
        engine::Format("{0}-{1}", engine::RoundToInt(weapon->MinDamage()), engine::RoundToInt(weapon->MaxDamage()));
    return line;
}

std::optional<player::WindowView> EffectsForItem::GetDurability(const std::string& uid) const {
    const items::Item* item = _items.Get(uid);
    if (!item || !item->Durability) return {};
    player::WindowView line;
    line.Localization = _localization.Get("Durability.Name");
    line.Icon = "durability";
    line.Value = engine::ToText(GetDurability(*item));
    return line;
}

int EffectsForItem::GetDurability(const items::Item& item) {
    using player::SkillEffectsHelper, player::SkillEffectsManager, player::SkillEffectType;
    const auto with = [&](SkillEffectType skill) {
        return engine::RoundToInt(static_cast<float>(item.Durability) *
                                  SkillEffectsManager::GetSkillEffectCoefFromDictionary(skill));
    };
    if (SkillEffectsHelper::IsRecipeInStation("Blacksmith", item.Uid.Uid)) return with(SkillEffectType::Engineer);
    if (items::EquipmentSlots::ClothIndex(item) >= 0 || SkillEffectsHelper::IsRecipeInStation("Armory", item.Uid.Uid))
        return with(SkillEffectType::CheapRepair);
    return item.Durability;
}

}  // namespace craft

SERVICE(craft::EffectsForItem)
