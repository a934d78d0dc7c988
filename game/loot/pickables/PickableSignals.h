#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace items {
struct Item;
}
namespace loot {
class PickableComponent;
}

namespace app {

struct GetPickable : engine::Signal<int> {};
struct DoPickup : engine::Signal<loot::PickableComponent&> {};
struct AddSpecialItem : engine::Signal<std::string> {};
struct RemoveSpecialItem : engine::Signal<std::string> {};
struct CollectItems : engine::Signal<std::string /*collector*/, const items::Item&, int> {};
struct ResourceCollected : engine::Signal<int> {};
struct RenewSpawnFloatingItems : engine::Signal<> {};

}  // namespace app
