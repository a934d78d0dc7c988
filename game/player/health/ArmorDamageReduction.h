#pragma once
#include "engine/container/Container.h"

namespace items {
struct IPlayerParameters;
}

namespace player {

// What share of a hit the player's armour takes.
class ArmorDamageReduction final : public engine::Implements<> {
public:
    explicit ArmorDamageReduction(items::IPlayerParameters& playerParameters) : _playerParameters(playerParameters) {}
    float GetDamageReduction() const;  // 0.9 with 300 armour, and on
    static float GetReduction(float armor) { return armor * 0.9f / 300; }

private:
    items::IPlayerParameters& _playerParameters;
};

}  // namespace player
