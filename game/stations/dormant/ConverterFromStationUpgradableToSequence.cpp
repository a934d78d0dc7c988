#include "game/stations/dormant/ConverterFromStationUpgradableToSequence.h"

#include "game/items/storage/ContainersFactory.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/SequenceStationCellState.h"
#include "game/stations/timed/ProductionSlots.h"

#include <algorithm>
#include <array>

namespace stations {

using State = SequenceStationCellState;

bool ConverterFromStationUpgradableToSequence::SetReady(const std::string& uid, const std::string& cell,
                                                        int output) const {
    items::IStorage* made = _containers.GetSavedContainer("Output" + uid);
    const items::Item* product = made && output < made->Length() ? made->At(output).Thing : nullptr;
    const StationRecipe* recipe = product ? _stations.GetRecipeWithResult(product->Uid.Uid) : nullptr;
    if (!recipe) return false;
    const bool isMain = cell == "Main";
    const std::string status = isMain ? "MainStatus" : "Status" + cell, name = isMain ? "MainRecipe" : "Recipe" + cell;
    _containers.Entry(status + uid, {status}).Value = static_cast<int>(State::Ready);
    _containers.StringEntry(name + uid, {name, ""}).Value = recipe->Uid;
    return true;
}

void ConverterFromStationUpgradableToSequence::Convert(const std::string& uid, const std::string& station) const {
    const Station* row = _stations.Find(station);
    if (!row || row->Kind != "Sequence" || !_containers.GetSavedEntry("Cell0" + uid)) return;
    std::array<SlotCondition, 4> slots{};
    for (int i = 0; i < 4; ++i)
        if (const auto* entry = _containers.GetSavedEntry("Cell" + std::to_string(i) + uid))
            slots[i] = static_cast<SlotCondition>(entry->Value);

    // The first one becomes the main cell when all are busy, else an ordinary one would be missing.
    const auto isOpen = [](SlotCondition slot) { return slot >= SlotCondition::Empty; };
    const auto isBusy = [](SlotCondition slot) { return slot >= SlotCondition::InProgress; };
    if (isBusy(slots[0]) && std::ranges::count_if(slots, isBusy) == std::ranges::count_if(slots, isOpen))
        SetReady(uid, "Main", 0);
    int ordinary = 0;
    for (int i = 1; i < 4; ++i) {
        if (!isOpen(slots[i])) continue;
        const std::string cell = std::to_string(ordinary++), status = "Status" + cell;
        if (!isBusy(slots[i]) || !SetReady(uid, cell, i))
            _containers.Entry(status + uid, {status}).Value = static_cast<int>(State::Empty);
    }
    for (const char* key : {"Cell", "Timestamp", "Duration"})
        for (int i = 0; i < 4; ++i) _containers.RemoveEntry(key + std::to_string(i) + uid);
    _containers.RemoveEntry("Recipie" + uid);
}

}  // namespace stations
