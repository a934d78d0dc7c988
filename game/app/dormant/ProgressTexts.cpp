#include "game/app/dormant/ProgressTexts.h"

#include <algorithm>

namespace app {

const std::vector<ProgressText>& ProgressTexts::Texts() {
    if (!std::exchange(_sorted, true))
        std::stable_sort(_texts.begin(), _texts.end(), [](auto& a, auto& b) { return a.Percent > b.Percent; });
    return _texts;
}
std::string ProgressTexts::GetLocalizationKey(int percent) {
    for (const ProgressText& text : Texts())
        if (text.Percent <= percent) return text.LocalizationKey;
    return _texts.empty() ? "" : _texts.back().LocalizationKey;
}

}  // namespace app

TABLE(app::ProgressTexts, "ProgressTexts")
