#include "game/ads/dormant/AdSdk.h"

#include "engine/device/Analytics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/KeyValueStore.h"
#include "game/ads/analytics/AnalyticsController.h"

#include <cstdlib>
#include <stdexcept>

namespace ads {

void AdSdk::Initialize() {
    if (_analytics) throw std::logic_error("Only one instance of Sdk per game.");
    Object().SurviveScenes();
    Object().SetName("AdSdk");
    _analytics.emplace(*_device, "proxy.GetAnalytics");
    Conversion();
}
void AdSdk::Event(const std::string& value, const engine::EventData& data) {
    _analytics->Invoke("Send", value, data.Text());
}
void AdSdk::Conversion() {
    const int conversions = std::atoi(_store->Get(AnalyticsController::CONVERSIONS_KEY).c_str()) + 1;
    _store->Set(AnalyticsController::CONVERSIONS_KEY, engine::ToText(conversions < 3 ? conversions : 0));
    if (conversions >= 3) _analytics->Invoke("Conversion");
}

}  // namespace ads

COMPONENT(ads::AdSdk)
