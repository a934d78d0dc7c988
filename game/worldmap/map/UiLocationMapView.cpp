#include "game/worldmap/map/UiLocationMapView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/render/Texture.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/time/Tween.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/RedMarkerView.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>
#include <utility>

namespace worldmap {
namespace {

// The nearest point on the edge of a rectangle whose shorter sides are round, around the middle.
engine::Vector2 OnCapsule(engine::Vector2 size, engine::Vector2 point) {
    const float radius = std::min(size.x, size.y) / 2;
    const engine::Vector2 straight{size.x / 2 - radius, size.y / 2 - radius};
    const engine::Vector2 spine{std::clamp(point.x, -straight.x, straight.x),
                                std::clamp(point.y, -straight.y, straight.y)};
    return spine + (point - spine).Normalized() * radius;
}

}  // namespace

void UiLocationMapView::Listen(const Actions& actions) {
    const auto set = [](ui::UISimpleButton& button, const engine::Callback<>& call) {
        button.Object().SetActive(bool(call));
        button.Listen(call);
    };
    set(*_close, actions.OnClose);
    set(*_mail, actions.OnMail);
    set(*_shop, actions.OnShop);
    _legendButton->Listen({this, &UiLocationMapView::ToggleLegend});
    _scroll->Scrolled.Listen(this, [this](engine::Vector2) { UpdateFrameIndicators(); });
    ListenClose(actions.OnClose);
}
void UiLocationMapView::Unlisten() {
    for (const auto& button : {_close, _mail, _shop, _legendButton}) button->Unlisten();
    _scroll->Scrolled.Unlisten(this);
}

// --- The picture ---

void UiLocationMapView::SetMap(std::shared_ptr<engine::Texture> texture) {
    _background->SetTexture(texture);
    if (!texture) return;
    const auto width = static_cast<float>(texture->Width()), height = static_cast<float>(texture->Height());
    const auto& screen = GetWorld().Get<engine::Interface>();
    constexpr float overlap = 4;
    const float shown = std::max(screen.Size().x + overlap, width / screen.ScaleFactor());
    _background->Object().GetRectangle()->SetSize({shown, shown * height / width});
}
engine::Vector2 UiLocationMapView::MapSize() const { return _background->Object().GetRectangle()->Size(); }
void UiLocationMapView::SetLocation(const std::string& nameKey) { _locationName->Set(nameKey, "Name"); }
void UiLocationMapView::SetMail(int unread) { _mailCount->Set(unread); }

// --- What lies on it ---

engine::Image& UiLocationMapView::Add(Layer layer, const Icon& icon) {
    engine::Image& marker = engine::Instantiate(*_markerPrefab, {.Parent = _layers.at(std::size_t(layer)).Get()});
    ui::UISupport::SetSprite(&marker, icon.Sprite);
    marker.SetNativeSize();
    marker.Object().GetRectangle()->SetAnchoredPosition(icon.Position);
    marker.GetTransform().SetLocalEulerAngles({0, 0, -icon.Heading});
    return marker;
}
void UiLocationMapView::AddMarkers(Layer layer, std::vector<Icon> icons) {
    std::ranges::stable_sort(icons, std::greater(), [](const Icon& each) { return each.Position.y; });
    for (const Icon& each : icons) Add(layer, each);
}
void UiLocationMapView::AddPersistentMarker(Layer layer, const Icon& icon) {
    engine::Rectangle& indicator = engine::Instantiate(*_frameIndicatorPrefab, {.Parent = &_frame->Object()});
    ui::UISupport::SetSprite(indicator.Object().Child("Icon")->Get<engine::Image>(), icon.Sprite);
    _persistent.push_back({&Add(layer, icon), &indicator});
}
void UiLocationMapView::ShowLayer(Layer layer, bool on) { _layers.at(std::size_t(layer))->SetActive(on); }
void UiLocationMapView::SetMapCenter(engine::Vector2 position) {
    const engine::Vector2 hidden = MapSize() - _scroll->Object().GetRectangle()->Size();
    const engine::Vector2 most{std::max(hidden.x, 0.f) / 2, std::max(hidden.y, 0.f) / 2};
    _background->Object().GetRectangle()->SetAnchoredPosition(
        {std::clamp(-position.x, -most.x, most.x), std::clamp(-position.y, -most.y, most.y)});
    UpdateFrameIndicators();
}

void UiLocationMapView::UpdateFrameIndicators() {
    const engine::Rectangle& screen = *_scroll->Object().GetRectangle();
    const engine::Vector2 half = screen.Size() / 2;
    for (const Persistent& each : _persistent) {
        const engine::Transform& marker = each.Marker->GetTransform();
        const engine::Vector2 seen = screen.PointFrom(marker, {}), place = _frame->PointFrom(marker, {});
        const bool isUnderTitle = place.y > _frame->Size().y / 2;
        const bool isSeen = std::abs(seen.x) < half.x && std::abs(seen.y) < half.y && !isUnderTitle;
        each.Indicator->Object().SetActive(!isSeen);
        if (isSeen) continue;
        const engine::Vector2 at = OnCapsule(_frame->Size(), place), way = place - at;
        const engine::Quaternion turn = engine::Quaternion::Euler(0, 0, -std::atan2(way.x, way.y) / engine::ToRadians);
        each.Indicator->SetAnchoredPosition(at);
        each.Indicator->SetLocalRotation(turn);
        each.Indicator->Object().Child("Icon")->GetTransform().SetLocalRotation(turn.Inverse());
    }
}

void UiLocationMapView::Clear() {
    for (const auto& layer : _layers)
        for (engine::SceneObject* each : layer->Children()) each->Destroy();
    for (const Persistent& each : std::exchange(_persistent, {})) each.Indicator->Object().Destroy();
    _legendOpened = false;
    GetWorld().Get<engine::Tweens>().Kill(_legend.Get());
    GetWorld().Get<engine::Tweens>().Kill(_legendIcon.Get());
    _legend->SetAnchoredPosition(_legendClosed);
    _legendIcon->SetLocalRotation({});
}

// --- What the icons mean ---

void UiLocationMapView::ToggleLegend() {
    _legendOpened = !_legendOpened;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.TurnLocal(*_legendIcon, engine::Quaternion::Euler(0, 0, _legendOpened ? 180.f : 0.f), 0.4f);
    tweens.MoveAnchored(*_legend, _legendOpened ? _legendOpen : _legendClosed, 0.6f)
        .SetEase(engine::Ease::OutBack, 1.1f);
}

}  // namespace worldmap

COMPONENT(worldmap::UiLocationMapView)
