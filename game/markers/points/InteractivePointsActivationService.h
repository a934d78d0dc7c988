#pragma once
#include "engine/container/Container.h"

#include <string>
#include <unordered_map>
#include <vector>

namespace app {
struct StatisticsHappened;
class StatisticsValidatorsService;
}  // namespace app

namespace markers {

struct InteractiveGroup;
struct InteractivePoint;
class InteractivePointFactoryFacade;
class InteractivePointLongUnlocks;
class InteractivePointsState;
class InteractiveTarget;

struct InteractivePointsActivationServiceNeeds {
    using FromContainer = void;
    InteractivePointsState& _state;
    InteractivePointFactoryFacade& _factory;
    InteractivePointLongUnlocks& _locks;
    app::StatisticsValidatorsService& _validators;
    app::StatisticsHappened& _happened;
};

// Opens points when the statistics tell what they wait for, and ends them. An open one hangs on every thing of its uid,
// whenever that comes.
class InteractivePointsActivationService final : public engine::Implements<>, InteractivePointsActivationServiceNeeds {
public:
    explicit InteractivePointsActivationService(InteractivePointsActivationServiceNeeds needs);
    void RegisterTarget(InteractiveTarget& target);
    void ActivatePoint(const std::string& uid);
    void DeactivatePoint(const std::string& uid);

private:
    void OnHappened(const std::string& event);
    void Activate(InteractiveGroup& group);
    void Activate(InteractivePoint& point);                             // unless it was shown often enough
    void Activate(InteractivePoint& point, InteractiveTarget& target);  // unless it is a lock that was mended
    void Deactivate(InteractivePoint& point);

    std::unordered_map<std::string, std::vector<engine::Ref<InteractiveTarget>>> _targets;  // by their uids
};

}  // namespace markers
