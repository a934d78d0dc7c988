/*
 * Answers whether the piece that a chain's craft condition names was added to the raft, and ends
 * an active chain when that piece gets built. The checker goes over the pieces at the moment it is
 * asked and needs just the last part of the condition. The listener waits for a statistic and
 * compares its key with the whole condition.
 */
#include "game/chains/checks/ChainCraftConditionChecker.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/StartRaftConfiguration.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/interrupts/InterruptBehaviours.h"

#include <algorithm>

namespace chains {

bool ChainCraftConditionChecker::IsConditionValid(const std::string& craftCondition) const {
    // Without a dot rfind gives npos, and npos + 1 wraps to 0, so the whole text is taken.
    const std::string item = craftCondition.substr(craftCondition.rfind('.') + 1);
    if (item.empty()) return false;
    return std::ranges::any_of(_buildings.GetAll(), [&](const building::NewBuildFullValue& piece) {
        // Each piece is tested by itself, so one from the start doesn't hide another with the same
        // Uid that matches no start build.
        return piece.Value->Uid == item &&
               std::ranges::none_of(_startRaft.OrdinaryStartBuilds(),
                                    [&](const auto& start) { return _settings.IsSameBuild(start, *piece.Value); });
    });
}

// Ends an active chain once the piece that it leads to is built.
class ChainCraftConditionListener final : public engine::Implements<> {
public:
    ChainCraftConditionListener(ChainsState& chains, InterruptBehaviours& behaviours,
                                app::StatisticsHappened& happened) {
        happened.Listen(this, [&](const std::string& key, int) {
            if (IChain* active =
                    chains.Find(ChainPlace::Active, [&](const IChain& each) { return each.CraftCondition() == key; }))
                behaviours.Finish(*active);
        });
    }
};

}  // namespace chains

SERVICE(chains::ChainCraftConditionChecker)
SERVICE(chains::ChainCraftConditionListener)
