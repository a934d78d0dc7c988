// Who lacks something is offered a quick way to it, and gets what he pays for once.

#include "engine/device/LocalServices.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consume.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/record/PlayerManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace chains;

namespace {

struct UsefulHints : testing::Test {
    UsefulHints() { game.Seconds(1); }
    int& Dublons() { return game.Get<player::PlayerManager>().GetPlayerJson()->Dublon; }
    int Scale(const std::string& uid) {
        return game.Get<player::ICharacteristicManager>().GetCharacteristic(uid)->Value();
    }
    void Choose(UsefulHintsType type, const std::string& button) {
        const std::string hint = "UsefulHints/" + engine::ToText(type);
        game.Get<UsefulHintsShow>().Fire(type);
        game.Seconds(0.7);
        game.Screenshot("useful-" + engine::ToText(type));
        game.Finger().Tap(game.At(hint + "/Buttons/" + button));
        game.Seconds(6);  // also until the timer has run out
        const engine::SceneObject* left = game.Find(hint);
        EXPECT_FALSE(left && left->ActiveInScene());
    }
    AfterStory game;
};

}  // namespace

TEST_F(UsefulHints, SellWhatTheBodyLacks) {
    for (const char* scale : {"Hunger", "Thirst"})
        game.Get<player::ICharacteristicManager>().Change(scale,
                                                          {.Type = player::EffectType::to, .Goal = 30, .Value = 100});
    game.Get<player::IHealth>().Change(-50, "test");
    ASSERT_LT(Scale("Hunger"), 40);
    Dublons() = 65;
    Choose(UsefulHintsType::Food, "Pay");
    EXPECT_GT(Scale("Hunger"), 97);
    Choose(UsefulHintsType::Water, "Pay");
    EXPECT_GT(Scale("Thirst"), 97);
    Choose(UsefulHintsType::Health, "Pay");
    EXPECT_EQ(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());
    int eaten = 0;
    game.Get<app::Consume>().Listen(&game, [&](const items::Item& item) { eaten += item.Uid.Uid == "Antidot"; });
    Choose(UsefulHintsType::Antidot, "Pay");
    EXPECT_EQ(1, eaten);
    EXPECT_EQ(0, Dublons());
    Choose(UsefulHintsType::Antidot, "Pay");
    EXPECT_EQ(1, eaten) << "he can't pay any more";
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_EQ(0, Dublons());
    EXPECT_GT(Scale("Thirst"), 90);
}

TEST_F(UsefulHints, GiveThingsForAVideo) {
    const auto count = [this](const char* thing) {
        return game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Count(thing);
    };
    const int logs = count("Log");
    Choose(UsefulHintsType::Log, "Video");
    EXPECT_EQ(logs + 10, count("Log"));
    Choose(UsefulHintsType::PickAxe, "Video");
    EXPECT_EQ(1, count("PickAxe"));
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_EQ(logs + 10, count("Log"));
}
