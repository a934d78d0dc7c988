#include "game/menus/start/TierValueHelper.h"

#include "game/menus/start/Geo.h"

namespace menus {

bool IsPlayersTier(TierType tier) { return static_cast<int>(tier) == Geo::Tier(); }

}  // namespace menus
