#include "game/markers/points/InteractivePointsState.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/markers/points/InteractivePointsData.h"

namespace markers {

InteractiveGroup::InteractiveGroup(const InteractiveGroupValue& value) : DbValue(value) {
    for (const InteractivePointValue& each : value.Points) Points.emplace_back(each);
}

InteractivePointsState::InteractivePointsState(InteractivePointsData& data, Record saved) : _saved(std::move(saved)) {
    for (const InteractiveGroupValue& value : data.Groups()) {
        InteractiveGroup& group = _groups.emplace_back(value);
        for (const std::string& event : value.ActivateEvents) _opens.try_emplace(event, &group);
        for (InteractivePoint& point : group.Points) {
            _points.try_emplace(point.Uid(), &point);
            for (const std::string& event : point.DbValue.DeactivateEvents) _ends.emplace(event, &point);
            if (const auto* kept = engine::FindBy(*_saved, &InteractivePointSaveValue::Uid, point.Uid()))
                point.IsActive = kept->IsActive, point.ShowCounter = kept->ShowCounter;
        }
    }
}

InteractiveGroup* InteractivePointsState::TryGetGroup(const std::string& activationEvent) const {
    const auto found = _opens.find(activationEvent);
    return found == _opens.end() ? nullptr : found->second;
}
InteractivePoint* InteractivePointsState::TryGetPointByUid(const std::string& uid) const {
    const auto found = _points.find(uid);
    return found == _points.end() ? nullptr : found->second;
}
std::vector<InteractivePoint*> InteractivePointsState::GetPointsByDeactivationEvent(const std::string& event) const {
    std::vector<InteractivePoint*> points;
    const auto [first, last] = _ends.equal_range(event);
    for (auto each = first; each != last; ++each) points.push_back(each->second);
    return points;
}

void InteractivePointsState::SetActive(InteractivePoint& point, bool isActive) {
    if (std::exchange(point.IsActive, isActive) == isActive) return;
    if (!isActive) ++point.ShowCounter;
    engine::FindOrAdd(*_saved, &InteractivePointSaveValue::Uid, point.Uid()) = {point.Uid(), point.IsActive,
                                                                                point.ShowCounter};
    _saved.Save();
}

}  // namespace markers

SERVICE(markers::InteractivePointsState)
