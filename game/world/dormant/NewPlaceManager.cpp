#include "game/world/dormant/NewPlaceManager.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/world/dormant/NewPlaceFabric.h"
#include "game/world/dormant/PlacePlan.h"
#include "game/world/procedural/NewLocationData.h"
#include "game/world/procedural/PlaceSignals.h"

namespace world {

NewPlaceManager::NewPlaceManager(NewPlaceManagerNeeds needs) : NewPlaceManagerNeeds(needs) {
    _statistics.Listen(this, &NewPlaceManager::OnStatistics);
}
void NewPlaceManager::OnStatistics(const std::string& event) {
    if (event.empty()) return;
    for (const auto& each : _places.GetStoryWithStartCondition(event)) _plan.AddStory(each.Uid, each.RepeatCount);
    for (const auto& each : _places.GetStoryWithEndCondition(event)) _plan.AddForeverCompleted(each.Uid);
    for (const auto& each : _places.GetOrdinaryLocationsWithCondition(event)) _plan.AddPlanned(each.Uid);
}

std::string NewPlaceManager::Next() {
    const std::string uid = Choose();
    if (!uid.empty()) _plan.CreateAnyLocation(uid);
    return uid;
}
std::string NewPlaceManager::Choose() {
    if (const auto& planned = _plan.Data().Planned; !planned.empty()) {
        const std::string uid = planned.front();
        _plan.RemovePlanned(uid);
        _plan.AddPlannedCreated(uid);
        return uid;
    }
    std::vector<std::string> known = _plan.Data().OrdinaryAlreadyCreated;
    _random.Shuffle(known);
    for (const std::string& each : known)
        if (_random.Int(0, 100) < _places.GetRepeatChance(each)) {
            if (each != _plan.Data().LastLocation) return each;
            break;
        }
    std::vector<std::string> permitted = _plan.Data().OrdinaryPermitted;
    for (const NewLocationValue& each : _places.GetAllOrdinary())
        if (each.Condition.empty()) permitted.push_back(each.Uid);
    const std::string uid = _places.GetRandomLocation(permitted, _random);
    if (!uid.empty()) _plan.AddOrdinary(uid);
    return uid;
}

void NewPlaceManager::CreateNext(engine::Vector3 position) {
    if (const std::string uid = Next(); !uid.empty())
        _fabric.Create(uid, position,
                       {this, [this](engine::SceneObject& root) { _created.Fire(root, _saver.Add(root)); }}, true);
}

}  // namespace world
