#include "game/stations/sequence/SequenceStationManager.h"

#include "engine/container/Service.h"
#include "game/stations/model/Station.h"

namespace stations {

std::string SequenceStationOrdinarySlotData::Icon() const {
    const items::Item* product = Recipe && !Recipe->Result.empty() ? Recipe->Result.front().Item : nullptr;
    return product ? product->Icon : "";
}
int SequenceStationOrdinarySlotData::Count() const {
    return Recipe && !Recipe->Result.empty() ? Recipe->Result.front().Amount : 0;
}

}  // namespace stations

STAND_IN(stations::SequenceStationManager)
