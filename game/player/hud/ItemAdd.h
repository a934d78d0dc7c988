#pragma once
#include <string>
#include <vector>

namespace player {

struct SplashSub {
    std::string Icon, Text, Background;
};
// What the HUD's splash shows: fire ScreenMessage.
struct ItemAdd {
    std::string Icon, Name;  // empty: the one before stays
    std::vector<SplashSub> Subs;
};

}  // namespace player
