// What a stranger sees first: build/play/look-*.png.

#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerJson.h"
#include "game/world/sky/WorldTimeManager.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <sstream>

using engine::Play;

TEST(Look, AroundTheRaft) {
    const auto asked = [](const char* name, const char* other) {
        const char* value = std::getenv(name);
        return std::string(value ? value : other);
    };
    const std::string what = asked("LOOK", "menu first sides");
    if (what.find("menu") != std::string::npos) {
        Play menu({.Scene = "Map"});
        menu.Seconds(3);
        menu.Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 1);
        menu.Screenshots("look-menu");
        menu.At("Screen").SetActive(false);
        menu.Screenshot("look-menu-plain");
    }
    if (what == "menu") return;
    Play game({.Scene = "Game"});
    game.Seconds(3);
    game.Screenshots("look-first");
    game.Seconds(5);
    game.Screenshot("look-first-later");
    game.At("Screen").SetActive(false);
    for (const auto& [name, hour] : {std::pair("", -1.f), std::pair{"-noon", 12.5f}, std::pair{"-night", 23.5f}}) {
        if (what.find("sides") == std::string::npos) break;
        if (what.find("day") == std::string::npos && hour > 0) break;
        if (hour > 0) {
            app::PlayerJson player;
            player.CurrentWorldTime = (24 + hour) * 60;
            game.Get<world::WorldTimeManager>().SetTime(player);
            game.Seconds(hour > 20 ? 7 : 0.1);
        }
        std::istringstream sides(asked("SIDES", "0 90 180 270"));
        for (int side; sides >> side;) {
            game.GetWorld().Find<actions::Movement>()->ForceRotateRaw(
                {std::stof(asked("PITCH", "2")), static_cast<float>(side), 0});
            game.Frames(3);
            game.Screenshot("look-side" + std::to_string(side) + name);
        }
    }
}
