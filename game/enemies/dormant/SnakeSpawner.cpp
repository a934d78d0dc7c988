#include "game/enemies/dormant/SnakeSpawner.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/spawning/EnemyPlace.h"

namespace enemies {

SnakeSpawner::SnakeSpawner(PlaceCreated& created, IIndependentEnemyFabric& fabric, engine::Random& random)
    : _fabric(fabric), _random(random) {
    created.Listen(this, [this](engine::SceneObject& place, int) {
        for (EnemyPlace* each : place.GetAllBelow<EnemyPlace>()) _queue.emplace_back(each);
    });
}

void SnakeSpawner::Tick() {
    if (++_frame % 2 != 0 || _queue.empty()) return;
    const engine::Ref<EnemyPlace> place = _queue.front();
    _queue.pop_front();
    engine::SceneObject* enemy = place ? _fabric.Create(place->EnemyUid) : nullptr;
    if (enemy)
        enemy->GetTransform().SetPlace(place->GetTransform().Position(),
                                       engine::Quaternion::Euler(0, _random.Float(0, 360), 0));
}

}  // namespace enemies

SERVICE(enemies::SnakeSpawner)
