/*
 * Turns calls from the menu, the map, the settings and the respawn into named events with small
 * data trees, and passes each straight to the AnalyticsManager. Nothing is stored or counted here,
 * so repeated calls send repeated events.
 */
#include "game/ads/AnalyticsRaft.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "game/ads/AnalyticsManager.h"

namespace ads {

void AnalyticsRaft::SendResurrectionEvent(app::RespawnType type, const std::string& kind, const std::string& from) {
    using enum app::RespawnType;
    // Other ways to respawn are dropped without an event.
    if (type != Free && type != Video && type != Watch) return;
    // The type in lower case is itself the key: Video paid at "raft" gives "video": "raft", with
    // "kind" beside it.
    _analytics.Event("game.resurrection", {{engine::Lower(engine::ToText(type)), from}, {"kind", kind}});
}

void AnalyticsRaft::SendGraphicsSet(int level, bool first) {
    const std::string& model = _device.Model();
    // Nested as source, level, model. An empty model name is replaced, so the innermost value is
    // never blank.
    _analytics.Event("graphics", {{first ? "graphic_test" : "options",
                                   engine::EventData{{engine::ToText(level), model.empty() ? "Unknown" : model}}}});
}

void AnalyticsRaft::MapButtonClick(const std::string& place) {
    _analytics.Event("global.map.fly", {{"map_button_click", place}});
}

void AnalyticsRaft::ClickSurvival() { _analytics.Event("game.survival", {{"start", ""}}); }
void AnalyticsRaft::ClickRaft() { _analytics.Event("click.download.raft", {{"start", ""}}); }
void AnalyticsRaft::SandboxStart(bool firstClick) {
    _analytics.Event("game.sandbox", {{firstClick ? "first_click" : "second_click", ""}});
}
void AnalyticsRaft::StartGunFightMode(bool isPaid) {
    _analytics.Event("gunfight.start", {{"type", isPaid ? "ProVersion" : "Ordinary"}});
}
void AnalyticsRaft::SendSelection(const std::string& playerClass, int optionIndex, const std::string& imageId) {
    _analytics.Event("game.style_selection", {{"style", playerClass}, {"index", optionIndex}, {"image", imageId}});
}

}  // namespace ads

STAND_IN(ads::AnalyticsRaft)
