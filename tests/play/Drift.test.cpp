// The program itself, on its smallest scene: a raft that drifts, the wind that pushes it, and a signal between them.

#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "game/drift/Wind.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;
using drift::Wind;

namespace {

int SavedGusts(Play& game) {
    int gusts = 0;
    Parse(game.Get<KeyValueStore>().Get("drift.gusts"), gusts);
    return gusts;
}

}  // namespace

TEST(Drift, TenMinutesGoByInMomentsAndOutliveAKill) {
    Play game({.Scene = "Drift"});
    const auto gusts = game.Hear<drift::Gust>();
    float way = 0;
    for (int minute = 0; minute < 10; ++minute) {
        const Vector3 start = game.At("Raft").GetTransform().Position();
        game.Seconds(60);
        way += Distance(start, game.At("Raft").GetTransform().Position());
    }
    EXPECT_NEAR(600, game.GetWorld().GetClock().Game(), 0.01);
    EXPECT_GT(way, 100);
    EXPECT_GT(gusts->size(), 100u);
    EXPECT_EQ(static_cast<int>(gusts->size()), game.Get<Wind>().Gusts());
    game.Screenshot("drift");

    game.Kill();
    game.Start();
    EXPECT_EQ(static_cast<int>(gusts->size()), SavedGusts(game));
    game.Seconds(60);
    EXPECT_EQ(game.Get<Wind>().Gusts(), SavedGusts(game));
    EXPECT_GT(game.Get<Wind>().Gusts(), static_cast<int>(gusts->size()));
}

TEST(Drift, TheSameSeedGivesTheSameRun) {
    auto run = [](std::uint64_t seed) {
        Play game({.Scene = "Drift", .Seed = seed});
        std::string story;
        for (int i = 0; i < 30; ++i) {
            game.Seconds(2);
            const Vector3 at = game.At("Raft").GetTransform().Position();
            story += ToText(at.x) + " " + ToText(at.y) + " " + ToText(at.z) + " " + ToText(game.At("Raft").Id()) + "\n";
        }
        return story;
    };
    const std::string first = run(7);
    EXPECT_EQ(first, run(7));
    EXPECT_NE(first, run(8));
}

TEST(Drift, AFoldStopsTheGameAndKeepsWhatNobodyMarked) {
    Play game({.Scene = "Drift"});
    game.Frames(1);
    std::string told;
    game.Get<App>().Paused.Listen(&game, [&](bool paused) { told += paused ? "paused " : "resumed "; });
    game.Get<App>().Focused.Listen(&game, [&](bool focused) { told += focused ? "focused " : "unfocused "; });
    const Clock& clock = game.GetWorld().GetClock();
    const double seen = clock.Game(), real = clock.Real();
    game.Get<KeyValueStore>().Set("unmarked", "1");
    game.Fold(3600);
    EXPECT_EQ("unfocused paused resumed focused ", told);
    EXPECT_EQ(seen, clock.Game());
    EXPECT_EQ(real + 3600, clock.Real());
    game.Kill();
    game.Start();
    EXPECT_EQ("1", game.Get<KeyValueStore>().Get("unmarked"));

    game.Get<KeyValueStore>().Set("unmarked", "2");
    game.Quit();
    game.Start();
    EXPECT_EQ("2", game.Get<KeyValueStore>().Get("unmarked"));
}
