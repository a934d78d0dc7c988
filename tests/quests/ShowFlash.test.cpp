#include "game/quests/points/ShowFlash.h"

#include "engine/gui/Image.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(ShowFlash, SwellsTwiceWhenItIsPlayedOnce) {
    engine::Play game{{.Scene = "Game"}};
    const auto& rim = *game.At("RoundPointer/Flash/Dot/Rim").Get<engine::Image>();
    game.At("RoundPointer/Flash").Get<quests::ShowFlash>()->PlayOneShot();
    for (const bool swells : {true, true, false}) {
        float most = 0;
        for (int i = 0; i < 40; ++i) game.Seconds(0.1), most = std::max(most, rim.Alpha());
        EXPECT_EQ(swells, most > 0.5f);
    }
}
