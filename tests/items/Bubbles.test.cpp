// The small bubbles that tell about a thing.

#include "engine/core/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/bubbles/BesideOf.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"
#include "game/items/bubbles/WhereMade.h"
#include "game/items/dormant/BubbleManagers.h"
#include "game/items/dormant/TapObjects.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectsData.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Bubbles, StandTowardsTheMiddleOfTheScreen) {
    const Vector2 element{40, 40}, bubble{190, 125}, screen{640, 360};
    for (const Vector2 at : {Vector2{-500, -250}, {500, 250}, {-500, 0}, {500, -40}, {0, 300}, {30, -300}, {0, 0}}) {
        const Vector2 place = items::BesideOf(at, element, bubble, screen);
        const std::string where = Format("{0} {1}", at.x, at.y);
        EXPECT_LE(std::abs(place.x) + bubble.x, screen.x) << where;
        EXPECT_LE(std::abs(place.y) + bubble.y, screen.y) << where;
        const Vector2 apart = place - at;
        EXPECT_TRUE(std::abs(apart.x) >= bubble.x - 0.1f || std::abs(apart.y) >= bubble.y - 0.1f) << where;
        EXPECT_LT(place.Length(), at.Length() + 250) << where;
    }
}

TEST(Bubbles, TellWhatWasTappedAndLeadToWhereItIsMade) {
    AfterStory game;
    game.Seconds(1);
    SceneObject& slot = game.GetWorld().Find<ui::UIHudInterface>()->Object().AddChild("Slot");
    auto& thing = slot.Add<items::ItemObjectFindDescription>();
    thing.Inject(&game.Get<items::DescriptionClick>(), &game.Get<items::DescriptionHide>());
    PointerEvent tap;
    thing.OnPointerClick(tap);
    game.Frames(2);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription")) << "there is nothing to tell";

    for (const Vector3 at : {Vector3{-380, 150, 0}, {300, -200, 0}}) {
        slot.GetTransform().SetLocalPosition(at);
        thing.SetItem("Plank", "Plank");
        thing.OnPointerClick(tap);
        game.Frames(3);
        game.Screenshot(at.x < 0 ? "bubble-left" : "bubble-right");
        EXPECT_TRUE(game.IsOpen("ItemFindDescription/Buttons/Make"));
    }
    game.Seconds(5.2);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription"));

    thing.OnPointerClick(tap);
    game.Frames(2);
    slot.SetActive(false);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription")) << "it goes with its element";

    slot.SetActive(true);
    thing.OnPointerClick(tap);
    game.Frames(3);
    game.Finger().Tap(game.At("ItemFindDescription/Buttons/Make"));
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("Craft/Main")) << "he has no workbench yet";
    game.Screenshot("bubble-make");
}

// --- Those that nothing raises yet ---

namespace {

struct Sleeping : AfterStory {
    Sleeping() { Seconds(1); }
    Container& Services() { return GetProgram().GetSceneContainer(); }
    SceneObject& Layer() { return GetWorld().Find<ui::UIHudInterface>()->Object(); }
    template <class T>
    T* Copy(const std::string& name) {
        return Instantiate(Services(), GetWorld().Get<Resources>().Get<Template>("Dormant/" + name)->Object(),
                           {.Parent = &Layer()})
            .template Get<T>();
    }
    template <class T>
    T& Element() {  // that is tapped
        SceneObject& slot = Layer().AddChild("Slot");
        auto& element = slot.Add<T>();
        element.Inject(&Get<items::DescriptionClick>(), &Get<items::DescriptionHide>());
        slot.GetTransform().SetLocalPosition({-300, 100, 0});
        return element;
    }
    template <class T, class F>
    void Look(const std::string& name, F init) {
        SceneObject& place = Layer().AddChild("Slot");
        place.GetTransform().SetLocalPosition({-300, 100, 0});
        auto& element = place.Add<items::ObjectDescription>();
        T* bubble = Copy<T>(name);
        init(*bubble);
        Frames(2);
        bubble->Draw(element);
        Frames(2);
        Screenshot("bubble-" + name);
        EXPECT_TRUE(bubble->Object().Active()) << name;
        bubble->Hide();
    }
};

}  // namespace

TEST(Bubbles, TellAboutWhatWasPicked) {
    Sleeping game;
    items::ItemDescriptionManager manager(
        game.Copy<items::ItemDescriptionView>("ItemDescriptionView"),
        items::ItemDescriptionManagerNeeds{game.Get<items::Items>(), game.Get<items::SelectionManager>(),
                                           game.Get<player::EffectsData>(), game.Get<framework::LocalizationManager>(),
                                           game.Get<items::WhereMade>(), game.Get<app::PutInPlayer>()});
    auto& element = game.Element<items::ItemObjectDescription>();
    EXPECT_EQ(nullptr, manager.Show(element)) << "nothing is picked";
    auto& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
    auto& selection = game.Get<items::SelectionManager>();
    selection.Register({&pockets});
    for (const auto& [item, bubble, buttons] : {std::tuple("Stew", "Food", "Use;Remove;"),
                                                {"BigAxe", "Item", "Remove;Equip;"},
                                                {"HideHat", "Cloth", "Remove;Equip;"},
                                                {"Plank", "Item", "Remove;Make;"}}) {
        pockets.At(0).Set(game.Get<items::Items>().Get(item), 1);
        selection.Select(0, pockets);
        items::BaseDescription* shown = manager.Show(element);
        ASSERT_TRUE(shown) << item;
        game.Frames(2);
        shown->Draw(element);
        game.Frames(2);
        game.Screenshot(std::string("bubble-") + item);
        EXPECT_EQ(bubble, shown->Object().Name()) << item;
        std::string offered;
        for (SceneObject* button : shown->Object().Child("Buttons")->Children())
            if (button->Active()) offered += button->Name() + ";";
        EXPECT_EQ(buttons, offered) << item;
        selection.Deselect();
        selection.Redraw();
        EXPECT_FALSE(shown->Object().Active()) << "another cell is picked";
    }
}

TEST(Bubbles, TellAboutFoodLinksAndThePiecesOfTheHud) {
    Sleeping game;
    auto& texts = game.Get<framework::LocalizationManager>();
    auto& element = game.Element<items::ItemObjectFindDescription>();
    element.SetItem("Stew", "Stew");
    items::FoodDescriptionManager food(game.Copy<items::FoodDescription>("FoodDescription"), game.Get<items::Items>(),
                                       game.Get<player::EffectsData>(), texts);
    EXPECT_TRUE(food.Show(element));

    items::DescriptionBase rows;
    rows.AddData({{.ID = "Stew", .TitleKey = "Stew.Name"}, {.ID = "Other"}});
    rows.AddData({{.ID = "Stew", .TitleKey = "Rope.Name", .TextKey = "Rope.Description"}});
    items::ObjectDescriptionManager hud(game.Copy<items::SimpleDescription>("SimpleDescription"), rows, texts);
    EXPECT_EQ("Rope", hud.Show(element)->Object().Child("Name")->Get<Text>()->GetText());

    items::LinkDescriptionManager links(game.Copy<items::LinkDescription>("LinkDescription"), texts,
                                        game.Get<app::OpenStation>(), game.GetWorld());
    EXPECT_FALSE(links.Show(element));
    EXPECT_TRUE(links.ShowItemDescription("Rope"));
    game.Place("Workbench", {0, 0, 1});
    std::string opened;
    game.Get<app::OpenStation>().Listen(&game,
                                        [&](stations::UIStationComponent& station) { opened = station.Building(); });
    links.ShowStationReciept("Workbench");
    EXPECT_EQ("Workbench", opened);
}

TEST(Bubbles, OfOtherKindsShowWhatTheyAreTold) {
    Sleeping game;
    const std::string title = "Title", text = "What it is good for.";
    game.Look<items::SimpleDescription>("SimpleDescription", [&](auto& bubble) { bubble.Init(title, text); });
    game.Look<items::LinkDescription>("LinkDescription", [&](auto& bubble) { bubble.Init(title, text); });
    game.Look<items::QuestDescription>("QuestDescription", [&](auto& bubble) {
        bubble.Init(title, text);
        bubble.Steps[0]->Set("First", true), bubble.Steps[1]->Set("Second", false);
    });
    const auto station = [&](auto& bubble) { bubble.Init(title, text, "Campfire", "1", "5"); };
    game.Look<items::StationDescription>("StationDescription", station);
    game.Look<items::StationDescriptionConstruct>("StationDescriptionConstruct", station);
    const auto tool = [&](auto& bubble) { bubble.Init(title, text, "BigAxe", {"150", "2", "3"}); };
    game.Look<items::ToolsDescription>("ToolsDescription", tool);
    game.Look<items::ToolsDescriptionBroken>("ToolsDescriptionBroken", tool);
}

TEST(Bubbles, ALongTapExplainsARecipeAndASecondOneEndsATask) {
    Sleeping game;
    int told = 0, hidden = 0;
    game.Get<items::DescriptionClick>().Listen(&game, [&](items::BaseObjectDescription&) { ++told; });
    game.Get<items::DescriptionHide>().Listen(&game, [&](items::BaseObjectDescription&) { ++hidden; });
    PointerEvent touch;
    auto& recipe = game.Element<items::CraftObjectDescription>();
    recipe.SetItem(game.Get<items::Items>().Get("Rope"));
    recipe.OnPointerDown(touch), recipe.OnPointerUp(touch), recipe.OnPointerClick(touch);
    game.Seconds(0.7);
    EXPECT_EQ(0, told);
    recipe.OnPointerDown(touch);
    game.Seconds(0.7);
    EXPECT_EQ(1, told);

    auto& task = game.Element<items::QuestObjectDescription>();
    task.OnPointerDown(touch);
    EXPECT_TRUE(task.IsVisible());
    hidden = 0;
    task.OnPointerDown(touch);
    EXPECT_FALSE(task.IsVisible());
    EXPECT_EQ(1, hidden);
}
