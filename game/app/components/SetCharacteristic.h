#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace app {

// What hitting this resource does to the player.
class SetCharacteristic final : public engine::Component {
public:
    FIELDS(_characteristicUid, _amount)
    const std::string& CharacteristicUid() const { return _characteristicUid; }
    int Amount() const { return _amount; }

private:
    std::string _characteristicUid;
    int _amount = 0;
};

}  // namespace app
