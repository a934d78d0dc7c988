#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestWorld.h"

namespace engine {
namespace {

// Thirty people who walk, aim and breathe: the animator phase and the places of all their bones.
void ThirtyAnimatedFigures(benchmark::State& state) {
    TestWorld world;
    std::vector<Figure*> figures;
    for (int i = 0; i < 30; ++i) {
        SceneObject& object = world->Make("Person");
        figures.push_back(&object.Add<Figure>());
        figures.back()->SetKind("Human");
        Animator& animator = object.Add<Animator>();
        animator.SetController("Human");
        animator.Set("VelY", 2.f + static_cast<float>(i % 6) * 2);
        animator.Set("Combat", i % 2 == 0);
        animator.Set("ToolID", 9);
    }
    world.Seconds(1);
    for (auto _ : state) {
        world.GetClock().Advance(1.0 / 60);
        world->Animate();
        for (const Figure* figure : figures)
            benchmark::DoNotOptimize(figure->Bone("FingersR")->GetTransform().Position());
    }
}
BENCHMARK(ThirtyAnimatedFigures)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
