// A deck full of stations, dots and things to take: what deciding what is seen costs a frame, and what outlines cost that
// nobody sees.

#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/stations/model/UIStationComponent.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

static void SignsOfAFullDeck(benchmark::State& state) {
    AfterStory game;
    game.WaitForRaft();
    auto& graphics = game.GetWorld().Get<engine::Graphics>();
    auto& markers = game.Get<markers::SceneMarkerSystem>();
    const auto things = [&](int count, float height, auto mark) {
        for (int i = 0; i < count; ++i) {
            engine::SceneObject& thing = game.At("Raft").AddChild("Thing");
            engine::Shape::Get("Props/Barrel")->PutOn(thing);
            thing.GetTransform().SetLocalPosition(
                {static_cast<float>(i % 20 - 10), height, static_cast<float>(i / 20)});
            mark(thing);
        }
    };
    for (int i = 0; i < 30; ++i) game.Place("Campfire", {static_cast<float>(i % 6), 0.8f, static_cast<float>(i / 6)});
    things(20, 1,
           [&](engine::SceneObject& thing) { markers.AddDot({.Root = &thing, .Distance = 20}, false, 0, false); });
    things(300, -40, [](engine::SceneObject&) {});
    game.Seconds(2);
    graphics.Draw();
    const int before = graphics.LastFrame().Draws;
    for (engine::SceneObject* thing : game.GetWorld().AllNamed("Thing"))
        if (thing->GetTransform().LocalPosition().y < 0) markers.AddOnlyWink({.Root = thing});
    game.Seconds(0.1);
    graphics.Draw();
    state.counters["draws for outlines out of reach"] = graphics.LastFrame().Draws - before;
    for (auto _ : state) markers.LateTick();
}
BENCHMARK(SignsOfAFullDeck)->Unit(benchmark::kMicrosecond);
