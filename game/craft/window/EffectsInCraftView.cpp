#include "game/craft/window/EffectsInCraftView.h"

#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/craft/station/EffectsForItem.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/items/table/Items.h"

namespace craft {

void EffectsInCraftView::Set(const std::string& item, int rare) {
    std::vector<std::pair<std::string, std::string>> rows;  // a value and its sign
    if (const actions::WeaponModel* weapon = _weaponsData->Get(item)) {
        const auto [least, most] = _playerParameters->GetItemDamage(item, rare);
        const bool isFar = weapon->Type == actions::WeaponModelType::LongRange;
        rows.emplace_back(engine::Format("{0}-{1}", least, most), isFar ? "characteristic_attack" : "sword");
    }
    if (const int armour = _playerParameters->GetArtefactArmor(item, rare))
        rows.emplace_back(std::to_string(armour), "characteristic_defence");
    const items::Item* row = _itemsData->Get(item);
    if (row && row->Durability) rows.emplace_back(std::to_string(EffectsForItem::GetDurability(*row)), "durability");

    Object().SetActive(!rows.empty());
    for (std::size_t i = 0; i < _effects.size(); ++i) {
        _effects[i]->Show(i < rows.size());
        if (i < rows.size()) _effects[i]->Set(rows[i].first, rows[i].second);
    }
}

}  // namespace craft

COMPONENT(craft::EffectsInCraftView)
