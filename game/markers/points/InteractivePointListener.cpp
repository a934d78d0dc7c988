#include "game/markers/points/InteractivePointListener.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/MoveSignals.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

ENUM(EAnalyticsDistance, Far, Middle, Near)

InteractivePointListener::InteractivePointListener(InteractivePointListenerNeeds needs)
    : InteractivePointListenerNeeds(needs) {
    _buttonClick.Listen(this, [](engine::Transform& thing) {
        auto* button = thing.Get<ui::UISimpleButton>();
        if (!button) return;
        button->Animate();
        button->ForcedClick();
    });
}

void InteractivePointListener::OnClick(InteractivePointComponent& point) {
    using enum EAnalyticsDistance;
    constexpr float turningTime = 0.2f;
    if (point.IsTeaser()) _autoMove.Fire(&point.GetTransform(), point.FocusedDistance(), turningTime, {});
    _analytics.SendInteractivePointTeaserClick(point.Uid(), point.IsFocused() ? Near : point.IsTeaser() ? Middle : Far);
}
void InteractivePointListener::OnFocus(const std::string& uid, bool isFocused) {
    double& silentUntil = _cooldowns[{uid, isFocused}];
    if (_clock.Real() < silentUntil) return;
    silentUntil = _clock.Real() + COOLDOWN;
    _analytics.SendInteractivePointFocused(uid, isFocused);
}

}  // namespace markers

SERVICE(markers::InteractivePointListener)
