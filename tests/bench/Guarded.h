#pragma once
// The library's macros, but an exception ends only its own measurement, and its row tells it.

#include <benchmark/benchmark.h>

#include <exception>

template <class F>
void Guard(benchmark::State& state, F measure) {
    try {
        measure();
    } catch (const std::exception& error) {
        state.SkipWithError(error.what());
    }
}

#define GUARDED(name, function, ...)                                    \
    BENCHMARK_PRIVATE_DECLARE(function) = benchmark::RegisterBenchmark( \
        name, [](benchmark::State& state) { Guard(state, [&] { function(state __VA_OPT__(, ) __VA_ARGS__); }); })
#undef BENCHMARK
#define BENCHMARK(function) GUARDED(#function, function)
#undef BENCHMARK_CAPTURE
#define BENCHMARK_CAPTURE(function, title, ...) GUARDED(#function "/" #title, function, __VA_ARGS__)
