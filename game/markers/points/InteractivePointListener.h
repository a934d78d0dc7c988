#pragma once
#include "engine/container/Container.h"

#include <map>
#include <string>
#include <utility>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AutoMove;
}
namespace engine {
class Clock;
}

namespace markers {

class InteractivePointComponent;
struct InteractivePointButtonClick;

struct InteractivePointListenerNeeds {
    using FromContainer = void;
    InteractivePointButtonClick& _buttonClick;
    app::AutoMove& _autoMove;
    ads::AnalyticsRaft& _analytics;
    engine::Clock& _clock;
};

// Hears what the player does with points: a tap in the world presses their buttons, and one on a sign leads him there.
class InteractivePointListener final : public engine::Implements<>, InteractivePointListenerNeeds {
public:
    static constexpr double COOLDOWN = 5;  // real seconds between two reports of one point

    explicit InteractivePointListener(InteractivePointListenerNeeds needs);
    void OnClick(InteractivePointComponent& point);
    void OnFocus(const std::string& uid, bool isFocused);  // may be called every frame

private:
    std::map<std::pair<std::string, bool>, double> _cooldowns;  // until when they are silent
};

}  // namespace markers
