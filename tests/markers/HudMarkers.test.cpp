// What nobody feeds yet works all the same: icons at the screen's edge, the compass, cards of the story.

#include "engine/gui/Canvas.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/framework/localization/Localization.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/markers/compass/CompassIconView.h"
#include "game/markers/compass/CompassObject.h"
#include "game/markers/compass/CompassObjectsCollector.h"
#include "game/markers/compass/CompassPanelManager.h"
#include "game/markers/dormant/AdditionalMarkerForInvisible.h"
#include "game/markers/dormant/LootOnCompass.h"
#include "game/markers/dormant/MarkerInstaller.h"
#include "game/markers/dormant/StoryMarkerController.h"
#include "game/markers/edges/Marker.h"
#include "game/markers/edges/UIMarkerPanel.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/markers/scene/StoryMarkerView.h"
#include "game/stations/model/StationInstance.h"
#include "game/world/objects/HouseComponent.h"
#include "game/world/procedural/HousesCollector.h"
#include "game/world/procedural/NewLocationData.h"
#include "game/world/procedural/PlaceChecker.h"
#include "game/world/procedural/PlaceSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace markers;

TEST(HudMarkers, StandOverTheirPointsOrAtTheScreensEdge) {
    AfterStory game;
    game.WaitForRaft();
    const Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
    auto place = [&](Vector3 from) { return eyes.PointToWorld(from); };
    auto make = [&](const char* uid, Vector3 from, bool always = false) {
        auto marker = std::make_unique<hud::StationMarker>();
        marker->Uid = uid, marker->Icon = "Campfire", marker->NewRomb = "Disc", marker->Position = place(from);
        marker->IsAlwaysVisible = always;
        game.Get<ListenMarker>().Fire(*marker);
        return marker;
    };
    const auto ahead = make("ahead", {1, 0, 8}), left = make("left", {-8, 0, -3}, true),
               behind = make("behind", {0, 0, -8}, true), hidden = make("hidden", {0, 0, -9});
    make("ahead", {2, 0, 8});  // its place is taken
    game.Frames(2);
    game.Screenshot("signs-edges");
    const auto icons = game.GetWorld().FindAll<UIMarkerPanel>(Inactive::Include);
    ASSERT_EQ(4u, icons.size());
    const Vector2 half = game.GetWorld().Get<Interface>().Size() / 2;
    auto at = [&](int icon) { return icons[icon]->GetTransform().Position(); };
    EXPECT_GT(at(0).x, 20);
    EXPECT_LT(std::abs(at(0).x), half.x / 2);
    EXPECT_NEAR(-half.x + 42, at(1).x, 2);
    EXPECT_NEAR(-half.y + 42, at(2).y, 2);
    EXPECT_FALSE(icons[3]->Object().Active());

    // A station's bubble counts down.
    const stations::Station model;
    stations::StationInstance station("Pot", model);
    std::vector<app::LongEntry> entries{
        {"Recipie", 1}, {"Duration0", 1}, {"Duration1", 900'000'000}, {"Timestamp0"}, {"Timestamp1"}};
    entries[4].Value = game.GetProgram().GetWorld().GetClock().LocalTicks() - 300'000'000;
    ahead->Instance = &station;
    game.Frames(1);  // one without a recipe has no timer
    for (auto& entry : entries) station.Data.push_back(&entry);
    game.Frames(1);
    EXPECT_EQ("00:59", icons[0]->Object().Child("Time")->Get<Text>()->GetText());
    EXPECT_TRUE(icons[0]->Object().Child("Look/Around")->Active()) << "a frame around what it makes";
    game.Get<UnlistenMarker>().Fire(*ahead);
    game.Frames(1);
    EXPECT_EQ(3u, game.GetWorld().FindAll<UIMarkerPanel>(Inactive::Include).size());
}

TEST(Compass, ShowsBearingsAndOfTwoThatLieOverEachOtherTheMoreImportant) {
    AfterStory game;
    game.GoDown();
    EXPECT_EQ(1u, game.Get<CompassObjectsCollector>().Get().size()) << "the raft";
    Transform& player = game.Get<actions::Movement>().GetTransform();
    auto thing = [&](Vector3 from) -> Transform& {
        Transform& made = game.GetWorld().Make("Thing").GetTransform();
        made.SetPosition(player.PointToWorld(from));
        return made;
    };
    auto& compass = game.Get<CompassPanelManager>();
    using enum CompassIconType;
    compass.Show({{PlayerRaft, &thing({5, 0, 5}), -45},
                  {PerkCard, &thing({0, 3, 12}), 0},
                  {PlayerDrop, &thing({0, 0, -5}), 91},
                  {Location, &player}});
    game.Frames(2);
    game.Screenshot("signs-compass");
    const auto icons = game.GetWorld().FindAll<CompassIconView>();
    ASSERT_EQ(3u, icons.size()) << "a type without a look is left out";
    EXPECT_NEAR(100, icons[0]->GetTransform().LocalPosition().x, 0.5);
    EXPECT_EQ("7", icons[0]->Object().Child("Distance")->Get<Text>()->GetText());
    EXPECT_FLOAT_EQ(0.5f, icons[1]->Get<Group>()->Alpha()) << "two storeys above";
    EXPECT_FLOAT_EQ(0.5f, icons[2]->Get<Group>()->Alpha()) << "behind him";

    for (const auto& [apart, seen] : {std::pair(37.f, 2u), {36.f, 1u}}) {
        compass.Show({{PlayerRaft, &thing({0, 0, 5}), 0}, {PerkCard, &thing({0, 0, 5}), apart / 200 * 90}});
        EXPECT_EQ(seen, game.GetWorld().FindAll<CompassIconView>().size());
    }
}

TEST(Compass, LeadsToWhatLiesInPlacesAndHouses) {
    AfterStory game;
    game.GoDown();
    const Vector3 player = game.Get<actions::Movement>().Position();
    world::PlaceCreated created;
    world::PlaceDestroyed destroyed;
    world::NewLocationData table;
    world::PlaceChecker places(created, destroyed, table);
    world::HousesCollector houses(created, destroyed);
    SceneObject &village = game.GetWorld().Make("Village"), &hut = village.AddChild("Hut");
    village.GetTransform().SetPosition(player + Vector3{500, 0, 0});
    hut.AddChild("Floor");
    auto& ground = village.AddChild("Ground");
    ground.SetTag("Sand");
    ground.GetTransform().SetLocalScale({60, 1, 60});
    ground.Add<MeshRenderer>().SetLocalBounds({{}, Vector3::One()});
    hut.Add<world::HouseComponent>();
    hut.Add<BoxCollider>().SetSize({8, 12, 8});
    hut.Get<BoxCollider>()->SetTrigger(true);
    created.Fire(village, 1);

    Container& services = game.GetProgram().GetSceneContainer();
    const auto sources = [&] {
        std::string seen;
        const auto tell = [&](const std::vector<CompassObject>& all) {
            for (const CompassObject& each : all) seen += Format("{0}{1}/{2} ", each.Type, each.Closed, each.Count);
        };
        tell(services.Make<ObjectSourceForLocations>(places)->Get());
        tell(services.Make<ObjectSourceForDropOnLocation>(places, houses)->Get());
        tell(services.Make<ObjectSourceForDropInHouse>(places, houses)->Get());
        return seen;
    };
    EXPECT_EQ("Location0/0 ", sources()) << "from outside";
    std::vector<loot::Container*> crates;
    for (const Vector3 at : {Vector3{1, 0, 1}, {2, 4, 0}, {15, 0, 0}}) {
        auto& crate = village.AddChild("Crate").Add<loot::DropContainerComponent>();
        crate.Uid = "Crate1";
        crate.GetTransform().SetLocalPosition(at);
        crates.push_back(game.Get<loot::DropContainerManager>().CreateContainer(crate));
        crates.back()->IsInLocation = true;
    }
    village.GetTransform().SetPosition(player);
    destroyed.Fire(village.Id()), created.Fire(village, 1);
    EXPECT_EQ("DropInHouse2/2 ", sources()) << "in the hut";
    crates[0]->IsAlreadyOpen = true;
    EXPECT_EQ("DropInHouse1/2 ", sources());
    village.GetTransform().SetPosition(player - Vector3{12, 0, 0});
    destroyed.Fire(village.Id()), created.Fire(village, 1);
    EXPECT_TRUE(sources().starts_with("DropOnLocation0/0 ")) << "beside it";
    const auto closed = [&] { return services.Make<ObjectSourceForDropOnLocation>(places, houses)->Get().size(); };
    const std::size_t before = closed();
    crates[2]->IsAlreadyOpen = true;
    EXPECT_EQ(before - 1, closed());
}

TEST(HudMarkers, StandOverLootAndPointAside) {
    AfterStory game;
    game.WaitForRaft();
    const Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
    auto& crate = game.GetWorld().Make("Crate").Add<loot::DropContainerComponent>();
    crate.Uid = "TutorChest";
    crate.GetTransform().SetPosition(eyes.PointToWorld({0, 0, 9}));
    const auto signs = game.GetProgram().GetSceneContainer().Make<MarkerInstaller>();
    signs->Create({&crate}, false);
    game.Frames(2);
    int picked = 0;
    game.Get<app::OnPickupDropContainer>().Listen(&game, [&](loot::DropContainerComponent&) { ++picked; });
    ASSERT_EQ(1u, game.GetWorld().FindAll<UIMarkerPanel>().size());
    game.GetWorld().Find<UIMarkerPanel>()->Get<ui::UISimpleButton>()->Click();
    EXPECT_EQ(1, picked);
    crate.Object().Destroy();
    game.Frames(2);
    EXPECT_TRUE(game.GetWorld().FindAll<UIMarkerPanel>().empty());

    const auto look = game.GetWorld().Get<Resources>().Get<Template>("Markers/Aside");
    auto& aside =
        *Instantiate(game.GetProgram().GetSceneContainer(), look->Object(), {.Parent = &game.At("Screen/Interface")})
             .Get<AdditionalMarkerForInvisible>();
    Transform& thing = game.GetWorld().Make("Thing").GetTransform();
    aside.Follow("Loot", thing);
    const Vector2 edge = game.GetWorld().Get<Interface>().Size() / 2 - Vector2{42, 42};
    for (const auto& [from, x, y] :
         {std::tuple(Vector3{0, 0, 9}, 0.f, 0.f), {{9, 0, -1}, edge.x, 0.f}, {{0, 0, -9}, 0.f, -edge.y}}) {
        thing.SetPosition(eyes.PointToWorld(from));
        game.Frames(1);
        EXPECT_EQ(x != 0 || y != 0, aside.Object().Child("Icon")->Active());
        EXPECT_NEAR(x, aside.GetTransform().Position().x, 1);
        EXPECT_NEAR(y, aside.GetTransform().Position().y, 1);
    }
}

TEST(StoryMarkers, StandOverTheirPlacesInThePlayersLanguage) {
    AfterStory game;
    game.WaitForRaft();
    const auto look = game.GetWorld().Get<Resources>().Get<Template>("Markers/StoryCard");
    SceneObject& root = game.At("Screen/Controls").AddChild("StoryMarkers");
    auto controller =
        game.GetProgram().GetSceneContainer().Make<StoryMarkerController>(*look->Object().Get<StoryMarkerView>());
    controller->Initialize();
    const Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
    Transform& anchor = game.GetWorld().Make("Anchor").GetTransform();
    StoryMarkerView &card = controller->Create("Well", {}, anchor), &other = controller->Create("Gate", {}, anchor);
    EXPECT_EQ(&root, card.Object().Parent());
    for (const auto& [from, seen] : {std::pair(Vector3{0, 0, 1}, true), {{0, 0, 2}, false}, {{0, 0, -1}, false}}) {
        anchor.SetPosition(eyes.PointToWorld(from));
        for (int i = 0; i < 40; ++i) controller->Show(card), game.Frames(1);
        EXPECT_EQ(seen, card.Object().Active());
    }
    for (StoryMarkerView* each : {&card, &other}) each->SetText("", "", "");
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    for (StoryMarkerView* each : {&card, &other})
        EXPECT_NE("", each->Object().Child("Header")->Get<Text>()->GetText()) << "all cards follow the language";
}
