/*
 * Fills a story card with its texts, picture and button callback, and fades the whole card in or
 * out.
 */
#include "game/markers/scene/StoryMarkerView.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

void StoryMarkerView::SetText(const std::string& header, const std::string& body, const std::string& button) {
    _header->SetText(header);
    _body->SetText(body);
    _buttonText->SetText(button);
}
void StoryMarkerView::SetIcon(const std::string& sprite) { ui::UISupport::SetSprite(_image.Get(), sprite); }
void StoryMarkerView::ListenButton(engine::Callback<> onClick) { _button->Listen(std::move(onClick)); }

float StoryMarkerView::Show(bool on) {
    constexpr float seconds = 0.5f;
    // A fade starts only when `on` differs from the last call, so this can be called each frame
    // without restarting it. The alpha returned is the present one, not the target: a card just
    // told to hide still answers more than 0.
    if (std::exchange(_isOn, on) != on)
        ui::UISupport::DoAlpha(*_alpha, on ? 1.f : 0.f, seconds).SetEase(engine::Ease::OutSine);
    return _alpha->Alpha();
}

}  // namespace markers

COMPONENT(markers::StoryMarkerView)
