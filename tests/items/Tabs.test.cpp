#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/tabs/AddInventory.h"
#include "game/items/tabs/InventoryTabChange.h"
#include "game/items/tabs/InventoryTabSwitcherManager.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/items/Things.h"

using namespace items;

struct Tabs : Things {};

TEST_F(Tabs, OpenOneAfterTheOtherAndTakeWhatIsDroppedOnThem) {
    const auto bar = game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Items/Tabs");
    auto& view = *engine::Instantiate(game.GetProgram().GetSceneContainer(), bar->Object(),
                                      {.Parent = &game.GetWorld().Find<ui::UIHudInterface>()->Object()})
                      .Get<InventoryTabSwitcherView>();
    auto& pages = game.Get<AddInventory>();
    auto& tabs = game.Get<InventoryTabSwitcherManager>();
    auto opened = game.Hear<InventoryTabChange>();
    const auto badge = [&](int tab) { return view.Tabs()[tab]->Object().Child("New")->Active(); };
    tabs.AttachView(view);
    view.Tabs()[1]->Click();
    ASSERT_EQ(1u, opened->size()) << "it is closed";

    pages.AddInventoryLevel();
    Give({"Wood", 5});
    auto& selection = game.Get<SelectionManager>();
    IStorage& pockets = Player().GetBackpackStorage();
    selection.Register({&pockets});
    selection.OnClick(0, pockets);
    view.Tabs()[1]->EndDrag();
    EXPECT_FALSE(Pocket(0).Thing);
    EXPECT_TRUE(pages.GetEnabledStorages().at(0)->At(0).Contains("Wood"));
    EXPECT_TRUE(badge(1)) << "something new lies there";
    view.Tabs()[1]->Click();
    EXPECT_EQ(1, std::get<0>(opened->back()));
    EXPECT_FALSE(badge(1));

    game.Frames(1);
    KillAndStart();
    EXPECT_EQ(1, game.Get<AddInventory>().CurrentLevel());
    EXPECT_EQ(5, Everything()["Wood"]);
}
