#include "game/menus/main/ModePanel.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"

namespace menus {
namespace {

constexpr float Pause = 1 / 6.f, Swing = 1.5f, Glow = 2 / 3.f;
constexpr float FarOut = 414, Place = 354, Height = 78;

}  // namespace

void ModePanel::PlayAnimation() {
    using engine::Ease;
    _sequence.Kill();
    auto& tweens = GetWorld().Get<engine::Tweens>();
    engine::Rectangle& panel = *GetRectangle();
    _bg->SetColor(engine::Color::White().WithAlpha(0));
    _name->SetAlpha(0);
    _extra->SetAlpha(0);

    const auto side = static_cast<float>(_panelPosition);
    const bool center = _panelPosition == PanelPosition::Center;
    const float scale = center ? 0.75f : 1.1f;
    panel.SetLocalScale({scale, scale, scale});
    _sequence = tweens.Sequence(this);
    _sequence.Insert(Pause, tweens.Fade(*_bg, 1, center ? 4 / 3.f : 1.1f).SetEase(Ease::InOutCubic))
        .Insert(Pause, tweens.Scale(panel, 1, Swing).SetEase(Ease::OutSine))
        .Insert(2 * Pause, tweens.Fade(*_name, 1, Glow).SetEase(Ease::OutSine))
        .Insert(1, tweens.Fade(*_extra, 1, Glow).SetEase(Ease::OutSine));
    if (center) return;
    panel.SetLocalEulerAngles({0, 35 * side, 0});
    panel.SetAnchoredPosition({FarOut * side, Height});
    _sequence.Insert(Pause, tweens.TurnLocal(panel, engine::Quaternion(), Swing).SetEase(Ease::OutSine))
        .Insert(Pause, tweens.MoveAnchored(panel, {Place * side, Height}, Swing).SetEase(Ease::OutSine));
}

}  // namespace menus

COMPONENT(menus::ModePanel)
