/*
 * Sends sharks from the airships at their targets and decides when that is over. Each launched
 * shark schedules the next one from the same airship when it dies, so the launches go on until
 * _isStarted falls. The stage ends early when the statistics satisfy the validator, or else after
 * its timers have run out. All delays are on the shared timers, so they have to be cleared before
 * the end is reported.
 */
#include "game/enemies/encounters/SharkStage.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/encounters/Airship.h"
#include "game/enemies/encounters/AirshipEncounterShark.h"
#include "game/enemies/encounters/AirshipEncounterTimerService.h"
#include "game/enemies/encounters/Chain.h"

#include <algorithm>

namespace enemies {

SharkStage::SharkStage(SharkStageNeeds needs) : SharkStageNeeds(std::move(needs)) {
    _statisticsHappened.Listen(this, [this](const std::string&, int) {
        // Once launching has stopped by time, statistics no longer end the stage; EndByTime does.
        if (!_isStarted || !_validators.IsValid(_data.SharkStage().EndStatisticsValidator)) return;
        // Before End, because the next stage may start its own timers inside that callback.
        StopLaunching();
        End();
    });
}
int SharkStage::Order() const { return _data.SharkStage().StartOrder; }

void SharkStage::Init(engine::SceneObject& place) {
    _airships.clear();
    const auto targets = place.GetAllBelow<SharkBiteTarget>();
    for (Airship* airship : place.GetAllBelow<Airship>()) {
        const auto own = std::ranges::find(targets, airship->SharkTargetUid(), &SharkBiteTarget::Uid);
        // An airship without a target of its own takes the first one in the place. If there is
        // none it stays empty, and Launch refuses to send a shark.
        airship->CurrentTarget = own != targets.end() ? *own : targets.empty() ? nullptr : targets.front();
        _airships.emplace_back(airship);
    }
}

void SharkStage::Start(engine::Callback<> onEnd) {
    const SharkStageValue& stage = _data.SharkStage();
    // What the stage asks for may already be reached; then it is over before a timer or a shark is
    // started.
    if (_validators.IsValid(stage.EndStatisticsValidator)) return onEnd();
    _onEnd = std::move(onEnd);
    _isStarted = true;
    _timers.StartTimer(stage.FirstSharkLaunchDelay, {this, &SharkStage::LaunchFirst});
    // No callback here: all this timer can do is fire its statistic.
    _timers.StartTimer(stage.FortificationGrantDelay);
    _timers.StartTimer(
        stage.GetStopLaunchSharkTimer(),
        {this, [this] {
             // Has to come before the new timer, which it would clear as well. If this step comes
             // after 240 seconds and the block lasts 60, the stage ends after 300.
             StopLaunching();
             _timers.StartTimer({_data.SharkStage().SharkLaunchBlockTimer.Time, ""}, {this, &SharkStage::EndByTime});
         }});
}
// No more sharks come. Those in the air or at the rail stay.
void SharkStage::StopLaunching() {
    // Sharks still in the air may die later; Schedule sees this flag and sends no others.
    _isStarted = false;
    _timers.ClearTimers();
}
void SharkStage::EndByTime() {
    const ExtendedTimerValue& end = _data.SharkStage().MaxStageTimer;
    // _isStarted is already false here, so the listener in the constructor does not end the stage
    // a second time on these statistics.
    for (const std::string& event : end.AdditionalEvents) _statisticsAdd.Fire(event, 1);
    if (!end.Event.empty()) _statisticsAdd.Fire(end.Event, 1);
    End();
}
// _onEnd is emptied before the call, so a Stop from within it finds nothing to do and leaves the
// timers of the next stage alone.
void SharkStage::End() { std::exchange(_onEnd, {})(); }
void SharkStage::Stop() {
    // Asks for _onEnd and not for _isStarted, which is already false while the last timer before
    // EndByTime runs.
    if (std::exchange(_onEnd, {})) StopLaunching();
}

// --- Sharks ---

void SharkStage::LaunchFirst() {
    if (_airships.empty()) return engine::LogError("[SharkStage] there is no airship");
    const int count = static_cast<int>(_airships.size());
    if (count > 1) {
        // The first airship launches at once below, so the one that joins it later is picked from
        // index 1 on. Any further airships send no sharks.
        Airship& second = *_airships[static_cast<std::size_t>(_random.Int(1, count))];
        Schedule(second, second.GetFirstDelay());
    }
    Launch(*_airships.front());
}
void SharkStage::Schedule(Airship& airship, float delay) {
    if (!_isStarted) return;
    // Held by a Ref, as the airship may be gone when the delay is over.
    _timers.StartTimer({delay, ""}, {this, [this, airship = engine::Ref<Airship>(&airship)] {
                                         if (airship) Launch(*airship);
                                     }});
}
void SharkStage::Launch(Airship& airship) {
    engine::Transform* launcher = airship.GetSharkLauncher();
    // Nothing is scheduled after this, so the airship sends no more sharks in this stage.
    if (!launcher || !airship.CurrentTarget) return engine::LogError("[SharkStage] no way for a shark to fly");
    engine::SceneObject* shark = _enemies->Create(airship.SharkUid(), launcher->Position(), false);
    auto* mover = shark ? shark->Get<AirshipEncounterSharkMover>() : nullptr;
    if (!mover) return;
    mover->SetTarget(&airship.CurrentTarget->GetTransform());
    _later.In(
        shark, 1,
        [this, shark, launcher = engine::Ref<engine::Transform>(launcher), airship = engine::Ref<Airship>(&airship)] {
            // Launcher and airship are looked at again, since either may have gone during the
            // delay.
            if (launcher && airship) Tie(*shark, *airship, *launcher);
        });
    if (const auto* teeth = shark->Get<AirshipEncounterSharkBiteTrigger>())
        teeth->OnEvent().Listen(this, [this](const std::string& event) { _statisticsAdd.Fire(event, 1); });
    if (const auto* animator = shark->Get<AirshipEncounterSharkAnimator>())
        animator->Observer()->OnBite().Listen(this, [this] { _arms->ShakeCamera(); });

    const auto next = [this, airship = engine::Ref<Airship>(&airship)] {
        if (airship) Schedule(*airship, airship->GetDelay());
    };
    // One signal or the other, not both: a shark that dies and is then destroyed would otherwise
    // call two new ones.
    if (const auto* manager = shark->Get<AirshipEncounterSharkEnemyManager>())
        manager->OnDie().Listen(this, next);
    else
        shark->Destroyed().Listen(this, next);
}
void SharkStage::Tie(engine::SceneObject& shark, const Airship& airship, engine::Transform& launcher) {
    auto* chain = shark.GetBelow<Chain>();
    if (!chain || !airship.CurrentTarget) return;
    // Long enough for the whole way from the launcher to the target; the chain itself shows only
    // the part that has run out.
    chain->Create(Distance(airship.CurrentTarget->GetTransform().Position(), launcher.Position()));
    chain->SetAnchor(&launcher);
}

}  // namespace enemies

SERVICE(enemies::SharkStage)
