#include "game/stations/burner/BurnerFiller.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/burner/FuelSettings.h"

#include <algorithm>

namespace stations {

bool BurnerFiller::IsFull() const { return _burner.GetFutureFuel() >= _burner.GetMaxFuel(); }

void BurnerFiller::OnFill() {
    for (items::Cell& cell : _burner.Fuel->Cells())
        if (cell.Thing) Fill(cell, cell.Thing->Uid.Uid);
    std::vector<FuelValue> kinds = _settings.GetAll();
    std::ranges::stable_sort(kinds, std::greater(), &FuelValue::Time);
    for (items::Cell& cell : _burner.Fuel->Cells())
        for (const FuelValue& kind : kinds)
            if (cell.IsEmpty()) Fill(cell, kind.ItemUid);
    _selection.Changed(*_burner.Fuel);
    _selection.Changed(_backpacks.GetInventoryWithBags().Storage());
    _selection.Redraw();
}
void BurnerFiller::Fill(items::Cell& cell, const std::string& uid) {
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    while (!IsFull()) {
        const items::Cell* from = inventory.GetFirstCellWithItem(uid);
        if (!from || (cell.Thing && cell.Quantity >= cell.Thing->StackSize)) return;
        cell.Put(*from->Thing);
        inventory.Remove(uid);
    }
}

bool BurnerFiller::IsFillButtonActive() const {
    const auto isThere = [&](const FuelValue& kind) {
        return _backpacks.GetInventoryWithBags().Contains(kind.ItemUid);
    };
    return !IsFull() && std::ranges::any_of(_settings.GetAll(), isThere);
}
std::string BurnerFiller::GetHintForInactiveButton() const { return IsFull() ? "MaxFuelForFill" : "NoFuelForFill"; }

}  // namespace stations

SERVICE(stations::BurnerFiller)
