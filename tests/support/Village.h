#pragma once
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"

#include <string>

// A raft of 300 pieces, as somebody has it who loves building: a house with a second storey behind the old deck, and
// terraces on both sides.
class Village {
public:
    explicit Village(building::INewBuild& build) : _build(build) {
        for (int x = -4; x <= 4; x += 2)
            for (int z = -12; z <= -6; z += 2) {
                Put("WoodenFoundation", x, 0, z, x * z % 4 ? 180 : 0);
                Put(z == -6 ? "ThatchFoundation" : "FinishedWoodenFoundation", x, 3, z);
            }
        Storey(0, 4, -7, "Rust");
        Storey(3, 2, -9, "Sage");
        for (int x = -2; x <= 2; x += 2)
            for (int z = -12; z <= -10; z += 2) Put("ThatchFoundation", x, 6, z);
        for (int x = -4; x <= 4; x += 2) Put("Railing", x, 3, -5, 0);
        for (int z = -12; z <= -6; z += 2) {
            Put("Railing", 5, 3, z, 90);
            if (z != -6) Put("Railing", -5, 3, z, 270);
        }
        for (const int x : {-4, 4}) Put("Railing", x, 3, -13, 180);
        for (int x = -5; x <= 5; x += 2) Put("Post", x, 0, -5);
        Put("Ladder", -6, 0, -8);
        for (const float z : {-12.f, -10.f, -8.f, -6.f}) Put("WoodenFoundation", -6, 0, z);
        Put("WoodenFoundation", -6, 3, -6);
        Put("Railing", -7, 3, -6, 270), Put("Railing", -6, 3, -5, 0);
        Terrace(-4, -6, 270);
        Terrace(4, 6, 90);
        Furnish();
        Garden();
        Roof();
    }

private:
    static constexpr auto Raft = building::NewBuildKey::Raft_Island;

    void Put(const std::string& uid, float x, float y, float z, float angle = 0, const std::string& skin = "") {
        _build.Build({.Uid = uid, .Position = {x, y, z}, .Angle = {0, angle, 0}, .Skin = skin}, Raft);
    }
    void Hang(const std::string& uid, float x, float y, float z, float angle) {  // on a wall's front
        const engine::Vector3 front = engine::Quaternion::Euler(0, angle, 0) * engine::Vector3::Forward() * 0.1f;
        Put(uid, x + front.x, y + 1.9f, z + front.z, angle);
    }
    // Walls around, with windows, a door in the middle of the front, and something on some of them.
    void Storey(float y, int side, int front, const std::string& colour) {
        const std::string skin = "WoodenWall." + colour;
        for (int x = -side; x <= side; x += 2) {
            const bool isWindow = x % 4 != 0;
            Put(isWindow ? "WindowWall" : "WoodenWall", x, y, -13, 180, isWindow ? "" : skin);
            Put(x == 0     ? "DoorWall"
                : isWindow ? "WindowWall"
                           : "WoodenWall",
                x, y, front, 0, isWindow || x == 0 ? "" : skin);
            if (!isWindow) Hang("Pennants", x, y, -13, 180);
            if (!isWindow && x != 0) Hang("Lantern", x, y, front, 0);
        }
        for (int z = -12; z < front; z += 2)
            for (const int way : {-1, 1}) {
                const float x = way * (side + 1.f), angle = way < 0 ? 270 : 90;
                Put(z == -10 ? "WindowWall" : "WoodenWall", x, y, z, angle, z == -10 ? "" : skin);
                if (z == -12) Hang("Lantern", x, y, z, angle);
            }
    }
    void Terrace(int from, int to, float outwards) {
        for (int z = -4; z <= 2; z += 2) {
            for (const int x : {from, to}) Put("WoodenFoundation", x, 0, z, z % 4 ? 0 : 180);
            Put("Railing", to < 0 ? to - 1.f : to + 1.f, 0, z, outwards);
            Put("WindNet", to < 0 ? to - 2.f : to + 2.f, 0, z);
        }
        for (const int x : {from, to}) Put("Railing", x, 0, 3, 0);
    }
    // Behind the house, with a hut at its end.
    void Garden() {
        for (int z = -22; z <= -14; z += 2)
            for (int x = -4; x <= 4; x += 2) {
                const bool isHut = z < -18 && x > 0;
                if (isHut) Put("FinishedWoodenFoundation", x, 3, z);
                Put((x + z) % 4 ? "WoodenFoundation" : "ThatchFoundation", x, 0, z);
                if (x == -4) Put("Railing", -5, 0, z, 270);
                if (x == 4 && !isHut) Put("Railing", 5, 0, z, 90);
                if (z == -22 && !isHut) Put("Railing", x, 0, -23, 180);
            }
        for (const int x : {2, 4}) {
            Put("WoodenWall", x, 0, -23, 180, "WoodenWall.Bone");
            Put(x == 2 ? "DoorWall" : "WindowWall", x, 0, -19, 0);
            Put("Railing", x, 3, -23, 180), Put("Railing", x, 3, -19, 0);
        }
        for (const int z : {-22, -20}) {
            Put("WindowWall", 5, 0, z, 90), Put("WoodenWall", 1, 0, z, 270, "WoodenWall.Bone");
            Put("Railing", 5, 3, z, 90), Put("Railing", 1, 3, z, 270);
            Hang("Lantern", 1, 0, z, 270);
        }
        Put("Greenhouse", -4, 0, -14.5f), Put("Greenhouse", -4, 0, -16.5f), Put("RainCatcher", -4, 0, -21.8f);
        Put("Canopy", -0.6f, 0, -16.4f), Put("RaftTable", -0.6f, 0, -16.4f),
            Put("Rug", -0.6f, 0, -18.6f, 0, "Rug.Sage");
        for (const float x : {-1.7f, 0.5f}) Put("Stool", x, 0, -16.4f);
        Put("Hammock", 3.4f, 0, -15, 90, "Hammock.Bone"), Put("Campfire", -1.4f, 0, -20.8f), Put("Canopy", 3, 3, -21);
    }
    void Roof() {
        for (int x = -2; x <= 2; x += 2) Put("Railing", x, 6, -13, 180), Put("Railing", x, 6, -9, 0);
        for (const int z : {-12, -10}) Put("Railing", 3, 6, z, 90), Put("Railing", -3, 6, z, 270);
        Put("Hammock", -1.4f, 6, -11, 90, "Hammock.Sage"), Put("Spyglass", 2, 6, -12), Put("Stool", 1, 6, -10);
        for (int z = -22; z <= -14; z += 2) Put("WindNet", -6, 0, z), Put("WindNet", 6, 0, z);
        for (const int z : {-13, -18, -22})
            for (const float x : {-4.8f, 4.8f}) Put("LampPost", x, z == -22 && x > 0 ? 3 : 0, z + 0.2f);
        for (const int x : {2, 4}) Hang("Pennants", x, 0, -23, 180);
        Hang("Trophy", 0, 0.6f, -7, 0), Hang("Pennants", 0, 3.6f, -9, 0);  // over the doors
        for (const float x : {-2.5f, -1.5f, 1.5f, 2.5f}) Put("ChestNormal", x, 3, -12.3f);
    }
    void Furnish() {
        Put("Hammock", -5, 0, 1.6f), Put("Hammock", -5, 0, 0, 0, "Hammock.Rust");
        Put("Rug", -5, 0, -2, 90, "Rug.Sage"), Put("RaftTable", -5, 0, -3.9f), Put("Stool", -5.9f, 0, -3.9f),
            Put("Stool", -4, 0, -3.6f);
        Put("Furnace", 5.8f, 0, 1.8f, 270), Put("Sawmill", 5.8f, 0, -0.2f, 270), Put("Workbench", 5.9f, 0, -2.2f, 270);
        Put("RainCatcher", 4, 0, -4), Put("Greenhouse", 4.2f, 3, -6), Put("Greenhouse", 1.5f, 3, -6),
            Put("MeatDryer", -1.5f, 3, -6);
        Put("Campfire", 0, 0, -8.6f), Put("Rug", 0, 0, -10.6f), Put("Spyglass", -4.2f, 3, -12), Put("Stool", 4, 3, -12);
        for (const float x : {-4.2f, -3.f, 3.f, 4.2f}) Put("ChestNormal", x, 0, -12.3f);
        Put("Canopy", -4, 3, -8.2f), Put("Canopy", 4, 3, -8.2f);
    }

    building::INewBuild& _build;
};
