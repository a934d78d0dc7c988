#include "game/markers/scene/SceneMarkerSystem.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/observables/Observable.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/markers/scene/DotMarker.h"
#include "game/markers/scene/HudCover.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/markers/scene/SceneMarkerInteractionHint.h"
#include "game/markers/scene/SpriteMarkerFabric.h"
#include "game/markers/scene/StoryMarkerView.h"
#include "game/markers/scene/WinkFabric.h"
#include "game/markers/scene/WinkMarkerComponent.h"
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/markers/stations/StationMarkerComponent.h"
#include "game/markers/stations/StationProgressManager.h"
#include "game/ui/windows/PauseSettings.h"

#include <algorithm>

namespace markers {

using engine::SceneObject, engine::Vector3;

namespace {

constexpr float OutOfSight = INFINITY;  // squared metres

void EndView(const engine::Component* view) {
    if (view) view->Object().Destroy();
}

// The squared distance from the eyes to the nearest side of the thing.
float SqrGap(const Winker& winks, const SceneObject& thing, Vector3 eyes) {
    const float gap = std::max(0.f, engine::Distance(thing.GetTransform().Position(), eyes) - winks.Radius());
    return gap * gap;
}

WinkMakerData GetWinkMakerData(const MarkerSettings& settings, bool stickOn, float height) {
    if (auto* component = settings.Root->Get<WinkMarkerComponent>()) {
        WinkMakerData data = component->GetMarkerData();
        if (data.AnchorHeight) data.LayerPoint = settings.LayerPoint;
        return data;
    }
    WinkMakerData data;
    data.Parent = &settings.Root->GetTransform();
    data.Pivot = settings.LayerPoint.value_or(data.Parent->Position());
    data.IsCastToGetPivot = !settings.LayerPoint;
    data.Layer = {"Island"};
    data.Height = height;
    data.IsStickOn = stickOn;
    data.OnMinHeightStick = settings.OnMinHeightStick;
    return data;
}

}  // namespace

SceneMarkerSystem::SceneMarkerSystem(SceneMarkerSystemNeeds needs)
    : SceneMarkerSystemNeeds(needs), _velocity(_observers.GetObserver<Vector3>("PlayerVelosity")) {
    _pauseSettings.Listen(this, [this](bool pause) {
        _isPause = pause;
        for (auto& [id, outline] : _winkMarkers) outline.Winks->SetOn(false);  // a cutscene may follow
    });
    const auto hide = [this] {
        _isReplaceNow = true;
        HideMarkers();
    };
    _replaceSignals.CraftBuilding.Listen(this, hide);
    _replaceSignals.InitReplace.Listen(this, hide);
    _replaceSignals.ResetReplace.Listen(this, [this] {
        ShowAgainMarkers();
        _isReplaceNow = false;
    });
    _buildingVisibleNow.Listen(this, [this](building::EBuildingType, SceneObject* building) {
        _isBuildingSeen = building;
        OnBuildingVisibleNow(building);
    });
    _closeDropContainer.Listen(this, [this](SceneObject* object, loot::Container& container) {
        const auto outline = object ? _winkMarkers.find(object->Id()) : _winkMarkers.end();
        if (outline != _winkMarkers.end()) outline->second.IsOn = !container.IsEmpty();
    });
}

// --- They come ---

MarkData* SceneMarkerSystem::AddStation(const MarkerSettings& settings, bool stickOn, float height) {
    if (auto* component = settings.Root ? settings.Root->Get<StationMarkerComponent>() : nullptr) component->Init();
    return Add(settings, stickOn, height, [&](const WinkMakerData& data, MarkData& marker) {
        _markerFabric.CreateStation(data, settings, marker);
    });
}
MarkData* SceneMarkerSystem::AddTurret(const MarkerSettings& settings, bool stickOn, float height) {
    if (auto* component = settings.Root ? settings.Root->Get<StationMarkerComponent>() : nullptr) component->Init();
    return Add(settings, stickOn, height, [&](const WinkMakerData& data, MarkData& marker) {
        _markerFabric.CreateTurret(data, settings, marker);
    });
}
MarkData* SceneMarkerSystem::Add(const MarkerSettings& settings, bool stickOn, float height) {
    return Add(settings, stickOn, height, [&](const WinkMakerData& data, MarkData& marker) {
        _markerFabric.Create(data, settings, marker);
        marker.IsShowWink = true;
    });
}
MarkData* SceneMarkerSystem::AddDot(const MarkerSettings& settings, bool stickOn, float height, bool withPure) {
    if (settings.Root && Find(*settings.Root)) Delete(*settings.Root);
    return Add(settings, stickOn, height, [&](const WinkMakerData& data, MarkData& marker) {
        _markerFabric.CreateDot(data, settings, marker, withPure);
    });
}

template <class Make>
MarkData* SceneMarkerSystem::Add(const MarkerSettings& settings, bool stickOn, float height, Make make) {
    if (!settings.Root || Find(*settings.Root)) return nullptr;
    MarkData& marker = _markers[settings.Root->Id()];
    marker.Root = settings.Root;
    make(GetWinkMakerData(settings, stickOn, height), marker);
    marker.Winker = _winkFabric.Create(*settings.Root, settings.Distance);
    marker.Winker->SetOn(false);
    if (marker.Icon) marker.Icon->AddListen(_hints.Add(*settings.Root, *marker.Icon));
    if (marker.DotListen) marker.DotListen->AddListen(_hints.Add(*settings.Root, *marker.DotListen));
    return &marker;
}

void SceneMarkerSystem::AddOnlyWink(const MarkerSettings& settings) {
    if (!settings.Root || _winkMarkers.contains(settings.Root->Id())) return;
    const auto winks = _winkFabric.Create(*settings.Root, settings.Distance);
    winks->SetOn(false);
    _winkMarkers[settings.Root->Id()] = {settings.Root, winks, settings.IsOn};
}

// --- They change, and go ---

MarkData* SceneMarkerSystem::Find(const SceneObject& root) {
    const auto found = _markers.find(root.Id());
    return found == _markers.end() ? nullptr : &found->second;
}
void SceneMarkerSystem::InitStation(SceneObject& root) {
    if (MarkData* marker = Find(root)) ShowData(*marker);
}
void SceneMarkerSystem::ShowData(MarkData& marker) {
    _stationProgress.SetDataToMarker(*marker.Root, dynamic_cast<AbstaractStationMarker*>(marker.Icon.Get()));
}

void SceneMarkerSystem::SetOnListen(SceneObject& root, engine::Callback<> onClick) {
    MarkData* marker = Find(root);
    if (!marker) return;
    if (marker->Dot) marker->Dot->ChangeOn(true);
    if (!marker->Icon) return;
    marker->Icon->ChangeOn(true);
    marker->Icon->Listen(std::move(onClick));
}
void SceneMarkerSystem::ChangeForDrop(SceneObject& root) {
    MarkData* marker = Find(root);
    if (!marker) return;
    EndView(marker->Icon.Get());
    marker->Icon = nullptr;
    if (marker->Dot) marker->Dot->SetDistance(WinkFabric::MAX, 0);
}

void SceneMarkerSystem::Delete(SceneObject& root) {
    _hints.Delete(root);
    MarkData* marker = Find(root);
    if (!marker) {
        _winkMarkers.erase(root.Id());
        return;
    }
    Remove(*marker);
    _stationProgress.Delete(root);
    _markers.erase(root.Id());
}
void SceneMarkerSystem::Remove(MarkData& marker) {
    for (const engine::Component* view : std::initializer_list<const engine::Component*>{
             marker.Dot.Get(), marker.Icon.Get(), marker.Story.Get(), marker.DotListen.Get()})
        EndView(view);
}

// --- Which are seen ---

void SceneMarkerSystem::LateTick() {
    SaveMotion();
    const Eyes eyes = CurrentEyes();
    if (_isPause || !eyes.Camera) return;
    ShowMarkers(eyes);
    ShowOutlines(eyes);
}

const engine::Camera* SceneMarkerSystem::CurrentCamera() {
    if (const engine::Camera* camera = engine::Camera::Main(_world)) return camera;
    if (!_flyCamera)
        if (auto* object = _world.FindTagged("FlyCamera")) _flyCamera = object->Get<engine::Camera>();
    return _flyCamera.Get();
}
SceneMarkerSystem::Eyes SceneMarkerSystem::CurrentEyes() {
    const engine::Camera* camera = CurrentCamera();
    if (!camera) return {};
    return {camera, camera->GetTransform().Position(), camera->GetTransform().Forward()};
}

// Adds up how he walks without a stop: after some steps his markers are only dots (ShowMarkers).
void SceneMarkerSystem::SaveMotion() {
    constexpr float slow = 1;
    const Vector3 velocity = _isPause ? Vector3() : _velocity->Value();
    const float sqrSpeed = velocity.x * velocity.x + velocity.z * velocity.z;
    _motion = sqrSpeed < slow ? 0 : _motion + sqrSpeed * _clock.Delta();
}
bool SceneMarkerSystem::IsWalking() {
    constexpr float much = 2, seconds = 0.3f;
    if (_motion > much)
        _delay = seconds;
    else if (_motion < 0.01f && _delay > 0)
        _delay -= _clock.Delta();
    return _motion > much;
}

void SceneMarkerSystem::ShowMarkers(const Eyes& eyes) {
    if (!std::exchange(_isBuildingSeen, false)) OnBuildingVisibleNow(nullptr);
    const bool isWalking = IsWalking();
    for (auto next = _markers.begin(); next != _markers.end();) {
        const auto entry = next++;
        MarkData& marker = entry->second;
        if (marker.Root && marker.DotListen) ShowAim(marker, eyes);
        if (_isReplaceNow && !marker.Story) continue;
        if (!marker.Root) {
            Remove(marker);
            _markers.erase(entry);
        } else if (marker.Root == _hints.Selected()) {
            ShowData(marker);
            ShowIcon(marker, eyes);
        } else if (isWalking && !marker.IsIgnoreMotion) {
            if (marker.Icon) marker.Icon->UnShow();
            marker.Winker->SetOn(false);
            ShowDot(marker, eyes);
        } else if (_delay > 0 && !marker.IsIgnoreMotion) {
            ShowDot(marker, eyes);
        } else if (Show(marker, eyes)) {
            ShowData(marker);
        }
    }
}
void SceneMarkerSystem::ShowOutlines(const Eyes& eyes) {
    for (auto next = _winkMarkers.begin(); next != _winkMarkers.end();) {
        const auto entry = next++;
        const Outline& outline = entry->second;
        if (!outline.Root)
            _winkMarkers.erase(entry);
        else
            outline.Winks->Show(outline.IsOn ? SqrGap(*outline.Winks, *outline.Root, eyes.At) : OutOfSight);
    }
}

bool SceneMarkerSystem::Show(MarkData& marker, const Eyes& eyes) {
    const Vector3 pivot = marker.Icon ? marker.Icon->GetPivotPosition() : marker.Root->GetTransform().Position();
    const Vector3 direction = pivot - eyes.At;
    const float sqrDistance = SqrDistance(pivot, eyes);
    bool shown = false;
    if (marker.Icon) {
        marker.Icon->Enlarge(1);
        const engine::Vector2 picture = eyes.Camera->PictureSize();
        const Vector3 pixel = eyes.Camera->ToScreen(pivot);
        shown = marker.Icon->PostLookAt(direction, sqrDistance, {pixel.x / picture.x, pixel.y / picture.y, pixel.z});
    }
    if (marker.Dot) shown ? marker.Dot->UnShow() : marker.Dot->LookAt(eyes.Forward, sqrDistance);
    marker.Winker->Show(marker.IsShowWink ? SqrGap(*marker.Winker, *marker.Root, eyes.At) : OutOfSight);
    return shown;
}
// A marker that a guide points at is seen from anywhere, as if it stood near and in the middle of the screen.
void SceneMarkerSystem::ShowIcon(MarkData& marker, const Eyes& eyes) {
    if (marker.Icon) {
        constexpr float near = 4;  // metres
        const Vector3 direction = marker.Icon->GetPivotPosition() - eyes.At;
        marker.Icon->Enlarge(std::max(1.f, direction.Length() / near));
        marker.Icon->PostLookAt(direction, 1, {0.5f, 0.5f, 0.5f});
    }
    if (marker.Dot) marker.Dot->UnShow();
    marker.Winker->Show(SqrGap(*marker.Winker, *marker.Root, eyes.At));
}
void SceneMarkerSystem::ShowDot(MarkData& marker, const Eyes& eyes) {
    if (marker.Dot) marker.Dot->LookAt(eyes.Forward, SqrDistance(marker.Root->GetTransform().Position(), eyes));
}
// Tells the way also while he builds. Beyond the screen's edge it is hidden: its distance would reach into the picture,
// beside the pointer's.
void SceneMarkerSystem::ShowAim(MarkData& marker, const Eyes& eyes) {
    const Vector3 aim = marker.Root->GetTransform().Position();
    marker.DotListen->LookAt(eyes.Forward, _hud.Hides(aim, *eyes.Camera) ? OutOfSight : (aim - eyes.At).SqrLength());
}
float SceneMarkerSystem::SqrDistance(Vector3 sign, const Eyes& eyes) const {
    return _hud.Covers(eyes.Camera->ToScreen(sign).xy()) ? OutOfSight : (sign - eyes.At).SqrLength();
}

// --- While a piece is placed, its place is to be seen ---

void SceneMarkerSystem::HideMarkers() {
    ShowAgainMarkers();
    for (auto& [id, marker] : _markers) {
        if (!marker.Icon) continue;
        _lastSaveIconState.push_back({marker.Icon, marker.Icon->Object().Active()});
        marker.Icon->ChangeOn(false);
    }
}
void SceneMarkerSystem::ShowAgainMarkers() {
    for (const IconState& each : std::exchange(_lastSaveIconState, {}))
        if (each.Icon) each.Icon->ChangeOn(each.IsOn);
}

// Of the buildings only that under the crosshair is outlined.
void SceneMarkerSystem::OnBuildingVisibleNow(SceneObject* building) {
    if (_lastBuildingMarker) _lastBuildingMarker->IsShowWink = false;
    _lastBuildingMarker = building ? Find(*building) : nullptr;
    if (_lastBuildingMarker) _lastBuildingMarker->IsShowWink = true;
}

}  // namespace markers

SERVICE(markers::SceneMarkerSystem)
