#include "game/chains/highlight/InteractableSelecter.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

namespace chains {
namespace {

// The canvas with a drawing order of its own on which the element lies.
const engine::Canvas* SurfaceOf(const engine::SceneObject& element) {
    const auto* canvas = element.GetAbove<engine::Canvas>();
    while (canvas && !canvas->HasOwnOrder())
        canvas = canvas->GetTransform().Parent()->Object().GetAbove<engine::Canvas>();
    return canvas;
}

}  // namespace

// --- Words ---

void InteractableText::Show(const std::string& text, bool above) {
    Object().SetActive(!text.empty());
    _text->SetText(text);
    _isAbove = above;
}

void InteractableText::Place(const engine::Rectangle& element) {
    constexpr float widest = 420, room = 22, gap = 34;
    if (!Object().Active()) return;
    const engine::Canvas* canvas = Object().GetAbove<engine::Canvas>();
    if (!canvas) return;
    const engine::Vector2 screen = canvas->Place().Size();
    auto& words = static_cast<engine::Rectangle&>(_text->GetTransform());
    words.SetWidth(std::min(_text->PreferredWidth(), widest));
    const engine::Vector2 size{words.Width() + 2 * room, _text->PreferredHeight() + 2 * room};
    _back->SetSize(size);

    const engine::Vector3 middle = element.Center();
    const float away = element.Height() / 2 + gap + size.y / 2, edge = screen.y / 2 - size.y / 2;
    const bool isAbove = _isAbove ? middle.y + away < edge : middle.y - away < -edge;
    const float reach = std::max(size.x / 2 - 30, 0.f), side = screen.x / 2 - size.x / 2 - 8;
    const float x = std::clamp(std::clamp(middle.x * 0.8f, middle.x - reach, middle.x + reach), -side, side);
    const float y = std::clamp(middle.y + (isAbove ? away : -away), -edge, edge);
    _back->SetPosition({x, y, middle.z});
    _line->SetSize({4, gap});
    _line->SetPosition({middle.x, middle.y + (element.Height() + gap) / 2 * (isAbove ? 1.f : -1.f), middle.z});
}

// --- The shadow ---

void InteractableShadow::Show(ui::InteractableViewType shape, bool blocksElement) {
    _hole->SetActive(shape == ui::InteractableViewType::Circle);
    _center->SetCatchesTouches(blocksElement);
}
void InteractableShadow::Listen(engine::Callback<> tapped) {
    for (const auto& each : _parts) each->Listen(tapped);
}

// --- All of it ---

void InteractableSelecter::Select(const engine::Trackable& owner, SelecterTarget target) {
    Drop();
    _owner = &owner;
    _target = std::move(target);
    ui::InteractableComponent& element = *_target.Element;
    const ui::InteractableViewType shape = element.Type();
    _squareObject->SetActive(shape == ui::InteractableViewType::Square);
    _circleObject->SetActive(shape == ui::InteractableViewType::Circle);
    _roundSquareObject->SetActive(shape == ui::InteractableViewType::RoundSquare);

    element.Listen({this, [this](const std::string&, const std::string& uid) {
                        const auto press = _target.OnPress;  // it may end this
                        press(uid);
                    }});
    _shadow->Object().SetActive(_target.WithShadow);
    _shadow->Show(shape, _target.BlockClick);
    _shadow->Listen({this, [this] {
                         const auto press = _target.OnShadowPress;
                         if (_target.Element) press(_target.Element->ComponentUid());
                     }});
    _textPush->Show(_target.Text, element.IsTextUp());
    _settling = 0.5f;
    AnchorToObject();
    Follow();
}
void InteractableSelecter::Deselect(const engine::Trackable& owner) {
    if (_owner == &owner) Drop();
}
void InteractableSelecter::Drop() {
    if (_target.Element) _target.Element->Unlisten();
    _target = {};
    _owner = nullptr;
    _body->SetActive(false);
}
bool InteractableSelecter::IsShown() const { return _body->ActiveInScene(); }

// Lays the finger over all that is on the element's own surface, and under whatever covers that.
void InteractableSelecter::AnchorToObject() {
    if (!_target.Element) return;
    auto* canvas = _target.Element->Object().GetAbove<engine::Canvas>();
    if (canvas && GetTransform().Parent() != &canvas->GetTransform()) GetTransform().SetParent(&canvas->GetTransform());
    GetTransform().SetLastSibling();
    if (const engine::Canvas* surface = SurfaceOf(_target.Element->Object()))
        _hands->SetDrawingOrder(surface->DrawingOrder() + 1);
}

void InteractableSelecter::LateUpdate() {
    if (!_owner) return;
    if (_settling > 0) AnchorToObject(), _settling -= GetWorld().GetClock().RealDelta();
    Follow();
}
void InteractableSelecter::Follow() {
    const ui::InteractableComponent* element = _target.Element.Get();
    const engine::Rectangle* place = element ? element->GetRectangle() : nullptr;
    const bool isThere = place && element->Object().ActiveInScene();
    if (isThere != _body->Active()) _body->SetActive(isThere), _settling = 0.5f;
    if (!isThere) return;
    auto& own = static_cast<engine::Rectangle&>(GetTransform());
    const auto corners = place->Corners();
    const engine::Vector2 size{(corners[3] - corners[0]).Length(), (corners[1] - corners[0]).Length()};
    auto& around = static_cast<engine::Rectangle&>(_animator->GetTransform());
    if (own.Size() != size) own.SetSize(size), around.SetSize(size);
    if (own.Position() != place->Center()) own.SetPosition(place->Center());
    _textPush->Place(own);
    HandAnimationStart();
}

// The hand comes from the middle of the screen, or of the parent, unless the element wants it otherwise,
// or words stand there.
void InteractableSelecter::HandAnimationStart() {
    using enum ui::InteractableHandForcedDirection;
    const ui::InteractableHandForcedDirection forced = _target.Element->ForcedDirection();
    engine::Vector3 from = GetTransform().Position() * -1;
    if (const auto* parent = _target.Element->GetRectangle()->ParentRectangle(); parent && forced == FromParentCenter)
        from = parent->Center() - GetTransform().Position();
    const bool isUpright =
        _target.Text.empty() && std::abs(from.y) > 1.6f * std::abs(from.x);  // else words stand there
    engine::Vector2 way =
        isUpright ? engine::Vector2{0, from.y > 0 ? 1.f : -1.f} : engine::Vector2{from.x > 0 ? 1.f : -1.f, 0};
    if (forced == Left) way = {-1, 0};
    if (forced == Right) way = {1, 0};
    if (forced == Up) way = {0, 1};
    if (forced == Down) way = {0, -1};
    if (forced == WithoutHand) way = {};
    if ((forced == None || forced == FromParentCenter) && HiddenWords(way) > 0) {
        const engine::Vector2 sides[]{way, {0, -1}, {0, 1}, {-1, 0}, {1, 0}};
        way = *std::ranges::min_element(sides, {}, [this](engine::Vector2 side) { return HiddenWords(side); });
    }
    _animator->Set("X", way.x);
    _animator->Set("Y", way.y);
    _animator->Set("Left", way.x < 0);
}

// How much text a hand that comes from there would cover. One that leaves the screen is the worst.
float InteractableSelecter::HiddenWords(engine::Vector2 way) const {
    const char* side = way.x < 0 ? "Left" : way.x > 0 ? "Right" : way.y > 0 ? "Up" : "Down";
    const engine::Rectangle& hand = *_animator->Object().Child(side)->GetRectangle();
    const engine::Vector2 middle = hand.Center().xy(), reach = hand.Size() / 3;  // without its free corners
    auto& screen = GetWorld().Get<engine::Interface>();
    const engine::Vector2 edge = screen.Size() / 2 - reach;
    if (std::abs(middle.x) > edge.x || std::abs(middle.y) > edge.y) return std::numeric_limits<float>::max();
    float hidden = 0;
    if (const engine::Canvas* surface = SurfaceOf(_target.Element->Object()))
        for (const engine::Drawn& each : screen.DrawnOn(*surface)) {
            const engine::Vector2 away = each.On.Center() - middle, room = each.On.Size() / 2 + reach;
            const float wide = std::min(room.x - std::abs(away.x), 2 * reach.x),
                        high = std::min(room.y - std::abs(away.y), 2 * reach.y);
            if (wide > 0 && high > 0 && dynamic_cast<const engine::Text*>(each.What)) hidden += wide * high;
        }
    return hidden;
}

}  // namespace chains

COMPONENT(chains::InteractableText)
COMPONENT(chains::InteractableShadow)
COMPONENT(chains::InteractableSelecter)
