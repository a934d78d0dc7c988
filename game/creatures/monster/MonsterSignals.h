#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace creatures {

struct EnemyModel;

struct MonsterUnderground : engine::Signal<bool, engine::SceneObject*> {};
struct MonsterSummon : engine::Signal<EnemyModel&> {};  // one comes up
struct MonsterUnSummon : engine::Signal<EnemyModel&, std::string /*reason*/> {};
struct MonsterDead : engine::Signal<EnemyModel&, engine::SceneObject*> {};

}  // namespace creatures
