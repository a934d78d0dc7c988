// Texts of a save are damaged. A start without a service, the menu or the HUD, or with an exception, is no start.

#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/mail/MailManager.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>
#include <sqlite3.h>
#include <unistd.h>

#include <map>
#include <regex>

namespace offers {
class ShopSubscriptionWindowManager;
}
using namespace engine;

namespace {

using Texts = std::map<std::string, std::string>;

Texts TextsIn(const std::string& file) {
    Texts texts;
    sqlite3* database = nullptr;
    sqlite3_open(file.c_str(), &database);
    auto take = [](void* all, int, char** row, char**) { return (*static_cast<Texts*>(all))[row[0]] = row[1], 0; };
    EXPECT_EQ(SQLITE_OK, sqlite3_exec(database, "SELECT key, text FROM texts", take, &texts, nullptr));
    sqlite3_close(database);
    return texts;
}

std::string WithNumbers(const std::string& text, const char* number) {
    static const std::regex whole(R"(-?\d+(\.\d+)?)"), member(R"(([:\[,])-?\d+(\.\d+)?)");
    return std::regex_match(text, whole) ? number : std::regex_replace(text, member, std::string("$1") + number);
}
std::string Cut(const std::string& text) { return text.substr(0, text.size() / 2) + "?"; }
std::string OfAnotherKind(const std::string& text) { return text.starts_with('{') ? "[7]" : "{}"; }
std::string Words(const std::string& text) { return WithNumbers(text, "\"word\""); }
std::string Huge(const std::string& text) { return WithNumbers(text, "1e30"); }
std::string Largest(const std::string& text) { return WithNumbers(text, "2147483647"); }
std::string Negative(const std::string& text) { return WithNumbers(text, "-7"); }

// Without these the whole save comes from its copy.
bool IsVital(const std::string& key) {
    return key == "player.data" || key.starts_with("save.data.list.new.build.Raft");
}

struct Damage : testing::Test {
    Restless game{5, {}};  // from the splash over the menu
    std::string file = game.GetOutside().GetFiles().Saves() + "/store.db";
    Texts good;

    // He has done and bought much, and is away for two days.
    void SetUp() override {
        ASSERT_TRUE(game.FindsBack());
        game.Get<app::PlayerManager>().GetPlayerJson()->Name = "Mira";
        game.Get<app::GameSettings>().SetVolume1(0.25f);
        game.Get<app::GameSettings>().Save();
        game.GoDown();
        for (int i = 0; i < 100; ++i) game.PressAny(), game.Frames(20);
        ASSERT_TRUE(game.FindsBack()) << game.Did;
        BuyAndFind();
        ASSERT_TRUE(game.FindsBack());
        game.Seconds(16);
        game.Quit();
        game.MoveDate(48 * 3600);
        good = TextsIn(file);
        for (const char* key : {"onBoarding.current", "funded.box.already.buy", "extend.is.done", "save.last.events"})
            ASSERT_TRUE(good.contains(key)) << key;
    }
    void BuyAndFind() {
        using Subscription = offers::ShopSubscriptionWindowManager;
        game.Get<ui::WindowsController>().Window<Subscription, offers::ESubscriptionType>().Fire(
            offers::ESubscriptionType::from_shop);
        game.Seconds(0.6);
        game.Tap("ShopSubscriptionWindow/Main/First/Continue");
        game.Tap("ShopSubscriptionWindow/Main/Second/Periods/Month");
        game.Get<shop::FundedBoxShop>().Buy(0, {});
        game.Seconds(2);
        game.Get<items::PlayerBackpacksManager>().SetExtendTo(3);
        game.Get<shop::MailManager>().PutLootbox("Tin", 3);
        game.Get<loot::ITreasureReceiver>().Add();
        game.Get<offers::PerkAddSignal>().Fire(7, "test");
        game.Get<offers::CollectIdols>().Fire({{"IdolFrog"}, {}});
        game.Get<ads::AnalyticsRaft>().StepQuest("test", "test");
        game.Seconds(8);
    }

    void StartWith(const Texts& texts) {
        std::filesystem::remove(file);
        {
            KeyValueStore store(file);
            for (const auto& [key, value] : texts) store.Set(key, value);
        }
        game.Start();
    }
    // Whether a game with these texts damaged is whole.
    bool Starts(const std::vector<std::string>& keys, std::string (*damage)(const std::string&)) {
        Texts texts = good;
        for (const std::string& key : keys) texts[key] = damage(good[key]);
        const std::size_t before = game.Log().size();
        StartWith(texts);
        const bool isThere = game.FindsBack();
        const bool isWhole =
            isThere && std::none_of(game.Log().begin() + static_cast<std::ptrdiff_t>(before), game.Log().end(),
                                    [](const LogMessage& each) { return each.Text.starts_with("[Container]"); });
        for (const std::string& key : keys)
            if (isThere && damage == Cut && good[key].starts_with('{')) {
                const auto& store = game.Get<KeyValueStore>();  // nobody may have read it yet
                EXPECT_TRUE(store.Get(key + ".unreadable1") == texts[key] || store.Get(key) == texts[key]) << key;
            }
        game.Kill();
        return isWhole;
    }
};

}  // namespace

TEST_F(Damage, NoTextOfASaveStopsTheGameOrCostsAnother) {
    constexpr std::size_t AtOnce = 20;
    std::vector<std::string> keys;
    for (const auto& [key, text] : good)
        if (!IsVital(key)) keys.push_back(key);
    for (const auto damage : {Cut, OfAnotherKind, Words, Huge, Largest, Negative})
        for (std::size_t first = 0; first < keys.size(); first += AtOnce) {
            const std::vector<std::string> some(keys.begin() + first,
                                                keys.begin() + std::min(first + AtOnce, keys.size()));
            if (Starts(some, damage)) continue;
            for (const std::string& key : some) EXPECT_TRUE(Starts({key}, damage)) << key << ": " << damage(good[key]);
        }
}

// One flipped bit in what matters most costs the play since the last start, not the raft.
TEST_F(Damage, AVitalTextTakesTheWholeSaveFromItsCopy) {
    std::filesystem::remove(file + ".copy");
    StartWith(good);
    ASSERT_TRUE(game.FindsBack());
    for (int i = 0; i < 500 && !std::filesystem::exists(file + ".copy"); ++i) usleep(10'000);
    game.Quit();
    for (const char* key : {"player.data", "save.data.list.new.build.Raft_Island"}) {
        SCOPED_TRACE(key);
        Texts texts = good;
        ASSERT_TRUE(texts.contains(key));
        texts[key] = Cut(texts[key]);
        texts["since.the.copy"] = "1";
        StartWith(texts);
        ASSERT_TRUE(game.FindsBack());
        EXPECT_FALSE(game.Get<KeyValueStore>().Has("since.the.copy"));
        EXPECT_EQ("Mira", game.Get<app::PlayerManager>().GetPlayerJson()->Name);
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("AlertsWindow"); }, 20));
        game.Seconds(0.5);
        game.Screenshot("save-was-damaged");
        game.Kill();
    }
}

TEST(DamagedStrength, CanBeSpentAndComesBack) {
    for (const char* current : {"1e30", "-1e30"}) {
        const std::string saved = std::string("{\"Current\":") + current + ",\"Max\":100,\"LastTimePlus\":0}";
        Play game({.Scene = "Game", .Saved = [&](KeyValueStore& store) { store.Set("stamina.saved", saved); }});
        auto& strength = game.Get<craft::ICraftStaminaManager>();
        strength.Add(20);
        const int before = strength.GetCurrent();
        EXPECT_LE(20, before);
        strength.Spend(10);
        EXPECT_EQ(before - 10, strength.GetCurrent());
    }
}
