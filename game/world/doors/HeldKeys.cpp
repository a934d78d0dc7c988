#include "game/world/doors/HeldKeys.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/shop/mail/MailManager.h"

namespace world {

int HeldKeys::Count() const {
    constexpr const char* key = "Key";
    return _backpacks.GetInventoryWithBags().Count(key) + _mail.Count(key);
}

}  // namespace world

SERVICE(world::HeldKeys)
