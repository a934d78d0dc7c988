// What no station has: fires that burn down, and pieces of older windows. The picture: build/play/stations-old.png.

#include "engine/core/Random.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/stations/dormant/ChristmasLights.h"
#include "game/stations/dormant/Heat.h"
#include "game/stations/dormant/OldLevelViews.h"
#include "game/stations/dormant/OldRecipeViews.h"
#include "game/stations/dormant/StationSigns.h"
#include "game/stations/dormant/UIStationView.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/timed/StationWork.h"
#include "game/stations/windows/StationNameManager.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace stations;

namespace {

struct Older : AfterStory {
    Older() { Seconds(1); }
    engine::Container& Services() { return GetProgram().GetSceneContainer(); }
    template <class T>
    T& Put(const std::string& name) {  // on the screen
        const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        return *engine::Instantiate(Services(), original->Object(), {.Parent = &Get<ui::UIHudInterface>().Object()})
                    .Get<T>();
    }
    std::string Words(const std::string& path) { return At(path).Get<engine::Text>()->GetText(); }
};

}  // namespace

TEST(Dormant, AStationWorksNoLongerThanItsHeatLasts) {
    Older game;
    const auto& items = game.Get<items::Items>();
    auto output = game.Get<items::ContainersFactory>().Stack({.Uid = "Output", .Size = 2});
    StationRecipe recipe{
        .Uid = "Clay", .Result = {{.Thing = "Clay", .Item = items.Get("Clay"), .Amount = 1}}, .Duration = 10};
    const Station row{.Uid = "Spring", .Kind = "Fabric", .Recipes = {recipe}};
    StationInstance spring("Spring", row);
    app::LongEntry progress{"Progress"}, start{"Timestamp"}, heat{"Heat", 25};
    spring.Data = {&progress, &start};
    spring.StorageInput = &output.Storage();
    spring.Heat = std::make_unique<Heat>(heat);
    StationWork work(spring, engine::Filled<StationWorkNeeds>(game.Services()));
    work.Refresh();
    for (const auto& [made, left] : {std::pair(2, 0), {2, 0}}) {
        game.MoveDate(1000);
        work.Refresh();
        EXPECT_EQ(made, output.Storage().At(0).Quantity);
        EXPECT_EQ(left, heat.Value);
        EXPECT_EQ(5, progress.Value);
    }

    engine::Random random(1);
    Collector trap(random);
    trap.Output = &output.Storage();
    const items::Item &clay = *items.Get("Clay"), &rope = *items.Get("Rope");
    trap.OnCollect(clay, 1000), trap.OnCollect(rope, 2), trap.OnCollect(*items.Get("Log"), 1);
    EXPECT_EQ(clay.StackSize, output.Storage().At(0).Quantity);
    EXPECT_EQ(2, output.Storage().At(1).Quantity) << "there was no room for the log";
}

TEST(Dormant, SignsOfAStation) {
    engine::TestWorld world;
    engine::SceneObject &piece = world->Make("Piece"), &guest = world->Make("Guest");
    int gone = 0;
    auto& station = piece.Add<StationComponent>();
    auto& boat = piece.Add<UIBoatComponent>();
    station.Disposed.Listen(&piece, [&] { ++gone; }), boat.Disposed.Listen(&piece, [&] { ++gone; });
    for (auto* each : piece.GetAll<building::IDestroyable>()) each->OnDestroyed();
    EXPECT_EQ(2, gone);

    auto& trigger = piece.Add<BuilderTrigger>();
    piece.Add<engine::SphereCollider>().SetTrigger(true);
    guest.Add<engine::SphereCollider>();
    guest.Add<engine::Body>().SetKinematic(true);
    for (const auto& [x, inside] : {std::pair(0.f, true), {9.f, false}}) {
        guest.GetTransform().SetPosition({x, 0, 0});
        world.Seconds(0.1);
        EXPECT_EQ(inside, trigger.IsTrigger());
    }
}

TEST(Dormant, LightsRunAlongTheirChain) {
    Older game;
    engine::SceneObject& tree = game.GetWorld().Make("Tree", false);
    auto& lights = tree.AddChild("Lights").Add<engine::MeshRenderer>();
    engine::Material& look = lights.OwnMaterial();
    tree.Add<ChristmasLights>();
    engine::Inject(game.Services(), tree);
    tree.SetActive(true);
    game.Seconds(1.1);
    EXPECT_FLOAT_EQ(0.5f, look.TextureOffset("_MainTex").y);
    tree.SetActive(false);
    game.Seconds(1);
    EXPECT_FLOAT_EQ(0.5f, look.TextureOffset("_MainTex").y);
}

TEST(Dormant, OlderPiecesOfWindows) {
    Older game;
    const auto& items = game.Get<items::Items>();
    engine::SceneObject& sheet = game.Put<engine::Transform>("Stations/OldPieces").Object();
    const auto piece = [&]<class T>(const char* name, T*) -> T& { return *sheet.Child(name)->Get<T>(); };

    auto& recipes = piece("Recipes", static_cast<UIRecipesPanel*>(nullptr));
    std::vector<int> chosen;
    recipes.Listen({&game, [&](int index) { chosen.push_back(index); }});
    const auto all = items.GetRecipesByTab("Production");
    recipes.SetRecipes({all[0], all[1], all[2], all[3]});
    recipes.SetRecipes({all[0], all[1], all[2]});
    game.Frames(2);
    const auto slots = sheet.Child("Recipes")->GetAllBelow<UIRecipeSlot>();
    ASSERT_EQ(3u, slots.size());
    game.Finger().Tap(slots[1]->Object());
    game.Frames(2);
    EXPECT_EQ(std::vector{1}, chosen);
    EXPECT_TRUE(slots[1]->Object().Child("Chosen")->Active());

    auto& make = piece("Make", static_cast<UICraftButton*>(nullptr));
    std::string happened;
    make.ListenCraft({&game, [&] { happened += "starts "; }}, {&game, [&] { happened += "done "; }});
    make.SetActive(false);
    game.Tap("OldPieces/Make");
    EXPECT_EQ("", happened);
    make.SetActive(true);
    game.Tap("OldPieces/Make", 0.1);
    EXPECT_EQ("starts ", happened);
    game.Seconds(0.5);
    EXPECT_EQ("starts done ", happened);

    auto& resource = piece("Resource", static_cast<UICraftResource*>(nullptr));
    resource.Set(items.Get("Log")->Icon, "", 3, 4);
    EXPECT_EQ("4/3", game.Words("OldPieces/Resource/Text"));
    resource.Set(items.Get("Log")->Icon, "", 3, 2);
    auto& slot = piece("Slot", static_cast<UIRecipeUpgradableSlot*>(nullptr));
    slot.SetItem(*items.Get("Rope"), "Rope", 2, true);
    EXPECT_EQ(items.Get("Rope"), slot.GetItem());

    auto& level = piece("Level", static_cast<UIUpgradableDisplay*>(nullptr));
    const auto seen = [&] {
        std::string names;
        for (const engine::SceneObject* each : sheet.Child("Level")->Children())
            if (each->Active()) names += each->Name() + " ";
        return names;
    };
    level.SetMaxLevel();
    EXPECT_EQ("Best ", seen());
    level.SetLevel("2", "3");
    level.SetProgress(0, "", true);
    EXPECT_EQ("Before After Bar Upgrade ", seen());
    level.SetProgress(0.4f, "05:00", true);
    EXPECT_EQ("Before After Bar Time Hurry ", seen());

    piece("Faster", static_cast<UpgradeStationValue*>(nullptr)).SetRecipe("Rope", items.Get("Rope")->Icon, 3725, 0);
    EXPECT_EQ("2m 5s", game.Words("OldPieces/Faster/Time"));
    EXPECT_EQ("", game.Words("OldPieces/Faster/New"));
    piece("Bonuses", static_cast<BonusesPanelLight*>(nullptr)).Set("Level 2", "Level 3", {{"Speed", 15}, {"Room", 5}});
    EXPECT_EQ("Speed <color=#71d316>+ 15%</color>", game.Words("OldPieces/Bonuses/Lines/1"));
    game.Frames(2);
    game.Screenshot("stations-old");
}

TEST(Dormant, AWindowForTwoPanels) {
    Older game;
    auto& window = game.Put<UIStationView>("Windows/StationView");
    const auto left = game.Services().Make<StationNameManager>();
    window.AttachMain(*left);
    EXPECT_TRUE(game.IsOpen("StationView/Main/Left/StationName"));
    window.AttachSecondary(*left);
    EXPECT_TRUE(game.IsOpen("StationView/Main/Right/StationName"));
    int closed = 0;
    window.Listen({&game, [&] { ++closed; }});
    game.Tap("StationView/Main/Close");
    EXPECT_EQ(1, closed);
}
