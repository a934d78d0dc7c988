#include "game/items/storage/Storage.h"

#include <algorithm>

namespace items {

void Storage::Renew(const Settings& settings) {
    Resize(settings.Size);
    Clear(true);
    for (Cell& cell : _cells) cell.SetBlocked(false);
    if (settings.UnblockedCells) BlockTo(settings.UnblockedCells);
}

bool Storage::Takes(int, const Item& item) {
    return _kinds.empty() || std::ranges::find(_kinds, item.Kind) != _kinds.end();
}

CellData DataOf(const Cell& cell) {
    CellData data{
        .B = cell.IsBlocked(), .A = cell.ArtefactUnique, .R = cell.Rare, .S = cell.Stars, .G = cell.BagUnique};
    if (cell.Thing && cell.Quantity > 0) data.U = cell.Thing->Uid.Uid, data.Q = cell.Quantity, data.D = cell.Durability;
    return data;
}

const StorageJson& Storage::Saved() {
    const bool same = std::equal(
        _cells.begin(), _cells.end(), _savedCells.begin(), _savedCells.end(),
        [](const Cell& cell, const auto& saved) { return saved.second == cell.IsBlocked() && saved.first == cell; });
    if (same) return _saved;
    _savedCells.clear();
    _saved = {.U = _uid};
    for (const Cell& cell : _cells) {
        _savedCells.emplace_back(cell, cell.IsBlocked());
        _saved.C.push_back(DataOf(cell));
    }
    _saved.KeepText();
    return _saved;
}

}  // namespace items
