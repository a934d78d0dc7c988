#pragma once
#include "engine/container/Container.h"

#include <string>

namespace stations {

// While a panel that takes only certain things stands beside the backpack, the others can't be dragged.
class AvailableInventory final : public engine::Implements<> {
public:
    void SetAvailable(const std::string& /*panel*/) {}
    void Reset() {}
};

}  // namespace stations
