#include "game/items/bubbles/ItemFindDescription.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowLayers.h"

#include <algorithm>
#include <cmath>

namespace items {

using engine::Vector2;

namespace {

constexpr double LifeTime = 5;
constexpr float Gap = 30, Overlap = 50, Corner = 30;

// Keeps one coordinate on the screen, and the bubble on the inner side of the element's middle.
float Correct(float place, float element, float half, float screen) {
    place = place > 0 ? std::min(place, screen - half) : std::max(place, half - screen);
    return element > 0 ? std::min(place, element - half) : std::max(place, element + half);
}

}  // namespace

Vector2 BesideOf(Vector2 element, Vector2 elementHalf, Vector2 bubbleHalf, Vector2 screenHalf) {
    const Vector2 way = -element, reach = bubbleHalf + elementHalf + Vector2{Gap, Gap};
    const Vector2 least = elementHalf + Vector2{Overlap, Overlap};
    const auto slide = [](float share, float reach, float least) {
        const float most = std::max(reach - least, 0.f);
        return std::clamp(share * reach, -most, most);
    };
    Vector2 place = element;
    if (std::abs(way.y) * bubbleHalf.x < std::abs(way.x) * bubbleHalf.y) {  // beside it
        place.x += std::copysign(reach.x, way.x);
        place.y += slide(way.y / std::abs(way.x) * bubbleHalf.x / bubbleHalf.y, reach.y, least.y);
    } else {  // above or below
        place.y += std::copysign(reach.y, way.y);
        if (way.y != 0) place.x += slide(way.x / std::abs(way.y) * bubbleHalf.y / bubbleHalf.x, reach.x, least.x);
    }
    return {Correct(place.x, element.x, bubbleHalf.x, screenHalf.x),
            Correct(place.y, element.y, bubbleHalf.y, screenHalf.y)};
}

void ItemFindDescription::Init(const std::string& title, const std::string& text, const std::string& icon,
                               engine::Callback<> onMake) {
    _title->SetText(title);
    _text->SetText(text);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _make->Object().SetActive(bool(onMake));
    _make->Listen({this, [this, onMake] { Hide(), onMake(); }});
    _ok->Listen({this, &ItemFindDescription::Hide});
    _canvasGroup->SetAlpha(0);
    Object().SetActive(true);
    GetTransform().SetLastSibling();
    _activeTime = GetWorld().GetClock().Real();
}
void ItemFindDescription::Draw(const engine::Rectangle& element) {
    _element = &element;
    auto& layer = *Object().GetAbove<ui::UIHudInterface>();
    const float scale = layer.Scale();
    const engine::Vector3 middle = layer.Position();
    const Vector2 at = (element.Center() - middle).xy() / scale, half = Object().GetRectangle()->Size() / 2;
    const Vector2 place = BesideOf(at, element.Size() / 2, half, Vector2{layer.Width(), layer.Height()} / 2);
    GetTransform().SetPosition(middle + engine::Vector3{place.x * scale, place.y * scale, 0});
    TurnArrow(at - place, half);
    _canvasGroup->SetAlpha(1);
}
void ItemFindDescription::TurnArrow(Vector2 target, Vector2 half) {
    const bool aside = std::abs(target.y) * half.x < std::abs(target.x) * half.y;
    const Vector2 at =
        aside ? Vector2{std::copysign(half.x, target.x), std::clamp(target.y, Corner - half.y, half.y - Corner)}
              : Vector2{std::clamp(target.x, Corner - half.x, half.x - Corner), std::copysign(half.y, target.y)};
    _arrow->SetAnchoredPosition(at);
    _arrow->SetLocalEulerAngles({0, 0, aside ? (target.x > 0 ? -90.f : 90.f) : (target.y > 0 ? 0.f : 180.f)});
}
void ItemFindDescription::Hide() {
    _element = {};
    Object().SetActive(false);
}
void ItemFindDescription::Update() {
    if (GetWorld().GetClock().Real() > _activeTime + LifeTime) Hide();
}

}  // namespace items

COMPONENT(items::ItemFindDescription)
