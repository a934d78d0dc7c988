#include "tests/support/Memory.h"
#include "engine/render/Graphics.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <thread>

namespace {

// In a window it is some 10 MB more, and 300 is promised.
constexpr double Most = 290;

bool IsFirstViewSmall() {
    engine::Play game({.Scene = "Game"});
    const auto play = [&](int frames) {
        for (int i = 0; i < frames; ++i) game.Frames(1), game.Get<engine::Graphics>().Draw();
    };
    play(60);
    // After the very first start threads still make music and pictures, which takes more for a while.
    using Time = std::chrono::steady_clock;
    for (const auto end = Time::now() + std::chrono::minutes(3); engine::Megabytes() > Most && Time::now() < end;)
        std::this_thread::sleep_for(std::chrono::seconds(1)), play(20);
    return engine::Megabytes() <= Most;
}

}  // namespace

TEST(Memory, TheFirstViewIsSmall) {
#if defined(__SANITIZE_ADDRESS__) || defined(__SANITIZE_THREAD__)
    GTEST_SKIP() << "they take memory of their own";
#endif
    GTEST_FLAG_SET(death_test_style, "threadsafe");  // in a process of its own, so that no other test counts
    unsetenv("GLIBC_TUNABLES");                      // nor what overwriting freed memory takes
    EXPECT_EXIT(std::exit(IsFirstViewSmall() ? 0 : 1), testing::ExitedWithCode(0), "");
}
