#include "game/ads/analytics/AnalyticsRaft.h"

#include "engine/device/Device.h"
#include "game/ads/attribution/AnalyticsFirstPurchase.h"
#include "game/money/coins/CoinsType.h"
#include "game/quests/core/ModernQuest.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Reports {
    Play game{{.Scene = "Map"}};
    ads::AnalyticsRaft& raft = game.Get<ads::AnalyticsRaft>();
    std::size_t heard = Told().size();

    const std::vector<LocalAnalytics::Event>& Told() { return game.GetOutside().GetAnalytics().Sent(); }
    // What was reported since the last look, each as a line.
    std::vector<std::string> New() {
        std::vector<std::string> lines;
        for (; heard < Told().size(); ++heard)
            if (!Told()[heard].Name.starts_with("ad.preload"))
                lines.push_back(Told()[heard].Name + " " + Told()[heard].Data.Text());
        return lines;
    }
};
using Lines = std::vector<std::string>;

}  // namespace

TEST(AnalyticsRaft, ReportsAsARoadOfKeys) {
    Reports reports;
    auto& raft = reports.raft;
    const struct {
        std::function<void()> Do;
        Lines Expected;
    } cases[]{
        {[&] { raft.SendRateUs(); }, {"press_rate_us {}"}},
        {[&] { raft.CoinsAdd(money::CoinsType::Soft, 5, "Box"); }, {R"(coins {"Soft":{"add":{"Box":5}}})"}},
        {[&] { raft.GetItem("a.b", "Rope", 3); }, {R"(get.item {"a":{"b":{"Rope":"3"}}})"}},
        {[&] { raft.OnDublonSubstract("Shop/Box-Army", 4); },
         {R"(ad.coins.spend {"placement":{"Shop":{"Box":{"Army":4}}}})"}},
        {[&] { raft.OnDublonSubstract("a.b.c.d", 4); }, {}},
        {[&] { raft.OnDublonAdd("a/b/c", 4); }, {R"(ad.coins.get {"placement":{"a":{"b":4}}})"}},
        {[&] { raft.OnDublonAdd("", 4); }, {}},
        {[&] { raft.PurchaseTest("Coins", "Shop"); },
         {"games.purchase.test {\"Coins\":{\"userId\":\"" + reports.game.Get<Device>().Id() +
          "\",\"placement \":\"Shop\"}}"}},
        {[&] { reports.game.Get<ads::AnalyticsFirstPurchase>().SendFirstBuy("Coins", "OkFake", "Shop"); },
         {R"(games.firstpurchase.fake {"user_level":0,"name":"Coins","game_day":0,"placement":"Shop"})"}},
        {[&] { raft.OfferShowedDublons("Key", "Shop/Box"); },
         {R"(ad.impression.offer {"Dublon":{"Key":{"Box":"Shop"}}})",
          R"(ad.impression.offer {"Dublon":{"Key":"Shop/Box"}})"}},
        {[&] { raft.SendTrackingConfirmed("Failed", "from_shop", "Week2"); },
         {R"(Subscription.Confirmed {"Fail-Failed.Week2":{"from_shop":"Week2"}})"}},
        {[&] { raft.SendOpenExtractor("Camp", "Well", 2, 5, -1); },
         {R"(extractor.open {"location":"Camp","uid":"Well","level":2,"firstProduct":5})"}},
        {[&] { raft.ArtefactSell("Trader", 2, 3); },
         {R"(game.artifact {"sell":{"place":"Trader","rare":2,"stars":3}})"}},
    };
    for (const auto& each : cases) {
        each.Do();
        EXPECT_EQ(each.Expected, reports.New());
    }
}

TEST(AnalyticsRaft, TellsMilestonesOnceInTheLifeOfAnInstallation) {
    Reports reports;
    for (int i = 0; i < 6; ++i) reports.raft.ShowVideo();
    EXPECT_EQ((Lines{"tracking_ad_vast_count_1 {}", "tracking_ad_vast_count_2 {}", "tracking_ad_vast_count_5 {}"}),
              reports.New());
    reports.raft.PlayerSpend20Coins(15);
    reports.raft.PlayerSpend20Coins(5);
    reports.raft.PlayerSpend20Coins(50);
    EXPECT_EQ(Lines{"tracking_ad_coins_spent_20 {}"}, reports.New());

    reports.raft.PlayerInGameRetention();
    for (int hours : {10, 40, 30}) {  // 10, 50 and 80 after the first start
        reports.game.MoveDate(hours * 3600);
        reports.raft.PlayerInGameRetention();
        reports.raft.PlayerInGameRetention();
    }
    EXPECT_EQ((Lines{"tracking_retention_2 {}", "tracking_retention_3 {}"}), reports.New());
}

TEST(AnalyticsRaft, CountsTheStartsOfADailyQuestAlone) {
    Reports reports;
    quests::ModernQuest row{.Uid = "Logs", .EndConditions = {{.AnalyticsKey = "first"}}};
    const quests::FullInfoQuest quest{nullptr, &row};
    for (int i = 0; i < 2; ++i) {
        reports.raft.StartQuest(quest);
        reports.raft.StepQuest(quest, 0);
        reports.raft.StepQuest(quest, 1);
    }
    EXPECT_EQ((Lines{R"(game.funnel {"Logs":"Logs.start"})", R"(game.funnel {"first":"first.step_complete"})"}),
              reports.New());
    row.Kind = quests::ModernQuestKind::Daily;
    row.Uid = "Fish";
    reports.raft.StartQuest(quest);
    reports.raft.StartQuest(quest);
    const std::string start = R"(game.daily.quests {"Fish":"Fish.start"})";
    EXPECT_EQ((Lines{R"(game.daily.quests {"Fish":{"count":"0"}})", start,
                     R"(game.daily.quests {"Fish":{"count":"1"}})", start}),
              reports.New());
}

TEST(AnalyticsRaft, ReportsTheSessionAtEachFold) {
    Reports reports;
    reports.raft.EndSession();
    EXPECT_EQ(Lines{}, reports.New());
    reports.game.MoveDate(40 * 60);  // to 22:00
    const struct {
        int Minute, Seconds;
        std::string Start, Length;
    } cases[]{{15, 14, "22:00", "10"}, {16, 15, "22:30", "20"}, {46, 0, "23:00", "0"}};
    for (int index = 1, minute = 0; const auto& each : cases) {
        reports.game.MoveDate((each.Minute - minute) * 60);
        minute = each.Minute;
        reports.raft.StartSession();
        reports.game.MoveDate(-3600);  // summer time ends
        reports.game.Seconds(each.Seconds + 0.5);
        reports.raft.EndSession();
        reports.game.MoveDate(3600 - each.Seconds - 0.5);
        EXPECT_EQ(Lines{"sessions {\"order_number_" + std::to_string(index++) + "\":{\"start\":\"" + each.Start +
                        "\",\"length\":\"" + each.Length + "\",\"buildings\":\"0\"}}"},
                  reports.New());
    }
}
