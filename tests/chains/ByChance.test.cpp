// The story taken by chance: keys in any order, chains that are cut short, kills between any two frames. Whatever came
// before, it goes on, opens what it should and nothing else, and each chain ends once.

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/Scenes.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/steps/StepParameters.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/offers/perks/FreePerksService.h"
#include "game/player/health/IHealth.h"
#include "game/quests/core/ConditionCheckerUtil.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using namespace chains;
using app::EMechanic;

namespace {

struct Story {
    Story(std::uint64_t seed, std::string content = "")
        : chance(seed), game({.Scene = "Game", .Content = std::move(content)}) {}

    const std::vector<ChainValue>& Rows() { return game.Get<ChainsData>().Chains; }
    IChain* Find(ChainPlace place, const std::string& uid) {
        return game.Get<ChainsState>().Find(place, [&](const IChain& chain) { return chain.Uid() == uid; });
    }
    IChain* Running(const std::string& uid) {
        for (const auto place : {ChainPlace::Active, ChainPlace::Background, ChainPlace::Interrupted})
            if (IChain* chain = Find(place, uid)) return chain;
        return nullptr;
    }
    IChain* Running() {
        auto& state = game.Get<ChainsState>();
        for (const auto place : {ChainPlace::Active, ChainPlace::Background, ChainPlace::Interrupted})
            if (IChain* chain = state.Find(place)) return chain;
        return nullptr;
    }
    bool IsOver() {
        return std::ranges::all_of(Rows(), [&](const ChainValue& row) {
            return Find(ChainPlace::Finished, row.Uid) || (IsAside(row) && !Running(row.Uid));
        });
    }
    std::string Where() {
        std::string all;
        for (const auto place : {ChainPlace::Triggered, ChainPlace::Active, ChainPlace::Background,
                                 ChainPlace::Interrupted, ChainPlace::Pending})
            game.Get<ChainsState>().Find(place, [&](const IChain& chain) {
                all += " " + chain.Uid() + "." + (chain.CurrentStep() ? chain.CurrentStep()->Uid() : "") + "/" +
                       std::to_string(int(place)) + (chain.IsInterrupted() ? "!" : "");
                return false;
            });
        return all;
    }
    void Happens(const std::string& key) {
        if (!key.empty()) game.Get<app::StatisticsAdd>().Fire(key, 1);
    }
    void Again(bool killed) {
        killed ? game.Kill() : game.Quit();
        game.Start();
    }
    void GoTo(const std::string& scene) {
        game.Get<app::Loading>().LoadScene(scene);
        game.Until([&] { return game.GetWorld().Get<engine::Scenes>().Active().Name() == scene; });
    }
    void EachEndedOnce() {
        for (const ChainValue& row : Rows())
            EXPECT_EQ(Find(ChainPlace::Finished, row.Uid) ? 1 : 0,
                      game.Get<app::StatisticsManager>().Get(GetChainEndEvent(row.Uid)))
                << row.Uid;
    }

    engine::Random chance;
    engine::Play game;
};

// --- That of the game: one chain after the other ---

struct RealStory : Story {
    using Story::Story;

    // How many steps have begun, all chains together. What they opened is open, what is still to come is closed.
    int Check() {
        const auto goesOn = [&] { return Running() || IsOver(); };
        EXPECT_TRUE(game.Until(goesOn, 5)) << "it stands still:" << Where();  // once the place is there
        int begun = 0;
        EMechanic open = EMechanic::Nothing, all = open;
        std::set<std::string> recipes, closed, free, dear;
        for (const ChainValue& row : Rows()) {
            const IChain* active = Running(row.Uid);
            bool isBehind = active || Find(ChainPlace::Finished, row.Uid);
            for (const ChainStepValue& step : row.Steps) {
                const bool isNow = active && active->CurrentStep()->Uid() == step.Uid;
                if (isNow && step.Type != EStep::ScreenHint)  // shows, talks and cards shut these for a while
                    all = all & ~(EMechanic::Move | EMechanic::Look | EMechanic::HudButtons);
                begun += isBehind;
                all |= step.UnblockedMechanics;
                if (isBehind) open = (open | step.UnblockedMechanics) & ~step.BlockedMechanics;
                (isBehind ? recipes : closed).insert(step.UnblockedRecipes.begin(), step.UnblockedRecipes.end());
                for (const std::string& each : StepParameters(step.FreeEntities).All("freeBuilding:"))
                    (isNow ? free : dear).insert(each);
                for (const std::string& each : StepParameters(step.FreeEntities).All("freeWhileNone:"))
                    (isNow ? free : dear).insert(each);  // he has built nothing
                if (isNow) isBehind = false;
            }
        }
        for (unsigned gate = 1; gate; gate <<= 1)
            if (Has(all, EMechanic(gate))) {
                EXPECT_EQ(!Has(open, EMechanic(gate)), app::BlockMechanicsService::IsBlocked(EMechanic(gate)))
                    << engine::ToText(EMechanic(gate));
            }
        auto& state = game.Get<craft::RecipesState>();
        for (const std::string& each : recipes) EXPECT_TRUE(state.GetRecipe(each)->IsAvailable) << each;
        for (const std::string& each : closed)
            EXPECT_EQ(recipes.contains(each), state.GetRecipe(each)->IsAvailable) << each;  // two steps may open it
        for (const std::string& each : free) EXPECT_TRUE(craft::BlockRecipesService::IsFree(each)) << each;
        EXPECT_EQ(free.size(), craft::BlockRecipesService::FreeAmount());
        EachEndedOnce();
        return begun;
    }

    std::vector<std::string> Keys(const ChainStepValue& step) {
        return StepParameters(step.Parameters).All("condition:");
    }
    std::string KeyOfNow() {
        const IChain* active = Running();
        const ChainValue& row = *std::ranges::find(Rows(), active->Uid(), &ChainValue::Uid);
        const ChainStepValue& step = *std::ranges::find(row.Steps, active->CurrentStep()->Uid(), &ChainStepValue::Uid);
        if (step.Type == EStep::UiGuide)
            game.Get<FingerClicked>().Fire(StepParameters(step.Parameters).Get("element:"));
        if (step.Type == EStep::FpsTutorial) game.Get<ui::WindowsController>().CloseAllWindows();
        const auto keys = Keys(step);
        return keys.empty() ? "" : chance.Pick(keys);
    }
    std::string AnyKey() {
        const auto keys = Keys(chance.Pick(chance.Pick(Rows()).Steps));
        return keys.empty() ? "" : chance.Pick(keys);
    }
    // All that one asks for is done, and paid.
    bool FinishQuest() {
        for (const quests::FullInfoQuest& quest : game.Get<quests::IModernQuestSaver>().GetFullInfo()) {
            if (!quest.IsIn(quests::ModernQuestState::Run) || !quest.IsOfStory()) continue;
            const int steps = static_cast<int>(quest.SaveValue->Remaining.size());
            for (int i = 0; i < steps; ++i) game.Get<quests::ConditionCheckerUtil>().CompleteStep(quest.Uid(), i);
            game.Frames(2);
            game.Get<ui::WindowsController>().CloseAllWindows();
            return true;
        }
        return false;
    }
    bool IsLed() {
        const IChain* active = Running();
        const ChainValue& row = *std::ranges::find(Rows(), active->Uid(), &ChainValue::Uid);
        const auto step = std::ranges::find(row.Steps, active->CurrentStep()->Uid(), &ChainStepValue::Uid);
        return step != row.Steps.end() && (step->Type == EStep::NarrativeCard || step->Type == EStep::Cutscene);
    }
    std::string Something() {
        const int what = chance.Int(0, 16);
        if (what < 7 && FinishQuest()) return "quest";
        if (what < 10 && IsLed()) return game.Seconds(7), "watched";
        if (what < 10) {
            const std::string key = what < 8 ? KeyOfNow() : AnyKey();
            Happens(key);
            return key;
        }
        if (what == 10) return game.Fold(5), "folded";
        if (what == 11) return game.Seconds(chance.Float(0, 2)), "time";
        if (what == 12) return game.Frames(chance.Int(0, 3)), Again(true), "killed";
        if (what == 13) return Again(false), "closed";
        if (what == 14) return GoTo("Map"), GoTo("Game"), "menu";
        if (chance.Chance(0.7f) || Running()->Uid() == "Story") return "nothing";  // others wait for its quests
        game.Get<TriggerChain>().Fire(Running()->Uid(), false);
        return "cut short";
    }
};

}  // namespace

TEST(TheStoryByChance, GoesOnAndOpensWhatItShould) {
    RealStory story(1);
    story.game.Frames(story.chance.Int(1, 5));
    int begun = 0;
    std::string before;
    for (int i = 0; i < 200 && !story.IsOver(); ++i) {
        before += " " + story.Something();
        story.game.Get<player::IHealth>().Change(200, "test");  // nobody feeds him
        if (story.chance.Chance(0.1f)) story.Again(true), before += " and killed at once";
        story.game.Frames(3);
        const int now = story.Check();
        EXPECT_GE(now, begun) << "it went back";
        begun = now;
        ASSERT_FALSE(HasFailure()) << before;
    }
}

// --- Any other: beside each other, broken off, sent back, changed by updates ---

namespace {

struct AnyTable {
    explicit AnyTable(engine::Random& chance) : chance(chance) {
        for (int count = chance.Int(3, 7); count > 0; --count) AddChain();
    }
    // By its own key, or after another's end.
    void AddChain() {
        ChainValue chain{.Uid = Name("Chain")};
        if (rows.empty())
            chain.Start.IsFirst = true;
        else if (chance.Chance(0.5f))
            chain.Start.PreviousChainUid = chance.Pick(rows).Uid;
        else
            chain.Start.Trigger = "begin." + chain.Uid;
        for (int count = chance.Int(1, 5); count > 0; --count)
            chain.Steps.push_back(Step(!chain.Start.Trigger.empty()));
        rows.push_back(std::move(chain));
    }
    // What an update does under a save.
    void Change() {
        ChainValue& chain = chance.Pick(rows);
        switch (chance.Int(0, 4)) {
            case 0:
                return AddChain();
            case 1:
                return void(chance.Pick(chain.Steps).Uid = Name("Step"));
            case 2:
                return void(chain.Steps.push_back(Step(false)));
            default:
                if (chain.Steps.size() > 1) chain.Steps.erase(chain.Steps.begin() + chance.Int(0, chain.Steps.size()));
        }
    }
    std::string Text() const {
        ChainsData table;
        table.Chains = rows;
        return engine::ToJson(table);
    }
    std::string Told() const {
        std::string told;
        for (const ChainValue& chain : rows) {
            told += "\n" + chain.Uid + " " + chain.Start.Trigger + chain.Start.PreviousChainUid + ":";
            for (const ChainStepValue& step : chain.Steps)
                told += " " + step.Uid + "=" + engine::ToText(step.Type) + "," +
                        engine::ToText(step.interruptBehaviourType) +
                        (step.Parameters.back()[0] == 'b' ? ",beside" : "");
        }
        return told;
    }

private:
    std::string Name(const char* kind) { return kind + std::to_string(++named); }
    ChainStepValue Step(bool comesAgain) {
        using enum EStep;
        ChainStepValue step{.Uid = Name("Step")};
        step.Type = chance.Pick(kinds);
        switch (step.Type) {
            case ScreenHint:
                step.Parameters = {"condition: " + step.Uid};
                break;
            case Dialog:
                step.Parameters = {"dialog: " + step.Uid, "waitForEnd: true"};
                break;
            case UiGuide:
                step.Parameters = {"element: " + step.Uid};
                break;
            default:
                step.Parameters = {"any: " + step.Uid};
        }
        if (chance.Chance(0.3f)) step.Parameters.push_back("background: true");
        do {
            step.interruptBehaviourType = EInterruptBehaviour(chance.Int(0, 6));
        } while (step.interruptBehaviourType == EInterruptBehaviour::Skip && !comesAgain);
        if (chance.Chance(0.3f)) step.Flags = EStepFlags::InterruptOnResetReplace;
        step.UnblockedMechanics = EMechanic(1 << chance.Int(0, 27));
        if (chance.Chance(0.3f)) step.FreeEntities = {"freeBuilding: Rope", "freePerk: Catcher"};
        return step;
    }

public:
    std::vector<ChainValue> rows;

private:
    engine::Random& chance;
    const std::vector<EStep> kinds{EStep::ScreenHint, EStep::ScreenHint, EStep::Dialog,     EStep::UiGuide,
                                   EStep::Empty,      EStep::Cutscene,   EStep::AttackMode, EStep::NarrativeCard};
    int named = 0;
};

struct AnyStory : Story {
    using Story::Story;
    void Does(const ChainStepValue& step) {  // what ends that step, if it runs
        const std::string what = StepParameters(step.Parameters).First();
        if (step.Type == EStep::ScreenHint) Happens(what);
        if (step.Type == EStep::Dialog) Happens("dialog.close." + what);
        if (step.Type == EStep::UiGuide) game.Get<FingerClicked>().Fire(what);
    }
    void Something() {
        const ChainValue& chain = chance.Pick(Rows());
        const bool hasOwnTime = !chain.Start.Trigger.empty();
        switch (chance.Int(hasOwnTime ? 0 : 1, 8)) {
            case 0:
                return game.Get<TriggerChain>().Fire(chain.Uid, chance.Chance(0.7f));
            case 1:
                return game.Fold(1);
            case 2:
                return game.Get<building::replace::Reset>().Fire();
            case 3:
                return Happens(chain.Start.Trigger);
            default:
                return Does(chance.Pick(chain.Steps));
        }
    }
    // A player who tries everything, again and again, comes to the end.
    void Finish() {
        for (int round = 0; round < 40 && !IsOver(); ++round) {
            for (const ChainValue& chain : Rows()) {
                if (!chain.Start.Trigger.empty()) Happens(chain.Start.Trigger);
                for (const ChainStepValue& step : chain.Steps) Does(step);
            }
            game.Frames(2);
            if (game.IsOpen("NarrativeCard")) game.PressBack();
            if (round % 8 == 7) Again(false);
        }
    }
};

}  // namespace

TEST(TheStoryByChance, ComesToItsEndWhateverItIs) {
    for (std::uint64_t seed = 1; seed <= 5; ++seed) {
        engine::Random chance(seed);
        AnyTable table(chance);
        engine::OwnTables tables({{"ChainsData", table.Text()}});
        std::string told = table.Told();
        AnyStory story(seed, tables);
        for (int i = 0; i < 60; ++i) {
            if (chance.Chance(0.8f)) story.game.Frames(1);
            if (i % 20 < 19) {
                story.Something();
                continue;
            }
            table.Change();
            tables.Write("ChainsData", table.Text());
            told += "\n" + table.Told();
            story.Again(chance.Chance(0.7f));
        }
        story.Finish();
        EXPECT_TRUE(story.IsOver()) << story.Where();
        story.EachEndedOnce();
        for (const ChainValue& chain : story.Rows())
            for (const ChainStepValue& step : chain.Steps)
                EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(step.UnblockedMechanics)) << chain.Uid << step.Uid;
        EXPECT_EQ(0, craft::BlockRecipesService::FreeAmount());
        EXPECT_EQ(offers::PerkNames::NotDefined, *offers::FreePerksService::FreePerk);
        ASSERT_FALSE(HasFailure()) << "seed " << seed << ":\n" << told;
    }
}
