#include "game/world/dormant/Watchers.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/items/table/Items.h"

#include <algorithm>

namespace world {

bool EnemyChecker::IsEnemyNear() const {
    constexpr float reach = 70;
    const engine::Vector3 player = _player ? _player->Position() : engine::Vector3();
    return !_physics.Overlap(engine::Probe::Sphere(player, reach), {.Mask = {"Enemy"}, .Limit = 1}).empty();
}

RatingRaftManager::RatingRaftManager(app::BuildingsChange& buildings, const items::Items& items) {
    buildings.Listen(this, [this, &items](const std::vector<std::string>& all) {
        _rating = static_cast<int>(std::ranges::count_if(
            all, [&](const std::string& uid) { return items.GetRecipeWithResultItem(uid) != nullptr; }));
    });
}

}  // namespace world

SERVICE(world::EnemyChecker)
SERVICE(world::RatingRaftManager)
