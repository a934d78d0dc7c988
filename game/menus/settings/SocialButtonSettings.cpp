#include "game/menus/settings/SocialButtonSettings.h"

#include "engine/core/Find.h"

namespace menus {

const SocialPage* SocialButtonSettings::Get(const std::string& id) const {
    return engine::FindBy(SocialButtons, &SocialPage::Id, id);
}
std::string SocialButtonSettings::GetUrl(const std::string& id) const {
    const SocialPage* page = Get(id);
    return page ? page->Url : "";
}

}  // namespace menus

TABLE(menus::SocialButtonSettings, "SocialButtonSettings")
