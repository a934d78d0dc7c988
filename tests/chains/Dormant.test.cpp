// What nobody in the game asks for: lights on what windows want, hands that drag.

#include "engine/core/Fields.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplacePanelManager.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/dormant/ActionButtonHelper.h"
#include "game/chains/dormant/InteractableCells.h"
#include "game/chains/dormant/InteractableManager.h"
#include "game/chains/dormant/InteractableSignals.h"
#include "game/chains/dormant/InteractableStarter.h"
#include "game/chains/dormant/RedMarkManager.h"
#include "game/chains/fingers/FlyingFingerComponent.h"
#include "game/chains/fingers/FlyingFingerSignal.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/table/Item.h"
#include "game/items/table/Recipe.h"
#include "game/ui/widgets/SmallViews.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace chains;

namespace {

struct Tree : AfterStory {
    SceneObject& Below(SceneObject& parent, const char* name) {
        SceneObject& object = GetWorld().Make(name);
        object.GetTransform().SetParent(&parent.GetTransform());
        return object;
    }
    SceneObject& Window(SceneObject& parent, const char* uid) {
        SceneObject& window = Below(parent, uid);
        FromJson("{\"_uid\": \"" + std::string(uid) + "\"}", window.Add<tree::InteractableWindow>());
        return window;
    }
    template <class T = ui::InteractableComponent>
    T& Element(SceneObject& parent, const char* uid) {
        T& element = Below(parent, uid).Add<T>();
        element.SetComponentUid(uid);
        return element;
    }
    SceneObject& Root() { return Get<InteractableView>().Object(); }
    void Build() { Get<UpdateInterfaceTree>().Fire(), Frames(6); }
    const ui::InteractableComponent* Lit() { return Get<InteractableView>().Selecter().Element(); }
    tree::Select Told(const char* what) {
        return Get<framework::ObserverManager>().GetObserver<tree::Select>(what)->Value();
    }
};

}  // namespace

TEST(Dormant, WhatAWindowWantsIsLitWhileItIsTheInnermost) {
    Tree game;
    SceneObject &bag = game.Window(game.Root(), "Bag"), &craft = game.Window(bag, "Craft");
    auto &axe = game.Element(bag, "Axe"), &rope = game.Element(craft, "Rope");
    game.Build();
    EXPECT_EQ("Main.Bag.Craft", rope.Path());
    EXPECT_EQ((tree::Select{"Main.Bag.Craft", ""}), game.Told("ComponentSelect"));

    game.Get<RegisterInteractable>().Fire("Bag", "Axe");
    game.Frames(2);
    EXPECT_FALSE(game.Lit()) << "it comes with its window";
    craft.SetActive(false);
    game.Frames(2);
    EXPECT_EQ(&axe, game.Lit());
    EXPECT_EQ((tree::Select{"Main.Bag", "Axe"}), game.Told("ComponentSelect"));
    axe.Click();
    EXPECT_EQ((tree::Select{"Main.Bag", "Axe"}), game.Told("ComponentClicked"));

    game.Get<UnregisterInteractable>().Fire("Main.Bag", "Axe");
    EXPECT_FALSE(game.Lit());
    game.Get<SelectComponentNow>().Fire("Main.Bag.Craft.Rope");
    EXPECT_FALSE(game.Lit()) << "nobody sees it";
    craft.SetActive(true);
    game.Frames(2);
    EXPECT_EQ(&rope, game.Lit());
    game.Build();
    EXPECT_EQ(&rope, game.Lit());
    game.Get<DeselectComponentNow>().Fire("Main.Bag.Craft.Rope");
    EXPECT_FALSE(game.Lit());
}

TEST(Dormant, OfTwoWindowsOfOneNameTheFirstHolds) {
    Tree game;
    auto& first = game.Element(game.Window(game.Root(), "Bag"), "Axe");
    game.Element(game.Window(game.Root(), "Bag"), "Axe");
    game.Build();
    EXPECT_TRUE(game.Logged("Can't dublicate window with uid: 'Bag'"));
    EXPECT_EQ(&first.Object(), game.Get<InteractableManager>().GetComponentTransform("Bag", "Axe"));
}

TEST(Dormant, KeysLightElementsUp) {
    Tree game;
    auto& axe = game.Element(game.Window(game.Root(), "Bag"), "Axe");
    game.Build();
    InteractableStarterData data;
    FromJson(R"({"_data": [{ "StartKey": "go", "EndKey": "stop", "SelectorPath": "Main.Bag.Axe" }]})", data);
    InteractableStarter starter(game.Get<app::StatisticsChange>(), data, game.Get<SelectComponentNow>(),
                                game.Get<DeselectComponentNow>());
    starter.Listen();
    game.Get<app::StatisticsAdd>().Fire("go", 1);
    EXPECT_EQ(&axe, game.Lit());
    game.Get<app::StatisticsAdd>().Fire("stop", 1);
    EXPECT_FALSE(game.Lit());
}

TEST(Dormant, AHandDragsWhatAStationTakes) {
    Tree game;
    SceneObject& station = game.Window(game.At("UIControll"), "Station");
    auto& wood = game.Element(station, "Wood");
    wood.Object().Add<items::UIDragItemCell>();
    auto& input = game.Element<InteractableComponentStationInput>(station, "WoodInput");
    auto* hand = &game.Get<ui::InteractableSelecterInventory>();
    input.InteractableComponentDrag::Inject(hand);
    input.Inject(&game.Get<InteractableManager>());
    input.GetTransform().SetLocalPosition({200, 0, 0});
    game.Build();
    input.Select();
    game.Seconds(1.2);
    const float way = hand->GetTransform().Position().x - wood.GetTransform().Position().x;
    EXPECT_TRUE(hand->Object().ActiveInScene());
    EXPECT_TRUE(way > 20 && way < 190) << way;
    input.Deselect();
    EXPECT_FALSE(hand->Object().ActiveInScene());
}

TEST(Dormant, AFingerFliesAlongAChain) {
    Tree game;
    game.WaitForRaft();
    SceneObject &from = game.At("UIControll/Map"), &to = game.At("UIControll/Action");
    from.Add<FlyingFingerComponent>().Set("Log", 0);
    to.Add<FlyingFingerComponent>().Set("Log", 1, 2);
    game.Get<FlyingFingerSignal>().Fire("Log", true);
    game.Seconds(0.8);
    EXPECT_TRUE(game.IsOpen("FlyingFinger/Finger"));
    game.Screenshot("flying-finger");
    const float y = game.At("FlyingFinger/Finger").GetTransform().Position().y;
    EXPECT_TRUE(y < from.GetTransform().Position().y && y > to.GetTransform().Position().y);
    to.SetActive(false);
    game.Frames(2);
    EXPECT_FALSE(game.IsOpen("FlyingFinger/Finger"));
    to.SetActive(true);
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("FlyingFinger/Finger"));
    game.Get<FlyingFingerSignal>().Fire("Log", false);
    EXPECT_FALSE(game.IsOpen("FlyingFinger"));
}

TEST(Dormant, BadgesOfRecipesKnowWhatStands) {
    Tree game;
    const auto& marks = game.Get<RedMarkManager>();
    items::Item bed{.Single = true};
    items::Recipe recipe{.Result = {.Thing = "Nothing", .Item = &bed}};
    EXPECT_FALSE(marks.IsBuilded(recipe));
    EXPECT_TRUE(marks.IsSingle(&recipe));
    EXPECT_FALSE(marks.IsSingle(nullptr));
}

TEST(Dormant, TheActionButtonHasNoNameWithoutAPieceToPlace) {
    Tree game;
    auto& signals = game.Get<building::ReplaceSignals>();
    ActionButtonHelper helper(game.Get<actions::ActivityController>(), game.Get<actions::HudControlsManager>(),
                              game.Get<building::ReplacePanelManager>(), signals);
    signals.CraftBuilding.Fire();
    helper.Tick();
    EXPECT_EQ("", game.At("UIControll/Action").Get<ui::InteractableComponent>()->ComponentUid());
}
