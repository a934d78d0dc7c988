#pragma once
#include "engine/container/Container.h"

namespace npc {
struct IPlayerParameters;
}

namespace player {

// What share of a hit the player's armour takes.
class ArmorDamageReduction final : public engine::Implements<> {
public:
    explicit ArmorDamageReduction(npc::IPlayerParameters& playerParameters) : _playerParameters(playerParameters) {}
    float GetDamageReduction() const;  // 0.9 with 300 armour, and on
    static float GetReduction(float armor) { return armor * 0.9f / 300; }

private:
    npc::IPlayerParameters& _playerParameters;
};

}  // namespace player
