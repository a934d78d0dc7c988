// A tapped thing is told about, in the popup and on all pages of the encyclopedia.

#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsValue.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string With(const std::string& row, const std::string& table, const std::string& after) {
    std::string text = *ReadFile(ContentOfProgram() + "/tables/" + table + ".json");
    const std::string list = "\"Recipes\": [";
    return text.insert(text.find(list, text.find(after)) + list.size(), row + ", ");
}

struct Reader : AfterStory {
    static constexpr const char *Popup = "ItemDescriptionWindow/Popup", *Book = "EncyclopediaWindow/Main";
    explicit Reader(std::string content = "") : AfterStory({.Scene = "Game", .Content = std::move(content)}) {
        WaitForRaft();
    }
    void Tap(const SceneObject& element) { Finger().Tap(element), Seconds(0.6); }
    void Tap(std::string_view path) { Tap(At(path)); }
    SceneObject& Show(const std::string& uid) {
        auto& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        for (int i = 0; i < pockets.Length(); ++i)
            if (pockets.At(i).Contains(uid)) return *At("InventoryExtendable/Cells/Content/Pockets").Children().at(i);
        throw std::out_of_range(uid);
    }
    void ReadAbout(const std::string& uid) { Tap(Show(uid)), Tap("ItemDescriptionWindow/Popup/Buttons/Info"); }
    std::string Name() { return At(std::string(Popup) + "/Ordinary/Name").Get<Text>()->GetText(); }
};

}  // namespace

TEST(Descriptions, APopupTellsAboutAThingAndTheEncyclopediaTheRest) {
    // Rope is twisted by hand, and boiled down to tea at a campfire that nobody has built.
    const OwnTables tables{
        {{"Items", With(R"({ "Uid": "TestRope", "Result": { "Thing": "Rope" }, "IncreasingIngredients":
        [{ "Ingredients": [{ "Thing": "Log", "Amount": 2 }, { "Thing": "Fiber", "Amount": 40 }] }] })",
                        "Items", "")},
         {"Stations", With(R"({ "Uid": "TestTea", "Duration": 90,
        "Consume": [{ "Thing": "Rope", "Amount": 1 }], "Result": [{ "Thing": "HerbTea", "Amount": 5 }] })",
                           "Stations", "\"Campfire\"")}}};
    Reader game(tables);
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
    EXPECT_FALSE(game.IsOpen("EncyclopediaWindow/Bookmarks/WhereFind")) << "it is made, not found";
    for (const std::string page : {"Main", "WhereCraft", "WhereUse"}) {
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
    EXPECT_TRUE(game.IsOpen("EncyclopediaWindow/Main/Pages/WhereCraft/Allowed/Needs/0")) << "he may gather that first";
    EXPECT_EQ("How to make 5", game.At("EncyclopediaWindow/Main/Pages/WhereCraft/Title").Get<Text>()->GetText());
    game.Screenshot("encyclopedia-missing");
    game.Tap("EncyclopediaWindow/Main/Close");
    game.Give("Key");
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 40});
    game.ReadAbout("Key");
    game.Tap("EncyclopediaWindow/Bookmarks/WhereFind");
    EXPECT_TRUE(game.IsOpen("EncyclopediaWindow/Main/Pages/WhereFind"));
    game.Screenshot("encyclopedia-WhereFind");
    game.Tap("EncyclopediaWindow/Bookmarks/WhereCraft");
    EXPECT_FALSE(game.IsOpen("EncyclopediaWindow/Main/Pages/WhereCraft/Missing")) << "his hands make one, too";
    game.Screenshot("encyclopedia-key");
}

TEST(Descriptions, TellWhatIsMadeOfItByHand) {
    Reader game;
    game.Give("Stone");
    game.Tap("UIControll/Backpack");
    game.ReadAbout("Stone");
    game.Tap("EncyclopediaWindow/Bookmarks/WhereUse");
    EXPECT_TRUE(game.IsOpen("EncyclopediaWindow/Main/Pages/WhereUse"));
    game.Screenshot("encyclopedia-stone");
}

// While the popup is open, a finger drags a thing from below it. Another finger changes nothing, and the back key puts
// the thing back.
TEST(Descriptions, AThingIsDraggedFromBelowThePopup) {
    Reader game;
    game.Give("Scrap");
    game.Tap("UIControll/Backpack");
    auto& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
    const auto& cells = game.At("InventoryExtendable/Cells/Content/Pockets").Children();
    const auto carried = [&] { return game.GetWorld().Find<items::UIDragItem>() != nullptr; };
    const int free = pockets.Length() - 1;
    for (const bool isByKey : {true, false}) {
        SCOPED_TRACE(isByKey);
        game.Tap(game.Show("Scrap"));
        ASSERT_TRUE(game.IsOpen(Reader::Popup));
        game.Finger().Down(game.Show("Meat")), game.Frames(2);
        game.Finger().MoveBy({30, 30}), game.Frames(2);
        EXPECT_TRUE(carried());
        if (isByKey) {
            game.PressBack();
            EXPECT_FALSE(carried());
        } else {
            game.Finger(1).Down(game.At("Character/Figure")), game.Frames(2);
            game.Finger(1).MoveBy({40, 0}), game.Frames(2);
            game.Finger(1).Up(), game.Frames(2);
            EXPECT_TRUE(carried());
        }
        game.Finger().Move(*cells.at(free)), game.Frames(2);
        game.Finger().Up(), game.Seconds(0.6);
        EXPECT_EQ(!isByKey, pockets.At(free).Contains("Meat"));
        EXPECT_FALSE(carried());
        EXPECT_FALSE(game.IsOpen(Reader::Popup));
    }
    game.Tap(game.Show("Scrap"));
    ASSERT_TRUE(game.IsOpen(Reader::Popup));
    game.Tap(game.Show("Log"));
    EXPECT_NE("SCRAP IRON", game.Name()) << "a tap beside the popup still counts";
}

TEST(Descriptions, WhatHeDoesNextIsMeantForWhatLiesBelowThePopup) {
    Reader game;
    for (const char* uid : {"BigBackpack", "Scrap"}) game.Give(uid);
    game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage().At(0).Put(
        *game.Get<items::Items>().Get("NomadHat"));
    game.Tap("UIControll/Backpack");
    auto& list = *game.At("InventoryExtendable/Cells").Get<ScrollView>();
    const auto drag = [&](const SceneObject& from, Vector2 by, double then) {
        game.Finger().Down(from), game.Frames(3);
        game.Finger().MoveBy(by / 2), game.Frames(3), game.Finger().MoveBy(by / 2), game.Frames(3);
        game.Seconds(then);
    };
    const int meat = game.Has("Meat");
    const auto hasRolled = [&] { return list.Position().y < 0.9f; };
    const struct {
        const char* what;
        std::function<void()> does;
        std::function<bool()> holds;
    } rows[] = {
        {"a worn hat is told about", [&] { game.Tap(*game.At("Character/Clothes").Children()[0]); },
         [&] { return game.IsOpen("ItemDescriptionWindow/Popup/Artefact"); }},
        {"a tap on the sheet puts it away", [&] { game.Tap(Reader::Popup); },
         [&] { return !game.IsOpen(Reader::Popup) && game.IsOpen("Backpack/Main"); }},
        {"the wheel rolls the list",
         [&] {
             game.GetWorld().Get<Touches>().Hover(Finger::PlaceOf(game.Show("Log")));
             game.GetWorld().Get<Touches>().Scroll({0, -3});
             game.Seconds(0.5);
         },
         hasRolled},
        {"so does its bar",
         [&] {
             drag(game.At("InventoryExtendable/Cells/Bar"), {0, -60}, 0), game.Finger().Up();
         },
         hasRolled},
        {"and a thing that is held at its edge",
         [&] {
             drag(game.Show("Log"), Vector2{300, 150} - Finger::PlaceOf(game.Show("Log")), 1.5), game.Finger().Up();
         },
         hasRolled},
        {"a thumb that slides a little presses, too",
         [&] {
             game.Tap(game.Show("Meat"));
             drag(game.At("InventoryExtendable/Actions/Use"), {24, 0}, 0), game.Finger().Up(), game.Seconds(0.6);
         },
         [&] { return game.Has("Meat") < meat; }},
        {"a key closes the backpack", [&] { game.PressKey("Tab"); }, [&] { return !game.IsOpen("Backpack/Main"); }}};
    for (const auto& [what, does, holds] : rows) {
        SCOPED_TRACE(what);
        list.SetVerticalPosition(1);
        game.Frames(2);
        game.Tap(game.Show("Scrap"));
        ASSERT_TRUE(game.IsOpen(Reader::Popup));
        does();
        EXPECT_TRUE(holds());
        game.Seconds(0.6);
    }
}
