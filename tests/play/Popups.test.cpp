// Windows listen anew when a popup above them closes. They still show what he had chosen.

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/money/coins/CoinsValue.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace npc {
class TraderPanelManager2;
}
namespace ui {
class AlertAttentionPopupManager;
}

namespace {

// What can be read and seen there, and where lists stand.
std::vector<std::string> Seen(const SceneObject& window) {
    std::vector<std::string> seen;
    for (auto* text : window.GetAllBelow<Text>()) seen.push_back(text->GetText());
    for (auto* image : window.GetAllBelow<Image>()) seen.push_back(image->Object().Name());  // marks of what is chosen
    for (auto* list : window.GetAllBelow<ScrollView>()) seen.push_back(ToText(list->Position().y));
    return seen;
}

}  // namespace

// Takes four windows through the same steps: make a choice, note what is seen, lay a popup over
// it, close that with Back and compare. A window that builds itself anew when the popup goes, and
// forgets the choice, shows up as a difference between the lists.
TEST(Popups, LeaveAWindowAsItWas) {
    Carpenter player;
    AfterStory& game = player.game;
    auto& windows = game.Get<ui::WindowsController>();
    game.Get<worldmap::BaseBuildingsSaver>().IncLevel("Watchtower");
    game.GoDown("Loc_Base");
    game.Give("Sabre", 1, 2);
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 1000});
    // Each row names a window and the steps that open it and choose something in it. The choice
    // should differ from what the window shows on opening, or a reset would go unseen. The lambdas
    // capture by reference, so the rows must not outlive player, game and windows.
    const struct {
        const char* window;
        std::function<void()> choose;
    } rows[] = {
        {"Craft", [&] { player.OpenCraft(), player.Choose("Furnace"); }},
        {"BaseBuildingUpgrade",
         [&] {
             game.Get<worldmap::IBaseBuildingsManager>().OpenBuilding("Watchtower", {});
             game.Seconds(0.6);
             game.Tap("UpgradeWatchtowerLocationsList/List/Content/Level/Recipes/2");
         }},
        {"ExtractorView",
         [&] {
             game.Get<stations::ExtractorManager>().InitializeExtractorInBuilding("Mill", "Lumbermill", game.Player());
             game.Get<worldmap::OpenStationInBuilding>().Fire("Mill");
             game.Seconds(0.6);
             game.Tap("ExtractorView/Work/Upgrade");
         }},
        {"RerollArtefact", [&] {
             windows.Window<npc::TraderPanelManager2, std::string>().Fire("TraderIdentify");
             game.Seconds(0.6);
             // An empty cell has no item, so that is asked before the uid.
             for (auto* cell : game.At("InventoryForTrader/Cells/Content").GetAllBelow<items::AbstractDragCell>())
                 if (cell->Item() && cell->Item()->Uid.Uid == "Sabre") game.Finger().Tap(cell->Object());
             game.Seconds(0.3);
             game.Tap("TraderServices/Identify/Zone/Identify", 2.5);
         }}};
    for (const auto& [window, choose] : rows) {
        SCOPED_TRACE(window);
        choose();
        ASSERT_TRUE(game.IsOpen(window));
        // Taken after the choice and before the popup, so it holds the state that has to survive.
        const auto before = Seen(game.At(window));
        windows.Window<ui::AlertAttentionPopupManager, std::string>().Fire("InventoryFull");
        game.Seconds(0.5);
        ASSERT_TRUE(game.IsOpen("AlertAttentionPopup"));
        // Back must close the popup alone. The window below it has to stay open, because it is
        // read again right after.
        game.PressBack();
        game.Seconds(1);
        EXPECT_EQ(before, Seen(game.At(window)));
        // Closes the window itself, so that the next row starts without it.
        game.Get<ui::OnBackFull>().Fire();
        game.Seconds(0.6);
    }
}
