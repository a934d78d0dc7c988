#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

#include <string>

namespace gunfight {

ENUM(GunFightFlyMessageType, Normal, Health, Coin)

struct GunFightFlyMessageValue {
    GunFightFlyMessageType Type{};
    std::string Text;  // colours as in any text: "<color=#B40101>25</color>"
    engine::Vector3 Position;
};
struct GunFightFlyMessageSignal : engine::Signal<GunFightFlyMessageValue> {};

}  // namespace gunfight
