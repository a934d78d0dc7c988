#include "game/ads/AnalyticsRaft.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "game/ads/AnalyticsManager.h"

namespace ads {

void AnalyticsRaft::SendGraphicsSet(int level, bool first) {
    const std::string& model = _device.Model();
    _analytics.Event("graphics", {{first ? "graphic_test" : "options",
                                   engine::EventData{{engine::ToText(level), model.empty() ? "Unknown" : model}}}});
}

}  // namespace ads

STAND_IN(ads::AnalyticsRaft)
