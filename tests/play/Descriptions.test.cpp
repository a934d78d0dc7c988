// A tapped thing is told about, in the popup and on all pages of the encyclopedia.

#include "engine/gui/Text.h"
#include "game/app/startup/Loading.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/IStorage.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Reader : AfterStory {
    static constexpr const char *Popup = "ItemDescriptionWindow/Popup", *Book = "EncyclopediaWindow/Main";
    Reader() {
        Until([&] { return !Get<app::Loading>().Object().Active(); });
        Seconds(0.5);
    }
    void Give(const std::string& uid, int count = 1, int rare = 0) {
        items::AddItemData data{.Items = {uid, count, 0, rare}};
        Get<app::AddItemGroup>().Fire(data);
    }
    bool IsOpen(std::string_view path) {
        const SceneObject* object = Find(path);
        return object && object->ActiveInScene();
    }
    void Tap(const SceneObject& element) { Finger().Tap(element), Seconds(0.6); }
    void Tap(std::string_view path) { Tap(At(path)); }
    SceneObject& Show(const std::string& uid) {
        auto& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        for (int i = 0; i < pockets.Length(); ++i)
            if (pockets.At(i).Contains(uid)) return *At("InventoryExtendable/Cells/Content/Pockets").Children().at(i);
        throw std::out_of_range(uid);
    }
    std::string Name() { return At(std::string(Popup) + "/Ordinary/Name").Get<Text>()->GetText(); }
};

}  // namespace

TEST(Descriptions, APopupTellsAboutAThingAndTheEncyclopediaTheRest) {
    Reader game;
    game.Give("Scrap", 3), game.Give("BoneKnife", 1, 2), game.Give("NomadHat");
    game.Tap("UIControll/Backpack");

    game.Tap(game.Show("Scrap"));
    ASSERT_TRUE(game.IsOpen(Reader::Popup));
    EXPECT_EQ("SCRAP IRON", game.Name());
    EXPECT_TRUE(game.IsOpen("ItemDescriptionWindow/Popup/Owned"));
    game.Screenshot("description-resource");

    game.Tap(game.Show("Meat"));  // the tap closes the popup, and is meant for what lies below
    EXPECT_EQ("RAW MEAT", game.Name());
    game.Screenshot("description-food");
    game.Tap(game.Show("BoneKnife"));
    EXPECT_TRUE(game.IsOpen("ItemDescriptionWindow/Popup/Artefact/Unknown"));
    game.Screenshot("description-weapon");

    game.Tap(game.Show("Log"));
    game.Tap("ItemDescriptionWindow/Popup/Buttons/Info");
    EXPECT_FALSE(game.IsOpen(Reader::Popup));
    ASSERT_TRUE(game.IsOpen(Reader::Book));
    for (const char* page : {"Main", "WhereFind", "WhereCraft", "WhereUse"}) {
        const std::string bookmark = std::string("EncyclopediaWindow/Bookmarks/") + page;
        if (!game.IsOpen(bookmark)) continue;  // nobody makes it, or nothing is made of it
        game.Tap(bookmark);
        EXPECT_TRUE(game.IsOpen(std::string("EncyclopediaWindow/Main/Pages/") + page)) << page;
        game.Screenshot(std::string("encyclopedia-") + page);
    }
    game.Tap("EncyclopediaWindow/Main/Close");
    EXPECT_FALSE(game.IsOpen(Reader::Book));
    EXPECT_TRUE(game.IsOpen("Backpack/Main"));
}
