#include "game/quests/diary/ZarrowDiaryPanelManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/diary/DiaryData.h"
#include "game/quests/diary/DiarySaver.h"
#include "game/ui/support/Copies.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace quests {

// --- What is seen ---

void DiaryThemeView::SetText(const std::string& text) { _mainText->SetText(text); }
void DiaryThemeView::Select(bool on) {
    _mainText->SetColor(on ? _selectedTxtColor : _ordinaryTxtColor);
    _selectedPoloska->SetActive(on);
}
void DiaryThemeView::SetThemeHasNewRecords(bool on) { _newRecords->SetActive(on); }
void DiaryThemeView::SetFinished(bool on) { _zacherkashka->SetActive(on); }

void UltraModernDiaryRecordView::Set(const std::string& title, const std::string& text, bool isNew) {
    constexpr float fading = 10, aroundText = 60;
    _header->SetText(title);
    _mainTxt->SetText(text);
    GetRectangle()->SetHeight(_mainTxt->PreferredHeight() + aroundText);
    _signNewRecord->Object().SetActive(isNew);
    _signNewRecord->SetAlpha(1);
    if (isNew) ui::UISupport::DoAlpha(*_signNewRecord, 0, fading);
}

void ZarrowDiaryPanelView::CreateThemes(const std::vector<std::string>& themes,
                                        const engine::Callback<const std::string&>& onTheme) {
    ui::ShowCopies(_themes, themes.size(), *_themePrefab, *_themePlace, *_di);
    for (std::size_t i = 0; i < themes.size(); ++i) {
        _themes[i]->SetText(_localization->Get(themes[i], "Theme"));
        _themes[i]->Listen(onTheme, themes[i]);
    }
    _noRecordsText->SetActive(themes.empty());
    _workBlock->SetActive(!themes.empty());
}
void ZarrowDiaryPanelView::CreateRecords(const std::vector<Record>& records) {
    ui::ShowCopies(_records, records.size(), *_recordPrefab, *_recordsPlace, *_di);
    for (std::size_t i = 0; i < records.size(); ++i)
        _records[i]->Set(_localization->Get(records[i].Value->LocalizationName),
                         _localization->Get(records[i].Value->LocalizationDescr), records[i].IsNew);
    _recordsPlace->Parent()->Get<engine::ScrollView>()->SetVerticalPosition(1);
}

// --- What it does ---

void ZarrowDiaryPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _view->CreateRecords({});
    CreateThemes();
}

void ZarrowDiaryPanelManager::CreateThemes() {
    _themes.clear();
    for (const DiarySaveValue& record : _saver.List()) {
        const DiaryValue* row = _saver.IsRecordTaken(record.Uid) ? _table.Get(record.Uid) : nullptr;
        if (row && !row->Theme.empty() && !std::ranges::count(_themes, row->Theme)) _themes.push_back(row->Theme);
    }
    _view->CreateThemes(_themes, {this, &ZarrowDiaryPanelManager::OnThemeClick});
    for (std::size_t i = 0; i < _themes.size(); ++i) {
        _view->Theme(i).Select(false);
        _view->Theme(i).SetFinished(_saver.IsThemeFinished(_themes[i]));
    }
    RefreshThemeMarks();
}
void ZarrowDiaryPanelManager::RefreshThemeMarks() {
    for (std::size_t i = 0; i < _themes.size(); ++i)
        _view->Theme(i).SetThemeHasNewRecords(_saver.HasNewRecordInTheme(_themes[i]));
}

void ZarrowDiaryPanelManager::Open(const std::string& theme) {
    if (!_themes.empty()) OnThemeClick(std::ranges::count(_themes, theme) ? theme : _themes.front());
}
void ZarrowDiaryPanelManager::OnThemeClick(const std::string& theme) {
    for (std::size_t i = 0; i < _themes.size(); ++i) _view->Theme(i).Select(_themes[i] == theme);

    const std::vector<const DiaryValue*> all = _table.GetWithTheme(theme);
    std::vector<ZarrowDiaryPanelView::Record> taken;  // the latest first
    for (const DiaryValue* each : all)
        if (_saver.IsRecordTaken(each->Uid)) taken.insert(taken.begin(), {each, _saver.IsRecordNew(each->Uid)});
    _view->CreateRecords(taken);
    for (const auto& record : taken) _saver.SetRead(record.Value->Uid);
    if (taken.size() == all.size()) _saver.SetFinishedTheme(theme);

    constexpr double marksStay = 5;
    _later.In(this, marksStay, &ZarrowDiaryPanelManager::RefreshThemeMarks, engine::Timing::Real);
}

}  // namespace quests

COMPONENT(quests::DiaryThemeView)
COMPONENT(quests::UltraModernDiaryRecordView)
COMPONENT(quests::ZarrowDiaryPanelView)
SERVICE(quests::ZarrowDiaryPanelManager)
