// One text of the save is damaged, each in its turn.

#include "engine/scene/Scenes.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/record/PlayerManager.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>
#include <sqlite3.h>

#include <map>

using namespace engine;

namespace {

std::map<std::string, std::string> TextsIn(const std::string& file) {
    std::map<std::string, std::string> texts;
    sqlite3* database = nullptr;
    sqlite3_open(file.c_str(), &database);
    auto take = [](void* all, int, char** row, char**) {
        return (*static_cast<decltype(texts)*>(all))[row[0]] = row[1], 0;
    };
    EXPECT_EQ(SQLITE_OK, sqlite3_exec(database, "SELECT key, text FROM texts", take, &texts, nullptr));
    sqlite3_close(database);
    return texts;
}

}  // namespace

TEST(Damage, NoTextOfASaveStopsTheGameOrCostsAnother) {
    Play game;
    game.Expect("kept under");
    auto play = [&] {
        auto reaches = [&](const char* scene) {
            return game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
        };
        ASSERT_TRUE(reaches("Map"));
        game.Get<app::Loading>().LoadScene("Game");
        ASSERT_TRUE(reaches("Game"));
        game.Frames(2);
    };
    play();
    game.Get<player::PlayerManager>().GetPlayerJson()->Name = "Mira";
    game.Get<app::StatisticsAdd>().Fire("rope", 2);
    game.Get<app::GameSettings>().SetVolume1(0.25f);
    game.Get<app::GameSettings>().Save();
    game.Seconds(16);
    const std::string file = game.GetOutside().GetFiles().Saves() + "/store.db";
    game.Quit();
    const auto good = TextsIn(file);
    EXPECT_GT(good.size(), 10u);

    for (const auto& [key, text] : good) {
        SCOPED_TRACE(key);
        const std::string damaged = text.substr(0, text.size() / 2) + "?";
        std::filesystem::remove(file);
        {
            KeyValueStore store(file);
            for (const auto& [each, value] : good) store.Set(each, each == key ? damaged : value);
        }
        game.Start();
        play();
        ASSERT_TRUE(game.Get<player::PlayerManager>().GetPlayerJson());
        EXPECT_EQ(key == "player.data" ? "Player" : "Mira", game.Get<player::PlayerManager>().GetPlayerJson()->Name);
        EXPECT_EQ(key == "Settings.All" ? 1 : 0.25f, game.Get<app::GameSettings>().Volume1());
        EXPECT_EQ(2, game.Get<app::StatisticsManager>().Get("rope"));
        EXPECT_LT(game.Get<framework::TimeExit>().GetSecondAfterExit(), 60);
        if (text.starts_with('{')) {
            EXPECT_EQ(damaged, game.Get<KeyValueStore>().Get(key + ".unreadable1"));
        }
        game.Kill();
    }
    game.Start();
}
