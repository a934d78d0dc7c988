#include "game/actions/body/AStarMovementControllerState.h"

#include "engine/navigation/PathSeeker.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementSettings.h"
#include "game/framework/controls/JoysPlayer.h"

namespace actions {

using engine::Vector3;

void AStarMovementControllerState::Start(const app::PlayerAStarMove& move) {
    const app::PlayerAStarMove next = move;
    Stop();
    _isActive = true;
    _coming.Begin({_player.Sideways.Value(), _player.Straight.Value()});
    _move = next;
    _pointIdx = 0;
    _startMoveTime = _clock.Game();
    if (_view.GetWorld().Get<engine::WalkGraph>().Ready())
        _view.Seeker().Request(_view.Position(), _move.TargetPos,
                               {this, &AStarMovementControllerState::OnPathComplete});
    else
        GoStraight();
}

// Nobody stands and waits until all ground has been looked at for the first time: what he is led to is near.
void AStarMovementControllerState::GoStraight() {
    constexpr float apart = 2;
    const Vector3 goal = _move.TargetPos, start{_view.Position().x, goal.y, _view.Position().z};
    const int steps = 1 + static_cast<int>(Distance(start, goal) / apart);
    for (int i = 1; i <= steps; ++i) _path.push_back(Lerp(start, goal, static_cast<float>(i) / steps));
}

void AStarMovementControllerState::OnPathComplete(const engine::Path& path) {
    if (!_isActive) return;  // he went elsewhere meanwhile
    if (path.Error.empty() && !path.Points.empty()) return void(_path = path.Points);
    engine::LogWarning(path.Error.empty()
                           ? "[AStarMovementControllerState] path is null or empty"
                           : "[AStarMovementControllerState] cannot find path error [" + path.Error + "]");
    End(&app::PlayerAStarMove::OnFail);
}

void AStarMovementControllerState::Update() {
    if (_path.empty()) return;
    if (IsThere()) return End(&app::PlayerAStarMove::OnComplete);  // also who steers elsewhere by now
    if (_coming.IsOver({_player.Sideways.Value(), _player.Straight.Value()})) return Stop();
    const engine::Vector2 way = (_path[_pointIdx] - _view.Position()).xz();
    const Vector3 direction{way.x, 0, way.y};
    if (way.Length() > TOLERANCE) {
        if (_clock.Game() > _startMoveTime + _view.AStarMoveTimeOut()) return End(&app::PlayerAStarMove::OnFail);
        return Move(direction.Normalized());
    }
    _startMoveTime = _clock.Game();
    if (++_pointIdx == _path.size()) End(&app::PlayerAStarMove::OnComplete);
}

// His feet count, which stand at the height of the path.
bool AStarMovementControllerState::IsThere() const {
    const Vector3 body = _view.Position(), feet{body.x, _path[_pointIdx].y, body.z};
    return (feet - _move.TargetPos).SqrLength() < _move.PickSqrDistance;
}

void AStarMovementControllerState::Move(Vector3 direction) {
    Vector3 velocity = direction * _settings.OutRaft;
    velocity.y = -_settings.AntiBumpFactor;
    _velocity = _view.GetTransform().DirectionToLocal(velocity);
    _view.MoveInWorld(velocity);
}

// The walk is over before anybody hears of it, since whoever hears may start the next one.
void AStarMovementControllerState::End(engine::Callback<> app::PlayerAStarMove::*outcome) {
    if (!std::exchange(_isActive, false)) return;
    const auto move = std::exchange(_move, {});
    _path.clear();
    _velocity = {};
    if (outcome) (move.*outcome)();
    move.OnCancel();
}

}  // namespace actions
