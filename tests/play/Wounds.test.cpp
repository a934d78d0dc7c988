// Wounds that go on: build/play/wounds-*.png.

#include "engine/gui/Canvas.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/player/effects/UiEffectPanel.h"
#include "game/ui/widgets/PriceButtons.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

// Stands in for the player as a target and adds up what the wound takes from him in Lost. It has
// no health, so nothing but the effect's own rules can end the wound.
struct Victim final : engine::Trackable, creatures::IEnemyTarget {
    creatures::EnemyTargetType MyType() const override { return creatures::EnemyTargetType::Player; }
    int Priority() const override { return 0; }
    bool IsDamageable() const override { return true; }
    bool IsDestroyed() const override { return false; }
    // A hit must come under the effect's name, not under that of the snake which Bite also passes,
    // and must not count as an active blow.
    void DoDamage(int damage, const std::string& enemy, engine::Vector3, bool activeDamage) override {
        EXPECT_EQ("Poison", enemy);
        EXPECT_FALSE(activeDamage);
        Lost += damage;
    }
    void DoEffectDamage(const std::string&, const std::string&) override {}
    engine::Vector3 GetPosition() const override { return {}; }
    engine::Quaternion GetRotation() const override { return {}; }
    float GetAngleView() const override { return 0; }
    void ListenOnDestroy(engine::Callback<creatures::IEnemyTarget&>) override {}
    float GetSpeed() const override { return 0; }
    int Lost = 0;
};

// The victim belongs to the fixture and not to the game's world, so his Lost goes on counting
// across Kill and Start.
struct Bitten : AfterStory {
    Bitten() { Seconds(1.5); }
    void Bite() { Get<enemies::EnemyEffectDamage>().Fire(victim, "Poison", "Snake"); }
    Victim victim;
};

}  // namespace

TEST(Wounds, HurtUntilTheirTimeIsOver) {
    Bitten game;
    game.Bite();
    // The poison takes one every two seconds: 2, 4 and 6 make three. The extra tenth keeps the
    // check clear of the moment of the hit.
    game.Seconds(6.1);
    EXPECT_EQ(3, game.victim.Lost);
    game.Screenshot("wounds-poison");
    game.Bite();  // no second one beside it
    game.Seconds(26);
    // Fourteen hits take 28 seconds. At 32.1 seconds a renewed or doubled wound would have taken
    // more.
    EXPECT_EQ(14, game.victim.Lost);
    game.Bite();
    // Five seconds would hold two hits, so an unchanged sum shows that the third bite did nothing.
    // Ten seconds later a bite works again.
    game.Seconds(5);
    EXPECT_EQ(14, game.victim.Lost) << "too soon";
    game.Seconds(10);
    game.Bite();
    game.Seconds(2.1);
    EXPECT_EQ(15, game.victim.Lost);
}

TEST(Wounds, RestWithTheFightAndEndByAMedicine) {
    Bitten game;
    game.Bite();
    game.Seconds(4.1);
    game.Tap("UIControll/Backpack", 10);
    EXPECT_EQ(2, game.victim.Lost) << "nobody is hurt behind a window";
    game.PressBack();
    game.Seconds(0.5);
    EXPECT_EQ(3, game.victim.Lost) << "what was due comes once";
    EXPECT_GT(game.At("EffectPanel/Row").Children().front()->Get<engine::Group>()->Alpha(), 0.5f) << "its sign is back";
    game.Give("Antidot");
    game.Get<items::Consumator>().Consume(
        *game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags().GetFirstCellWithItem("Antidot"));
    // The wound still had eleven hits to come, which would fit into these 50 seconds. The next
    // bite and its five seconds still lie within the minute of protection.
    game.Seconds(50);
    game.Bite();
    game.Seconds(5);
    EXPECT_EQ(3, game.victim.Lost) << "it protects for a minute";
}

// Who taps the sign of his wound is told of it, and takes the medicine there and then.
TEST(Wounds, AreCuredWhereTheyAreSeen) {
    Bitten game;
    // Two are given, so that a second one could be lost if both presses counted.
    game.Give("Antidot", 2);
    game.Bite();
    game.Seconds(2.1);
    game.Finger().Tap(*game.At("EffectPanel/Row").Children().front());
    game.Seconds(0.6);
    game.Screenshot("wounds-hint");
    for (int press = 0; press < 2; ++press) {
        game.Finger().Tap(game.At("HintButtonView").GetAllBelow<ui::UIButtonTextIconCount>().front()->Object());
        game.Frames(4);
    }
    game.Seconds(0.6);
    game.Screenshot("wounds-cured");
    EXPECT_EQ(1, game.Has("Antidot")) << "a double press takes one";
    // Time for five more hits, so a sum that stays at 1 shows that the wound is over and not just
    // hidden.
    game.Seconds(10);
    EXPECT_EQ(1, game.victim.Lost);
}

TEST(Wounds, EndWithTheProgram) {
    Bitten game;
    // The world is asked for at each call, so the same count works before and after the restart.
    const auto shown = [&] {
        return std::ranges::count_if(game.GetWorld().FindAll<player::UiEffect>(),
                                     [](const auto* each) { return each->Uid() == "Poison.enemy"; });
    };
    game.Bite();
    game.Seconds(3);
    EXPECT_EQ(1, shown());
    game.Give("Log");  // anything that is saved
    game.Kill();
    game.Start();
    // Without the game back on screen the rest would prove nothing, so the test ends here if it
    // doesn't come.
    ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    game.Seconds(3);
    EXPECT_EQ(0, shown());
    EXPECT_EQ(1, game.victim.Lost);
    // This bite hurts, so the restart has dropped the wait between two wounds as well as the wound
    // itself.
    game.Bite();  // nor is he protected
    game.Seconds(2.2);
    EXPECT_EQ(2, game.victim.Lost);
}
