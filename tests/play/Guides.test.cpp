// Who doesn't know where to press: a hand shows it, and holds nobody up.

#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/fingers/FingersData.h"
#include "game/chains/guides/ButtonsAndWindowsData.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/guides/FingersFTUEData.h"
#include "game/chains/guides/GraphService.h"
#include "game/chains/guides/ShowFingersManager.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/steps/StepParameters.h"
#include "game/chains/tutorials/FpsTutorialManager.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/scene/MarkerHintComponent.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Keys.h"
#include "tests/support/Quests.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace chains;

namespace {

struct Led : AfterStory {
    using AfterStory::AfterStory;
    void Lead(const std::string& button, bool isInfo = false, bool withoutShadow = false) {
        Get<RunFinger>().Fire({.Uid = button, .IsForInfo = isInfo, .WithoutShadow = withoutShadow});
        Seconds(0.5);
    }
    InteractableSelecter& Hand() { return Get<InteractableView>().Selecter(); }
    std::string PointsAt() {  // empty while no finger is drawn
        return Hand().IsShown() ? Get<ShowFingersManager>().LastShowed() : "";
    }
    SceneObject& Button() { return ui::CollectorButtons::Get(PointsAt())->Object(); }
    void Press() {  // what is pointed at
        ASSERT_NE("", PointsAt());
        Finger().Tap(Button());
        Seconds(0.5);
    }
    bool HandHides(std::string_view element) {
        const Rectangle &place = *At(element).GetRectangle(), *hand = nullptr;
        for (const SceneObject* side : Hand().Object().Child("Body/Hands/Around")->Children())
            if (side->Active()) hand = side->GetRectangle();
        const Vector3 away = hand->Center() - place.Center();
        const Vector2 room = (place.Size() + hand->Size() * 0.6f) / 2;
        return std::abs(away.x) < room.x && std::abs(away.y) < room.y;
    }
    bool Points(double seconds = 8) {
        return Until([&] { return !PointsAt().empty(); }, seconds);
    }
    void InRussian(const std::string& picture) {
        auto& language = Get<framework::ILocalizationLanguage>();
        language.SetCurrentLanguage(framework::Language::Russian);
        Seconds(0.2);
        Screenshot(picture + "-russian");
        language.SetCurrentLanguage(framework::Language::English);
    }
    void Tell(const std::string& key) { Get<app::StatisticsAdd>().Fire(key, 1), Frames(2); }
};

}  // namespace

TEST(Guides, LeadThroughClosedWindows) {
    Led game;
    const auto clicks = game.Hear<FingerClicked>();
    game.Lead("CraftButton_Rope");
    EXPECT_EQ("Crafting", game.PointsAt());
    game.Screenshots("guide-1-hud");
    game.Press();
    EXPECT_EQ("Craft_Rope", game.PointsAt());
    game.Screenshots("guide-2-recipes");
    game.Press();
    EXPECT_EQ("CraftButton_Rope", game.PointsAt());
    game.Screenshots("guide-3-rope");
    game.InRussian("guide-3-rope");
    game.Press();
    EXPECT_EQ(3u, clicks->size());
    EXPECT_EQ("CraftButton_Rope", std::get<0>(clicks->back()));
    game.Tell("hide.finger.CraftButton_Rope");
    EXPECT_EQ("", game.PointsAt());
}

TEST(Guides, LeadByKeysAndMouse) {
    Led game;
    auto& keys = game.GetWorld().Get<Keys>();
    game.Lead("Crafting", false, true);
    game.GetWorld().Get<Touches>().Hover(Vector2{100, 100});
    game.Seconds(0.2);
    EXPECT_TRUE(keys.MouseCaptured());
    game.Screenshot("guide-key");
    game.Tell("hide.finger.Crafting");
    game.Lead("CraftButton_Rope");
    EXPECT_FALSE(keys.MouseCaptured()) << "it presses what is pointed at";
    game.PressKey("Q");
    game.Seconds(0.5);
    EXPECT_EQ("Craft_Rope", game.PointsAt());
}

TEST(Guides, LeadOutOfTheWrongWindow) {
    Led game;
    game.Tap("UIControll/Map");
    game.Lead("CraftButton_Rope");
    EXPECT_EQ("CloseMap", game.PointsAt());
    game.Screenshots("guide-wrong");
    game.Press();
    EXPECT_EQ("Crafting", game.PointsAt());
}

TEST(Guides, WaitWhileHeLooksElsewhereOrTheStoryCalls) {
    Led game;
    game.Lead("Crafting", false, true);
    game.Tap("UIControll/Map");
    EXPECT_EQ("", game.PointsAt()) << "he opened it himself";
    game.PressBack(), game.Seconds(0.5);
    EXPECT_EQ("Crafting", game.PointsAt());
    game.Tell("dialog.close.JourneyBegins"), game.Seconds(0.5);
    ASSERT_TRUE(game.IsOpen("ModernDialogWindowSmall/Map"));
    EXPECT_EQ("", game.PointsAt()) << "one call at a time";
    game.Tap("ModernDialogWindowSmall/Map/Button", 1);
    game.PressBack(), game.Seconds(2);
    EXPECT_EQ("Crafting", game.PointsAt());
}

// What only informs can't be pressed: a tap anywhere will do.
TEST(Guides, TellAboutAButton) {
    for (const char* at : {"UIControll/Map", "UIControll/Look"}) {
        Led game;
        const auto taps = game.Hear<FingerShadowClicked>();
        game.Lead("Map", true);
        game.Tap(at);
        EXPECT_EQ(1u, taps->size()) << at;
        EXPECT_FALSE(game.IsOpen("AreasMapWindow"));
    }
}

// A cell is called after what lies in it.
TEST(Guides, LetGoOfWhatIsCalledOtherwiseNow) {
    Led game;
    game.Lead("Crafting");
    ui::InteractableComponent& element = *ui::CollectorButtons::Get("Crafting");
    element.SetComponentUid("Other");
    game.Frames(2);
    EXPECT_FALSE(game.Hand().IsShown());
    game.Tap("UIControll/Map");
    EXPECT_TRUE(game.IsOpen("AreasMapWindow")) << "no shadow is left over the screen";
    game.PressBack();
    element.SetComponentUid("Crafting");
    game.Seconds(0.5);
    EXPECT_EQ("Crafting", game.PointsAt());
}

TEST(Guides, HideBehindAQuestionAndLeaveNothingBehind) {
    Led game;
    game.Lead("Crafting");
    game.Get<ui::WindowsController>().Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>().Fire({.Uid = "Exit"});
    game.Seconds(0.8);
    game.Screenshot("guide-question");
    game.Tap("YesNoPopup/Main/Buttons/No");
    EXPECT_EQ("Crafting", game.PointsAt());
    game.Tell("hide.finger.Crafting");
    const float before = game.Get<actions::Movement>().LocalPosition().x;
    game.Finger().Down(engine::Finger::PlaceOf(game.At("UIControll/Stick/Rest")));
    game.Finger().MoveBy({60, 0});
    game.Seconds(0.7);
    game.Finger().Up();
    EXPECT_NE(before, game.Get<actions::Movement>().LocalPosition().x);
}

TEST(Guides, PointAtWhatStandsOnDeck) {
    Led game;
    game.WaitForRaft();
    game.Tell("chain.end.Wood");
    const auto build = [&] {
        const Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
        const Vector3 at = game.At("Raft").GetTransform().PointToLocal(eyes.Position() + eyes.Forward() * 4);
        return game.Place("Campfire", {at.x, 0.8f, at.z}).GetTransform().Position();
    };
    const auto hint = [&] {
        const auto all = game.GetWorld().FindAll<markers::MarkerHintComponent>();
        return std::ranges::any_of(all, [](const markers::MarkerHintComponent* each) { return each->IsShown(); });
    };
    build();
    EXPECT_FALSE(hint());
    game.Tell("craft.item.Campfire");
    game.Seconds(1);
    EXPECT_TRUE(hint());
    game.Screenshots("finger-campfire");
    game.Restart();
    EXPECT_FALSE(hint());
    build();
    game.Seconds(0.5);
    EXPECT_TRUE(hint());
    game.Tell("Campfire.cook.MeatFried");
    EXPECT_FALSE(hint());
}

// A guide takes its place, and gives it back.
TEST(Guides, PointAtTheFirstRope) {
    Led game;
    const auto element = [&] {
        const auto* at = game.Hand().IsShown() ? game.Hand().Element() : nullptr;
        return at ? at->ComponentUid() : "";
    };
    game.Tell("chain.end.Wake");
    game.Tap("UIControll/Crafting");
    EXPECT_EQ("", element());
    game.Finger().Tap(ui::CollectorButtons::Get("Craft_Rope")->Object());
    game.Seconds(0.5);
    EXPECT_EQ("CraftButton_Rope", element());
    game.Screenshots("finger-rope");
    game.Lead("Map");
    EXPECT_EQ("CloseCraft", element());
    game.Tell("hide.finger.Map");
    EXPECT_EQ("CraftButton_Rope", element());
    game.Finger().Tap(ui::CollectorButtons::Get("CraftButton_Rope")->Object());
    game.Seconds(1.5);
    EXPECT_EQ("", element());
    game.Restart();
    game.Tap("UIControll/Crafting");
    EXPECT_EQ("", element()) << "he can do it";
}

// It stays with the meat, wherever that lies.
TEST(Guides, PointAtFoodInABag) {
    Led game;
    game.Tell("chain.end.Wood");
    game.Give("MeatFried", 2);
    game.Tap("UIControll/Backpack", 0.8);
    const auto* element = game.Hand().Element();
    ASSERT_TRUE(element);
    EXPECT_EQ("Backpack_MeatFried", element->ComponentUid());
    game.Screenshots("finger-meat");
    const Vector2 from = engine::Finger::PlaceOf(element->Object()),
                  to = engine::Finger::PlaceOf(*game.At("InventoryExtendable/Cells/Content/Pockets").Children().at(8));
    game.Finger().Down(from), game.Frames(3);
    for (const float share : {0.3f, 0.7f, 1.f}) game.Finger().Move(from + (to - from) * share), game.Frames(2);
    game.Finger().Up();
    game.Seconds(0.2);
    EXPECT_EQ("Backpack_MeatFried", game.Hand().Element()->ComponentUid());
    EXPECT_NE(element, game.Hand().Element());
    game.Screenshot("finger-meat-moved");
    game.Finger().Tap(game.Hand().Element()->Object()), game.Seconds(0.4);
    game.Screenshot("finger-meat-pressed");
    EXPECT_FALSE(game.Hand().IsShown()) << "it would lie on what he has opened";
    game.Restart();
    game.Tap("UIControll/Backpack", 0.8);
    ASSERT_TRUE(game.Hand().IsShown());
    game.Tell("eat.anything");
    EXPECT_FALSE(game.Hand().IsShown());
}

TEST(Guides, LeadToTheFirstSkill) {
    Led game({.Scene = "Game"}, {.Guides = true});
    game.WaitForRaft();
    game.Tell("start.quest.LearnSkill");
    for (const char* button : {"Backpack", "SkillsButton"}) {
        ASSERT_TRUE(game.Points());
        EXPECT_EQ(button, game.PointsAt());
        EXPECT_FALSE(game.IsOpen("StatusBar/Purse") && game.HandHides("StatusBar/Purse"));
        game.Screenshots("skill-" + game.PointsAt());
        game.Restart();  // the same finger is there again
        ASSERT_TRUE(game.Points());
        if (game.PointsAt() != button) game.Press();
        EXPECT_EQ(button, game.PointsAt());
        game.Press();
    }
    ASSERT_TRUE(game.Points());
    EXPECT_EQ("Skill_IronStomach", game.PointsAt());
    game.Screenshots("skill-Skill");
    game.Restart();
    ASSERT_TRUE(game.Points());
    while (game.PointsAt() != "Skill_IronStomach") game.Press();
    game.Press();
    game.Seconds(0.5);
    EXPECT_EQ("", game.PointsAt());
    game.Restart();
    EXPECT_FALSE(game.Points(3)) << "it comes once";
}

TEST(Guides, LeadToTheCards) {
    Led game({.Scene = "Game"}, {.Guides = true});
    game.WaitForRaft();
    game.Tell("start.quest.LearnPerk");
    ASSERT_TRUE(game.Points());
    EXPECT_EQ("Quest", game.PointsAt());
    game.Press();
    if (game.IsOpen("ModernQuestsJournal/Main/Tabs/Perks")) {
        EXPECT_EQ("JournalPerks", game.PointsAt());
        game.Screenshots("guide-cards");
        game.Press();
    }
    game.Seconds(6);  // nobody waits for what isn't there
    EXPECT_FALSE(game.Get<ShowFingersManager>().HasActiveFinger());
}

TEST(Guides, LetAHintStand) {
    RaftPlay game({.Scene = "Game"});
    const auto hint = [&] { return game.IsOpen("ScreenHint"); };
    game.WaitForRaft();
    ASSERT_TRUE(game.Until(hint, 5));
    game.Get<app::StatisticsAdd>().Fire("start.quest.LearnSkill", 1);
    EXPECT_TRUE(game.Until([&] { return game.Get<InteractableView>().Selecter().IsShown(); }, 5));
    EXPECT_TRUE(hint());
    game.Screenshots("hint-and-finger");
}

TEST(Guides, HoldUpNoOtherLesson) {
    Led game({.Scene = "Game"}, {.Guides = true});
    game.WaitForRaft();
    game.Tell("start.quest.LearnSkill");
    ASSERT_TRUE(game.Points());
    game.Tell("enemy.dead.Snake");
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("FPSTutor/Panel/Pick"); }, 5));
}

TEST(Guides, TeachHowItIsDone) {
    Led game;
    for (int type = 0; type < 4; ++type) {
        game.Get<ui::WindowsController>().Window<FpsTutorialManager, EFpsTutorialType>().Fire(EFpsTutorialType(type));
        game.Seconds(1.9);
        game.Screenshots("lesson-" + std::to_string(type));
        game.InRussian("lesson-" + std::to_string(type));
        const char* lessons[]{"Movement", "Look", "Normal", "Auto"};
        game.Tap("FPSTutor/Panel/" + std::string(lessons[type]) + "/Next", 0.2);  // the next one comes while it fades
    }
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("FPSTutor"));
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
}

TEST(Guides, LetHimChooseHowToFight) {
    Led game({.Scene = "Game"}, {.Guides = true});
    const auto comes = [&] { return game.Until([&] { return game.IsOpen("FPSTutor/Panel/Pick"); }, 9); };
    game.WaitForRaft();
    game.Tap("UIControll/Backpack", 0.6);
    game.Tell("enemy.dead.Snake");
    EXPECT_FALSE(comes()) << "over a window that he has opened";
    game.PressBack();
    ASSERT_TRUE(comes());
    game.Seconds(1);
    game.Screenshots("lesson-pick-1");
    game.PressBack();
    game.Tap("FPSTutor/Panel/Pick/Next", 0.3);
    game.Screenshots("lesson-pick-2");
    game.InRussian("lesson-pick-2");
    EXPECT_TRUE(game.IsOpen("FPSTutor")) << "he can't leave without a choice";
    game.Restart();
    ASSERT_TRUE(comes());
    game.Seconds(1);
    game.Tap("FPSTutor/Panel/Pick/Modes/Press", 1.9);
    game.Screenshots("lesson-pick-3");
    game.Tap("FPSTutor/Panel/Pick/Modes/Rest", 1.6);
    game.Screenshots("lesson-pick-4");
    game.InRussian("lesson-pick");
    game.Tap("FPSTutor/Panel/Pick/Next", 1);
    EXPECT_FALSE(game.IsOpen("FPSTutor"));
    game.Restart();
    EXPECT_FALSE(comes()) << "it comes once";
}

// A typo in the tables would leave somebody without his way.
TEST(Guides, KnowTheWayToWhateverTheyName) {
    Led game;
    auto& graph = game.Get<GraphService>();
    for (const ChainValue& chain : game.Get<ChainsData>().Chains)
        for (const ChainStepValue& step : chain.Steps) {
            if (step.Type != EStep::UiGuide) continue;
            const std::string button = StepParameters(step.Parameters).Get("element:");
            for (const WindowButtons& from : game.Get<ButtonsAndWindowsData>().Data) {
                const bool hasExit =
                    std::ranges::any_of(from.ContainButtons, [](auto& each) { return each.starts_with("Close"); });
                if (!hasExit && from.Window != "HudPanelView") continue;  // a part of one that has
                const auto& path = graph.GetPath(from.Window, button);
                EXPECT_FALSE(path.empty()) << from.Window << " to " << button;
                for (const PathNode& node : path)
                    EXPECT_TRUE(node.Finger && node.Finger->Priority >= 0) << from.Window << " to " << button;
            }
        }
    for (const fingers::Finger& finger : game.Get<fingers::FingersData>().GetAll())
        for (const fingers::FingerEvents& rule : finger.Events) {
            std::vector<std::string> keys{rule.Start, rule.End};
            keys.insert(keys.end(), rule.Show.begin(), rule.Show.end());
            keys.insert(keys.end(), rule.Hide.begin(), rule.Hide.end());
            for (const std::string& key : keys) EXPECT_TRUE(IsTold(key)) << finger.Uid << ": " << key;
        }
}

// It comes and goes with the quest, by itself.
TEST(Guides, ABadgeCallsHimToTheCards) {
    RaftPlay game({.Scene = "Game"});
    game.WaitForRaft();
    const auto mark = [&] { return game.At("UIControll/Quest").Child("Perks/Mark")->Active(); };
    EXPECT_FALSE(mark());
    game.Get<quests::ModernQuestRun>().Fire("LearnPerk", false), game.Seconds(0.5);
    EXPECT_TRUE(mark());
    game.Get<app::StatisticsAdd>().Fire("journal.tab.Perks", 1), game.Seconds(0.5);
    EXPECT_FALSE(mark());
}

// "!" for one thing, else their number.
TEST(Guides, TellWhatHeCanLearn) {
    Led game;
    const auto mark = [&](const std::string& button) {
        const std::string badge = "UIControll/" + button + "/Mark";
        return game.IsOpen(badge) ? game.At(badge + "/Number").Get<Text>()->GetText() : "";
    };
    EXPECT_EQ("", mark("Quest/Perks"));
    EXPECT_EQ("", mark("Backpack/Skills"));
    auto& perks = game.Get<offers::PerksSaver>();
    SetQuests({{"LearnPerk"}}), perks.AddCards(0);
    EXPECT_EQ("!", mark("Quest/Perks")) << "he is to have a look at the cards";
    SetQuests({{"LearnPerk"}, {"CureShadow", quests::ModernQuestState::Completed}}), perks.AddCards(0);
    EXPECT_EQ("", mark("Quest/Perks"));
    perks.AddCards(1);
    EXPECT_EQ("2", mark("Quest/Perks"));
    EXPECT_TRUE(perks.NextLevel(offers::PerkNames::Readiness));
    EXPECT_EQ("", mark("Quest/Perks"));
    perks.AddCards(1);
    EXPECT_EQ("!", mark("Quest/Perks"));
    game.Give("SoftCoin", 400);
    EXPECT_EQ("", mark("Backpack/Skills")) << "none is for his first level";
    game.Get<player::ExperienceManager>().SetPlayerLevel(2);
    EXPECT_EQ("3", mark("Backpack/Skills"));
    game.Seconds(1);
    game.Screenshots("badges");
}
