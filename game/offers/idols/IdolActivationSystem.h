#pragma once
#include "engine/container/Container.h"
#include "game/offers/idols/IdolCollectState.h"

namespace app {
struct StatisticsHappened;
class StatisticsManager;
}  // namespace app
namespace world {
struct MapLocationCreated;
struct MapLocationDestroyed;
}  // namespace world

namespace offers {

class IdolActivator;
struct IdolResHit;

struct IdolActivationSystemNeeds {
    using FromContainer = void;
    app::SavedRecord<IdolUids, "activeIdols"> _active;  // figures that are idols now
    const IdolsData& _idols;
    world::MapLocationCreated& _created;
    world::MapLocationDestroyed& _destroyed;
    app::StatisticsHappened& _statisticsHappened;
    app::StatisticsManager& _statistics;
    IdolResHit& _idolResHit;
};

// Some figures that stand in a place are idols for a part of the story: events turn them into idols and back. Whichever
// the player has taken is gone, until its event comes again.
class IdolActivationSystem final : public engine::Implements<>, IdolActivationSystemNeeds {
public:
    explicit IdolActivationSystem(IdolActivationSystemNeeds needs);

private:
    void OnStatistic(const std::string& key);
    void Set(const std::string& uid, bool isActive);
    bool WasActive(const std::string& uid) const;
    std::vector<engine::Ref<IdolActivator>> _figuresThere;
};

}  // namespace offers
