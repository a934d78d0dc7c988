#pragma once
#include "engine/container/Container.h"

namespace app {
struct LevelUpSignal;
}

namespace player {

struct IHealth;

// Announces a new level, and celebrates it a moment later.
class LevelUpManager final : public engine::Implements<> {
public:
    LevelUpManager(app::LevelUpSignal& levelUpSignal, IHealth& health) : _levelUpSignal(levelUpSignal), _health(health) {}
    void LevelUp(int storedLevel, bool show);

private:
    app::LevelUpSignal& _levelUpSignal;
    IHealth& _health;
};

}  // namespace player
