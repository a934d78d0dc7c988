#include "game/player/messages/EventsMessageView.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/items/table/Item.h"
#include "game/ui/windows/WindowSignals.h"

namespace player {
namespace {

constexpr float AlertSeconds = 3.5f;

}  // namespace

void EventsMessageView::Inject(framework::LocalizationManager& localization, app::ScreenStateChange& screenState,
                               ui::Pause& pause, framework::UnloadLevel& unloadLevel) {
    _localizationManager = &localization;
    localization.Listen({this, &EventsMessageView::OnLanguage});
    screenState.Listen(this, &EventsMessageView::OnScreenStateChange);
    pause.Listen(this, &EventsMessageView::OnWindow);
    unloadLevel.Listen(this, [this] { Fade(0); });
}
void EventsMessageView::Awake() {
    _canvasGroup = &Object().GetOrAdd<engine::Group>();
    _animator = Get<engine::Animator>();
}

void EventsMessageView::Tell(const Message& message) {
    if (app::SaveFlags::SandboxEnabled || TextOf(message) == "-") return;
    const bool isEventOn =
        _currentMessage.Type == EventMessageType::Start || _underAlert.Type == EventMessageType::Start;
    switch (message.Type) {
        case EventMessageType::None:
            return;
        case EventMessageType::Start:
            _end.Cancel();
            _underAlert = {};
            _currentMessage = message;
            ShowText();
            if (_currentScreenState == actions::ScreenState::None) Fade(1);
            return;
        case EventMessageType::Finish:
            if (_underAlert.Name == message.Name) _underAlert = {};
            if (_currentMessage.Name != message.Name) return;
            Fade(0);
            _currentMessage = {};
            return;
        case EventMessageType::Timer:
            if (isEventOn) return;
            _currentMessage = message;
            ShowText();
            if (_currentScreenState == actions::ScreenState::None) ShowForAWhile();
            return;
        case EventMessageType::Status:
            if (isEventOn) return;
            _currentMessage = message;
            _animator->Fire("Appear");
            ShowText(_currentScreenState != actions::ScreenState::None);
            return ShowForAWhile();
        case EventMessageType::Alert:
            return Alert(message);
    }
}
void EventsMessageView::ToolBroke(const items::Item& item) {
    Tell({"ToolBrokes", EventMessageType::Timer, item.Uid.Uid});
}

void EventsMessageView::Alert(const Message& message) {
    if (_currentMessage.Name == message.Name) return;
    if (_currentMessage.Type != EventMessageType::Alert) _underAlert = _currentMessage;
    _currentMessage = message;
    ShowText();
    Fade(1, 0.6f);
    _animator->Fire("Alert");
    _end.Cancel();
    _end = GetWorld().Get<engine::Later>().In(this, AlertSeconds, [this] { AfterAlert(); });
}
void EventsMessageView::AfterAlert() {
    _currentMessage = std::exchange(_underAlert, {});
    if (_currentMessage.Name.empty()) return Fade(0);
    ShowText();
    if (_currentMessage.Type != EventMessageType::Start) ShowForAWhile();
}

std::string EventsMessageView::TextOf(const Message& message) const {
    const std::size_t dot = message.Type == EventMessageType::Status ? message.Name.find('.') : std::string::npos;
    std::string text = _localizationManager->Get("EventMessage", message.Name.substr(0, dot));
    if (!message.Item.empty()) return engine::Format(text, _localizationManager->Get(message.Item, "Name"));
    if (dot == std::string::npos) return text;
    return text + message.Name.substr(dot + 1, message.Name.find('.', dot + 1) - dot - 1);
}
void EventsMessageView::ShowText(bool isSecond) {
    for (const bool second : {false, true}) {
        engine::Text& line = second ? *_text2 : *_text1;
        (second ? *_image2 : *_image1).SetEnabled(second == isSecond);
        line.SetEnabled(second == isSecond);
        if (second == isSecond) line.SetText(TextOf(_currentMessage));
    }
}

void EventsMessageView::ShowForAWhile() {
    _end.Cancel();
    Fade(1);
    _end = GetWorld().Get<engine::Later>().In(this, 0.5 + _duration, [this] {
        Fade(0);
        _currentMessage = {};
    });
}
void EventsMessageView::Fade(float alpha, float seconds) {
    if (!_canvasGroup || (alpha > 0 && _isPause)) return;
    _fade.Kill();
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_canvasGroup, alpha, seconds);
}

void EventsMessageView::OnScreenStateChange(actions::ScreenState state) {
    _currentScreenState = state;
    const bool isEvent = _currentMessage.Type == EventMessageType::Start;
    if (state != actions::ScreenState::None)
        Fade(0);
    else if (isEvent)
        Fade(1);
    else if (_currentMessage.Type != EventMessageType::Alert)
        Fade(0);
}
void EventsMessageView::OnWindow(bool isPause) {
    _isPause = isPause;
    if (isPause)
        Fade(0);
    else if (_currentMessage.Type == EventMessageType::Start)
        Fade(1);
}
void EventsMessageView::OnLanguage() {
    if (Object().ActiveInScene() && !_currentMessage.Name.empty()) ShowText(_text2->Enabled());
}

}  // namespace player

COMPONENT(player::EventsMessageView)
