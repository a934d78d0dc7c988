#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace stations {

struct Station {
    struct Container {
        std::string Uid;
        int Size = 0, UnblockedCells = 0;
    };
    std::string Uid;
    std::vector<Container> Containers;  // of each built one
};

// All kinds of stations.
class Stations final : public engine::Implements<> {
public:
    const Station* Find(const std::string& /*uid*/) const { return nullptr; }
};

}  // namespace stations
