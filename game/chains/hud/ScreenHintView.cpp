#include "game/chains/hud/ScreenHintView.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"

#include <algorithm>

namespace chains {

void ScreenHintView::Show(const std::string& anchor, const std::string& text) {
    Hide();
    const auto place = std::ranges::find(_anchors, anchor, [](const auto& each) { return each->Name(); });
    engine::SceneObject& bubble = place == _anchors.end() ? *_anchors.front() : **place;
    bubble.SetActive(!text.empty());
    bubble.GetBelow<engine::Text>(engine::Inactive::Include)->SetText(text);
}
void ScreenHintView::ShowGraphic(const std::string& graphic) {
    for (const auto& each : _graphics) each->SetActive(each->Name() == graphic);
}
void ScreenHintView::Hide() {
    for (const auto& each : _anchors) each->SetActive(false);
    ShowGraphic("");
}
void ScreenHintView::Dim(bool dim) {
    for (const auto& each : _graphics)
        if (each->ActiveInScene())
            GetWorld().Get<engine::Tweens>().Fade(*each->Get<engine::Group>(), dim ? 0.f : 1.f, 0.3f);
}

}  // namespace chains

COMPONENT(chains::ScreenHintView)
