#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/ModernQuest.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddExperience;
struct AddItemGroup;
}  // namespace app
namespace building {
class ReplaceSignals;
}
namespace engine {
class Later;
}
namespace items {
class Items;
}
namespace money {
struct CoinsAdd;
}
namespace ui {
class WindowsOpenSequencer;
}

namespace quests {

class ModernQuestProxyFire;
struct IModernQuestSaver;
struct ModernQuestEndAndRewarded;
struct ModernQuestGivePrize;

struct QuestGivePrizeManagerNeeds {
    using FromContainer = void;
    IModernQuestSaver& _saver;
    ModernQuestProxyFire& _proxyFire;
    ModernQuestEndAndRewarded& _rewarded;
    app::AddItemGroup& _addItemGroup;
    money::CoinsAdd& _coinsAdd;
    app::AddExperience& _addExperience;
    building::ReplaceSignals& _replaceSignals;
    ui::WindowsOpenSequencer& _sequencer;
    ads::AnalyticsRaft& _analytics;
    items::Items& _items;
};

// Pays for a quest, at once or when the window that shows the prize goes, however it goes. That the prize was taken is
// noted in the same moment; who quits before that gets it at the next start.
class QuestGivePrizeManager final : public engine::Implements<>, QuestGivePrizeManagerNeeds {
public:
    QuestGivePrizeManager(QuestGivePrizeManagerNeeds needs, ModernQuestGivePrize& givePrize, engine::Later& later);

private:
    void GiveWhatIsOwed();
    void OnGivePrize(const FullInfoQuest& quest);
    void Pay(const FullInfoQuest& quest);
    void AddItems(const FullInfoQuest& quest);
    std::vector<std::string> _shown;  // whose windows are open, or wait
    engine::Handle _owing;
};

}  // namespace quests
