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
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    const items::StackContainer burner(*_burner.Fuel, inventory.Database());
    std::vector<FuelValue> kinds = _settings.GetAll();
    std::ranges::stable_sort(kinds, std::greater(), &FuelValue::Time);
    for (const bool isLast : {false, true}) {
        for (const FuelValue& kind : kinds) {
            const auto fits = [&] {
                return isLast ? !IsFull() : _burner.GetFutureFuel() + kind.Time <= _burner.GetMaxFuel();
            };
            while (fits() && inventory.Contains(kind.ItemUid) && burner.Put(kind.ItemUid))
                inventory.Remove(kind.ItemUid);
        }
        std::ranges::reverse(kinds);
    }
    _selection.Changed(*_burner.Fuel);
    _selection.Changed(inventory.Storage());
    _selection.Redraw();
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
