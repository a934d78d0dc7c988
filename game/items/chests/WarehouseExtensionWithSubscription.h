#pragma once
#include "engine/core/Global.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/CellsToMail.h"

namespace offers {
struct ISubscriptionState;
}
namespace worldmap {
struct OpenStationInBuilding;
}

namespace items {

class ChestsBackpack;

// Subscribers have some cells more in the yard's store. They come and go when it is opened, so it is right whenever it
// is seen.
class WarehouseExtensionWithSubscription final : public engine::Implements<engine::IInitializable> {
public:
    using Record = app::SavedRecord<bool, "warehouse.extended">;

    WarehouseExtensionWithSubscription(ChestsBackpack& chests, offers::ISubscriptionState& subscription,
                                       worldmap::OpenStationInBuilding& openStation, CellsToMail mail, Record isActive)
        : _chests(chests),
          _subscription(subscription),
          _openStation(openStation),
          _mail(mail),
          _isActive(std::move(isActive)) {}
    void Initialize() override;
    static inline engine::Global<int> AddedAmount{0, engine::Renew::WithScene};  // cells that aren't bought

private:
    void OnOpenStation(const std::string& uid);

    ChestsBackpack& _chests;
    offers::ISubscriptionState& _subscription;
    worldmap::OpenStationInBuilding& _openStation;
    const CellsToMail _mail;
    const Record _isActive;
};

}  // namespace items
