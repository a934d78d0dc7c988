#pragma once
#include "engine/container/Container.h"

namespace app {
struct LevelUpSignal;
}

namespace engine {
class Later;
}

namespace player {

class LevelUp;
struct IHealth;

// Announces a new level, and celebrates it a moment later.
class LevelUpManager final : public engine::Implements<> {
public:
    LevelUpManager(app::LevelUpSignal& levelUpSignal, IHealth& health, player::LevelUp* levelUp, engine::Later& later)
        : _levelUpSignal(levelUpSignal), _health(health), _levelUp(levelUp), _later(later) {}
    void LevelUp(int storedLevel, bool show);

private:
    app::LevelUpSignal& _levelUpSignal;
    IHealth& _health;
    player::LevelUp* const _levelUp;
    engine::Later& _later;
};

}  // namespace player
