#pragma once
#include "game/gunfight/frame/SelectStageWindow.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
struct EndGameTimer;
}
namespace money {
struct ISubscriptionState;
}

namespace gunfight {

struct GunFightLevelLoad;
struct IGunFightBestScores;
class StageCooldowns;

struct SelectStageNeeds {
    using FromContainer = void;
    money::ISubscriptionState& _subscription;
    GunFightLevelLoad& _levelLoad;
    StageCooldowns& _cooldowns;
    ads::AdvertiseShow& _advertiseShow;
    IGunFightBestScores& _bestScores;
    app::EndGameTimer& _endGameTimer;
};

// The choice of stages, over the menu. A stage that was just played can be played again for a video.
class SelectStageWindowManager final : public ui::WindowManager<SelectStageWindow>, SelectStageNeeds {
public:
    SelectStageWindowManager(SelectStageWindow* view, SelectStageNeeds needs);
    void Listen() override;

private:
    void ShowPanels() { _view->SetPanels({PanelOf(1), PanelOf(2), PanelOf(3)}); }
    bool IsPremiumUser() const;
    StagePanelButtonType CanLoadStage(int stage);
    StagePanelData PanelOf(int stage);
    void OnStage(int stage);
    void OnVideo(int stage);
    void StartScene(int stage);

    bool _isStarting = false;  // a second tap changes nothing
};

}  // namespace gunfight
