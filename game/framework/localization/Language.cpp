#include "game/framework/localization/Language.h"

#include <algorithm>

namespace framework {

Language LanguageGroups::FindSubstitution(Language wanted, const std::vector<Language>& available) const {
    constexpr int MostSteps = 10;  // groups may lead in a circle
    for (int step = 0; step <= MostSteps; ++step) {
        if (std::count(available.begin(), available.end(), wanted)) return wanted;
        const auto group = std::find_if(Groups.begin(), Groups.end(), [&](const LanguageGroup& each) {
            return std::count(each.Desire.begin(), each.Desire.end(), wanted) != 0;
        });
        wanted = group == Groups.end() ? Language::English : group->Substitution;
    }
    return Language::English;
}

Language LanguageOfDevice(std::string_view name) {
    const auto known = engine::FromName<Language>(name);
    return known && *known != Language::Hindi ? *known : Language::English;
}

}  // namespace framework
