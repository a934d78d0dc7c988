#include "game/gunfight/frame/SelectStageWindow.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace gunfight {

void StagePanel::SetPanel(const Data& data) {
    _freeButton->SetActive(data.ButtonType == ButtonType::Free);
    _adsButton->SetActive(data.ButtonType == ButtonType::Ads);
    _bestScore->SetText(engine::ToText(data.BestScoreOnStage));
    SetRankMedal(data.RankMedalName);
}
void StagePanel::SetRankMedal(const std::string& sprite) { ui::UISupport::SetSprite(_medal.Get(), sprite); }

void SelectStageWindow::Show(engine::Callback<> listen) {
    _shadow->SetColor(engine::Color::Clear());
    _shadow->SetCatchesTouches(false);
    AbstractWindowPrefab::Show(std::move(listen));
}
void SelectStageWindow::Listen(const engine::Callback<int>& onStage, engine::Callback<> onClose) {
    _stage1Panel->Listen(onStage, 1);
    _stage2Panel->Listen(onStage, 2);
    _stage3Panel->Listen(onStage, 3);
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void SelectStageWindow::Unlisten() {
    for (auto* panel : {&_stage1Panel, &_stage2Panel, &_stage3Panel}) (*panel)->Unlisten();
    _closeButton->Unlisten();
}
void SelectStageWindow::SetPanels(const std::vector<StagePanelData>& panels) {
    _stage1Panel->SetPanel(panels.at(0));
    _stage2Panel->SetPanel(panels.at(1));
    _stage3Panel->SetPanel(panels.at(2));
}
void SelectStageWindow::ShowFromLight(engine::Callback<> onEnd, float seconds) {
    _shadow->SetCatchesTouches(true);
    GetWorld()
        .Get<engine::Tweens>()
        .Tint(*_shadow, engine::Color::Black().WithAlpha(0.9f), seconds)
        .OnEnd(std::move(onEnd));
}

}  // namespace gunfight

COMPONENT(gunfight::StagePanel)
COMPONENT(gunfight::SelectStageWindow)
