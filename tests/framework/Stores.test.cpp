#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Clock.h"
#include "game/framework/dormant/DeferredSignal.h"
#include "game/framework/dormant/DictionaryDataService.h"
#include "game/framework/dormant/FileCache.h"
#include "game/framework/observables/Observable.h"
#include "game/framework/storage/MockDataService.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

using namespace framework;

TEST(Stores, HiddenValuesComeBack) {
    engine::TestFolder folder;
    engine::KeyValueStore store(folder.Path("saves.db"));
    MockDataService inner(store);
    const std::string key(32, 'k'), iv(16, 'i');
    auto check = [&](auto make) {
        auto first = make();
        first->SetString("secret", "burner");
        first->SetInt("wood", 12);
        first->SetBool("open", true);
        first->Save();
        auto again = make();
        EXPECT_EQ(std::numeric_limits<int>::min(), again->GetInt("wood"));
        again->Load();
        EXPECT_EQ("burner", again->GetString("secret"));
        EXPECT_EQ(12, again->GetInt("wood", 0));
        EXPECT_TRUE(again->GetBool("open"));
        EXPECT_THROW(again->GetInt("open"), std::invalid_argument);
        inner.Clear();
    };
    check([&] { return std::make_unique<DictionaryDataService>("map", inner); });
    check([&] { return std::make_unique<EncryptedIOs>("password", inner); });
    check([&] { return std::make_unique<Encrypted>("password", key, iv, inner); });
}

TEST(Stores, CopiesOfFilesAgeAndAreScrambled) {
    engine::TestFolder folder;
    engine::Files files(folder.Parts());
    engine::Clock clock;
    clock.SetUtc(638'000'000'000'000'000);
    engine::Random random(1);
    engine::App app;
    {
        FileDatabase database(files, clock, random, app);
        std::string data = "a map of the dunes";
        database.Save("http://a", 1, data, true);
        FileItem brief{.Url = "http://b", .Lifetime = 60};
        database.Save(brief, "news");
        EXPECT_NE(data, files.Read(database.FullName(*database.Cached("http://a"))));
        EXPECT_EQ("a map of the dunes", data);
    }
    clock.SetUtc(638'000'000'000'000'000 + 61 * engine::Clock::TicksPerSecond);
    FileDatabase database(files, clock, random, app);
    ASSERT_TRUE(database.Cached("http://a", 1));
    EXPECT_EQ("a map of the dunes", database.Load(*database.Cached("http://a")));
    EXPECT_FALSE(database.Cached("http://b"));
}

TEST(Observables, ReadersAndWritersMeetByName) {
    framework::UnloadLevel unload;
    ObserverManager registry(unload);
    struct : engine::Trackable {
        std::vector<int> heard;
    } reader;
    auto early = registry.GetObserver<int>("ScreenState");
    early->Update.Listen(&reader, [&](int value) { reader.heard.push_back(value); });
    auto mine = MakeObservable<int>("ScreenState");
    registry.RegisterObservable(mine);
    mine->SetValue(2);
    mine->SetValue(2);
    EXPECT_EQ((std::vector{2, 2}), reader.heard);
    EXPECT_FALSE(registry.GetObserver<bool>("ScreenState")->Value());
    unload.Fire();
    mine->SetValue(3);
    EXPECT_EQ(2u, reader.heard.size());
    EXPECT_EQ(0, registry.GetObserver<int>("ScreenState")->Value());
}

TEST(Observables, DeferredValuesWaitForTheFirstListener) {
    struct Won : DeferredSignal<Won, int> {
    } won;
    struct : engine::Trackable {
        std::vector<int> heard;
    } first, second;
    for (int value : {1, 2, 3}) won.Fire(value);
    won.Listen({&first, [&](int value) {
                    first.heard.push_back(value);
                    if (value == 1) throw std::runtime_error("what a prize");
                }});
    won.Listen({&second, [&](int value) { second.heard.push_back(value); }});
    won.Fire(4);
    EXPECT_EQ((std::vector{1, 2, 3, 4}), first.heard);
    EXPECT_EQ(std::vector{4}, second.heard);
}
