#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/IModernQuestSaver.h"

namespace app {
struct Snapshot;
}
namespace framework {
struct IDataService;
}

namespace quests {

class ModernQuestsDb;

// Brings saved records and the table together: each row has a record, with the row's steps and the player's progress.
class QuestsChangerAfterLoad final : public engine::Implements<> {
public:
    explicit QuestsChangerAfterLoad(ModernQuestsDb& table) : _table(table) {}
    std::vector<FullInfoQuest> Merge(const std::vector<ModernQuestSaveValue>& saved) const;
    void AddNewValuesInList(std::vector<FullInfoQuest>& quests) const;

private:
    ModernQuestsDb& _table;
};

class ModernQuestSaver final : public engine::Implements<IModernQuestSaver> {
public:
    static constexpr const char* SAVE_KEY = "moder.quest.saver";

    ModernQuestSaver(framework::IDataService& store, QuestsChangerAfterLoad& changer, app::Snapshot& snapshot);
    void Load() override;
    void Save() override;
    void Clear() override;
    std::optional<FullInfoQuest> Get(const std::string& uid) const override;
    std::vector<FullInfoQuest> GetFullInfo() const override { return _quests; }
    void Renew(const std::string& uid) override;
    void UpdateAllConditionsFromDb() override;

private:
    void OnSnapshot();
    framework::IDataService& _store;
    QuestsChangerAfterLoad& _changer;
    std::vector<FullInfoQuest> _quests;
    bool _hasChanged = false;
};

}  // namespace quests
