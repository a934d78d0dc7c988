#include "game/world/flight/FlightEngine.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/world/flight/FlyView.h"
#include "game/world/music/AudioPlayer.h"

namespace world {

void FlightEngine::Go(bool on) {
    _raft.SetFlightEnable(on);
    if (!on || !_raft.IsFlightEnable()) return;
    _audio.PlayLoop("sound_engine");
    _isHeard = true;
    FindScrew();
    if (_screw) _screw->Play("Main");
}
void FlightEngine::FindScrew() {
    if (_screw) return;
    for (const building::NewBuildFullValue& each : _buildings.GetAll())
        if (each.Value->Uid == "Engine" && each.Object)
            return void(_screw = each.Object->GetBelow<engine::ClipPlayer>());
}

// The engine is heard until the raft stands still.
void FlightEngine::Tick() {
    if (!_isHeard) return;
    const float speed = _raft.NormalizeCurrentSpeedX();
    if (_screw) _screw->SetSpeed("Main", speed);
    _audio.SetLoopVolume(speed);
    if (speed > 0 || _raft.IsFlightEnable()) return;
    _audio.StopLoop();
    _isHeard = false;
}

}  // namespace world

SERVICE(world::FlightEngine)
