#pragma once
#include "game/actions/body/Coming.h"
#include "game/actions/body/MoveSignals.h"

#include <vector>

namespace engine {
class Clock;
struct Path;
}  // namespace engine
namespace framework {
class JoysPlayer;
}

namespace actions {

class Movement;
struct MovementSettings;

// Walks the body along a path, until it is there, can't go on, or the player takes over. His view stays his own.
class AStarMovementControllerState final : public engine::Trackable {
public:
    AStarMovementControllerState(Movement& view, MovementSettings& settings, framework::JoysPlayer& player,
                                 engine::Clock& clock)
        : _view(view), _settings(settings), _player(player), _clock(clock) {}

    bool IsActive() const { return _isActive; }  // also while the path is looked for
    void Start(const app::PlayerAStarMove& move);
    void Update();
    void Stop() { End({}); }
    engine::Vector3 Velocity() const { return _velocity; }  // in the body's frame

private:
    static constexpr float TOLERANCE = 1;  // metres from a point that count as there
    void GoStraight();
    void OnPathComplete(const engine::Path& path);
    bool IsThere() const;
    void Move(engine::Vector3 direction);
    void End(engine::Callback<> app::PlayerAStarMove::*outcome);

    Movement& _view;
    MovementSettings& _settings;
    framework::JoysPlayer& _player;
    engine::Clock& _clock;
    app::PlayerAStarMove _move;
    std::size_t _pointIdx = 0;
    double _startMoveTime = 0;
    std::vector<engine::Vector3> _path;
    engine::Vector3 _velocity;
    bool _isActive = false;
    Coming _coming;
};

}  // namespace actions
