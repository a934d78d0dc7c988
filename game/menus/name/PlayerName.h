#pragma once
#include <string_view>

namespace menus {

constexpr int LongestName = 21;  // characters

// A name begins with a letter or an underscore, and goes on with letters, digits, blanks, "_", "-" and "+".
bool IsName(std::string_view text);

}  // namespace menus
