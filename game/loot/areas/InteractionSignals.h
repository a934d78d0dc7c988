#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

#include <string>

namespace loot {

class InteractionObjectComponent;

ENUM(InteractionAction, IWasBorn, CameToArea, IDestroyed, IWasTapped)

struct InteractionSignal : engine::Signal<InteractionObjectComponent&, InteractionAction> {};
struct InteractionEnable : engine::Signal<std::string /*uid*/> {};  // wakes the waiting objects of that uid

}  // namespace loot
