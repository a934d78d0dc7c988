#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/dialogs/RunningTextView.h"
#include "game/player/hud/HudSight.h"
#include "game/player/levels/LevelUp.h"
#include "game/ui/support/Reading.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/AreasMapWindowManager.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

#include <algorithm>

namespace npc {

// --- What it looks like ---

void ModernDialogSmallWindowView::Listen(engine::Callback<> onClose, engine::Callback<> onMap) {
    _closeButton->Listen(std::move(onClose));
    _mapButton->Listen(std::move(onMap));
}
void ModernDialogSmallWindowView::ShowText(const std::string& who, const std::string& text, engine::Callback<> onEnd) {
    Show(false);
    _nameText->SetText(who);
    _mainText->Set(text, std::move(onEnd));
}
void ModernDialogSmallWindowView::ShowMap() { Show(true); }
void ModernDialogSmallWindowView::Show(bool isMap) {
    GetWorld().Get<engine::Tweens>().Kill(_canvasGrp.Get());
    _canvasGrp->SetAlpha(1);
    _normalBlock->SetActive(!isMap);
    _mapBlock->SetActive(isMap);
    Object().SetActive(true);
}
void ModernDialogSmallWindowView::Fade(float seconds) {
    GetWorld().Get<engine::Tweens>().Fade(*_canvasGrp, 0, seconds).SetEase(engine::Ease::Linear);
}
void ModernDialogSmallWindowView::Hide() { Object().SetActive(false); }

// --- What it does ---

ModernDialogSmallWindowManager::ModernDialogSmallWindowManager(ModernDialogSmallWindowView* view,
                                                               ModernDialogSmallWindowManagerNeeds needs)
    : ModernDialogSmallWindowManagerNeeds(needs), _view(view) {
    _windowOpenedWithType.Listen(this, [this](engine::Type window) {
        if (IsMap() && !_isClosing && window == engine::TypeOf<world::AreasMapWindowManager>())
            BeginClose(PAUSE_TIME_MAP);
    });
    _openWindow.Listen(this, [this](const std::string& name, bool isOpen) {
        if (name == "UsefulHint") _isHintThere = isOpen;
    });
}

void ModernDialogSmallWindowManager::Open(const ModernDialogWindowValue& line) {
    const Line overtaken = std::exchange(_newValue, line);
    if (!IsCovered()) ShowNow();
    Report(overtaken);
}

void ModernDialogSmallWindowManager::Withdraw(const std::string& uid) {
    if (_newValue && _newValue->Uid == uid) return Report(std::exchange(_newValue, {}));
    if (_value && _value->Uid == uid && (IsCovered() || _timeShown == _clock.Game())) CloseFully();
}

void ModernDialogSmallWindowManager::ShowNow() {
    const Line replaced = std::exchange(_value, std::exchange(_newValue, {}));
    _isClosing = _isFade = false;
    _timeShown = _clock.Game();
    _view->Listen({this, [this] { BeginClose(0); }}, {this, [this] {
                                                          CloseFully();
                                                          _analyticsRaft.MapButtonClick("top_dialog");
                                                          _openGlobalMapSignal.Fire();
                                                      }});
    if (IsMap())
        _view->ShowMap();
    else
        _view->ShowText(_localization.Get(_value->Character->Name), _localization.Get(_value->Text),
                        {this, [this] { BeginClose(RestToRead()); }});
    Report(replaced);
}
// Once all letters stand there.
float ModernDialogSmallWindowManager::RestToRead() const {
    const auto hasStood = static_cast<float>(_clock.Game() - _timeShown);
    return std::max(PAUSE_TIME, ui::SecondsToRead(_localization.Get(_value->Text)) - hasStood);
}
bool ModernDialogSmallWindowManager::IsMap() const { return _value && _value->Character->Uid == "Map"; }
bool ModernDialogSmallWindowManager::CallsToMap() const { return IsMap() && _view->Object().ActiveInScene(); }

bool ModernDialogSmallWindowManager::IsCovered() const {
    return !_sight.IsClear() || (_levelUp && _levelUp->IsAnimate()) || (IsMap() && (_isHintThere || _points->Open()));
}

void ModernDialogSmallWindowManager::BeginClose(float pause) {
    if (_isFade) return;  // it goes already
    _isClosing = true;
    _timePause = _clock.Game() + pause;
}

void ModernDialogSmallWindowManager::Tick() {
    constexpr double justNow = 1;  // second: then the back key was meant for what lay there
    const bool isCovered = IsCovered();
    if (isCovered) _coveredAt = _clock.Real();
    if (_newValue && !isCovered) return ShowNow();
    if (!_value) return;
    _view->Object().SetActive(!isCovered);
    if (isCovered && _isClosing && !IsMap()) BeginClose(PAUSE_TIME);  // he reads on afterwards
    const std::string& place = *world::MapLocationManager::CurrentLocation;
    if (IsMap() && !place.empty() && place != _value->Text) return CloseFully();
    if (!IsMap() && _clock.Real() > _coveredAt + justNow && _backKey.Take()) return CloseFully();
    if (!_isClosing || _clock.Game() < _timePause) return;
    if (!std::exchange(_isFade, true)) _view->Fade(FADE_TIME);
    if (_clock.Game() > _timePause + FADE_TIME) CloseFully();
}

// Report comes last: it may bring the next words at once.
void ModernDialogSmallWindowManager::CloseFully() {
    const Line closed = std::exchange(_value, {});
    _isClosing = _isFade = false;
    _view->Hide();
    Report(closed);
}
void ModernDialogSmallWindowManager::Report(const Line& line) {
    if (line && line->IsLast) _statisticsAdd.Fire(ModernDialogData::GetShowEndEvent(line->Uid), 1);
}

}  // namespace npc

COMPONENT(npc::ModernDialogSmallWindowView)
SERVICE(npc::ModernDialogSmallWindowManager)
