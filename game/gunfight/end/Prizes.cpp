/*
 * Carries the coins won in a level over to the raft through a saved list. The collector appends to
 * the list when the level ends; the giver, on its Initialize, hands out what it finds and deletes
 * the list. PrizesSaveKey is all that links the two.
 */
#include "game/gunfight/end/Prizes.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/end/Bonuses.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"

namespace gunfight {

GunFightPrizesCollector::GunFightPrizesCollector(GunFightEventSignal& events, GunFightBonusCollectorManager& collectors,
                                                 framework::IDataService& dataService)
    : _collectors(collectors), _dataService(dataService) {
    events.Listen(this, [this](GunFightTrigger& trigger) {
        if (trigger.Type == GunFightEventType::EndLevel) CollectAfterWin();
    });
}

void GunFightPrizesCollector::CollectAfterWin() {
    const int coins = _collectors.GetCollected(GunFightTargetType::Coin);
    // No coins, no entry: the storage is left untouched.
    if (coins == 0) return;
    auto prizes = _dataService.GetList<items::ItemForAdd>(PrizesSaveKey).value_or(std::vector<items::ItemForAdd>());
    // Adds to prizes still waiting instead of replacing them: 30 saved and 20 won make two
    // entries, not one of 50.
    prizes.push_back({.Uid = "Dublon", .Quantity = coins});
    _dataService.SetList(PrizesSaveKey, prizes);
    _dataService.Save();
}

void GunFightPrizesGiver::Initialize() {
    const auto prizes = _dataService.GetList<items::ItemForAdd>(PrizesSaveKey);
    if (!prizes || prizes->empty()) return;
    items::AddItemData data{.Items = *prizes,
                            .Placement = "prizes_after_gunfight",
                            .IfNotEnoughPlaceThenSendToMail = true,
                            .NoMessageOnScreen = true};
    _addItemGroup.Fire(data);
    // Deleted and saved right after the giving, so the next Initialize finds no list and gives
    // nothing twice.
    _dataService.Delete(PrizesSaveKey);
    _dataService.Save();
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPrizesCollector)
SERVICE(gunfight::GunFightPrizesGiver)
