/*
 * Lays out a bubble, places it beside an element and hides it after a while. Fill makes it active
 * but transparent, Draw positions it and makes it visible, and Update counts the time from the
 * last AddLifeTime. Draw also remembers the element, so that Hide can tell it that its bubble is
 * gone.
 */
#include "game/items/bubbles/BaseDescription.h"

#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/items/bubbles/BaseObjectDescription.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowLayers.h"

#include <algorithm>
#include <cmath>

namespace items {

using engine::Vector2;

void BaseDescription::Fill(const std::string& title, const std::string& text, const std::string& icon) {
    _title->SetText(title);
    _text->SetText(text);
    if (_icon) ui::UISupport::SetSprite(_icon.Get(), icon);
    if (_ok) _ok->Listen({this, &BaseDescription::Hide});
    // Transparent but active, so that the layout can work out the size Draw reads.
    _canvasGroup->SetAlpha(0);
    Object().SetActive(true);
    GetTransform().SetLastSibling();
    AddLifeTime();
}
void BaseDescription::Offer(const engine::Ref<ui::UISimpleButton>& button, engine::Callback<> action) {
    button->Object().SetActive(bool(action));
    // Hides first, so that an action which opens this bubble again isn't undone by the hiding.
    button->Listen({this, [this, action = std::move(action)] { Hide(), action(); }});
}
void BaseDescription::AddLifeTime() { _activeTime = GetWorld().GetClock().Real(); }

void BaseDescription::Draw(BaseObjectDescription& object) {
    _object = &object;
    const engine::Rectangle& element = *object.Object().GetRectangle();
    auto& layer = *Object().GetAbove<ui::UIHudInterface>();
    const float scale = layer.Scale();
    const engine::Vector3 middle = layer.Position();
    // Both points are brought into the layer's units, measured from its middle; SetPosition below
    // turns the result back by the same scale.
    const Vector2 at = (element.Center() - middle).xy() / scale, half = Object().GetRectangle()->Size() / 2;
    const Vector2 place =
        BesideOf(at, element.Size() / 2, half, Vector2{layer.Width(), layer.Height()} / 2, object.Side());
    GetTransform().SetPosition(middle + engine::Vector3{place.x * scale, place.y * scale, 0});
    if (_arrow) TurnArrow(at - place, half);
    _canvasGroup->SetAlpha(1);
}
void BaseDescription::TurnArrow(Vector2 target, Vector2 half) {
    // The arrow keeps this far from the corners. Both half sizes must be at least this large, or
    // the bounds given to clamp would be reversed.
    constexpr float corner = 30;
    // Compares the target's slope with that of the bubble's diagonal, multiplied out to avoid a
    // division. For a half size of 200 by 100 and a target at 300, 50, 10000 < 30000 puts the
    // arrow on the side edge at 200, 50, turned by -90.
    const bool aside = std::abs(target.y) * half.x < std::abs(target.x) * half.y;
    const Vector2 at =
        aside ? Vector2{std::copysign(half.x, target.x), std::clamp(target.y, corner - half.y, half.y - corner)}
              : Vector2{std::clamp(target.x, corner - half.x, half.x - corner), std::copysign(half.y, target.y)};
    _arrow->SetAnchoredPosition(at);
    _arrow->SetLocalEulerAngles({0, 0, aside ? (target.x > 0 ? -90.f : 90.f) : (target.y > 0 ? 0.f : 180.f)});
}
void BaseDescription::Hide() {
    // OnHide only clears the element's flag and fires no signal, so hiding doesn't call itself in
    // a circle.
    if (_object) _object->OnHide();
    _object = {};
    Object().SetActive(false);
}
void BaseDescription::Update() {
    constexpr double lifeTime = 5;
    if (GetWorld().GetClock().Real() > _activeTime + lifeTime) Hide();
}

}  // namespace items
