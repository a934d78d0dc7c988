#pragma once
// What the player gets, holds, eats and loses.

#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
}
namespace items {
struct AddItemData;
struct IStorage;
struct Item;
class ThingType;
}  // namespace items
namespace loot {
class Container;
class DropContainerComponent;
class PickableComponent;
}  // namespace loot

namespace app {

struct AddItemGroup : engine::Signal<items::AddItemData&> {};  // listeners answer in it
struct AddItemMessage : engine::Signal<const items::ThingType&, int /*amount*/> {};
struct AddSpecialItem : engine::Signal<std::string> {};
struct RemoveItem : engine::Signal<std::string, int /*amount*/, std::string /*placement*/> {};
struct RemoveSpecialItem : engine::Signal<std::string> {};
struct RenewSpawnFloatingItems : engine::Signal<> {};
struct ItemsRefresh : engine::Signal<> {};
struct ItemCrafted : engine::Signal<> {};
struct Consume : engine::Signal<items::Item&> {};
struct CollectItems : engine::Signal<std::string, items::Item&, int> {};
struct ResourceCollected : engine::Signal<int> {};

struct GetPickable : engine::Signal<int> {};
struct DoPickup : engine::Signal<loot::PickableComponent&> {};
struct PutInPlayer : engine::Signal<> {};
struct PutInBelt : engine::Signal<int /*from*/, items::IStorage&, int /*to*/, items::IStorage&> {};
struct PlayerBackpackActivate : engine::Signal<bool, std::string> {};
struct BackpackClose : engine::Signal<> {};
struct InventoryNext : engine::Signal<> {};

struct OpenDropContainer : engine::Signal<int> {};
struct CloseDropContainer : engine::Signal<engine::SceneObject*, loot::Container&> {};
struct OnPickupDropContainer : engine::Signal<loot::DropContainerComponent&> {};
struct DestroyDropContainer : engine::Signal<> {};
struct RemoveDropContainer : engine::Signal<> {};

}  // namespace app
