#include "game/player/death/BreakItemsAfterRespawn.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/player/health/PlayerStatus.h"

namespace player {

int BreakItemsAfterRespawn::Worn(int durability, int percent) {
    if (durability <= 0) return durability;
    const int left = engine::RoundToInt(static_cast<float>(durability) * (1 - static_cast<float>(percent) / 100));
    return left == 0 ? -1 : left;
}

void BreakItemsAfterRespawn::Break() {
    const Respawn* row = _settings.GetRespawn(app::RespawnType::Free);
    if (!row) return;
    auto wear = [row](const items::CellRange& cells) {
        for (items::Cell& cell : cells)
            if (cell.Thing) cell.Durability = Worn(cell.Durability, row->BrokenItemsPercent);
    };
    wear(_playerBackpacksManager.GetLargeBackpack().Cells());
    wear(_playerBackpacksManager.GetBelt().Cells());
    wear(_playerBackpacksManager.GetEquipment().Cells());
    if (const auto bags = _playerBackpacksManager.GetBags()) wear(bags->Cells());
    _saveGameManager.Save();
}

}  // namespace player

SERVICE(player::BreakItemsAfterRespawn)
