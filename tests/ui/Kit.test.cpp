// The shared widgets under fingers, and sheets of all of them to look at: build/play/kit-*.png.

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/kit/KitPages.h"
#include "game/ui/widgets/HudButtons.h"
#include "game/ui/widgets/Scrolling.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

namespace {

struct Kit {
    explicit Kit(const std::string& page, int frameRate = 60) : game({.Scene = "Kit", .FrameRate = frameRate}) {
        game.Seconds(0.3), Tap("Tabs/" + page);
    }
    engine::SceneObject& At(const std::string& path) { return game.At("Layers/Controls/Kit/" + path); }
    engine::SceneObject* Shown(const std::string& path) {
        engine::SceneObject* object = game.Find(path);
        return object && object->ActiveInScene() ? object : nullptr;
    }
    std::string TextOf(const std::string& path) { return At(path).Get<engine::Text>()->GetText(); }
    void Tap(const std::string& path, double then = 0.3) {
        game.Finger().Tap(At(path));
        game.Seconds(then);
    }
    engine::Play game;
};

}  // namespace

TEST(Kit, ButtonsTellTapsFromDragsAndHolds) {
    Kit kit("Buttons");
    auto taps = [&] { return kit.At("Buttons").Get<ui::KitButtonsPage>()->Taps(); };
    const engine::Vector2 take = engine::Finger::PlaceOf(kit.At("Buttons/Take"));
    auto& window = kit.game.GetWorld().Get<engine::Window>();
    for (const auto& [height, way, clicks] :
         {std::tuple(360, 16.f, 1), {360, 18.f, 0}, {720, 34.f, 1}, {720, 36.f, 0}}) {
        window.SetSize(height * 16 / 9, height), kit.game.Frames(2);
        const int before = taps();
        engine::Finger finger = kit.game.Finger();
        finger.Down(kit.At("Buttons/Take")), kit.game.Frames(2);
        finger.MoveBy({way, 0}), kit.game.Frames(2);
        finger.Up(), kit.game.Frames(2);
        EXPECT_EQ(clicks, taps() - before) << way << " pixels at " << height;
    }
    int before = taps();
    kit.Tap("Buttons/Build");
    EXPECT_EQ(before, taps()) << "it is blocked";

    // Another thumb wanders over the screen meanwhile.
    engine::Finger thumb = kit.game.Finger(1);
    thumb.Down({20, 20}), kit.game.Frames(2);
    engine::Finger finger = kit.game.Finger(2);
    finger.Down(take), thumb.Move({220, 120}), kit.game.Frames(2);
    thumb.Move({20, 220}), kit.game.Frames(2);
    finger.Up(), kit.game.Frames(2);
    thumb.Up(), kit.game.Frames(2);
    EXPECT_EQ(before + 1, taps());

    before = taps();
    finger.Down(kit.At("Buttons/Hold")), kit.game.Seconds(0.55);
    const int held = taps();
    EXPECT_NEAR(4, held - before, 1) << "after 0.2 seconds, and then ten times a second";
    finger.Up(), kit.game.Seconds(0.3);
    EXPECT_EQ(held, taps());
    EXPECT_EQ(1, kit.At("Buttons/Hold").GetTransform().LocalScale().x) << "nor does it look pressed";

    before = taps();
    kit.Tap("Buttons/Wait"), kit.Tap("Buttons/Wait");
    EXPECT_EQ(before + 1, taps()) << "locked";
    kit.game.Seconds(5.5);
    kit.Tap("Buttons/Wait");
    EXPECT_EQ(before + 2, taps());
}

TEST(Kit, EveryButtonOfAPopupAnswers) {
    Kit kit("Windows");
    auto& windows = kit.game.Get<ui::WindowsController>();
    for (const auto& [open, view, buttons] :
         {std::tuple<const char*, const char*, std::vector<const char*>>{"OneButton", "KitOneButton", {"Close", "Ok"}},
          {"TwoButtons", "KitTwoButtons", {"Close", "Buttons/Cancel", "Buttons/Ok"}},
          {"Counted", "KitCounted", {"Close", "Buttons/Cancel", "Buttons/Ok"}},
          {"Attention", "AlertAttentionPopup", {"Close", "Ok"}}})
        for (const char* button : buttons) {
            kit.Tap(std::string("Windows/Open/") + open, 0.5);
            ASSERT_EQ(2, windows.OpenWindows()) << open;
            kit.game.Finger().Tap(kit.game.At(std::string("Layers/Interface/") + view + "/Main/" + button));
            kit.game.Seconds(0.3);
            EXPECT_EQ(1, windows.OpenWindows()) << view << " " << button;
        }
}

TEST(Kit, AHintsButtonAnswersAndTheHintCloses) {
    Kit kit("Windows");
    int taken = 0;
    auto& hint = *kit.At("Windows/Hints/Free").Get<ui::HintStatusComponent>();
    hint.SetHintWithButton("Insurance", "Insurance", {&kit.game, [&] { ++taken; }}, {}, true);
    hint.Data.WithFreeButton = true;
    const auto counted = kit.game.Hear<app::StatisticsAdd>();
    kit.Tap("Windows/Hints/Free", 0.5);
    kit.game.Finger().Tap(kit.game.At("Layers/Interface/HintButtonView/Titled/Under/Free"));
    kit.game.Seconds(0.5);
    EXPECT_EQ(1, taken);
    EXPECT_FALSE(kit.Shown("Layers/Interface/HintButtonView"));
    ASSERT_EQ(2u, counted->size());
    EXPECT_EQ("hint.close", std::get<0>(counted->back()));
}

TEST(Kit, AButtonHeldWhileItsWindowClosesComesBackWhole) {
    Kit kit("Windows");
    kit.Tap("Windows/Open/Ask", 0.5);
    engine::SceneObject& yes = kit.game.At("Layers/Interface/YesNoPopup/Main/Buttons/Yes");
    engine::Finger finger = kit.game.Finger();
    finger.Down(yes), kit.game.Seconds(0.3);
    EXPECT_LT(yes.GetTransform().LocalScale().x, 1);
    kit.game.Get<ui::OnBack>().Fire(), kit.game.Frames(2);
    finger.Up(), kit.game.Frames(2);
    kit.Tap("Windows/Open/Ask", 0.5);
    EXPECT_EQ(1, yes.GetTransform().LocalScale().x);
}

TEST(Kit, ListsGoWhereTheyAreSentAndThenRest) {
    Kit kit("Lists");
    engine::Rectangle& view = *kit.At("Lists/Grid").GetRectangle();
    auto& scroll = *view.Get<ui::ScrollToObject>();
    const auto cells = kit.At("Lists/Grid/Content").Children();
    auto place = [&](engine::SceneObject* cell) {
        return view.PointToLocal(cell->GetRectangle()->Center()).y - view.LocalRect().Center().y;
    };
    for (int i = 0; i < int(cells.size()); ++i) {
        scroll.MoveToObject(i), kit.game.Seconds(0.8);
        EXPECT_LT(std::abs(place(cells[i])) + cells[i]->GetRectangle()->Height() / 2, view.Height() / 2 + 1) << i;
    }
    scroll.MoveToObject(18), kit.game.Seconds(0.8);
    const float before = place(cells[18]);
    engine::Finger finger = kit.game.Finger();
    finger.Down(view.Object()), kit.game.Frames(2);
    finger.MoveBy({0, -120}), kit.game.Frames(30);
    finger.Up(), kit.game.Seconds(1);
    EXPECT_LT(place(cells[18]), before - 60) << "it follows the finger again";
}

TEST(Kit, AShelfTellsItsSectionsAndFlicks) {
    Kit kit("Offers");
    auto& shelf = *kit.At("Offers/Shelf").Get<ui::ScrollToObject2>();
    EXPECT_EQ(30 + 4 * (150 + 24), shelf.GetRubricSize(0));
    for (const auto& [rubric, section] : {std::pair("Resources", 1), {"Food", 2}, {"Tools", 0}}) {
        kit.Tap(std::string("Offers/Rubrics/") + rubric, 0.6);
        EXPECT_EQ(section, shelf.GetTargetInLeftRight());
    }
    std::string told;
    shelf.ListenScrollUp({&kit.game, [&] { told += "up "; }});
    shelf.ListenScrollDown({&kit.game, [&] { told += "down "; }});
    shelf.ListenBeginDrag({&kit.game, [&] { told += "drag "; }});
    const std::string ware = "Offers/Shelf/Content/Ware1", hint = "Layers/Interface/HintView";
    kit.Tap(ware);
    EXPECT_TRUE(kit.Shown(hint));
    for (const engine::Vector2 way : {engine::Vector2{0, 15}, {0, -15}, {-15, 8}}) {
        engine::Finger finger = kit.game.Finger();
        finger.Down(kit.At(ware)), kit.game.Frames(2);
        for (int i = 0; i < 12; ++i) finger.MoveBy(way), kit.game.Frames(1);
        finger.Up(), kit.game.Frames(2);
    }
    EXPECT_EQ("drag up drag down drag ", told);
    EXPECT_FALSE(kit.Shown(hint)) << "a drag on the ware taps nothing";
}

TEST(Kit, AnActionChangesItsLookWhileItIsAway) {
    Kit kit("Offers");
    const auto icon = [&] { return kit.At("Offers/Keys/Signs/Action/Icon").Get<engine::Image>()->Sprite(); };
    const auto before = icon();
    kit.Tap("Offers/Keys/Signs/Action", 0.1);
    EXPECT_EQ(before, icon());
    kit.game.Seconds(0.5);
    EXPECT_NE(before, icon());
    EXPECT_TRUE(kit.Shown("Layers/Controls/Kit/Offers/Keys/Signs/Action"));
}

TEST(Kit, ARingHasAsManySegmentsAsItsMaximum) {
    Kit kit("Hud");
    for (const auto& [max, segments] : {std::pair(50, 2u), {200, 8u}, {100, 4u}}) {
        kit.At("Hud/Axe").Get<ui::UIControlButton>()->ChangeStamina(max, max);
        for (const char* ring : {"Full", "Empty"}) {
            const auto images = kit.At(std::string("Hud/Axe/Stamina/") + ring).GetAllBelow<engine::Image>();
            ASSERT_EQ(segments, images.size()) << ring;
            EXPECT_NEAR(0.8f / float(segments), images[0]->FillAmount(), 1e-4f) << ring;
        }
    }
}

TEST(Kit, MetersFollowWhatWasAskedLast) {
    Kit kit("Hud");
    auto ring = [&] {
        float sum = 0;
        for (auto* segment : kit.At("Hud/Axe/Stamina/Full").Children())
            sum += segment->Get<engine::Image>()->FillAmount();
        return sum;
    };
    const float full = ring();
    kit.Tap("Hud/Keys/Less", 0.05), kit.Tap("Hud/Keys/Less", 0.05);
    EXPECT_LT(ring(), full);
    kit.Tap("Hud/Keys/More", 0.05), kit.Tap("Hud/Keys/More", 1);
    EXPECT_NEAR(full, ring(), 1e-4f) << "spent and refilled to the same amount";
    kit.game.Seconds(1);
    EXPECT_NEAR(0.7f, kit.At("Hud/Slow/Fill").Get<engine::Image>()->FillAmount(), 1e-4f);
}

TEST(Kit, AlertsKeepTheirLines) {
    Kit kit("Windows");
    const std::string panel = "Layers/Controls/Kit/Panels/AlertsWindow/";
    auto text = [&](const std::string& line) -> std::string {
        auto* shown = kit.Shown(panel + line + "/WithIcon/Text");
        return shown ? shown->Get<engine::Text>()->GetText() : "";
    };
    kit.Tap("Windows/Alerts/News");
    EXPECT_EQ("The backpack is full", text("First"));
    auto& show = kit.game.Get<ui::AlertsShow>();
    show.Fire("NoStamina");
    EXPECT_EQ("The backpack is full", text("First")) << "the other one matters less";
    show.Fire("After.Tutorial");
    EXPECT_EQ("First finish what you have begun", text("First"));
    kit.Tap("Windows/Alerts/Flash");
    EXPECT_EQ("", text("First")) << "an alarm takes its line";
    EXPECT_EQ("Fuel runs low: soon we sink", text("FirstFlash"));
    kit.Tap("Windows/Alerts/Need"), kit.Tap("Windows/Alerts/Danger");
    EXPECT_EQ("", text("Second"));
    EXPECT_EQ("Something moves beneath the sand", text("SecondPermanent"));
    kit.game.MoveDate(-3600);  // summer time ends
    kit.game.Seconds(7);
    EXPECT_EQ("", text("FirstFlash"));
    EXPECT_NE("", text("SecondPermanent"));
    kit.Tap("Windows/Alerts/Hide");
    EXPECT_EQ("", text("SecondPermanent"));
    show.Fire("NoStamina");
    EXPECT_EQ("Too little strength: rest a while", text("First"));
}

TEST(Kit, HintsCloseAtTheNextTouch) {
    Kit kit("Windows");
    const std::string view = "Layers/Interface/HintView", box = view + "/Titled/Under";
    kit.Tap("Windows/Hints/Under", 0.5);
    ASSERT_TRUE(kit.Shown(box));
    EXPECT_EQ("Food", kit.game.At(box + "/Header").Get<engine::Text>()->GetText());
    kit.game.Finger().Tap(engine::Vector2{1270, 700});
    kit.game.Seconds(0.5);
    EXPECT_FALSE(kit.Shown(view));
    kit.Tap("Windows/Hints/Under", 5.6);
    EXPECT_FALSE(kit.Shown(view)) << "by itself";

    const auto told = kit.game.Hear<ui::WindowOpened>();
    kit.Tap("Windows/Hints/Free", 0.5);
    EXPECT_TRUE(kit.Shown("Layers/Interface/HintButtonView/Titled/Under/Free"));
    kit.Tap("Tabs/Buttons", 0.5);  // its element goes
    EXPECT_FALSE(kit.Shown("Layers/Interface/HintButtonView"));
    EXPECT_EQ(std::get<1>(told->front()), true);
}

TEST(Kit, AFadeEndsOnlyItself) {
    Kit kit("Hud");
    auto& shading = kit.game.Get<ui::Shading>();
    std::string done;
    auto then = [&](char what) { return engine::Callback<>(&kit.game, [&done, what] { done += what; }); };
    shading.ShowFromLight(then('a'), 1);
    kit.game.Seconds(0.5);
    shading.ShowFromLight(then('b'), 1);
    kit.game.Seconds(0.7);
    EXPECT_EQ("", done);
    EXPECT_TRUE(shading.Object().ActiveInScene());
    kit.game.Seconds(0.5);
    EXPECT_EQ("b", done);
    shading.ShowFromLight(then('c'), 1);
    kit.game.Seconds(0.5);
    shading.BlackScreen();  // only colours
    kit.game.Seconds(0.6);
    EXPECT_EQ("bc", done);
    EXPECT_TRUE(shading.Object().ActiveInScene());
    shading.ShowFromDark({&kit.game, [&] { shading.BlackScreen(); }}, 0);
    kit.game.Frames(3);
    EXPECT_TRUE(shading.Object().ActiveInScene());
    EXPECT_EQ(1, shading.Get<engine::Image>()->Alpha());
    EXPECT_EQ("bc", done);
}

// The same banners on the game's own HUD.
TEST(Kit, TheGameWarnsOnItsHud) {
    engine::Play game({.Scene = "Game"});
    game.Seconds(1);
    game.Get<ui::AlertsShow>().Fire("Burner.No.Fuel");
    game.Get<ui::AlertsShow>().Fire("MonsterSearch");
    game.Seconds(0.3);
    game.Screenshot("alerts-game");
    engine::SceneObject* banner = game.GetWorld().Find("AlertsWindow");
    ASSERT_TRUE(banner);
    EXPECT_TRUE(banner->Child("First")->ActiveInScene());
    game.Finger().Tap(*banner->Child("SecondPermanent"));  // nothing to look at yet
    game.Frames(3);
}

TEST(Kit, Sheets) {
    Kit kit("Buttons", 30);
    auto& window = kit.game.GetWorld().Get<engine::Window>();
    for (const auto& [shape, width, height] : {std::tuple("wide", 1280, 720), {"tablet", 1024, 768}})
        for (const auto& [spoken, language] :
             {std::pair("en", framework::Language::English), {"ru", framework::Language::Russian}}) {
            window.SetSize(width, height);
            kit.game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language);
            auto picture = [&](const std::string& name) {
                kit.game.Seconds(0.3);
                kit.game.Screenshot("kit-" + name + "-" + shape + "-" + spoken);
            };
            for (const std::string page : {"Buttons", "Lists", "Offers", "Windows"})
                kit.Tap("Tabs/" + page, 0), picture(page);
            kit.Tap("Tabs/Hud"), kit.Tap("Hud/Keys/Hit", 0), picture("Hud"), kit.Tap("Tabs/Windows");
            for (const std::string hint : {"Above", "Free"}) {
                kit.Tap("Windows/Hints/" + hint, 0), picture("Hint" + hint);
                kit.game.Finger().Tap(engine::Vector2{4, 4}), kit.game.Seconds(0.3);
            }
            kit.Tap("Windows/Alerts/Flash"), kit.Tap("Windows/Alerts/Danger"), picture("Alerts");
            kit.Tap("Windows/Alerts/Hide");
            for (const std::string popup : {"Ask", "Counted"}) {
                kit.Tap("Windows/Open/" + popup, 0), picture(popup);
                kit.game.Get<ui::OnBack>().Fire(), kit.game.Frames(2);
            }
        }
}
