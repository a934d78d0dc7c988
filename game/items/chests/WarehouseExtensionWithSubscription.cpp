#include "game/items/chests/WarehouseExtensionWithSubscription.h"

#include "engine/container/Service.h"
#include "game/items/chests/ChestsBackpack.h"
#include "game/items/storage/IStorage.h"
#include "game/offers/subscription/ISubscriptionState.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

#include <algorithm>

namespace items {

void WarehouseExtensionWithSubscription::Initialize() {
    AddedAmount = *_isActive ? _subscription.Reward().ExtendWarehouse : 0;
    _openStation.Listen(this, &WarehouseExtensionWithSubscription::OnOpenStation);
}
void WarehouseExtensionWithSubscription::OnOpenStation(const std::string& uid) {
    IStorage* storage = uid == ChestsBackpack::WAREHOUSE_STATION ? _chests.GetWarehouse() : nullptr;
    if (!storage || *_isActive == _subscription.HasSubscription()) return;
    *_isActive = !*_isActive;
    const int extension = _subscription.Reward().ExtendWarehouse, open = storage->CountUnblocked();
    const int size = *_isActive ? open + extension : std::max(open - extension, 0);
    AddedAmount = *_isActive ? extension : 0;
    if (storage->Length() < size) storage->Resize(size);
    for (int i = size; i < storage->Length(); ++i) _mail.Send(storage->At(i), "WarehouseWhenCancelSubscription");
    storage->UnBlockTo(size);
    storage->BlockTo(size);
    storage->Fire();
    _isActive.Save();
}

}  // namespace items

SERVICE(items::WarehouseExtensionWithSubscription)
