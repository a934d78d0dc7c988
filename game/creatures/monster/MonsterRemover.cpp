#include "game/creatures/monster/MonsterRemover.h"

#include "engine/container/Service.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <limits>

namespace creatures {

MonsterRemover::MonsterRemover(world::MapLocationUnload& unload, world::UpToRaft& upToRaft, app::Risen& playerRisen,
                               MonsterManager& monsterManager, AnxietyDrop& anxietyDrop) {
    const auto leave = [&] {
        anxietyDrop.Fire(0);
        monsterManager.RemoveMonster(std::numeric_limits<float>::max());
    };
    unload.Listen(this, leave);
    playerRisen.Listen(this, [leave, &monsterManager] {
        if (!monsterManager.LiesDead()) leave();
    });
    upToRaft.Listen(this, [leave](const std::string&) { leave(); });
}

}  // namespace creatures

SERVICE(creatures::MonsterRemover)
