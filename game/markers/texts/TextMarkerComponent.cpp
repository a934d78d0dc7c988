#include "game/markers/texts/TextMarkerComponent.h"

#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"

namespace markers {

void TextMarkerComponent::Awake() {
    if (_canvasGroup) _canvasGroup->SetAlpha(0);
}

void TextMarkerComponent::Show(bool shown, float fadeTime) {
    if (shown) Object().SetActive(true);
    if (!_canvasGroup) return Object().SetActive(shown);
    engine::Tween fade = GetWorld().Get<engine::Tweens>().Fade(*_canvasGroup, shown ? 1.f : 0.f, fadeTime);
    if (!shown) fade.OnEnd(this, [this] { Object().SetActive(false); });
}

}  // namespace markers

COMPONENT(markers::TextMarkerComponent)
COMPONENT(markers::DisappearTextMarkerComponent)
