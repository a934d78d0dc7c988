/*
 * Declares the service that keeps how many skulls the sanctuary has received. Its own count is a
 * saved record, while the carried ones belong to the collector, so a hand-over changes both.
 */
#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/loot/treasures/ITreasuresCreator.h"

namespace app {
struct ExtraSettings;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class World;
}
namespace world {
struct MapLocationCreated;
}
namespace worldmap {
struct BaseBuildingEnterPlaceActivate;
struct BaseBuildingEnterPlaceDeactivate;
}  // namespace worldmap

namespace loot {

struct TreasureReceiverNeeds {
    using FromContainer = void;
    app::SavedRecord<int, "receive.treasures"> _received;
    app::ExtraSettings& _extraSettings;
    ITreasuresCollector& _collector;
    engine::World& _world;
    worldmap::BaseBuildingEnterPlaceActivate& _enterPlaceActivate;
    worldmap::BaseBuildingEnterPlaceDeactivate& _enterPlaceDeactivate;
    world::MapLocationCreated& _mapLocationCreated;
    app::StatisticsAdd& _statisticsAdd;
};

// The sanctuary takes the skulls of who steps before it, or looks in. What finds no room there he keeps.
class TreasureReceiver final : public engine::Implements<ITreasureReceiver>, TreasureReceiverNeeds {
public:
    // Must match the place name sent with the entering signal.
    static constexpr const char* TAKE_PLACE = "Sanctuary.Take";

    explicit TreasureReceiver(TreasureReceiverNeeds needs);
    int GetReceived() const override;
    int GetMax() const override;
    // Goes through Set(), so at the limit the count stays as it is.
    void Add() override { Set(GetReceived() + 1); }
    void Take() override;
    // Each hand-over lowers the collector's bound as well, so emptying the sanctuary has to be
    // followed by MakeRoom(), which sets that bound anew.
    void Reset() override { Set(0), _collector.MakeRoom(); }

private:
    // Bounds from above only; callers pass 0 or more.
    void Set(int count);
    void ShowOnSanctuary();
};

}  // namespace loot
