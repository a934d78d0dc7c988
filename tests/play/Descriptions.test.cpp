// A tapped thing is told about, in the popup and on all pages of the encyclopedia.

#include "engine/gui/Text.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/stations/model/Stations.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Reader : AfterStory {
    static constexpr const char *Popup = "ItemDescriptionWindow/Popup", *Book = "EncyclopediaWindow/Main";
    Reader() { WaitForRaft(); }
    void Tap(const SceneObject& element) { Finger().Tap(element), Seconds(0.6); }
    void Tap(std::string_view path) { Tap(At(path)); }
    SceneObject& Show(const std::string& uid) {
        auto& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        for (int i = 0; i < pockets.Length(); ++i)
            if (pockets.At(i).Contains(uid)) return *At("InventoryExtendable/Cells/Content/Pockets").Children().at(i);
        throw std::out_of_range(uid);
    }
    // Rope is twisted by hand, and boiled down to tea at a campfire that nobody has built.
    void Teach() {
        auto& things = Get<items::Items>();
        auto& rope = things.Recipes.emplace_back();
        rope.Uid = "TestRope", rope.Result.Thing = "Rope";
        rope.IncreasingIngredients = {{0, {{.Thing = "Log", .Amount = 2}, {.Thing = "Fiber", .Amount = 40}}}};
        things.AfterReading();
        auto& stations = Get<stations::Stations>();
        auto& fire = stations.List.emplace_back();
        fire.Uid = "Campfire", fire.Kind = "Sequence";
        auto& tea = fire.Recipes.emplace_back();
        tea.Uid = "TestTea", tea.Duration = 90;
        tea.Consume = {{.Thing = "Rope", .Amount = 1}}, tea.Result = {{.Thing = "HerbTea", .Amount = 1}};
        stations.Inject(things);
    }
    void ReadAbout(const std::string& uid) { Tap(Show(uid)), Tap("ItemDescriptionWindow/Popup/Buttons/Info"); }
    std::string Name() { return At(std::string(Popup) + "/Ordinary/Name").Get<Text>()->GetText(); }
};

}  // namespace

TEST(Descriptions, APopupTellsAboutAThingAndTheEncyclopediaTheRest) {
    Reader game;
    game.Teach();
    for (const char* uid : {"Rope", "BoneKnife", "Scrap", "HerbTea"})
        game.Give(uid, 1, uid == std::string("BoneKnife") ? 2 : 0);
    game.Tap("UIControll/Backpack");

    game.Tap(game.Show("Scrap"));
    ASSERT_TRUE(game.IsOpen(Reader::Popup));
    EXPECT_EQ("SCRAP IRON", game.Name());
    EXPECT_TRUE(game.IsOpen("ItemDescriptionWindow/Popup/Owned"));
    game.Screenshot("description-resource");

    game.Tap(game.Show("Meat"));  // the tap closes the popup, and is meant for what lies below
    EXPECT_EQ("RAW MEAT", game.Name());
    game.Screenshot("description-food");
    game.PressBack();
    game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen(Reader::Popup));
    EXPECT_TRUE(game.IsOpen("Backpack/Main")) << "the back key is for what lies on top";
    game.Tap(game.Show("BoneKnife"));
    EXPECT_TRUE(game.IsOpen("ItemDescriptionWindow/Popup/Artefact/Unknown"));
    game.Screenshot("description-weapon");

    game.ReadAbout("Rope");
    EXPECT_FALSE(game.IsOpen(Reader::Popup));
    ASSERT_TRUE(game.IsOpen(Reader::Book));
    for (const std::string page : {"Main", "WhereFind", "WhereCraft", "WhereUse"}) {
        game.Tap("EncyclopediaWindow/Bookmarks/" + page);
        EXPECT_TRUE(game.IsOpen("EncyclopediaWindow/Main/Pages/" + page)) << page;
        game.Screenshot("encyclopedia-" + page);
    }
    game.Tap("EncyclopediaWindow/Main/Close");
    EXPECT_FALSE(game.IsOpen(Reader::Book));
    EXPECT_TRUE(game.IsOpen("Backpack/Main"));

    game.ReadAbout("HerbTea");
    game.Tap("EncyclopediaWindow/Bookmarks/WhereCraft");
    EXPECT_TRUE(game.IsOpen("EncyclopediaWindow/Main/Pages/WhereCraft/Missing/Station")) << "there is no campfire";
    game.Screenshot("encyclopedia-missing");
}
