#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct StatisticsAdd;
}
namespace player {
class SkillEffectsHelper;
}

namespace offers {

class PerksData;
class PerksSaver;
enum class PerkNames;

struct PerkAddSignal : engine::Signal<int /*cards*/, std::string /*placement*/> {};

struct PerksManagerNeeds {
    using FromContainer = void;
    PerkAddSignal& _perkAdd;
    PerksSaver& _saver;
    PerksData& _data;
    app::StatisticsAdd& _statisticsAdd;
    player::SkillEffectsHelper& _skillEffects;
    ads::AnalyticsRaft& _analytics;
};

// Turns the levels of the player's perks into the factors that others read, and takes in new cards.
class PerksManager final : public engine::Implements<>, PerksManagerNeeds {
public:
    explicit PerksManager(PerksManagerNeeds needs);
    static float GetCurrentCoef(PerkNames perk);  // 1 without that perk
    void ChangeAllCoefs();
    void PerkChange(PerkNames perk);  // after a new level

private:
    void OnAdd(int cards, const std::string& placement);
    float GetCoef(PerkNames perk) const;
};

}  // namespace offers
