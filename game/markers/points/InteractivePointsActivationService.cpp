#include "game/markers/points/InteractivePointsActivationService.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFactoryFacade.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"

namespace markers {

InteractivePointsActivationService::InteractivePointsActivationService(InteractivePointsActivationServiceNeeds needs)
    : InteractivePointsActivationServiceNeeds(needs) {
    _happened.Listen(this, [this](const std::string& event, int) { OnHappened(event); });
}

// A point that one event both opens and ends counts as shown.
void InteractivePointsActivationService::OnHappened(const std::string& event) {
    if (app::SaveFlags::SandboxEnabled) return;  // nothing that the points explain can be used there
    if (InteractiveGroup* group = _state.TryGetGroup(event)) Activate(*group);
    for (InteractivePoint* point : _state.GetPointsByDeactivationEvent(event)) Deactivate(*point);

    const auto holds = [this](const std::string& rule) { return !rule.empty() && _validators.IsValid(rule); };
    for (InteractiveGroup& group : _state.GetAllGroups()) {
        if (holds(group.DbValue.StatisticsValidatorUid)) Activate(group);
        for (InteractivePoint& point : group.Points)
            if (holds(point.DbValue.StatisticsValidatorUid)) Deactivate(point);
    }
}

void InteractivePointsActivationService::RegisterTarget(InteractiveTarget& target) {
    auto& known = _targets[target.Uid()];
    std::erase(known, nullptr);
    known.push_back(&target);
    InteractivePoint* point = _state.TryGetPointByUid(target.Uid());
    if (point && point->IsActive) Activate(*point, target);
}

void InteractivePointsActivationService::ActivatePoint(const std::string& uid) {
    if (InteractivePoint* point = _state.TryGetPointByUid(uid)) Activate(*point);
}
void InteractivePointsActivationService::DeactivatePoint(const std::string& uid) {
    if (InteractivePoint* point = _state.TryGetPointByUid(uid)) Deactivate(*point);
}

void InteractivePointsActivationService::Activate(InteractiveGroup& group) {
    for (InteractivePoint& point : group.Points) Activate(point);
}
void InteractivePointsActivationService::Activate(InteractivePoint& point) {
    if (point.IsShowEnough()) return;
    _state.SetActive(point, true);
    for (const auto& target : _targets[point.Uid()])
        if (target) Activate(point, *target);
}
void InteractivePointsActivationService::Activate(InteractivePoint& point, InteractiveTarget& target) {
    const bool isLock = point.DbValue.FocusedType == EInteractiveFocusedType::LongUnlock;
    if (!target.Point && !(isLock && _locks.IsMended(point.Uid()))) target.Point = _factory.Create(point, target);
}
void InteractivePointsActivationService::Deactivate(InteractivePoint& point) {
    _state.SetActive(point, false);
    for (const auto& target : _targets[point.Uid()])
        if (target && target->Point) std::exchange(target->Point, nullptr)->Leave();
}

}  // namespace markers

SERVICE(markers::InteractivePointsActivationService)
