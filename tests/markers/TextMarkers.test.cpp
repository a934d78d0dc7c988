// Words that stand in the world.

#include "engine/gui/Canvas.h"
#include "engine/scene/References.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/BuildNow.h"
#include "game/markers/texts/TextMarkerControllers.h"
#include "game/markers/texts/TextMarkerShowSystem.h"
#include "game/markers/texts/TextMarkersData.h"
#include "game/world/places/MapLocationSignals.h"
#include "tests/support/Story.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <set>

using namespace engine;
using namespace markers;

namespace {

struct Note final : engine::Implements<ITextMarkerController> {
    std::vector<std::string> Shown;
    TextMarkerType Type() const override { return TextMarkerType::Ordinary; }
    void Show(TextMarkerComponent& label, bool shown) override { Shown.push_back((shown ? "+" : "-") + label.Uid()); }
};

}  // namespace

TEST(TextMarkers, WhatComesTooEarlyWaitsForItsOwnWords) {
    TestWorld world;
    auto label = [&](SceneObject& place, const char* uid) {
        engine::FromJson("{\"_uid\": \"" + std::string(uid) + "\"}", place.AddChild(uid).Add<TextMarkerComponent>());
    };
    Container container;
    TextMarkersData data;
    data.Data = {{"Burner", {"hungry"}, {"fed"}}, {"Yard", {"arrived"}, {"left"}}, {"Both", {"once"}, {"once"}}};
    Note note;
    container.Bind(data), container.Bind(note);
    container.Declare<app::StatisticsHappened, world::MapLocationCreated, building::BuildNow>();
    container.Bind<TextMarkerShowSystem>();
    container.Resolve<TextMarkerShowSystem>();
    auto happen = [&](const char* key) { container.Resolve<app::StatisticsHappened>().Fire(key, 1); };
    auto arrive = [&](SceneObject& place) { container.Resolve<world::MapLocationCreated>().Fire("", place); };

    happen("arrived");
    SceneObject &raft = world->Make("Raft"), &yard = world->Make("Yard");
    label(raft, "Burner"), label(yard, "Yard"), label(yard, "Both");
    arrive(raft);
    EXPECT_TRUE(note.Shown.empty());
    arrive(yard);
    yard.DestroyNow();
    happen("hungry"), happen("left");
    EXPECT_EQ((std::vector<std::string>{"+Yard", "+Burner"}), note.Shown) << "leaving a place keeps the raft's";
    SceneObject& again = world->Make("Yard");
    label(again, "Both"), label(again, "Yard");
    arrive(again);
    happen("once");
    EXPECT_EQ((std::vector<std::string>{"+Yard", "+Burner", "-Yard", "+Both", "-Both"}), note.Shown);
}

TEST(TextMarkers, NamesAreReadFromAfarOneAtATime) {
    AfterStory game;
    game.WaitForRaft();
    auto make = [&](float metres) -> DisappearTextMarkerComponent& {
        const auto look = game.GetWorld().Get<Resources>().Get<Template>("Markers/FarLabel");
        const Vector3 at = game.Get<actions::Movement>().Position() + Vector3{metres, 0, 0};
        return *Instantiate(game.GetProgram().GetSceneContainer(), look->Object(), {.Position = at})
                    .Get<DisappearTextMarkerComponent>();
    };
    auto alpha = [](const TextMarkerComponent& label) { return label.Object().Child("Words")->Get<Group>()->Alpha(); };
    auto &first = make(30), &second = make(15);
    auto& names = game.Get<WatchDisappearController>();
    names.Show(first, true);
    game.Seconds(3);
    EXPECT_EQ(0, alpha(first)) << "too far";
    first.GetTransform().MoveInWorld({-18, 0, 0});
    game.Seconds(3);
    EXPECT_EQ(1, alpha(first));
    names.Show(second, true);
    game.Seconds(3);
    EXPECT_EQ(0, alpha(first));
    EXPECT_EQ(1, alpha(second));
    second.GetTransform().MoveInWorld({-9, 0, 0});
    game.Seconds(3);
    EXPECT_EQ(0, alpha(second)) << "he is there";
}

// A row without words would wait for ever.
TEST(TextMarkers, EveryRowHasItsWords) {
    TestWorld world;
    TextMarkersData data;
    ASSERT_TRUE(world->Get<Resources>().ReadRecord("tables/TextMarkersData", data));
    std::set<std::string> rows;
    for (const TextMarkerModel& row : data.Data) {
        EXPECT_TRUE(rows.insert(row.Uid).second) << row.Uid;
        bool stands = false;
        for (const char* text :
             {"scenes/Loc_Start.json", "scenes/Loc_Base.json", "templates/ConstructionZarrow/Burner.0.json"})
            stands |=
                world->Get<Resources>().Read(text)->find("\"Uid\": \"" + row.Uid + "\", \"Text\"") != std::string::npos;
        EXPECT_TRUE(stands) << row.Uid;
    }
}
