#include "game/chains/checks/QuietMoment.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/levels/LevelUp.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace chains {

QuietMoment::QuietMoment(QuietMomentNeeds needs) : QuietMomentNeeds(needs) {
    constexpr double breath = 5, afterDeath = 10;  // his last blow must press no button
    _fight.IsInDanger().OnChange(this, [this](bool) { Wait(breath); });
    _damage.Listen(this, [this](bool isActive, auto&&...) {
        if (isActive) Wait(breath);  // a wound may bleed for minutes
    });
    _struck.Listen(this, [this](auto&&...) { Wait(breath); });
    _noise.Listen(this, [this](actions::NoiseType noise) {
        constexpr double untilNext = 2;  // who hops on the spot would close the window unread, by the same key
        if (noise == actions::NoiseType::Jump) Wait(untilNext);
    });
    _risen.Listen(this, [this] { Wait(afterDeath); });
    _activities.InteractionActivity().OnChange(this, [this](const auto* offered) {
        constexpr double untilPressed = 3;
        if (offered) Wait(untilPressed);  // he has come to it to use it
    });
}

void QuietMoment::Tick() {
    constexpr double aStop = 1;        // shorter ones he makes on his way, and while he takes aim
    constexpr double afterWindow = 2;  // he closed it to go on
    using Place = world::MapLocationManager;
    const framework::JoysPlayer& joys = _joys.Joys();
    for (const framework::Axis* axis : {&joys.Straight, &joys.Sideways, &joys.Yaw, &joys.Pitch})
        if (axis->Value() != 0) Wait(aStop);
    if (actions::ArmsDrawer::IsAnimate) Wait(aStop);  // he strikes again, or picks up more
    if (Place::IsLoading) Wait(aStop);                // he looks round first where he arrives
    if (Place::IsFtueNow || Place::IsStartLoc || Place::IsLimbNow) Wait(aStop);  // the story shakes him about there
    if (_windows.OpenWindows() > 1) Wait(afterWindow);
    if (IsAddressed()) Wait(0);
}
void QuietMoment::Wait(double seconds) { _until = std::max(_until, _clock.Game() + seconds); }

bool QuietMoment::IsAddressed() const { return _story.IsSpeaking() || (_levelUp && _levelUp->IsAnimate()); }

bool QuietMoment::IsNow(double since) const {
    return _clock.Game() >= _until + since && !_player.IsBusy() && !IsAddressed();
}

}  // namespace chains

SERVICE(chains::QuietMoment)
