#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class Transform;
}

namespace world {

enum class MusicType;
enum class TypeSwitchers;

struct EnterZone : engine::Signal<std::string /*zone*/, std::string /*location*/, bool /*on its ground*/> {};
struct MapLocationLoad : engine::Signal<std::string> {};
struct PlayerPlacedOnLocation : engine::Signal<engine::Transform&> {};
struct OpenGlobalMapSignal : engine::Signal<> {};

struct WorldBorderReached : engine::Signal<bool> {};
struct PlaySoundSignal : engine::Signal<std::string> {};
struct PlaySoundSignalWithVolume : engine::Signal<std::string, float> {};
struct PlayMusicSignal : engine::Signal<MusicType, bool /*although prevented*/, bool /*only with all assets*/, float> {
};
struct StopMusicSignal : engine::Signal<bool /*also the next*/, bool /*fading*/> {};
struct MusicPreventionSignal : engine::Signal<bool> {};
struct TurnSwitcher : engine::Signal<TypeSwitchers> {};

}  // namespace world
