#pragma once
#include "engine/time/Later.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace npc {

class DialogSystem;
class DialogValidationService;
class NpcMarkerQuestHelper;
class RunningTextView;
struct DialogOptionModel;
struct DialogPhraseModel;
struct DialogStateChanged;
struct INpcMarkerController;

class DialogOptionComponent final : public engine::Component {
public:
    FIELDS(_text, _icon, _button)
    void Set(const std::string& text, const std::string& icon);
    void Listen(int index, engine::Callback<int> onClick);

private:
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _button;
};

class DialogWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _npcName, _phraseText, _optionPrefab, _optionContainer, _next, _phrasesDelay)
    struct Option {
        std::string Text, Icon;
    };
    void SetNpcName(const std::string& name);
    void SetPhrase(const std::string& text, engine::Callback<> onEnd);
    void EndPhrase();
    void ShowOptions(const std::vector<Option>& options, engine::Callback<int> onClick);
    void ListenNext(engine::Callback<> onNext);  // a tap, once a line is typed
    void Unlisten() override;                    // also takes the answers away
    float PhrasesDelay() const { return _phrasesDelay; }

private:
    engine::Ref<engine::Text> _npcName;
    engine::Ref<RunningTextView> _phraseText;
    engine::Ref<DialogOptionComponent> _optionPrefab;
    engine::Ref<engine::Transform> _optionContainer;
    engine::Ref<ui::UISimpleButton> _next;
    float _phrasesDelay = 1.5f;  // seconds between two lines, at least
};

struct DialogWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    app::StatisticsAdd& _statisticsAdd;
    DialogSystem& _dialogSystem;
    DialogStateChanged& _dialogStateChanged;
    DialogValidationService& _demands;
    INpcMarkerController& _markers;
    NpcMarkerQuestHelper& _quests;
    ui::WindowsController& _windows;
    framework::IDataService& _dataService;
    engine::Later& _later;
};

// Types out what somebody says, line after line, and then offers the answers.
class DialogWindowManager final
    : public engine::Extends<ui::WindowManager<DialogWindow>, ui::IOpen<const DialogPhraseModel*>>,
      DialogWindowManagerNeeds {
public:
    DialogWindowManager(DialogWindow* view, DialogWindowManagerNeeds needs)
        : Extends(view), DialogWindowManagerNeeds(needs) {}
    void Open(const DialogPhraseModel* phrase) override;
    void Listen() override;

private:
    void Say(const DialogPhraseModel& phrase);
    void ShowLine(std::size_t index);
    void OnLineEnd();
    void GoOn();
    bool IsLastLine() const;
    void ShowOptions();
    void OnOption(int index);
    void OnLeave();
    void Answer(const DialogPhraseModel& phrase, const DialogOptionModel& option);

    const DialogPhraseModel* _model = nullptr;  // on the screen
    std::size_t _phraseIdx = 0;                 // its line
    bool _isLineShown = false;
    double _lineBegan = 0;
    engine::Handle _phraseDelay;
};

}  // namespace npc
