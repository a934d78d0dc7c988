#include "game/markers/edges/HudMarkerManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/save/SaveFlags.h"
#include "game/creatures/sharks/SharkAttacked.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/markers/edges/Marker.h"
#include "game/markers/edges/UIMarkerPanel.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/player/hud/UiPointer.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace markers {

using engine::Vector2, engine::Vector3;

UIMarkerPanel& UIHudMarkerView::Make() {
    return engine::Instantiate(*GetWorld().GetContainer(), *_marker, {.Parent = &Object()});
}

HudMarkerManager::HudMarkerManager(UIHudMarkerView* view, HudMarkerManagerNeeds needs)
    : Extends(view), HudMarkerManagerNeeds(needs) {
    _listenMarker.Listen(this, &HudMarkerManager::Create);
    _unlistenMarker.Listen(this, [this](Marker& marker) { Remove(&marker); });
    _pause.Listen(this, [this](bool on) { _isPause = on; });
    _sharkAttacked.Listen(this, [this](bool on) { _isAttack = on; });
}

void HudMarkerManager::Create(Marker& marker) {
    Remove(nullptr);
    if (!_view || app::SaveFlags::SandboxEnabled ||
        std::ranges::any_of(_markers, [&](const Entry& each) { return each.Marked->Uid == marker.Uid; }))
        return;
    UIMarkerPanel& panel = _view->Make();
    panel.Set(marker);
    panel.Object().SetActive(false);
    _markers.push_back({&marker, &panel});
}
void HudMarkerManager::Remove(const Marker* marker) {
    std::erase_if(_markers, [&](const Entry& each) {
        const bool goes = !each.Marked || !each.Panel || each.Marked.Get() == marker;
        if (goes && each.Panel) each.Panel->Object().Destroy();
        return goes;
    });
}

void HudMarkerManager::LateTick() {
    if (_markers.empty() || !_view || !_view->Running()) return;
    Remove(nullptr);
    const engine::Camera* eyes = engine::Camera::Main(_view->GetWorld());
    for (const auto& [marker, panel] : _markers) {
        const bool isAtWork = ShowTimer(*marker, *panel);
        const bool isSeen =
            !_isPause && !_isAttack && eyes &&
            IsSeenFrom(*marker, engine::Distance(eyes->GetTransform().Position(), marker->Position), isAtWork);
        if (isSeen)
            Draw(*marker, *panel);
        else
            panel->Object().SetActive(false);
    }
}

bool HudMarkerManager::IsSeenFrom(const Marker& marker, float distance, bool isAtWork) {
    if (marker.Hide || marker.MarkerType == Marker::Type::Island) return false;
    if (marker.MarkerType == Marker::Type::Bubble && engine::Contains(marker.Uid, "LotteryBox"))
        return distance <= marker.DrawDistance || isAtWork;
    if (!marker.Less) return distance >= marker.DrawDistance;
    return (marker.MinDrawDistance <= distance && distance <= marker.DrawDistance) || isAtWork;
}

void HudMarkerManager::Draw(const Marker& marker, UIMarkerPanel& panel) const {
    Vector3 pixel = _pointer.WorldToScreenPoint(marker.Position);
    const bool isAhead = pixel.z > 0;
    panel.Object().SetActive(isAhead || marker.IsAlwaysVisible);
    if (!isAhead) {
        // A point behind him comes out mirrored, and is pushed to the edge: to the lower one, if exactly behind.
        const Vector3 middle = _pointer.UiPosition();
        const float half =
            panel.GetRectangle()->Height() / 2 * _view->GetWorld().Get<engine::Interface>().ScaleFactor();
        const Vector3 min{half, half, 0}, max = middle * 2 - min;
        Vector2 way = middle.xy() - pixel.xy();
        if (way.SqrLength() < 1) way = {0, -1};
        way = way * std::max(1.f, (max - middle).Length() / way.Length());
        pixel = player::UiPointer::ClampVector(middle + Vector3{way.x, way.y, 0}, min, max);
    }
    panel.GetTransform().SetPosition(_view->GetWorld().Get<engine::Interface>().FromScreen(pixel.xy()));
    panel.GetTransform().SetLocalScale(Vector3::One() * (isAhead ? marker.Scale : 1));
}

bool HudMarkerManager::ShowTimer(const Marker& marker, UIMarkerPanel& panel) const {
    const auto* station = dynamic_cast<const hud::StationMarker*>(&marker);
    if (!station || !station->Instance) return false;
    const app::LongEntry* recipe = station->Instance->Entry("Recipie");
    if (!recipe) return false;
    const auto nth = [&](std::string_view key) -> const app::LongEntry* {
        std::int64_t left = recipe->Value;
        for (const app::LongEntry* entry : station->Instance->Data)
            if (engine::Contains(entry->Key, key) && left-- == 0) return entry;
        return nullptr;
    };
    const app::LongEntry *duration = nth("Duration"), *start = nth("Timestamp");
    const bool isAtWork = duration && start;
    const std::int64_t past = isAtWork ? _time.GetTicks() - start->Value : 0;
    const float share = !isAtWork ? 0
                        : duration->Value <= 0
                            ? 1
                            : engine::Clamp01(static_cast<float>(past) / static_cast<float>(duration->Value));
    if (station->Component) station->Component->Change(share * 100);
    panel.SetTimer(isAtWork && share < 1 ? framework::TimeUtil::GetHMSOfTicks(duration->Value - past) : "", share,
                   marker.MarkerType == Marker::Type::BubbleGrower);
    return isAtWork;
}

}  // namespace markers

COMPONENT(markers::UIHudMarkerView)
SERVICE(markers::HudMarkerManager)
