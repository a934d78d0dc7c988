#include "engine/container/Container.h"
#include "engine/device/LocalServices.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/assets/DownloadEventService.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/assets/ProxyDownloadService.h"
#include "game/app/assets/ResourceManager.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace app;

namespace {

struct FakeSystem final : IBundlesDownloadSystem {
    explicit FakeSystem(const engine::Clock& clock) : Progress(clock) {}
    bool IsInternetCheckRequired() const override { return NeedsInternet; }
    const engine::Signal<bool>& OnDone() const override { return Done; }
    ProgressInfo& Info() override { return Progress; }
    void Download() override { ++Runs; }
    bool NeedsInternet = false;
    int Runs = 0;
    ProgressInfo Progress;
    engine::Signal<bool> Done;
};

struct FakeEvents final : IDownloadEventService {
    void SendDownloadProgress(float) override { Told += "download "; }
    void SendExtractProgress(float) override { Told += "extract "; }
    void SendLoadStart() override { Told += "load "; }
    void SendError(const std::string& reason, const std::string& stage, float) override {
        Told += reason + "@" + stage + " ";
    }
    void SendDone() override { Told += "done "; }
    std::string Told;
};

struct AssetCheck : testing::Test, engine::Trackable {
    AssetCheck() {
        folder.Write("saves/here", "");
        service.OnNoInternet().Listen(this, [this] { events.Told += "-> no internet "; });
        service.OnSpaceNotEnough().Listen(this, [this] { events.Told += "-> no space "; });
        loaded.Listen(this, [this] { events.Told += "-> loaded "; });
    }
    engine::Clock clock;
    engine::StandIns outside;
    engine::LocalReachability reachability{outside};
    engine::TestFolder folder;
    engine::Files files{folder.Parts()};
    FakeSystem system{clock};
    FakeEvents events;
    AssetsLoadingDone loaded;
    ProxyDownloadService service{system, events, loaded, reachability, files};
};

}  // namespace

TEST_F(AssetCheck, RunsOnceAndTellsItsEnd) {
    service.StartDownload();
    service.StartDownload();
    EXPECT_EQ(1, system.Runs);
    system.Progress.SetState(ProgressState::Downloading);
    for (int frame = 0; frame < 42; ++frame) service.Tick();
    system.Done.Fire(true);
    EXPECT_EQ("download download done -> loaded ", events.Told);
    EXPECT_TRUE(AssetsBundlesState::IsLoaded);
}

TEST_F(AssetCheck, TellsWhyItFails) {
    system.NeedsInternet = true;
    outside.Reachable = false;
    service.StartDownload();
    EXPECT_EQ(0, system.Runs);
    outside.Reachable = true;
    service.StartDownload();
    system.Done.Fire(false);
    service.StartDownload();
    outside.Reachable = false;
    system.Done.Fire(false);
    EXPECT_EQ("no_internet@idle -> no internet Other@idle -> no internet no_internet@idle -> no internet ",
              events.Told);
    EXPECT_FALSE(AvailableSpaceState::IsSpaceEnough(files, static_cast<int>(files.FreeMegabytes())));
}

TEST(ProgressInfo, TellsSpeedAndTimeOfADownloadAlone) {
    engine::Clock clock;
    ProgressInfo info(clock);
    info.Total = 4000;
    for (const int timesASecond : {1, 50}) {
        info.SetState(ProgressState::Downloading);
        for (int i = 1; i <= 20 * timesASecond; ++i) {
            clock.Advance(1.0 / timesASecond);
            info.SetCurrent(i * 100 / timesASecond);
        }
        EXPECT_FLOAT_EQ(0.5f, info.Progress());
        EXPECT_NEAR(100, info.Speed(), 1);
        EXPECT_NEAR(20, info.TimeLeft(), 1);
    }
    info.SetState(ProgressState::Extracting);
    EXPECT_EQ(0, info.Current());
    EXPECT_EQ(0, info.TimeLeft());
}

TEST(DownloadEvents, EachBandIsReportedOnce) {
    engine::LocalAnalytics outside;
    engine::KeyValueStore store(":memory:");
    ads::AnalyticsController controller(outside, store);
    ads::AnalyticsManager analytics(controller);
    DownloadEventService events(analytics);
    for (const float progress : {0.5f, 0.7f, 1.f, 1.2f}) events.SendDownloadProgress(progress);
    events.SendError("no_space", "idle", 0.1f);
    events.SendError("no_space", "idle", 1.2f);
    std::string told;
    for (auto& event : outside.Sent()) told += event.Data.Text();
    EXPECT_EQ(R"({"download":"40"}{"download":"100"}{"error":{"no_space":{"idle":"0"}}})", told);
}

TEST(DownloadUtils, SizesAreReadable) {
    for (auto [bytes, text] :
         {std::pair(0.f, "0 B"), {1024.f, "1024 B"}, {1536.f, "1 KB"}, {1048576.f, "1024 KB"}, {5e12f, "4 TB"}})
        EXPECT_EQ(text, DownloadUtils::SizeToString(bytes));
}

TEST(ResourceManager, AUidIsAFileUnlessTheTableSaysOtherwise) {
    engine::TestWorld world;
    world->Get<engine::Resources>().SetFolder(engine::ContentOfProgram());
    ScriptableLoader table;
    table.Prefabs = {{ResourceFolders::Enemy, {{"Beast", "Monster"}, {"Beast", "Nobody"}, {"beast", "Nobody"}}}};
    auto& resources = world->Get<ResourceManager>();
    resources.Init(table);
    const auto monster = resources.GetPrefab(ResourceFolders::Enemy, "Monster");
    ASSERT_TRUE(monster);
    EXPECT_EQ(monster, resources.GetPrefab(ResourceFolders::Enemy, "Beast"));
    EXPECT_EQ(monster, resources.GetPrefab(ResourceFolders::Enemy, "")) << "the folder's first";
    EXPECT_EQ(1u, resources.GetSameUidPrefabs(ResourceFolders::Enemy, "Beast").size());
    EXPECT_FALSE(resources.GetPrefab(ResourceFolders::Enemy, "beast"));
    EXPECT_TRUE(resources.ContainsPrefab(ResourceFolders::Enemy, "Beast"));
    EXPECT_FALSE(resources.ContainsPrefab(ResourceFolders::Enemy, "Monster"));
}
