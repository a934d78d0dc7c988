// What a frame under way costs in logic: a raft of a hundred pieces, with the islets of an area beside it.

#include "engine/physics/Layers.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

namespace {

void FlyingARaftOfAHundredPieces(benchmark::State& state) {
    AfterStory game;
    game.Seconds(3);
    auto& raft = *game.GetWorld().Find<world::FlyView>();
    // Ten by ten pieces, two apart: number 37 lies at x = 7 * 2 - 30 = -16 and z = 3 * 2 - 9 = -3.
    // Every third is a wall, which makes 34 walls and 66 decks. As children of the raft, they move
    // with it.
    for (int i = 0; i < 100; ++i) {
        engine::SceneObject& piece = raft.Object().AddChild("Piece");
        piece.GetTransform().SetLocalPosition(
            {static_cast<float>(i % 10) * 2 - 30, 0.8f, static_cast<float>(i / 10) * 2 - 9});
        engine::Shape::Get(i % 3 ? "Raft/Deck" : "Raft/Wall")->PutOn(piece);
        piece.SetLayerBelow(engine::Layers::Number("Foundation"));
    }
    game.Get<stations::BurnerManager>().AddPercentFuel(100);
    world::FlyManager::SetIsFly(true);
    game.Seconds(2);
    // Fuel and the flying flag are the same in both runs, and just this switch differs.
    raft.SetFlightEnable(state.range(0));
    game.Seconds(1);
    const engine::Vector3 from = raft.Position();
    double metres = 0;
    for (auto _ : state) {
        game.Frames(1);
        const float way = Distance(raft.Position(), from);
        // Ways are added when the raft is put back, after 40 or more, so a shorter rest doesn't
        // show in "metres".
        if (way < 40) continue;
        metres += way;
        raft.SetPosition(from);  // never over the edge
    }
    state.counters["metres"] = metres;
}
BENCHMARK(FlyingARaftOfAHundredPieces)->ArgName("under way")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}  // namespace
