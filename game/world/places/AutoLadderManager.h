#pragma once
#include "engine/container/Container.h"

namespace actions {
class MovementController;
class StealthManager;
}  // namespace actions
namespace app {
struct AutoMove;
struct PlayerLookAtWithEndCallback;
struct PlayerStopLookAt;
}  // namespace app
namespace engine {
class Later;
}

namespace world {

class MapLocationLadder;

struct AutoLadderManagerNeeds {
    using FromContainer = void;
    actions::MovementController& _movement;
    actions::StealthManager& _stealth;
    app::AutoMove& _autoMove;
    app::PlayerLookAtWithEndCallback& _playerLookAt;
    app::PlayerStopLookAt& _playerStopLookAt;
    engine::Later& _later;
};

// Leads the player to a ladder and onto it.
class AutoLadderManager final : public engine::Implements<>, AutoLadderManagerNeeds {
public:
    explicit AutoLadderManager(AutoLadderManagerNeeds needs) : AutoLadderManagerNeeds(needs) {}
    void Show(MapLocationLadder& ladder);

private:
    void Look();
    void Climb();
    engine::Ref<MapLocationLadder> _ladder;  // the last one that he was sent to
};

}  // namespace world
