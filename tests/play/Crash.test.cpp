#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Outside.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <stdexcept>

TEST(Crash, WhatTheGameThrowsIsReportedAndTheGameGoesOn) {
    engine::Play game({.Scene = "Map"});
    game.Expect("the sail is torn");
    for (int i = 0; i < 3; ++i) {
        engine::Guarded("Sail", [] { throw std::runtime_error("the sail is torn"); });
        game.Frames(2);
    }
    int reports = 0;
    for (const auto& request : game.GetOutside().GetDevice().Requests())
        reports += engine::Contains(request.Text, "sendCrash\nException:Sail: the sail is torn");
    EXPECT_EQ(1, reports);
}
