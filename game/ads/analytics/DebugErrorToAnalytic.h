#pragma once
#include "engine/scene/Component.h"

namespace engine {
struct LogMessage;
}

namespace ads {

class AnalyticsManager;

// Reports each error that is logged while its scene lives: "[Tag] text" under the tag, any other under itself.
class DebugErrorToAnalytic final : public engine::Component {
public:
    void Inject(AnalyticsManager& analyticsManager) { _analyticsManager = &analyticsManager; }

private:
    void Awake() override;
    void OnLog(const engine::LogMessage& message);
    AnalyticsManager* _analyticsManager = nullptr;
};

}  // namespace ads
