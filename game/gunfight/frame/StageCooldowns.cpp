#include "game/gunfight/frame/StageCooldowns.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/storage/IDataService.h"

namespace gunfight {
namespace {

constexpr int Stages = 3;
std::string KeyOf(int stage) { return StageCooldowns::TIMER_ID_FOR_STAGE + engine::ToText(stage); }

}  // namespace

std::string SceneOf(int stage) { return GUNFIGHT_SCENES_NAME + engine::ToText(stage); }
int StageOf(const std::string& scene) { return scene.back() - '0'; }

StageCooldowns::StageCooldowns(framework::IDataService& dataService, app::GameTimer& gameTimer, app::EndGameTimer& end)
    : _dataService(dataService), _gameTimer(gameTimer) {
    end.Listen(this, [this](int timer) {
        for (int stage = 1; stage <= Stages; ++stage)
            if (_dataService.Has(KeyOf(stage)) && _dataService.GetInt(KeyOf(stage)) == timer) Forget(stage);
    });
}

void StageCooldowns::Start(int stage) {
    Stop(stage);
    _dataService.SetInt(KeyOf(stage), _gameTimer.Start(ADS_DELAY_SECONDS, false, true));
    _dataService.Save();
}

void StageCooldowns::Stop(int stage) {
    if (!_dataService.Has(KeyOf(stage))) return;
    _gameTimer.StopTimer(_dataService.GetInt(KeyOf(stage)), false);
    Forget(stage);
}

float StageCooldowns::Remaining(int stage) {
    if (!_dataService.Has(KeyOf(stage))) return 0;
    const float left = _gameTimer.GetRemainingTime(_dataService.GetInt(KeyOf(stage)));
    if (left <= ADS_DELAY_SECONDS) return left;
    Start(stage);  // the device's clock was set back: nobody waits longer than the whole time
    return ADS_DELAY_SECONDS;
}

void StageCooldowns::Forget(int stage) {
    _dataService.Delete(KeyOf(stage));
    _dataService.Save();
}

}  // namespace gunfight

SERVICE(gunfight::StageCooldowns)
