#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Maths.h"
#include "game/quests/journal/IQuest.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsHappened;
}
namespace building {
class ReplaceSignals;
}
namespace engine {
class Text;
}
namespace ui {
struct RootWindowOpened;
}

namespace quests {

class ZarrowDiaryPanelManager;
class ZarrowQuestPanelManager;

class ModernQuestsZarrowJournalTab final : public ui::UISimpleButton {
public:
    ModernQuestsZarrowJournalTab() { _pressScale = 0.95f, _pressTime = 0.07f; }
    FIELDS_AFTER(ui::UISimpleButton, Name, _text, _icon, _chosen, _normalTextColor, _normalIconColor,
                 _textHighlightColor, _iconHighlightColor)
    TabNames Name = TabNames::Empty;
    void Highlight(TabNames tab);

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::SceneObject> _chosen;
    engine::Color _normalTextColor, _normalIconColor, _textHighlightColor, _iconHighlightColor;
};

class ModernQuestsZarrowJournalPanel final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _quests, _diary, _tabs)
    void Listen(const engine::Callback<>& onClose, const engine::Callback<TabNames>& onTab);
    void Unlisten() override;
    void EnableTab(TabNames tab);
    void ShowTab(TabNames tab, bool isVisible);
    engine::Transform& Quests() const { return _quests->GetTransform(); }
    engine::Transform& Diary() const { return _diary->GetTransform(); }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::SceneObject> _quests, _diary;  // where panels hang
    std::vector<engine::Ref<ModernQuestsZarrowJournalTab>> _tabs;
};

struct ModernQuestsZarrowJournalManagerNeeds {
    using FromContainer = void;
    ZarrowQuestPanelManager& _questPanel;
    ZarrowDiaryPanelManager& _diaryPanel;
    engine::All<IQuest> _panels;
    engine::All<ui::IPanel> _allPanels;
    ui::RootWindowOpened& _rootWindowOpened;
    building::ReplaceSignals& _replaceSignals;
    app::StatisticsHappened& _statisticsHappened;
};

// The story, tasks, lore and perks, each behind a tab. It tells of its tabs by keys such as "journal.tab.Diary".
class ModernQuestsZarrowJournalManager final
    : public engine::Extends<ui::WindowManager<ModernQuestsZarrowJournalPanel>, ui::IRootWindow,
                             ui::IOpen<OpenJournalPanelValue>>,
      ModernQuestsZarrowJournalManagerNeeds {
public:
    ModernQuestsZarrowJournalManager(ModernQuestsZarrowJournalPanel* view, ModernQuestsZarrowJournalManagerNeeds needs);
    void Open(OpenJournalPanelValue value) override;
    void Show() override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void OnTabClick(TabNames tab);
    void DetachPanels();
    void Close();
    void Tell(const std::string& key);
    void TellRoot(bool isOpened);
    OpenJournalPanelValue _value;
    TabNames _currentTab = TabNames::StoryQuests;
    ui::IPanel *_perksPanel = nullptr, *_splash = nullptr;
};

}  // namespace quests
