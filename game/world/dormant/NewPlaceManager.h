#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>

namespace app {
struct StatisticsChange;
}
namespace engine {
class Random;
}

namespace world {

class NewLocationData;
class NewPlaceCreatedListSaver;
class NewPlaceFabric;
class PlaceSaver;
struct PlaceCreated;

struct NewPlaceManagerNeeds {
    const NewLocationData& _places;
    NewPlaceCreatedListSaver& _plan;
    PlaceSaver& _saver;
    NewPlaceFabric& _fabric;
    PlaceCreated& _created;
    app::StatisticsChange& _statistics;
    engine::Random& _random;
};

// Chooses which small place comes next: one that the story or an event has planned, one again that was there before, or
// a new one.
class NewPlaceManager final : public engine::Implements<>, NewPlaceManagerNeeds {
public:
    explicit NewPlaceManager(NewPlaceManagerNeeds needs);
    std::string Next();
    void CreateNext(engine::Vector3 position);  // during play

private:
    std::string Choose();
    void OnStatistics(const std::string& event);
};

}  // namespace world
