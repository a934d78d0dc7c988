#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/CellsToMail.h"

namespace money {
struct ISubscriptionState;
}

namespace items {

struct IStorage;

// Subscribers have some cells more in the yard's store. They come and go when it is opened, so it is right whenever it
// is seen.
class WarehouseExtensionWithSubscription final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<bool, "warehouse.extended">;

    WarehouseExtensionWithSubscription(money::ISubscriptionState& subscription, CellsToMail mail, Record isActive)
        : _subscription(subscription), _mail(mail), _isActive(std::move(isActive)) {}
    void OnOpen(IStorage& chest);                     // called before a chest is shown; only the yard's store changes
    int GetAddedAmount(const IStorage& chest) const;  // cells that aren't bought

private:
    money::ISubscriptionState& _subscription;
    const CellsToMail _mail;
    const Record _isActive;
};

}  // namespace items
