#pragma once
#include "engine/core/Fields.h"

namespace gunfight {

class GunFightSettings final : public engine::Trackable {
public:
    float PlayerDamage() const { return _playerDamage; }  // of a hit in the body
    FIELDS(_playerDamage)

private:
    float _playerDamage = 0;
};

}  // namespace gunfight
