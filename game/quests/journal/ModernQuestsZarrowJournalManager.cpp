#include "game/quests/journal/ModernQuestsZarrowJournalManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/quests/diary/ZarrowDiaryPanelManager.h"
#include "game/quests/journal/ZarrowQuestPanelManager.h"
#include "game/ui/windows/OpenedSignals.h"

namespace quests {

// --- What is seen ---

void ModernQuestsZarrowJournalTab::Highlight(TabNames tab) {
    const bool isMine = tab == Name;
    _text->SetColor(isMine ? _textHighlightColor : _normalTextColor);
    _icon->SetColor(isMine ? _iconHighlightColor : _normalIconColor);
    _chosen->SetActive(isMine);
}

void ModernQuestsZarrowJournalPanel::Listen(const engine::Callback<>& onClose,
                                            const engine::Callback<TabNames>& onTab) {
    _close->Listen(onClose);
    ListenClose(onClose);
    for (const auto& tab : _tabs) tab->Listen(engine::Callback<>(this, [onTab, name = tab->Name] { onTab(name); }));
}
void ModernQuestsZarrowJournalPanel::Unlisten() {
    _close->Unlisten();
    for (const auto& tab : _tabs) tab->Unlisten();
}
void ModernQuestsZarrowJournalPanel::EnableTab(TabNames tab) {
    for (const auto& each : _tabs) each->Highlight(tab);
}
void ModernQuestsZarrowJournalPanel::ShowTab(TabNames tab, bool isVisible) {
    for (const auto& each : _tabs)
        if (each->Name == tab) each->Object().SetActive(isVisible);
}

// --- What it does ---

ModernQuestsZarrowJournalManager::ModernQuestsZarrowJournalManager(ModernQuestsZarrowJournalPanel* view,
                                                                   ModernQuestsZarrowJournalManagerNeeds needs)
    : Extends(view), ModernQuestsZarrowJournalManagerNeeds(std::move(needs)) {
    for (IQuest* panel : _panels)
        if (panel->Uid() == "Perks") _perksPanel = panel;
    for (ui::IPanel* panel : _allPanels)
        if (panel->Uid() == "Splash") _splash = panel;
}

void ModernQuestsZarrowJournalManager::Open(OpenJournalPanelValue value) {
    _value = std::move(value);
    _currentTab = _value.Tab == TabNames::Empty ? _questPanel.FirstTab() : _value.Tab;
}
void ModernQuestsZarrowJournalManager::Show() {
    if (_splash) _splash->Attach(_view->GetTransform());
    Extends::Show();
    OnTabClick(_currentTab);
    _view->ShowTab(TabNames::Achievements, false);
    _view->ShowTab(TabNames::Perks, _perksPanel && ModernQuestBlockService::CanShowPerksTab());
    Tell("journal.open");
}
void ModernQuestsZarrowJournalManager::Listen() {
    _replaceSignals.ResetReplace.Fire();
    _view->Listen({this, &ModernQuestsZarrowJournalManager::Close},
                  {this, &ModernQuestsZarrowJournalManager::OnTabClick});
    TellRoot(true);  // a popup that closes has told the window's name alone
}

void ModernQuestsZarrowJournalManager::OnTabClick(TabNames tab) {
    _view->EnableTab(tab);
    DetachPanels();
    _currentTab = tab;
    TellRoot(true);  // the tabs beside the window follow
    Tell("journal.tab.open");
    Tell("journal.tab." + engine::ToText(tab));
    if (tab == TabNames::Diary) {
        _diaryPanel.Attach(_view->Diary());
        _diaryPanel.Open(_value.Value);
    } else if (tab == TabNames::Perks) {
        if (_perksPanel) _perksPanel->Attach(_view->Quests());
    } else {
        _questPanel.SetTab(tab);
        _questPanel.Attach(_view->Quests());
    }
}
void ModernQuestsZarrowJournalManager::DetachPanels() {
    _questPanel.Detach();
    _diaryPanel.Detach();
    if (_perksPanel) _perksPanel->Detach();
}

void ModernQuestsZarrowJournalManager::Close() {
    Tell("quest.window.close");
    CloseSelf();
    std::exchange(_value, {}).OnClose();
}
void ModernQuestsZarrowJournalManager::Hide(engine::Callback<> onComplete) {
    DetachPanels();
    if (_splash) _splash->Detach();
    Extends::Hide(std::move(onComplete));
    Tell("journal.close");
}

// Quests and hints hear it; nothing is counted.
void ModernQuestsZarrowJournalManager::Tell(const std::string& key) { _statisticsHappened.Fire(key, 1); }
void ModernQuestsZarrowJournalManager::TellRoot(bool isOpened) {
    _rootWindowOpened.Fire("ModernQuestsZarrowJournalManager." + engine::ToText(_currentTab), isOpened);
}

}  // namespace quests

COMPONENT(quests::ModernQuestsZarrowJournalTab)
COMPONENT(quests::ModernQuestsZarrowJournalPanel)
SERVICE(quests::ModernQuestsZarrowJournalManager)
TRAIT(quests::ModernQuestsZarrowJournalManager, ui::RequiredPauseSettings())
