// What the player has and doesn't use yet: made here by hand.

#include "engine/gui/ScrollView.h"
#include "engine/input/Touches.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/player/dormant/ArmorDatabase.h"
#include "game/player/dormant/HealthRegenerator.h"
#include "game/player/dormant/NoiseStepManager.h"
#include "game/player/dormant/StatusAlerts.h"
#include "game/player/dormant/StatusRestore.h"
#include "game/player/dormant/Views.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace player;

namespace {

// Builds player classes by hand inside a running game and checks them through signals, scales and
// taps. Make creates an object in the scene container, and Open also instantiates a window
// template under the interface and joins its view to a manager. Each closing that such a manager
// reports raises the shared counter, while Press works on the window opened last. The tests keep
// the returned managers in locals for as long as they need them.
struct PlayerDormant : testing::Test {
    PlayerDormant() { game.WaitForRaft(); }
    template <class T, class... A>
    std::shared_ptr<T> Make(A&&... arguments) {
        return game.GetProgram().GetSceneContainer().Make<T>(std::forward<A>(arguments)...);
    }
    template <class Manager, class View>
    std::shared_ptr<Manager> Open(const std::string& name) {
        // Replaces the window that Press looks in, without destroying the former one; a test that
        // opens a second window removes the first itself.
        window = &Instantiate(game.GetProgram().GetSceneContainer(),
                              game.GetWorld().Get<Resources>().Get<Template>("Dormant/" + name)->Object(),
                              {.Parent = &game.At("Interface")});
        auto manager = Make<Manager>(window->Get<View>());
        manager->ClosesBy({&game, [this] { ++closed; }});
        return manager;
    }
    void Press(const char* button) {
        game.Finger().Tap(*window->Child(std::string("Main/") + button));
        game.Seconds(0.3);
    }
    int Scale(const std::string& uid) { return game.Get<ICharacteristicManager>().GetCharacteristic(uid)->Value(); }
    // Counts closings over the whole test and isn't reset by Open, so the expected numbers run on
    // from one window to the next.
    int closed = 0;
    Ref<SceneObject> window;
    // Declared last and therefore destroyed first: the counter and the window reference still
    // exist while the game is torn down.
    AfterStory game;
};

}  // namespace

// A suite name of its own, because gtest doesn't let TEST and TEST_F share one. This test needs
// its own tables and no fixture.
TEST(PlayerDormantTables, AnswerInBands) {
    const OwnTables tables{{{"HealthRegenerationSettings", R"({ "_withoutCanopy": 1, "_healthByLevel": [2, 5] })"},
                            {"ArmorDatabase", R"({ "_list": [{ "MinArmor": 1, "MaxArmor": 10, "Reduction": 0.1 },
                                          { "MinArmor": 10, "MaxArmor": 50, "Reduction": 0.4 }] })"}}};
    Play game({.Scene = "Game", .Content = tables});
    engine::Container& container = game.GetProgram().GetSceneContainer();
    const auto table = container.Make<ArmorDatabase>();
    const ArmorDatabase& armour = *table;
    // 10 lies in both bands and the first one listed wins, so it gives 0.1, while 11 gives 0.4.
    // Below the lowest band the answer is 0.
    EXPECT_EQ(0.1f, armour.GetReduction(10));
    EXPECT_EQ(0.4f, armour.GetReduction(11));
    EXPECT_EQ(0, armour.GetReduction(0));
    const auto rest = container.Make<HealthRegenerationSettings>();
    // Level -1 takes the value without a canopy, 0 and 1 index the list, and 7 is past its end and
    // gets the last entry, 5.
    for (const auto& [level, health] : {std::pair{-1, 1}, {0, 2}, {1, 5}, {7, 5}})
        EXPECT_EQ(health, rest->GetAmountRegeneration(level));
}

TEST_F(PlayerDormant, HealthComesBackUpToItsHalf) {
    auto& health = game.Get<IHealth>();
    health.Change(-static_cast<int>(health.GetCurrent()) + 20, "test");
    const auto regenerator = Make<HealthRegeneratorManager>();
    // Measures the gain in health over 105 seconds, with or without a Tick each second. The run
    // without ticks is the baseline, as health also rises by other means in that time.
    const auto rest = [&](bool isOn) {
        const float before = health.GetCurrent();
        for (int i = 0; i < 105; ++i) {
            if (isOn) regenerator->Tick();
            game.Seconds(1);
        }
        return health.GetCurrent() - before;
    };
    const float alone = rest(false);  // what he has eaten does some good, too
    EXPECT_LE(alone + 4, rest(true));
    // Health began at 20 and has gained at least twice the baseline plus 4. With 25 more it stands
    // at 49 or above, where ticking may add no more than 2 points over the baseline.
    health.Change(25, "test");
    EXPECT_GE(alone + 2, rest(true)) << "enough";
}

TEST_F(PlayerDormant, WhoRunsOnLandIsHeard) {
    const auto heard = game.Hear<app::CharacteristicChanged>();
    const auto steps = Make<NoiseStepManager>();
    const auto run = [&](float speed, bool isOutRaft) {
        heard->clear();
        // Walks 11 metres in steps of half a metre. The upward speed of 9 must not count: at a
        // forward speed of 2 nothing is heard, although the whole vector is longer than 9. No game
        // time passes in between, so what is heard comes from Move itself.
        for (float metres = 0; metres <= 11; metres += 0.5f) steps->Move({speed, 9, 0}, {metres, 0, 0}, isOutRaft);
        return heard->size();
    };
    EXPECT_EQ(2u, run(4, true));
    EXPECT_EQ(0u, run(2, true));
    EXPECT_EQ(0u, run(4, false));
}

TEST_F(PlayerDormant, WarningsLeadToWhatHelps) {
    auto& rain = game.Place("RainCatcher", {0, 0.8f, 3});
    std::vector<stations::UIStationComponent*> opened;
    game.Get<app::OpenStation>().Listen(&game, [&](auto& station) { opened.push_back(&station); });
    const auto paused = game.Hear<ui::PauseSettings>();
    const auto thirst = Open<ThirstHungerAlertManager, UIThirstHungerAlertView>("ThirstHungerAlert");
    thirst->Show();
    EXPECT_TRUE(std::get<0>(paused->back()));
    game.Seconds(0.5);
    game.Screenshot("sleeping-ThirstHungerAlert");
    // No net has been placed, so this button opens nothing, but it closes the window all the same.
    // With the Rain press that makes the two closings expected below.
    Press("Net");
    EXPECT_TRUE(opened.empty()) << "there is none";
    Press("Rain");
    ASSERT_EQ(1u, opened.size());
    EXPECT_EQ(&rain, opened.back());
    EXPECT_FALSE(std::get<0>(paused->back()));
    EXPECT_EQ(2, closed);
    // The old window goes before the next one is opened, so that it can't lie over the buttons to
    // be tapped.
    window->Destroy();

    const auto hurt = Open<HpAlertManager, UIHpAlertView>("HpAlert");
    window->Get<UIHpAlertView>()->SetHp(12);
    window->Get<UIHpAlertView>()->ShowButton(false);
    hurt->Show();
    game.Seconds(0.5);
    game.Screenshot("sleeping-HpAlert");
    Press("Ok");
    EXPECT_EQ(3, closed);
}

TEST_F(PlayerDormant, AVideoFeeds) {
    const auto restore = Make<StatusRestore>();
    const int before = Scale("Thirst");
    restore->Ask("Thirst");
    game.Seconds(0.6);
    game.Screenshot("sleeping-WaterVideo");
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
    // The reward comes only after the video has run, hence the long wait. The scale must end
    // higher than it was before the question.
    game.Seconds(12);
    EXPECT_LT(before, Scale("Thirst"));
}

TEST_F(PlayerDormant, ViewsShowWhatTheyAreTold) {
    using View = EffectInCharacterView;
    View::Rows rows = View::InitData();
    ASSERT_EQ(4u, rows.size());
    // Adds four rows copied from the first one, with 3 and 8 for each icon. Swords give the larger
    // value, 8, while frost adds up to 11.
    for (const char* icon : {"sword", "frost_icon"})
        for (const char* value : {"3", "8"})
            rows.push_back(rows.front()), rows.back().Icon = icon, rows.back().Value = value;
    WindowView sign;
    sign.Icon = "sword";
    EXPECT_EQ("8", View::Sum(rows, sign)->Value) << "the best weapon counts";
    sign.Icon = "frost_icon";
    EXPECT_EQ("11", View::Sum(rows, sign)->Value);
    View::RemoveAll(rows, sign);
    EXPECT_FALSE(View::Sum(rows, sign));

    SceneObject& cloth = Instantiate(game.GetProgram().GetSceneContainer(),
                                     game.GetWorld().Get<Resources>().Get<Template>("Tools/Bait")->Object());
    cloth.Add<ClothColor>().SetColor(3);
    // Checks only that the renderer has received properties of its own, not which colour they
    // hold.
    EXPECT_TRUE(cloth.GetAllBelow<MeshRenderer>().front()->Properties());
}

// A layer over a button and a list.
TEST_F(PlayerDormant, LayersHandOnWhatIsDoneToThem) {
    SceneObject& hud = game.At("Interface");
    const auto make = [&](const char* name) -> SceneObject& {
        return Instantiate(game.GetProgram().GetSceneContainer(),
                           game.GetWorld().Get<Resources>().Get<Template>(name)->Object(), {.Parent = &hud});
    };
    int pressed = 0;
    SceneObject& button = make("Player/PriceButton");
    button.Get<ui::UISimpleButton>()->Listen({&game, [&] { ++pressed; }});
    game.Frames(2);
    // Made after the button under the same parent, so it lies on top. The tap meets the layer
    // first and must still reach the button once.
    make("Dormant/TransparentLayer");
    game.Frames(2);
    game.Finger().Tap(button);
    game.Seconds(0.2);
    EXPECT_EQ(1, pressed);

    SceneObject& page = make("Kit/Page/Lists");
    page.SetActive(true);
    SceneObject& list = *page.Child("List");
    // The page was made after the first layer and lies above it, so it needs another layer on top.
    make("Dormant/TransparentLayer");
    game.Seconds(0.3);
    auto* scroll = list.GetAllBelow<ScrollView>().front();
    const Vector2 before = scroll->Position();
    game.Finger().Down(list), game.Frames(2);
    // Drags 200 units in five moves with frames between them, so that the list sees a drag and not
    // one jump.
    for (int i = 0; i < 5; ++i) game.Finger().MoveBy({0, -40}), game.Frames(2);
    EXPECT_NE(before.y, scroll->Position().y);
    game.Finger().Up();
}
