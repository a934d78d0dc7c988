#include "game/player/messages/UITextMessage.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/scenes/UnloadLevel.h"

namespace player {

void UITextMessage::Inject(framework::LocalizationManager& localization, framework::UnloadLevel& unloadLevel) {
    _localizationManager = &localization;
    localization.Listen({this, &UITextMessage::SetText});
    unloadLevel.Listen(this, [this] { Hide(); });
}
void UITextMessage::Awake() {
    _canvasGroup = &Object().GetOrAdd<engine::Group>();
    _canvasGroup->SetAlpha(0);
}

bool UITextMessage::Show(const std::string& id, const std::vector<std::string>& values) {
    if (std::exchange(_visible, true)) return false;
    _domain = id;
    _values = values;
    SetText();
    Fade(1);
    return true;
}
bool UITextMessage::Hide() {
    if (!std::exchange(_visible, false)) return false;
    Fade(0);
    return true;
}

void UITextMessage::Fade(float alpha) {
    _fade.Kill();
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_canvasGroup, alpha, 0.5f);
}
void UITextMessage::SetText() {
    if (!_domain.empty()) _text->SetText(engine::Format(_localizationManager->Get(_domain), _values));
}

}  // namespace player

COMPONENT(player::UITextMessage)
