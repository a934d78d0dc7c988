#include "game/quests/core/ModernQuestsDb.h"

#include "engine/core/Find.h"

namespace quests {

ModernQuest* ModernQuestsDb::Get(const std::string& uid) { return engine::FindBy(_data, &ModernQuest::Uid, uid); }

}  // namespace quests

TABLE(quests::ModernQuestsDb, "ModernQuestsDb")
