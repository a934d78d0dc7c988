#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
class GameTimer;
struct EndGameTimer;
}  // namespace app
namespace framework {
struct IDataService;
}

namespace gunfight {

constexpr const char* GUNFIGHT_SCENES_NAME = "Loc_GunFight";  // followed by the stage
std::string SceneOf(int stage);
int StageOf(const std::string& scene);

// When the player has played a stage, he waits before he may play it again for nothing. Game timers use their numbers
// again, so a stage's number is forgotten with its timer.
class StageCooldowns final : public engine::Implements<> {
public:
    static constexpr const char* TIMER_ID_FOR_STAGE = "TimerIdForStage";
    static constexpr float ADS_DELAY_SECONDS = 28'800;

    StageCooldowns(framework::IDataService& dataService, app::GameTimer& gameTimer, app::EndGameTimer& end);
    void Start(int stage);  // anew
    void Stop(int stage);
    float Remaining(int stage);  // seconds

private:
    void Forget(int stage);
    framework::IDataService& _dataService;
    app::GameTimer& _gameTimer;
};

}  // namespace gunfight
