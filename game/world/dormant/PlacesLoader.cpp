#include "game/world/dormant/PlacesLoader.h"

#include "game/world/dormant/NewPlaceFabric.h"
#include "game/world/dormant/PlacePlan.h"
#include "game/world/procedural/PlaceSignals.h"

namespace world {

bool PlacesLoader::Load() {
    if (!_saver.Load()) return false;
    for (const PlaceSaver::PlaceValue& place : _saver.GetData()) {
        const auto onCreate = [this, unique = place.Unique](engine::SceneObject& root) {
            _saver.Return(unique, root);
            _created.Fire(root, unique);
        };
        _fabric.Create(place.PlaceUid, place.Position, {this, onCreate}, false);
    }
    return true;
}

}  // namespace world
