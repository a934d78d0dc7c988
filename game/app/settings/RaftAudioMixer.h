#pragma once
#include "engine/container/Container.h"

namespace engine {
class Audio;
class Mixer;
}  // namespace engine

namespace app {

// The two mixers that the player's volumes move.
class RaftAudioMixer final : public engine::Implements<> {
public:
    explicit RaftAudioMixer(engine::Audio& audio);
    engine::Mixer &Sounds, &Music;
};

}  // namespace app
