#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/storage/Files.h"
#include "game/framework/platform/CrashHandler.h"
#include "game/framework/routines/AsyncActions.h"
#include "game/framework/routines/RoutineRunner.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace framework;

TEST(Frames, WorkIsSpreadOverThem) {
    AsyncActions actions;
    struct : engine::Trackable {
        std::string log;
    } worker;
    auto add = [&](char sign, int quantity, int frequency) {
        actions.Add({{&worker, [&worker, sign] { worker.log += sign; }}, quantity, frequency});
    };
    auto frames = [&](int count) {
        while (count-- > 0) actions.Tick(), worker.log += '|';
        return std::exchange(worker.log, "");
    };
    add('a', 3, 1);
    EXPECT_EQ("a|a|a|||", frames(5));
    add('b', 1, 4);  // all count on the same frames
    add('c', 1, 0);
    add('d', 0, 1);
    EXPECT_EQ("cd||b||", frames(4));
}

TEST(Frames, RoutinesRunUntilTheyAreStopped) {
    engine::TestWorld world;
    RoutineRunner runner(world->Get<engine::Routines>());
    int steps = 0;
    auto count = [&]() -> engine::Routine {
        for (;; ++steps) co_await engine::NextFrame();
    };
    const engine::Handle first = runner.StartRoutine(count());
    world.Frames(3);
    runner.StopRoutine(first), runner.StopRoutine(first);
    world.Frames(3);
    EXPECT_EQ(3, steps);
    runner.StartRoutine(count()), runner.StartRoutine(count());
    world.Frames(1);
    runner.StopAllRoutine();
    world.Frames(3);
    EXPECT_EQ(5, steps);
}

TEST(Frames, EachCrashIsReportedOnceAndOneAtATime) {
    engine::TestFolder folder;
    engine::Files files(folder.Parts());
    engine::Device device(files, false, "device");
    CrashHandler crashes(device);
    for (int i = 0; i < 2; ++i) engine::Guarded("Mast", [] { throw std::runtime_error("broken"); });
    engine::Guarded("Sail", [] { [[maybe_unused]] const auto none = std::string().at(3); });
    engine::LogError("no crash");
    std::vector<std::size_t> sent;
    for (int i = 0; i < 3; ++i) crashes.Tick(), sent.push_back(device.Requests().size());
    EXPECT_EQ((std::vector<std::size_t>{1, 2, 2}), sent);
    EXPECT_NE(std::string::npos, device.Requests()[0].Text.find("Exception:Mast: broken"));
}
