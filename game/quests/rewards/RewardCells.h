#pragma once
#include "engine/scene/SceneObject.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ModernQuest.h"

namespace quests {

// A quest's prizes, as many as there are cells.
inline void ShowRewards(const std::vector<engine::Ref<items::UISimpleCell>>& cells, const FullInfoQuest& quest,
                        const items::Items& table) {
    const auto& rewards = quest.DbValue->Rewards;
    for (std::size_t i = 0; i < cells.size(); ++i) {
        cells[i]->Object().SetActive(i < rewards.size());
        if (i >= rewards.size()) continue;
        cells[i]->Set(*table.Get(rewards[i].Item), rewards[i].Quantity);
        cells[i]->SetRare(rewards[i].Rare);
    }
}

}  // namespace quests
