#pragma once
#include "engine/container/Container.h"
#include "game/items/artefacts/ArtefactCostsData.h"

#include <optional>

namespace framework {
struct IDataService;
struct ITickService;
}  // namespace framework
namespace money {
struct ISubscriptionState;
}

namespace items {

struct Cell;

// Finds the price for the artefact in a cell: lists of alternatives, of which each window offers some. No value where
// the table tells nothing; without any list it is free now.
class ArtefactCostsDataService final : public engine::Implements<> {
public:
    using Costs = std::optional<std::vector<std::vector<ArtefactCost>>>;
    static constexpr ArtefactCost FreeCost{.Option = ArtefactCostOptions::Free};

    ArtefactCostsDataService(ArtefactCostsData& data, money::ISubscriptionState& subscription,
                             framework::IDataService& dataService, framework::ITickService& time)
        : _data(data), _subscription(subscription), _dataService(dataService), _time(time) {}

    Costs GetCosts(const Cell& artefact, ArtefactOperationPlace from, ArtefactOperationType operation) const;
    Costs GetDefineCosts(const Cell& artefact, ArtefactOperationPlace from) const;  // free for subscribers
    Costs GetRepairCosts(const Cell& artefact, ArtefactOperationPlace from) const;  // once a day, too
    void SetFreeRepair();                                                           // notes that he has had today's
    static std::string GetCurrencyItem(ArtefactCostOptions option);                 // empty for what is no currency

private:
    ArtefactCostsData& _data;
    money::ISubscriptionState& _subscription;
    framework::IDataService& _dataService;
    framework::ITickService& _time;
};

}  // namespace items
