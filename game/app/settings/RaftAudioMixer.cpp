#include "game/app/settings/RaftAudioMixer.h"

#include "engine/audio/Audio.h"
#include "engine/container/Service.h"

namespace app {

RaftAudioMixer::RaftAudioMixer(engine::Audio& audio) : Sounds(audio.Sounds()), Music(audio.Music()) {}

}  // namespace app

SERVICE(app::RaftAudioMixer)
