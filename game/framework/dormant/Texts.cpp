#include "game/framework/dormant/Texts.h"

#include "engine/core/Random.h"

#include <algorithm>

namespace framework {

std::string Helpers::SetSpaces(std::string text) {
    for (int at = int(text.size()) - 3; at > 0; at -= 3) text.insert(at, " ");
    return text;
}

std::string StringUtils::Random(engine::Random& random, int length, std::string_view alphabet) {
    std::string text(std::max(length, 0), ' ');
    for (char& c : text) c = random.Pick(alphabet);
    return text;
}

std::string StringUtils::RemoveSpace(std::string text) {
    std::erase(text, ' ');
    return text;
}

}  // namespace framework
