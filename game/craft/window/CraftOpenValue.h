#pragma once
#include <optional>
#include <string>

namespace craft {

// On what the craft window opens.
struct CraftOpenValue {
    std::optional<std::string> TabSwitch;  // a group of recipes
    std::string Recipe;                    // to scroll to
};

}  // namespace craft
