#include "game/stations/extractors/Extractors.h"

#include <algorithm>

namespace stations {

const Extractor* Extractors::Find(const std::string& extractor) const {
    const auto found = std::find_if(List.begin(), List.end(), [&](auto& each) { return each.Uid == extractor; });
    return found == List.end() ? nullptr : &*found;
}

}  // namespace stations

STAND_IN(stations::Extractors)
