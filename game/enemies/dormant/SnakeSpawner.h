#pragma once
// Nothing in the game makes it.

#include "engine/container/Container.h"
#include "engine/core/Signal.h"

#include <deque>

namespace engine {
class Random;
class SceneObject;
}  // namespace engine

namespace enemies {

class EnemyPlace;
struct IIndependentEnemyFabric;

struct PlaceCreated : engine::Signal<engine::SceneObject&, int> {};

// Fills a place that is announced, one enemy in every second frame.
class SnakeSpawner final : public engine::Implements<engine::ITickable> {
public:
    SnakeSpawner(PlaceCreated& created, IIndependentEnemyFabric& fabric, engine::Random& random);
    void Tick() override;

private:
    IIndependentEnemyFabric& _fabric;
    engine::Random& _random;
    std::deque<engine::Ref<EnemyPlace>> _queue;
    int _frame = 0;
};

}  // namespace enemies
