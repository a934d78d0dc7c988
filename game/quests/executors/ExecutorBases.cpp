#include "game/quests/executors/ExecutorBases.h"

#include "engine/scene/SceneObject.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/scenery/FinderInteractionObjects.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace quests {

void AExeWithObjectEnable::StartQuest(const FullInfoQuest&) { _finder.SetMarkerWait(_objectForFind); }
void AExeWithObjectEnable::EndQuest() { _finder.RemoveMarkerWait(_objectForFind); }

AExeInPlace::AExeInPlace(AExeInPlaceNeeds needs, std::string quest, const std::string& location)
    : _quest(std::move(quest)) {
    const auto arrive = [this, location](const std::string& uid, engine::SceneObject& root) {
        _place = uid == location ? &root : nullptr;
        if (_place && _running) Arrive(root);
    };
    needs._created.Listen(this, arrive);
    needs._downToSurface.Listen(this, arrive);
}
engine::SceneObject* AExeInPlace::Place() const { return _place && _place->ActiveInScene() ? _place.Get() : nullptr; }
void AExeInPlace::StartQuest(const FullInfoQuest& quest) {
    _running = quest;
    if (engine::SceneObject* place = Place()) Arrive(*place);
}

void APointerExe::StartStep(const FullInfoQuest&) { LeadTo(_point); }
void APointerExe::LeadTo(const std::string& point) {
    engine::Callback<> onClick;
    if (IsTapped()) onClick = engine::Callback<>(this, [this] { OnMarkerClick(); });
    _points.FindAndShowPointer({.Uid = point, .Quest = _quest, .OnMarkerClick = std::move(onClick)});
}
void APointerExe::EndStep() { _points.StopShow(_quest); }

}  // namespace quests
