#include "game/framework/localization/Language.h"

#include "engine/core/Find.h"

#include <algorithm>

namespace framework {

const std::vector<LanguageName>& LanguageName::All() {
    static const std::vector<LanguageName> all = {{Language::Belarusian, "Belarusian", "be"},
                                                  {Language::Bulgarian, "Bulgarian", "bg"},
                                                  {Language::Catalan, "Catalan", "ca"},
                                                  {Language::Czech, "Czech", "cs"},
                                                  {Language::Danish, "Danish", "da"},
                                                  {Language::Dutch, "Dutch", "nl"},
                                                  {Language::English, "English", "en"},
                                                  {Language::Estonian, "Estonian", "et"},
                                                  {Language::Finnish, "Finnish", "fi"},
                                                  {Language::French, "French", "fr"},
                                                  {Language::German, "German", "de"},
                                                  {Language::Greek, "Greek", "el"},
                                                  {Language::Italian, "Italian", "it"},
                                                  {Language::Japanese, "Japanese", "ja"},
                                                  {Language::Korean, "Korean", "ko"},
                                                  {Language::Latvian, "Latvian", "lv"},
                                                  {Language::Norwegian, "Norwegian", "nb"},
                                                  {Language::Polish, "Polish", "pl"},
                                                  {Language::Portuguese, "Portuguese", "pt"},
                                                  {Language::Russian, "Russian", "ru"},
                                                  {Language::SerboCroatian, "Serbian", "sr"},
                                                  {Language::Slovak, "Slovak", "sk"},
                                                  {Language::Slovenian, "Slovenian", "sl"},
                                                  {Language::Spanish, "Spanish", "es"},
                                                  {Language::Swedish, "Swedish", "sv"},
                                                  {Language::Thai, "Thai", "th"},
                                                  {Language::Turkish, "Turkish", "tr"},
                                                  {Language::Ukrainian, "Ukrainian", "uk"},
                                                  {Language::Vietnamese, "Vietnamese", "vi"},
                                                  {Language::ChineseSimplified, "Chinese", "cn"},
                                                  {Language::ChineseTraditional, "Chinese", "zh"},
                                                  {Language::Hindi, "Hindi", "hi"}};
    return all;
}

const LanguageName* LanguageName::FindById(Language id) { return engine::FindBy(All(), &LanguageName::Id, id); }
const LanguageName* LanguageName::FindByCode(std::string_view code) {
    return engine::FindBy(All(), &LanguageName::Code, code);
}
const LanguageName* LanguageName::FindByName(std::string_view name) {
    return engine::FindBy(All(), &LanguageName::Name, name);
}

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
