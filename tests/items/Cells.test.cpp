// Cells that no window shows, side by side, and the offer of another page of the inventory.

#include "game/items/dormant/Cells.h"
#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/dormant/InventoryTabOpenManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/items/tabs/AddInventory.h"
#include "game/items/tabs/InventoryTabSwitcherManager.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace items;

namespace {

struct Cells : testing::Test {
    Cells() { game.WaitForRaft(); }
    template <class T>
    T& Show(const std::string& name, Vector2 at) {
        const auto shown = game.GetWorld().Get<Resources>().Get<Template>(name);
        SceneObject& object =
            Instantiate(game.GetProgram().GetSceneContainer(), shown->Object(), {.Parent = &game.At("Interface")});
        object.GetTransform().SetLocalPosition({at.x, at.y, 0});
        return *object.Get<T>();
    }
    AfterStory game;
};

}  // namespace

TEST_F(Cells, ShowWhatTheyAreTold) {
    auto& player = game.Get<PlayerBackpacksManager>();
    player.GetBackpack().Set("Plank", 7, 0);
    player.GetBackpack().Set("WoodenSpear", 1, 1);
    player.GetBackpackStorage().At(1).Selected = true;

    auto& panel = Show<UIInventoryPanel>("Dormant/InventoryPanel", {-300, 0});
    panel.SetInventory(player.GetBackpackStorage());
    panel.SetBelt(player.GetBeltStorage());
    panel.Refresh();
    panel.SetDublon(50);
    panel.ShowInventoryFull(true);
    std::string told;
    panel.Listen({.OnUse = {&game, [&] { told += "use;"; }}, .OnRemove = {&game, [&] { told += "remove;"; }}}, nullptr);
    game.Seconds(0.2);
    game.Finger().Tap(*panel.Object().Child("Use"));
    game.Finger().Tap(*panel.Object().Child("Remove"));
    game.Seconds(0.2);
    EXPECT_EQ("use;remove;", told);

    auto& storage = Show<UIContainerDisplay>("Dormant/ContainerDisplay", {320, 290});
    storage.Initialize(player.GetBackpackStorage());
    int pressed = -1;
    storage.Listen({&game, [&](int index) { pressed = index; }});
    game.Seconds(0.2);
    SceneObject& second = *storage.Object().Children().at(1);
    EXPECT_TRUE(second.Child("Chosen")->Active());
    game.Finger().Tap(second);
    game.Seconds(0.2);
    EXPECT_EQ(1, pressed);

    auto& video = Show<UIVideoCell>("Dormant/VideoCell", {180, -240});
    video.Listen({&game, [&] { told = "video"; }}, "5");
    video.SwitchTimer(0, 3);
    video.SetTime("02:10");
    auto& product = Show<UIRegularIAPCell>("Dormant/RegularIAPCell", {450, -180});
    product.Set("Gems", "Dublon", 50, "$1.99", "-20%");
    product.SetSpecial(true, ui::SpecialOffer::OfferType::BestSeller);
    Show<UIDropContainerCell>("Dormant/DropContainerCell", {180, -70}).Set(*game.Get<Items>().Get("Plank"), 3, "Plank");
    game.Seconds(0.2);
    game.Screenshot("sleeping-cells");
    game.Finger().Tap(*video.Object().Child("Show"));
    game.Seconds(0.2);
    EXPECT_EQ("video", told);
}

TEST_F(Cells, ANewPageIsSoldWhereItsClosedTabIsPressed) {
    auto& pages = game.Get<AddInventory>();
    if (pages.CurrentLevel() < 1) pages.AddInventoryLevel();
    InventoryTabOpenValue offered;
    AddInventoryOffer::OpenWindow open({&game, [&](InventoryTabOpenValue value) { offered = std::move(value); }});
    const auto offer = game.GetProgram().GetSceneContainer().Make<AddInventoryOffer>(std::move(open));

    auto& tabs = Show<InventoryTabSwitcherView>("Items/Tabs", {0, 200});
    game.Get<InventoryTabSwitcherManager>().AttachView(tabs);
    tabs.Tabs()[1]->Click();
    EXPECT_EQ(0, offered.Cost) << "it is open";
    tabs.Tabs()[2]->Click();
    ASSERT_EQ(50, offered.Cost);

    auto& view = Show<InventoryTabOpenWindow>("Dormant/InventoryTabOpen", {});
    const auto window = game.GetProgram().GetSceneContainer().Make<InventoryTabOpenManager>(&view);
    window->Open(offered);
    window->Show();
    game.Seconds(0.5);
    game.Screenshot("sleeping-InventoryTabOpen");
    game.Finger().Tap(*view.Object().Child("Main/Yes"));
    game.Seconds(0.2);
    EXPECT_EQ(2, pages.CurrentLevel());
}

TEST_F(Cells, WhoHasNoRoomIsOfferedSomeEveryThirdTime) {
    AddInventoryOffer::OpenWindow open({&game, [](InventoryTabOpenValue) {}});
    const auto offer = game.GetProgram().GetSceneContainer().Make<AddInventoryOffer>(std::move(open));
    game.Get<PlayerBackpacksManager>().GetBackpack().Set("StartBackpack", 1, 0);
    int went = 0;
    std::string offers;
    for (int i = 0; i < 7; ++i) offers += offer->CheckShowOffer("Loot", {&game, [&] { ++went; }}) ? '+' : '-';
    EXPECT_EQ("-+--+--", offers);
    EXPECT_EQ(7, went);
}
