#pragma once
#include <optional>
#include <string>

namespace craft {

// What the craft window shows when it opens.
struct CraftOpenValue {
    std::optional<std::string> TabSwitch;  // a group of recipes
    std::string Recipe;                    // to scroll to
};

}  // namespace craft
