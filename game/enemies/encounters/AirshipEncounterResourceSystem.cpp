#include "game/enemies/encounters/AirshipEncounterResourceSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/InventoryObserver.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/places/MapLocationManager.h"

#include <utility>

namespace enemies {

AirshipEncounterResourceSystem::AirshipEncounterResourceSystem(AirshipEncounterResourceSystemNeeds needs,
                                                               IndependentEnemyDyed& dyed)
    : AirshipEncounterResourceSystemNeeds(needs) {
    dyed.Listen(this, [this](creatures::IEnemyModel& enemy, engine::SceneObject&) {
        const std::string container = enemy.Model() ? enemy.Model()->ContainerId : "";
        if (!world::MapLocationManager::IsFtueNow || container.empty()) return;
        const auto prizes = _containers.GetAllPrizes(container, _random);
        for (const items::ItemForAdd& each : prizes) {
            if (_backpacks.GetLargeBackpack().Count(each.Uid) >= each.Quantity) continue;
            items::AddItemData given{.Items = {{each}}, .Placement = "DropContainers." + container};
            if (items::Cell* cell = InTheWayOf(each, prizes)) {
                given.Items.Items.push_back(items::ItemForAdd::Of(*cell));
                given.IfNotEnoughPlaceThenSendToMail = true;
                cell->Reset();
            }
            Give(given);
        }
    });
}

// With a full backpack he could hang no net, and has no time to tidy it: the last stones or the like make room.
items::Cell* AirshipEncounterResourceSystem::InTheWayOf(const items::ItemForAdd& thing,
                                                        const std::vector<items::ItemForAdd>& needed) const {
    const items::StackContainer& carried = _backpacks.GetInventoryWithBags();
    if (carried.IsEnoughSpace(thing.Uid, thing.Quantity)) return nullptr;
    items::Cell* last = nullptr;
    for (items::Cell& cell : carried.Cells())
        if (cell.Thing && cell.Thing->Kind == items::ThingClass::Resources &&
            !engine::FindBy(needed, &items::ItemForAdd::Uid, cell.Thing->Uid.Uid))
            last = &cell;
    return last;
}

void AirshipEncounterResourceSystem::Give(items::AddItemData& given) {
    given.NoMessageAboutMail = true;
    given.OnSpaceEnough = {this, [this](bool all) {
                               if (all || std::exchange(_isUntold, true)) return;
                               const auto tell = [this] {
                                   _isUntold = false;
                                   _inventory.ShowThatTheRestIsInTheMail();
                               };
                               _sequencer.Add(tell, ui::WindowsOpenSequencer::When::Quiet);
                           }};
    _addItemGroup.Fire(given);
}

}  // namespace enemies

SERVICE(enemies::AirshipEncounterResourceSystem)
