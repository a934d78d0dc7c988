#include "game/player/effects/ItemsForConsume.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/PlayerStatus.h"

#include <algorithm>

namespace player {
namespace {

bool IsWorked(const std::string& characteristic) {
    return characteristic == PlayerStatus::HEALTH || characteristic == PlayerStatus::HUNGER ||
           characteristic == PlayerStatus::THIRST;
}
template <class F>
bool All(const EffectData& effect, F holds) {
    return std::all_of(effect.Actions.begin(), effect.Actions.end(), holds);
}

}  // namespace

const EffectData* ItemsForConsume::EffectOf(const std::string& item, const std::string& characteristic) const {
    const EffectData* effect = _effectsData.GetData(item);
    if (!effect) return nullptr;
    return engine::FindBy(effect->Actions, &EffectActionData::Characteristic, characteristic) ? effect : nullptr;
}

// There has to be something that helps and does no harm: only then the thing that helps most is chosen, whatever else
// it does, but never one that costs health: he may have little left. Of things that help alike it is the last one.
items::Cell* ItemsForConsume::NeedForRefill(const std::string& characteristic, bool up) const {
    if (!IsWorked(characteristic)) return nullptr;
    auto suits = [&](const EffectActionData& action) {
        return action.Type == EffectType::increment && (up ? action.Value >= 0 : action.Value <= 0) &&
               IsWorked(action.Characteristic);
    };
    const auto hurts = [](const EffectActionData& action) {
        return action.Characteristic == PlayerStatus::HEALTH && action.Value < 0;
    };
    bool isAnySuitable = false;
    items::Cell* best = nullptr;
    int bestValue = 0;
    auto look = [&](items::Cell& cell) {
        const EffectData* effect = cell.Thing ? EffectOf(cell.Thing->Uid.Uid, characteristic) : nullptr;
        if (!effect) return;
        isAnySuitable |= All(*effect, suits);
        if (std::ranges::any_of(effect->Actions, hurts)) return;
        for (const EffectActionData& action : effect->Actions)
            if (action.Characteristic == characteristic && action.Value >= bestValue)
                best = &cell, bestValue = action.Value;
    };
    for (items::Cell& cell : _playerBackpacksManager.GetInventoryWithBags().Cells()) look(cell);
    for (items::Cell& cell : _playerBackpacksManager.GetBelt().Cells()) look(cell);
    return isAnySuitable ? best : nullptr;
}

const items::Item* ItemsForConsume::GetSuitableItem(const std::string& characteristic) const {
    if (!IsWorked(characteristic)) return nullptr;
    auto suits = [](const EffectActionData& action) {
        return action.Type == EffectType::increment && action.Value > 0;
    };
    const items::Item* best = nullptr;
    int bestValue = 0;
    for (const items::Item& item : _itemsDb.List) {
        const EffectData* effect = EffectOf(item.Uid.Uid, characteristic);
        if (!effect || !All(*effect, suits)) continue;
        const int value = engine::FindBy(effect->Actions, &EffectActionData::Characteristic, characteristic)->Value;
        if (value > bestValue) best = &item, bestValue = value;
    }
    return best;
}
const items::Item* ItemsForConsume::GetSuitableItemForBuyers(const std::string& characteristic) const {
    auto named = [&](const char* part) { return characteristic.find(part) != std::string::npos; };
    if (named("Bleeding")) return _itemsDb.Get("MedKit");
    if (named("Poison")) return _itemsDb.Get("Antidot");
    if (characteristic == PlayerStatus::THIRST) return _itemsDb.Get("Bottle");
    if (characteristic == PlayerStatus::HUNGER) return _itemsDb.Get("Canned");
    return GetSuitableItem(characteristic);
}

}  // namespace player

SERVICE(player::ItemsForConsume)
