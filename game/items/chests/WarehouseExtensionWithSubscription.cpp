/*
 * Brings the warehouse's open cells into line with the subscription when it is opened, and keeps
 * in a saved flag whether the extra cells are in.
 */
#include "game/items/chests/WarehouseExtensionWithSubscription.h"

#include "engine/container/Service.h"
#include "game/items/chests/ChestsBackpack.h"
#include "game/items/storage/IStorage.h"
#include "game/money/subscription/ISubscriptionState.h"

#include <algorithm>

namespace items {

void WarehouseExtensionWithSubscription::OnOpen(IStorage& chest) {
    // Acting only when flag and subscription differ keeps repeated openings from adding the cells
    // twice.
    if (chest.Uid() != ChestsBackpack::WAREHOUSE_STORAGE || *_isActive == _subscription.HasSubscription()) return;
    *_isActive = !*_isActive;
    const int extension = _subscription.Reward().ExtendWarehouse, open = chest.CountUnblocked();
    // With an extension of 10, 20 open cells become 30, and 30 go back to 20.
    const int size = *_isActive ? open + extension : std::max(open - extension, 0);
    if (chest.Length() < size) chest.Resize(size);
    // Cells past the new size are mailed before BlockTo closes them.
    for (int i = size; i < chest.Length(); ++i) _mail.Send(chest.At(i), "WarehouseWhenCancelSubscription");
    chest.UnBlockTo(size);
    chest.BlockTo(size);
    chest.Fire();
    _isActive.Save();
}
int WarehouseExtensionWithSubscription::GetAddedAmount(const IStorage& chest) const {
    const bool isExtended = *_isActive && chest.Uid() == ChestsBackpack::WAREHOUSE_STORAGE;
    return isExtended ? _subscription.Reward().ExtendWarehouse : 0;
}

}  // namespace items

SERVICE(items::WarehouseExtensionWithSubscription)
