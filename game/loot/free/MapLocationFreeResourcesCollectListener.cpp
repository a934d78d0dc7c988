#include "game/loot/free/MapLocationFreeResourcesCollectListener.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/components/SetCharacteristic.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/MakingRoom.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/InventoryEquipUtil.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/FreeResData.h"
#include "game/loot/free/MapLocationFreeResourcesSaver.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/quests/core/QuestsChecker.h"

#include <cmath>

namespace loot {

using Collecting = MapLocationFreeResourcesCollectListener;

Collecting::MapLocationFreeResourcesCollectListener(MapLocationFreeResourcesCollectListenerNeeds needs)
    : MapLocationFreeResourcesCollectListenerNeeds(needs) {
    _freeResHit.Listen(this, &Collecting::OnFreeResHit);
}

void Collecting::OnFreeResHit(FreeResComponentMarker& thing, int quantity) {
    if (!quantity || LastLocationUid.empty()) return;
    bool toMail = false;
    const items::ItemForAdd item = Find(thing, quantity, toMail);
    if (item.Uid.empty()) return;

    if (thing.SkipInventory() && _items.Contains(item.Uid)) {
        Count(item);
        return SaveAndDestroy(thing);
    }
    const std::string placement = "Locations." + LastLocationUid + "." + item.Uid;
    if (_equip.TryEquip(item, placement, "FreeRes")) return SaveAndDestroy(thing);

    constexpr int toFindCans = 1;
    if (item.Uid == "Canister" && quests::QuestsChecker::IsQuestStepRun("GasFinder", toFindCans)) _makingRoom.For(item);

    // What went to the mail is told of later, when the player has read that.
    items::AddItemData data{
        .Items = {{item}}, .Placement = placement, .IfNotEnoughPlaceThenSendToMail = toMail, .IsTaken = true};
    data.OnSpaceEnough = {&thing, [this, &thing](bool all) {
                              if (all) SetCharacteristic(thing);
                          }};
    _addItemGroup.Fire(data);
    if (data.Items.Items.front().Quantity < 1) SaveAndDestroy(thing);
}

items::ItemForAdd Collecting::Find(const FreeResComponentMarker& thing, int quantity, bool& toMail) const {
    items::ItemForAdd item{.Uid = thing.Item, .Quantity = quantity, .Durability = thing.Durability, .Rare = thing.Rare};
    toMail = thing.ToMail;
    if (item.Uid.empty()) {
        const FreeResDataValue* row = _table.Get(thing.Uid);
        if (!row) return item;
        item.Uid = row->Item, item.Durability = row->Durability, item.Rare = row->Rare;
        toMail = row->ToMail;
    }
    const bool isDrawn =
        item.Rare == -1 && _items.Contains(item.Uid) && items::ArtefactsFromTables::IsArtefact(*_items.Get(item.Uid));
    item.Rare = isDrawn ? _rarities.GetRandomRare(_random) : 0;
    item.Stars = thing.Stars;
    return item;
}

// Things that go into no bag are counted all the same: quests wait for these keys.
void Collecting::Count(const items::ItemForAdd& item) {
    _analytics.ResourcesGet(item.Uid, item.Quantity);
    for (const char* key : {"item.take.", "item.add.", "achi.collect."})
        _statisticsAdd.Fire(key + item.Uid, item.Quantity);
    _statisticsAdd.Fire("resource.available." + item.Uid, 1);
    _addItemMessage.Fire(_items.Get(item.Uid)->Uid, item.Quantity);
}

void Collecting::SetCharacteristic(const FreeResComponentMarker& thing) {
    const auto* change = thing.Get<app::SetCharacteristic>();
    if (!change) return;
    const std::string& uid = change->CharacteristicUid();
    const auto* scale = uid == "Health" ? nullptr : _characteristics.GetCharacteristic(uid);
    const int now = scale ? scale->Value() : int(std::lrint(_health.GetCurrent())), goal = change->Amount();
    _characteristics.Change(uid, {.Type = now > goal ? player::EffectType::to : player::EffectType::increment,
                                  .Goal = goal,
                                  .Value = now > goal ? now - goal : now + goal,
                                  .Source = "set_from_pick_up_" + thing.Uid});
}

void Collecting::SaveAndDestroy(FreeResComponentMarker& thing) {
    thing.RespawnsLeft = std::max(0, thing.RespawnsLeft - 1);
    _saver.SaveCollected(thing);
    if (const auto* canister = dynamic_cast<CanisterResComponentMarker*>(&thing))
        _analytics.SendCanister(canister->CanisterIndex);
    thing.FireDestroy();
    thing.Object().Destroy();
}

}  // namespace loot

SERVICE(loot::MapLocationFreeResourcesCollectListener)
