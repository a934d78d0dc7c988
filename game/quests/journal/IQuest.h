#pragma once
#include "game/ui/windows/Panels.h"

namespace quests {

// A panel of the journal. It knows them by their Uid: "ModernQuests", "DiaryPanel", "Perks".
struct IQuest : virtual ui::IPanel {};

}  // namespace quests
