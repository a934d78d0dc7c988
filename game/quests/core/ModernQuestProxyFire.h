#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/ModernQuest.h"

namespace quests {

struct IModernQuestSaver;
struct ISourceDataAboutSort;
struct ModernQuestsChange;

// Tells of a change with all quests, in the order in which they are shown: those that are done first, then by priority.
class ModernQuestProxyFire final : public engine::Implements<> {
public:
    ModernQuestProxyFire(ModernQuestsChange& change, ISourceDataAboutSort& sort, IModernQuestSaver& saver)
        : _change(change), _sort(sort), _saver(saver) {}
    void FireQuestsChange();
    std::vector<FullInfoQuest> GetSortedQuests() const;

private:
    void SortQuests(std::vector<FullInfoQuest>& quests, ModernQuestKind kind) const;
    ModernQuestsChange& _change;
    ISourceDataAboutSort& _sort;
    IModernQuestSaver& _saver;
};

}  // namespace quests
