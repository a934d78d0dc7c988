// What the table of chains must hold, so that no player is left standing at a step.

#include "game/chains/rows/ChainsData.h"
#include "engine/container/Requests.h"
#include "engine/storage/Files.h"
#include "game/app/save/EMechanic.h"
#include "game/chains/runners/IRunner.h"
#include "game/chains/steps/StepParameters.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/world/zones/LocationZones.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <set>

using namespace chains;

namespace {

struct ChainsTable : testing::Test {
    template <class F>
    void EachStep(F check) {
        for (const ChainValue& chain : table.Chains)
            for (const ChainStepValue& step : chain.Steps) {
                SCOPED_TRACE(chain.Uid + "." + step.Uid);
                check(step, StepParameters(step.Parameters));
            }
    }
    engine::Play game{{.Scene = "Game"}};
    const ChainsData& table = game.Get<ChainsData>();
};

}  // namespace

TEST_F(ChainsTable, LeadsFromTheFirstStepToTheLast) {
    ASSERT_FALSE(table.Chains.empty());
    std::set<std::string> before;
    for (const ChainValue& chain : table.Chains) {
        SCOPED_TRACE(chain.Uid);
        EXPECT_EQ(before.empty(), chain.Start.IsFirst);
        EXPECT_TRUE(chain.Start.IsFirst || !chain.Start.Trigger.empty() ||
                    before.contains(chain.Start.PreviousChainUid));
        EXPECT_TRUE(before.insert(chain.Uid).second) << "twice";
        std::set<std::string> steps;
        for (const ChainStepValue& step : chain.Steps)
            EXPECT_TRUE(steps.insert(step.Uid).second) << step.Uid << " twice";
        EXPECT_FALSE(steps.empty());
    }
}

TEST_F(ChainsTable, TellsEachKindOnlyWhatItKnows) {
    const std::map<EStep, std::set<std::string>> known{
        {EStep::Zude, {"raftType:"}},
        {EStep::Quest, {"quest:", "forceLook:"}},
        {EStep::NarrativeCard, {"titleLoc:", "loc:"}},
        {EStep::Dialog, {"dialog:", "waitForEnd:"}},
        {EStep::Cutscene, {"timeline:"}},
        {EStep::Encounter, {"encounter:"}},
        {EStep::UiGuide, {"element:", "isInfo:", "withoutShadow:", "background:", "alert:"}},
        {EStep::FpsTutorial, {"type:"}},
        {EStep::LookAt, {"point:", "background:", "block:", "seconds:"}},
        {EStep::Teleport, {"zone:", "location:", "onRaft:"}},
        {EStep::ScreenHint,
         {"anchor:", "animation:", "carried:", "place:", "gate:", "point:", "piece:", "tool:", "loc:", "ready:",
          "condition:"}}};
    const engine::All<IRunner> runners(game.GetProgram().GetSceneContainer());
    auto& texts = game.Get<framework::LocalizationManager>();
    EachStep([&](const ChainStepValue& step, const StepParameters& told) {
        EXPECT_TRUE(std::ranges::count(runners, step.Type, &IRunner::StepType)) << "nobody runs it";
        for (const std::string& entry : step.Parameters) {
            EXPECT_TRUE(known.at(step.Type).contains(entry.substr(0, entry.find(' ')))) << entry;
            EXPECT_EQ(1, std::ranges::count(entry, ' ')) << entry;
        }
        if (step.Type != EStep::ScreenHint) return;
        EXPECT_FALSE(told.All("condition:").empty()) << "it would never end";
        for (const std::string& gesture : {told.Get("animation:")})
            EXPECT_EQ(gesture == "Look"   ? "movedCamera"
                      : gesture == "Move" ? "movedPlayer"
                                          : told.Get("condition:"),
                      told.Get("condition:"));
        EXPECT_TRUE(std::set<std::string>({"Near", "Aim"}).contains(told.Get("anchor:")));
        EXPECT_TRUE(std::set<std::string>({"", "Raft", "Ground"}).contains(told.Get("place:")));
        const std::string text = told.Get("loc:");
        for (const auto language : {framework::Language::English, framework::Language::Russian}) {
            const std::string shown = texts.Get("Chain", text.substr(text.find('.') + 1), language);
            EXPECT_NE(framework::LocalizationManager::EXEPTION, shown) << text;
            EXPECT_NE("", shown) << text;
        }
    });
}

TEST_F(ChainsTable, OpensEachGateOnce) {
    using enum app::EMechanic;
    app::EMechanic opened = Nothing;
    EachStep([&](const ChainStepValue& step, const StepParameters&) {
        const app::EMechanic again =
            opened & step.UnblockedMechanics & ~GlobalMap;  // story and hints: either may be first
        EXPECT_EQ(Nothing, again) << engine::ToText(again);
        EXPECT_EQ(step.BlockedMechanics, opened & step.BlockedMechanics) << "only what was open shuts again";
        opened = (opened | step.UnblockedMechanics) & ~step.BlockedMechanics;
    });
    for (const auto& [name, gate] : NamesOf(Nothing).Members())
        EXPECT_TRUE(gate <= 0 || Has(opened, app::EMechanic(gate))) << name;
}

TEST_F(ChainsTable, TeachesAllThatIsMadeByHand) {
    std::set<std::string> taught;
    EachStep([&](const ChainStepValue& step, const StepParameters&) {
        taught.insert(step.UnblockedRecipes.begin(), step.UnblockedRecipes.end());
    });
    for (const items::Recipe& recipe : game.Get<items::Items>().Recipes)
        EXPECT_TRUE(taught.contains(recipe.Uid)) << recipe.Uid << " stands in the UnblockedRecipes of no step";
}

TEST_F(ChainsTable, NamesThingsAndPlacesThatThereAre) {
    const auto& items = game.Get<items::Items>();
    const auto& zones = game.Get<world::LocationZones>();
    const bool areAllPlacesThere = zones.Get("ThirdZone");  // the last ones are still to be written
    EachStep([&](const ChainStepValue& step, const StepParameters& told) {
        for (const std::string& recipe : step.UnblockedRecipes)
            EXPECT_TRUE(std::ranges::any_of(items.Recipes, [&](const auto& row) { return row.Uid == recipe; }))
                << recipe;
        const std::string gate = told.Get("gate:");
        EXPECT_TRUE(gate.empty() || !zones.GetZone(gate).empty()) << gate;
        for (const std::string& recipe : StepParameters(step.FreeEntities).All("freeBuilding:"))
            EXPECT_TRUE(std::ranges::count(step.UnblockedRecipes, recipe) || recipe == "MeatFried")
                << recipe << " is free, but closed";
        if (step.Type == EStep::Teleport) {
            const std::string scene = engine::ContentOfProgram() + "/scenes/" + told.Get("location:") + ".json";
            EXPECT_TRUE(zones.Get(told.Get("zone:")) || std::filesystem::exists(scene)) << scene;
        }
        const std::string down = "use.recall.down.";
        for (const std::string& key : told.All("condition:"))
            EXPECT_TRUE(!areAllPlacesThere || !key.starts_with(down) || !zones.GetZone(key.substr(down.size())).empty())
                << key;
    });
}
