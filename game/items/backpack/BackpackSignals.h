#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace items {
struct IStorage;
}

namespace app {

struct PutInPlayer : engine::Signal<> {};
struct PutInBelt : engine::Signal<int /*from*/, items::IStorage&, int /*to*/, items::IStorage&> {};
struct PlayerBackpackActivate : engine::Signal<bool, std::string /*item uid*/> {};
struct BackpackClose : engine::Signal<> {};
struct InventoryNext : engine::Signal<> {};

}  // namespace app
