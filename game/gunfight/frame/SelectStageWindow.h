#pragma once
#include "engine/core/Fields.h"
#include "engine/time/Tween.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/windows/WindowPrefab.h"

#include <string>
#include <vector>

namespace gunfight {

ENUM(StagePanelButtonType, Ads, Free)

struct StagePanelData {
    StagePanelButtonType ButtonType = StagePanelButtonType::Free;
    int BestScoreOnStage = 0;
    std::string RankMedalName;  // empty for none
};

// One tale: its picture is the button.
class StagePanel final : public ui::UIButtonForMainScreenPanel {
public:
    using ButtonType = StagePanelButtonType;
    using Data = StagePanelData;
    FIELDS_AFTER(ui::UIButtonForMainScreenPanel, _freeButton, _adsButton, _medal, _bestScore)
    void SetPanel(const Data& data);
    void SetRankMedal(const std::string& sprite);

private:
    engine::Ref<engine::SceneObject> _freeButton, _adsButton;
    engine::Ref<engine::Image> _medal;
    engine::Ref<engine::Text> _bestScore;
};

class SelectStageWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _stage1Panel, _stage2Panel, _stage3Panel, _closeButton, _shadow)
    void Show(engine::Callback<> listen) override;
    void Listen(const engine::Callback<int>& onStage, engine::Callback<> onClose);
    void Unlisten() override;
    void SetPanels(const std::vector<StagePanelData>& panels);
    void ShowFromLight(engine::Callback<> onEnd, float seconds);  // darkens; nothing can be touched any more

private:
    engine::Ref<StagePanel> _stage1Panel, _stage2Panel, _stage3Panel;
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<engine::Image> _shadow;
};

}  // namespace gunfight
