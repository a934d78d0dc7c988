#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace menus {

struct SocialPage {
    std::string Id;    // "Discord"
    std::string Url;   // none as long as there is no such page
    std::string Icon;  // a sprite's name
    FIELDS(Id, Url, Icon)
};

// The pages where players meet.
class SocialButtonSettings final : public engine::Trackable {
public:
    FIELDS(SocialButtons)
    std::vector<SocialPage> SocialButtons;
    const SocialPage* Get(const std::string& id) const;
    std::string GetUrl(const std::string& id) const;  // empty without such a page
};

}  // namespace menus
