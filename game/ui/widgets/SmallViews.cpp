#include "game/ui/widgets/SmallViews.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/Text.h"
#include "engine/render/Material.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/framework/utilities/Objects.h"
#include "game/framework/utilities/ScreenShape.h"

#include <algorithm>
#include <cmath>

namespace ui {

using Activation = framework::ObjectActivationHelpers;

void SurfaceFlash::Update() {
    if (_plus == 0) _plus = -_speed;
    _current += _plus * GetWorld().GetClock().Delta();
    if (_current <= 0 || _current >= 1) {
        _current = engine::Clamp01(_current);
        _plus = _current == 0 ? _speed : -_speed;
    }
    Object().GetOrAdd<engine::Group>().SetAlpha(_current);
}

void ScaleGridTo4x3::Awake() {
    auto* grid = Object().GetBelow<engine::GridLayout>(engine::Inactive::Include);
    const engine::Vector2 screen = GetWorld().Get<engine::Interface>().Size();
    if (!grid || framework::AspectRatioUtils::Aspect(screen) != framework::AspectRatio::R4x3) return;
    grid->SetCellSize(grid->CellSize() * engine::Vector2{_scale, 1});
    grid->SetSpacing(grid->Spacing() * engine::Vector2{_scale, 1});
}

void SpecialOffer::Show(bool cond, OfferType type) {
    Object().SetActive(cond);
    if (!cond) return;
    Activation::SetActive(_bestCost.Get(), type == OfferType::BestCost);
    Activation::SetActive(_bestSeller.Get(), type == OfferType::BestSeller);
}

void UIElement::Set(const std::shared_ptr<engine::Sprite>& sprite, engine::Color color) const {
    if (!UseColor) return Sprite ? Sprite->SetSprite(sprite) : void();
    if (Sprite) Sprite->SetColor(color);
    if (Text) Text->SetColor(color);
}
void UIElementHighlight::SetHighlight() {
    for (const UIElement& element : Elements) element.SetHighlight();
}
void UIElementHighlight::SetDefault() {
    for (const UIElement& element : Elements) element.SetDefault();
}

engine::Image* InteractableSelecterInventory::Finger() const { return Get<engine::Image>(); }
void InteractableSelecterInventory::Awake() { Object().SetActive(false); }

const std::string& AutosizeLayoutTextRect::Text() const { return _text->GetText(); }
void AutosizeLayoutTextRect::SetText(const std::string& text) {
    const float wanted = _text->FontSize() * std::floor(std::sqrt(float(engine::Characters(text))));
    Object().GetOrAdd<engine::PreferredSize>().SetWidth(std::clamp(wanted, float(_minRectSize), float(_maxRectSize)));
    _text->SetText(text);
}

void PauseAim::ShowPause(float time) {
    Object().SetActive(true);
    _allTime = time;
    _startTime = GetWorld().GetClock().Game();
}
void PauseAim::HidePause() {
    _allTime = 0;
    Object().SetActive(false);
}
void PauseAim::Update() {
    if (_allTime == 0) return;
    const float share = float(GetWorld().GetClock().Game() - _startTime) / _allTime;
    if (share > 1)
        HidePause();
    else if (auto* image = Get<engine::Image>())
        image->SetFillAmount(share);
}

}  // namespace ui

COMPONENT(ui::SurfaceFlash)
COMPONENT(ui::ScaleGridTo4x3)
COMPONENT(ui::SpecialOffer)
COMPONENT(ui::UIElementHighlight)
COMPONENT(ui::InteractableSelecterInventory)
COMPONENT(ui::AutosizeLayoutTextRect)
COMPONENT(ui::PauseAim)
COMPONENT(ui::AimCursor)
COMPONENT(ui::TestGUI)
