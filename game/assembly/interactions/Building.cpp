#include "game/assembly/interactions/Building.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/interaction/BuildingInteractionSettings.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/markers/scene/MarkerHintComponent.h"
#include "game/markers/scene/MarkerSignals.h"

namespace actions {

std::string Building::GetUid() const { return _current ? "Building_" + _current->Building() : "Building"; }

bool Building::Show(engine::SceneObject* piece) {
    if (piece)
        _buildingVisibleNow.Fire(_current->Type(), piece);
    else if (_isVisible)
        _buildingVisibleNow.Fire(building::EBuildingType::None, nullptr);
    return _isVisible = piece;
}

engine::SceneObject* Building::Look() {
    constexpr float sight = 50;
    static const engine::Layers buildings{"BuildingInteraction"};
    if (app::SaveFlags::SandboxEnabled) return nullptr;
    const engine::Hit hit = _caster.CastHit(sight, buildings);
    if (!hit || _before.LooksAtOther(*hit.Object(), hit.Distance)) return nullptr;
    return Take(*hit.Object(), hit.Distance);
}
// The component may lie above what was seen.
engine::SceneObject* Building::Take(engine::SceneObject& object, float distance) {
    auto* found = object.GetAbove<building::IUiBuildingComponent>();
    const auto* settings = found ? _settings.TryGet(found->Type()) : nullptr;
    if (!settings || distance > settings->Distance) return nullptr;
    const bool isOther = _current != found;
    _current = found, _currentHit = &object;
    _icon = settings->Icon;
    _actionText = settings->ActionTextForAim.empty() ? found->Building() + ".Name" : settings->ActionTextForAim;
    if (isOther) _specialRefresh.Fire();
    return object.Get<building::IUiBuildingComponent>() ? &object : object.Parent();
}

bool Building::Act(items::Cell*) {
    if (!_current) return false;
    if (_currentHit)
        if (auto* marker = _currentHit->GetBelow<markers::MarkerHintComponent>()) _fingerClicked.Fire(marker->Uid);
    _interactWithBuilding.Fire(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::Building)
