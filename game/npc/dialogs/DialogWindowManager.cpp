#include "game/npc/dialogs/DialogWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/npc/dialogs/DialogPhraseModel.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/dialogs/DialogSystem.h"
#include "game/npc/dialogs/DialogValidationService.h"
#include "game/npc/dialogs/DialogsData.h"
#include "game/npc/dialogs/RunningTextView.h"
#include "game/npc/spawning/INpcMarkerController.h"
#include "game/npc/spawning/NpcMarkerQuestHelper.h"
#include "game/npc/spawning/NpcMarkerView.h"
#include "game/ui/support/Reading.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <ranges>

namespace npc {

class TraderPanelManager2;

// --- What it looks like ---

void DialogOptionComponent::Set(const std::string& text, const std::string& icon) {
    _text->SetText(text);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _icon->Object().SetActive(!icon.empty());
}
void DialogOptionComponent::Listen(int index, engine::Callback<int> onClick) {
    _button->Listen(std::move(onClick), index);
}

void DialogWindow::SetNpcName(const std::string& name) { _npcName->SetText(name); }
void DialogWindow::SetPhrase(const std::string& text, engine::Callback<> onEnd) {
    _phraseText->Set(text, std::move(onEnd));
}
void DialogWindow::EndPhrase() { _phraseText->End(); }
void DialogWindow::ShowOptions(const std::vector<Option>& options, engine::Callback<int> onClick) {
    Unlisten();
    constexpr double pause = 0.6;  // seconds: who taps on to hurry the words means no answer yet
    GetWorld().Get<engine::Touches>().RestSpot(pause);
    for (int index = 0; const Option& each : options) {
        auto& option = engine::Instantiate(*_optionPrefab, &_optionContainer->Object());
        option.Object().SetName(engine::ToText(index + 1));
        option.Set(each.Text, each.Icon);
        option.Listen(index++, onClick);
        if (options.size() == 1)
            GetWorld().Get<engine::Later>().In(
                &option, pause, [&option] { option.Object().Child("Lone")->SetActive(true); }, engine::Timing::Real);
    }
}
void DialogWindow::ListenNext(engine::Callback<> onNext) { _next->Listen(std::move(onNext)); }
void DialogWindow::Unlisten() {
    for (engine::SceneObject* option : _optionContainer->Object().Children()) option->Destroy();
}

// --- What is said ---

void DialogWindowManager::Open(const DialogPhraseModel* phrase) {
    _windows.WhenGone<DialogWindowManager>({this, [this] {
                                                _phraseDelay.Cancel();
                                                _dialogSystem.CutOff();
                                            }});
    Say(*phrase);
}

void DialogWindowManager::Say(const DialogPhraseModel& phrase) {
    _model = &_demands.GetValid(phrase);
    _view->Unlisten();
    if (const NpcMarkerView* marker = _markers.TryGetMarker(_model->Npc))
        _view->SetNpcName(engine::Upper(_localization.Get(marker->NameLocalization())));
    ShowLine(0);
}

void DialogWindowManager::ShowLine(std::size_t index) {
    _phraseIdx = index;
    _isLineShown = false;
    _lineBegan = _view->GetWorld().GetClock().Game();
    _dialogStateChanged.Fire(EDialogState::TalkStart);
    _view->SetPhrase(_localization.Get(_model->LocalizationKeys[index]), {this, &DialogWindowManager::OnLineEnd});
}
bool DialogWindowManager::IsLastLine() const { return _phraseIdx + 1 >= _model->LocalizationKeys.size(); }
void DialogWindowManager::OnLineEnd() {
    _isLineShown = true;
    _dialogStateChanged.Fire(EDialogState::TalkEnd);
    if (IsLastLine() && !_model->Options.empty()) return ShowOptions();
    const double hasStood = _view->GetWorld().GetClock().Game() - _lineBegan;
    const double read = ui::SecondsToRead(_localization.Get(_model->LocalizationKeys[_phraseIdx]));
    _phraseDelay.Cancel();
    _phraseDelay = _later.In(this, std::max<double>(_view->PhrasesDelay(), read - hasStood), [this] { GoOn(); });
}
void DialogWindowManager::GoOn() {
    if (!_isLineShown || _dialogSystem.IsLeaving() || (IsLastLine() && !_model->Options.empty())) return;
    _phraseDelay.Cancel();
    if (IsLastLine())
        _dialogSystem.EndDialog({});
    else
        ShowLine(_phraseIdx + 1);
}

// --- What is answered ---

void DialogWindowManager::ShowOptions() {
    std::vector<DialogWindow::Option> options;
    for (const DialogOptionModel& each : _model->Options)
        options.push_back({_localization.Get(each.LocalizationKey), each.IconName});
    _view->ShowOptions(options, {this, &DialogWindowManager::OnOption});
}

void DialogWindowManager::OnOption(int index) {
    if (_dialogSystem.IsLeaving()) return;
    _view->Unlisten();
    const DialogPhraseModel& phrase = *_model;
    const DialogOptionModel& option = phrase.Options[index];
    switch (option.Type) {
        case EOptionType::Exit:  // answered after the fade: what follows from it would else begin in the dark
            return _dialogSystem.EndDialog({this, [&] {
                                                Answer(phrase, option);
                                                _quests.EndDialog(phrase);
                                            }});
        case EOptionType::OpenShop:
            _dialogSystem.EndDialogQuiet();
            Answer(phrase, option);
            return _windows.Window<TraderPanelManager2, std::string>().Fire(option.Uid);
        case EOptionType::Phrase:
            Answer(phrase, option);
            if (!_dialogSystem.IsLeaving()) Say(*option.NextDialog);  // the answer may have opened another window
            return;
    }
}

// The things that the phrase demands are taken in the frame in which its answer counts.
void DialogWindowManager::Answer(const DialogPhraseModel& phrase, const DialogOptionModel& option) {
    _demands.RemoveItems(phrase);
    _statisticsAdd.Fire(option.StatisticsEvent, 1);
    if (!option.Quest.empty()) _statisticsAdd.Fire("Npc." + option.Quest, 1);
    _dataService.Save();
}

// --- It comes and goes ---

void DialogWindowManager::Listen() {
    if (_dialogSystem.IsLeaving()) return CloseSelf();  // another window covered it when the talk ended
    _view->ListenClose({this, &DialogWindowManager::OnLeave});
    _view->ListenNext({this, &DialogWindowManager::GoOn});
    if (_isLineShown && IsLastLine()) ShowOptions();
}

// The back key hurries the words. Then it is the last answer that ends the talk: the first may accept something.
void DialogWindowManager::OnLeave() {
    _view->ListenClose({this, &DialogWindowManager::OnLeave});
    if (!_isLineShown) return _view->EndPhrase();
    if (!IsLastLine()) return GoOn();
    const auto& options = _model->Options;
    const auto last = std::ranges::find(options | std::views::reverse, EOptionType::Exit, &DialogOptionModel::Type);
    if (last != options.rend()) OnOption(static_cast<int>(options.rend() - last) - 1);
}

}  // namespace npc

COMPONENT(npc::DialogOptionComponent)
COMPONENT(npc::DialogWindow)
SERVICE(npc::DialogWindowManager)
TRAIT(npc::DialogWindowManager, ui::RequiredPauseSettings())
