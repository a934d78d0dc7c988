#include "game/loot/pickables/Pickables.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"

namespace loot {

const Pickable* Pickables::Get(const std::string& uid) const { return engine::FindBy(_pickables, &Pickable::Uid, uid); }

const PickableRandom* ItemGenerator::Get(engine::Random& random) const {
    float total = 0;
    for (const PickableRandom& each : _generators) total += each.IsAvailable ? each.ChanceToSpawn : 0;
    float draw = random.Float(0, total);
    const PickableRandom* last = nullptr;
    for (const PickableRandom& each : _generators) {
        if (!each.IsAvailable || each.ChanceToSpawn <= 0) continue;
        last = &each;
        if ((draw -= each.ChanceToSpawn) < 0) break;
    }
    return last;
}

}  // namespace loot

TABLE(loot::Pickables, "Pickables")
TABLE(loot::ItemGenerator, "ItemGenerator")
