#include "game/items/artefacts/ArtefactCostsDataService.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/storage/Cell.h"
#include "game/money/subscription/ISubscriptionState.h"

#include <algorithm>

namespace items {
namespace {

constexpr const char* lastFreeRepair = "lastDayFreeRepair";
constexpr float day = 86400;

// Keeps the rows for this value, or if there are none those for any.
template <class T, class Field>
void Narrow(std::vector<const ArtefactCostByType*>& rows, const T& value, const T& any, Field field) {
    const bool own = std::ranges::any_of(rows, [&](auto* each) { return each->*field == value; });
    std::erase_if(rows, [&](auto* each) { return each->*field != (own ? value : any); });
}

}  // namespace

ArtefactCostsDataService::Costs ArtefactCostsDataService::GetCosts(const Cell& artefact, ArtefactOperationPlace from,
                                                                   ArtefactOperationType operation) const {
    const std::string kind = artefact.Thing ? engine::ToText(artefact.Thing->Kind) : "";
    std::vector<const ArtefactCostByType*> rows;
    const auto prices = std::ranges::find(_data.Data(), operation, &ArtefactCostValue::Operation);
    if (prices != _data.Data().end() && !prices->Places.empty()) {
        const auto own = std::ranges::find(prices->Places, from, &ArtefactCostByPlace::Place);
        const auto& place = own == prices->Places.end() ? prices->Places.front() : *own;
        for (const ArtefactCostByType& each : place.Artefacts) rows.push_back(&each);
    }
    Narrow(rows, kind, std::string("Any"), &ArtefactCostByType::Kind);
    Narrow(rows, artefact.Stars, 0, &ArtefactCostByType::Stars);
    Narrow(rows, artefact.Rare, 0, &ArtefactCostByType::Rare);
    if (rows.empty()) {
        engine::LogError("Cost wasn't found (rare=" + std::to_string(artefact.Rare) +
                         ", stars=" + std::to_string(artefact.Stars) + ", kind=" + kind + ")");
        return {};
    }
    std::vector<std::vector<ArtefactCost>> costs{rows.front()->Costs1};
    if (!rows.front()->Costs2.empty()) costs.push_back(rows.front()->Costs2);
    return costs;
}
ArtefactCostsDataService::Costs ArtefactCostsDataService::GetDefineCosts(const Cell& artefact,
                                                                         ArtefactOperationPlace from) const {
    if (_subscription.HasSubscription()) return Costs(std::in_place);
    return GetCosts(artefact, from, ArtefactOperationType::Define);
}
ArtefactCostsDataService::Costs ArtefactCostsDataService::GetRepairCosts(const Cell& artefact,
                                                                         ArtefactOperationPlace from) const {
    const std::int64_t length = _time.ConvertToTick(day);
    const bool isDue = _time.GetTick() / length != _dataService.GetLong(lastFreeRepair, 0) / length;  // another date
    if (isDue && _subscription.HasSubscription()) return Costs(std::in_place);
    return GetCosts(artefact, from, ArtefactOperationType::Repair);
}
void ArtefactCostsDataService::SetFreeRepair() { _dataService.SetLong(lastFreeRepair, _time.GetTick()); }
std::string ArtefactCostsDataService::GetCurrencyItem(ArtefactCostOptions option) {
    switch (option) {
        case ArtefactCostOptions::Hard:
            return "Dublon";
        case ArtefactCostOptions::Soft:
            return "SoftCoin";
        case ArtefactCostOptions::Ferrite:
            return "Ferrite";
        default:
            return "";
    }
}

}  // namespace items

SERVICE(items::ArtefactCostsDataService)
