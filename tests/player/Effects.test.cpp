// What food, time away and skills make of the body.

#include "game/app/save/BlockMechanicsService.h"
#include "game/player/effects/EffectFabric.h"
#include "game/player/effects/EffectRealTime.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/effects/EffectsManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/ui/windows/PauseSettings.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace player;

namespace {

// Checks how effects change the player's scales through play, absence, blocked mechanics and
// skills. A test may swap in its own effect rows first, then starts and ends effects with named
// events or lets time pass, and reads the scales back. Time comes in two kinds: Seconds runs the
// game, whereas Away moves the date and has the missed time worked off at once.
struct Eater {
    Eater() { game.Seconds(1); }
    // Reads the rows into the table the game itself uses. ASSERT_TRUE needs a void function, and a
    // failure leaves only this helper, not the test that called it.
    void Rows(const std::string& effects) {
        ASSERT_TRUE(engine::FromJson("{ \"_effects\": [" + effects + "] }", game.Get<EffectsData>()));
    }
    int Scale(const std::string& uid) { return game.Get<ICharacteristicManager>().GetCharacteristic(uid)->Value(); }
    // Asks for the difference to the present value: from 70 to 100 that is an increment of 30. The
    // goal of 1000 is out of reach, so only the scale's own limits can stop the change.
    void Set(const std::string& uid, int value) {
        game.Get<ICharacteristicManager>().Change(uid, {EffectType::increment, 1000, value - Scale(uid), "test"});
    }
    void Say(const std::string& event) { game.Get<app::CharacteristicChanged>().Fire(event); }
    // Stores the level, then fires a signal for each effect type of the skill, so that whoever
    // listens takes up the new strength.
    void Learn(const std::string& skill) {
        game.Get<SkillsUpSaver>().AddLevel(skill);
        for (const SkillEffectType type : game.Get<SkillsData>().Get(skill)->Effects)
            game.Get<SkillEffectChange>().Fire(type);
    }
    void Away(double seconds) {
        game.MoveDate(seconds);
        game.Get<EffectRealTime>().Activate(game.Get<EffectsManager>());
    }
    AfterStory game;
};

// Hunger and starvation are marked as real time and go on during an absence. The armour action
// isn't, and it is also one that is taken back at its end.
constexpr const char* Hungry = R"(
    { "Uid": "Hunger.norm", "Actions": [{ "Characteristic": "Hunger", "Type": "down", "Value": 1, "RepeatTime": 60, "IsRealTime": true },
                                        { "Characteristic": "Armor", "Type": "increment", "Goal": 100, "Value": 5, "IsInvertOnEnd": true }] },
    { "Uid": "Hunger.starvation", "Actions": [{ "Characteristic": "Health", "Type": "down", "Value": 1, "RepeatTime": 5, "IsRealTime": true }] })";

}  // namespace

TEST(Effects, RunOnWhileTheGameIsClosedButKillNobody) {
    Eater eater;
    eater.Rows(Hungry);
    eater.Set("Hunger", 100);
    eater.Away(3590);
    // 60 points are gone after 3590 seconds, although only 59 whole minutes fit into them.
    EXPECT_EQ(40, eater.Scale("Hunger"));
    EXPECT_EQ(0, eater.Scale("Armor")) << "what nobody would take back";
    // A clock set back by two hours neither drains nor refunds anything.
    eater.Away(-7200);
    EXPECT_EQ(40, eater.Scale("Hunger"));
    // Enough to empty hunger and then starve him many times over, yet health must stop at 1.
    eater.Away(1e9);  // years
    EXPECT_EQ(0, eater.Scale("Hunger"));
    EXPECT_EQ(1, eater.game.Get<IHealth>().GetCurrent());
}

TEST(Effects, ThatLendGetBackWhatPassed) {
    Eater eater;
    eater.Rows(
        R"({ "Uid": "Hat", "Actions": [{ "Characteristic": "Armor", "Type": "increment", "Goal": 100, "Value": 2, "IsInvertOnEnd": true }] },
                  { "Uid": "Curse", "EndConditions": ["Cure.on"], "Actions": [{ "Characteristic": "Thirst", "Type": "maxLimit", "Goal": -30, "IsInvertOnEnd": true }] })");
    auto& pause = eater.game.Get<ui::PauseSettings>();
    eater.Say("Hat.on");
    pause.Fire(true);
    eater.Say("Hat.off");
    EXPECT_EQ(0, eater.Scale("Armor")) << "also while a window is open";
    // The other way round: put on while paused and taken off after the pause, the hat must leave
    // no armour behind.
    eater.Say("Hat.on");
    pause.Fire(false);
    eater.Say("Hat.off");
    EXPECT_EQ(0, eater.Scale("Armor")) << "it never came";

    const ICharacteristic& thirst = *eater.game.Get<ICharacteristicManager>().GetCharacteristic("Thirst");
    eater.Say("Curse.on");
    EXPECT_EQ(70, thirst.Max());
    // The curse names Cure.on as its end condition, so it ends without a Curse.off and the upper
    // limit returns from 70 to 100.
    eater.Say("Cure.on");
    EXPECT_EQ(100, thirst.Max());
}

TEST(Effects, WaitUntilTheirMechanicIsOpen) {
    Eater eater;
    eater.game.Get<app::BlockMechanicsService>().Block(app::EMechanic::Thirst);
    eater.game.Seconds(60);
    // Thirst stands still for the minute. Hunger isn't blocked, and its fall shows that time did
    // run.
    EXPECT_EQ(70, eater.Scale("Thirst"));
    EXPECT_EQ(58, eater.Scale("Hunger"));
    eater.Say("Bottle.on");
    EXPECT_EQ(100, eater.Scale("Thirst"));
}

TEST(Effects, AreBetterForTheSkilledUntilANewGame) {
    Eater eater;
    eater.game.Get<IHealth>().Change(-90, "test");
    for (int level = 0; level < 3; ++level) eater.Learn("Healer"), eater.Learn("IronStomach");
    eater.Say("MedKit.on");
    EXPECT_EQ(10 + 78, eater.game.Get<IHealth>().GetCurrent());
    // Going down to 0 and up again enters the bands afresh, so the wait for the next point starts
    // here. It comes after 38 but within 40 seconds.
    eater.Set("Hunger", 0), eater.Set("Hunger", 50);
    eater.game.Seconds(38);
    EXPECT_EQ(50, eater.Scale("Hunger"));
    eater.game.Seconds(2);
    EXPECT_EQ(49, eater.Scale("Hunger"));

    EffectsData table;
    ASSERT_TRUE(engine::FromJson(
        R"({ "_effects": [{ "Uid": "Soup", "Actions": [{ "Characteristic": "Hunger", "Value": 20 }] }] })", table));
    // Each coefficient applies to the original 20, not to the last result: 1.4 gives 28, not 35. A
    // coefficient of 1 leaves the 28 in place, and only ForgetChanges brings back 20.
    for (const auto& [coef, value] : {std::pair{1.25f, 25}, {1.4f, 28}, {1.f, 28}}) {
        table.ChangeEffectOnCoef("Soup", coef, {"Hunger"});
        EXPECT_EQ(value, table.GetData("Soup")->Actions[0].Value);
    }
    table.ForgetChanges();
    EXPECT_EQ(20, table.GetData("Soup")->Actions[0].Value);
}
