#include "game/items/giving/MakingRoom.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/table/Items.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <utility>

namespace items {

void MakingRoom::For(const ItemForAdd& thing, const std::vector<ItemForAdd>& needed) {
    const Item* item = _items.Get(thing.Uid);
    const StackContainer& carried = _backpacks.GetInventoryWithBags();
    if (!item || carried.IsEnoughSpace(thing.Uid, thing.Quantity)) return;
    IStorage& storage = carried.Storage();
    Cell* last = nullptr;
    for (int i = 0; i < storage.Length(); ++i) {
        Cell& cell = storage.At(i);
        if (cell.Thing && !cell.IsBlocked() && cell.Thing->Kind == ThingClass::Resources && storage.Takes(i, *item) &&
            !engine::FindBy(needed, &ItemForAdd::Uid, cell.Thing->Uid.Uid))
            last = &cell;
    }
    if (!last) return;
    // At once: the next quiet moment may be minutes away, and he would think it lost.
    _alertsWithOwnDataShow.Fire({.Uid = "MadeRoom",
                                 .Type = ui::AlertTypes::First,
                                 .Priority = 3,
                                 .Time = 4,
                                 .LocalizationTxt = engine::Format(_localization.Get("Alerts.MadeRoom"),
                                                                   _localization.Get(last->Thing->Uid.Uid + ".Name")),
                                 .Icon = last->Thing->Icon});
    _mail.Send(*last, "making_room");
    TellOfMail();
}

void MakingRoom::TellOfMail() {
    if (std::exchange(_isUntold, true)) return;
    const auto tell = [this] {
        _isUntold = false;
        _alertsShow.Fire("InMail");
    };
    _sequencer.Add(tell, ui::WindowsOpenSequencer::When::Quiet);
}

}  // namespace items

SERVICE(items::MakingRoom)
