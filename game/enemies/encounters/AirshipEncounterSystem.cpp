#include "game/enemies/encounters/AirshipEncounterSystem.h"

#include "engine/container/Service.h"
#include "game/enemies/encounters/AirshipEncounterData.h"
#include "game/enemies/encounters/IAirshipEncounterStage.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/MakingRoom.h"
#include "game/items/wearing/InventoryEquipUtil.h"
#include "game/world/music/MusicSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace enemies {

AirshipEncounterSystem::AirshipEncounterSystem(AirshipEncounterSystemNeeds needs)
    : AirshipEncounterSystemNeeds(std::move(needs)) {
    std::ranges::stable_sort(_stages, {}, &IAirshipEncounterStage::Order);
    _mapLocationCreated.Listen(this, &AirshipEncounterSystem::Enter);
    _downToSurface.Listen(this, &AirshipEncounterSystem::Enter);
    _mapLocationDestroyed.Listen(this, [this](const std::string&) { Leave(); });
    _upToRaft.Listen(this, [this](const std::string&) { Leave(); });
}

void AirshipEncounterSystem::Enter(const std::string& place, engine::SceneObject& root) {
    if (place != "AirshipEncounter") return;
    _canStart = true;
    for (IAirshipEncounterStage* stage : _stages) stage->Init(root);
}
void AirshipEncounterSystem::Leave() {
    _canStart = false;
    Stop();
}

void AirshipEncounterSystem::Start(engine::Callback<> onComplete) {
    _onEnd = std::move(onComplete);
    GiveStartItems();
    Advance();
    _playMusic.Fire(world::MusicType::AirshipEncounter, false, false, 1);
}
void AirshipEncounterSystem::Advance() {
    const int count = static_cast<int>(_stages.size());
    _current = std::min(_current + 1, count);
    if (_current < count)
        _stages[static_cast<std::size_t>(_current)]->Start({this, &AirshipEncounterSystem::Advance});
    else
        std::exchange(_onEnd, {})();
}
void AirshipEncounterSystem::Stop() {
    if (_current >= 0 && _current < static_cast<int>(_stages.size()))
        _stages[static_cast<std::size_t>(_current)]->Stop();
}

// The player gets only what he doesn't carry yet. What he carries is mended if it would soon break.
void AirshipEncounterSystem::GiveStartItems() {
    items::AddItemData given{.Placement = "AirshipEncounter",
                             .IfNotEnoughPlaceThenSendToMail = true,
                             .NoMessageOnScreen = true,
                             .NoMessageAboutMail = true};
    given.OnSpaceEnough = {this, [this](bool all) {
                               if (!all) _makingRoom.TellOfMail();
                           }};
    for (const items::Ingredient& each : _data.StartItems().All()) {
        int missing = each.Amount;
        for (items::IStorage* storage : {&_backpacks.GetEquipmentStorage(), &_backpacks.GetBeltStorage(),
                                         &_backpacks.GetInventoryWithBags().Storage()})
            for (items::Cell& cell : storage->Cells()) {
                if (!cell.Contains(each.Thing) || cell.Rare < each.Rare) continue;
                missing -= cell.Quantity;
                if (cell.IsBroken()) cell.Repair();
                if (cell.Durability < each.Durability) cell.Repair(each.Durability);
            }
        const bool isForHand = std::ranges::count(_data.StartItems().Belt, each.Thing, &items::Ingredient::Thing) > 0;
        if (missing < 1) {
            if (isForHand) TakeInHand(each.Thing);
            continue;
        }
        const items::ItemForAdd thing{
            .Uid = each.Thing.Uid, .Quantity = missing, .Durability = each.Durability, .Rare = each.Rare};
        const auto isEquipped = [&] { return _equip.TryEquip(thing, "AirshipEncounter", "AirshipEncounter"); };
        if (isEquipped()) continue;
        // With both hands full he puts away what he holds: sharks are out of an axe's reach.
        items::Cell& hand = _backpacks.GetBeltStorage().At(0);
        if (hand.Thing && isForHand) {
            given.Items.Items.push_back(items::ItemForAdd::Of(hand));
            hand.Reset();
            if (isEquipped()) continue;
        }
        given.Items.Items.push_back(thing);
    }
    _addItemGroup.Fire(given);
}
// It lies in his bag: there it changes places with what he holds.
void AirshipEncounterSystem::TakeInHand(const items::ThingType& thing) {
    items::IStorage &belt = _backpacks.GetBeltStorage(), &bag = _backpacks.GetLargeBackpack().Storage();
    items::Cell* found = belt.Find(thing) ? nullptr : bag.Find(thing);
    if (!found) return;
    belt.At(0).Swap(*found);
    belt.Fire();
    bag.Fire();
}

}  // namespace enemies

SERVICE(enemies::AirshipEncounterSystem)
