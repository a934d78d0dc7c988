#include "game/ads/analytics/DebugErrorToAnalytic.h"

#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsManager.h"

namespace ads {
namespace {

std::pair<std::string, std::string> TagAndRest(const std::string& text) {
    if (!text.starts_with('[')) return {text, ""};
    const std::size_t end = text.find(']');
    if (end == std::string::npos) return {"[", text};
    std::string rest = text.substr(end + 1);
    rest.erase(0, rest.find_first_not_of(" \t\r\n"));
    return {text.substr(0, end + 2), rest};  // with the blank behind it
}

}  // namespace

void DebugErrorToAnalytic::Awake() { engine::Logged().Listen(this, &DebugErrorToAnalytic::OnLog); }

// Logged doesn't fire for what is logged in here, so an error while sending one starts no loop.
void DebugErrorToAnalytic::OnLog(const engine::LogMessage& message) {
    if (message.Kind != engine::LogKind::Error) return;
    const auto [key, value] = TagAndRest(message.Text);
    _analyticsManager->Event("debug.log.error", {{key, value}});
}

}  // namespace ads

COMPONENT(ads::DebugErrorToAnalytic)
