#include "game/ads/AnalyticsRaft.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "game/ads/AnalyticsManager.h"

namespace ads {

void AnalyticsRaft::SendResurrectionEvent(app::RespawnType type, const std::string& kind, const std::string& from) {
    using enum app::RespawnType;
    if (type != Free && type != Video && type != Watch) return;
    _analytics.Event("game.resurrection", {{engine::Lower(engine::ToText(type)), from}, {"kind", kind}});
}

void AnalyticsRaft::SendGraphicsSet(int level, bool first) {
    const std::string& model = _device.Model();
    _analytics.Event("graphics", {{first ? "graphic_test" : "options",
                                   engine::EventData{{engine::ToText(level), model.empty() ? "Unknown" : model}}}});
}

}  // namespace ads

STAND_IN(ads::AnalyticsRaft)
