// What everything else stands on must cost next to nothing. "allocations" counts those of one turn.

#include "engine/container/Container.h"
#include "engine/container/Service.h"
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"
#include "engine/time/Tween.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestWorld.h"

#include <atomic>
#include <cstdlib>
#include <new>

using namespace engine;

// Counts each call of the replaced operator new below, from whatever thread it comes, hence
// atomic. It only grows, so a cost is the difference between two readings.
static std::atomic<long> allocations = 0;
// This replaces the allocation function of the whole program, engine and library included.
// malloc(0) may return null, which would look like a lack of memory here, so a size of 0 asks for
// one byte.
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
// The memory came from malloc, so both forms of delete have to hand it to free.
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {

// Stands right before the measured loop, so that what the set-up allocated is already in "before".
// Its destructor runs when the benchmark function ends.
struct Counted {
    explicit Counted(benchmark::State& state) : state(state), before(allocations) {}
    ~Counted() {
        // The right side of an assignment is evaluated first, so an allocation for the new entry
        // in "counters" is not in the difference. kAvgIterations divides by the turns: 500
        // allocations in 100 turns are told as 5.
        state.counters["allocations"] =
            benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
    }
    benchmark::State& state;
    long before;
};

}  // namespace

namespace bench {
// It has a named namespace because COMPONENT at the end of the file names it from outside. With a
// Delta of 0.02 it turns by 1.8.
struct Spinner final : Component {
    void Update() override { GetTransform().Turn({0, 90 * GetWorld().GetClock().Delta(), 0}); }
};
}  // namespace bench

namespace {
using bench::Spinner;

void SignalWithTenListeners(benchmark::State& state) {
    struct Owner : Trackable {
    } owners[10];
    Signal<int> signal;
    int heard = 0;
    for (Owner& owner : owners) signal.Listen(&owner, [&heard](int by) { heard += by; });
    Counted counted(state);
    // One turn calls all ten listeners, and each adds 1, so "heard" grows by 10.
    for (auto _ : state) signal.Fire(1);
    benchmark::DoNotOptimize(heard);
}
BENCHMARK(SignalWithTenListeners);

void FrameWithoutNews(benchmark::State& state) {
    TestWorld world;
    struct Owner : Trackable {
        // It never returns: each resumption runs to the next co_await and waits there again.
        Routine Wait() {
            for (;;) co_await NextFrame();
        }
        float sum = 0;
    } owner;
    for (int i = 0; i < 500; ++i) world->Make("Object").Add<Spinner>();
    for (int i = 0; i < 100; ++i) {
        world->Get<Routines>().Start(&owner, owner.Wait());
        world->Get<Later>().Every(&owner, 0, 0, [&] { ++owner.sum; });
        world->Get<Tweens>().Number(&owner, 0, 1, 1, [&](float now) { owner.sum += now; }).SetLoops(-1, Loop::ToAndFro);
    }
    // Three frames pass before the counting begins, so what the first ones allocate on starting is
    // left out.
    world.Frames(3);
    Counted counted(state);
    for (auto _ : state) world.Frame();
}
BENCHMARK(FrameWithoutNews)->Unit(benchmark::kMicrosecond);

// Each takes three that are bound before it.
template <int N>
struct Numbered : Implements<ITickable> {
    // Numbered<7> takes 3 and 2 by reference and 6 by pointer. All three numbers are below N, so
    // there is no circle.
    Numbered(Numbered<N / 2>&, Numbered<N / 3>&, Numbered<N - 1>*) {}
    void Tick() override {}
};
// The end of the chain: it takes nothing, while the general form would ask for itself, as 0 / 2 is
// 0.
template <>
struct Numbered<0> : Implements<> {};
template <int... N>
void BindAll(Container& container, std::integer_sequence<int, N...>) {
    (container.Bind<Numbered<N>>(), ...);
}
template <int... N>
void RegisterAll(std::integer_sequence<int, N...>) {
    (Service::Register(IdOf<Numbered<N>>(), &ServiceOf<Numbered<N>, false>), ...);
}
void ContainerOf250Services(benchmark::State& state) {
    using All = std::make_integer_sequence<int, 250>;
    RegisterAll(All());
    for (auto _ : state) {
        // Made and destroyed within the turn, so binding, starting and taking down are all in the
        // time.
        Container container;
        BindAll(container, All());
        container.Start();
        // Through N - 1 the last one leads to every other, so this single question covers the
        // whole chain.
        if (!container.TryResolve<Numbered<249>>()) state.SkipWithError("some can't be made");
    }
}
BENCHMARK(ContainerOf250Services)->Unit(benchmark::kMillisecond);

void CopyOfAWindowOfAHundredObjects(benchmark::State& state) {
    TestWorld world;
    // One window, 9 rows and 90 cells make the hundred; only the cells have a Spinner.
    SceneObject& window = world->Make("Window");
    for (int i = 0; i < 9; ++i) {
        SceneObject& row = window.AddChild("Row");
        for (int k = 0; k < 10; ++k) row.AddChild("Cell").Add<Spinner>();
    }
    for (auto _ : state) {
        SceneObject& copy = Instantiate(window);
        // The copy goes at once and off the clock, so copies neither pile up nor add their end to
        // the time.
        state.PauseTiming();
        copy.DestroyNow();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyOfAWindowOfAHundredObjects)->Unit(benchmark::kMicrosecond);

struct Cell {
    std::string Uid = "Common.Plank";
    int Count = 12;
    float Durability = 0.75f;
    Vector3 Place{1.5f, -2.25f, 1000.125f};
    FIELDS(Uid, Count, Durability, Place)
};
struct Save {
    std::vector<Cell> Cells;
    FIELDS(Cells)
};
void MegabyteAsJson(benchmark::State& state) {
    Save save;
    // A megabyte over 11,000 equal cells is about 91 bytes of text for each; the "bytes" counter
    // tells the true size.
    save.Cells.resize(11'000);
    std::string text;
    for (auto _ : state) text = ToJson(save);
    state.counters["bytes"] = static_cast<double>(text.size());
}
BENCHMARK(MegabyteAsJson)->Unit(benchmark::kMillisecond);

void MegabyteFromJson(benchmark::State& state) {
    Save save;
    save.Cells.resize(11'000);
    const std::string text = ToJson(save);
    // "save" is full already, so every turn reads over 11,000 existing cells and not into an empty
    // list.
    for (auto _ : state) FromJson(text, save);
}
BENCHMARK(MegabyteFromJson)->Unit(benchmark::kMillisecond);

}  // namespace

COMPONENT(bench::Spinner)
