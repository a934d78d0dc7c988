#pragma once
#include "engine/container/Requests.h"
#include "game/markers/compass/CompassObject.h"

namespace actions {
class Movement;
}

namespace markers {

// All that the sources know, as the player sees it from where he stands.
class CompassObjectsCollector final : public engine::Implements<> {
public:
    CompassObjectsCollector(actions::Movement& player, engine::All<ICompassObjectsSource> sources)
        : _player(player), _sources(std::move(sources)) {}
    std::vector<CompassObject> Get() const;

private:
    actions::Movement& _player;
    const engine::All<ICompassObjectsSource> _sources;
};

}  // namespace markers
