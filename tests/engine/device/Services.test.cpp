#include "engine/container/Container.h"
#include "engine/device/LocalServices.h"
#include "engine/device/Outside.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

#include <optional>

using namespace engine;

namespace {

struct ServicesTest : testing::Test, Trackable {
    TestFolder folder;
    Clock clock;
    std::optional<Outside> outside;
    std::optional<Container> container;
    std::string told;

    void SetUp() override { Restart(); }
    void Restart() {
        container.reset();
        outside.reset();
        outside.emplace(
            clock,
            Outside::Options{.In = folder.Parts(), .Exact = true, .NewId = "id-" + std::to_string(clock.Frame())});
        container.emplace();
        outside->Bind(*container);
        told.clear();
    }
    template <class T>
    T& Get() {
        return container->Resolve<T>();
    }
    std::string After(double seconds) {  // what was told meanwhile
        for (double passed = 0; passed < seconds; passed += 0.1) {
            clock.Advance(0.1);
            outside->BeginFrame();
            outside->EndFrame();
        }
        return std::exchange(told, "");
    }
    template <class... A>
    Callback<A...> Tell(const std::string& what) {
        return {this, [this, what](A... values) {
                    told += what + ((" " + std::to_string(static_cast<int>(values))) + ...) + "; ";
                }};
    }
};

}  // namespace

TEST_F(ServicesTest, AdvertsTellTheirWholeStory) {
    auto& adverts = Get<Adverts>();
    int showing = 0;
    auto listen = [&]<class A>(Signal<A>& event, const char* name) {
        event.Listen(this, [&, name](A of) {
            if constexpr (std::is_same_v<A, int>) {
                EXPECT_EQ(showing, of);
            }
            told += std::string(name) + " ";
        });
    };
    listen(adverts.Ready, "ready"), listen(adverts.Unavailable, "unavailable"), listen(adverts.Opened, "opened");
    listen(adverts.Rewarded, "rewarded"), listen(adverts.Closed, "closed"), listen(adverts.Failed, "failed");
    adverts.Impression.Listen(
        this, [this](const AdvertImpression& seen) { told += seen.Revenue ? seen.Placement + " " : ""; });

    const std::tuple<AdvertOutcome, AdvertKind, std::string> stories[] = {
        {AdvertOutcome::Watched, AdvertKind::Rewarded, "opened here rewarded closed "},
        {AdvertOutcome::Watched, AdvertKind::FullScreen, "opened here closed "},
        {AdvertOutcome::ClosedEarly, AdvertKind::Rewarded, "opened here closed "},
        {AdvertOutcome::Failed, AdvertKind::Rewarded, "failed "},
        {AdvertOutcome::Unavailable, AdvertKind::Rewarded, "failed "},
    };
    for (const auto& [outcome, kind, story] : stories) {
        outside->GetStandIns().Adverts = outcome;
        adverts.Load(kind);
        EXPECT_EQ("", told);
        const bool comes = outcome != AdvertOutcome::Unavailable;
        EXPECT_EQ(comes ? "ready " : "unavailable ", After(2));
        EXPECT_EQ(comes, adverts.IsReady(kind));
        showing = adverts.Show(kind, "here");
        EXPECT_EQ("", told);
        EXPECT_FALSE(adverts.IsReady(kind));
        EXPECT_EQ(story, After(3));
    }
}

TEST_F(ServicesTest, TheStoreRemembersWhatLasts) {
    Get<Store>().Offer({{"coins", ProductKind::Consumable, 1.5}, {"pro", ProductKind::Lasting, 4.99}});
    EXPECT_EQ("$4.99", Get<Store>().PriceText("pro"));
    EXPECT_EQ("", Get<Store>().PriceText("unknown"));
    Get<Store>().Credited.Listen(this, [this](const std::string& id) { told += id + " "; });
    auto buy = [&](const char* id) {
        Get<Store>().Buy(id, Tell<PurchaseResult>("answer"));
        EXPECT_EQ("", told);
        return After(2);
    };
    EXPECT_EQ("pro answer 1; ", buy("pro"));
    EXPECT_EQ("coins answer 1; ", buy("coins"));
    EXPECT_EQ("answer 4; ", buy("unknown"));
    outside->GetStandIns().Purchases = PurchaseResult::Deferred;
    EXPECT_EQ("answer 3; ", buy("coins"));
    outside->GetStandIns().Reachable = false;
    EXPECT_EQ("answer 5; ", buy("coins"));
    outside->GetStore().Clear();
    Restart();
    EXPECT_EQ(std::vector<std::string>{"pro"}, Get<Store>().Owned());
}

TEST_F(ServicesTest, AnswerAsThePlayersFileSays) {
    folder.Write("saves/services.json", R"({"Reachable": false, "Adverts": "ClosedEarly", "Purchases": "Failed"})");
    Restart();
    EXPECT_FALSE(Get<Reachability>().Reachable());
    EXPECT_EQ(AdvertOutcome::ClosedEarly, outside->GetStandIns().Adverts);
    EXPECT_EQ(PurchaseResult::Failed, outside->GetStandIns().Purchases);
    EXPECT_TRUE(outside->GetStandIns().GameServer);
}

TEST_F(ServicesTest, ConsentGoesThroughItsForm) {
    auto& consent = Get<Consent>();
    auto run = [&] {
        consent.Update(Tell<bool>("update")), consent.Load(Tell<bool>("load")), consent.Show(Tell<bool>("show"));
        return After(0.1);
    };
    outside->GetStandIns().Consent = ConsentStatus::Required;
    consent.Show(Tell<bool>("show"));
    EXPECT_EQ("show 0; ", After(0.1));  // without a form
    EXPECT_EQ("update 1; load 1; show 1; ", run());
    EXPECT_EQ(ConsentStatus::Obtained, consent.Status());
    consent.Reset();
    outside->GetStandIns().Reachable = false;
    EXPECT_EQ("update 0; load 0; show 0; ", run());
}

TEST_F(ServicesTest, NotificationsAreKeptByIdUntilTheirTime) {
    auto& notifications = Get<Notifications>();
    const auto soon = clock.LocalTicks() + 2 * Clock::TicksPerSecond;
    notifications.Schedule({.Id = 1, .Title = "first", .LocalTicks = soon});
    notifications.Schedule({.Id = 1, .Title = "second", .LocalTicks = soon});
    EXPECT_EQ(2, notifications.ScheduleNew({.Title = "other", .LocalTicks = soon * 2}));
    ASSERT_EQ(2u, notifications.List().size());
    EXPECT_EQ("second", notifications.List()[0].Title);
    EXPECT_EQ(NotificationStatus::Scheduled, notifications.Status(1));
    After(3);
    EXPECT_EQ(NotificationStatus::Delivered, notifications.Status(1));
    notifications.Cancel(1);
    EXPECT_EQ(NotificationStatus::Unknown, notifications.Status(1));
    notifications.CancelAll();
    EXPECT_TRUE(notifications.List().empty());
}

TEST_F(ServicesTest, EventsKeepTheOrderOfTheirValues) {
    Get<Analytics>().Report("shop",
                            {{"z", 1},
                             {"a", {{"\"half\"", 0.1f}, {"kind", ProductKind::Lasting}, {"other", ProductKind(7)}}},
                             {"z", "two"}});
    const auto& event = outside->GetAnalytics().Sent().at(0);
    EXPECT_EQ("shop", event.Name);
    EXPECT_EQ(R"({"z":"two","a":{"\"half\"":0.1,"kind":"Lasting","other":"7"}})", event.Data.Text());
}

TEST_F(ServicesTest, TheServerTellsTheDevicesTime) {
    clock.SetUtc(638'355'968'000'000'000);
    auto ask = [&](const std::string& path) {
        Get<Web>().Get(GameServer::Local + path, {this, [this](const WebAnswer& answer) {
                                                      told = answer.Body + "/" + std::to_string(answer.Status);
                                                  }});
        EXPECT_EQ("", told);
        return After(0.1);
    };
    EXPECT_EQ("1700000000/200", ask("raft/time"));
    EXPECT_EQ("/404", ask("raft/player/generate"));
    outside->GetStandIns().Reachable = false;
    After(0.1);
    EXPECT_EQ("/0", ask("raft/time"));
}

TEST_F(ServicesTest, TheDeviceKeepsItsIdAndAKilledProgramLeavesNoTrace) {
    const std::string id = Get<Device>().Id();
    outside->GetStore().Set("a", "1");
    outside->GetStore().Clear();
    After(1);
    Get<Store>().Offer({{"pro", ProductKind::Lasting, 1}});
    Get<Store>().Buy("pro", {});
    outside->Abandon();
    After(2);
    Restart();
    EXPECT_EQ(id, Get<Device>().Id());
    EXPECT_FALSE(Get<Store>().Owns("pro"));
}

TEST_F(ServicesTest, NoticesComeInTheOrderOfADevice) {
    App& app = Get<App>();
    app.Paused.Listen(this, [this](bool paused) { told += paused ? "paused " : "resumed "; });
    app.Focused.Listen(this, [this](bool focused) { told += focused ? "focused " : "unfocused "; });
    const std::tuple<bool, bool, std::string> notices[] = {
        {true, false, "resumed "},  // a run's first
        {true, false, ""},
        {false, false, "unfocused "},
        {true, false, "focused "},
        {false, true, "unfocused paused "},
        {true, false, "resumed focused "},
    };
    for (const auto& [focused, minimised, expected] : notices) {
        told.clear();
        app.Notice(focused, minimised);
        EXPECT_EQ(expected, told);
    }
}
