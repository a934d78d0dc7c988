#pragma once
#include <string>
#include <vector>

namespace worldmap {

enum class BaseBuildingEnterPlaceState;

// What happens when the player turns to a building that is in one of these states.
struct IBaseBuildingsHandler {
    virtual ~IBaseBuildingsHandler() = default;
    virtual std::vector<BaseBuildingEnterPlaceState> Types() const = 0;
    virtual void Open(const std::string& uid) = 0;
};

}  // namespace worldmap
