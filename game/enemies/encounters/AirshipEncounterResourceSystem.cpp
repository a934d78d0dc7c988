#include "game/enemies/encounters/AirshipEncounterResourceSystem.h"

#include "engine/container/Service.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace enemies {

AirshipEncounterResourceSystem::AirshipEncounterResourceSystem(IndependentEnemyDyed& dyed,
                                                               loot::DropContainersData& containers,
                                                               items::PlayerBackpacksManager& backpacks,
                                                               app::AddItemGroup& addItemGroup,
                                                               engine::Random& random) {
    dyed.Listen(this, [&](creatures::IEnemyModel& enemy, engine::SceneObject&) {
        const std::string container = enemy.Model() ? enemy.Model()->ContainerId : "";
        if (!world::MapLocationManager::IsFtueNow || container.empty()) return;
        const auto prizes = containers.GetAllPrizes(container, random);
        const bool hasAll = std::ranges::all_of(prizes, [&](const items::ItemForAdd& each) {
            return backpacks.GetLargeBackpack().Count(each.Uid) >= each.Quantity;
        });
        if (hasAll) return;
        items::AddItemData given{
            .Items = prizes, .Placement = "DropContainers." + container, .NoMessageAboutMail = true};
        addItemGroup.Fire(given);
    });
}

}  // namespace enemies

SERVICE(enemies::AirshipEncounterResourceSystem)
