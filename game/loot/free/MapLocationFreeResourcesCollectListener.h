/*
 * Declares the listener for taking a single thing that lies in a place, together with the bundle
 * of services it works with. OnFreeResHit is handed the marker and a quantity, and the other
 * private methods are its steps. The manager of free resources sets LastLocationUid when it fills
 * a place and clears it when it empties it, so the two classes share that state.
 */
#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
struct AddItemMessage;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Random;
}
namespace items {
class ArtefactRaiseData;
class InventoryEquipUtil;
class Items;
class MakingRoom;
// Find returns this by value, which a declaration may do with an incomplete type; code that
// defines or calls Find needs the full one.
struct ItemForAdd;
}  // namespace items
namespace player {
struct ICharacteristicManager;
struct IHealth;
}  // namespace player

namespace loot {

class FreeResComponentMarker;
class FreeResData;
struct FreeResHit;
class MapLocationFreeResourcesSaver;

struct MapLocationFreeResourcesCollectListenerNeeds {
    using FromContainer = void;
    FreeResHit& _freeResHit;
    FreeResData& _table;
    MapLocationFreeResourcesSaver& _saver;
    app::AddItemGroup& _addItemGroup;
    items::Items& _items;
    player::ICharacteristicManager& _characteristics;
    player::IHealth& _health;
    items::ArtefactRaiseData& _rarities;
    items::InventoryEquipUtil& _equip;
    items::MakingRoom& _makingRoom;
    app::StatisticsAdd& _statisticsAdd;
    app::AddItemMessage& _addItemMessage;
    ads::AnalyticsRaft& _analytics;
    engine::Random& _random;
};

// Gives the player the single thing that he takes, and notes in the same frame that it is gone.
class MapLocationFreeResourcesCollectListener final : public engine::Implements<>,
                                                      MapLocationFreeResourcesCollectListenerNeeds {
public:
    // The bundle comes by value, but its references are only rebound, so the services must outlive
    // the listener.
    explicit MapLocationFreeResourcesCollectListener(MapLocationFreeResourcesCollectListenerNeeds needs);
    std::string LastLocationUid;  // the place that stands; without one nothing is taken

private:
    void OnFreeResHit(FreeResComponentMarker& thing, int quantity);
    // The answer comes in two parts: the item returned and toMail, which the caller passes in to
    // be written.
    items::ItemForAdd Find(const FreeResComponentMarker& thing, int quantity, bool& toMail) const;
    void Count(const items::ItemForAdd& item);
    void SetCharacteristic(const FreeResComponentMarker& thing);
    void SaveAndDestroy(FreeResComponentMarker& thing);
};

}  // namespace loot
