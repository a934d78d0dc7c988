#pragma once
// Services of the world while the player stays on the raft.

#include "engine/container/Container.h"

namespace app {
class PlayerPositionOnRaft;
struct PlayerJson;
}  // namespace app
namespace engine {
class Audio;
class Mixer;
}  // namespace engine

namespace world {

class WorldTimeManager final : public engine::Implements<> {
public:
    void SetTime(const app::PlayerJson&) {}
};

class RecallButtonManager final : public engine::Implements<> {
public:
    void RefreshBlock(bool /*on*/) {}
};

class GlobalMapButtonConditionVisible final : public engine::Implements<> {
public:
    void Listen(engine::Callback<bool /*shown*/, bool /*in truth locked*/>) {}
    void UnListen() {}
    void Fire() {}
    bool IsVisible() const { return false; }
};

// The two mixers that the player's volumes move.
class RaftAudioMixer final : public engine::Implements<> {
public:
    explicit RaftAudioMixer(engine::Audio& audio);
    engine::Mixer &Sounds, &Music;
};

}  // namespace world
