#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace creatures {
class EnemyBlock;
enum class TypeEndAction;
struct IEnemyManager;
}  // namespace creatures

namespace app {

struct EnemyCreate : engine::Signal<creatures::IEnemyManager&> {};
struct EnemyDestroy : engine::Signal<creatures::IEnemyManager&, bool /*unloadScene*/> {};
struct EnemyActionDone : engine::Signal<std::string, creatures::TypeEndAction> {};
struct EnemyEscape : engine::Signal<creatures::EnemyBlock&> {};

}  // namespace app
