#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <map>
#include <vector>

namespace world {

class HouseComponent;
struct PlaceCreated;
struct PlaceDestroyed;

// Which houses the small places have.
class HousesCollector final : public engine::Implements<> {
public:
    HousesCollector(const PlaceCreated& created, const PlaceDestroyed& destroyed);
    std::vector<HouseComponent*> GetHouses(int place) const;           // by the id of its root
    const HouseComponent* GetPointHouse(engine::Vector3 point) const;  // null when it lies outside

private:
    std::map<int, std::vector<engine::Ref<HouseComponent>>> _houses;
};

}  // namespace world
