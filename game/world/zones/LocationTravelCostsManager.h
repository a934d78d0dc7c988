#pragma once
#include "engine/container/Container.h"

#include <string>

namespace craft {
struct ICraftStaminaManager;
}
namespace ui {
class WindowsController;
}

namespace world {

class LocationIslandsManager;
class LocationTravelSaver;
class TravelCostsProgression;

struct LocationTravelCostsManagerNeeds {
    using FromContainer = void;
    LocationIslandsManager& _islands;
    craft::ICraftStaminaManager& _stamina;
    ui::WindowsController& _windows;
    LocationTravelSaver& _saver;
    TravelCostsProgression& _costs;
};

// What a trip down costs; it grows with the trips made.
class LocationTravelCostsManager final : public engine::Implements<>, LocationTravelCostsManagerNeeds {
public:
    explicit LocationTravelCostsManager(LocationTravelCostsManagerNeeds needs)
        : LocationTravelCostsManagerNeeds(needs) {}
    int GetCost(const std::string& location) const;  // craft stamina
    bool CanPay(const std::string& location);        // if he can't, he is offered stamina
    void PayForTravel(const std::string& location);
};

}  // namespace world
