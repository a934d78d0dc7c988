#pragma once
// Which other games there are: "manifest2.json" on our server.

#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace framework {
enum class Language;
}

namespace menus {

struct AppItem {
    std::string Language;  // its first two letters count: "English", "en"
    std::string Picture;   // a file's name without its ending
    std::string Title, Description;
    FIELDS(Language, Picture, Title, Description)
};
struct CrossPromoItem {
    int Impressions = 0;        // how often the popup may show it, for each version of the manifest
    std::string Package, Link;  // without a link its page in the store
    bool Enabled = false;       // it isn't installed here
    std::vector<AppItem> AppItems;
    FIELDS(Impressions, Package, Link, Enabled, AppItems)

    const AppItem& In(framework::Language language) const;  // the first one where the language has none
};

struct PromotionManifest {
    std::string Ver;
    int Frequency = 0;  // the popup comes at each chance of so many
    std::vector<CrossPromoItem> Apps;
    FIELDS(Ver, Frequency, Apps)

    // False for one that shows nothing. What came from outside is cut to what can be used: pictures with plain names,
    // links to pages.
    bool Parse(const std::string& json);
};

framework::Language LanguageFromName(const std::string& name);  // English for one that is unknown

}  // namespace menus
