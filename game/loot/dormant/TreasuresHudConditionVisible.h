#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace creatures {
struct AnxietyChange;
struct AnxietyMax;
}  // namespace creatures
namespace quests {
struct ModernQuestsChange;
}

namespace loot {

// When the player would see how many skulls he carries: from the search for his home on, while the sand is quiet.
// Nobody asks.
class TreasuresHudConditionVisible final : public engine::Implements<> {
public:
    TreasuresHudConditionVisible(quests::ModernQuestsChange& quests, creatures::AnxietyMax& max,
                                 creatures::AnxietyChange& change);
    const engine::Value<bool>& IsVisible() const { return _isVisible; }

private:
    engine::Value<bool> _isVisible;
};

}  // namespace loot
