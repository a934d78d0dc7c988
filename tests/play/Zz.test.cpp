/*
 * Takes pictures, measures frames and looks for level spots in the real game, printing numbers for
 * a person to read instead of asserting anything. Each test starts its own game after the story
 * and walks through a list of places, going back to the raft between visits. The pictures and the
 * measurements take their lists from the environment, while the search for spots has its own
 * table. Pictures depend on order: the place and the mode of one line decide whether the next must
 * travel first.
 */
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/world/flight/FlyView.h"
#include "game/app/save/PlayerJson.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"
#include <fstream>
#include <ctime>
#include <algorithm>
#include <sstream>
#include <gtest/gtest.h>
// SHOTS: lines "place name kind x y z tx ty tz"; kind g: heights above the ground, on foot; r: from the raft's middle, world directions
TEST(Zz, Shots) {
    std::ifstream in(std::getenv("SHOTS"));
    AfterStory game;
    game.Seconds(1);
    std::string line, now, mode;
    // Optional. The time is set in minutes and one day on: an HOUR of 6.5 gives (24 + 6.5) * 60 =
    // 1830.
    if (const char* hour = std::getenv("HOUR")) {
        app::PlayerJson time;
        time.CurrentWorldTime = (24 + std::atof(hour)) * 60;
        game.Get<world::WorldTimeManager>().SetTime(time);
        game.Seconds(7);
    }
    while (std::getline(in, line)) {
        std::istringstream s(line);
        std::string place, name, kind; float x, y, z, tx, ty, tz;
        // A line that lacks a field or has a word where a number belongs is passed over, so blank
        // lines and remarks do no harm.
        if (!(s >> place >> name >> kind >> x >> y >> z >> tx >> ty >> tz)) continue;
        auto& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
        // The camera's local place is noted for each line and put back after the picture, so that
        // one view doesn't shift the next.
        const engine::Vector3 local = eyes.LocalPosition();
        const engine::Quaternion turn = eyes.LocalRotation();
        // He travels when the place changes, and also when a ground picture follows one from the
        // raft at the same place, since he has left the ground by then.
        if (place != now || (kind == "g" && mode == "r")) {
            if (!now.empty() && mode == "g") { game.Get<world::RecallManager>().ReturnToRaft(); game.Seconds(0.5); }
            now = place;
            // These four are entered by the signal itself, with no zone named, and waited for
            // until they are current and loaded. The others go through GoDown.
            if (place == "Loc_Corridor" || place == "Loc_Start_Ballon" || place == "FlyingLimbo" || place == "AirshipEncounter") {
                game.Get<world::EnterZone>().Fire("", place, false);
                game.Until([&] { return *world::MapLocationManager::CurrentLocation == place && !world::MapLocationManager::IsLoading; });
            } else game.GoDown(place);
            game.Seconds(0.5);
            mode = "g";
        }
        // A raft picture of a new place thus goes down first and comes back at once. Further ones
        // of the same place find the mode already "r" and don't travel.
        if (kind == "r" && mode == "g") { game.Get<world::RecallManager>().ReturnToRaft(); game.Seconds(0.5); mode = "r"; }
        const auto* ground = game.GetWorld().Find<engine::Terrain>();
        // The y of a point is a height above the terrain: 1.7 over ground at 12 gives 13.7.
        const auto at = [&](float px, float py, float pz) { return engine::Vector3{px, ground->HeightAt({px, 0, pz}) + py, pz}; };
        engine::Vector3 eye, to;
        // Here the player himself is moved and turned, and the game places the camera. It wasn't
        // moved by hand, so there is nothing to put back.
        if (kind == "p") {
            auto& player = *game.GetWorld().Find<actions::Movement>();
            player.SetPosition(at(x, y, z));
            player.ForceRotateTo(at(tx, ty, tz));
            game.Seconds(2);
            game.Screenshot("zz-" + name);
            continue;
        }
        // On the ground both points follow the terrain. Otherwise the eye is counted from the
        // raft's position, while the target is taken as a point of the world as it stands.
        if (kind == "g") eye = at(x, y, z), to = at(tx, ty, tz);
        else { const auto raft = game.GetWorld().Find<world::FlyView>()->Position(); eye = raft + engine::Vector3{x, y, z}; to = engine::Vector3{tx, ty, tz}; }
        eyes.SetPlace(eye, engine::Quaternion::Look(to - eye));
        // No frame has passed since the camera was moved, so this number belongs to the view
        // before the picture.
        const int before = game.GetWorld().Get<engine::Graphics>().LastFrame().Triangles;
        game.Screenshot("zz-" + name);
        std::printf("%s there %g triangles %d, picture %d\n", name.c_str(), ground->HeightAt({tx, 0, tz}), before, game.GetWorld().Get<engine::Graphics>().LastFrame().Triangles);
        eyes.SetLocalPosition(local);
        eyes.SetLocalRotation(turn);
    }
}
#include <chrono>
TEST(Zz, Frames) {
    AfterStory game;
    game.Seconds(1);
    std::istringstream places(std::getenv("PLACES"));
    std::string place;
    while (places >> place) {
        game.GoDown(place);
        // The return to the raft at the end of the first round is what makes the second one
        // measure there.
        for (const char* where : {"ground", "raft"}) {
            game.Seconds(1);
            std::string counts;
            const auto cpu = std::clock();
            for (int i = 0; i < 60; ++i) {
                game.Frames(1);
                game.GetWorld().Get<engine::Graphics>().Draw();
                // Thousands of triangles, rounded down, for the first 24 frames, which shows how
                // the load settles after the arrival.
                if (i < 24) counts += " " + std::to_string(game.GetWorld().Get<engine::Graphics>().LastFrame().Triangles / 1000);
            }
            // With a million clock ticks a second, dividing by 1000 gives milliseconds and by 60
            // the share of one frame: 600000 ticks are 10.0 ms. It is processor time, so waiting
            // doesn't count.
            std::printf("%s %s: %.1f ms cpu a frame,%s\n", place.c_str(), where, (std::clock() - cpu) / 60000.0, counts.c_str());
            game.Get<world::RecallManager>().ReturnToRaft();
        }
    }
}
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
TEST(Zz, Flat) {
    AfterStory game;
    game.Seconds(1);
    for (auto [place, most] : {std::pair{"Loc_Start", 60.f}, {"Loc_Resources", 86.f}, {"Loc_SweetWater", 68.f}, {"Loc_Quest1", 104.f}, {"Loc_RT1_trees", 86.f}, {"Loc_RT1_stones", 86.f}, {"Loc_Old_mine", 78.f}, {"Loc_Quest2", 86.f}, {"Loc_Marlow", 104.f}, {"Loc_Quest3", 112.f}}) {
        game.GoDown(place);
        const auto* ground = game.GetWorld().Find<engine::Terrain>();
        std::vector<engine::Bounds> taken;
        for (auto* top : game.GetWorld().Get<engine::Scenes>().Find(place)->Roots())
            for (auto* each : top->GetAllBelow<engine::MeshRenderer>()) if (each->WorldBounds().Size.Length() > 2.5f) taken.push_back(each->WorldBounds());
        std::vector<engine::Vector3> found;
        std::printf("SPOTS %s", place);
        for (int i = 0; i < 900; ++i) {
            // Golden-angle steps spread the tries evenly around the middle, between radius 38 and
            // the place's own limit. In Loc_Start, try 1 lies at 38 + 22 * 0.618 = 51.6 and try 2
            // at 38 + 22 * 0.236 = 43.2.
            const float angle = i * 2.399963f, r = 38 + (most - 38) * std::fmod(i * 0.618f, 1.f);
            const engine::Vector3 at{std::sin(angle) * r, 0, std::cos(angle) * r};
            const float h = ground->HeightAt(at);
            float worst = 0;
            // Heights are compared in twelve directions, 30 degrees apart, on two rings. The inner
            // ring weighs 1.6 times, so the limit of 1.1 allows about 0.69 at distance 2.5 and the
            // full 1.1 at distance 5.
            for (int k = 0; k < 12; ++k) for (float d : {2.5f, 5.f}) worst = std::max(worst, std::abs(ground->HeightAt(at + engine::Vector3{std::sin(k * 0.5236f) * d, 0, std::cos(k * 0.5236f) * d}) - h) * (d < 3 ? 1.6f : 1));
            if (worst > 1.1f) continue;
            // The box is asked at its own middle height, so that only the distance on the ground
            // counts: nearer than 6, whose square is 36, rules the spot out.
            if (std::ranges::any_of(taken, [&](auto& b) { auto v = b.ClosestPoint({at.x, b.Center.y, at.z}) - at; return v.x * v.x + v.z * v.z < 36; })) continue;
            if (std::ranges::any_of(found, [&](auto& f) { return (f - at).Length() < 34; })) continue;
            found.push_back(at);
            std::printf(" %.0f,%.0f,%.1f", at.x, at.z, worst);
            // The first eight that pass are taken in the order of the tries, so they aren't
            // necessarily the flattest.
            if (found.size() == 8) break;
        }
        std::printf("\n");
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.5);
    }
}
