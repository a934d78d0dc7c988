#pragma once
// Nothing in the game makes it.

#include "game/enemies/bandits/TargetChangeIndependentEnemyState.h"

namespace creatures {
struct AnxietyMax;
}

namespace enemies {

// The eyes of a monster. The player's noise makes it as aggressive as a blow does.
class TargetChangeMonstersState final : public TargetChangeIndependentEnemyState {
public:
    void Inject(creatures::AnxietyMax& anxietyMax) { _anxietyMax = &anxietyMax; }
    FIELDS_AFTER(TargetChangeIndependentEnemyState)
    void Init(creatures::IEnemyModel& model) override;

private:
    creatures::AnxietyMax* _anxietyMax = nullptr;
};

}  // namespace enemies
