#pragma once
#include "engine/container/Container.h"

namespace building {
class NewBuildProxyHelper;
}
namespace engine {
class ClipPlayer;
}

namespace world {

class AudioPlayer;
class FlyView;

// What drives the raft along: its sound, and the screw of the piece "Engine", if it has one.
class FlightEngine final : public engine::Implements<engine::ITickable> {
public:
    FlightEngine(FlyView& raft, building::NewBuildProxyHelper& buildings, AudioPlayer& audio)
        : _raft(raft), _buildings(buildings), _audio(audio) {}
    void Go(bool on);
    void Tick() override;

private:
    void FindScrew();
    FlyView& _raft;
    building::NewBuildProxyHelper& _buildings;
    AudioPlayer& _audio;
    engine::Ref<engine::ClipPlayer> _screw;
    bool _isHeard = false;
};

}  // namespace world
