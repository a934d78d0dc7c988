#pragma once
#include "game/gunfight/frame/SelectStageWindow.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace money {
struct ISubscriptionState;
}

namespace gunfight {

struct GunFightLevelLoad;
struct IGunFightBestScores;
class StageCooldowns;

// The choice of stages, over the menu. A stage that was just played can be played again for a video.
class SelectStageWindowManager final : public ui::WindowManager<SelectStageWindow> {
public:
    SelectStageWindowManager(SelectStageWindow* view, money::ISubscriptionState& subscription,
                             GunFightLevelLoad& levelLoad, StageCooldowns& cooldowns, ads::AdvertiseShow& advertiseShow,
                             IGunFightBestScores& bestScores);
    void Listen() override;

private:
    bool IsPremiumUser() const;
    StagePanelButtonType CanLoadStage(int stage);
    StagePanelData PanelOf(int stage);
    void OnStage(int stage);
    void OnVideo(int stage);
    void StartScene(int stage);

    money::ISubscriptionState& _subscription;
    GunFightLevelLoad& _levelLoad;
    StageCooldowns& _cooldowns;
    ads::AdvertiseShow& _advertiseShow;
    IGunFightBestScores& _bestScores;
    bool _isStarting = false;  // a second tap changes nothing
};

}  // namespace gunfight
