#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/diary/DiaryData.h"
#include "game/quests/diary/DiarySaver.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace quests {

class ModernQuestsZarrowJournalManager;
class ZarrowDiaryPanelManager;
class ZarrowDiaryPanelView;

// Gives the player a record when what it tells of happens.
class DiaryManager final : public engine::Implements<> {
public:
    DiaryManager(DiarySaver& saver, DiaryData& table, app::StatisticsHappened& happened,
                 app::StatisticsAdd& statisticsAdd, ui::WindowsOpenSequencer& sequencer)
        : _saver(saver), _table(table), _statisticsAdd(statisticsAdd), _sequencer(sequencer) {
        happened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
    }

private:
    void OnStatistics(const std::string& key) {
        if (app::SaveFlags::SandboxEnabled) return;
        for (const DiaryValue* record : _table.GetWithStartKey(key)) {
            if (!_saver.Use(record->Uid)) continue;
            _statisticsAdd.Fire("record.get." + record->Uid, 1);
            if (record->IsOpenOnTake)
                _sequencer.AddInQueue<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>(
                    {.Tab = TabNames::Diary, .Value = record->Theme});
        }
    }
    DiarySaver& _saver;
    DiaryData& _table;
    app::StatisticsAdd& _statisticsAdd;
    ui::WindowsOpenSequencer& _sequencer;
};

class DiaryInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<DiaryManager>().AtStart();
        Bind<DiarySaver>();
        Bind<DiaryData>();
        Bind<ZarrowDiaryPanelManager>();
        BindWindow<ZarrowDiaryPanelView>("ZarrowDiaryPanel");
    }
};

}  // namespace quests

SERVICE(quests::DiaryManager)
INSTALLER_OF("Game", quests::DiaryInstaller)
