#include "game/ads/analytics/AnalyticsController.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/storage/KeyValueStore.h"

#include <cstdlib>

namespace ads {

void AnalyticsController::SendConversion() {
    const int conversions = std::atoi(_store.Get(CONVERSIONS_KEY).c_str()) + 1;
    _store.Set(CONVERSIONS_KEY, engine::ToText(conversions < 3 ? conversions : 0));
    if (conversions >= 3) _provider.SendConversion();
}

}  // namespace ads

SERVICE(ads::AnalyticsController)
