#pragma once
// What moves, turns, hurts and teaches the player.

#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

#include <string>

namespace actions {
enum class TypeButtons;
}
namespace engine {
class Transform;
}
namespace player {
enum class ExpType;
}
namespace world {
struct Index;
}

namespace app {

// To a thing, up to so many metres before it.
struct AutoMove : engine::Signal<engine::Transform*, float /*minDistance*/, float /*turningTime*/,
                                 engine::Callback<> /*moveFinish*/> {};

struct AutoMoveValue {
    engine::Vector3 Position;
    float MinSqrDistance = 0;  // metres, not squared
    float TurningTime = 0;
    engine::Callback<> OnComplete, OnCancel;
};
struct AutoMoveToPosition : engine::Signal<const AutoMoveValue&> {
    using AutoMoveValue = app::AutoMoveValue;
};

struct PlayerAStarMove {  // along a path
    engine::Vector3 TargetPos;
    float PickSqrDistance = 0;
    engine::Callback<> OnComplete, OnFail, OnCancel;
};
struct PlayerAStarMoveSignal : engine::Signal<const PlayerAStarMove&> {};

struct PlayerLookAt : engine::Signal<engine::Vector3, float /*seconds*/> {};
struct PlayerLookAtWithEndCallback : engine::Signal<engine::Vector3, float, engine::Callback<>> {};
struct PlayerStopLookAt : engine::Signal<> {};
struct LockInput : engine::Signal<float /*seconds*/> {};
struct PressButton : engine::Signal<actions::TypeButtons> {};
struct PlayerOutRaft : engine::Signal<bool> {};
struct PlayerOnIsland : engine::Signal<bool, const world::Index&> {};

struct Damage : engine::Signal<bool /*isActiveDamage*/, std::string /*kind*/, int /*amount*/> {};
struct DamageWithPosition : engine::Signal<std::string /*sourceUid*/, int /*amount*/, engine::Vector3 /*sourcePos*/> {};
struct EffectDamage : engine::Signal<std::string /*kind*/, int /*amount*/> {};
struct DamageOnZombieRaft : engine::Signal<std::string, int> {};
struct Die : engine::Signal<std::string /*kind*/> {};
struct CharacteristicChanged : engine::Signal<std::string /*event*/> {};
struct LowStatusSignal : engine::Signal<bool, std::string /*statusUid*/> {};

struct AddExperience : engine::Signal<player::ExpType> {};
struct AddQuantityExperience : engine::Signal<int> {};
struct LevelUpSignal : engine::Signal<int /*the new level*/> {};

}  // namespace app
