#include "game/menus/promotion/PromotionManifest.h"

#include "engine/core/Text.h"
#include "game/framework/localization/Language.h"

#include <algorithm>

namespace menus {
namespace {

using framework::Language;

constexpr int KnownLanguages = 30;  // the later ones are never meant

std::string Start(std::string_view name) { return engine::Upper(name.substr(0, 2)); }
std::string Start(Language language) { return Start(engine::Format("{0}", language)); }

bool IsPlain(const std::string& name) {
    return !name.empty() && name.size() <= 64 && std::ranges::all_of(name, [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' || c == '_';
    });
}
bool IsPage(const std::string& link) { return link.starts_with("https://") || link.starts_with("http://"); }

}  // namespace

Language LanguageFromName(const std::string& name) {
    if (name.size() >= 2)
        for (int i = 0; i < KnownLanguages; ++i)
            if (Start(static_cast<Language>(i)) == Start(name)) return static_cast<Language>(i);
    return Language::English;
}

const AppItem& CrossPromoItem::In(Language language) const {
    for (const AppItem& item : AppItems)
        if (Start(item.Language) == Start(language)) return item;
    return AppItems.front();
}

bool PromotionManifest::Parse(const std::string& json) {
    *this = {};
    if (!engine::FromJson(json, *this)) return false;
    if (Ver.empty()) Ver = "1.0";
    for (CrossPromoItem& app : Apps) {
        std::erase_if(app.AppItems, [](const AppItem& item) { return !IsPlain(item.Picture); });
        if (!IsPage(app.Link)) app.Link.clear();
    }
    std::erase_if(Apps, [](const CrossPromoItem& app) { return app.AppItems.empty(); });
    return !Apps.empty() && Frequency > 0;
}

}  // namespace menus
