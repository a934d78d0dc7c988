#include "engine/container/Container.h"
#include "engine/device/App.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Date.h"
#include "engine/time/Later.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/MockDataService.h"
#include "game/framework/storage/SerializeVector3.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/time/Timestamps.h"
#include "game/ui/windows/WindowSignals.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <limits>

using namespace framework;

namespace {

struct Raft {
    std::string Name;
    SerializeVector3 Place;
    std::vector<int> Boards;
    FIELDS(Name, Place, Boards)
};

const std::int64_t noon = engine::Date{2026, 6, 1, 12}.Ticks();

// One run of a program on a save folder, as far as these services need it.
struct Session {
    explicit Session(const engine::TestFolder& folder, std::int64_t now = noon) : store(folder.Path("saves.db")) {
        world.GetClock().SetUtc(now);
        container.Bind(store);
        container.Bind(app);
        container.Bind(world.GetClock());
        container.Bind(world->Get<engine::Scenes>());
        container.Bind(world->Get<engine::Later>());
        container.Declare<ui::Pause, app::EndGameTimer, framework::GameWiped, OnTimeFetched>();
        container.Bind<MockDataService>();
        container.Bind<app::SceneManagerProxy>();
        container.Bind<DateTimeProvider>().As<DateTimeProvider>();
        container.Bind<MockTimestamp>();
        container.Bind<ServerTimeProvider>();
        container.Bind<TimeExit>();
        container.Bind<app::GameTimer>();
        container.Start();
        container.Resolve<app::EndGameTimer>().Listen(&listener, [this](int id) { ended.push_back(id); });
    }
    void Seconds(double seconds) {
        for (int i = 0; i < seconds * 4; ++i) world.Frame(0.25), container.Tick(), store.EndFrame();
    }
    IDataService& Data() { return container.Resolve<IDataService>(); }

    engine::TestWorld world;
    engine::KeyValueStore store;
    engine::App app;
    engine::Container container;
    struct : engine::Trackable {
    } listener;
    std::vector<int> ended;
};

}  // namespace

TEST(Framework, EverythingIsThereADayLater) {
    engine::TestFolder folder;
    int whistle = 0, cannon = 0, brief = 0;
    {
        Session run(folder);
        IDataService& data = run.Data();
        data.SetString("text", "ветер");
        data.SetInt("int", -7);
        data.SetLong("long", 638'000'000'000'000'001);
        data.SetFloat("float", 0.1f);
        data.SetBool("bool", true);
        data.SetVector3("vector", {1, 2.5f, -3});
        data.SetObject("raft", Raft{"Ira", engine::Vector3{4, 5, 6}, {1, 2}});
        data.SetList("rafts", std::vector{Raft{"A", {}, {}}, Raft{"B \"quoted\"", {}, {3}}});
        run.container.Resolve<TimeExit>().Save();
        app::GameTimer& timer = run.container.Resolve<app::GameTimer>();
        whistle = timer.Start(2, false, true);
        cannon = timer.Start(3600, false, true);
        brief = timer.StartWithoutSave(3600, false, true);
        run.Seconds(3);
        EXPECT_EQ(std::vector{whistle}, run.ended);
        EXPECT_EQ(whistle, timer.Start(100'000, true, true)) << "ids are used again";
        run.container.Resolve<ui::Pause>().Fire(true);  // only those that want it stand still
        data.Save();
        run.Seconds(1);
        run.store.Abandon();  // killed
    }
    Session run(folder, noon + BaseTimeProvider::GetTicks(std::int64_t(86'400)));
    IDataService& data = run.Data();
    EXPECT_EQ("ветер", data.GetString("text"));
    EXPECT_EQ(-7, data.GetInt("int"));
    EXPECT_EQ(638'000'000'000'000'001, data.GetLong("long"));
    EXPECT_EQ("0.1", data.GetString("float"));
    EXPECT_EQ(0.1f, data.GetFloat("float"));
    EXPECT_TRUE(data.GetBool("bool"));
    EXPECT_EQ((engine::Vector3{1, 2.5f, -3}), data.GetVector3("vector"));
    EXPECT_EQ((std::vector{1, 2}), data.GetObject<Raft>("raft")->Boards);
    EXPECT_EQ("B \"quoted\"", data.GetList<Raft>("rafts")->at(1).Name);
    EXPECT_EQ(86'400, run.container.Resolve<TimeExit>().GetSecondAfterExit());

    app::GameTimer& timer = run.container.Resolve<app::GameTimer>();
    run.Seconds(1);
    EXPECT_EQ(std::vector{cannon}, run.ended);
    EXPECT_FALSE(timer.GetTimer(brief));
    ASSERT_TRUE(timer.GetTimer(whistle));
    run.container.Resolve<ui::Pause>().Fire(false);  // the day away was a pause for it
    EXPECT_NEAR(100'000, timer.GetRemainingTime(whistle), 2);
}

TEST(Framework, ADamagedRecordIsKeptAside) {
    engine::TestFolder folder;
    Session run(folder);
    run.Data().SetString("raft", "{\"Name\":\"Ir");
    EXPECT_THROW(run.Data().GetObject<Raft>("raft"), UnreadableRecord);
    EXPECT_FALSE(run.Data().Has("raft"));
    run.Data().SetString("number", "many");
    EXPECT_THROW(run.Data().GetInt("number"), UnreadableRecord);
    EXPECT_EQ(0, run.Data().GetLong("number"));
    for (const char* healthy : {"2.5", "{\"Name\":\"Iris\"}"}) {
        run.Data().SetString("other", healthy);
        EXPECT_THROW(run.Data().GetInt("other"), UnreadableRecord);
        EXPECT_EQ(healthy, run.Data().GetString("other")) << "asked wrongly, it stays";
    }
    run.Data().SetString("empty", "");
    EXPECT_EQ(0, run.Data().GetInt("empty", 5));
    EXPECT_EQ(5, run.Data().GetInt("absent", 5));
    EXPECT_FALSE(run.Data().GetList<Raft>("absent"));
    run.Data().SetFloat("float", NAN);
    EXPECT_EQ(0, run.Data().GetFloat("float"));
}

TEST(Framework, WhatTheGameCantReadCostsNothingElse) {
    engine::TestFolder folder;
    engine::KeyValueStore store(folder.Path("saves.db"));
    SavedDataService data(store);
    for (const char* damaged : {"many", "3.5", "1e30", "{\"Name\":\"Ir"}) {
        for (const char* key : {"int", "bool", "record", "vector"}) data.SetString(key, damaged);
        EXPECT_EQ(5, data.GetInt("int", 5)) << damaged;
        EXPECT_TRUE(data.GetBool("bool", true)) << damaged;
        EXPECT_EQ("none", data.GetObject("record", Raft{"none", {}, {}}).Name) << damaged;
        EXPECT_EQ(engine::Vector3(), data.GetVector3("vector")) << damaged;
    }
    constexpr int largest = std::numeric_limits<int>::max();
    data.SetInt("int", largest);
    EXPECT_EQ(largest, data.AddInt("int")) << "a damaged counter stays";
    data.SetList("rafts", std::vector{Raft{"Iris", {}, {}}, Raft{"Quail", {}, {}}, Raft{"Mira", {}, {}}});
    std::string text = data.GetString("rafts");
    data.SetString("rafts", text.erase(text.find("Quail"), 7));  // and its quote
    for (int time = 0; time < 2; ++time) {
        const auto left = data.GetList<Raft>("rafts");
        ASSERT_TRUE(left && left->size() == 2u);
        EXPECT_EQ("Mira", left->back().Name);
    }
    EXPECT_EQ(text, data.GetString("rafts.unreadable1"));
}

TEST(Framework, AListenerMayStartTheNextTimer) {
    engine::TestFolder folder;
    Session run(folder);
    app::GameTimer& timer = run.container.Resolve<app::GameTimer>();
    run.container.Resolve<app::EndGameTimer>().Listen(&run.listener, [&](int) { timer.Start(0, false, true); });
    timer.Start(0, false, true);
    run.Seconds(1);
    EXPECT_EQ((std::vector{1, 1, 1, 1}), run.ended) << "one a frame, each in the place of the last";
}

TEST(Framework, ATimerCanBeStoppedAndPutOff) {
    engine::TestFolder folder;
    Session run(folder);
    app::GameTimer& timer = run.container.Resolve<app::GameTimer>();
    const int quiet = timer.Start(10, false, true), loud = timer.Start(10, false, true);
    const int late = timer.Start(10, false, true);
    timer.StopTimer(quiet, false);
    timer.StopTimer(loud, true), timer.StopTimer(loud, true);
    EXPECT_EQ(std::vector{loud}, run.ended);
    EXPECT_EQ(0, timer.GetRemainingTime(loud));
    timer.AddTicks(late, BaseTimeProvider::GetTicks(5.0));
    run.Seconds(12);
    EXPECT_EQ(7, timer.GetTimeInInteger(late));
    run.world.GetClock().SetUtc(run.world.GetClock().UtcTicks() - BaseTimeProvider::GetTicks(60.0));
    run.Seconds(10);
    EXPECT_EQ(std::vector{loud}, run.ended) << "the player set the clock back";
    run.Seconds(55);
    EXPECT_EQ((std::vector{loud, late}), run.ended);
}
