#pragma once
#include "game/quests/journal/IQuest.h"
#include "game/quests/journal/ZarrowQuestPanelView.h"

namespace ads {
class AdvertiseShow;
}
namespace framework {
class LocalizationManager;
}
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace quests {

class DailyQuestInitializer;
class ModernQuestRewardService;
class SequenceToPrizeSaver;
class ShowQuest;
class ZarrowPrizeSequenceManager;
struct IModernQuestManager;
struct ModernQuestsChange;
struct QuestTrackSignal;

struct ZarrowQuestPanelManagerNeeds {
    using FromContainer = void;
    ShowQuest& _showQuest;
    framework::LocalizationManager& _localization;
    ZarrowPrizeSequenceManager& _sequences;
    const SequenceToPrizeSaver& _counts;
    DailyQuestInitializer& _dailyQuests;
    ads::AdvertiseShow& _advertise;
    ModernQuestRewardService& _rewards;
    QuestTrackSignal& _questTrack;
    IModernQuestManager& _quests;
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
};

// The journal's body for all that is a quest: the story, side quests, daily ones.
class ZarrowQuestPanelManager final
    : public engine::Extends<ui::PanelManager<ZarrowQuestPanelView>, IQuest, engine::ITickable>,
      ZarrowQuestPanelManagerNeeds {
public:
    ZarrowQuestPanelManager(ZarrowQuestPanelView* view, ZarrowQuestPanelManagerNeeds needs, ModernQuestsChange& change);
    std::string Uid() const override { return "ModernQuests"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void SetTab(TabNames tab);
    TabNames WaitingTab() const;  // where a reward is to be taken, else the story's
    TabNames FirstTab() const;    // the same, but while the story asks nothing that of his tasks
    void Tick() override;

private:
    void SetQuests();
    void SetNormalQuests();
    void SetDailyQuests();
    void SetStoryQuests();
    void ShowDailyText();
    void RefreshButtons(const ZarrowNormalQuestsList& list);
    void ShowStoryQuest(const std::string& uid);
    void ShowStoryAct(const std::string& act);
    std::vector<FullInfoQuest> Of(ModernQuestKind kind) const;  // that have begun, and aren't paid

    void OnTrack(const FullInfoQuest& quest);
    void OnTake(const FullInfoQuest& quest);
    void ComeBack();
    void OnDouble(const FullInfoQuest& quest);
    QuestLineActions Actions();

    std::vector<FullInfoQuest> _current;
    TabNames _currentTab = TabNames::Empty;
    bool _isTimeTick = false;  // a countdown is shown
};

}  // namespace quests
