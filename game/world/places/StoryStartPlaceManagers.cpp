// Places in the open sky, where the raft doesn't stand still.

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/places/IStartPlaceManager.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/places/MapLocationSignals.h"

namespace world {

class FlyingLimboStartPlaceManager final : public engine::Implements<IStartPlaceManager> {
public:
    explicit FlyingLimboStartPlaceManager(FlyManager& flyManager) : _flyManager(flyManager) {}
    std::string LocationUid() const override { return "FlyingLimbo"; }
    void Enter(const std::string&, engine::SceneObject&) override { Reset(); }
    void Reset() override { _flyManager.SetStartPosition({0, 50, 0}, 180); }

private:
    FlyManager& _flyManager;
};

// The ship that holds the start place carries the player along.
class AirshipEncounterStartPlaceManager final : public engine::Implements<IStartPlaceManager> {
public:
    AirshipEncounterStartPlaceManager(actions::MovementController& movement, actions::Movement& player,
                                      PlayerPlacedOnLocation& playerPlacedOnLocation)
        : _movement(movement), _player(player), _playerPlacedOnLocation(playerPlacedOnLocation) {}
    std::string LocationUid() const override { return "AirshipEncounter"; }
    void Enter(const std::string&, engine::SceneObject& root) override {
        const auto places = root.GetAllBelow<LocationEnterPlace>();
        if (places.empty()) return engine::LogError("[AirshipEncounterStartPlaceManager] no enter places found");
        _lastPlace = places.front();
        if (places.size() > 1)
            engine::LogError("[AirshipEncounterStartPlaceManager] found [" + std::to_string(places.size()) +
                             "] enter places, only 1 is allowed, will use [" + _lastPlace->Object().Name() + "]");
        Reset();
    }
    void Reset() override {
        if (!_lastPlace) return;
        if (engine::Transform* carrier = _lastPlace->GetTransform().Parent()) _movement.AttachPlayer(*carrier);
        _movement.SetPosition(_lastPlace->GetTransform().Position());
        if (_lastPlace->RotatePlayerToWatchPoint && _lastPlace->WatchPoint)
            _movement.ForceRotateTo(_lastPlace->WatchPoint->Position());
        _playerPlacedOnLocation.Fire(_player.GetTransform());
    }

private:
    actions::MovementController& _movement;
    actions::Movement& _player;
    PlayerPlacedOnLocation& _playerPlacedOnLocation;
    engine::Ref<LocationEnterPlace> _lastPlace;
};

}  // namespace world

SERVICE(world::FlyingLimboStartPlaceManager)
SERVICE(world::AirshipEncounterStartPlaceManager)
