#pragma once
#include "engine/container/Container.h"

namespace items {
struct IStorage;
}

namespace stations {

// The fuel that keeps the raft in the air, in seconds of flight. Without a burner there is none.
class BurnerManager final : public engine::Implements<> {
public:
    items::IStorage* Fuel = nullptr;  // what lies there to be burnt

    int GetCurrentFuel() { return 0; }
    int GetMaxFuel() const { return 0; }
    bool IsEmpty() { return GetCurrentFuel() == 0; }
    void AddFuel() {}                        // burns what lies there
    void AddPercentFuel(int /*percent*/) {}  // of a full tank
    void ListenOnChange(engine::Callback<> /*onChange*/) {}
};

}  // namespace stations
