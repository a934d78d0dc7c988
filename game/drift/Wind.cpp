/*
 * Fires a gust of random strength, then waits 2 to 6 seconds of game time. The first comes at the
 * first tick, as _next starts at 0.
 */
#include "game/drift/Wind.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Clock.h"

namespace drift {

Wind::Wind(engine::Clock& clock, engine::Random& random, engine::KeyValueStore& store, Gust& gust)
    : _clock(clock), _random(random), _store(store), _gust(gust) {
    engine::Parse(_store.Get("drift.gusts"), _gusts);
}

void Wind::Tick() {
    if (_clock.Game() < _next) return;
    _next = _clock.Game() + _random.Float(2, 6);
    // The count is stored before listeners hear of the gust.
    _store.Set("drift.gusts", engine::ToText(++_gusts));
    _store.Save();
    _gust.Fire(_random.Share());
}

}  // namespace drift

SERVICE(drift::Wind)
