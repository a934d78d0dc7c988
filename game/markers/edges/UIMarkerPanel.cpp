#include "game/markers/edges/UIMarkerPanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/shapes/Palette.h"
#include "engine/time/Tween.h"
#include "game/chains/highlight/InteractableComponentMarker.h"
#include "game/markers/edges/Marker.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

void UIMarkerPanel::Set(Marker& marker) {
    using ui::InteractableViewType;
    ui::UISupport::SetSprite(_sprite.Get(), marker.Icon);
    ui::UISupport::SetSprite(_romb.Get(), marker.NewRomb);
    constexpr engine::Color dimmed{0.75f, 0.75f, 0.75f, 1};
    if (marker.IconColor == engine::Color::White()) marker.IconColor = dimmed;
    for (const auto& frame : {_romb, _addRomb}) frame->SetColor(marker.IconColor);
    _addRomb->Object().SetActive(false);
    _slider->Object().SetActive(false);
    _timer->SetText("");

    auto& highlight = *Get<chains::InteractableComponentMarker>();
    highlight.SetComponentUid(marker);
    highlight.ChangeSize(marker.NewRomb.empty());
    highlight.InteractableType = marker.NewRomb.empty() || marker.NewRomb == "Romb" ? InteractableViewType::Square
                                                                                    : InteractableViewType::Circle;
    highlight.IsAlwaysSelect = marker.IsPulse && marker.IsAlwaysSelect;
    if (marker.IsPulse) highlight.Select();

    auto& button = *Get<ui::UISimpleButton>();
    button.Listen(marker.OnClick, {this, [this](bool pressed, engine::PointerEvent*) { OnPress(pressed); }});
}

// Only the frame shrinks under a finger: the button itself has to follow its point.
void UIMarkerPanel::OnPress(bool pressed) const {
    constexpr float shrunk = 0.85f, seconds = 0.05f;
    engine::Transform& look = *_romb->GetTransform().Parent();
    GetWorld().Get<engine::Tweens>().Scale(look, pressed ? shrunk : 1.f, seconds);
}

// Once a plant is ripe only the words under its sign are shown.
void UIMarkerPanel::SetTimer(const std::string& time, float share, bool isGrower) {
    const bool isReady = share >= 1, isBare = isGrower && isReady;
    _timer->SetText(time);
    _slider->SetValue(share);
    _fill->SetColor(engine::Palette::Get().Find(isReady ? "good" : "flame").value_or(engine::Color()));
    _slider->Object().SetActive(!isBare);
    _sprite->SetEnabled(!isBare);
    _romb->SetEnabled(!isBare);
    _addRomb->Object().SetActive(!isBare);
}

}  // namespace markers

COMPONENT(markers::UIMarkerPanel)
