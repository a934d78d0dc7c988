#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace world {

ENUM(MusicType, None, Fly, GameOver, Location, Main, Map, Monster, CrashRaft, ChuniaAttack, IdolTheme, AirshipEncounter)

struct PlayMusicSignal : engine::Signal<MusicType, bool /*although prevented*/, bool /*only with all assets*/,
                                        float /*times its length*/> {};
struct StopMusicSignal : engine::Signal<bool /*also the next*/, bool /*fading*/> {};
struct MusicPreventionSignal : engine::Signal<bool> {};

}  // namespace world
