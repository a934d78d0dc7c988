/*
 * Counts the places a pattern closes: "{0} of {1}" has 2, a lone } has none.
 */
#include "game/framework/utilities/D.h"

namespace framework {

std::size_t D::LogPrettifier::BracketCount(std::string_view text) {
    std::size_t count = 0;
    bool open = false;
    for (char c : text) {
        if (c == '}' && open) ++count;
        if (c == '{' || c == '}') open = c == '{';
    }
    return count;
}

}  // namespace framework
