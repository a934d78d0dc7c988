/*
 * Counts starts in the key-value store and reports each third one.
 */
#include "game/ads/analytics/AnalyticsController.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/storage/KeyValueStore.h"

#include <cstdlib>

namespace ads {

void AnalyticsController::SendConversion() {
    // The stored number runs 0, 1, 2; at 2 it returns to 0 and the conversion is sent.
    const int before = std::atoi(_store.Get(CONVERSIONS_KEY).c_str());
    _store.Set(CONVERSIONS_KEY, engine::ToText(before < 2 ? before + 1 : 0));
    if (before >= 2) _provider.SendConversion();
}

}  // namespace ads

SERVICE(ads::AnalyticsController)
