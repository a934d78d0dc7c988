#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <string_view>
#include <vector>

namespace framework {

// Saved settings hold the number: new languages go to the end.
ENUM(Language, Belarusian, Bulgarian, Catalan, Czech, ChineseSimplified, ChineseTraditional, Danish, Dutch, English,
     Estonian, Finnish, French, German, Greek, Italian, Japanese, Korean, Latvian, Norwegian, Polish, Portuguese,
     Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese, Hindi)

ENUM(TextCase, None, Lowwer, Upper)

// Players whose language is one of Desire read Substitution where their own has no text.
struct LanguageGroup {
    std::vector<Language> Desire;
    Language Substitution = Language::English;
    FIELDS(Desire, Substitution)
};

struct LanguageGroups {
    std::vector<LanguageGroup> Groups{{{Language::Ukrainian, Language::Belarusian}, Language::Russian},
                                      {{Language::Danish, Language::Dutch, Language::German}, Language::German}};
    void Describe(engine::Fields& fields) { fields.Field("_groups", Groups); }

    Language FindSubstitution(Language wanted, const std::vector<Language>& available) const;
};

Language LanguageOfDevice(std::string_view name);  // as the device calls it; English for one that we don't know

}  // namespace framework
