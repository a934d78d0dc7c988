#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

#include <string>

namespace app {

struct Damage : engine::Signal<bool /*isActiveDamage*/, std::string /*kind*/, int /*amount*/> {};
struct DamageWithPosition : engine::Signal<std::string /*sourceUid*/, int /*amount*/, engine::Vector3 /*sourcePos*/> {};
struct EffectDamage : engine::Signal<std::string /*kind*/, int /*amount*/> {};
struct DamageOnZombieRaft : engine::Signal<std::string, int> {};
struct Die : engine::Signal<std::string /*kind*/> {};
struct Risen : engine::Signal<> {};  // who had died is up again, there or elsewhere

}  // namespace app
