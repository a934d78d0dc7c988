#include "game/enemies/encounters/AirshipEncounterResourceSystem.h"

#include "engine/container/Service.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/MakingRoom.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/world/places/MapLocationManager.h"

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
            _makingRoom.For(each, prizes);
            items::AddItemData given{.Items = {{each}}, .Placement = "DropContainers." + container};
            _addItemGroup.Fire(given);
        }
    });
}

}  // namespace enemies

SERVICE(enemies::AirshipEncounterResourceSystem)
