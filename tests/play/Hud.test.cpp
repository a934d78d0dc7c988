// What the screen tells of the player while he plays.

#include "engine/animation/Figure.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/render/Texture.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionSignals.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/player/effects/EffectViewManager.h"
#include "game/player/effects/UiEffectPanel.h"
#include "game/player/figure/Player3dManager.h"
#include "game/player/figure/PlayerForDialog.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/hud/ItemAdd.h"
#include "game/player/hud/Navigator.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/LevelUp.h"
#include "game/player/messages/EventsMessageView.h"
#include "game/player/messages/UITextMessage.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/rope/ReloadOfferSignal.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/skills/SkillsManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

// No expectation is checked here: the test sets the bars and leaves pictures for the eye. Each bar
// gets an uneven value, so that a swapped or mirrored one would show.
TEST(HudBars, TellHowThePlayerIs) {
    AfterStory game;
    game.Seconds(1);
    auto& status = game.Get<player::PlayerStatus>();
    status.Hunger().SetValue(64);
    status.Thirst().SetValue(22);
    // Change takes a difference, while SetValue above takes the value itself: from a full 100 this
    // leaves 62.
    game.Get<player::IHealth>().Change(-38, "Test");
    auto& bar = game.Get<player::UIHudStatusBar>();
    bar.SetLevel(7), bar.SetProgress(0.4f), bar.SetExtProgress(136, 340), bar.ShowExpirience("+ 12");
    game.Seconds(0.5);
    // The height stays 720, so the widths stand for three shapes of screen: 16:9, 4:3 and 20:9. A
    // few frames pass after the resize before the picture is taken.
    for (const int width : {1280, 960, 1600}) {
        game.GetWorld().Get<Window>().SetSize(width, 720);
        game.Frames(3);
        game.Screenshot("hud-bars-" + std::to_string(width));
    }
}

TEST(HudBars, TellWhatHappensToThePlayer) {
    AfterStory game;
    game.Seconds(1);
    auto& effects = game.Get<player::EffectViewManager>();
    const auto effect = [](const char* uid, player::EEffectsGroup group, const char* image, float fill,
                           player::EffectsColor color, const char* hint) {
        return player::EffectData{.Uid = uid, .Group = group, .View = {{image, fill, color}}, .HintKey = hint};
    };
    using enum player::EEffectsGroup;
    using enum player::EffectsColor;
    // Starvation is created second but expected first in the row. Were it created first, the check
    // below would pass even if the row kept the order of creation.
    effects.Create(effect("Warmth.food", PositiveTemporary, "Flame", 1, Green, "Hunger"));
    effects.Create(effect("Hunger.starvation", NegativeConstant, "Food", 0.7f, Red, "Hunger"));
    effects.Create(effect("Bleeding.enemy", NegativeTemporary, "Drop", 1, Pink, "Health"));
    game.Seconds(0.5);
    // This pointer is used again for the tap on the sign further down, so the sign must live until
    // then. It is not touched after its effect is removed.
    const auto* row = game.At("EffectPanel/Row").GetTransform().Object().Children().front();
    EXPECT_EQ("Hunger.starvation", row->Get<player::UiEffect>()->Uid()) << "what lasts comes first";

    game.Get<app::ScreenMessage>().Fire({.Icon = "Rope", .Name = "+3 Rope", .Subs = {}});
    game.Seconds(1);
    const auto& body = *game.GetWorld().Find<actions::Movement>();
    game.Get<app::Damage>().Fire(true, "Test", 9);
    // The hit is placed five units to the player's right, so this blow has a direction to show,
    // unlike the one fired before it.
    game.Get<app::DamageWithPosition>().Fire("Test", 4, body.Position() + body.GetTransform().Right() * 5.f);
    game.Seconds(0.25);
    game.Screenshot("hud-hit");
    game.Seconds(3);
    auto& feast = game.Get<player::LevelUp>();
    // The alert is fired before the feast is asked for, because the feast has to wait for the
    // banner. At 3.5 seconds it must not have begun, and it must begin within the next second.
    game.Get<ui::AlertsShow>().Fire("MonsterDestroy");
    feast.Show(4);
    game.Seconds(3.5);
    EXPECT_FALSE(feast.IsAnimate()) << "its badge would lie on the banner";
    EXPECT_TRUE(game.Until([&] { return feast.IsAnimate(); }, 1));
    game.Seconds(1.2);
    game.Screenshot("hud-level-up");
    game.Finger().Tap(*row);
    game.Seconds(0.6);
    game.Screenshot("hud-hint");
    // The hint now open belongs to the starvation sign. Removing that effect and tapping another
    // sign follow with no frame between, so the end of the old sign overlaps the opening of the
    // new hint.
    effects.Remove("Hunger.starvation");
    game.Finger().Tap(*game.At("EffectPanel/Row").Children()[1]);
    game.Seconds(1.5);
    // Three effects were created and one removed, which leaves two. The wait before this lets the
    // removed sign leave the row.
    EXPECT_EQ(2u, game.At("EffectPanel/Row").GetAllBelow<player::UiEffect>().size());
    EXPECT_TRUE(game.IsOpen("HintButtonView")) << "the sign that went out closes no other's hint";
}

TEST(Dashboard, TellsHowThePlayerStandsAndLeadsOn) {
    AfterStory game;
    game.Seconds(1);
    game.Finger().Tap(game.At("UIControll/Settings"));
    game.Seconds(0.6);
    // This has to stand before the loop that activates all the buttons; after it, the check would
    // pass whatever the game had decided.
    EXPECT_TRUE(game.At("Dashboard/Main/Buttons/Skills").ActiveInScene());
    for (SceneObject* button : game.At("Dashboard/Main/Buttons").Children()) button->SetActive(true);  // as all will be
    // The language stays Russian for the rest of the test. That is harmless to the checks below,
    // which go by object paths and window counts and not by text.
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    for (const int width : {1280, 960}) {
        game.GetWorld().Get<Window>().SetSize(width, 720);
        game.Frames(3);
        game.Screenshot("dashboard-" + std::to_string(width));
    }
    // Strength is spent first, so that the window opens with some of it missing.
    game.Get<craft::ICraftStaminaManager>().Spend(20);
    game.Finger().Tap(game.At("Dashboard/Main/Blocks/Stamina"));
    game.Seconds(0.3);
    game.Screenshot("dashboard-strength");
    EXPECT_TRUE(game.IsOpen("Dashboard/Main/StaminaUp/Buy"));
    game.Finger().Tap(game.At("Dashboard/Main/StaminaUp/Close"));
    auto& windows = game.Get<ui::WindowsController>();
    // The count includes one that stays when the dashboard is gone: two now, one at the end.
    EXPECT_EQ(2, windows.OpenWindows());
    game.Finger().Tap(game.At("Dashboard/Main/Close"));
    // The second tap must close nothing more. If it did, the count below would fall under one.
    game.Finger().Tap(game.At("Dashboard/Main/Close"));  // while it fades
    game.Seconds(0.6);
    EXPECT_EQ(1, windows.OpenWindows());
}

// It turns to the nearest area ahead, and hides when none is near.
TEST(Navigator, PointsAtWhatIsToBeDone) {
    AfterStory game;
    game.WaitForRaft();
    auto& navigator = *game.GetWorld().Find<player::Navigator>();
    const SceneObject& arrow = *navigator.Object().Child("Arrow");
    // No area has been added by the test yet, so the arrow must be hidden. This also shows that
    // the arrow found active later was switched on by the area.
    navigator.ShowNearInteractionObject();
    game.Frames(2);
    EXPECT_FALSE(arrow.Active());

    const auto& eyes = *game.GetWorld().Find<actions::Movement>();
    SceneObject& area = game.GetWorld().Make("Area");
    // The component is added by hand, so the test also hands it its signals and calls Born itself.
    // Uid and signals are set before Born, so that they are in place when it runs.
    auto& thing = area.Add<loot::InteractionObjectComponent>();
    thing.Uid = "ShallowsGap";
    thing.Inject(&game.Get<loot::InteractionEnable>(), &game.Get<loot::InteractionSignal>());
    thing.Born();
    // The area lies 20 ahead and 9 to one side, about 24 degrees off the line of sight, first left
    // and then right.
    for (const float side : {-1.f, 1.f}) {
        area.GetTransform().SetPosition(eyes.CameraPosition() + eyes.CameraForward() * 20 +
                                        eyes.GetTransform().Right() * 9 * side);
        navigator.ShowNearInteractionObject();
        game.Seconds(0.3);
        EXPECT_TRUE(arrow.Active());
        // The sign folds both sides into one check. For side -1 the arrow's up vector must have x
        // below -0.3, for side 1 above 0.3. A lean of 24 degrees gives about 0.41, so the arrow
        // may still be short of its goal after 0.3 seconds.
        EXPECT_LT(arrow.GetTransform().Up().x * -side, -0.3f);
    }
    game.Screenshot("navigator");
}

TEST(Figure, WearsWhatThePlayerWears) {
    AfterStory game;
    game.Seconds(1);
    game.Finger().Tap(game.At("UIControll/Backpack"));
    auto& figure = game.Get<player::Player3dManager>();
    // A plain wall of the full 1280 by 720 lies behind the figure, so that the pictures differ by
    // the clothes and not by what the screen shows.
    SceneObject& wall = game.GetWorld().Find<ui::UIHudDialogs>()->Object().AddChild("Wall");
    wall.GetRectangle()->SetSize({1280, 720});
    wall.Add<Image>().SetColor({0.5f, 0.42f, 0.33f, 1});
    auto& equipment = game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage();
    // The loop below fills cells 0 to 3 in the order hat, shirt, pants, boots. ASSERT ends the
    // test here if the storage has another length, before a cell out of range is asked for.
    ASSERT_EQ(4, equipment.Length());
    std::vector<std::shared_ptr<Texture>> pictures;
    int at = 0;
    const char* sets[] = {"", "Nomad", "Hide", "Scout", "Warden"};
    SceneObject& picture = wall.AddChild("Picture");
    picture.GetRectangle()->SetSize({540, 700});
    picture.Add<TextureImage>().SetTexture(figure.TargetTexture());
    auto& database = game.Get<items::Items>();
    // The search includes inactive objects, so the arms are found even if they are switched off
    // while the backpack is open.
    const auto* arms = game.Get<actions::Movement>().Object().GetBelow<Figure>(Inactive::Include);
    // Each name becomes a std::string, so that set + piece joins them: "Nomad" and "Hat" give
    // "NomadHat". The empty name comes first and clears all four cells, which shows the figure
    // bare before it is dressed.
    for (const std::string set : sets) {
        int cell = 0;
        for (const char* piece : {"Hat", "Shirt", "Pants", "Boots"})
            equipment.At(cell++).Set(set.empty() ? nullptr : database.Get(set + piece));
        game.Seconds(0.5);
        game.Screenshot("figure-" + std::to_string(at++));
        const SceneObject* hair = figure.GetPlayer()->Child("Hair");
        // Hair shows only without a hat, and the coat on the arms only with a shirt. As a set is
        // put on or taken off whole, one flag decides both, with opposite signs.
        EXPECT_EQ(set.empty(), hair->Active()) << set;
        EXPECT_EQ(!set.empty(), arms->Part("Coat")->Active()) << "before his eyes, too";
    }
    // The wall was the test's own and would cover the sheet. The windows are closed and the
    // backpack opened again, so the drag below works on the sheet as the player meets it.
    wall.SetActive(false);
    game.Get<ui::WindowsController>().CloseAllWindows();
    game.Finger().Tap(game.At("UIControll/Backpack"));
    game.Seconds(1);
    const float yaw = figure.GetPlayer()->GetTransform().EulerAngles().y;
    game.Finger().Down(game.At("Character/Figure"));  // a finger turns him
    // The finger moves 12 times by 6, 72 in all, with a frame before each step, so the game sees a
    // drag and not one jump.
    for (int i = 0; i < 12; ++i) game.Frames(1), game.Finger().MoveBy({6, 0});
    game.Finger().Up();
    game.Seconds(0.5);
    game.Screenshot("figure-sheet");
    // The absolute value lets him turn either way; what counts is that he turned by more than 5
    // degrees.
    EXPECT_LT(5, std::abs(engine::DeltaAngle(yaw, figure.GetPlayer()->GetTransform().EulerAngles().y)));
}

TEST(Skills, OneIsLearnedAndTheNextAsksForMore) {
    AfterStory game;
    game.Seconds(1);
    game.Get<player::ExperienceManager>().SetPlayerLevel(2);
    game.Get<player::SkillsManager>().Open();
    game.Seconds(4.5);  // the new level is celebrated behind it
    game.GetWorld().Get<Window>().SetSize(960, 720);
    game.Frames(3);
    game.Screenshot("skills-tablet");
    game.GetWorld().Get<Window>().SetSize(1280, 720);
    game.Frames(3);
    game.Screenshot("skills");
    // The reference is kept through the taps that follow, and GetText is asked anew at each check.
    // It holds as long as the popup is not destroyed.
    const Text& name = *game.At("SkillBuyPopup/Name").Get<Text>();
    EXPECT_EQ("IRON STOMACH", name.GetText()) << "what only wants coins";
    const auto tap = [&](const char* what, double seconds = 0.5) {
        game.Finger().Tap(game.At(what)), game.Seconds(seconds);
    };
    game.Finger().Tap(ui::CollectorButtons::Get("Skill_Camel")->Object()), game.Seconds(0.5);
    EXPECT_EQ("CAMEL", name.GetText());
    // Go leads from the chosen skill, which cannot be learned yet, back to the one that only wants
    // coins.
    tap("SkillBuyPopup/Ways/Go");
    EXPECT_EQ("IRON STOMACH", name.GetText());

    auto& skills = game.Get<player::SkillsUpSaver>();
    // Ruby is read before anything is bought and compared after the restart, so the whole path
    // must leave it unchanged.
    const int had = game.Get<money::ICoins>().GetRuby();
    // The lambda fetches the purse at each call instead of keeping a reference, which is why it
    // can still be used after the game has been killed and started again.
    const auto coins = [&] { return game.Get<money::ICoins>().Get("SoftCoin"); };
    // With an empty purse the 130 coins pay a price of 100 and leave the 30 expected below.
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 130});
    game.Screenshot("skills-open");
    EXPECT_TRUE(game.IsOpen("SkillBuyPopup/Ways/Video"));
    tap("SkillBuyPopup/Ways/Soft", 2.5);
    game.Screenshot("skills-learned");
    EXPECT_EQ(1, skills.GetLevelUp("IronStomach"));
    EXPECT_EQ(30, coins());
    tap("SkillAnimation/Main/Ways/Buy", 1);  // the next one asks for level 6
    game.Screenshot("skills-experience");
    tap("ExpBuy/Main/Buy", 4);
    game.Screenshot("skills-bought");
    // The purchase lifts the player from level 2 straight to the 6 the next step asks for. Find
    // then yields nothing, so the window is gone and not merely hidden.
    EXPECT_EQ(6, game.Get<player::ExperienceManager>().PlayerLevel());
    EXPECT_FALSE(game.Find("ExpBuy"));

    game.Kill();
    game.Start();
    // The managers are fetched again, because the references taken above belong to the game that
    // was killed. What is read here must have come from the save.
    EXPECT_EQ(1, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
    EXPECT_EQ(6, game.Get<player::ExperienceManager>().PlayerLevel());
    EXPECT_EQ(had, game.Get<money::ICoins>().GetRuby());
    EXPECT_EQ(30, coins());
}

TEST(Skills, ThePurseLeadsFromANewOneToTheShop) {
    AfterStory game;
    game.Seconds(1);
    game.Get<player::ExperienceManager>().SetPlayerLevel(2);
    game.Get<player::SkillsManager>().Open();
    game.Seconds(4.5);
    game.Tap("SkillBuyPopup/Ways/Go");
    // Each round waits 6 seconds for the video to end before the next tap. The level is checked
    // after the fifth.
    for (int video = 0; video < 5; ++video) game.Tap("SkillBuyPopup/Ways/Video", 6);
    EXPECT_EQ(1, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
    game.Seconds(1);
    game.Screenshot("skills-purse");
    game.Tap("SkillAnimation/Main/Bank", 1);
    game.Screenshot("skills-bank");
    EXPECT_FALSE(game.IsOpen("SkillAnimation"));
    EXPECT_TRUE(game.IsOpen("Bank"));
}

TEST(Skills, TheLessonIsFreeAndLeadsBackIntoTheGame) {
    AfterStory game({.Scene = "Game"}, {.Quests = true});
    game.WaitForRaft();
    // The signal reports the quest as ended without playing it, and that makes one skill
    // available.
    game.Get<app::StatisticsAdd>().Fire("end.quest.CollectForWarehouse", 1);
    game.Seconds(2);
    auto& skills = game.Get<player::SkillsManager>();
    EXPECT_EQ(1, skills.GetSkillsAvailableNow());
    // The backpack is opened first, so the lesson starts above another window. At the end the
    // count must be 1, which means the backpack has gone too and he is back in the game.
    game.Tap("UIControll/Backpack", 1);
    skills.Open();
    game.Seconds(2);
    game.Tap("SkillBuyPopup/Ways/Free", 3);
    EXPECT_EQ(1, skills.SkillCount());
    game.Tap("SkillAnimation/Main/Close", 1.5);
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
}

TEST(Rope, WhoHasSpentItIsHurtByTheFall) {
    // The rope starts with two charges. With one spent, the other catches him and health stays
    // 100; with both spent, the fall costs 33 and leaves 67. Each round has its own game, so no
    // harm carries over.
    for (const int spent : {1, 2}) {
        AfterStory game;
        game.Seconds(3);
        game.Get<player::FallInsuranceChargeModel>().AddCharges(-spent);
        // He is put 45 units below where he stood, which the game must take for a fall and bring
        // him back up.
        game.Player().SetPosition(game.Player().Position() - Vector3{0, 45, 0});
        game.Seconds(3);
        EXPECT_LT(0, game.Player().LocalPosition().y) << "on deck again";
        EXPECT_EQ(spent == 2 ? 67 : 100, game.Get<player::IHealth>().GetCurrent());
    }
}

TEST(Rope, TellsHowOftenItHoldsAndOffersMore) {
    AfterStory game;
    game.Seconds(1);
    auto& rope = game.Get<player::FallInsuranceChargeModel>();
    ASSERT_EQ(2, *rope.ChargeCounter());
    rope.AddCharges(-1);
    game.Seconds(0.5);
    game.Finger().Tap(game.At("FallInsuranceStatus/Icon"));
    game.Seconds(0.6);
    game.Screenshot("rope-hint");
    // Finger 1 holds the stick while the default finger presses the button for 0.4 seconds. The
    // press must count although another finger is down and it is not a quick tap.
    game.Finger(1).Down(game.At("UIControll/Stick/Base")), game.Frames(2);  // he walks, and presses slowly
    game.Finger().Down(game.At("HintButtonView/Titled/Right/Paid")), game.Seconds(0.4);
    game.Finger().Up(), game.Seconds(0.6);
    game.Finger(1).Up();
    EXPECT_EQ(2, *rope.ChargeCounter());
    EXPECT_FALSE(game.IsOpen("HintButtonView/Titled/Right"));
    // Both charges are taken, so the offer is made at zero. The video gives back one, not the full
    // two.
    rope.AddCharges(-2);
    game.Get<player::ShowFallInsuranceReloadOfferSignal>().Fire();
    game.Seconds(0.6);
    game.Screenshot("rope-offer");
    game.Finger().Tap(game.At("FallInsuranceReloadOffer/Main/Ways/Video"));
    game.Seconds(6);
    EXPECT_EQ(1, *rope.ChargeCounter());
    const float left = rope.ReloadTimer();
    game.Seconds(20);  // the game saves by itself

    game.Kill();
    game.Start();
    auto& again = game.Get<player::FallInsuranceChargeModel>();
    EXPECT_EQ(1, *again.ChargeCounter());
    // The timer runs down. If it stood at 600 before the 20 seconds of play, it must now be under
    // 595: the save may be up to 15 seconds old, but the timer may not start afresh.
    EXPECT_GT(left - 5, again.ReloadTimer());
}

TEST(HudBars, LeadFromHungerToAMeal) {
    AfterStory game;
    game.Seconds(1);
    // The row is searched anew at each call, and the pointer is null when no sign is left. The
    // checks below rely on both.
    const auto icon = [&]() -> player::UiEffect* { return game.At("EffectPanel/Row").GetBelow<player::UiEffect>(); };
    // ASSERT needs a function that returns nothing, which this lambda is. A failed one leaves the
    // lambda and not the test.
    const auto starveAndAskForHelp = [&](const std::string& picture) {
        game.Get<player::ICharacteristicManager>().Change(
            "Hunger", {.Type = player::EffectType::to, .Goal = 0, .Value = 100, .Source = "Test"});
        game.Seconds(2);
        game.Screenshot(picture + "-starving");
        ASSERT_TRUE(icon());
        EXPECT_EQ("Hunger.starvation", icon()->Uid());
        game.Finger().Tap(icon()->Object());
        game.Seconds(0.6);
        game.Screenshot(picture + "-hint");
        // The hint has several boxes, and the icon is taken from an active one. If none is active,
        // or it has no icon, help stays null and the ASSERT stops before the tap.
        SceneObject* help = nullptr;
        for (SceneObject* box : game.At("HintButtonView/Bare").Children())
            if (box->Active()) help = box->Child("Icon");
        ASSERT_TRUE(help && help->ActiveInScene());
        game.Finger().Tap(*help);
        game.Seconds(2);
    };
    starveAndAskForHelp("hunger");
    game.Screenshot("hunger-fed");
    // He still has food here, so the tap on the help feeds him: hunger rises above zero and the
    // sign goes out.
    EXPECT_LT(0, game.Get<player::PlayerStatus>().Hunger().Value());
    EXPECT_FALSE(icon());

    // Who has nothing to eat is offered a quick way to it.
    auto& backpacks = game.Get<items::PlayerBackpacksManager>();
    // Backpack and belt are both emptied, since food left in either could still be eaten and the
    // offer would not be tested.
    for (items::IStorage* each : {&backpacks.GetBackpackStorage(), &backpacks.GetBeltStorage()}) each->Clear(true);
    starveAndAskForHelp("hunger-without-food");
    game.Screenshot("hunger-offer");
    ASSERT_TRUE(game.Find("UsefulHints/Food"));
    EXPECT_TRUE(game.At("UsefulHints/Food").ActiveInScene());
}

TEST(Figure, StandsBesideWhomThePlayerTalksTo) {
    AfterStory game;
    game.Seconds(1);
    auto& talk = game.Get<player::IPlayerForDialogController>();
    int ends = 0;
    // One callback serves the beginning and the end of the talk, so the counter must read 1 and
    // then 2. The counter is declared first because the callback holds a reference to it.
    const Callback<> onEnd(&game, [&] { ++ends; });
    const auto& body = *game.GetWorld().Find<actions::Movement>();
    // Camera and character are off while the camera's opening is set up, and are switched on
    // before the character's own begins.
    talk.SetActive(true), talk.SetCameraActive(false), talk.SetCharacterActive(false);
    talk.ShowCameraBeginDialogAnimation(body.GetTransform(), onEnd);
    talk.SetCameraActive(true), talk.SetCharacterActive(true), talk.ShowCharacterBeginDialogAnimation();
    game.Seconds(3);
    game.Screenshot("figure-talk");
    EXPECT_EQ(1, ends);
    talk.ShowCameraEndDialogAnimation(onEnd), talk.ShowCharacterEndDialogAnimation();
    game.Seconds(3);
    EXPECT_EQ(2, ends);
    talk.SetActive(false);
}

TEST(Messages, AnEventStaysAndTheRestPasses) {
    AfterStory game;
    // The texts are made equal to the event names, so the checks below can compare what is shown
    // with the plain name.
    for (const char* event : {"Storm", "Sharks"})
        game.Get<framework::PlainLocalizationData>().Add(std::string("EventMessage.") + event,
                                                         {{{framework::Language::English, event}}});
    game.Seconds(1);
    auto& view = *game.GetWorld().Find<player::EventsMessageView>();
    // A text counts as shown only while its group is nearly opaque; during a fade or after it the
    // answer is empty. The text object may thus keep its old words without misleading the checks.
    const auto shown = [&] {
        const auto* text = view.Object().Child("First/Text")->Get<Text>();
        return view.Get<Group>()->Alpha() > 0.9f ? text->GetText() : "";
    };
    using enum player::EventMessageType;
    view.ToolBroke(*game.Get<items::Items>().Get("BigAxe"));
    game.Seconds(1);
    EXPECT_EQ("Broken: Axe", shown());
    game.GetWorld().Find<player::UITextMessage>()->OnShow("EventMessage.ToolBrokes", {"Hook"});
    game.Seconds(1);
    for (const int width : {960, 1600, 1280}) {
        game.GetWorld().Get<Window>().SetSize(width, 720);
        game.Frames(3);
        game.Screenshot("hud-messages-" + std::to_string(width));
    }
    game.Seconds(8);
    EXPECT_EQ("", shown());
    // Storm is started and not ended, so it must outlast the passing message sent after it.
    view.OnEvent("Storm", Start);
    view.OnEvent("ToolBrokes", Timer);
    game.Seconds(10);
    EXPECT_EQ("Storm", shown());
    // The alert covers the storm without ending it: it is seen after 2 seconds and gone after 5,
    // and the storm shows again.
    view.OnEvent("Sharks", Alert);
    game.Seconds(2);
    EXPECT_EQ("Sharks", shown());
    game.Seconds(3);
    EXPECT_EQ("Storm", shown()) << "what went on before goes on";
    view.OnEvent("Sharks", Alert);
    // The end arrives while the alert lies on top. When the alert passes, the storm must not
    // return, so the storm's end has to be remembered although it was not visible.
    view.OnEvent("Storm", Finish);
    game.Seconds(5);
    EXPECT_EQ("", shown()) << "it ended under the alert";
}

// Puts the station at z -3 and the player at z -1.2, 1.8 apart, and turns him to a point 0.4 above
// its origin. His own height is kept, so he stays on the floor. The last wait gives the game time
// to notice what he faces before a key is pressed.
static void StandBefore(AfterStory& game, const std::string& station) {
    game.Seconds(1);
    game.Place(station, {0, 0, -3});
    game.Player().SetLocalPosition({0, game.Player().LocalPosition().y, -1.2f});
    game.Frames(1);
    game.Player().ForceRotateTo(game.At(station + ".0").GetTransform().Position() + Vector3{0, 0.4f, 0});
    game.Seconds(0.3);
}

TEST(HudKeys, CloseWhatTheyHaveOpened) {
    AfterStory game;
    StandBefore(game, "ChestNormal");
    for (const auto& [key, window] : {std::pair("E", "ChestExtendable"),
                                      {"Tab", "Backpack/Main"},
                                      {"I", "Backpack/Main"},
                                      {"Q", "Craft/Main"},
                                      {"M", "AreasMapWindow/Main"},
                                      {"P", "Dashboard/Main"},
                                      {"F", "PhotoMode"}}) {
        game.PressKey(key);
        EXPECT_TRUE(game.IsOpen(window)) << key;
        game.PressKey(key);
        EXPECT_FALSE(game.IsOpen(window)) << key;
    }
}

TEST(HudKeys, LeadFromWindowToWindow) {
    AfterStory game;
    StandBefore(game, "Workbench");
    // No window is closed between the keys: each press must replace the window of the one before.
    // The order therefore matters, and Craft comes last because the Q below closes it.
    for (const auto& [key, window] : {std::pair("E", "CraftUpgradable/Main"),
                                      {"Tab", "Backpack/Main"},
                                      {"Q", "Craft/Main"},
                                      {"Tab", "Backpack/Main"},
                                      {"J", "ModernQuestsJournal/Main"},
                                      {"I", "Backpack/Main"},
                                      {"Q", "Craft/Main"}}) {
        game.PressKey(key);
        EXPECT_TRUE(game.IsOpen(window)) << key;
    }
    game.PressKey("Q");
    // Q pressed on its own window closes it, and its button on the game screen is there again.
    EXPECT_TRUE(game.IsOpen("UIControll/Crafting"));
}

// He looks through his windows, and closes each by its button.
TEST(HudKeys, OpenTheNextWindowRightAfterTheLast) {
    AfterStory game;
    game.Seconds(1);
    auto& keys = game.GetWorld().Get<Keys>();
    // Craft and its key stand twice in a row, so the same window is also asked for again right
    // after it was closed.
    for (const auto& [key, window, close] : {std::tuple("M", "AreasMapWindow", "Main/Close"),
                                             {"P", "Dashboard", "Main/Close"},
                                             {"Tab", "Backpack", "Main/Close"},
                                             {"F", "PhotoMode", "Home"},
                                             {"Q", "Craft", "Main/Close"},
                                             {"Q", "Craft", "Main/Close"},
                                             {"F", "PhotoMode", "Home"},
                                             {"J", "ModernQuestsJournal", "Main/Close"},
                                             {"P", "Dashboard", "Main/Close"}}) {
        keys.Press(key), game.Frames(3), keys.Release(key);
        game.Seconds(1);
        EXPECT_TRUE(game.IsOpen(window)) << key;
        // The wait after closing is only 0.1 seconds, so the next key arrives while the last
        // window may still be fading. The tap is skipped if the window did not open, so one
        // failure does not keep the other keys from being tried.
        if (game.IsOpen(window)) game.Tap(std::string(window) + "/" + close, 0.1);
    }
}

TEST(HudKeys, WalkOnBehindAWindow) {
    AfterStory game;
    game.Seconds(1.5);
    game.GoDown();
    // He walks if he has moved more than half a unit in half a second; a small slide or sway does
    // not count.
    const auto walks = [&] {
        const Vector3 before = game.Player().Position();
        game.Seconds(0.5);
        return Distance(before, game.Player().Position()) > 0.5f;
    };
    auto& keys = game.GetWorld().Get<Keys>();
    keys.Press("W");
    game.Frames(10);
    // W stays down from before the loop. In the first round it is still held when the window
    // closes, so he must walk on; in the second it is released behind the window, so he must
    // stand. The order is needed: the second round begins with the walk left over from the first.
    for (const bool letsGo : {false, true}) {
        EXPECT_TRUE(walks());
        game.PressKey("P");
        ASSERT_TRUE(game.IsOpen("Dashboard"));
        EXPECT_FALSE(walks());
        if (letsGo) keys.Release("W");
        game.PressBack();
        game.Seconds(0.5);
        EXPECT_EQ(!letsGo, walks());
    }
}
