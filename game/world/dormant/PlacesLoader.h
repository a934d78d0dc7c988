#pragma once
#include "engine/container/Container.h"

namespace world {

class NewPlaceFabric;
struct PlaceCreated;
class PlaceSaver;

// Brings the small places of the last game back to where they stood. Nobody makes it.
class PlacesLoader final : public engine::Implements<> {
public:
    PlacesLoader(PlaceSaver& saver, NewPlaceFabric& fabric, PlaceCreated& created)
        : _saver(saver), _fabric(fabric), _created(created) {}
    bool Load();  // false: there were none

private:
    PlaceSaver& _saver;
    NewPlaceFabric& _fabric;
    PlaceCreated& _created;
};

}  // namespace world
