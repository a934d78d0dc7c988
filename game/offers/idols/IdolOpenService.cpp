#include "game/offers/idols/IdolOpenService.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/offers/idols/IdolDropState.h"

#include <algorithm>
#include <map>

namespace offers {

Idol IdolOpenService::Open(const std::string& uid) {
    Idol idol{.Value = _idols.GetIdol(uid)};
    int& level = engine::FindOrAdd(*_levels, &IdolSaveValue::Uid, idol.Value.Uid).RelationshipLvl;
    const int before = level;
    level = std::min(level + 1, idol.Value.MaxRelationshipLevel);
    _levels.Save();
    idol.FormerRelationShipLvl = before, idol.CurrentRelationShipLvl = level;

    if (level == idol.Value.MaxRelationshipLevel)
        idol.MainRewards.Items.push_back(_drops.GetMaxReward(idol.Value));
    else
        idol.MainRewards = _drops.GetDrops(idol.Value.MainDropUid, before);
    idol.AdditionalRewards = _drops.GetDrops(idol.Value.AdditionalDropUid, before);

    items::AddItemData gift{.Items = idol.MainRewards,
                            .OnSpaceEnough = {this, [&](bool isEnough) { idol.IsInMail = !isEnough; }},
                            .Placement = uid,
                            .IfNotEnoughPlaceThenSendToMail = true,
                            .NoMessageOnScreen = true,
                            .NoMessageAboutMail = true};
    std::ranges::copy(idol.AdditionalRewards.Items, std::back_inserter(gift.Items.Items));
    std::map<std::string, int> sums;
    for (const items::ItemForAdd& each : gift.Items.Items) sums[each.Uid] += each.Quantity;
    engine::EventData told;
    for (const auto& [item, quantity] : sums) told.Set(item, quantity);
    _analytics.SendIdolOpened(uid, told);
    _addItemGroup.Fire(gift);
    return idol;
}

}  // namespace offers

SERVICE(offers::IdolOpenService)
