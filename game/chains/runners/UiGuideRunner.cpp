#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/chains/guides/Finger.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/runners/StepRunner.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"

namespace chains {

struct UiGuideStep {
    explicit UiGuideStep(const StepParameters& row)
        : InteractableUid(row.Get("element:")),
          IsInfo(row.Get("isInfo:", false)),
          WithoutShadow(row.Get("withoutShadow:", false)),
          Alert(row.Get("alert:")) {}
    std::string InteractableUid;
    bool IsInfo, WithoutShadow;  // of an element that only informs, the shadow may be tapped, too
    std::string Alert;           // shown as long as the finger
};

struct UiGuideRunnerNeeds {
    using FromContainer = void;
    RunFinger& _runFinger;
    FingerClicked& _fingerClicked;
    FingerShadowClicked& _shadowClicked;
    app::StatisticsAdd& _statisticsAdd;
    ui::AlertsShow& _alertsShow;
    ui::AlertsHide& _alertsHide;
    ui::AlertData& _alertData;
    building::NewBuildProxyBuilder& _builder;
    PlayerStateValidator& _player;
};

// Points at one element of the screen until the player has pressed it.
class UiGuideRunner final : public AStepRunner<UiGuideStep>, UiGuideRunnerNeeds {
public:
    UiGuideRunner(StepRunnerNeeds needs, UiGuideRunnerNeeds own)
        : AStepRunner(EStep::UiGuide, needs), UiGuideRunnerNeeds(own) {
        _fingerClicked.Listen(this, [this](const std::string& uid) {
            EndWhere([&](const UiGuideStep& step) { return IsPressed(step, uid); });
        });
        _shadowClicked.Listen(this, [this](const std::string& uid) {
            EndWhere([&](const UiGuideStep& step) { return step.IsInfo && IsPressed(step, uid); });
        });
    }
    bool CanRun(IChain&, IChainStep&) override { return !_player.IsBusy(); }

private:
    bool IsPressed(const UiGuideStep& step, const std::string& uid) const {
        return step.InteractableUid == uid && (uid != "Build" || _builder.IsPreviewRight());
    }
    void Begin(const RunningStep&, const UiGuideStep& step) override {
        _runFinger.Fire({.Uid = step.InteractableUid, .IsForInfo = step.IsInfo, .WithoutShadow = step.WithoutShadow});
        if (!step.Alert.empty()) _alertsShow.Fire(step.Alert);
    }
    void Finish(const RunningStep& running) override {
        const UiGuideStep& step = Told(*running.Step);
        if (const auto* alert = step.Alert.empty() ? nullptr : _alertData.Get(step.Alert))
            _alertsHide.Fire(alert->Type);
        _statisticsAdd.Fire("hide.finger." + step.InteractableUid, 1);
    }
    bool ReportsEnd() const override { return true; }
};

}  // namespace chains

SERVICE(chains::UiGuideRunner)
