#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/chains/runners/StepRunner.h"
#include "game/items/giving/GivingSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>

namespace chains {

struct ScreenHintStep {
    explicit ScreenHintStep(const StepParameters& row)
        : Value{.HintAnchorUid = row.Get("anchor:"),
                .TextLocalizationKey = row.Get("loc:"),
                .GraphicUid = row.Get("animation:"),
                .Carried = row.Get("carried:"),
                .TextWithParts = row.Get("ready:"),
                .Place = row.Get("place:"),
                .Gate = row.Get("gate:"),
                .Point = row.Get("point:"),
                .Piece = row.Get("piece:")},
          EndConditions(row.All("condition:")),
          Tools(row.All("tool:")) {
        Value.IsTrip = std::ranges::all_of(EndConditions, [](const std::string& key) {
            return key.starts_with("use.recall.down") || key.starts_with("zone.enter.");
        });
        const std::string craft = "craft.item.";
        for (const std::string& key : EndConditions)
            if (key.starts_with(craft)) Value.Made.push_back(key.substr(craft.size()));
        if (!Value.Made.empty()) Value.Recipe = Value.Made.front();
    }
    ScreenHintOpenValue Value;
    std::vector<std::string> EndConditions;
    std::vector<std::string> Tools;  // whoever has one of them by now is past it
};

struct ScreenHintRunnerNeeds {
    using FromContainer = void;
    app::StatisticsHappened& _happened;
    app::ItemsRefresh& _itemsRefresh;
    ShowScreenHint& _show;
    HideScreenHint& _hide;
    PlayerStateValidator& _player;
    app::StatisticsManager& _statistics;
    stations::BurnerManager& _burner;
};

// Tells the player what to do, until he has done it.
class ScreenHintRunner final : public AStepRunner<ScreenHintStep>, ScreenHintRunnerNeeds {
public:
    ScreenHintRunner(StepRunnerNeeds steps, ScreenHintRunnerNeeds needs)
        : AStepRunner(EStep::ScreenHint, steps, true), ScreenHintRunnerNeeds(needs) {
        _happened.Listen(this, [this](const std::string& key, int) {
            EndWhere([&](const ScreenHintStep& step) { return std::ranges::count(step.EndConditions, key) > 0; });
        });
        _itemsRefresh.Listen(this, [this] { EndWhere([this](const ScreenHintStep& step) { return HasTool(step); }); });
    }
    bool CanRun(IChain&, IChainStep&) override { return !_player.IsBusy(); }

private:
    bool HasTool(const ScreenHintStep& step) const {
        return std::ranges::any_of(step.Tools, [this](const std::string& tool) { return _player.HasTool(tool); });
    }
    // Nobody is sent to where he stands or has been, or asked for a tool that he has, for what he has mended or
    // improved, or for a fire that burns.
    bool IsDone(const IChainStep& step) const override {
        if (HasTool(Told(step))) return true;
        const std::string trip = "use.recall.down", here = trip + "." + *world::MapLocationManager::CurrentLocation;
        const std::vector<std::string>& keys = Told(step).EndConditions;
        const auto isPast = [&](const std::string& key) {
            const bool lasts = key.starts_with("repair.") || key.starts_with("upgrade.") ||
                               key.starts_with("zone.enter.") || key.starts_with(trip + ".");
            return lasts && _statistics.GetEntry(key).Total > 0;
        };
        if (std::ranges::any_of(keys, isPast)) return true;
        if (std::ranges::count(keys, "burn.fuel") && _burner.GetCurrentFuel() > 0) return true;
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
};

}  // namespace chains

SERVICE(chains::ScreenHintRunner)
