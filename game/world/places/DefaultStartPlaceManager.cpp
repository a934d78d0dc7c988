/*
 * Chooses a start place when a location is entered and sets up raft and player there. Enter stops
 * the flight, picks the place and hands over to Reset, which can be called again later to return
 * to the same place. StepOff, driven by the signal that the player left the raft, marks him as on
 * the surface if Reset hasn't done so already.
 */
#include "game/world/places/DefaultStartPlaceManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlySaver.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace world {

DefaultStartPlaceManager::DefaultStartPlaceManager(DefaultStartPlaceManagerNeeds needs)
    : DefaultStartPlaceManagerNeeds(needs) {
    _playerOutRaft.Listen(this, [this](bool isOut) {
        if (isOut) StepOff();
    });
}

void DefaultStartPlaceManager::Enter(const std::string& uid, engine::SceneObject& root) {
    _root = &root;
    _flyManager.StopFlight();
    const std::vector<LocationEnterPlace*> places = root.GetAllBelow<LocationEnterPlace>();
    if (places.empty())
        return engine::LogError("[DefaultStartPlaceManager] location [" + root.Name() + "] has no start places");
    _enterPlace = places.front();
    // If the first place is constant, the saved position is ignored and that place is used.
    const FlySaveValue* saved = places.front()->IsConstant ? nullptr : _saver.Get(uid);
    if (saved && places.size() > 1) {
        // The position is copied before UnDelete, so the search below doesn't depend on what that
        // call does to the entry.
        const engine::Vector3 last = saved->Position;
        _saver.UnDelete(uid);
        // Squared distances give the same order as real ones. Of equally near places the first
        // wins.
        _enterPlace = *std::ranges::min_element(places, {}, [&](const LocationEnterPlace* each) {
            return (each->GetTransform().Position() - last).SqrLength();
        });
    }
    Reset();
}

void DefaultStartPlaceManager::Reset() {
    if (!_enterPlace) return;
    const engine::Vector3 place = _enterPlace->GetTransform().Position();
    // A place without a raft place of its own serves as the raft's position and heading too.
    const engine::Transform& raftPlace = _enterPlace->RaftPlace ? *_enterPlace->RaftPlace : _enterPlace->GetTransform();
    const engine::Vector3 raft = raftPlace.Position();
    _flyManager.SetStartPosition(raft, raftPlace.EulerAngles().y);
    // The start on the ground needs both a watch point and PlayerStartPlace. With no watch point
    // the player isn't moved here, and StepOff handles his first step down.
    if (_enterPlace->WatchPoint) {
        if (_enterPlace->PlayerStartPlace) {  // he begins on the ground, beside the raft
            // He is detached from the raft before he is moved to the place.
            _manAttacher.ManDetach();
            _player.SetPosition(place);
            RecallManager::OnSurface = true;
            _saved.SetOnScene(true);
            _playerPlacedOnLocation.Fire(_player.GetTransform());
        }
        if (_enterPlace->RotatePlayerToWatchPoint) _playerLookAt.Fire(_enterPlace->WatchPoint->Position(), 1);
    }
    _setRaftToStartPlace.Fire(raft);
}

void DefaultStartPlaceManager::StepOff() {
    // OnSurface makes this happen once until something clears it, so repeated signals don't fire
    // DownToSurface again. During flight, leaving the raft doesn't count as stepping down.
    if (RecallManager::OnSurface || !_enterPlace || !_enterPlace->PlayerStartPlace || FlyManager::IsFly()) return;
    RecallManager::OnSurface = true;
    _saved.SetOnScene(true);
    _downToSurface.Fire(MapLocationManager::CurrentLocation, *_root);
}

}  // namespace world

SERVICE(world::DefaultStartPlaceManager)
