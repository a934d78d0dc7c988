#include "game/gunfight/frame/SelectStageWindowManager.h"

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/time/EndGameTimer.h"
#include "game/gunfight/frame/LevelSignals.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/score/IGunFightScore.h"
#include "game/money/subscription/ISubscriptionState.h"

namespace gunfight {

SelectStageWindowManager::SelectStageWindowManager(SelectStageWindow* view, SelectStageNeeds needs)
    : WindowManager(view), SelectStageNeeds(needs) {
    _endGameTimer.Listen(this, [this](int) { ShowPanels(); });  // a stage may be open again
}

void SelectStageWindowManager::Listen() {
    _view->Listen({this, &SelectStageWindowManager::OnStage}, {this, [this] {
                                                                   if (!_isStarting) CloseSelf();
                                                               }});
    ShowPanels();
}

bool SelectStageWindowManager::IsPremiumUser() const {
    return _subscription.HasSubscription() || _subscription.HasProVersion();
}
StagePanelButtonType SelectStageWindowManager::CanLoadStage(int stage) {
    return IsPremiumUser() || _cooldowns.Remaining(stage) <= 0 ? StagePanelButtonType::Free : StagePanelButtonType::Ads;
}
StagePanelData SelectStageWindowManager::PanelOf(int stage) {
    const std::string level = SceneOf(stage);
    const int best = _bestScores.GetBestScore(level);
    return {CanLoadStage(stage), best, _bestScores.GetMedalName(level, best)};
}

void SelectStageWindowManager::OnStage(int stage) {
    if (_isStarting) return;
    if (CanLoadStage(stage) == StagePanelButtonType::Free) return StartScene(stage);
    _advertiseShow.ShowVideo("SelectStageWindow", {this, [this, stage] { OnVideo(stage); }});
}
void SelectStageWindowManager::OnVideo(int stage) {
    _cooldowns.Stop(stage);
    StartScene(stage);
}
void SelectStageWindowManager::StartScene(int stage) {
    constexpr float seconds = 0.5f;
    if (std::exchange(_isStarting, true)) return;
    _view->ShowFromLight({this, [this, stage] { _levelLoad.Fire(SceneOf(stage)); }}, seconds);
}

}  // namespace gunfight

SERVICE(gunfight::SelectStageWindowManager)
