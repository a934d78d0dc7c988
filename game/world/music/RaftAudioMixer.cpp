#include "game/world/music/RaftAudioMixer.h"

#include "engine/audio/Audio.h"
#include "engine/container/Service.h"

namespace world {

RaftAudioMixer::RaftAudioMixer(engine::Audio& audio) : Sounds(audio.Sounds()), Music(audio.Music()) {}

}  // namespace world

SERVICE(world::RaftAudioMixer)
