// What the player's body costs a frame, and a start after a week.

#include "game/player/effects/EffectRealTime.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/effects/EffectsManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

using namespace player;

namespace {

// Twelve effects of an action each, every second or so.
void Begin(AfterStory& game) {
    // Loads the rows first and sends their signals afterwards: each signal bears the Uid of a row
    // with ".on" behind it, "E0.on" to "E11.on", so the count and the names in both loops have to
    // stay the same.
    game.Seconds(1);
    std::string rows;
    for (int i = 0; i < 12; ++i)
        rows +=
            std::string(i ? "," : "") + "{ \"Uid\": \"E" + std::to_string(i) +
            "\", \"Actions\": [{ \"Characteristic\": \"Armor\", \"Type\": \"increment\", \"Goal\": 900, \"Value\": 1, "
            "\"RepeatTime\": 1 }] }";
    engine::FromJson("{ \"_effects\": [" + rows + "] }", game.Get<EffectsData>());
    for (int i = 0; i < 12; ++i) game.Get<app::CharacteristicChanged>().Fire("E" + std::to_string(i) + ".on");
}

}  // namespace

// The whole game's logic, HUD included, with and without the effects: the difference is theirs.
static void BodyFrame(benchmark::State& state) {
    AfterStory game;
    // The argument is a switch and a label. Begin makes twelve effects for whatever number isn't
    // 0, so Arg(6) would still measure twelve. The other branch lets the same second pass, so both
    // runs enter the loop equally far into the game.
    if (state.range(0))
        Begin(game);
    else
        game.Seconds(1);
    for (auto _ : state) game.Frames(1);
}

static void BodyAfterAWeek(benchmark::State& state) {
    AfterStory game;
    game.Seconds(1);
    // The periods differ widely on purpose of load: over the same span, a row with 5 comes due
    // 1200 times as often as one with 6000.
    engine::FromJson(R"({ "_effects": [
        { "Uid": "Hunger.norm", "Actions": [{ "Characteristic": "Hunger", "Type": "down", "Value": 1, "RepeatTime": 21, "IsRealTime": true }] },
        { "Uid": "Thirst.norm", "Actions": [{ "Characteristic": "Thirst", "Type": "down", "Value": 1, "RepeatTime": 6000, "IsRealTime": true }] },
        { "Uid": "Hunger.starvation", "Actions": [{ "Characteristic": "Health", "Type": "down", "Value": 1, "RepeatTime": 5, "IsRealTime": true }] }] })",
                     game.Get<EffectsData>());
    game.MoveDate(1e9);
    auto& scales = game.Get<ICharacteristicManager>();
    for (auto _ : state) {
        // Hunger and Thirst are raised again before each Activate, so that an iteration doesn't
        // begin with what the last one left of them. These two changes are part of the measured
        // time.
        for (const char* scale : {"Hunger", "Thirst"}) scales.Change(scale, {EffectType::increment, 100, 100, ""});
        game.Get<EffectRealTime>().Activate(game.Get<EffectsManager>());
    }
}

BENCHMARK(BodyFrame)->Arg(0)->Arg(12)->Unit(benchmark::kMicrosecond);
BENCHMARK(BodyAfterAWeek)->Unit(benchmark::kMillisecond);
