#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/chains/runners/StepRunner.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/ZoneSignals.h"

namespace chains {

struct TeleportStep {
    explicit TeleportStep(const StepParameters& row)
        : ZoneUid(row.Get("zone:")), LocationUid(row.Get("location:")), SpawnOnRaft(row.Get("onRaft:", true)) {}
    std::string ZoneUid, LocationUid;
    bool SpawnOnRaft;
};

struct TeleportRunnerNeeds {
    using FromContainer = void;
    world::MapLocationLoad& _locationLoad;
    world::MapLocationManager& _places;
    world::EnterZone& _enterZone;
    world::LocationZones& _zones;
    world::FlyView& _raft;
    actions::MovementController& _movement;
    actions::Movement& _player;
    engine::Clock& _clock;
};

// Takes raft and player elsewhere. Any place that comes ends it, and so does one that can't.
class TeleportRunner final : public engine::Extends<AStepRunner<TeleportStep>, engine::ITickable>, TeleportRunnerNeeds {
public:
    TeleportRunner(StepRunnerNeeds needs, TeleportRunnerNeeds own)
        : Extends(EStep::Teleport, needs), TeleportRunnerNeeds(own) {
        _locationLoad.Listen(this, [this](const std::string&) {
            _places.WhenAtRest({this, [this] { EndAll(); }});  // what follows finds it set up
        });
    }
    bool CanRun(IChain&, IChainStep&) override { return !world::MapLocationManager::IsLoading; }

    void Tick() override {
        if (Steps().empty()) return;
        if (world::MapLocationManager::IsLoading)
            _hasLoaded = true;
        else if (_hasLoaded || _clock.Game() > _startedAt + PatienceForStart)
            EndAll();
    }

private:
    static constexpr double PatienceForStart = 10;  // seconds: fading and saving come first

    void Begin(const RunningStep& running, const TeleportStep& step) override {
        if (_player.Object().GetScene() != _raft.Object().GetScene()) _movement.AttachPlayer(_raft.GetTransform());
        std::string zone = step.ZoneUid, location = step.LocationUid;
        if (zone.empty()) zone = _zones.GetZone(location);
        if (const auto* row = _zones.Get(zone); row && location.empty() && !row->Locations.empty())
            location = row->Locations.front().Location;
        if (!location.empty() && location == *world::MapLocationManager::CurrentLocation) return End(running);
        _hasLoaded = false;
        _startedAt = _clock.Game();
        _enterZone.Fire(zone, location, !step.SpawnOnRaft);
    }
    bool ReportsEnd() const override { return true; }
    void EndAll() {
        EndWhere([](const TeleportStep&) { return true; });
    }

    bool _hasLoaded = false;
    double _startedAt = 0;
};

}  // namespace chains

SERVICE(chains::TeleportRunner)
