#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/app/save/SavedRecord.h"

namespace actions {
struct PlayerDoesDamage;
}
namespace app {
class AbTestManager;
}
namespace engine {
class Clock;
}
namespace ui {
struct Pause;
}
namespace world {
struct ILocationSettingDataService;
}

namespace loot {

class AirdropAirshipManager;
class AirdropAirshipManagerActive;
class AirdropAirshipManagerPassive;
class AirdropContainers;
class AirdropSettings;
struct AirdropsStarted;

struct AirdropManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<float, "airdrop.waited"> _waited;  // seconds since the last event
    engine::Clock& _clock;
    app::AbTestManager& _abTests;
    AirdropAirshipManagerActive& _active;
    AirdropAirshipManagerPassive& _passive;
    AirdropContainers& _containers;
    AirdropSettings& _settings;
    world::ILocationSettingDataService& _places;
    AirdropsStarted& _started;
    actions::PlayerDoesDamage& _playerDoesDamage;
    ui::Pause& _pause;
};

// Cargo ships come while the player is on the raft and the story lets them. Each player has one of two kinds: events
// with a wait between them, or ships without end. Whatever is under way when he goes down waits for his return.
class AirdropManager final : public engine::Implements<engine::ITickable>, AirdropManagerNeeds {
public:
    static inline engine::Global<bool> LaunchedOnce{false};  // in this run
    static inline engine::Global<int> AirdropsShot{0};

    explicit AirdropManager(AirdropManagerNeeds needs);
    void Tick() override;

private:
    bool IsAloft() const;
    AirdropAirshipManager* _airships;
    bool _isPause = false;
};

}  // namespace loot
