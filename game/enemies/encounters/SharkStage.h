#pragma once
#include "engine/container/Requests.h"
#include "game/enemies/encounters/IAirshipEncounterStage.h"

#include <vector>

namespace actions {
class ArmsDrawer;
}
namespace app {
class StatisticsValidatorsService;
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Later;
class Random;
class Transform;
}  // namespace engine

namespace enemies {

class Airship;
class AirshipEncounterData;
class AirshipEncounterTimerService;
struct IIndependentEnemyFabric;

struct SharkStageNeeds {
    using FromContainer = void;
    AirshipEncounterData& _data;
    AirshipEncounterTimerService& _timers;
    engine::Lazy<IIndependentEnemyFabric> _enemies;
    engine::Lazy<actions::ArmsDrawer> _arms;
    app::StatisticsValidatorsService& _validators;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _statisticsHappened;
    engine::Random& _random;
    engine::Later& _later;
};

// Two airships let a shark off the chain, and another one each time one is dead, until the nets stand or time is over.
class SharkStage final : public engine::Implements<IAirshipEncounterStage>, SharkStageNeeds {
public:
    explicit SharkStage(SharkStageNeeds needs);
    int Order() const override;
    void Init(engine::SceneObject& place) override;
    void Start(engine::Callback<> onEnd) override;
    void Stop() override;

private:
    void LaunchFirst();
    void Schedule(Airship& airship, float delay);
    void Launch(Airship& airship);
    void Tie(engine::SceneObject& shark, const Airship& airship, engine::Transform& launcher);
    void StopLaunching();
    void EndByTime();
    void End();

    std::vector<engine::Ref<Airship>> _airships;
    engine::Callback<> _onEnd;
    bool _isStarted = false;  // and sharks are still launched
};

}  // namespace enemies
