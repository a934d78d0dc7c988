#pragma once
#include "engine/container/Container.h"
#include "engine/core/Signal.h"

namespace engine {
class Clock;
class KeyValueStore;
class Random;
}  // namespace engine

namespace drift {

struct Gust : engine::Signal<float> {};  // how strong, 0 to 1

// Blows every few seconds, and counts over all days that it has blown.
class Wind final : public engine::Implements<engine::ITickable> {
public:
    Wind(engine::Clock& clock, engine::Random& random, engine::KeyValueStore& store, Gust& gust);
    void Tick() override;
    int Gusts() const { return _gusts; }

private:
    engine::Clock& _clock;
    engine::Random& _random;
    engine::KeyValueStore& _store;
    Gust& _gust;
    double _next = 0;
    int _gusts = 0;
};

}  // namespace drift
