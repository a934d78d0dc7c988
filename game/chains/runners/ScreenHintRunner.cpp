#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/chains/runners/StepRunner.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>

namespace chains {

struct ScreenHintStep {
    explicit ScreenHintStep(const StepParameters& row)
        : Value{.HintAnchorUid = row.Get("anchor:"),
                .TextLocalizationKey = row.Get("loc:"),
                .GraphicUid = row.Get("animation:"),
                .TextWithParts = row.Get("ready:"),
                .Place = row.Get("place:"),
                .Gate = row.Get("gate:"),
                .Piece = row.Get("piece:")},
          EndConditions(row.All("condition:")),
          Tool(row.Get("tool:")) {
        const std::string craft = "craft.item.";
        for (const std::string& key : EndConditions)
            if (key.starts_with(craft) && Value.Recipe.empty()) Value.Recipe = key.substr(craft.size());
    }
    ScreenHintOpenValue Value;
    std::vector<std::string> EndConditions;
    std::string Tool;  // whoever has it by now needs no other
};

// Tells the player what to do, until he has done it.
class ScreenHintRunner final : public AStepRunner<ScreenHintStep> {
public:
    ScreenHintRunner(StepRunnerNeeds needs, app::StatisticsHappened& happened, ShowScreenHint& show,
                     HideScreenHint& hide, PlayerStateValidator& player, app::StatisticsManager& statistics)
        : AStepRunner(EStep::ScreenHint, needs, true),
          _show(show),
          _hide(hide),
          _player(player),
          _statistics(statistics) {
        happened.Listen(this, [this](const std::string& key, int) {
            EndWhere([&](const ScreenHintStep& step) { return std::ranges::count(step.EndConditions, key) > 0; });
        });
    }
    bool CanRun(IChain&, IChainStep&) override { return !_player.IsBusy(); }

private:
    // Nobody is sent to where he stands or has been, or asked for a tool that he has, or for what he has mended.
    bool IsDone(const IChainStep& step) const override {
        if (const std::string& tool = Told(step).Tool; !tool.empty() && _player.HasTool(tool)) return true;
        const std::string trip = "use.recall.down", here = trip + "." + *world::MapLocationManager::CurrentLocation;
        const std::vector<std::string>& keys = Told(step).EndConditions;
        const auto isPast = [&](const std::string& key) {
            const bool lasts =
                key.starts_with("repair.") || key.starts_with("zone.enter.") || key.starts_with(trip + ".");
            return lasts && _statistics.GetEntry(key).Total > 0;
        };
        if (std::ranges::any_of(keys, isPast)) return true;
        return world::RecallManager::OnSurface &&
               std::ranges::all_of(keys, [&](const std::string& key) { return key.starts_with(trip); }) &&
               std::ranges::any_of(keys, [&](const std::string& key) { return key == trip || key == here; });
    }
    void Begin(const RunningStep&, const ScreenHintStep& step) override { _show.Fire(step.Value); }
    void Finish(const RunningStep&) override {
        _hide.Fire();
        if (!Steps().empty()) _show.Fire(Told(*Steps().back().Step).Value);  // another chain's
    }
    bool ReportsEnd() const override { return true; }

    ShowScreenHint& _show;
    HideScreenHint& _hide;
    PlayerStateValidator& _player;
    app::StatisticsManager& _statistics;
};

}  // namespace chains

SERVICE(chains::ScreenHintRunner)
