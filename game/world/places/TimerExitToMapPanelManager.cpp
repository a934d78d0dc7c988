#include "game/world/places/TimerExitToMapPanelManager.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/WorldBorderReached.h"
#include "game/world/sky/LightService.h"
#include "game/world/sky/LightSwitcher.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

void TimerExitToMapPanelView::SetTime(const std::string& time) { _timer->SetText(time); }

TimerExitToMapPanelManager::TimerExitToMapPanelManager(TimerExitToMapPanelView* view,
                                                       TimerExitToMapPanelManagerNeeds needs)
    : Extends(view), TimerExitToMapPanelManagerNeeds(needs) {
    _created.Listen(this, [this](const std::string&, engine::SceneObject&) { Clear(); });
    _load.Listen(this, [this](const std::string&) { Clear(); });
    _down.Listen(this, [this](const std::string&, engine::SceneObject&) { Clear(); });
    _up.Listen(this, [this](const std::string&) { Clear(); });
}

// Nobody is sent away from home, from a place that he only sees from the raft, while he is dead, or while the story
// keeps the map shut.
bool TimerExitToMapPanelManager::IsLeaving() const {
    const std::string& place = MapLocationManager::CurrentLocation;
    return IsInBand && !_isOver && MapLocationManager::IsFullyLoaded && place != "Loc_Base" && place != "Loc_Start" &&
           !_player.IsDead() && !app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap);
}

void TimerExitToMapPanelManager::Tick() {
    if (!IsInBand) _isOver = false;
    PLAYER_LEAVE_LOCATION_NOW = IsLeaving();
    if (_view) _view->Show(PLAYER_LEAVE_LOCATION_NOW);
    if (PLAYER_LEAVE_LOCATION_NOW)
        Count();
    else if (_endTime > 0)
        Clear();
}

void TimerExitToMapPanelManager::Count() {
    _alertsHide.Fire(ui::AlertTypes::First);
    _alertsHide.Fire(ui::AlertTypes::FirstPermanent);
    const double now = _clock.Game();
    if (_endTime == 0) {
        _endTime = now + _extraSettings.TimeInSecondsExitToMap;
        if (_light.ActiveSwitcher()) _light.ActiveSwitcher()->SetDark(true, false);
    }
    if (now >= _endTime) {
        Clear();
        _isOver = true;
        return _worldBorderReached.Fire(_movement.IsOutRaftNow());
    }
    NEED_SPEED_DECREASE = HeadsAway();
    if (_view) _view->SetTime(framework::TimeUtil::GetHMS(static_cast<int>(_endTime - now) + 1));
}
void TimerExitToMapPanelManager::Clear() {
    if (_endTime > 0 && _light.ActiveSwitcher()) _light.ActiveSwitcher()->SetDark(false, false);
    _endTime = 0;
    _isOver = PLAYER_LEAVE_LOCATION_NOW = NEED_SPEED_DECREASE = false;
    if (_view) _view->Show(false);
}

// Every place lies around the middle of the world.
bool TimerExitToMapPanelManager::HeadsAway() const {
    const engine::Vector3 ahead = _movement.IsOutRaftNow() ? _movement.GetTransform().Forward() : _raft.Ahead();
    return Dot(_movement.Position().xz(), ahead.xz()) > 0;
}

}  // namespace world

COMPONENT(world::TimerExitToMapPanelView)
SERVICE(world::TimerExitToMapPanelManager)
