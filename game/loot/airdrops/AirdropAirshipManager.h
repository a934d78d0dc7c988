#pragma once
#include "engine/container/Requests.h"
#include "game/loot/airdrops/AirdropContainers.h"

#include <deque>
#include <list>

namespace app {
class ResourceManager;
}
namespace enemies {
struct IIndependentEnemyFabric;
}
namespace engine {
class Later;
}
namespace ui {
struct Pause;
}
namespace world {
class FlyView;
}

namespace loot {

class AirdropAirshipMover;
struct AirdropsEnded;
struct AirdropsStarted;
class AirdropZoneService;

struct AirdropAirshipManagerNeeds {
    using FromContainer = void;
    engine::Container& _container;
    engine::Random& _random;
    engine::Later& _later;
    app::ResourceManager& _resources;
    engine::Lazy<enemies::IIndependentEnemyFabric> _enemies;
    world::FlyView& _raft;
    AirdropZoneService& _zones;
    AirdropContainers& _containers;
    AirdropSettings& _settings;
    AirdropsStarted& _started;
    AirdropsEnded& _ended;
    ui::Pause& _pause;
};

// The ships of an event. Each takes a free way over the raft, and drops its boxes there.
class AirdropAirshipManager : public engine::Implements<>, protected AirdropAirshipManagerNeeds {
public:
    void SpawnAirships();  // an event begins
    bool InProgress() const { return _activeEvent.Alive(); }
    void PauseEvent();    // ships that are under way go, and count as done
    void UnpauseEvent();  // over the raft as it is now
    void Stop();

protected:
    AirdropAirshipManager(AirdropAirshipManagerNeeds needs, AirdropVariantSettings AirdropSettings::*variant);
    virtual void Begin() {}
    virtual float Period() const = 0;              // seconds between two tries
    virtual std::vector<BoxData> NextBoxes() = 0;  // of the ship that may come now; none: nobody comes
    virtual void OnShipDone() {}                   // it has dropped its last box, or is gone

    const AirdropVariantSettings& Variant() const { return _settings.*_variant; }
    int ShipsWithBoxes() const;

private:
    struct Airship {
        engine::Ref<AirdropAirshipMover> Mover;
        std::deque<BoxData> Boxes;
        int Track = 0, Line = 0, Height = 0;
    };
    void TrySpawn();
    bool Launch(int track, int height, std::vector<BoxData> boxes);
    void MakeDrop(Airship& ship, engine::Vector3 point);
    void Clear();

    AirdropVariantSettings AirdropSettings::*_variant;
    std::list<Airship> _activeAirships;
    engine::Handle _activeEvent;
    bool _eventPaused = false, _isDue = false;  // _isDue: a ship would have come during the pause
};

// Now and then an event of a few ships.
class AirdropAirshipManagerActive final : public AirdropAirshipManager {
public:
    explicit AirdropAirshipManagerActive(AirdropAirshipManagerNeeds needs)
        : AirdropAirshipManager(std::move(needs), &AirdropSettings::SettingsForActive) {}

private:
    void Begin() override;
    float Period() const override { return 1.5f; }
    std::vector<BoxData> NextBoxes() override;
    void OnShipDone() override;
    int _airshipsPending = 0;
};

// Ships one after the other, for as long as the raft is in the air.
class AirdropAirshipManagerPassive final : public AirdropAirshipManager {
public:
    explicit AirdropAirshipManagerPassive(AirdropAirshipManagerNeeds needs)
        : AirdropAirshipManager(std::move(needs), &AirdropSettings::SettingsForPassive) {}

private:
    float Period() const override { return Variant().AirdropIntervalInSeconds; }
    std::vector<BoxData> NextBoxes() override;
};

}  // namespace loot
