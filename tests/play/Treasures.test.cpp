// Skulls, and the sanctuary to which they belong: build/play/treasures-*.png.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"
#include "tests/support/Quests.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

namespace loot {
class TreasuresMainWindowManager;
}
using loot::ITreasureReceiver, loot::ITreasuresCollector, loot::ITreasuresCreator;

namespace {

struct Pilgrim : AfterStory {
    Pilgrim() {
        Seconds(1.5);
        GoDown("Loc_Base");
    }
    void StandBefore(engine::Vector3 place, engine::Vector3 from, float up) {
        Player().SetPosition(place + from);
        Player().ForceRotateTo(place + engine::Vector3::Up() * up);
        Seconds(0.5);
    }
    // As the story lays one out.
    engine::SceneObject& Skull(engine::Vector3 place) {
        auto& spot = GetWorld().Make("Spot").Add<loot::TreasurePlace>();
        spot.GetTransform().SetPosition(place);
        return *Get<ITreasuresCreator>().CreateInPlace("TutorialSkull", "Loc_Base", spot);
    }
    void Overgrow(const engine::SceneObject& thing) {
        const auto grass = GetWorld().Get<engine::Resources>().Get<engine::Template>("Nodes/DryGrass");
        engine::SceneObject& node = engine::Instantiate(
            grass->Object(), {.Position = thing.GetTransform().Position() - engine::Vector3{0.2f, 0, 0}});
        Get<loot::MapLocationResourcesManager>().CreateResources("Loc_Base", {node.Get<loot::ResComponentMarker>()});
    }
    void StepOn(const std::string& place, float yaw = 0) {  // as the story opens it
        using enum quests::ModernQuestState;
        SetQuests({{"SearchHome", Completed}, {"FirstTreasure", Completed}});
        Player().ForceRotateRaw({-8, yaw, 0});
        Seconds(0.5);
        for (auto* each : GetWorld().FindAll<worldmap::SanctuaryEnterPlaceComponent>())
            if (each->Uid() == place) Player().SetPosition(each->GetTransform().Position() + engine::Vector3::Up());
        Seconds(1.5);
    }
    int Carried() { return Get<ITreasuresCollector>().GetCurrentCollected(); }
    int Home() { return Get<ITreasureReceiver>().GetReceived(); }
    void Restart() {
        Kill(), Start(), Frames(1);
        ASSERT_TRUE(
            Until([] { return world::MapLocationManager::IsFullyLoaded && !world::MapLocationManager::IsLoading; }, 5));
        Seconds(1);
    }
    int Owned() {
        int all = 0;
        for (const auto& [uid, count] : Everything()) all += count;
        return all;
    }
};

}  // namespace

TEST(Treasures, ASkullIsTakenBroughtHomeAndPaidFor) {
    Pilgrim game;
    const engine::Vector3 sanctuary = game.At("Sights/Sanctuary").GetTransform().Position();
    for (int i = 0; i < 2; ++i) {
        const engine::Vector3 place = sanctuary + engine::Vector3{-1.5f + float(i) * 3, 1, -4.2f};
        engine::SceneObject& skull = game.Skull(place);
        if (i == 1) game.Overgrow(skull);  // he means the skull, not the grass
        game.StandBefore(skull.GetTransform().Position(), {0, 1.2f, -1.8f}, 0.2f);
        game.Seconds(1.5);
        game.Screenshot(i ? "treasures-skull-in-grass" : "treasures-skull");
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(0.6);
        if (i == 0) game.Screenshot("treasures-taken");
        EXPECT_EQ(i + 1, game.Carried());
    }
    game.Restart();
    EXPECT_EQ(2, game.Carried());

    game.StepOn("Take");
    game.Screenshot("treasures-offered");
    EXPECT_EQ(0, game.Carried());
    EXPECT_EQ(2, game.Home());
    game.StandBefore(sanctuary, {0.6f, 1.2f, -7.5f}, 2.6f);
    game.Seconds(3);
    game.Screenshot("treasures-sanctuary");

    game.StepOn("Enter");
    game.Screenshot("treasures-help");
    ASSERT_TRUE(game.IsOpen("QuestDescriptionWindow/Main/Treasures")) << "on the first visit";
    game.Tap("QuestDescriptionWindow/Main/Ok", 1.5);
    ASSERT_TRUE(game.Find("TreasuresMainWindow"));
    game.Screenshot("treasures-window");
    game.PressBack();
    game.Seconds(1);
    ASSERT_FALSE(game.IsOpen("TreasuresMainWindow"));
    game.Get<ITreasuresCollector>().Add();
    game.Tap("UIControll/Interaction", 1.5);
    ASSERT_TRUE(game.IsOpen("TreasuresMainWindow")) << "he needn't step off and on again";
    EXPECT_EQ(0, game.Carried()) << "he has laid down what he carried";
    game.PressBack();
    game.Seconds(1);
    for (const float x : {-1.5f, 0.f, 1.5f}) {
        game.StandBefore(sanctuary, {x, 1, -1.2f}, 1.5f);
        EXPECT_TRUE(game.IsOpen("UIControll/Interaction")) << "he has run right up to it";
    }
    for (const float side : {-1.f, 1.f}) {
        const engine::Vector3 pillar = sanctuary + engine::Vector3{-2.2f * side, 0, 0.5f};
        game.StandBefore(pillar, {6 * side, 1, -4.7f}, 1.5f);
        game.Screenshot(side < 0 ? "treasures-left" : "treasures-right");
        EXPECT_TRUE(game.IsOpen("UIControll/Interaction")) << "he looks across its steps";
    }
    game.StepOn("Enter", 180);
    EXPECT_FALSE(game.IsOpen("TreasuresMainWindow")) << "he goes";
    game.StandBefore(sanctuary, {0, 1, -1.2f}, 1.5f);
    game.Tap("UIControll/Interaction", 1.5);
    ASSERT_TRUE(game.IsOpen("TreasuresMainWindow"));
    game.Get<money::dublon::Add>().Fire(100, "test");
    game.Finger().Tap(game.At("TreasuresMainWindow/Main/Buttons/Buy"));
    game.Seconds(1);
    EXPECT_EQ(4, game.Home());
    const int before = game.Owned();
    game.Finger().Tap(game.At("TreasuresMainWindow/Main/Buttons/Open"));
    game.Seconds(2.6);
    game.Screenshot("treasures-gate");
    game.Seconds(2);
    game.Screenshot("treasures-prize");
    const int after = game.Owned();
    EXPECT_LT(before, after);
    for (const items::Cell& cell : game.Get<items::PlayerBackpacksManager>().GetLargeBackpack().Cells())
        EXPECT_FALSE(cell.Thing && game.Get<items::EquipmentSlots>().HasPlaceFor(*cell.Thing)) << "he has put it on";
    game.Restart();
    EXPECT_EQ(0, game.Home()) << "no second prize for the same skulls";
    EXPECT_EQ(after, game.Owned());
}

// The story fills the sanctuary then, whatever lies there.
TEST(Treasures, NoneIsSoldThatHeIsGivenSoon) {
    using enum quests::ModernQuestState;
    Pilgrim game;
    for (const bool isSold : {false, true}) {
        SetQuests({{"SearchArtifacts", Completed}, {"StrangeRelic", isSold ? Completed : Run}});
        game.Get<ui::WindowsController>().Window<loot::TreasuresMainWindowManager>().Fire();
        game.Seconds(1);
        EXPECT_EQ(isSold, game.IsOpen("TreasuresMainWindow/Main/Buttons/Buy"));
        if (!isSold) game.Screenshot("treasures-none-sold");
        game.PressBack();
        game.Seconds(1);
    }
}

TEST(Treasures, HeSeesHisPrizeBeforeHeIsToldOfTheMail) {
    Pilgrim game;
    game.FillBackpack();
    const auto& things = game.Get<items::PlayerBackpacksManager>();
    for (items::IStorage* worn : {&things.GetBeltStorage(), &things.GetEquipmentStorage()})
        for (items::Cell& cell : worn->Cells())
            if (cell.IsEmpty()) cell.Put(*game.Get<items::Items>().Get("Stone"));
    for (int i = 0; i < 5; ++i) game.Get<ITreasuresCollector>().Add();
    game.StepOn("Take");
    EXPECT_EQ(5, game.Home());
    game.Get<ui::WindowsController>().Window<loot::TreasuresMainWindowManager>().Fire();
    game.Seconds(1);
    game.Tap("TreasuresMainWindow/Main/Buttons/Open", 0.3);
    game.PressBack();
    EXPECT_TRUE(game.IsOpen("TreasuresMainWindow")) << "the gate opens";
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("AdvancedShopPurchasePopup"));
    game.Tap("TreasuresMainWindow/Main/Buttons/Take", 0.6);
    EXPECT_FALSE(game.IsOpen("TreasuresMainWindow"));
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup"));
    game.Get<ITreasuresCollector>().Add();
    EXPECT_EQ(1, game.Carried()) << "the sanctuary has room again, and so has he";
}
