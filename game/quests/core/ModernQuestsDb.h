#pragma once
#include "game/framework/tables/Table.h"
#include "game/quests/core/ModernQuest.h"

namespace quests {

class ModernQuestsDb final : public framework::DownloadableScriptableObject {
public:
    ModernQuest* Get(const std::string& uid);  // none: there is no such quest any more
    std::vector<ModernQuest>& GetAll() { return _data; }
    FIELDS(_data)

private:
    std::vector<ModernQuest> _data;
};

}  // namespace quests
