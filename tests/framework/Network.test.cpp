// What comes from servers, which may be slow, silent or gone.

#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/device/Reachability.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Later.h"
#include "engine/web/Web.h"
#include "game/framework/dormant/FileCache.h"
#include "game/framework/dormant/Rewards.h"
#include "game/framework/storage/MockDataService.h"
#include "game/framework/time/TimersManager.h"
#include "game/framework/time/Timestamps.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace framework;

namespace {

struct Network : testing::Test, engine::Trackable {
    Network() {
        world.GetClock().SetUtc(engine::Date{2026, 6, 1}.Ticks());
        web.WaitForAnswers(true);
        web.Serve("http://server", [this](const engine::WebRequest&) -> engine::WebAnswer {
            ++asked;
            if (!body) return {.Error = "silent"};
            return {.Outcome = engine::WebAnswer::End::Answered, .Status = 200, .Body = *body};
        });
    }
    void Frames(int count) {
        while (count-- > 0) web.BeginFrame(), world.Frame();
    }

    engine::TestFolder folder;
    engine::Files files{folder.Parts()};
    engine::TestWorld world;
    engine::Web web{world.GetClock(), files};
    struct : engine::Reachability {
        bool Reachable() const override { return on; }
        bool on = true;
    } way;
    std::optional<std::string> body;  // none: the server is silent
    int asked = 0;
};

}  // namespace

TEST_F(Network, AFileIsThereWithoutAConnectionOnceItCame) {
    engine::Random random(1);
    engine::App app;
    FileDatabase database(files, world.GetClock(), random, app);
    auto load = [&](int version) {
        FileLoader loader(database, web, way, "http://server/map", version);
        std::string told = "nothing";
        loader.Callback = {this, [&](const std::string& data) { told = data; }};
        world->Get<engine::Routines>().Start(&loader, loader.Load());
        Frames(4);
        EXPECT_EQ(loader.IsDone(), told != "nothing");
        return told;
    };
    EXPECT_EQ("nothing", load(1));
    body = "dunes";
    EXPECT_EQ("dunes", load(1));
    body = "dunes and a lake";
    EXPECT_EQ("dunes and a lake", load(1)) << "a copy is refreshed";
    body.reset();
    EXPECT_EQ("dunes and a lake", load(1));
    EXPECT_EQ("nothing", load(2)) << "the copy is too old";
    way.on = false;
    const int before = asked;
    EXPECT_EQ("dunes and a lake", load(1));
    EXPECT_EQ(before, asked);
    way.on = true;
    body = "a city";
    EXPECT_EQ("a city", load(2));
    EXPECT_EQ(2u, files.List(folder.Path("saves/Files")).size()) << "one copy and the index";
}

TEST_F(Network, ATimeServersClockIsCarriedOn) {
    OnTimeFetched fetched;
    EpochLinuxTimeParser parser;
    RobustTimestamp timestamp(fetched, world.GetClock(), world->Get<engine::Later>(), web, way, parser,
                              "http://server/now");
    std::vector<bool> heard;
    fetched.Listen(this, [&](bool valid, std::int64_t) { heard.push_back(valid); });
    timestamp.Refresh();
    Frames(2);
    body = "1000\n";
    timestamp.Refresh(0.1f);
    Frames(25);
    EXPECT_EQ(1, asked) << "never sooner than after half a second";
    Frames(10);
    timestamp.Refresh(), timestamp.Refresh();
    Frames(62);
    EXPECT_EQ((std::vector{false, true, true}), heard);
    EXPECT_EQ(1001, engine::Date::ToUnix(timestamp.Timestamp()));
    way.on = false;
    timestamp.Refresh();
    EXPECT_FALSE(timestamp.IsValid());
}

TEST_F(Network, NamedTimersFollowTheServerNotTheDevice) {
    engine::KeyValueStore store(folder.Path("saves.db"));
    MockDataService data(store);
    Timers timers;
    timers.ServerUrl = "http://server/now";
    timers.All = {{"Gift", {.Minutes = 1}}, {"Fair", {}}, {"Gift", {}}, {"Storm", {}}};
    body = "1000";
    TimersManager manager(timers, data, world.GetClock(), web);
    EXPECT_FALSE(manager.Has("Storm")) << "the list ends at the first name that comes twice";
    std::string told;
    manager.CheckFinish({this, [&] { told += "known "; }}, {this, [&] { told += "unknown "; }});
    Frames(2);
    EXPECT_TRUE(manager.IsFinish("Gift"));
    manager.ActiveTimer("Gift");
    world.GetClock().SetUtc(engine::Date{2027, 6, 1}.Ticks());
    Frames(130);
    EXPECT_EQ(58, manager.GetTime("Gift"));
    EXPECT_EQ(2, manager.GetTimePassed("Gift"));
    EXPECT_TRUE(told.starts_with("known ")) << told;
    const std::string saved = data.GetString("Timers.Progress");
    manager.Load(), manager.Save();
    EXPECT_EQ(saved, data.GetString("Timers.Progress"));
}

TEST_F(Network, TheNextRewardIsDueWhenAServerSaysSo) {
    engine::KeyValueStore store(folder.Path("saves.db"));
    MockDataService data(store);
    OnTimeFetched fetched;
    EpochLinuxTimeParser parser;
    RobustTimestamp timestamp(fetched, world.GetClock(), world->Get<engine::Later>(), web, way, parser,
                              "http://server/now");
    RewardStopwatch::Settings settings{.FirstRewardDelay = 60};
    RewardStopwatch stopwatch(data, timestamp, fetched, settings, world.GetClock());
    stopwatch.Initialize();
    Frames(60);
    EXPECT_EQ(1, asked);
    body = "1000";
    Frames(300);
    EXPECT_EQ(2, asked) << "again after five seconds";
    EXPECT_EQ(60, stopwatch.Delay());
}
