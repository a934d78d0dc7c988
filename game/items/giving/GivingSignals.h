#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace items {
class ThingType;
struct AddItemData;
}  // namespace items

namespace app {

struct AddItemGroup : engine::Signal<items::AddItemData&> {};  // whoever takes it writes the answer into it
struct RemoveItem : engine::Signal<std::string, int /*amount*/, std::string /*placement*/> {};
struct AddItemMessage : engine::Signal<const items::ThingType&, int /*amount*/> {};
struct ItemsRefresh : engine::Signal<> {};

}  // namespace app
