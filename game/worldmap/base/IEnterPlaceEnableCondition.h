#pragma once
#include <string>
#include <vector>

namespace worldmap {

// Some buildings offer nothing until something else has happened.
struct IEnterPlaceEnableCondition {
    virtual ~IEnterPlaceEnableCondition() = default;
    virtual const std::vector<std::string>& Uid() const = 0;  // of the buildings that it governs
    virtual bool IsEnable(int level) const = 0;               // the building's
};

}  // namespace worldmap
