#pragma once
#include "engine/core/Maths.h"
#include "game/quests/journal/IQuest.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Container;
class Group;
class Later;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace quests {

class DiaryData;
class DiarySaver;
struct DiaryValue;

class DiaryThemeView final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _mainText, _ordinaryTxtColor, _selectedTxtColor, _selectedPoloska, _zacherkashka,
                 _newRecords)
    void SetText(const std::string& text);
    void Select(bool on);
    void SetThemeHasNewRecords(bool on);
    void SetFinished(bool on);  // struck through

private:
    engine::Ref<engine::Text> _mainText;
    engine::Color _ordinaryTxtColor, _selectedTxtColor;
    engine::Ref<engine::SceneObject> _selectedPoloska, _zacherkashka, _newRecords;
};

class UltraModernDiaryRecordView final : public engine::Component {
public:
    FIELDS(_header, _mainTxt, _signNewRecord)
    void Set(const std::string& title, const std::string& text, bool isNew);  // the sign of a new one fades

private:
    engine::Ref<engine::Text> _header, _mainTxt;
    engine::Ref<engine::Group> _signNewRecord;
};

class ZarrowDiaryPanelView final : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization, engine::Container& container) {
        _localization = &localization;
        _di = &container;
    }
    FIELDS_AFTER(ui::AbstractPanel, _workBlock, _themePrefab, _themePlace, _recordPrefab, _recordsPlace, _noRecordsText)
    void CreateThemes(const std::vector<std::string>& themes, const engine::Callback<const std::string&>& onTheme);
    DiaryThemeView& Theme(std::size_t index) const { return *_themes[index]; }
    struct Record {
        const DiaryValue* Value;
        bool IsNew;
    };
    void CreateRecords(const std::vector<Record>& records);

private:
    engine::Ref<engine::SceneObject> _workBlock;
    engine::Ref<DiaryThemeView> _themePrefab;
    engine::Ref<engine::SceneObject> _themePlace;
    engine::Ref<UltraModernDiaryRecordView> _recordPrefab;
    engine::Ref<engine::SceneObject> _recordsPlace, _noRecordsText;
    std::vector<engine::Ref<DiaryThemeView>> _themes;
    std::vector<engine::Ref<UltraModernDiaryRecordView>> _records;
    framework::LocalizationManager* _localization = nullptr;
    engine::Container* _di = nullptr;
};

// The journal's diary: themes, and what the player knows of the chosen one. What he sees counts as read.
class ZarrowDiaryPanelManager final : public engine::Extends<ui::PanelManager<ZarrowDiaryPanelView>, IQuest> {
public:
    ZarrowDiaryPanelManager(ZarrowDiaryPanelView* view, DiarySaver& saver, DiaryData& table, engine::Later& later)
        : Extends(view), _saver(saver), _table(table), _later(later) {}
    std::string Uid() const override { return "DiaryPanel"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Open(const std::string& theme);  // the first, while the player knows nothing of it

private:
    void OnThemeClick(const std::string& theme);
    void CreateThemes();
    void RefreshThemeMarks();
    DiarySaver& _saver;
    DiaryData& _table;
    engine::Later& _later;
    std::vector<std::string> _themes;
};

}  // namespace quests
