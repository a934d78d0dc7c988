#include "game/world/recall/RecallManager.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallGate.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/recall/RecallPortalAnimator.h"
#include "game/world/recall/RecallSaver.h"
#include "game/world/recall/RecallSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

RecallManager::RecallManager(RecallManagerNeeds needs) : RecallManagerNeeds(needs) {
    _interactWithBuilding.Listen(this, &RecallManager::OnInteract);
    _gate.Opened.Listen(this, [this] {
        if (_portal) _portal->Object().SetActive(true);
    });
}

// --- The portal ---

std::optional<engine::Vector3> RecallManager::GroundBelow(engine::Vector3 position) const {
    constexpr float reach = 50, middleOfHisBody = 0.94f;
    const engine::Hit ground = _physics.Ray({position + engine::Vector3::Up() * 0.1f, -engine::Vector3::Up()},
                                            {.Length = reach, .Mask = engine::Layers::All(), .Triggers = false});
    if (!ground) return std::nullopt;
    return ground.Point + engine::Vector3::Up() * middleOfHisBody;
}

void RecallManager::CreateRecallPoint(engine::SceneObject& locationRoot) {
    _root = &locationRoot;
    auto* spawn = locationRoot.GetBelow<RecallSpawnPoint>();
    if (!spawn)
        return engine::LogError("[RecallManager] location [" + *MapLocationManager::CurrentLocation +
                                "] has no place for a portal");
    const engine::Transform& own = spawn->GetTransform();
    RecallData where{own.Position(), own.EulerAngles().y};
    if (const auto saved = _saver.Get(MapLocationManager::CurrentLocation)) {
        where = *saved;
    } else if (const auto ground = GroundBelow(own.Position())) {
        where.Position = *ground;
        _saver.Set(MapLocationManager::CurrentLocation, where);
    }
    Create(spawn->Object(), where);
}
void RecallManager::Create(engine::SceneObject& parent, const RecallData& where) {
    const auto portal = parent.GetWorld().Get<app::ResourceManager>().GetPrefab(
        app::ResourceFolders::ConstructionZarrow, "RecallPoint");
    if (!portal) return;
    engine::SceneObject& made = engine::Instantiate(_container, portal->Object(), {.Parent = &parent});
    _portal = made.GetBelow<RecallPoint>();
    _portal->Animator().Place(where.Position, where.PlayerRotation);
    ShowView(parent);
    if (_gate.IsPortalHidden()) return made.SetActive(false);
    if (auto* sign = made.GetBelow<LocationInteractionObject>()) _interactions.Add(*sign, true);
}
void RecallManager::ShowView(engine::SceneObject& place) {
    constexpr double arrival = 1.54;  // seconds; then he takes one second to turn
    auto* start = place.Get<LocationEnterPlace>();
    if (!start || !start->RotatePlayerToWatchPoint || !start->WatchPoint) return;
    const auto look = [this, view = start->WatchPoint] {
        if (view) _lookAt.Fire(view->Position(), 1);
    };
    place.GetWorld().Get<engine::Later>().In(this, arrival, look, engine::Timing::Real);
}
void RecallManager::DestroyRecallPoint() {
    if (_portal) _portal->Animator().Root().Object().Destroy();
    _portal = nullptr;
}

bool RecallManager::TrySummonRecallPoint() {
    const std::optional<engine::Vector3> position = GroundBelow(_player.Position());
    if (!position || !_root) return false;
    const std::string& location = MapLocationManager::CurrentLocation;
    const RecallData where{*position, _player.GetTransform().EulerAngles().y};
    _saver.Set(location, where);
    _analytics.RecallPointMove(location);
    if (!_portal) {
        Create(*_root, where);
        return true;
    }
    constexpr float inSight = 100, around = 1.7f, slope = 1.2f;
    RecallPortalAnimator& portal = _portal->Animator();
    const engine::Callback<> come(&portal, [this, &portal, where] {
        // Who has run on finds it before him, not behind.
        const bool hasRunOn = OnSurface && engine::Distance(_player.Position(), where.Position) > around;
        const auto ahead = hasRunOn ? StepsFrom(_player.Position(), _player.YawValue(), slope) : std::nullopt;
        const RecallData place = ahead ? RecallData{*ahead, _player.YawValue()} : where;
        if (ahead) _saver.Set(MapLocationManager::CurrentLocation, place);
        portal.Place(place.Position, place.PlayerRotation);
        _portal->SetInteraction(true);
        portal.Appear();
    });
    if ((portal.Position() - _player.Position()).Length() < inSight)
        portal.DisappearFull(come);
    else
        portal.DisappearFast(come);
    return true;
}

// --- Down ---

bool RecallManager::ToSurface() {
    if (!_portal) return false;
    _saved.SetOnScene(true);
    OnSurface = true;
    _manAttacher.ManDetach();
    _raft.Object().SetActive(false);
    MoveToRecall();
    _playerPlacedOnLocation.Fire(_player.GetTransform());

    const std::string& location = MapLocationManager::CurrentLocation;
    _statisticsAdd.Fire("use.recall.down", 1);
    _statisticsAdd.Fire("use.recall.down." + location, 1);
    SendEnterStatistics(location);
    return true;
}
// Before the portal, or behind it if something stands there: he looks away from it, and his way is free.
void RecallManager::MoveToRecall() {
    if (!_portal) return;
    float heading = _player.YawValue();
    if (const auto saved = _saver.Get(MapLocationManager::CurrentLocation)) {
        heading = saved->PlayerRotation;
        // He may have called it and gone up before it came.
        _portal->Animator().Place(saved->Position, heading);
    }
    const engine::Vector3 portal = _portal->Animator().Position();
    auto place = StepsFrom(portal, heading);
    if (!place && (place = StepsFrom(portal, heading + 180))) heading += 180;
    _portal->SetInteraction(place.has_value());  // else it would push him aside
    _player.ForceRotateRaw({0, heading, 0});
    _player.SetPosition(place.value_or(portal));
}
// So far that he can use it as soon as he turns round; none if there is no room.
std::optional<engine::Vector3> RecallManager::StepsFrom(engine::Vector3 portal, float heading, float slope) const {
    constexpr float steps = 2, least = 1.2f, body = 0.3f;
    const engine::Vector3 ahead = engine::Quaternion::Euler(0, heading, 0) * engine::Vector3::Forward();
    const engine::Hit wall =
        _physics.Sweep(engine::Probe::Sphere(portal, body), ahead,
                       {.Length = steps, .Mask = engine::Layers::All() - engine::Layers{"Player"}, .Triggers = false});
    if (wall && wall.Distance < least) return std::nullopt;
    const auto ground = GroundBelow(portal + ahead * (wall ? wall.Distance : steps));
    return ground && std::abs(ground->y - portal.y) < slope ? ground : std::nullopt;
}
void RecallManager::SendEnterStatistics(const std::string& location) {
    _statisticsAdd.Fire("location.enter." + location, 1);
    _statisticsAdd.Fire("enter.Location." + location, 1);
    if (location == "Loc_SweetWater") _statisticsAdd.Fire("all.in.one.start", 1);
}

// --- Up ---

void RecallManager::OnInteract(building::IUiBuildingComponent& building) {
    if (!OnSurface || building.Type() != building::EBuildingType::RecallPoint) return;  // of two fingers one counts
    const std::string location = MapLocationManager::CurrentLocation;
    GoUp();
    _useRecall.Fire(false);
    _analytics.RecallPointUse(location, false);
    _statisticsAdd.Fire("use.recall.up." + location, 1);
}
void RecallManager::ReturnToRaft() {
    if (_portal) return GoUp();
    OnSurface = false;
    _saved.SetOnScene(false);
    _raft.Object().SetActive(true);
    _onRaft.SetOnFreePosition();
    _statisticsAdd.Fire("use.recall.up", 1);
}
void RecallManager::GoUp() {
    OnSurface = false;
    _saved.SetOnScene(false);
    _upToRaft.Fire(MapLocationManager::CurrentLocation);
    _roots.SwitchTo(ERoot::None, {});
    _statisticsAdd.Fire("use.recall.up", 1);
}

}  // namespace world

SERVICE(world::RecallManager)
