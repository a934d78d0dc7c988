#pragma once
#include "engine/container/Container.h"
#include "game/offers/idols/IdolCollectState.h"

namespace app {
struct StatisticsHappened;
}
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
    IdolResHit& _idolResHit;
};

// Some figures that stand in a place are idols for a part of the story: events turn them into idols and back. Whichever
// the player has taken is a mere figure again.
class IdolActivationSystem final : public engine::Implements<>, IdolActivationSystemNeeds {
public:
    explicit IdolActivationSystem(IdolActivationSystemNeeds needs);

private:
    void OnStatistic(const std::string& key);
    void Set(const std::string& uid, bool isActive);
    std::vector<engine::Ref<IdolActivator>> _figuresThere;
};

}  // namespace offers
