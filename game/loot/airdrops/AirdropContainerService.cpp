/*
 * Turns each box broken by the player into a gift of items, drawn at that moment from the
 * container named in the box.
 */
#include "game/loot/airdrops/AirdropContainerService.h"

#include "engine/container/Service.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/airdrops/AirdropContainers.h"
#include "game/loot/airdrops/AirdropSignals.h"

namespace loot {

AirdropContainerService::AirdropContainerService(AirdropBoxDestroyed& destroyed, AirdropContainers& table,
                                                 items::Items& items, engine::Random& random,
                                                 app::AddItemGroup& addItemGroup) {
    // The lambda keeps references to the table, items, random source and signal, so these have to
    // live as long as the listener.
    destroyed.Listen(this, [&](const BoxData& box) {
        items::AddItemData data{.Items = table.GetRandomDrops(box.Uid, items, random),
                                .Placement = box.Uid,
                                .IfNotEnoughPlaceThenSendToMail = true};  // the box is gone
        addItemGroup.Fire(data);
    });
}

}  // namespace loot

SERVICE(loot::AirdropContainerService)
